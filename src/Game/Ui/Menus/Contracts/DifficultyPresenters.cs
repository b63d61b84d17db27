using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Lobby;

public sealed class DifficultyNamePresenter : ComponentPresenter<Difficulty>
{
    [Serialized]
    internal LocaliseText _nameText = null!;

    /// <summary>Added to its name, for other texts of the difficulty.</summary>
    [Serialized]
    internal string _suffix = "";

    public override IEnumerable<IDisposable> BindInternal(Difficulty model)
    {
        _nameText.SetLocalisationKey(model + _suffix);
        return [];
    }
}

/// <summary>Whether the player looks at this difficulty.</summary>
public sealed class DifficultySelectedPresenter : ComponentPresenter<Difficulty>
{
    [Serialized]
    internal BoolActivateSceneObjectPresenter _selectedPresenter = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    public override IEnumerable<IDisposable> BindInternal(Difficulty model) =>
        [_selectedPresenter.Bind(_globalModel.ViewedMatchmakingDifficulty.Select(viewed => viewed == model))];
}

public sealed class DifficultyUnlockedPresenter : ComponentPresenter<Difficulty>
{
    [Serialized]
    internal BoolActivateSceneObjectPresenter _unlockedPresenter = null!;

    /// <summary>The level that opens it.</summary>
    [Serialized]
    internal LocaliseText? _levelText;

    [Inject]
    private ProgressionTrackFacade _progressionTrackFacade = null!;

    public override IEnumerable<IDisposable> BindInternal(Difficulty model)
    {
        var track = _progressionTrackFacade.Primary;
        if (
            track.Config.TryGetRewardIndex(model, out var reward)
            && track.Config.TryGetRewardUnlockLevelTierIndex(reward, out var place)
        )
        {
            _levelText?.SetLocaliser("LEVEL_SHORT".LocaliseFormat(place.LevelIndex));
        }

        return [_unlockedPresenter.Bind(track.GetDifficultyUnlockedObservable(model))];
    }
}

/// <summary>Has the player look at this difficulty when he presses it, open to him or not.</summary>
public sealed class SetViewedDifficultyPresenter : ComponentPresenter<Difficulty>
{
    [AutoGet]
    internal SmartButton _smartButton = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    public override IEnumerable<IDisposable> BindInternal(Difficulty model) =>
        [_smartButton.OnClickAsObservable().Subscribe(_ => _globalModel.ViewedMatchmakingDifficulty.Value = model)];
}

public sealed class DifficultyCollectionPresenter : CollectionPresenter<Difficulty, DifficultySelectedPresenter>;
