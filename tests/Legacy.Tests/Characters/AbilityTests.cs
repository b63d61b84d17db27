/*
 * Checks AbilityManager through its public calls: levels and points, the two equip slots, storing
 * and reading back, and how effects are shown. Further tests cover AbilityStatics, PlayerData,
 * MissionStatistic and the SkillKiosk that drives a manager of its own. xUnit builds a new
 * instance for each test case, so the application and manager in the fields start fresh and
 * Dispose ends the application. Errors that are logged rather than thrown are collected by the
 * application and read with TakeErrors. A test that needs other definitions or a data folder sets
 * those up before it makes its own manager or application.
 */
using Engine.Content;
using Engine.Device;
using Legacy.Arcade;
using Legacy.Characters;
using Legacy.Data;
using static Legacy.Characters.PlayerDefs;

namespace Legacy.Tests.Characters;

public sealed class AbilityTests : IDisposable
{
    /// <summary>
    /// Must stay above _abilities: field initialisers run in textual order, and the manager takes
    /// its definitions from the Resources of the current application.
    /// </summary>
    private readonly TestApplication _test = new();
    private readonly AbilityManager _abilities = new();

    public void Dispose() => _test.Dispose();

    /// <summary>
    /// Level 2 costs 270 and level 3 another 504, 774 in all. At 153,289 the first 19 levels have
    /// used up 132,221 and 21,068 are left; one more point completes the step to 20. That is the
    /// top level, where any surplus is dropped and the rest reads 0.
    /// </summary>
    [Theory]
    [InlineData(269, 1, 269)]
    [InlineData(270, 2, 0)]
    [InlineData(774, 3, 0)]
    [InlineData(153_289, 19, 21_068)]
    [InlineData(153_290, 20, 0)]
    [InlineData(int.MaxValue, 20, 0)]
    public void Experience_brings_levels_and_points(int experience, int level, int left)
    {
        _abilities.AddExperience(experience);
        (_abilities.Level, _abilities.Experience).ShouldBe((level, left));
        (_abilities.UnlockPoints, _abilities.UpgradePoints).ShouldBe((level - 1, 2 * (level - 1)));
    }

    [Fact]
    public void A_listener_that_fails_costs_no_points()
    {
        // Both handlers throw, so the points can only arrive if the manager catches each failure
        // and carries on. The log order below shows that level listeners are called before point
        // listeners.
        _abilities.OnUnlockPointsChange += _ => throw new InvalidOperationException();
        _abilities.OnLevelChange += _ => throw new InvalidOperationException();
        _abilities.IncreaseLevel();
        (_abilities.Level, _abilities.UnlockPoints, _abilities.UpgradePoints).ShouldBe((2, 1, 2));
        _test.TakeErrors().ShouldBe(["Exception in on level  handler", "Exception in on on points change handler"]);
    }

    [Fact]
    public void Two_abilities_are_at_hand()
    {
        string Slots() => $"{_abilities.EquippedAbility1?.AbilityType} {_abilities.EquippedAbility2?.AbilityType}";

        // An index beyond the last slot lands in the second one, leaving the first empty.
        _abilities.EquipAbility(AbilityType.Heal, 5);
        Slots().ShouldBe(" Heal");
        _abilities.EquipAbility(AbilityType.Decoy, 0);
        // With both slots in use, a negative index puts Jammer second, moves Heal to the first
        // slot and pushes Decoy out.
        _abilities.EquipAbility(AbilityType.Jammer, -1);
        Slots().ShouldBe("Heal Jammer");
        _abilities.GetAbility(AbilityType.Decoy)!.Equipped.ShouldBeFalse();
        // Removing the first ability moves the second one up, so no gap is left in front.
        _abilities.UnequipAbility(AbilityType.Heal);
        Slots().ShouldBe("Jammer ");
    }

