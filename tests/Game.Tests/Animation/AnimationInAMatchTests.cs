/*
 * Tests the animation of characters in running matches, where simulation, network and presentation
 * work together. The first three tests start a match, feed a player's input and sample poses or
 * heights while time passes: the hitbox against the drawn head, the eye after a jump, the firearm
 * on a delayed line. The last one uses a smaller arena with a host and one client and compares the
 * idle clips that both play for the same guards. Waiting for the renderers comes first in each
 * match, as they are not there from the start.
 */
using Content.Animations;
using Content.Characters;
using Engine.Animation;
using Engine.Input;
using Engine.Net;
using Engine.Physics;
using Engine.Scenes;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Game.Tests.Animation;

public sealed class AnimationInAMatchTests
{
    [Fact]
    public void The_head_hitbox_lies_on_the_drawn_head_and_a_hit_shakes_the_view_briefly()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 2);
        var player = match.Player(2);
        var (seen, keys) = (match.Host.Sees(player), player.Application.Input.Feed);
        var root = seen.Require<CharacterRenderRoot>();
        match.Until(() => root.CurrentCharacterRenderer is not null);

        // Nothing is drawn here, and what no camera sees is not animated. His feet take a moment to find their place.
        var rig = root.CurrentCharacterRenderer!;
        (rig._bodyRenderers, rig.AnimPlayer.CulledWith) = ([], null);
        match.Pass(2);
        // Lets the pose settle for half a second, then compares both heads in the world on each of
        // 20 ticks. The result is in the character's own space, so the positions of two calls can
        // be compared even after he has run somewhere else.
        Vector3 Head(string doing, float within)
        {
            match.Pass(0.5f);
            var (hitbox, drawn) = (seen.Require<HitboxUpdater>()._mixer, rig.AnimPlayer);
            for (var tick = 0; tick < 20; tick++)
            {
                match.Step();
                Vector3.Distance(HeadOf(hitbox), HeadOf(drawn)).ShouldBeLessThan(within, doing);
            }

            return drawn.PoseOf(Bone.Head).Position;
        }

        var standing = Head("standing", within: 0.035f);
        keys.Press(Key.W);
        // Running gets a wider tolerance than the poses on the spot.
        Head("running", within: 0.1f);
        keys.Release(Key.W);
        player.LookAt(player.Position + new Vector3(0, 6, 4));
        // Looking up has to take the head back by more than 10 cm, and crouching below has to
        // lower it by more than 30.
        Head("aiming up", within: 0.035f).Z.ShouldBeLessThan(standing.Z - 0.1f);
        keys.Press(Key.C);
        Head("crouching", within: 0.035f).Y.ShouldBeLessThan(standing.Y - 0.3f);

        // Taken from the player's own peer, since it is his view that shakes, and not from the
        // host's picture of him as above.
        var noise = player.Hero.Require<CharacterRenderRoot>().CurrentCharacterRenderer!.Camera!.Noise!;
        player.TakeDamage(5, from: match.Host);
        // The shake has to start within a second and be over a quarter of a second after it is
        // first seen.
        match.Until(() => noise.AmplitudeGain > 0, seconds: 1);
        match.Pass(0.25f);
        noise.AmplitudeGain.ShouldBe(0);
    }

    [Fact]
    public void The_eye_dips_after_a_jump_and_comes_back()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 1);
        var player = match.Player(1);
        var root = player.Hero.Require<CharacterRenderRoot>();
        match.Until(() => root.CurrentFirearmRenderer is not null);
        match.Pass(1);
        var (body, heights) = (root.CurrentCharacterRenderer!.FallingEye!.Transform, new List<float>());

        player.Application.Input.Feed.Press(Key.Space);
        // Two seconds, one height per tick, which covers the jump, the landing and the way back.
        for (var tick = 0; tick < 2 * TickLoop.Rate; tick++)
        {
            match.Step();
            heights.Add(body.LocalPosition.Y);
        }

        // The lowest point has to lie 4 cm down, give or take 1.2 cm, and the last sample within 2
        // mm of rest.
        heights.Min().ShouldBe(-0.04f, 0.012f);
        heights[^1].ShouldBe(0, 0.002f);
    }

    [Fact]
    public void On_a_slow_line_a_players_own_firearm_never_jumps_and_sounds_each_step_once()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 2, new() { Line = new(Delay: 0.06) });
        var player = match.Player(2);
        var (root, keys) = (player.Hero.Require<CharacterRenderRoot>(), player.Application.Input.Feed);
        match.Until(() => root.CurrentFirearmRenderer is not null);
        match.Pass(1);
        var (rifle, arms) = (root.CurrentFirearmRenderer!, root.CurrentCharacterRenderer!.AnimPlayer);
        var (heard, path) = (new List<string>(), new List<Vector3>());
        // Hears this rifle alone; the firearm switched to later has a renderer of its own and adds
        // nothing.
        rifle.SceneObject.Require<PlayAudioAnimationEventReceiver>().PlayAudioEventCommand.Subscribe(heard.Add);
        // One position per frame of the player's application, taken at its end and in the space of
        // the arms, so that walking and turning do not count as movement of the firearm.
        using var watch = player.Application.Loop.On(
            FramePhase.EndOfFrame,
            () => path.Add(arms.PoseOf(Bone.Firearm).Position)
        );

        player.Hold(InputActionId.Action.Fire, 0.5f);
        keys.Press(Key.W);
        keys.Press(Key.LeftShift);
        match.Pass(0.4f);
        keys.Release(Key.LeftShift);
        keys.Release(Key.W);
        player.Press(InputActionId.Action.Reload);
        match.Pass(2.5f);
        player.Press(InputActionId.Action.Jump).Press(InputActionId.Action.SwitchWeapon);
        match.Pass(1);

        // Proves that the switch took place, so the path above covers it.
        root.CurrentFirearmRenderer.ShouldNotBe(rifle);
        // Each shot throws out a hull, and how many are fired does not matter here, so those are
        // left out.
        heard.Where(sound => sound != "Eject").ShouldBe(["MagazineOut", "MagazineIn"]);
        // Larger steps are allowed while the firearm is held low. A step counts as soon as one of
        // its two ends is higher than 25 cm below the origin.
        var inView = path.Zip(path.Skip(1)).Where(step => Math.Max(step.First.Y, step.Second.Y) > -0.25f);
        // The lower bound makes sure that the firearm moved at all, as a frozen pose would pass
        // the upper one.
        inView.Max(step => Vector3.Distance(step.First, step.Second)).ShouldBeInRange(0.01f, 0.05f);
    }

    [Fact]
    public void Guards_idle_in_several_ways_and_each_alike_on_all_peers_until_he_is_alerted()
    {
        using var arena = new Arena(
            new TestSessionOptions { Clients = 1 },
            new Puppet(),
            new FixedLoadout(),
            new Alertness(),
            new IdleController { _idleAnimationAsset = AnimationSets.None3PV.Value }
        );
        var guards = Enumerable.Range(0, 8).Select(i => arena.Spawn(null, new(3 * i, 0, 0)).SceneObject).ToList();
        arena.Session.Step(60);
        // Name of the first clip with any weight on the idle layer of the hitbox's mixer, or null
        // when none plays there.
        static string? IdleOf(SceneObject guard) =>
            guard
                .Require<HitboxUpdater>()
                ._mixer.Layer(8)
                .States.ToArray()
                .OfType<ClipState>()
                .FirstOrDefault(state => state.Weight > 0)
                ?.Clip.Name;

        // Finds each guard's counterpart on the client by its network id.
        var twins = guards.Select(guard =>
            arena.Session.Client().Runner.FindObject(guard.Require<NetworkObject>().Id)!.SceneObject
        );
        // One differing guard among the eight is enough, while the next line demands that the
        // client agrees on every one.
        guards.Select(IdleOf).Distinct().Count().ShouldBeGreaterThan(1);
        twins.Select(IdleOf).ShouldBe(guards.Select(IdleOf));

        guards[0].Require<Alertness>().IsAlerted = true;
        arena.Session.Step(20);
        IdleOf(guards[0]).ShouldBeNull();

        var desk = arena.Session.Host.Application.Scenes.Create("Desk");
        desk.Transform.Position = guards[1].Transform.Position;
        // A trigger at the guard's place, which offers him an idle of its own. The two steps below
        // let it take effect before he is asked to choose again.
        desk.Add(new BoxCollider { IsTrigger = true });
        desk.Add(new SpawnInformation { _idleSpawnAction = Acts.All["Type"] });
        arena.Session.Step(2);
        // He has already chosen an idle, so the choice is made anew by hand.
        guards[1]
            .Require<IdleController>()
            .SetIdleAnimation(guards[1].Require<HitboxUpdater>().HitboxesCharacterAnimationRenderer);
        arena.Session.Step(20);
        IdleOf(guards[1]).ShouldBe(Acts.All["Type"].Name);
    }

    /// <summary>
    /// Goes through the mixer's transform, so that heads of two different objects can be compared
    /// in the world.
    /// </summary>
    private static Vector3 HeadOf(AnimationMixer mixer) =>
        mixer.Transform.TransformPoint(mixer.PoseOf(Bone.Head).Position);

    private sealed class Alertness : Component, IAlertness
    {
        public bool IsAlerted { get; set; }
    }
}
