/*
 * Works out a reward state from the match summary, and beside it keeps two safe displays in step
 * with the safe catalogue. GetState is read once for each binding, while Follow goes on listening,
 * picks the safe for its display and hides the display while there is none. The disposables that
 * BindInternal returns end both.
 */
using System.Reactive.Disposables;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows the safe that the match has brought, or says why there is none.</summary>
public sealed class MatchSafeRewardPresenter : ComponentPresenter<MatchSummaryModel>
{
    public enum State
    {
        NoSafeReward = 0,
        PvPSlotsFull = 1,
        PvPSafeGranted = 2,
        PvESlotsFull = 3,
        PvESafeGranted = 4,
    }

    [Serialized]
    internal MatchSafeRewardStatePresenter _matchSafeRewardStatePresenter = null!;

    /// <summary>Shows the heist safe that was won last.</summary>
    [Serialized]
    internal InventoryInstancePresenter _pveSafeInstancePresenter = null!;

    /// <summary>Shows the safe that matches against others fill.</summary>
    [Serialized]
    internal InventoryInstancePresenter _pvpSafeInstancePresenter = null!;

    [Inject]
    private SafeCatalogue _safeCatalogue = null!;

    /// <summary>
    /// A PvE safe without a purchase date sorts as the oldest, so a dated one goes before it. The
    /// PvP display takes the first match in the order of the catalogue. If no safe fits, both
    /// choices give null, which hides the display.
    /// </summary>
    public override IEnumerable<IDisposable> BindInternal(MatchSummaryModel model) =>
        [
            _matchSafeRewardStatePresenter.Bind(GetState(model)),
            Follow(
                _pveSafeInstancePresenter,
                safes =>
                    safes
                        .Where(safe => safe.Config is SafeInventoryConfig { Category: SafeCategory.PVE })
                        .MaxBy(safe => safe.ItemInstance.PurchaseDate ?? DateTime.MinValue)
            ),
            Follow(
                _pvpSafeInstancePresenter,
                safes => safes.FirstOrDefault(safe => safe.Config is SafeInventoryConfig { Category: SafeCategory.PVP })
            ),
        ];

    /// <summary>
    /// The order of the arms matters. An unpaid match gives nothing whatever its mode; a mode other
    /// than Heist is then judged by its slots alone, won or lost; only a heist needs a victory.
    /// With free slots, a lost heist gives NoSafeReward, but a lost match of another mode gives
    /// PvPSafeGranted.
    /// </summary>
    private static State GetState(MatchSummaryModel summary) =>
        summary switch
        {
            { IsUnpaid: true } => State.NoSafeReward,
            { MatchConfig.MatchModeCategory: not MatchModeCategory.Heist } => summary.PvPSafeSlotsFull
                ? State.PvPSlotsFull
                : State.PvPSafeGranted,
            { LocalPlayerMatchOutcome: not MatchOutcome.Victory } => State.NoSafeReward,
            _ => summary.PvESafeSlotsFull ? State.PvESlotsFull : State.PvESafeGranted,
        };

    /// <summary>The safe may arrive only after the screen has opened.</summary>
    private CompositeDisposable Follow(
        InventoryInstancePresenter presenter,
        Func<IEnumerable<InventoryInstance>, InventoryInstance?> choose
    )
    {
        // One property feeds both the visibility and the binders of the children, so they share
        // one choice. It has a subscription of its own and therefore belongs in the returned list
        // too.
        var safe = _safeCatalogue.AllInstances.Summarise(choose).ToReadOnlyReactiveProperty();
        return
        [
            safe.Subscribe(instance => presenter.SceneObject.IsActive = instance is not null),
            GetComponentsReactiveBinder<InventoryInstance>.BindComponentsInChildren(presenter.SceneObject, safe),
            safe,
        ];
    }
}

public sealed class MatchSafeRewardStatePresenter : StateActivateSceneObjectPresenter<MatchSafeRewardPresenter.State>;
