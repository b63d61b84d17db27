using Content.Ui;
using Engine.Injection;
using Engine.Reactive;
using Engine.Tweening;
using Engine.Ui;
using Game.Tests.Presenters;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Utils;

namespace Game.Tests.PlayerData;

public sealed class InventoryTests : IDisposable
{
    private const string OperatorKey = "key";

    private readonly TestServices _services = new(options => options with { OperatorKey = OperatorKey });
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
    public void Changes_that_are_asked_for_at_once_are_merged_in_the_order_in_which_they_happened()
    {
        const int Copies = 16;
        _device.Await(() =>
            Task.WhenAll(
                Enumerable
                    .Range(0, Copies)
                    .Select(_ => Purchase("Drover", 1500, PlayFabStoreConfig.StoreName_DailyDeals))
            )
        );
        (Firearm("Drover").RemainingUses.Value, Cash).ShouldBe((1 + Copies, 50_000 - Copies * 1500));
    }

    [Fact]
    public void A_placeholder_gives_way_to_the_bought_item_and_returns_when_that_is_gone()
    {
        var config = _firearms.AllInventoryConfigs.First(firearm =>
            firearm.Rarity == InventoryRarity.Rare && firearm.MinimumDistrict == 0
        );
        var (id, tab) = (config.Id.Value!, _firearms.GetCategoryInstances(config.Category));
        var count = tab.Count;
        var pips = new NotificationPipsFacade(
            _device.Model,
            _device.Get<InventoryUpgradeTable>(),
            _inventory,
            _device.Get<SafeCatalogue>(),
            _device.Get<PlayFabTimeFacade>()
        );
        var news = pips.GetNotificationPip(config.NotificationPipPath).Unviewed;
        (Firearm(id).IsLocked.Value, _inventory.DoesPlayerHave(id)).ShouldBe((true, false));

        Buy(id, 6000, PlayFabStoreConfig.StoreName_DailyDeals);
        var bought = Firearm(id);
        (tab.Count, tab[^1], _inventory.DoesPlayerHave(id)).ShouldBe((count, bought, true));
        news.Value.ShouldBe(1);
        _device.Model.ViewedItemsState.SetViewed(bought.NotificationPipPath);
        news.Value.ShouldBe(0);

        TakeAway(bought);
        _device.Await(_inventory.RefreshInventory);
        (tab.Count, tab[^1].Config, tab[^1].IsLocked.Value).ShouldBe((count, config, true));
        _device.Model.ViewedItemsState.ViewedItems.ShouldBeEmpty();
        news.Value.ShouldBe(0);
        _device
            .Get<AttachmentCatalogue>()
            .GetCategoryInstances(AttachmentCategory.All)
            .ShouldBe(_device.Get<AttachmentCatalogue>().AllInstances);
    }