    [Fact]
    public void Everything_is_stored_and_read_back()
    {
        _abilities.ForceLevelUp(25);
        var heal = _abilities.GetAbility(AbilityType.Heal)!;
        heal.UnlockAbility();
        heal.SetUpgradeLevel(1, 2);
        _abilities.EquipAbility(AbilityType.Heal, 1);
        _abilities.AddPermanentAbility(new(AbilityEffectType.HpRegen, 0.05f));
        // Comparing JSON text covers the whole tree at once, so a value lost on the way in or out
        // shows up without being listed here.
        var text = DataNodeJson.ToJson(_abilities.Serialize());

        var copy = new AbilityManager();
        copy.Deserialize(DataNodeJson.FromJson(text)!);
        DataNodeJson.ToJson(copy.Serialize()).ShouldBe(text);
        (copy.Level, copy.EquippedAbility2!.GetValue(1)).ShouldBe((20, 2));
        // The permanent effect gives 0.05 of this; the other 0.02 is added by the manager from
        // elsewhere.
        copy.GetAbilityValue(AbilityEffectType.HpRegen).ShouldBe(0.07f, 1e-6);

        // Reskill hands back the points spent on Heal and uses up the right to do it again, while
        // the level stays at 20.
        copy.Reskill();
        (copy.UnlockPoints, copy.UpgradePoints, copy.CanReskill, copy.Level).ShouldBe((20, 40, false, 20));
    }

    [Fact]
    public void A_tree_with_wrong_parts_gives_what_is_right_in_it()
    {
        // Each bad part has its own outcome: level 99 is cut to 20, the unreadable points become
        // 0, RenewDuration 7 is cut to upgrade level 2, and the unknown Wings are skipped. Flying
        // drops out of the equipped list, so Heal moves into the first slot.
        const string Text = """
            { "CharacterAbilities": { "CharacterLevel": "99", "UnlockPoints": "many",
              "Abilities": { "Heal": { "Unlocked": "True", "Levels": { "RenewDuration": "7", "Wings": "1", "HpRegen": "1" } } },
              "Equipped": ["Flying", "Heal"], "Permanent": { "Wings": "1", "Speed": "0.5" } } }
            """;
        _abilities.Deserialize(DataNodeJson.FromJson(Text)!);
        (_abilities.Level, _abilities.UnlockPoints).ShouldBe((20, 0));
        (_abilities.EquippedAbility1?.AbilityType, _abilities.EquippedAbility1?.GetUpgradeLevel(1)).ShouldBe(
            (AbilityType.Heal, 2)
        );
        _abilities.GetAbilityValue(AbilityEffectType.Speed).ShouldBe(0.5f);
        _test.TakeErrors().ShouldContain("Can't parse Flying as ability type!");
    }

    [Fact]
    public void Definitions_that_are_no_abilities_are_passed_over()
    {
        // Replaces the definitions in Resources, which is why a new manager is made below instead
        // of using the field.
        Resources.Current.Add(
            "Abilities/Abilities",
            new TextAsset(
                """
                [ { "ID": "Flying" }, { "ID": "Heal" }, { "ID": "Sprint", "Type": "General", "Upgrades": [ {}, { "Speed": ["1", "x", "3"] } ] },
                  { "ID": "Sprint", "Type": "General" }, { "ID": "Shurikens", "Type": "Special" } ]
                """
            )
        );
        var sprint = new AbilityManager().Abilities.ShouldHaveSingleItem();
        // The empty first upgrade takes no index, so track 0 is Speed. Level 2 is its top and
        // gives 3, even with an unreadable entry in between. A General ability is unlocked from
        // the start but cannot be equipped.
        sprint.SetUpgradeLevel(0, 2);
        (sprint.Unlocked, sprint.CanBeEquipped, sprint.FullyUpgraded, sprint.GetValue(0)).ShouldBe(
            (true, false, true, 3)
        );
        _test.TakeErrors().ShouldContain("Duplicated ability in resources: Sprint");
    }

    [Theory]
    [InlineData(AbilityEffectType.Accuracy, 0.1f, "10.0%")]
    [InlineData(AbilityEffectType.Accuracy, 0.11f, "11%")]
    [InlineData(AbilityEffectType.WeaponBowDamage, -0.25f, "-25.0%")]
    [InlineData(AbilityEffectType.HpBonus, 1500f, "1,500")]
    [InlineData(AbilityEffectType.ShockwaveRecharge, 12.5f, "12.5")]
    [InlineData(AbilityEffectType.Explorer, 0.05f, "5.0%")]
    [InlineData(AbilityEffectType.FireShot, 2f, "2.0")]
    public void An_effect_is_shown_in_its_own_way(AbilityEffectType type, float value, string expected)
    {
        // The type decides between percentage and plain number, but the decimals also depend on
        // the value: Accuracy gives 10.0% for 0.1 and 11% for 0.11.
        new AbilityEffect(type, value).VisualValue.ShouldBe(expected);
        AbilityEffect.AddComparisonValue(type, value, value).ShouldBe("");
    }

