using System.Reactive.Linq;
using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Progression;

/// <summary>Scrolls a track's levels to the player's own, each time they appear or he has reached another.</summary>
public sealed class SnapScrollToCurrentLevel : ComponentPresenter<ProgressionTrackComponent>
{
    /// <summary>Levels that stay in sight before the player's own.</summary>
    private const int Behind = 2;

    [Serialized]
    internal ScrollView _scrollView = null!;

    private ProgressionTrackComponent? _track;
    private bool _hasAppeared;

    public override IEnumerable<IDisposable> BindInternal(ProgressionTrackComponent model)
    {
        _track = model;
        yield return model
            .ProgressionState.Select(static state => state.Level)
            .DistinctUntilChanged()
            .Subscribe(_ => _hasAppeared = true);
    }

    protected override void OnEnable() => _hasAppeared = true;

    protected override void LateUpdate()
    {
        var content = _scrollView.Content!;
        var levels = content.SceneObject.Children;
        if (!_hasAppeared || _track is not { } track || levels.Length == 0)
        {
            return;
        }

        _hasAppeared = false;
        Application.Ui.UpdateCanvases();
        var first = levels[Math.Clamp(track.ProgressionState.Value.Level - Behind, 0, levels.Length - 1)];
        var start = first.RectTransform.BoundsIn(content).X - content.Rect.X;
        _scrollView.Offset = new Vector2(Math.Min(start, _scrollView.Range.X), 0);
    }
}
