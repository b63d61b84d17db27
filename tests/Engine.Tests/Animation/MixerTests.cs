/*
 * Checks the AnimationMixer's poses, layers, blends and sockets against positions worked out by
 * hand. Clips from Arm are played on the mixer, the rig is evaluated directly or by stepping the
 * application, and then bones or attached transforms are read. The mixer belongs to an application
 * that is made anew for each test and disposed after it.
 */
using Engine.Animation;
using Engine.Mathematics;

namespace Engine.Tests.Animation;

public sealed class MixerTests : IDisposable
{
    private readonly TestApplication _test = new();
    private readonly AnimationMixer _mixer;

    public MixerTests() => _mixer = Arm.Create(_test);

    public void Dispose() => _test.Dispose();

    /// <summary>
    /// The clip is 2 seconds long. Without looping, time is held within 0 and 2; with looping it
    /// wraps, so 9.5 and -0.5 both become 1.5, which is 0.75 of the way. NaN counts as 0.
    /// </summary>
    [Theory]
    [InlineData(false, 0.5f, 0.25f)]
    [InlineData(false, 9, 1)]
    [InlineData(false, -1, 0)]
    [InlineData(true, 9.5f, 0.75f)]
    [InlineData(true, -0.5f, 0.75f)]
    [InlineData(true, float.NaN, 0)]
    public void A_state_shows_the_time_it_is_given_and_stays_there(bool loops, float time, float expected)
    {
        _mixer.Play(Arm.Slide(2, loops), time);
        // Passing time must change nothing, as a state played at a given time does not run on.
        _test.Pass(0.3f);

        _mixer.Slid().ShouldBe(expected, 1e-4);
    }

    [Fact]
    public void Layers_replace_within_their_mask_and_add_on_top()
    {
        _mixer.Play(Arm.Still(x: 2, yaw: 45));
        // The mask keeps the x of 100 off the shoulder. Only the hand takes part, at half weight,
        // so its reach goes from 1 to 2.
        _mixer.Play(Arm.Still(x: 100, reach: 3), layer: 1);
        (_mixer.Layer(1).Weight, _mixer.Layer(1).Mask) = (0.5f, BoneMask.Below("Hand", _mixer.Skeleton, Arm.Hand));
        // An additive layer adds the difference from the clip's first frame: x 6 - 5 = 1 and yaw
        // 55 - 10 = 45. The shoulder ends at x 3 and yaw 90, and the reach of 2 brings the hand to
        // x 5.
        _mixer.Play(new AnimationClip("Turn", 1, Arm.Frame(5, 10), Arm.Frame(6, 55)), time: 1, layer: 4);
        (_mixer.Layer(4).Weight, _mixer.Layer(4).IsAdditive) = (1, true);

        _mixer.Evaluate();

        _mixer.PoseOf(Arm.Hand).Position.ShouldBeAt(5, 0, 0);
    }

    [Fact]
    public void Turns_blend_the_short_way_round()
    {
        // The parameter is left at 0, so both clips weigh half. The short way from 170 to -170
        // passes 180 and points the hand backwards; averaging the numbers would give 0 and point
        // it forwards.
        var blend = new Blend(BlendShape.Line("Turn", -1, 1), [Arm.Still(yaw: 170), Arm.Still(yaw: -170)]);
        _mixer.Play(blend);

        _mixer.PoseOf(Arm.Hand).Position.ShouldBeAt(0, 0, -1);
    }

    [Fact]
    public void A_state_is_kept_under_its_key_and_plays_on_one_layer_only()
    {
        var (clip, key) = (Arm.Still(x: 1), new object());
        var state = _mixer.Layer(0).Play(_mixer.StateOf(clip, key));
        // The same key gives the same state, so playing it here takes it off layer 0 instead of
        // making a second one.
        _mixer.Layer(2).Play(_mixer.StateOf(clip, key)).ShouldBeSameAs(state);
        _mixer.Layer(0).TotalWeight.ShouldBe(0);

        _mixer.DestroyStates();

        _mixer.FindState(key).ShouldBeNull();
        state.Layer.ShouldBeNull();
    }

