/*
 * Checks that clients who predict their own moves end up where the host has them, and that others
 * are seen to move smoothly, on delayed, lossy and stalled lines and at uneven frame rates. A test
 * usually spawns a walker for a player, holds a steering on that player's peer, lets the session
 * run, and compares the host's object, the truth, with its twin on a client. Two counters tell how
 * well it went: ticks the host ran without a player's input, and ticks a client had to repeat.
 * Both are mostly read after a settling time and judged by their growth.
 */
using Engine.Mathematics;
using Engine.Net;
using Engine.Physics;
using Engine.Scenes;

namespace Engine.Tests.Net;

public sealed class PredictionTests
{
    private readonly Walker _template = Walker.Template();

    [Fact]
    public void Four_play_a_minute_on_poor_lines_and_every_snapshot_is_the_hosts_word_for_word()
    {
        var box = Strongbox.Template();
        using var session = TestSession.Start(3, TestSessionOptions.PoorLine, _template, box);
        // The audit is set up before the first spawn, so that it can follow the snapshots from the
        // start. The seeded luck makes the whole minute repeatable.
        var (audit, host, luck) = (new SnapshotAudit(session), session.Host.Runner, new SeededRandom(5));
        var walkers = session.Peers.Select(peer => host.Spawn(_template, inputAuthority: peer.Player)!).ToList();
        var boxes = new List<Strongbox>();

        for (var frame = 0; frame < 3600; frame++)
        {
            // One peer gets a new steering in each frame, and the others go on with their last.
            luck.Pick(session.Peers).Hold(new Steering(luck.InsideUnitSphere(), Jump: frame % 50 == 0));
            // Frame 0 already adds a box, so the picks below never face an empty list.
            boxes.AddRange(frame % 20 == 0 ? [host.Spawn(box)!] : []);
            var (picked, serials) = (luck.Pick(boxes), luck.Pick(boxes).Serials);
            (picked.Exact, picked.Label, serials[luck.Range(0, 600)]) = (
                luck.Value(),
                $"Box {frame}",
                (int)luck.NextBits()
            );
            // The number of boxes settles at four: frames 0, 20, 40 and 60 add one each, frame 80
            // adds a fifth, and the one picked then goes in the same frame, just after it was
            // written to.
            if (boxes.Count > 4 && boxes.Remove(picked))
            {
                host.Despawn(picked.Object);
            }

            // Longer than anything is remembered, so that the world has to be sent anew.
            session.Client(3).Line.Conditions = TestSessionOptions.PoorLine with
            {
                Loss = frame is > 1000 and < 1200 ? 1 : 0.05,
            };
            session.Step();
        }

        // Three clients could get 3 * 3600 snapshots; the margin covers lost packets and the third
        // client's gap.
        audit.Count.ShouldBeGreaterThan(3 * 3000);
        // The walkers follow the order of the peers, with the host first, so index 1 belongs to
        // client 1.
        walkers[1].TicksWithoutInput.ShouldBeLessThan(20, "only until the client has heard of it");
        session.Client(1).Runner.TicksRepeated.ShouldBeLessThan(200);
        session.Client(1).Runner.GetPlayerRtt(session.Client(1).Player).ShouldBe(0.13, tolerance: 0.03);
        host.GetPlayerRtt(session.Client(1).Player).ShouldBe(0.14, tolerance: 0.04);
    }

    [Fact]
    public void A_player_moves_at_once_and_a_push_that_it_could_not_foresee_is_taken_in_softly_and_repeats_no_change()
    {
        using var session = TestSession.Start(1, new LinkConditions(Delay: 0.06), _template);
        var client = session.Client();
        var truth = session.Host.Runner.Spawn(_template, inputAuthority: client.Player)!;
        client.Hold(new Steering(Vector3.Zero));
        session.Pass(2);
        var own = client.Twin(truth);

        client.Hold(new Steering(Vector3.UnitX, Jump: true));
        // After a single frame the input is still on its way, as 0.06 s are more than three
        // frames. The client must have jumped already, the host not yet.
        session.Step();
        (own.Jumps, truth.Jumps).ShouldBe((1, 0));
        client.Hold(new Steering(Vector3.Zero));
        // Only the host moves the walker, so the client cannot have predicted this metre.
        truth.Transform.Position += Vector3.UnitZ;

        // A correction in one go would show a step of about 1, so the limit of 0.3 forces it to be
        // spread over several frames.
        StepsOf(session, own.Transform, 60).Max().ShouldBeLessThan(0.3f);
        Vector3.Distance(own.Transform.Position, truth.Transform.Position).ShouldBeLessThan(0.001f);
        // The client repeats ticks when it is corrected, but the change of the jump count may be
        // announced only once.
        own.JumpsHeard.ShouldBe([1]);
    }

