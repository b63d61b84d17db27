using Engine;
using Engine.Async;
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
        if (Find(name) is not { } template)
        {
            return null;
        }

        var scenes = Application.Current.Scenes;
        if (mode == SceneLoadMode.Single)
        {
            scenes.UnloadAll();
        }

        var scene = scenes.CreateScene(name);
        scene.Add(template.Clone());
        return scene;
    }

    /// <summary>
    /// Puts a scene in the place of all others, which stay until it stands. The children of its root wake one after the
    /// other, a frame for each.
    /// </summary>
    /// <param name="name">That of the scene.</param>
    /// <param name="tell">Hears which share of it stands.</param>
    internal static IEnumerable<Wait> LoadInPieces(string name, Action<float> tell)
    {
        if (Find(name) is not { } template)
        {
            yield break;
        }

        var scenes = Application.Current.Scenes;
        var old = scenes.Loaded.ToList();
        var root = template.Clone();
        var pieces = root.Children.ToArray().Where(piece => piece.IsActive).ToList();
        pieces.ForEach(piece => piece.IsActive = false);
        scenes.Active = scenes.CreateScene(name);
        scenes.Active.Add(root);
        foreach (var (place, piece) in pieces.Index())
        {
            tell((float)place / pieces.Count);
            yield return Wait.NextFrame;
            piece.IsActive = true;
        }

        tell(1);
        yield return Wait.NextFrame;
        old.ForEach(scenes.Unload);
    }

    /// <summary>Null, with an error, if there is none of that name.</summary>
    internal static SceneObject? Find(string name)
    {
        var template = Resources.Current.Load<SceneObject>(Folder + name);
        if (template is null)
        {
            Application.Current.Log.Error($"There is no scene '{name}'.");
        }

        return template;
    }
}
