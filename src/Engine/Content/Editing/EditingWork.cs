using Engine.Injection;
using Engine.Net;
using Engine.Scenes;

namespace Engine.Content;

/// <summary>What is done to content between authoring and baking. A test does it to the templates that it builds.</summary>
public static class EditingWork
{
    /// <summary>Fills auto-get fields, validates, and lists on an injection root, added if need be, what to inject.</summary>
    public static SceneObject FinishEditing(this SceneObject root)
    {
        var components = root.GetAllInChildren<Component>(includeInactive: true);

        // What a session spawns is injected whether or not it needs anything.
        var isInjected = root.Get<NetworkObject>() is not null || components.Any(SmartInjectionRoot.HasWorkFor);
        if (isInjected && root.Get<SmartInjectionRoot>() is null)
        {
            components.Add(root.Add<SmartInjectionRoot>());
        }

        components.ForEach(AutoGetAttribute.Run);
        foreach (var validated in components.OfType<IValidated>().OrderBy(each => each is SmartInjectionRoot))
        {
            validated.OnValidate();
        }

        return root;
    }
}