    [Fact]
    public void A_gap_in_the_line_takes_no_tick_from_a_player_and_puts_him_nowhere_else()
    {
        using var session = TestSession.Start(1, new LinkConditions(Delay: 0.03), _template);
        var client = session.Client();
        var truth = session.Host.Runner.Spawn(_template, inputAuthority: client.Player)!;
        client.Hold(new Steering(Vector3.UnitX));
        session.Pass(2);
        var (missed, repeated) = (truth.TicksWithoutInput, client.Runner.TicksRepeated);

        for (var frame = 0; frame < 120; frame++)
        {
            // Nothing gets through for the first 18 frames, 0.3 s, and the only jump falls in the
            // middle of that gap.
            client.Line.Conditions = client.Line.Conditions with { Loss = frame < 18 ? 1 : 0 };
            // The direction changes in every frame, so filling a gap with the previous input would
            // lead the walker somewhere else.
            client.Hold(new Steering(new Vector3(MathF.Sin(frame), 0, MathF.Cos(frame)), Jump: frame == 9));
            session.Step();
        }

        (truth.TicksWithoutInput, client.Runner.TicksRepeated).ShouldBe((missed, repeated));
        (truth.Jumps, client.Twin(truth).Jumps).ShouldBe((1, 1));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(3, 1)]
    [InlineData(1, 2)]
    [InlineData(1, 30)]
    public void Others_are_seen_to_move_evenly_whatever_the_line_and_the_frame_rates(int hostFrame, int walkersFrame)
    {
        using var session = TestSession.Start(2, TestSessionOptions.PoorLine, _template);
        (session.Host.FrameLength, session.Client(1).FrameLength) = (hostFrame, walkersFrame);
        var truth = session.Host.Runner.Spawn(_template, inputAuthority: session.Client(1).Player)!;
        session.Client(1).Hold(new Steering(Vector3.UnitX));
        session.Pass(4);
        var (proxy, missed) = (session.Client(2).Twin(truth), truth.TicksWithoutInput);

        var steps = StepsOf(session, proxy.Transform, 600);

        // A walker covers 5 metres a second, about 0.083 in a frame. Fewer than 6 of the 600
        // frames may be off by more than 0.01.
        steps.Count(step => Math.Abs(step - 5f / 60) > 0.01f).ShouldBeLessThan(6);
        (truth.TicksWithoutInput - missed).ShouldBeLessThan(2);
        (proxy.Stride - proxy.ShownStride).ShouldBeInRange(0.001f, 0.08f);
    }

