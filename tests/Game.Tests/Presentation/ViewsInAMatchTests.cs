/*
 * Checks in a running match what a player's camera and his copies of the others show. One test
 * follows a victim's camera from his fall to his return and reads from the renderer names whether
 * a weapon is drawn for first or third person. The other looks at one client's figure of a friend
 * before, while and after the two overlap.
 */
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Game.Tests.Presentation;

public sealed class ViewsInAMatchTests
{
    [Fact]
    public void A_client_sinks_to_the_floor_then_looks_through_his_killer_and_at_last_through_his_own_eyes_again()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 2, new() { Line = new(Delay: 0.05) });
        var (killer, victim) = (match.Player(1), match.Player(2));
        var eye = victim.Scope.Resolve<CameraManager>().MainCamera.Transform;
        match.Pass(3);
        victim.Press(InputActionId.Action.SwitchWeapon);
        match.Pass(1);
        Firearm(victim.Hero).ShouldStartWith("ClerkFirstPerson");
        Firearm(killer.Sees(victim)).ShouldStartWith("ClerkThirdPerson");

        victim.TakeDamage(10_000, from: killer);
        match.Pass(1);
        Vector3.Distance(eye.Position, victim.Position).ShouldBeLessThan(0.5f);

        match.Pass(1.5f);
        // The eye is 1.65 above Position, so the camera now sits in the killer's head, and the
        // victim's copy of him has to carry the first-person weapon.
        Vector3.Distance(eye.Position, killer.Position + new Vector3(0, 1.65f, 0)).ShouldBeLessThan(0.15f);
        Firearm(victim.Sees(killer)).ShouldStartWith("DroverFirstPerson");

        // Waits for the state and not for a fixed time, at most 10 seconds, and gives the camera
        // another 0.25 to arrive.
        match.Until(() => victim.State == CharacterState.Ready, seconds: 10);
        match.Pass(0.25f);
        Vector3.Distance(eye.Position, victim.Position + new Vector3(0, 1.65f, 0)).ShouldBeLessThan(0.15f);
        Firearm(victim.Sees(killer)).ShouldStartWith("DroverThirdPerson");

        static string Firearm(Engine.Scenes.SceneObject hero) =>
            hero.Require<CharacterRenderRoot>().CurrentFirearmRenderer!.Name;
    }

    [Fact]
    public void Whoever_walks_through_a_friend_does_not_see_him_from_the_inside()
    {
        using var match = TestMatch.Start("MarketrowHeist", players: 2, new() { IsCasing = true });
        var (player, friend) = (match.Player(1), match.Player(2));
        var start = player.Position;
        var figure = player.Sees(friend).Require<CharacterRenderRoot>().CurrentCharacterRenderer!;
        figure.IsInTheWay.ShouldBeFalse();

        player.WalkTo(friend.Position, within: 0.15f);
        match.Pass(0.1f);
        figure.IsInTheWay.ShouldBeTrue();

        player.WalkTo(start);
        match.Pass(0.1f);
        figure.IsInTheWay.ShouldBeFalse();
    }
}
