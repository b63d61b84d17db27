using System.Reactive.Linq;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>
/// The badges of the menus by their dotted paths. Each is made when it is first asked for, or when its item comes, and
/// counts in all above it.
/// </summary>
public sealed partial class NotificationPipsFacade
{
    private const string UnclaimedRewards = "_NumUnclaimedRewards";

    private readonly Dictionary<string, NotificationPip> _notificationPips = [];
    private readonly GlobalModel _globalModel;
    private readonly InventoryUpgradeTable _inventoryUpgradeTable;
    private readonly SafeCatalogue _safeCatalogue;
    private readonly PlayFabTimeFacade _time;

    public NotificationPipsFacade(
        GlobalModel globalModel,
        InventoryUpgradeTable inventoryUpgradeTable,
        PlayFabInventoryFacade inventory,
        SafeCatalogue safeCatalogue,
        PlayFabTimeFacade time
    )
    {
        (_globalModel, _inventoryUpgradeTable) = (globalModel, inventoryUpgradeTable);
        (_safeCatalogue, _time) = (safeCatalogue, time);
        CountSkillPoints();
        CountReadySafes();
        inventory.OnInventoryUpdate.Subscribe(_ =>
        {
            foreach (var item in inventory.AllInstances.Where(item => !item.IsLocked.Value))
            {
                GetNotificationPip(item);
            }
        });
    }

    public NotificationPip GetNotificationPip(string path) => GetNotificationPip(path, static _ => { });

    /// <summary>Counts an owned item until it has been viewed, and as an upgrade while one can be had.</summary>
    public NotificationPip GetNotificationPip(InventoryInstance instance) =>
        GetNotificationPip(
            instance.NotificationPipPath,
            pip =>
            {
                pip.AddUnviewedSource(
                    IsViewed(instance.NotificationPipPath)
                        .CombineLatest(instance.IsLocked, (isViewed, isLocked) => isViewed || isLocked ? 0 : 1)
                        .ToReadOnlyReactiveProperty()
                );
                if (instance.TryGetComponent<UpgradableInventoryComponent>(out var upgradable))
                {
                    pip.AddUpgradeSource(
                        UpgradableInventoryComponentUtils
                            .GetCurrentStateObservable(
                                upgradable,
                                _globalModel.PlayerCurrencyModel.GetBalance(CurrencyCode.CA),
                                _inventoryUpgradeTable
                            )
                            .Select(state => state == UpgradableInventoryComponent.State.Ready ? 1 : 0)
                            .ToReadOnlyReactiveProperty()
                    );
                }
            }
        );

    public NotificationPip GetNotificationPip(IHaveNotificationPipPath item) =>
        GetNotificationPip(
            item.NotificationPipPath,
            pip => pip.AddUnviewedSource(IsViewed(item.NotificationPipPath).Select(isViewed => isViewed ? 0 : 1))
        );

    /// <summary>
    /// Counts the rewards that the player has reached and not claimed. Experience becomes levels only where its track is
    /// shown, and nobody would know to go there.
    /// </summary>
    public NotificationPip GetNotificationPip(ProgressionTrackComponent track) =>
        GetNotificationPip(
            track.Instance.NotificationPipPath + UnclaimedRewards,
            pip =>
            {
                pip.AddUnviewedSource(track.GetNumUnclaimedRewards());
                pip.AddUnviewedSource(
                    _globalModel
                        .PlayerCurrencyModel.GetBalance(track.Config.XpCurrencySymbol)
                        .CombineLatest(track.ProgressionState, track.UnlockedTier, (earned, _, _) => earned)
                        .Select(track.CountRewardsAhead)
                        .ToReadOnlyReactiveProperty()
                );
            }
        );

    /// <summary>Counts all that the given badges count, for a button that leads to each of their places.</summary>
    /// <param name="path">Names the sum.</param>
    public NotificationPip GetNotificationPip(string path, IEnumerable<NotificationPip> below) =>
        GetNotificationPip(
            path,
            pip =>
            {
                foreach (var each in below)
                {
                    pip.AddUnviewedSource(each.Unviewed);
                    pip.AddUpgradeSource(each.Upgrades);
                }
            }
        );

    private IObservable<bool> IsViewed(string path) => _globalModel.ViewedItemsState.GetIsViewedObservable(path);

    private NotificationPip GetNotificationPip(string path, Action<NotificationPip> feed)
    {
        if (_notificationPips.TryGetValue(path, out var pip))
        {
            return pip;
        }

        pip = _notificationPips[path] = new NotificationPip();
        if (path.LastIndexOf('.') is >= 0 and var end)
        {
            var above = GetNotificationPip(path[..end]);
            above.AddUnviewedSource(pip.Unviewed);
            above.AddUpgradeSource(pip.Upgrades);
        }

        feed(pip);
        return pip;
    }
}
