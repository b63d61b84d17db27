using Engine;
using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.App;

public static class FirstSceneLoading
{
    public const string Address = "Boot/Scene";

    /// <summary>Starts the game, in place of whatever is loaded. The backend's address has to be set.</summary>
    /// <exception cref="ContentException">The packages are missing or damaged.</exception>
    public static void LoadFirstScene(this Application application)
    {
        using var visit = application.Enter();
        var template = application.Facility<BuiltIn>().Scene.Value;
        application.Scenes.UnloadAll();
        application.Scenes.Active = application.Scenes.CreateScene(template.Name);
        application.Scenes.Active.Add(template.Clone());
    }

    /// <summary>Stays loaded, so that a reboot does not read fonts and pictures again.</summary>
    private sealed class BuiltIn
    {
        public ContentHandle<SceneObject> Scene { get; } =
            Application.Current.Content.Load<SceneObject>(Address, needsAll: true);
    }
}
