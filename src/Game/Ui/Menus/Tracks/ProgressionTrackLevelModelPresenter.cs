using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Progression;

/// <summary>One level of a track with its rewards, and whether it has been reached.</summary>
public sealed class ProgressionTrackLevelModelPresenter : ComponentPresenter<LevelModel>
{
    [Serialized]
    internal ProgressionTrackRewardModelCollectionPresenter? _rewards;

    [Serialized]
    internal LocaliseText? _levelText;

    [Serialized]
    internal LocalisationKey _levelKey;

    [Serialized]
    internal NormalisedProgressionStatePresenter? _progress;

    [Serialized]
    internal BoolActivateSceneObjectPresenter? _levelReached;

    /// <summary>Shows the level that the player has instead of this one.</summary>
    [Serialized]
    internal bool _useProgressionStateForLevel;

    [Inject]
    private AnimatedReactivePropertyFactory _animations = null!;

    public override IEnumerable<IDisposable> BindInternal(LevelModel model)
    {
        var (track, level) = (model.ProgressionTrackComponent, model.LevelEntry.LevelIndex);
        if (_useProgressionStateForLevel)
        {
            yield return track.ProgressionState.Subscribe(state => ShowLevel(state.Level));
        }
        else
        {
            ShowLevel(model.UserFacingLevel);
        }

        if (_rewards.IsAlive())
        {
            yield return _rewards.Bind(model.Rewards);
        }

        if (_progress.IsAlive())
        {
            yield return _progress.Bind(track.GetNormalisedProgressionState(_animations, level));
        }

        if (_levelReached.IsAlive())
        {
            yield return _levelReached.Bind(track.ProgressionState.Select(state => level < state.Level));
        }
    }

    private void ShowLevel(int level) => _levelText.OrNull()?.SetLocaliser(_levelKey.LocaliseFormat(level));
}

/// <summary>The rewards of a level in the order of the tiers, with a gap for each tier that has none.</summary>
public sealed class ProgressionTrackRewardModelCollectionPresenter
    : EmptySlotsCollectionPresenter<RewardModel, ProgressionTrackRewardModelPresenter>;

/// <summary>Gives levels without rewards less room.</summary>
public sealed class LevelWidthPresenter : ComponentPresenter<LevelModel>
{
    [Serialized]
    internal float _wide;

    [Serialized]
    internal float _narrow;

    public override IEnumerable<IDisposable> BindInternal(LevelModel model)
    {
        var width = model.Rewards.Count > 0 ? _wide : _narrow;
        (SceneObject.Get<LayoutElement>() ?? SceneObject.Add<LayoutElement>()).Width = new(width, width, 0);
        return [];
    }
}
