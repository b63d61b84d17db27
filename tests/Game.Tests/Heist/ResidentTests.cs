using Engine.Animation;
using Engine.Scenes;
using Game.Tests.Ai;
using Game.Tests.Matches;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using static RadazUvodarIderezi.Scripts.Simulation.InputActionId.Action;

namespace Game.Tests.Heist;

public sealed class ResidentTests
{
    [Fact]
    public void Every_teller_of_a_quiet_bank_is_at_work_and_at_her_own_pace()
    {
        using var match = TestMatch.Start("MarketrowHeist", options: new() { IsCasing = true });
        match.Pass(1);
        var work = match
            .Host.Application.Scenes.FindAll<IdleController>()
            .FindAll(one => one.Name.StartsWith("Teller", StringComparison.Ordinal))
            .ConvertAll(teller =>
                teller
                    .SceneObject.Require<HitboxUpdater>()
                    ._mixer.Layer((int)CharacterAnimationConfig.Layer.IdleOverride)
            )
            .ConvertAll(idle => idle.States.ToArray().OfType<ClipState>().Single(state => state.Weight > 0));
        work.ConvertAll(state => state.Clip.Name).ShouldBe(["Serve", "Serve", "Serve"]);
        work.ConvertAll(state => state.Time % state.Length).ShouldBeUnique();
    }

    [Fact]
    public void A_teller_goes_to_look_at_the_open_vault_and_returns_to_her_counter()
    {
        var counter = new Vector3(-3.6f, 0.45f, 12.8f);
        using var match = TestMatch.Start("MarketrowHeist", options: new() { IsCasing = true });
        var teller = match.KeepOnly("Teller", counter).Transform;
        match.Pass(1);
        teller.Forward.Z.ShouldBeLessThan(-0.9f);

        match.Host.All<Spectacle>().Single().OnNetworkValueChanged(null!);
        match.Until(() => IsAtHerCounter(false) && teller.Forward.Z > 0.7f, seconds: 18);
        match.Until(() => IsAtHerCounter(true), seconds: 20);

        match.Host.All<GlobalHeistAlertness>().Single().Alerted.ShouldBeFalse();

        bool IsAtHerCounter(bool isThere) => Vector3.Distance(teller.Position, counter) < 0.7f == isThere;
    }

    [Fact]
    public void The_alarm_under_the_counter_rings_for_a_frightened_teller_and_not_for_one_at_work()
    {
        using var match = TestMatch.Start("MarketrowHeist", options: new() { IsCasing = true });
        var teller = match.KeepOnly("Teller", new(-6.6f, 0.45f, 12.8f));
        var pedal = match.Host.All<SoundAlarmOnTrigger>().Single(alarm => alarm.Name == "alarm tellers").Transform;
        var (body, home) = (teller.SceneObject.Require<CharacterMovement>(), teller.Transform.Position);
        var away = new SceneObject("Away").Transform;
        away.Position = home + new Vector3(0, 0, 2);

        body.Teleport(pedal);
        match.Pass(0.5f);
        match.Rule<GlobalHeistAlertness>().Alerted.ShouldBeFalse();

        body.Teleport(away);
        match.Pass(0.2f);
        teller.AlertMe();
        body.Teleport(pedal);
        match.Pass(0.5f);
        match.Rule<GlobalHeistAlertness>().Alerted.ShouldBeTrue();
    }

    [Fact]
    public void Guests_who_throw_themselves_down_in_the_banks_door_creep_away_from_it_and_from_each_other()
    {
        var door = new Vector3(0, 0.45f, 0.9f);
        using var match = TestMatch.Start("MarketrowHeist");
        var guests = match.Host.All<HeistAlertnessIndicator>().FindAll(one => one.Name.StartsWith("Teller"));
        match.Put(match.Host, new(0, 0.15f, -6));
        guests.ForEach(guest => guest.SceneObject.Require<CharacterMovement>()._kcc.SetPosition(door));
        match.Rule<GlobalHeistAlertness>().GoLoud();

        match.Until(
            () =>
            {
                match.Host.Hold(Fire, 0.1f);
                return guests.TrueForAll(one =>
                    Vector3.Distance(one.Transform.Position, door) > 2
                    && guests.TrueForAll(other =>
                        other == one || Vector3.Distance(one.Transform.Position, other.Transform.Position) > 1
                    )
                );
            },
            seconds: 25
        );
    }
}
