using Engine;
using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.App;

public static class FirstSceneLoading
{
    public const string Address = "Boot/Scene";

    /// <summary>Reads the first scene on another thread. Nobody may use the content until <see cref="LoadFirstScene"/>.</summary>
    public static void PrepareFirstScene(this Application application)
    {
        using var visit = application.Enter();
        var scene = application.Facility<BuiltIn>().Scene;
        Task.Run(() => scene.Value);
    }

    /// <summary>Starts the game, in place of whatever is loaded. The backend's address has to be set.</summary>
    /// <exception cref="ContentException">The packages are missing or damaged.</exception>
    public static void LoadFirstScene(this Application application)
    {
        using var visit = application.Enter();
        var template = application.Facility<BuiltIn>().Scene.Value.Value;
        application.Scenes.UnloadAll();
        application.Scenes.Active = application.Scenes.CreateScene(template.Name);
        application.Scenes.Active.Add(template.Clone());
    }

    /// <summary>Stays loaded, so that a reboot does not read fonts and pictures again.</summary>
    private sealed class BuiltIn
    {
        private readonly ContentStore _content = Application.Current.Content;

        public BuiltIn() => Scene = new(() => _content.Load<SceneObject>(Address, needsAll: true));

        public Lazy<ContentHandle<SceneObject>> Scene { get; }
    }
}
