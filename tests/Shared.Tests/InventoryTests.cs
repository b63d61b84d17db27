/*
 * Follows inventory data from catalogue records to live items, queries and change sets.
 * TitleSource supplies the game's own catalogue, to which a test can add a faulty item, and
 * Factory builds instances on it. Loading, factory and queries write to the same log, so its lines
 * show what was skipped and in which order.
 */
namespace Shared.Tests;

public sealed class InventoryTests
{
    private readonly TitleSource _title = new();

    [Fact]
    public void An_item_follows_the_backend_in_place_and_falls_back_on_its_defaults()
    {
        // The id differs in case from the catalogue's Tinker and is still found. Component names
        // are case-sensitive: the second key, upgradable, is unknown, gets logged and is gone
        // after Serialize.
        var record = new ItemInstance
        {
            ItemId = "tinker",
            ItemInstanceId = "B",
            RemainingUses = 3,
            CustomData = new() { ["Upgradable"] = """{"Level":2}""", ["upgradable"] = "{}" },
        };
        Factory().TryGetInventoryInstance(record, out var item).ShouldBeTrue();
        item.TryGetComponent(out UpgradableInventoryComponent? upgrade).ShouldBeTrue();
        List<(int, int)> seen = [];
        upgrade.Level.ToTuple(item.Duplicates).Subscribe(seen.Add);
        _title.Log.Lines.ShouldBe(["Unknown type: upgradable"]);

        (record.RemainingUses, record.CustomData["Upgradable"]) = (1, """{"Level":3}""");
        // Reads the changed record into the same item, so subscriptions made before stay alive.
        item.Deserialize(JsonSerializerFactory.Default, new(), _title.Log);
        item.Serialize(JsonSerializerFactory.Default, _title.Log);

        // Duplicates is one less than RemainingUses: 3 gives 2 and 1 gives 0. The duplicates
        // change before the level, so subscribers see (2, 0) in between.
        seen.ShouldBe([(2, 2), (2, 0), (3, 0)]);
        // Attachments was not in the record. The item made it with its default value, and
        // Serialize writes it out.
        Json.Write(record.CustomData).ShouldBe("""{"Upgradable":"{\"Level\":3}","Attachments":"{\"Value\":0}"}""");
        item.NotificationPipPath.ShouldBe("Inventory.PrimaryFirearm.Smg.Tinker.B");
    }

    [Fact]
    public void A_placeholder_is_locked_and_makes_its_components_on_demand()
    {
        _title.Load().TryGetDummyInventoryInstance("Porter", out var item).ShouldBeTrue();

        (item.IsLocked.Value, item.Components.Count).ShouldBe((true, 0));
        // LockedDummy stands where a real item has its instance id.
        item.NotificationPipPath.ShouldBe("Inventory.SecondaryFirearm.Pistol.Porter.LockedDummy");
        item.TryGetOrCreateComponent(JsonSerializerFactory.Default, out AttachmentFlagsComponent? _).ShouldBeTrue();
        // Porter is not configured for this component, so none is made, and the count below stays
        // at one.
        item.TryGetOrCreateComponent(JsonSerializerFactory.Default, out GuidComponent? _).ShouldBeFalse();
        item.Components.Count.ShouldBe(1);
    }

    [Fact]
    public void Queries_drop_what_lacks_a_configuration_or_a_component_and_say_so()
    {
        var factory = Factory();
        ItemInstance[] records = [new() { ItemId = "Suit" }, new() { ItemId = "Gone" }, new() { ItemId = "Drover" }];

        var pairs = records
            .GetInventoryInstances(factory, _title.Log)
            .GetComponents<UpgradableInventoryComponent, AttachmentFlagsComponent>(factory, _title.Log);

        // The queries are lazy, so nothing is logged until ToList runs them. They also go record
        // by record: Suit passes both stages before Gone is looked up, which is why the missing
        // component is logged ahead of the missing configuration.
        pairs.Select(pair => pair.Item2.Instance.Config.Id.Value).ToList().ShouldBe(["Drover"]);
        _title.Log.Lines.ShouldBe([$"Missing component: {typeof(AttachmentFlagsComponent)}", "Missing config: Gone"]);
    }

