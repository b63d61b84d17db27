using Engine.Async;
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using Legacy.Scenes;

namespace Legacy.Ui;

/// <summary>Opens the game with a film, of which this platform shows the title picture, and goes on to a scene.</summary>
public sealed class VideoPlayer : Component
{
    [Serialized]
    internal string m_Video = "";

    [Serialized]
    internal LevelLoaderData.Levels m_LevelToLoad = LevelLoaderData.Levels.FirstLoading;

    protected override void Start() => StartRoutine(Play());

    private IEnumerable<Wait> Play()
    {
        var screen = Canvas.Create("Film", sortingOrder: int.MaxValue);
        screen.SceneObject.AddRect("Black").Add(new Image { Color = new(0, 0, 0) });
        if (Resources.Current.Load<PictureSprite>($"Video/{m_Video}") is { } title)
        {
            screen.SceneObject.AddRect("Title").Add(new Image { Sprite = title, PreserveAspect = true });
        }

        Application.Scenes.Active.Add(screen.SceneObject);
        yield return Wait.NextFrame;
        OlderScenes.Load(m_LevelToLoad.ToString(), SceneLoadMode.Single);
    }
}
