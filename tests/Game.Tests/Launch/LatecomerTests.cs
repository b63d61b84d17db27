using Engine.Audio;
using Game.Tests.Heist;
using Game.Tests.Matches;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Shared.Progression;

namespace Game.Tests.Launch;

public sealed class LatecomerTests
{
    [Fact]
    public void He_finds_and_earns_what_the_others_do_and_whoever_has_left_a_heist_dead_comes_back_dead()
    {
        using var match = TestMatch.Gather(
            "MarketrowHeist",
            players: 2,
            new() { HasBots = true, Line = new(Delay: 0.04) }
        );
        var (host, guest) = (match.Host, match.Player(2));
        match.Launch(host);
        host.Hero.Require<HitPoints>().AddInvulnerability(1e5f);
        var civilians = host.All<DamageReceiver>().FindAll(each => each.KillType == KillType.Civilian);
        civilians[..3].ForEach(Shoot);
        var cameras = host.All<SecurityCamera>();
        cameras[1..].ForEach(camera => camera.SetBeingOperated(false));
        Shoot(cameras[0].SceneObject.Require<DamageReceiver>());

        match.Launch(guest);
        match.Pass(0.5f);
        guest.Twin(cameras[0])._animator.Enabled.ShouldBeTrue("its head hangs");
        match
            .Players.SelectMany(player => cameras.Select(player.Twin))
            .ShouldAllBe(camera => !camera._activityIndicatorSceneObject!.IsActive);

        var own = host.Sees(guest);
        guest.Die();
        match.Pass(3);
        Shoot(civilians[3]);
        match.Pass(3);
        own.Require<CharacterRenderRoot>().Enabled.ShouldBeFalse("others' deaths keep nobody in sight");
        guest.PullThePlug();
        match.Until(() => !own.Require<PlayFabDataBehaviour>().IsRealPlayer);

        var again = match.Boot(guest.Application.Device.DataFolder);
        again.Input = guest.Input;
        match.Launch(again);
        match.Pass(3);
        (host.Sees(again), again.State).ShouldBe((own, CharacterState.Dead));
        again.Scope.Resolve<SpectationManager>().CurrentSpectatable.ShouldNotBeNull().CanSpectate.ShouldBeTrue();

        match.Rule<MatchTimer>().CurrentTime = 100_000;
        match
            .AwaitEnd(host, again)
            .Select(summary => summary.Payout.UnclampedCleaningCost)
            .Distinct()
            .ShouldHaveSingleItem()
            .ShouldBeGreaterThan(0);

        void Shoot(DamageReceiver victim)
        {
            var (place, time) = (victim.Transform.Position, host.Runner.SimulationTime);
            host.Do(() =>
                host
                    .Hero.Require<DamageDealer>()
                    .DealDamage(new(victim, place, place, time, 100_000, false, "Fist", false, false, default))
            );
            match.Step(2);
        }
    }

    [Fact]
    public void He_finds_a_loud_house_as_it_is_hears_nothing_of_how_it_came_to_that_and_is_told_of_what_comes_then()
    {
        using var match = TestMatch.Gather("GiltStreetHeist", players: 2, new() { Difficulty = Difficulty.Normal });
        match.Players.ToList().ForEach(match.OpenContracts);
        var (host, late) = (match.Host, match.Player(2));
        match.Launch(host);
        match.SendEverybodyHome();
        host.All<Door>().ForEach(static door => door.Trigger());
        match.Rule<GlobalHeistAlertness>().GoLoud();
        Heat();
        match.Pass(10);

        var heard = new HashSet<string>();
        late.BeginLaunch();
        match.Until(() =>
        {
            heard.UnionWith(
                from sound in late.Application.Scenes.FindAll<AudioSource>()
                where sound is { IsPlaying: true, Loop: false, Clip: not null } && TellsOfThePast(sound)
                select sound.Clip!.Name
            );
            return late.IsPlaying;
        });

        heard.ShouldBeEmpty();
        match.Players.Select(HeightOfCages).Distinct().ShouldHaveSingleItem();
        for (var moment = 0; moment < 20; moment++)
        {
            match.Pass(0.5f);
            late.Game.Screen.ShownTexts.ShouldNotContain("Heavier police are coming");
        }

        late.Game.Screen.ShownTexts.ShouldContain("1/3");
        Heat();
        match.Until(() => late.Game.Screen.ShownTexts.Contains("Heavier police are coming"), seconds: 3);
        match.Until(() => late.Game.Screen.ShownTexts.Contains("2/3"), seconds: 6);

        void Heat() =>
            host.Do(() =>
            {
                match.Rule<HeatManager>().RaiseHeatLevel(351_000);
                return true;
            });

        // Music, shots and voices come from a pool, and most of those are about the present.
        static bool TellsOfThePast(AudioSource sound) =>
            !sound.Name.EndsWith("(Clone)") || sound.Clip!.Name.StartsWith("AlarmRaised");

        static float HeightOfCages(MatchPlayer player) =>
            player
                .Application.Scenes.FindAll<MovingParts>(includeInactive: true)
                .SelectMany(static moving => moving._parts)
                .Sum(static part => part.Thing.LocalPosition.Y);
    }

    [Fact]
    public void He_sees_the_police_s_ropes_behind_a_blown_wall_only_when_the_others_do()
    {
        using var match = TestMatch.Gather("StampWorksHeist", players: 2, new() { Difficulty = Difficulty.Easy });
        match.Players.ToList().ForEach(match.OpenContracts);
        match.Launch(match.Host);
        match.SendEverybodyHome();
        match
            .Host.All<Interactable>()
            .Single(static wall => wall.Name == "blind wall north charge")
            .OnInteractionFinish(null, 0);
        match.Pass(10);
        HasRopes(match.Host).ShouldBeFalse();

        match.Launch(match.Player(2));
        match.Players.Select(HasRopes).ShouldBe([false, false]);

        match.Until(() => match.Players.Any(HasRopes), seconds: 25);
        match.Pass(0.5f);
        match.Players.Select(HasRopes).ShouldBe([true, true]);

        static bool HasRopes(MatchPlayer player) =>
            player
                .All<SwitchInTurnOnNetworkValueChanged>()
                .SelectMany(static moment => moment._steps)
                .Any(static step => step.Shown is { Name: "old cut ropes", IsActive: true });
    }
}
