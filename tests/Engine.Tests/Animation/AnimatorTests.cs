/*
 * Checks that an Animator fades, layers and raises events in step with simulated time, and that a
 * TimelinePlayer follows its own time base. The constructor builds the rig through Arm and gives
 * it a two-layer controller; most of the checks then pass time on the test application and read
 * the shoulder's x. xUnit makes a new instance for each test, so no state carries over.
 */
using Engine.Animation;
using Engine.Mathematics;

namespace Engine.Tests.Animation;

public sealed class AnimatorTests : IDisposable
{
    private readonly TestApplication _test = new();
    private readonly AnimationMixer _mixer;
    private readonly Animator _animator;

    public AnimatorTests()
    {
        // The x values tell from one number which states are mixed: Door gives 10 to 20 as Open
        // goes from 0 to 1, and Far gives 30.
        var body = new AnimatorLayer
        {
            _entry = "Door",
            _states =
            {
                ["Door"] = new Blend(BlendShape.Line("Door", 0, 1), [Arm.Still(x: 10), Arm.Still(x: 20)], "Open"),
                ["Far"] = Arm.Still(x: 30),
                ["Walk"] = Arm.Slide(1, loops: true, speed: 1, new(0, "Left"), new(0.5f, "Right")),
            },
        };
        var gestures = new AnimatorLayer
        {
            _isAdditive = true,
            _returnsToEntry = true,
            _states = { ["Flinch"] = Arm.Slide(0.5f, events: new AnimationEvent(0.5f, "Done")) },
        };
        _mixer = Arm.Create(_test);
        _animator = _mixer.SceneObject.Add(new Animator { _controller = new("Arm", body, gestures) });
    }

    public void Dispose() => _test.Dispose();

    [Fact]
    public void A_fade_that_cuts_into_another_neither_jumps_nor_sags()
    {
        _animator.SetFloat("Open", 1);
        _animator.CrossFade("Far", 1);
        _test.Pass(0.5f);
        _mixer.Slid().ShouldBe(25, 0.01);

        // The new fade starts from the mixture on show, 25, and is halfway to Door's 20 after half
        // a second: 22.5. Starting from Far alone would give 25.
        _animator.CrossFade("Door", 1);
        _test.Pass(0.5f);
        _mixer.Slid().ShouldBe(22.5f, 0.01);
    }

    [Fact]
    public void Events_are_raised_once_each_time_they_are_passed_and_a_gesture_ends_by_itself()
    {
        var heard = new List<string>();
        _animator.EventReached += moment => heard.Add(moment.Text);
        _animator.Play("Walk");
        _test.Pass(1.7f);
        _animator.Play("Far");
        _animator.Play("Flinch");
        _test.Pass(2);

        // Walk lasts one second, so 1.7 seconds pass 0, 0.5, 1 and 1.5. Flinch's event lies at its
        // very end and must still be heard.
        heard.ShouldBe(["Left", "Right", "Left", "Right", "Done"]);
        // A Flinch held on its last frame would add 1 and give 31.
        _mixer.Slid().ShouldBe(30, 1e-4);
    }

    [Fact]
    public void A_frame_allocates_nothing()
    {
        _mixer.Attach(_test.Create().Transform, Arm.Hand);
        Allocations
            .Of(() =>
            {
                _animator.SetFloat("Open", 1 - _animator.GetFloat("Open"));
                _animator.Play("Flinch");
                _test.Step();
            })
            .ShouldBe(0);
    }

    [Fact]
    public void A_timeline_runs_by_its_time_base_to_its_end()
    {
        var (star, seconds) = (_test.Create("Star"), 100.0);
        var grow = new TransformTrack
        {
            _target = star.Transform,
            _duration = 4,
            _scale = Curve.Linear((0, 0), (4, 8)),
        };
        var show = new ActivationTrack
        {
            _target = star,
            _start = 1,
            _duration = 2,
        };
        var player = _test.Create().Add(new TimelinePlayer { _tracks = [grow, show] });
        player.TimeBase = () => seconds;
        player.Play();
        star.IsActive.ShouldBeFalse();

        // Only this variable moves the timeline, so five steps still show time 2, where the scale
        // is 2 * 2 = 4.
        seconds += 2;
        _test.Step(5);
        (star.IsActive, star.Transform.LocalScale.X).ShouldBe((true, 4));

        // Time 11 is past the end and is held at 4.
        seconds += 9;
        _test.Step();
        (star.IsActive, player.IsPlaying, player.Time).ShouldBe((false, false, 4));
    }
}
