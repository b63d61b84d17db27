using Engine.Tweening;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Utils;
using Support;

namespace Game.Tests.PlayerData;

public sealed class InventoryTests : IDisposable
{
    private readonly TestServices _services = new();
    private readonly TemporaryFolder _folder = new();
    private readonly Device _device;
    private readonly PlayFabInventoryFacade _inventory;
    private readonly FirearmCatalogue _firearms;

    public InventoryTests()
    {
        _device = new Device(_services, _folder.Path);
        (_inventory, _firearms) = (_device.Get<PlayFabInventoryFacade>(), _device.Get<FirearmCatalogue>());
        _services.Inside(_device.Login.PlayFabId, call => call.Player.Balances.Add("CA", 50_000));
        _device.Await(_device.Get<CatalogueLoader>().LoadCatalogData);
        _device.Await(_inventory.LoadInventory);
    }

    private int Cash => _device.Model.PlayerCurrencyModel.GetBalance(CurrencyCode.CA).Value;

    public void Dispose()
    {
        _device.Dispose();
        _folder.Dispose();
        _services.Dispose();
    }

    [Fact]
    public void A_copy_is_bought_and_spent_on_an_upgrade_and_the_display_counts_when_the_animation_plays()
    {
        var drover = Firearm("Drover");
        var shown = 0;
        _device
            .Model.PlayerCurrencyModel.GetAnimatedBalance("CA")
            .Subscribe(change =>
                change.AddTween(0, Tween.To(() => change.OldValue, value => shown = value, change.NewValue, 1))
            );

        Buy("Drover", 1500, PlayFabStoreConfig.StoreName_DailyDeals);
        (drover.RemainingUses.Value, Cash, shown).ShouldBe((2, 48_500, 48_500));

        var request = new UpgradeInventoryInstanceRequest { InstanceId = drover.ItemInstance.ItemInstanceId };
        var animation = _device.Await(async () => (await _inventory.UpgradeInventoryInstance(request)).Pause());
        (drover.RemainingUses.Value, _firearms.GetFirearmLevel("Drover"), Cash, shown).ShouldBe((1, 1, 47_900, 48_500));
        animation.Complete();
        shown.ShouldBe(47_900);

        Should.Throw<PlayFabErrorException>(() => _device.Await(() => _inventory.UpgradeInventoryInstance(request)));
        _device.Frames.TakeErrors();
        (Firearm("Drover"), _firearms.GetFirearmLevel("Drover"), Cash).ShouldBe((drover, 1, 47_900));
    }

    [Fact]
    public void A_placeholder_gives_way_to_the_bought_item_and_returns_when_that_is_gone()
    {
        var config = _firearms.AllInventoryConfigs.First(firearm =>
            firearm.Rarity == InventoryRarity.Rare && firearm.MinimumDistrict == 0
        );
        var (id, tab) = (config.Id.Value!, _firearms.GetCategoryInstances(config.Category));
        var count = tab.Count;
        (Firearm(id).IsLocked.Value, _inventory.DoesPlayerHave(id)).ShouldBe((true, false));

        Buy(id, 6000, PlayFabStoreConfig.StoreName_DailyDeals);
        var bought = Firearm(id);
        (tab.Count, tab[^1], _inventory.DoesPlayerHave(id)).ShouldBe((count, bought, true));
        _device.Model.ViewedItemsState.SetViewed(bought.NotificationPipPath);

        TakeAway(bought);
        _device.Await(_inventory.RefreshInventory);
        (tab.Count, tab[^1].Config, tab[^1].IsLocked.Value).ShouldBe((count, config, true));
        _device.Model.ViewedItemsState.ViewedItems.ShouldBeEmpty();
        _device
            .Get<AttachmentCatalogue>()
            .GetCategoryInstances(AttachmentCategory.All)
            .ShouldBe(_device.Get<AttachmentCatalogue>().AllInstances);
    }

    [Fact]
    public void A_required_firearm_that_is_missing_is_granted_although_its_placeholder_is_there()
    {
        TakeAway(Firearm("Drover"));
        _device.Await(_inventory.LoadInventory);
        Firearm("Drover").IsLocked.Value.ShouldBeTrue();

        _device.Await(() =>
            _device
                .Get<TaskProgressFactory>()
                .CreateTaskProgress("INIT_INVENTORY_REQUIREMENTS", _inventory.CheckInventoryRequirements, default)
                .Task
        );

        Firearm("Drover").IsLocked.Value.ShouldBeFalse();
    }