    /// <summary>His machine is spared a part of the ticks, and he gets as far as the rest carry him.</summary>
    [Fact]
    public void Whoever_has_one_frame_a_second_still_gets_about()
    {
        using var session = TestSession.Start(1, TestSessionOptions.PoorLine, _template);
        var truth = session.Host.Runner.Spawn(_template, inputAuthority: session.Client().Player)!;
        // A length of 60 is one frame a second. Of the 600 ticks in the measured ten seconds, 240
        // to 360 may lack input.
        session.Client().FrameLength = 60;
        session.Client().Hold(new Steering(Vector3.UnitX));
        session.Pass(10);
        var missed = truth.TicksWithoutInput;
        session.Pass(10);

        (truth.TicksWithoutInput - missed).ShouldBeInRange(240, 360);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void After_a_peer_has_stood_still_for_seconds_prediction_is_right_again(int stalled)
    {
        using var session = TestSession.Start(1, TestSessionOptions.PoorLine, _template);
        // The host counts at most a quarter of a second per frame, so after its four-second frame
        // below its time has fallen 3.75 s behind.
        session.Host.Application.Clock.MaximumDeltaTime = 0.25f;
        session.Host.Runner.Spawn(_template, inputAuthority: session.Client().Player);
        session.Client().Hold(new Steering(Vector3.UnitX));
        session.Pass(1);

        // 240 sixtieths make one frame of four seconds, which the next Pass covers exactly.
        session.Peers[stalled].FrameLength = 240;
        session.Pass(4);
        session.Peers[stalled].FrameLength = 1;
        session.Pass(4);
        // Repeats during the stall and the four seconds after it are allowed; from here on there
        // may be none.
        var repeated = session.Client().Runner.TicksRepeated;
        session.Pass(2);

        session.Client().Runner.TicksRepeated.ShouldBe(repeated);
        (session.Client().Runner.Tick - session.Host.Runner.Tick).ShouldBeInRange(5, 12);
    }

    /// <summary>Its frames last longer than it counts them, so that its time falls behind everybody's clocks.</summary>
    [Fact]
    public void A_host_that_cannot_keep_up_still_hears_his_guests()
    {
        using var session = TestSession.Start(1, TestSessionOptions.PoorLine, _template);
        // With the frames of 24 sixtieths set below, the host lives through 0.4 s but counts a
        // third of a second, 20 ticks instead of 24.
        session.Host.Application.Clock.MaximumDeltaTime = 1 / 3f;
        var truth = session.Host.Runner.Spawn(_template, inputAuthority: session.Client().Player)!;
        session.Client().Hold(new Steering(Vector3.UnitX));
        session.Pass(1);

        (session.Host.FrameLength, session.Client().FrameLength) = (24, 6);
        session.Pass(10);
        // Ticks are compared with ticks, not with seconds, because the host's time runs slow: 20 s
        // bring it about 1000 ticks, of which fewer than 100 may lack input.
        var (missed, before) = (truth.TicksWithoutInput, session.Host.Runner.Tick);
        session.Pass(20);

        (truth.TicksWithoutInput - missed).ShouldBeLessThan((session.Host.Runner.Tick - before) / 10);
    }

    [Fact]
    public void Control_passes_from_one_player_to_another()
    {
        using var session = TestSession.Start(2, new LinkConditions(Delay: 0.05), _template);
        var truth = session.Host.Runner.Spawn(_template, inputAuthority: session.Client(1).Player)!;
        session.Client(1).Hold(new Steering(Vector3.UnitX));
        session.Client(2).Hold(new Steering(Vector3.Zero));
        session.Pass(1);

        truth.Object.AssignInputAuthority(session.Client(2).Player);
        session.Pass(2);

        // In the order host, client 1, client 2: the former player now sees a proxy, while the
        // host and the new player do not.
        session.Peers.Select(peer => peer.Twin(truth).IsProxy).ShouldBe([false, true, false]);
        // Client 2 holds zero, so this distance can only come from the time when client 1 was
        // steering.
        truth.Transform.Position.X.ShouldBeGreaterThan(3);
        session.Peers.ShouldAllBe(peer =>
            Vector3.Distance(peer.Twin(truth).Transform.Position, truth.Transform.Position) < 0.01f
        );
    }

    [Fact]
    public void A_body_falls_alike_everywhere_and_is_never_seen_on_the_way_of_a_teleport()
    {
        var bag = Networked.Template(
            "Bag",
            new NetworkRigidBody(),
            new RigidBody(),
            new SphereCollider { Radius = 0.5f }
        );
        using var session = TestSession.Start(1, TestSessionOptions.PoorLine, bag);
        Blockout.Floor();
        var truth = session.Host.Runner.Spawn(bag, new Vector3(0, 3, 0))!;
        session.Pass(3);
        var proxy = session.Client().Twin(truth);
        proxy.Transform.Position.Y.ShouldBe(0.5f, tolerance: 0.03f);
        // The body is at rest before the teleport, so the move has to reach the client from a body
        // that was already asleep.
        truth.Body.IsSleeping.ShouldBeTrue();

        truth.Teleport(truth.Position + new Vector3(20, 0, 0));

        // Exactly one frame may show a large step, and it must be the whole 20 metres. A blend
        // towards the new place would give several steps above 0.1.
        StepsOf(session, proxy.Transform, 60)
            .Where(step => step > 0.1f)
            .ShouldHaveSingleItem()
            .ShouldBe(20, tolerance: 0.1f);
    }

    [Fact]
    public void A_character_climbs_stairs_and_jumps_without_a_correction()
    {
        var hero = Networked.Template(
            "Hero",
            new NetworkCharacter(),
            new CharacterController(),
            new GroundProcessor(),
            new AirProcessor(),
            new Pilot()
        );
        // Prepare builds floor and stairs for every peer, because a client that predicts needs the
        // same ground to walk on as the host.
        using var session = TestSession.Start(
            new()
            {
                Clients = 2,
                Conditions = TestSessionOptions.PoorLine,
                Templates = [hero],
                Prepare = BuildStairs,
            }
        );
        var (client, truth) = (
            session.Client(),
            session.Host.Runner.Spawn(hero, inputAuthority: session.Client().Player)!
        );
        client.Hold(new Steering(Vector3.Zero));
        session.Pass(2);
        var repeated = client.Runner.TicksRepeated;

        client.Hold(new Steering(Vector3.UnitZ));
        session.StepUntil(() => client.Twin(truth).Transform.Position.Z > 6);
        // The vector has length 0.5, so the jump is made at half stick and aslant.
        client.Hold(new Steering(new Vector3(0.3f, 0, 0.4f), Jump: true));
        session.Pass(0.3f);
        client.Hold(new Steering(Vector3.Zero));
        session.Pass(2);

        client.Runner.TicksRepeated.ShouldBe(repeated);
        // The height of the landing: six steps of 0.2 make 1.2.
        truth.Transform.Position.Y.ShouldBe(1.2f, tolerance: 0.05f);
        session.Peers.ShouldAllBe(peer =>
            Vector3.Distance(peer.Twin(truth).Transform.Position, truth.Transform.Position) < 0.002f
        );

        // A jump to a place that no input led to. X must then be exactly -10 on every peer, with
        // no remainder of a blend.
        truth.Controller.SetPosition(new Vector3(-10, 0.02f, 0));
        session.Pass(1);
        session.Peers.ShouldAllBe(peer => peer.Twin(truth).Transform.Position.X == -10);

        static SessionArgs BuildStairs(TestPeer peer, SessionArgs args)
        {
            Blockout.Floor();
            Blockout.Stairs(new Vector3(0, 0, 2), count: 6, rise: 0.2f, tread: 0.3f);
            // The block continues the stairs without a gap: they begin at z = 2 and six treads of
            // 0.3 end at 3.8, and its top is at their height of 1.2.
            Blockout.Block(-5, 0, 3.8f, 5, 1.2f, 20);
            return args;
        }
    }

    [Fact]
    public void A_steady_tick_allocates_nothing_on_either_side()
    {
        using var session = TestSession.Start(1, TestSessionOptions.PoorLine, _template);
        var truth = session.Host.Runner.Spawn(_template, inputAuthority: session.Client().Player)!;
        session.Host.Runner.Spawn(_template, inputAuthority: session.Host.Player);
        session.Host.Hold(new Steering(Vector3.UnitZ));
        session.Client().Hold(new Steering(Vector3.UnitX));
        // Five seconds let joining and the first growth of buffers pass before allocations are
        // counted.
        session.Pass(5);

        Allocations
            .Of(() =>
            {
                // A push that only the host knows of gives it a change to send in every measured
                // frame, and the client something to correct.
                truth.Transform.Position += Vector3.UnitY * 0.01f;
                session.Step();
            })
            .ShouldBe(0);
    }

    /// <summary>How far a transform is seen to move in each of the next frames.</summary>
    private static List<float> StepsOf(TestSession session, Transform seen, int frames) =>
        [
            .. Enumerable
                .Range(0, frames)
                .Select(_ =>
                {
                    // Measured around one step of the whole session, so calling this also moves
                    // the session on by the given number of frames.
                    var before = seen.Position;
                    session.Step();
                    return Vector3.Distance(before, seen.Position);
                }),
        ];

    /// <summary>
    /// Input must be set before the character moves; in the other order it would take effect a tick
    /// late.
    /// </summary>
    [TickBefore(typeof(NetworkCharacter))]
    private sealed class Pilot : SimulationBehaviour
    {
        protected override void Tick()
        {
            if (TryGetInput<Steering>(out var input))
            {
                var controller = SceneObject.Require<CharacterController>();
                controller.SetInputDirection(input.Walk);
                controller.Jump(input.Jump ? Vector3.UnitY * 4 : default);
            }
        }
    }
}
