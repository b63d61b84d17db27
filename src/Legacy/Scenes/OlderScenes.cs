using Engine;
using Engine.Content;
using Engine.Scenes;

namespace Legacy.Scenes;

/// <summary>Makes scenes from the templates among the resources, by their names.</summary>
public static class OlderScenes
{
    public const string Folder = "Scenes/";

    /// <summary>Null, with an error, if there is no scene of that name; all others then stay.</summary>
    public static Scene? Load(string name, SceneLoadMode mode)
    {
        var application = Application.Current;
        if (Resources.Current.Load<SceneObject>(Folder + name) is not { } template)
        {
            application.Log.Error($"There is no scene '{name}'.");
            return null;
        }

        if (mode == SceneLoadMode.Single)
        {
            application.Scenes.UnloadAll();
        }

        var scene = application.Scenes.CreateScene(name);
        scene.Add(template.Clone());
        return scene;
    }
}
