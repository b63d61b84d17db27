/*
 * Shows the XP figures of a track's current level, with a progress bar and a completion switch
 * where these are present. The level, the total and the state are joined into one stream, so a
 * change in any of them makes Show write the texts again. The bar and the switch have bindings of
 * their own.
 */
using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Progression;

/// <summary>How far the player has come on a track.</summary>
public sealed class ProgressionTrackCurrentLevelPresenter : ComponentPresenter<ProgressionTrackComponent>
{
    [Serialized]
    internal LocaliseText? _xpNeeded;

    [Serialized]
    internal LocaliseText? _xpOutstanding;

    [Serialized]
    internal LocaliseText? _xpTotal;

    [Serialized]
    internal NormalisedProgressionStatePresenter? _progress;

    /// <summary>Its false object shows while there are levels ahead.</summary>
    [Serialized]
    internal BoolActivateSceneObjectPresenter? _isComplete;

    [Inject]
    private AnimatedReactivePropertyFactory _animations = null!;

    public override IEnumerable<IDisposable> BindInternal(ProgressionTrackComponent model)
    {
        yield return model
            .GetCurrentLevelModel()
            .ToTuple(model.GetTotalXp(), model.ProgressionState)
            .Subscribe(current => Show(current.Item1, current.Item2, current.Item3));
        if (_progress.IsAlive())
        {
            yield return _progress.Bind(model.GetNormalisedProgressionState(_animations));
        }

        if (_isComplete.IsAlive())
        {
            // With 50 levels in the config, this turns true at level 50 and holds for any level
            // above it.
            yield return _isComplete.Bind(
                model.ProgressionState.Select(state => state.Level >= model.Config.Levels.Length)
            );
        }
    }

    /// <summary>
    /// The XP needed is the level's cumulative XP less the total: 1500 less 1200 leaves 300. The
    /// outstanding text instead sets the state's XP against the threshold of this level alone.
    /// Arguments are worked out only if their text is there, so XpRequiredLoc must be set only
    /// where _xpNeeded is used.
    /// </summary>
    private void Show(LevelModel level, int total, ProgressionState state)
    {
        _xpNeeded
            .OrNull()
            ?.SetLocaliser(
                new LocalisationKey(level.ProgressionTrackComponent.Config.XpRequiredLoc!).LocaliseFormat(
                    level.CumulativeXP - total
                )
            );
        _xpTotal.OrNull()?.SetLocaliser("XP_AMOUNT".LocaliseFormat(total));
        _xpOutstanding
            .OrNull()
            ?.SetLocaliser("NUMBER_OUT_OF_NUMBER".LocaliseFormat(state.Xp, level.LevelEntry.XpThreshold));
    }
}
