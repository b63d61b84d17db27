using Game.Tests.Matches;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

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
}