    [Fact]
    public void The_weights_of_a_plane_give_back_the_parameter_and_hold_at_its_edge()
    {
        // A centre and two rings of eight points, 45 degrees apart, with radii 1.4 and 4.
        Vector2[] points =
        [
            Vector2.Zero,
            .. from speed in new[] { 1.4f, 4 }
            from step in Enumerable.Range(0, 8)
            select speed * new Vector2(float.SinPi(step / 4f), float.CosPi(step / 4f)),
        ];
        var (shape, weights, random) = (new BlendShape("Move", points), new float[points.Length], new Random(1));
        // The weights array is reused between calls, so Weigh has to overwrite old entries or the
        // sum would drift from 1.
        Vector2 Mean(Vector2 parameter)
        {
            shape.Weigh(parameter, weights);
            weights.Sum().ShouldBe(1, 1e-4);
            return points.Zip(weights, (point, weight) => point * weight).Aggregate(Vector2.Add);
        }

        // Parameters reach at most about 3.54 from the centre, and the outer ring's flat sides are
        // about 3.70 away, so these all lie inside the shape. The fixed seed repeats the same
        // points.
        for (var i = 0; i < 200; i++)
        {
            var parameter = new Vector2(random.NextSingle() * 5 - 2.5f, random.NextSingle() * 5 - 2.5f);
            Vector2.Distance(Mean(parameter), parameter).ShouldBeLessThan(1e-3f);
        }

        Mean(new Vector2(0, 9)).ShouldBe(new Vector2(0, 4));
    }

    [Fact]
    public void Nested_steps_share_a_cycle_that_a_long_idle_does_not_slow()
    {
        var (walk, run) = (Arm.Slide(1.5f, true, speed: 1), Arm.Slide(0.5f, true, speed: 3));
        var pace = (BlendState)new Blend(BlendShape.Line("Pace", 0, 1), [walk, run]).CreateState();
        // The inner blend's cycle is the mean of 1.5 and 0.5, so 1 second. The four-second Still
        // has no part in it; averaging it in would give 2.5.
        var move = new BlendState(BlendShape.Line("Move", 0, 1), Arm.Still().CreateState(), pace);
        move.Parameter = pace.Parameter = new Vector2(0.5f, 0);

        _mixer.Layer(0).Play(move).Advance(0.6f);

        move.Length.ShouldBe(1, 1e-4);
        // After 0.6 of the cycle the steps are at x 0.6, and half weight against the idle's 0
        // leaves 0.3.
        _mixer.Slid().ShouldBe(0.3f, 1e-4);
    }

    [Fact]
    public void Sockets_follow_bones_and_bones_follow_the_bodies_they_were_handed_to()
    {
        var (glove, body) = (_mixer.SceneObject.AddChild("Glove").Transform, _test.Create("Body").Transform);
        _mixer.Transform.Position = new Vector3(0, 10, 0);
        _mixer.Attach(glove, Arm.Hand);
        _mixer.Play(Arm.Still(yaw: 90, reach: 2));

        // The offset of 0.5 along the bone's forward points along x at yaw 90, hence the body's x
        // of 0.5.
        _mixer._bodies.Add(new Socket(body, Arm.Shoulder, new Pose(new Vector3(0, 0, 0.5f))));
        _mixer.HandOver();
        glove.Position.ShouldBeAt(2, 10, 0);
        body.Position.ShouldBeAt(0.5f, 10, 0);

        // The body now leads: undoing its offset puts the shoulder at z -0.5, and the reach of 2
        // puts the glove at z 1.5.
        body.Pose = new Pose(new Vector3(7, 0, 0));
        _test.Step();
        glove.Position.ShouldBeAt(7, 0, 1.5f);

        _mixer.TakeBack();
        _test.Step();
        glove.Position.ShouldBeAt(2, 10, 0);
    }

    [Fact]
    public void A_rig_that_nobody_sees_has_its_sockets_where_a_seen_one_has_them()
    {
        var unseen = Arm.Create(_test);
        unseen.PosesSocketsAlone = true;
        // The unseen rig goes through twice, first with a shoulder socket and then with a hand
        // socket, so the last child is the hand's glove on both rigs.
        foreach (var (mixer, bone) in new[] { (_mixer, Arm.Hand), (unseen, Arm.Shoulder), (unseen, Arm.Hand) })
        {
            mixer.Attach(mixer.SceneObject.AddChild("Glove").Transform, bone);
            // Resets the 0.5 that the unseen rig's first pass leaves behind, so that both rigs are
            // cut from the same full pose.
            mixer.CutWeight = 0;
            mixer.Play(Arm.Still(x: 2, yaw: 90, reach: 3));
            mixer.Evaluate();
            mixer.Cut();
            mixer.CutWeight = 0.5f;
            mixer.Play(Arm.Still(x: 4));
            mixer.Evaluate();
        }

        unseen.SceneObject.Children[^1].Transform.Pose.ShouldBe(_mixer.SceneObject.Children[^1].Transform.Pose);
    }
}