    [Fact]
    public void Better_is_green_and_worse_is_red()
    {
        // The difference is the first value minus the second: 0.12 - 0.1 gives +2.0%, and swapping
        // them turns both sign and colour.
        AbilityEffect
            .AddComparisonValue(AbilityEffectType.Accuracy, 0.12f, 0.1f)
            .ShouldBe("<color=#20FF20>+2.0%</color>");
        AbilityEffect
            .AddComparisonValue(AbilityEffectType.Accuracy, 0.1f, 0.12f)
            .ShouldBe("<color=#FF0000>-2.0%</color>");
    }

    [Fact]
    public void Waiting_times_can_be_tuned_in_a_file()
    {
        var folder = Directory.CreateTempSubdirectory();
        using var test = new TestApplication(new() { Device = new DeviceInfo { DataFolder = folder.FullName } });
        // Read only after the inner application exists, since the file name depends on its
        // DataFolder.
        var (waits, file) = (AbilityStatics.Current, AbilityStatics.VariablesFileName!);
        waits.Sensor.WaitDurationBeforeAbilityFPV = 7.25f;
        waits.Save();
        File.ReadAllText(file).ShouldNotContain("ArmorBag");
        // Overwritten so that the 7.25 found after Load can only have come from the file.
        waits.Sensor.WaitDurationBeforeAbilityFPV = 1;
        waits.Load();
        waits.Sensor.WaitDurationBeforeAbilityFPV.ShouldBe(7.25f);
        // A file may name a single value; TripMine's other wait keeps its 0.9.
        File.WriteAllText(file, """{ "AbilityVariables": { "TripMine": { "WaitDurationAfterAbility3PV": "2" } } }""");
        waits.Load();
        (waits.TripMine.WaitDurationBeforeAbilityFPV, waits.TripMine.WaitDurationAfterAbility3PV).ShouldBe((0.9f, 2));
        // Malformed JSON is logged as one error and does not throw.
        File.WriteAllText(file, "}");
        waits.Load();
        test.TakeErrors().ShouldHaveSingleItem().ShouldStartWith("Loading from file failed: ");
        waits.ResetVariables();
        folder.Delete(recursive: true);
    }

    [Fact]
    public void Players_know_themselves_and_their_deeds()
    {
        var player = _test.Create().Add<PlayerData>();
        PlayerData.CurrentClient.ShouldBe(player);
        (GetPlayerCharacterFromName("Vesna"), GetName(PlayerCharacter.Anvil)).ShouldBe(
            (PlayerCharacter.Vesna, "Anvil")
        );

        var mission = new MissionStatistic { TimeInMenu = 1 };
        mission.m_Shooting.ShotsFired = 3;
        mission.m_Player.TravelDistance = 1.5f;
        _test.Pass(3);
        // Of the 3 seconds that passed, the 1 in the menu is taken off.
        mission.GetTimeInMission().ShouldBe(2, 0.1);
        var sum = mission + mission;
        (sum.m_Shooting.ShotsFired, sum.m_Player.TravelDistance).ShouldBe((6, 3));
    }

    [Fact]
    public void The_machine_in_the_foyer_goes_up_to_the_last_level_and_starts_again()
    {
        var kiosk = _test
            .Application.Scenes.Active.Add(Corner.Of(SkillKiosk.SkillMachine).Build())
            .Require<SkillKiosk>();
        _test.StepUntil(() => kiosk.Abilities.Level == 20);
        kiosk.Abilities.EquippedAbility2.ShouldNotBeNull();
        kiosk._sign.Text.ShouldStartWith("Level 20\n");
        // Level 2 after level 20 can only be reached if the kiosk has started over, since
        // experience never lowers a level.
        _test.StepUntil(() => kiosk.Abilities.Level == 2);
    }
}