    /// <summary>
    /// InventoryConfig itself is refused, since a class must derive from it. DROVER clashes with
    /// Drover because ids ignore case. In the last row the track's own check fails, and the message
    /// must still name the item.
    /// </summary>
    [Theory]
    [InlineData("RadazUvodarIderezi.Shared.Inventory.InventoryConfig", "{}", "does not inherit from InventoryConfig")]
    [InlineData("RadazUvodarIderezi.CosmeticInventoryConfig", """{"Id":"DROVER"}""", "same key")]
    [InlineData("RadazUvodarIderezi.CosmeticInventoryConfig", null, "found no value")]
    [InlineData("RadazUvodarIderezi.Shared.Inventory.ProgressionTrackInventoryConfig", "{}", "Odd")]
    public void One_bad_item_fails_the_catalogue(string itemClass, string? data, string message) =>
        Should
            .Throw<Exception>(() =>
                _title.Load(
                    new CatalogItem
                    {
                        ItemId = "Odd",
                        ItemClass = itemClass,
                        CustomData = data,
                    }
                )
            )
            .Message.ShouldContain(message);

    [Fact]
    public void An_item_of_an_unknown_class_is_only_skipped()
    {
        var lookup = _title.Load(new CatalogItem { ItemId = "Odd", ItemClass = "System.String" });

        // A real .NET type is still unknown here if it is no item class. Loading logs it and goes
        // on with the rest.
        _title.Log.Lines.ShouldBe(["Unknown type: System.String for Odd"]);
        // Asking for a known item as the wrong class throws; false is not the answer for that.
        Should.Throw<InvalidCastException>(() =>
            lookup.TryGetInventoryConfig("PaperFox", out FirearmInventoryConfig? _)
        );
    }

    [Fact]
    public void A_missing_record_of_settings_is_named()
    {
        // TitleSource leaves keys without a file out of its answer, so the loader has to notice
        // the gap.
        _title.Files.Remove("TitleData/VersionTitleData.json");

        Should
            .Throw<KeyNotFoundException>(_title.Load<VersionTitleData>)
            .Message.ShouldBe("Expected PlayFab PlayFabTitleData data to contain a key: VersionTitleData");
    }

    [Fact]
    public void Change_sets_merge_by_instance_and_split_by_kind_without_changing_their_parts()
    {
        var first = InventoryUpdate
            .Create()
            .Upsert([Item("2", "x"), Item("3", "y")])
            .Upsert(CurrencyUpdate.Create().Upsert("CA", 5));
        var second = InventoryUpdate
            .Create()
            .Upsert([Item("1", "a"), Item("2", "b", typeof(SafeInventoryConfig))])
            .Upsert(CurrencyUpdate.Create().Upsert("GO", 1))
            .Upsert(["9"]);

        // Instance 2 is in both sets: b replaces x in x's place, and the new instance 1 goes to
        // the end, which gives bya.
        var merged = first.Upsert(second);
        // The flags say what the first part receives, and the second part gets the rest: safes
        // takes the currencies, rest the removed ids.
        var (safes, rest) = merged.Split([typeof(SafeInventoryConfig)], withCurrency: true, withRemovedIds: false);

        new[] { first, merged, safes, rest }.Select(Tell).ShouldBe(["xy CA ", "bya CAGO 9", "b CAGO ", "ya  9"]);

        static ItemInstance Item(string instance, string id, Type? kind = null) =>
            new()
            {
                ItemInstanceId = instance,
                ItemId = id,
                ItemClass = kind?.FullName,
            };
        // Item ids, currency codes and removed ids, parted by spaces, so an empty group still
        // shows as a gap.
        static string Tell(InventoryUpdate update) =>
            $"{string.Concat(update.ItemInstances.Select(item => item.ItemId))} {string.Concat(update.CurrencyUpdate.VirtualCurrencies.Keys)} {string.Concat(update.RemovedItemInstanceIds)}";
    }

    /// <summary>
    /// Loads the catalogue afresh on each call, so the instances of one factory share no
    /// configuration with those of another.
    /// </summary>
    private InventoryInstanceFactory Factory() => new(JsonSerializerFactory.Default, _title.Load(), new(), _title.Log);
}