    [Fact]
    public void A_stored_loadout_brings_no_gear_level_or_attachment_into_a_match_that_its_player_lacks()
    {
        var starter = _device.Get<DefaultPlayerData>().DefaultLoadoutPresetsModel.LoadoutModels[0];
        var dreamt = _firearms.AllInstances.First(firearm => firearm.IsLocked.Value).Config.Id;
        var wish = new LoadoutModel();
        wish.Copy(starter);
        wish.PrimaryFirearmLoadout.FirearmId.Value = dreamt;
        wish.SecondaryFirearmLoadout.AttachmentEquipFlags.Value = new(0b1111111111);
        wish.SecondaryFirearmLoadout.Level.Value = 9;
        var owned = _inventory.CachedGetUserInventoryResult!.Inventory;

        new OwnedGear(_device.Get<InventoryInstanceFactory>(), owned).Settle(wish, starter);

        wish.PrimaryFirearmLoadout.FirearmId.Value.ShouldBe(starter.PrimaryFirearmLoadout.FirearmId.Value);
        wish.SecondaryFirearmLoadout.AttachmentEquipFlags.Value.ShouldBe(new(1));
        wish.SecondaryFirearmLoadout.Level.Value.ShouldBe(0);
        wish.CharacterLoadout.CharacterId.Value.ShouldBe(starter.CharacterLoadout.CharacterId.Value);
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
    public void A_gift_of_safes_is_claimed_and_they_are_drilled_skipped_and_opened()
    {
        var safes = _device.Get<SafeCatalogue>().GetCategoryInstances(SafeCategory.PVE);
        var gold = _device.Model.PlayerCurrencyModel.GetBalance(CurrencyCode.GO);
        var message = SendGift(new("PvE_WestEnd_Easy", 2), new("GO", 100));
        _device.Await(() => _inventory.ConsumeAnnotationItem(message));
        (safes.Count, gold.Value, _device.Get<MessageInboxCatalogue>().AllInstances.Count).ShouldBe((2, 100, 0));
        var (first, second) = (safes[0].ItemInstance.ItemInstanceId, safes[1].ItemInstance.ItemInstanceId);
        var config = (SafeInventoryConfig)safes[0].Config;
        safes[0].TryGetComponent(out DrillableComponent? drill).ShouldBeTrue();

        _device.Await(() => _inventory.DrillSafe(new() { InstanceId = first }));
        drill.DrillEndTime.Value.ShouldBe(_services.Now + config.DrillTime);

        _device.Await(() =>
            _inventory.SkipDrillSafe(
                new()
                {
                    InstanceId = first,
                    PlacementName = "SafeTimerReductionVideo",
                    RewardName = "DrillTime",
                }
            )
        );
        (drill.IsFinishedDrilling(_services.Now), gold.Value).ShouldBe((true, 100));

        var (_, drops) = _device.Await(() => _inventory.SkipDrillAndOpenSafe(new() { InstanceId = second }));
        drops.Values.Sum().ShouldBe(config.NumDrops);
        safes.ShouldHaveSingleItem().ItemInstance.ItemInstanceId.ShouldBe(first);
        gold.Value.ShouldBe(100 - config.GetSkipDrillGoldCost(config.DrillTime.TotalSeconds));
    }

    [Fact]
    public void The_bar_counts_down_to_the_drill_that_is_done_first_and_then_says_nothing()
    {
        var safes = _device.Get<SafeCatalogue>().GetCategoryInstances(SafeCategory.PVE);
        _device.Await(() =>
            _inventory.ConsumeAnnotationItem(SendGift(new GrantItemsRequestEntry("PvE_WestEnd_Easy", 2)))
        );
        _device.Get<PlayFabTimeFacade>().ForceRefreshServerTime();
        var tab = Workbench.Finish(Containers.Loose().Row().Transform.Detached().SceneObject.NextDrill());
        _device.Get<Scope>().Instantiate(tab, _device.Screen.Root);
        var ends = safes.Select(EndOfDrill).ToList();
        ShouldShow();

        (ends[0].Value, ends[1].Value) = (_services.Now.AddHours(30.5), _services.Now.AddMinutes(314.5));
        ShouldShow("5h 14m");

        ends[1].Value = _services.Now.AddHours(-1);
        ShouldShow("1d 6h");

        ends[0].Value = _services.Now.AddHours(-1);
        ShouldShow();

        static ReactiveProperty<DateTime?> EndOfDrill(InventoryInstance safe) =>
            safe.TryGetComponent(out DrillableComponent? drill) ? drill.DrillEndTime : throw new KeyNotFoundException();

        void ShouldShow(params string[] texts)
        {
            _device.Frames.Pass(1.5f);
            _device.Screen.ShownTexts.ShouldBe(texts);
        }
    }

    [Fact]
    public void Attachments_skills_and_an_adverts_cash_reach_the_models_that_are_bound()
    {
        var message = SendGift(new GrantItemsRequestEntry("XP", 2000));
        _device.Await(() => _inventory.ConsumeAnnotationItem(message));
        _device.Await(() =>
            _device
                .Get<AuthFacade>()
                .WrapCloudScript<ConsumeProgressionTrackXpRequest, ConsumeProgressionTrackXpResult>(
                    CloudFunctionNames.ConsumeProgressionTrackXp,
                    new() { ProgressionTrackId = InventoryConfigConstants.PrimaryProgressionTrackId.Value }
                )
        );
        var heister = _device.Get<CharacterCatalogue>().AllInstances.First(character => !character.IsLocked.Value);
        heister.TryGetComponent(out SkillFlagsComponent? skills).ShouldBeTrue();
        Firearm("Drover").TryGetComponent(out AttachmentFlagsComponent? fitted).ShouldBeTrue();
        var bits = skills.Skills;

        _device.Await(() =>
            _inventory.SaveAttachments(
                new() { ItemInstanceId = Firearm("Drover").ItemInstance.ItemInstanceId, AttachmentEquipFlags = 1 }
            )
        );
        _device.Await(() =>
            _inventory.SaveSkills(new() { ItemInstanceId = heister.ItemInstance.ItemInstanceId, SkillFlags = 1 })
        );
        _device.Await(() =>
            _inventory.GrantAdReward(new() { PlacementName = "FreeCashVideo", RewardName = "FreeCashReward" })
        );

        (fitted.Value.Value, bits.Get(0), Cash).ShouldBe(((ushort)1, true, 51_000));
        _device.Await(() => _inventory.RectifyPurchase(new([], BackendData.Offers.WelcomeKit))).ShouldBeEmpty();
    }

    [Fact]
    public void A_list_of_one_category_opens_at_the_viewed_item()
    {
        var viewed = _firearms.GetCategoryInstances(FirearmCategory.Pistol)[^1];
        _device.Model.LoadoutPresetsModel.ViewedInventoryInstance.Value = viewed;
        var root = Containers.Loose().Column().Pinned(Anchor.Center, 400, 150).Transform.Detached().SceneObject;
        var scroll = root.ScrollList();
        var tile = Containers
            .Loose()
            .Row()
            .Tall(100)
            .Transform.Detached()
            .SceneObject.Add<InventoryInstancePresenter>();
        root.Add(new Pistols { _category = FirearmCategory.Pistol });
        root.Add(new Tiles { _subPresenterTemplate = Workbench.Finish(tile), _subPresenterParent = scroll.Content! });
        var template = Workbench.Finish(
            root.Add(new SnapScrollToViewedItem { _scrollRect = scroll, _contentPanel = scroll.Content! })
        );

        var snap = _device.Get<Scope>().Instantiate(template, _device.Screen.Root);
        _device.Frames.Step(2);

        snap._contentPanel.SceneObject.Children.Length.ShouldBe(
            _firearms.GetCategoryInstances(FirearmCategory.Pistol).Count
        );
        snap._scrollRect!.Offset.Y.ShouldBeGreaterThan(0);
        snap._scrollRect.Viewport.ScreenRect.Contains(snap.GetChildTransform(viewed)!.ScreenRect.Center).ShouldBeTrue();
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

    private Message SendGift(params GrantItemsRequestEntry[] entries)
    {
        var request = new GrantMessageInboxRewardRequest
        {
            PlayFabId = _device.Login.PlayFabId,
            GrantItemsRequest = new() { Entries = entries },
            DeveloperSecretKey = OperatorKey,
        };
        _services.SignIn().Execute(CloudFunctionNames.GrantMessageInboxReward, request);
        _device.Await(_inventory.RefreshInventory);
        return new(_device.Get<MessageInboxCatalogue>().AllInstances.Single().ItemInstance.ItemInstanceId!, new());
    }

    private void TakeAway(InventoryInstance item) =>
        _services.Inside(_device.Login.PlayFabId, call => call.Player.Items.Remove(item.ItemInstance.ItemInstanceId!));

    private void Buy(string itemId, int price, string store) => _device.Await(() => Purchase(itemId, price, store));

    private async Task Purchase(string itemId, int price, string store)
    {
        var request = new PurchaseVirtualItemRequest
        {
            ItemId = itemId,
            Price = price,
            StoreId = store,
            VirtualCurrency = "CA",
        };
        var result = (
            await _device
                .Get<AuthFacade>()
                .WrapCloudScript<PurchaseVirtualItemRequest, PurchaseVirtualItemResult>(
                    CloudFunctionNames.PurchaseVirtualItem,
                    request
                )
        )!;
        result.Success.ShouldBeTrue(result.ErrorMessage);
        _inventory.UpsertInventoryUpdate(result.InventoryUpdate).Complete();
    }

    private sealed record Message(string ItemInstanceId, MessageInboxRewardAnnotation MessageInboxRewardAnnotation)
        : IHaveMessageInboxRewardAnnotation;

    private sealed class Pistols
        : StaticCategoryCollectionBinder<FirearmCategory, FirearmCatalogue, FirearmInventoryConfig>;

    private sealed class Tiles : CollectionPresenter<InventoryInstance, InventoryInstancePresenter>;
}
