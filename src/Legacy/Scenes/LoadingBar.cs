using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using static Legacy.Scenes.LevelLoaderData;

namespace Legacy.Scenes;

/// <summary>Grows to the right with the level on the way to which the player is.</summary>
public sealed class LoadingBar : Component
{
    /// <summary>What it fills when the level stands.</summary>
    [Serialized]
    internal RectTransform _bar = null!;

    protected override void OnEnable()
    {
        LevelLoader.Events.OnLevelLoadingProgresChanged += Show;
        Show(default, 0);
    }

    protected override void OnDisable() => LevelLoader.Events.OnLevelLoadingProgresChanged -= Show;

    private void Show(Levels level, float progress) => _bar.AnchorMax = _bar.AnchorMax with { X = progress };
}
