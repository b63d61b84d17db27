using Content.Heist;
using Content.Simulation;
using Content.Ui;
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Game.Tests.Heist;

public sealed class WiringCheckTests
{
    private static readonly Dictionary<string, (Signal Awaited, Action<SceneObject> Spoil, string? Fault)> Cases = new()
    {
        ["the zone's own"] = (Signal.Entered(1), _ => { }, null),
        ["a hero's"] = (Signal.Kill.Counting(MetaDataType.Kills), _ => { }, null),
        ["another number"] = (
            Signal.Entered(2),
            _ => { },
            "'Goal' waits for EnteredLocation (Specialization Equal 2), which nothing"
        ),
        ["another event"] = (Signal.DoorOpened(1), _ => { }, "'Goal' waits for DoorOpened"),
        ["a value that is not provided"] = (
            Signal.Entered(1).Counting(MetaDataType.LootCashValue),
            _ => { },
            "with LootCashValue"
        ),
        ["no team"] = (Signal.Kill, zone => zone.Require<StaticTeamOwner>()._gameEventRoot = null, "is in no team"),
        ["another team"] = (Signal.Entered(1), GiveToThePolice, "publishes to its team"),
        ["no root"] = (
            Signal.Kill,
            zone => zone.Root.AddChild("Stray").Add<GenericGameEventInvoker>(),
            "'Level/Stray' has no GameEventRoot"
        ),
        ["a listener"] = (
            Signal.Kill,
            zone => _ = new Reaction(zone.Root.AddChild("When"), Signal.Interacted(7)),
            "The listener 'Level/When' waits"
        ),
    };

    public static TheoryData<string> Names => [.. Cases.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void What_a_match_would_wait_for_in_vain_is_named(string name)
    {
        var (awaited, spoil, fault) = Cases[name];
        var level = new SceneObject("Level");
        spoil(level.AddChild("Zone").PublishesOnEntering(Signal.Entered(1)));

        var faults = FaultsOf(level, awaited);

        faults.Count.ShouldBe(fault is null ? 0 : 1, string.Join('\n', faults));
        faults.ShouldAllBe(found => found.Contains(fault!));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    public void A_lock_has_its_key_in_every_draw(int blanks, int faults)
    {
        var level = new SceneObject("Level");
        level.AddChild("Zone").PublishesOnEntering(Signal.Entered(1));
        level
            .AddChild("Reader")
            .Add(new ObjectiveItemConsumer { _requiredObjectiveItemType = ObjectiveItemType.Keycard });
        var drawer = new SceneObject("Drawer");
        drawer.Add(new ObjectiveItem { _objectiveItemType = ObjectiveItemType.Keycard });
        var pieces = new SetPieceConfigData
        {
            SetPieceConfigs = [new() { TemplatePlacements = [new() { AssetReference = new("drawer") }] }],
            SetPieceGrabBagConfigs =
            [
                new()
                {
                    DesiredSetPieceCount = 1,
                    PotentialSetPieces = [new(0, 1)],
                    EmptyWeight = 1,
                    MaxEmptyPicks = blanks,
                },
            ],
        };

        FaultsOf(level, Signal.Entered(1), pieces, drawer).Count(fault => fault.Contains("Keycard")).ShouldBe(faults);
    }

    private static List<string> FaultsOf(
        SceneObject level,
        Signal awaited,
        SetPieceConfigData? pieces = null,
        SceneObject? drawn = null
    )
    {
        var match = new MatchConfig
        {
            HeroCharacterTemplate = Heroes.Hero.Reference,
            MatchModeTemplate = new("mode"),
            SetPieceConfigJson = new((pieces ?? new()).ToJson()),
            LevelConfigAsset = new()
            {
                LevelConfigs =
                [
                    new()
                    {
                        LevelObjectives = new ObjectiveChain(
                            "Test",
                            new Objective("Goal", "GOAL", Icons.Flag, awaited)
                        ).Configs,
                    },
                ],
            },
        };
        return WiringCheck.FaultsOf(
            match,
            level.FinishEditing(),
            reference =>
                reference.AssetGuid switch
                {
                    "mode" => new SceneObject("Mode"),
                    "drawer" => drawn!,
                    _ => Heroes.Hero.Value.SceneObject,
                }
        );
    }

    private static void GiveToThePolice(SceneObject zone)
    {
        zone.Require<StaticTeamOwner>()._gameEventRoot = null;
        zone.Add(new StaticTeamOwner { TeamId = NetworkTeamId.CopsId, _gameEventRoot = zone.Require<GameEventRoot>() });
    }
}
