using Engine.Injection;
using Engine.Scenes;

namespace Engine.Content;

/// <summary>What is done to content between authoring and baking. A test does it to the templates that it builds.</summary>
public static class EditingWork
{
    /// <summary>Fills auto-get fields, validates, and lists on an injection root, added if need be, what to inject.</summary>
    public static SceneObject FinishEditing(this SceneObject root)
    {
        var components = root.GetAllInChildren<Component>(includeInactive: true);
        if (root.Get<SmartInjectionRoot>() is null && components.Any(SmartInjectionRoot.HasWorkFor))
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
