namespace Legacy.Scenes;

/// <summary>What covers the loading of a scene.</summary>
public interface ILoadingScreen
{
    /// <summary>The scene is there; the screen may go.</summary>
    void SceneLoadLocalDone(string inMap);
}
