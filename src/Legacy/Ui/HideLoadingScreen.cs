using Engine.Scenes;
using Legacy.Scenes;

namespace Legacy.Ui;

/// <summary>Tells the loading screen, if there is one, that its own scene stands.</summary>
public sealed class HideLoadingScreen : Component
{
    private const string Scene = "SecondLoading";

    protected override void Start() =>
        Application.Scenes.FindFirst<ILoadingScreen>(includeInactive: true)?.SceneLoadLocalDone(Scene);
}