    [Fact]
    public void A_safe_tells_its_drops_and_one_that_fails_to_open_brings_the_inventory_up_to_date()
    {
        var safes = _device.Get<SafeCatalogue>().GetCategoryInstances(SafeCategory.Store);
        Buy("BronzeSafe", 11_000, PlayFabStoreConfig.StoreName_SafeStore);
        var before = _device
            .Get<IReadOnlyList<IRequirePlayFabInventoryData>>()
            .SelectMany(catalogue => catalogue.GetInventoryInstances())
            .ToDictionary(item => item, item => item.RemainingUses.Value);

        var drops = _device
            .Await(() => _inventory.OpenSafe(new() { InstanceId = safes.Single().ItemInstance.ItemInstanceId }))
            .Drops;

        drops.ShouldNotBeEmpty();
        drops.ShouldAllBe(drop => drop.Key.RemainingUses.Value == before.GetValueOrDefault(drop.Key) + drop.Value);
        safes.ShouldBeEmpty();

        Buy("BronzeSafe", 11_000, PlayFabStoreConfig.StoreName_SafeStore);
        TakeAway(safes.Single());
        Should.Throw<PlayFabErrorException>(() =>
            _device.Await(() => _inventory.OpenSafe(new() { InstanceId = safes.Single().ItemInstance.ItemInstanceId }))
        );
        _device.Frames.TakeErrors();
        safes.ShouldBeEmpty();
    }

    [Fact]
    public void Tracks_and_queues_come_with_the_title()
    {
        _device.Get<ProgressionTrackCatalogue>().GetActiveProgressionTracks(_services.Now).Length.ShouldBe(2);
        _device.Get<MatchmakingQueueCatalogue>().TryGetMatchmakingQueue("MarketrowHeist", out var queue).ShouldBeTrue();
        (queue.NodeType, queue.MaxPlayers, queue.PossibleMatchConfigIds.Length).ShouldBe((NodeType.PvE, 4, 1));
        queue.Location.ShouldNotBe(default);
    }

    [Fact]
    public void The_titles_own_files_give_the_catalogue_that_the_backend_gives()
    {
        var local = new LocalPlayFabDataRequester(
            BackendData.TitleFiles.Create("Local"),
            JsonSerializerFactory.Default
        );
        var lookup = _device.Get<InventoryConfigLookup>();
        var served = lookup.AllEntries.Select(JsonSerializerFactory.Default.SerializeToString).ToList();

        _device.Await(async () => await lookup.LoadCatalogItems(await local.GetCatalogItems("Any"), local));

        lookup.AllEntries.Select(JsonSerializerFactory.Default.SerializeToString).ShouldBe(served);
    }

    [Fact]
    public void Purchases_are_counted_across_a_refresh_and_a_write_outlasts_the_fetch_beside_it()
    {
        var statistics = _device.Get<PlayFabStatisticsFacade>();
        _device.Await(() => statistics.GetNumPurchases("Kit")).ShouldBe(0);
        _device.Await(() => statistics.GetNumPurchases("Other")).ShouldBeNull();
        _device.Await(() => statistics.IncrementPurchase("Kit")).ShouldBe(1);

        _device.Await(() => Task.WhenAll(statistics.RefreshStatistics(), statistics.IncrementPurchase("Kit")));
        _device.Await(() => statistics.GetNumPurchases("Kit")).ShouldBe(2);

        _device.Await(() =>
            Task.WhenAll(statistics.RefreshStatistics(), statistics.UpdateRemoteStatistics("NumPurchases_Kit", 7))
        );
        _device.Await(() => statistics.GetNumPurchases("Kit")).ShouldBe(7);
    }

    private InventoryInstance Firearm(ShortId id) =>
        _firearms.TryGetInstance(id, out var firearm) ? firearm : throw new KeyNotFoundException(id.Value);

    private void TakeAway(InventoryInstance item) =>
        _services.Inside(_device.Login.PlayFabId, call => call.Player.Items.Remove(item.ItemInstance.ItemInstanceId!));

    private void Buy(string itemId, int price, string store)
    {
        var request = new PurchaseVirtualItemRequest
        {
            ItemId = itemId,
            Price = price,
            StoreId = store,
            VirtualCurrency = "CA",
        };
        var result = _device.Await(() =>
            _device
                .Get<AuthFacade>()
                .WrapCloudScript<PurchaseVirtualItemRequest, PurchaseVirtualItemResult>(
                    CloudFunctionNames.PurchaseVirtualItem,
                    request
                )
        )!;
        result.Success.ShouldBeTrue(result.ErrorMessage);
        _inventory.UpsertInventoryUpdate(result.InventoryUpdate).Complete();
    }
}
