using System.Reactive.Linq;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;
using CurrencyGroup = RadazUvodarIderezi.Shared.Utils.PlayFabStoreConfig.CurrencyGroup;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>How far the drill of a safe is by the server's clock, and what it costs to skip the rest.</summary>
public sealed class DrillableComponentUtils(PlayFabTimeFacade time)
{
    public IReadOnlyReactiveProperty<DrillableComponent.State> GetCurrentStateObservable(DrillableComponent drill) =>
        drill.DrillEndTime.CombineLatest(time.CurrentTime, StateAt).ToDerivedProperty();

    public IReadOnlyReactiveProperty<CurrencyGroup> GetSkipDrillCostObservable(DrillableComponent drill)
    {
        var safe = (SafeInventoryConfig)drill.Instance.Config;
        return drill
            .DrillEndTime.CombineLatest(
                time.CurrentTime,
                (end, now) =>
                    new CurrencyGroup(
                        CurrencyCode.GO,
                        safe.GetSkipDrillGoldCost((end - now ?? safe.DrillTime).TotalSeconds)
                    )
            )
            .ToDerivedProperty();
    }

    private static DrillableComponent.State StateAt(DateTime? end, DateTime now) =>
        end is null ? DrillableComponent.State.ReadyToDrill
        : now < end ? DrillableComponent.State.Drilling
        : DrillableComponent.State.Open;
}
