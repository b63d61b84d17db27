using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using static Legacy.Scenes.LevelLoaderData;

namespace Legacy.Scenes;

/// <summary>Leads to a level.</summary>
public sealed class LevelButton : Component
{
    [Serialized]
    internal Levels _level;

    protected override void Start() =>
        SceneObject
            .Require<Button>()
            .Clicks.Subscribe(_ =>
            {
                // The second half of a double click is no second wish.
                if (!LevelLoader.IsLoadingOrWarping)
                {
                    LevelLoader.Warp2(_level);
                }
            })
            .AddTo(this);
}
