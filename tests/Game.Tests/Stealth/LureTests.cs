/*
 * Checks what draws guards away from their round: a wireless, a thrown knife and a drill. Two
 * kinds of stage are used, the whole bank from EnterTheBank and the small street of Watch. Tests
 * place the guard and the player, trigger the lure and then wait for changes in the guard's
 * suspicion, alarm or position, with time limits in simulated seconds. The waits are ordered,
 * since a guard must first become suspicious before his walk or his alarm tells anything.
 */
using Engine.Content;
using Engine.Net;
using Game.Tests.Ai;
using Game.Tests.Heist;
using Game.Tests.Matches;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Shared.Progression;

namespace Game.Tests.Stealth;

public sealed class LureTests
{
    private static readonly Vector3 Post = new(4, 0.05f, -9);

    [Fact]
    public void A_guard_comes_to_see_who_has_switched_on_the_wireless_and_goes_back_to_his_round()
    {
        using var match = EnterTheBank();
        var set = match.Host.All<WirelessSet>().Single(each => each.Name == "passage wireless");
        var guard = match.KeepOnly("WakefulGuard", set.Transform.Position);
        // The host has to stand beside the set to use it and is then moved off to z = 26, so that
        // the guard finds a playing wireless and not the player.
        match.UseFrom(match.Host, new(8, 0.5f, 18.1f), set.Transform.Position, "Switch on the wireless", 0.6f);
        match.Put(match.Host, new(4, 0.5f, 26));
        guard.SceneObject.Require<CharacterMovement>()._kcc.SetPosition(new(15, 0.5f, 18.3f));

        match.Until(() => guard.Suspicious, seconds: 8);
        match.Until(() => DistanceToSet() < 2.5f, seconds: 20);
        // The guard's visit ends the music; he then has to get more than 4 metres away again,
        // unalarmed, with the set ready for another use.
        match.Until(() => !set.IsPlaying, seconds: 26);
        match.Until(() => DistanceToSet() > 4, seconds: 40);
        (guard.Alerted, set.SceneObject.Require<Interactable>().Enabled).ShouldBe((false, true));

        float DistanceToSet() => Vector3.Distance(guard.Transform.Position, set.Transform.Position);
    }

    /// <summary>
    /// The prompt must be on screen before the alarm, or its absence afterwards would prove
    /// nothing. The one-second limit shows that it vanishes promptly, although the player has
    /// neither moved nor looked away.
    /// </summary>
    [Fact]
    public void After_the_alarm_nobody_is_asked_to_lure_guards_away()
    {
        using var match = EnterTheBank();
        match.SendEverybodyHome();
        var set = match.Host.All<WirelessSet>().Single(each => each.Name == "passage wireless");
        match.Put(match.Host, new(8, 0.5f, 18.1f));
        match.Pass(0.5f);
        match.Host.LookAt(set.Transform.Position);
        match.Until(IsAsked, seconds: 3);

        match.Rule<GlobalHeistAlertness>().GoLoud();

        match.Until(() => !IsAsked(), seconds: 1);

        bool IsAsked() => match.Host.Game.Screen.ShownTexts.Contains("Switch on the wireless");
    }

    [Theory]
    [InlineData("WakefulGuard")]
    [InlineData("DozingGuard")]
    public void A_knife_in_a_wall_has_a_guard_turn_round_and_nobody_is_alarmed_by_it(string who)
    {
        using var street = new Watch();
        // The second point of the round lies towards positive X, while the knife comes down 4
        // metres towards negative X.
        street.AddRound(Post, Post + new Vector3(1, 0, 0));
        var guard = street.Bring(who, Post);
        var knife = street.Host.Application.Content.Load<NetworkObject>("Abilities/FlyingCobbleKnife").Value;

        // It falls to the ground behind him. That it is his own spares him.
        street.Host.Runner.Spawn(
            knife,
            guard.Transform.Position + new Vector3(-4, 1.5f, 0),
            beforeSpawned: thrown =>
                thrown.SceneObject.Require<DamageDealerProxy>().DamageDealerNetworkId = guard.Object.Id
        );

        street.SecondsUntil(() => guard.Suspicious, atMost: 5).ShouldBeLessThan(4);
        street.Match.Pass(2);
        // A dot product above 0.5 means that he faces within 60 degrees of the knife's side.
        Vector3.Dot(guard.Transform.Forward, new(-1, 0, 0)).ShouldBeGreaterThan(0.5f);
        guard.Alerted.ShouldBeFalse();
    }

    /// <summary>
    /// Alarm comes in two stages: the drill makes the guard suspicious from afar, and he must still
    /// be unalarmed then. Within the following 25 seconds he has come over and is alerted.
    /// </summary>
    [Fact]
    public void A_drill_brings_a_guard_over_who_calls_the_police_when_he_sees_it()
    {
        using var match = EnterTheBank();
        var spot = match.Host.All<DrillPlacer>().Single();
        var guard = match.KeepOnly("WakefulGuard", spot.Transform.Position);
        match.Open("bars");
        guard.SceneObject.Require<CharacterMovement>()._kcc.SetPosition(new(0, 0.5f, 19));
        guard.SceneObject.Require<NetworkCharacter>().Controller.SetLookRotation(0, 180);
        match.Pass(2);

        // The drill is placed without anybody having used it, so no player has to stand at the
        // spot for the guard to see.
        spot.OnInteractionFinish(null);

        match.Until(() => guard.Suspicious, seconds: 6);
        guard.Alerted.ShouldBeFalse();
        match.Until(() => guard.Alerted, seconds: 25);
    }

    /// <summary>
    /// Starts the match on normal difficulty and opens the contracts before launching it. The
    /// caller owns the returned match and must dispose of it.
    /// </summary>
    private static TestMatch EnterTheBank()
    {
        var match = TestMatch.Gather("MarketrowHeist", options: new() { Difficulty = Difficulty.Normal });
        match.OpenContracts(match.Host);
        match.Launch();
        return match;
    }
}
