using Game.Tests.Ai;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Shared.Progression;
using static Engine.Behaviours.Trees;

namespace Game.Tests.Heist;

public sealed class TidewaterHeistTests
{
    [Fact]
    public void On_a_hard_night_one_of_the_three_walls_is_solid_rock()
    {
        using var match = TestMatch.Gather("TidewaterHeist", options: new() { Difficulty = Difficulty.VeryHard });
        match.OpenContracts(match.Host);
        match.Launch();
        match.SendEverybodyHome();
        var rock = match.Host.All<Interactable>().Single(thing => thing.Name.StartsWith("SolidRock")).Transform;

        match.UseFrom(
            match.Host,
            rock.Position - 1.5f * rock.Forward - new Vector3(0, 1.25f, 0),
            rock.Position,
            "Solid rock: no charge will do",
            seconds: 1
        );
    }

    [Fact]
    public void At_the_stamp_works_gold_is_worth_taking_once_the_press_has_run()
    {
        using var match = TestMatch.Gather("StampWorksHeist", options: new() { Difficulty = Difficulty.Easy });
        match.OpenContracts(match.Host);
        match.Launch();
        var player = match.Host;
        match.SendEverybodyHome();
        var gold = player.All<LootItem>().First(loot => loot.Name.StartsWith("StampedGold")).Transform.Position;
        var press = player
            .All<Interactable>()
            .First(thing => thing.Name.StartsWith("StampingPress"))
            .Transform.Position;

        Use(gold + new Vector3(0, 0.1f, 0), "Worthless until the press has stamped it", seconds: 0.1f);
        Use(press + new Vector3(-0.3f, 1.3f, -0.4f), "Start the stamping press", seconds: 2);
        match.Pass(35);
        Use(gold + new Vector3(0, 0.1f, 0), "Put it in the bag", seconds: 1.5f);

        player
            .Scope.Resolve<LevelObjectiveDirector>()
            .GetModel()
            .CurrentLevelObjective.Value!.Description.Value.ShouldBe("OBJECTIVE_FILL_LORRY");

        void Use(Vector3 point, string prompt, float seconds) =>
            match.UseFrom(player, new(point.X, 0.25f, 13.9f), point, prompt, seconds);
    }

    [Fact]
    public void Whoever_is_on_his_round_walks_round_the_press_that_only_this_evening_has()
    {
        using var match = TestMatch.Gather("StampWorksHeist", options: new() { Difficulty = Difficulty.Easy });
        match.OpenContracts(match.Host);
        match.Launch();
        match.SendEverybodyHome();
        var (west, east) = (new Vector3(14.8f, 0.2f, 15.1f), new Vector3(20.6f, 0.2f, 15.1f));

        var guard = match.Think(west, Sequence(new MoveToPos { TargetPosition = east }, Wait(1000)));

        match.Until(() => guard.MovementController.TryGetTargetPosition(out _), seconds: 2);
        match.Until(() => Vector3.Distance(guard.Transform.Position, east) < 1, seconds: 4);
    }

    [Fact]
    public void Both_pumps_lift_the_plug_and_the_one_charge_opens_a_way_out_that_everybody_hears()
    {
        using var match = TestMatch.Gather("TidewaterHeist", options: new() { Difficulty = Difficulty.Easy });
        match.OpenContracts(match.Host);
        match.Launch();
        var player = match.Host;
        match.SendEverybodyHome();

        Use(from: new(23.5f, -6.95f, 34), new(23.5f, -5.4f, 36), "Two pumps lift it: 0 of 2", 0.1f);
        Use(from: new(6.4f, 0.25f, 12.7f), new(6.4f, 1.2f, 11.6f), "Open the valve", 3);
        match.Pass(62);
        Use(from: new(23.5f, -6.95f, 34), new(23.5f, -5.4f, 36), "Two pumps lift it: 1 of 2", 0.1f);
        Door("plug").IsWideOpen.ShouldBeFalse();
        Use(from: new(54, 0.25f, 4.6f), new(54, 1.2f, 3.4f), "Open the valve", 3);
        match.Until(() => Door("plug").IsWideOpen, seconds: 70);

        var charge = player.All<ObjectiveItem>().Single(item => item.Name.StartsWith("Charge")).Transform.Position;
        Use(from: charge + new Vector3(0, 0.05f, -1), charge + new Vector3(0, 0.1f, 0), "Take the charge", 1.5f);
        Use(from: new(26, -6.95f, 52.8f), new(26, -5.7f, 53.9f), "Set the charge", 1.5f);
        match.Pass(4);
        Door("blind wall north").DoorOpening.ShouldBeFalse("there is time to step back");
        var (vitals, receiver) = (player.Hero.Require<HitPoints>(), player.Hero.Require<DamageReceiver>());
        vitals.NormalizedArmor.ShouldBe(1);
        match.Until(() => Door("blind wall north").IsWideOpen, seconds: 4);
        vitals.NormalizedArmor.ShouldBeLessThan(1, "he has not");
        receiver.LastDamageDealer?.SceneObject.ShouldBe(player.Hero);
        match.Until(() => player.All<GlobalHeistAlertness>().Single().Alerted, seconds: 3);
        match.Put(player, new(11.6f, -6.95f, 49.4f));
        match.Pass(0.5f);
        player.LookAt(new Vector3(10.1f, -5.7f, 49.4f));
        match.Pass(0.5f);
        player.Game.Screen.ShownTexts.ShouldNotContain("Thin enough for a charge");

        for (var load = 0; load < 4; load++)
        {
            foreach (
                var place in player
                    .All<LootItem>()
                    .Where(loot => loot.Name.StartsWith("gold"))
                    .Take(3)
                    .Select(loot => loot.Transform.Position)
                    .ToList()
            )
                Use(
                    from: new(
                        place.X,
                        -6.95f,
                        place.Z < 45.2f || place.Z is > 49 and < 50.3f ? place.Z - 1.35f : place.Z + 1.35f
                    ),
                    place + new Vector3(0, 0.1f, 0),
                    "Put it in the bag",
                    1.5f
                );
            match.Put(player, new(31.5f, -6.95f, 62.4f));
            player.WalkTo(new Vector3(34, -7, 62.4f));
        }

        match.Pass(0.5f);
        player
            .Scope.Resolve<LevelObjectiveDirector>()
            .GetModel()
            .CurrentLevelObjective.Value!.Description.Value.ShouldBe("OBJECTIVE_TELL_DRIVER");

        Door Door(string name) => player.All<Door>().Single(door => door.Name == name);

        void Use(Vector3 from, Vector3 point, string prompt, float seconds) =>
            match.UseFrom(player, from, point, prompt, seconds);
    }
}
