/*
 * Pins down the JSON that records are stored as and how the shared serializer reads it back.
 * StoredForms pairs records with their exact text, and one test runs each pair in both directions.
 * The others fill existing objects, where subscribers and collection instances must survive, or
 * read incomplete and wrong text. A change to the serializer's settings or converters is likely to
 * show here first.
 */
using Engine.Reactive;
using Newtonsoft.Json;

namespace Shared.Tests;

public sealed class JsonTests
{
    private static readonly DateTime Noon = new(2030, 5, 1, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// Some forms are easy to break. An unset DrillEndTime is an empty object, not null. A name
    /// that looks like a date must stay the same text. ShortId.Null is written as the string
    /// "null", but an unset id as a plain null. A SkillFlags value above the range of a signed long
    /// must keep all its digits.
    /// </summary>
    private static readonly (object Record, string Text)[] StoredForms =
    [
        (new UpgradableInventoryComponent(), """{"Level":0}"""),
        (new ClaimedComponent(), "{}"),
        (new ExpirableComponent { ExpireTime = { Value = Noon } }, """{"Expiry":"2030-05-01T12:00:00Z"}"""),
        (new DrillableComponent(), """{"DrillEndTime":{}}"""),
        (
            new DrillableComponent { DrillEndTime = { Value = Noon } },
            """{"DrillEndTime":{"Value":"2030-05-01T12:00:00Z","HasValue":true}}"""
        ),
        (new ProgressionTrackComponent(), """{"State":{},"Tier":0,"Claims":{"Blocks":[]}}"""),
        (
            new ProgressionTrackComponent { ProgressionState = { Value = new(3, 40) } },
            """{"State":{"Level":3,"Xp":40},"Tier":0,"Claims":{"Blocks":[]}}"""
        ),
        (SkillFlagsComponent.Default(), """{"Skills":{"Blocks":[0]},"AcedSkills":{"Blocks":[0]}}"""),
        (new SaveSkillsRequest { SkillFlags = ulong.MaxValue }, """{"SkillFlags":18446744073709551615}"""),
        (
            new ProfileData("2030-05-01T12:00:00Z", 0, null) { Frame = { Value = ShortId.Null } },
            """{"Name":"2030-05-01T12:00:00Z","Level":0,"CurrentVersion":null,"Frame":"null","Portrait":null,"Background":null}"""
        ),
        (
            InventoryUpdate.Create(),
            """{"CurrencyUpdate":{"VirtualCurrencies":{}},"ItemInstances":[],"RemovedItemInstanceIds":[]}"""
        ),
        (new InventoryUpgradeTable.LevelEntry(1, 2, 3), """{"Dupes":1,"Cash":2,"Xp":3}"""),
        (new MaintenanceTitleData { State = MaintenanceModeState.Active }, """{"State":"Active"}"""),
        (new Dictionary<ShortId, int> { ["Drover"] = 1 }, """{"Drover":1}"""),
    ];

    [Fact]
    public void Records_have_their_stored_form_and_come_back_from_it()
    {
        foreach (var (record, text) in StoredForms)
        {
            Json.Write(record).ShouldBe(text);
            // Reads by the record's runtime type and compares the text written again, so the
            // records themselves need no equality.
            Json.Write(JsonSerializerFactory.Default.DeserializeFromString(record.GetType(), text)).ShouldBe(text);
        }
    }

    [Fact]
    public void Filling_a_live_record_keeps_its_subscribers_also_for_members_that_the_text_lacks()
    {
        var track = new ProgressionTrackComponent();
        List<int> tiers = [];
        List<bool> claims = [];
        track.UnlockedTier.Subscribe(tiers.Add);
        track.ClaimedRewards.GetObservable(1).Subscribe(claims.Add);

        // Block value 2 is binary 10, so reward 1 is claimed and reward 0 is not.
        Json.Fill(track, """{"Tier":2,"Claims":{"Blocks":[2]}}""");
        // Missing members go back to their defaults, and subscribers are told: the tier falls to 0
        // and the claim to false.
        Json.Fill(track, "{}");
        // Proves that UnlockedTier is still the object subscribed to above; a replaced property
        // would leave this 1 unseen.
        track.UnlockedTier.Value = 1;

        tiers.ShouldBe([0, 2, 0, 1]);
        claims.ShouldBe([false, true, false]);
    }

    [Fact]
    public void Filling_overwrites_collections_and_resets_what_is_missing()
    {
        var record = new Sample();
        // Kept aside to show at the end that filling changed the contents of these collections and
        // not the instances.
        var (live, kept) = (record.Live, record.Kept);
        const string text = """{"List":[1],"Kept":[2],"Live":[3],"Id":"A","Name":"B","Plain":"C","Number":4}""";

        Json.Fill(record, text);
        // Filling twice must not append: List stays [1] and does not become [1,1].
        Json.Fill(record, text);
        Json.Write(record).ShouldBe(text);

        Json.Fill(record, """{"Id":null,"Name":null,"Plain":null}""");
        // List and Number were missing from the text and are no longer written at all. Live was
        // missing too and is emptied, while Kept, which has no setter, keeps its content. A null
        // clears Id and Name, but Plain keeps C.
        Json.Write(record).ShouldBe("""{"Kept":[2],"Live":[],"Id":null,"Name":null,"Plain":"C"}""");
        (record.Live, record.Kept).ShouldBe((live, kept));
    }

    [Fact]
    public void Hand_written_text_that_lacks_members_gives_usable_records()
    {
        Json.Read<SkillFlagsComponent>("{}").Skills.GetFirstBlock().ShouldBe(0ul);
        Json.Read<OpenSafeResult>("{}").InventoryUpdate.IsEmpty.ShouldBeTrue();
        Json.Read<FirearmInventoryConfig>("{}").MaxAmount.ShouldBe(0);
        // HasValue is absent from the text, and the value is still taken, with its Z read as UTC.
        Json.Read<DrillableComponent>("""{"DrillEndTime":{"Value":"2030-05-01T12:00:00Z"}}""")
            .DrillEndTime.Value!.Value.Kind.ShouldBe(DateTimeKind.Utc);
        Should.Throw<JsonSerializationException>(() => Json.Read<FirearmInventoryConfig>("""{"Id":5}"""));
        // Empty text is an error here and does not yield null.
        Should.Throw<JsonException>(() => Json.Read<FirearmInventoryConfig>(""));
    }

    [Fact]
    public void Ids_ignore_case_and_one_without_text_equals_nothing()
    {
        new Dictionary<ShortId, int> { ["Drover"] = 1 }.ShouldContainKey("DROVER");
        // Even two ids without text are unequal, so comparing with default cannot tell whether an
        // id is missing.
        default(ShortId).Equals(default).ShouldBeFalse();
        (new ShortId("") == "" && !new ShortId("").IsValid).ShouldBeTrue();
    }

    /// <summary>
    /// One member for each way of being filled: with and without a setter, reactive or plain, class
    /// or value type.
    /// </summary>
    private sealed class Sample
    {
        public List<int>? List { get; set; }
        public List<int> Kept { get; } = [];
        public ReactiveCollection<int> Live { get; set; } = [];
        public ShortId Id { get; set; }
        public ReactiveProperty<string> Name { get; set; } = new();
        public string? Plain { get; set; }
        public int Number { get; set; } = 7;
    }
}
