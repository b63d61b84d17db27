/*
 * Tests the first and third person animation of characters and firearms frame by frame, without a
 * match. A mannequin is given a state, the time spent in it and its duration, the application is
 * stepped, and the poses of a few bones or the sounds heard are compared. Create and Play do this
 * for most tests: the one makes a mannequin that is animated though nobody sees it, the other runs
 * a state at 60 frames a second. Two tests leave the mannequin aside and check the lookup of
 * motions and the validation of the animation sets directly.
 */
using Content.Animations;
using Content.Characters;
using Content.Firearms;
using Content.Sounds;
using Engine.Animation;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using static RadazUvodarIderezi.Scripts.Presentation.ViewContext;
using static RadazUvodarIderezi.Scripts.Simulation.Character.CharacterState;

namespace Game.Tests.Animation;

public sealed class AnimationRendererTests : IDisposable
{
    private static readonly int LeftHand = Bone.Of(Bone.Left, Limb.Hand);

    private readonly TestApplication _test = new();

    /// <summary>
    /// Each firearm and, as null, empty hands, in both views.
    /// </summary>
    public static TheoryData<string?, ViewContext> Sets { get; } =
        new(
            from firearm in Arsenal.All.Select(design => design.Name).Append(null)
            from view in new[] { FirstPersonView, ThirdPersonView }
            select (firearm, view)
        );

    public void Dispose() => _test.Dispose();

    [Theory]
    [MemberData(nameof(Sets))]
    public void Every_state_is_left_without_a_jump_and_without_a_trace(string? firearm, ViewContext view)
    {
        var it = Create(firearm, view);
        var ready = Extremities(it);
        // One mannequin goes through all states in turn, so what one leaves behind would also show
        // up in the next.
        foreach (var state in Enum.GetValues<CharacterState>())
        {
            // Ends at 0.45 of a second out of 1, so the state is left halfway through its motion.
            Play(it, state, seconds: 0.45f, duration: 1);
            var before = Extremities(it);
            it.In(Ready, 1 / 60f);
            _test.Step();
            // One frame may move nothing by 10 cm or more. The dead are the exception: they are
            // compared with the ready pose, as they stand again at once instead of being blended
            // back.
            Furthest(state == Dead ? ready : before, Extremities(it)).ShouldBeLessThan(0.1f, $"Jumps out of {state}");

            Play(it, Ready, seconds: 0.3f);
            Furthest(ready, Extremities(it)).ShouldBeLessThan(0.001f, $"{state} leaves something behind");
        }
    }

    [Theory]
    [InlineData("Drover", Reloading, false, "MagazineOut MagazineIn ActionBack ActionForward")]
    [InlineData("Porter", Reloading, true, "MagazineOut MagazineIn")]
    [InlineData("Stoker", Reloading, false, "ShellIn")]
    [InlineData("Stoker", ReloadExit, false, "ActionBack ActionForward")]
    [InlineData("Tinker", EquippingFirearm, false, "Draw")]
    public void Each_sound_is_heard_once_each_time_even_when_the_state_overruns(
        string firearm,
        CharacterState state,
        bool isTactical,
        string sounds
    )
    {
        foreach (var view in new[] { FirstPersonView, ThirdPersonView })
        {
            var it = Create(firearm, view);
            var heard = Listen(it);
            // Switched on and then set to the wanted value, so that the cases with false also show
            // that the override can be taken back.
            it.Renderer.OverrideReloadAnim(true);
            it.Renderer.OverrideReloadAnim(isTactical);
            for (var time = 0; time < 2; time++)
            {
                // Runs 0.1 seconds past the duration, where a clip that started over would sound
                // again.
                Play(it, state, seconds: 0.6f, duration: 0.5f);
                Play(it, Ready, seconds: 0.1f);
            }

            string.Join(' ', heard).ShouldBe($"{sounds} {sounds}");
            // A sound that is announced but has no clip would be silent in the game.
            heard.ShouldAllBe(sound => FirearmSounds.Others[firearm].Clip(sound) != null);
        }
    }

    /// <summary>Whoever puts the firearm away, or runs off, right after a shot.</summary>
    [Theory]
    [InlineData("Stoker")]
    [InlineData("Verger")]
    public void A_shot_throws_out_one_hull_however_the_state_changes_meanwhile(string firearm)
    {
        var it = Create(firearm, FirstPersonView);
        var heard = Listen(it);
        for (var frame = 1; frame <= 70; frame++)
        {
            // The time since the shot runs on through all changes of state, so it is one and the
            // same shot throughout.
            it.Shot = frame / 60f;
            // Ready for frames 1 to 3, putting away from 4 to 11, drawing from 12 on. Over 70
            // frames the hull has time to come out, but it must do so once and not once per state.
            it.In(
                frame < 4 ? Ready
                    : frame < 12 ? UnequippingFirearm
                    : EquippingFirearm,
                frame / 60f,
                0.5f
            );
            _test.Step();
        }

        heard.Count(sound => sound == "Eject").ShouldBe(1);
    }

    [Fact]
    public void A_shot_kicks_the_aimed_firearm_back_along_its_sights_and_a_reload_ends_that()
    {
        var it = Create("Drover", FirstPersonView);
        it.Renderer.SampleAimDownSights();
        var aimed = it.Body.PoseOf(Bone.Firearm);
        // The design is in millimetres and the poses are in metres, hence the division by 1000.
        var sight = aimed.TransformPoint(Rifles.Drover.Sight / 1000);
        // When aimed, the sight lies on the line of view, at the eye relief in front of the eye.
        Vector3.Distance(sight, new(0, 0, Rifles.Drover.EyeRelief / 1000)).ShouldBeLessThan(1e-4f);

        it.Aiming(sights: 1).Shot = 0.25f;
        _test.Step();
        // Measured against the aimed pose before the shot: more than 5 mm towards the eye, but
        // less than 3 mm across, so the sights stay on the target.
        var kick = it.Body.PoseOf(Bone.Firearm).Position - aimed.Position;
        kick.Z.ShouldBeLessThan(-0.005f);
        float.Hypot(kick.X, kick.Y).ShouldBeLessThan(0.003f);

        // Three frames of a reload are enough to take the weight off the layer for firing.
        Play(it, Reloading, seconds: 0.05f, duration: 2);
        it.Body.Layer((int)CharacterAnimationConfig.Layer.FireOverride).TotalWeight.ShouldBe(0);
    }

    [Fact]
    public void The_end_of_a_match_freezes_a_reload()
    {
        var it = Create("Drover");
        // PauseState freezes the pose. The 30 steps let it settle before it is remembered.
        it.State = it.In(Reloading, 0.3f, 1).State with { PauseState = true };
        _test.Step(30);
        var frozen = Extremities(it);

        // Time in the state jumps from 0.3 to 0.8, which would move hands and magazine in a
        // running reload. Here the difference has to be exactly 0.
        it.In(Reloading, 0.8f, 1);
        _test.Step();

        Furthest(frozen, Extremities(it)).ShouldBe(0);
    }

    [Fact]
    public void An_idle_gives_way_to_walking_and_to_an_alarm()
    {
        var it = Create(null).In(Ready, 5);
        var plain = it.Body.PoseOf(LeftHand).Position;
        // Gives a blend one second to finish, then measures from the plain pose at the start and
        // not from the previous call.
        float Change()
        {
            _test.Pass(1);
            return Vector3.Distance(plain, it.Body.PoseOf(LeftHand).Position);
        }

        it.Renderer.ReplaceAnimation("Idle", Acts.All["ArmsFolded"]);
        it.Renderer.SetIdleState(true);
        Change().ShouldBeGreaterThan(0.3f);

        // Walking swings the arm by itself, so the hand need not return to the plain pose, but the
        // folded arms have to be gone.
        it.Moving(0, 1);
        Change().ShouldBeLessThan(0.15f);

        it.Moving(0, 0).Renderer.SetIdleState(false);
        Change().ShouldBeLessThan(0.001f);
    }

    [Fact]
    public void Replacements_stay_with_their_slot_and_an_unknown_one_is_reported()
    {
        var (rifle, pistol) = (AnimationSets.Arms["Drover"].Value, AnimationSets.Arms["Porter"].Value);
        var mixer = _test.Create().Add(new AnimationMixer { _skeleton = Skeletons.FirstPersonArms.Value });
        var player = new AnimationPlayer(new Animator1PV([rifle, pistol]));
        // The slot is set before Initialize, and the motion is asked for after it.
        Motion? ReloadOf(int slot)
        {
            player.SetFirearmIndex(slot);
            player.Initialize(mixer);
            return player.GetStateAnim("Reloading");
        }

        player.IsInitialized.ShouldBeFalse();
        ReloadOf(0).ShouldBe(rifle.Reloading);
        var walk = player.GetMixerAnim("Ready");
        // Made while slot 0 is in use, so the pistol in slot 1 keeps its own reload, and the rifle
        // still has the tactical one when its slot returns.
        player.OverrideAnim(true, "Reloading", "TacticalReload");
        ReloadOf(1).ShouldBe(pistol.Reloading);
        ReloadOf(0).ShouldBe(rifle.TacticalReload);
        // The very same mixer motion comes back after two more calls of Initialize, so it is kept
        // and not built again.
        player.GetMixerAnim("Ready").ShouldBeSameAs(walk);

        // Motions that have nothing to do with abilities serve as markers here. The second set is
        // in use until the override with false brings in the first.
        player.AddAbilityAnims(new() { CastingAbility = rifle.Dying }, new() { CastingAbility = rifle.Jump });
        player.GetStateAnim("CastingAbility").ShouldBe(rifle.Jump);
        player.OverrideAbilityAnims(isClassAbility: false);
        player.GetStateAnim("CastingAbility").ShouldBe(rifle.Dying);

        // A missing motion leads to an error in the log and not to an exception.
        player.OverrideAnim(true, "TiedEnter", "StandingTiedEnter");
        _test.TakeErrors().ShouldBe(["Tried replacing TiedEnter with StandingTiedEnter, but either are null!"]);
    }

    [Fact]
    public void Arrays_that_are_short_or_out_of_order_are_found_and_ours_are_neither()
    {
        // Starts from a proper set and spoils two arrays: one is emptied, which counts as an
        // error, the other reversed, which counts as a warning.
        var swapped = new FirstPersonMotions(Pistols.Porter).Set();
        (swapped.Name, swapped.AimDownSightsAnimations) = ("Porter", []);
        Array.Reverse(swapped.TurningAnimations);

        swapped.Check().Errors.ShouldBe(["Aim Down Sight Animations does not have sufficient number of animations!"]);
        swapped
            .Check()
            .Warnings[0]
            .ShouldBe("Porter: turnW does not end with E! Please check if the animation is correct.");
        AnimationSets.Arms.Values.SelectMany(set => set.Value.Check().Warnings).ShouldBeEmpty();
        AnimationSets.Bodies.Values.SelectMany(set => set.Value.Check().Warnings).ShouldBeEmpty();
    }

    [Fact]
    public void Frames_allocate_nothing()
    {
        var it = Create("Stoker").Moving(1, 3).Aiming(10, sights: 0.5f);
        void Fight()
        {
            it.Shot = 0.5f;
            Play(it, Sprinting, seconds: 0.3f);
            Play(it, Reloading, seconds: 0.5f, duration: 0.5f);
        }

        // The first round creates what is made on first use, so that the measured one shows what
        // frames cost from then on.
        Fight();
        Allocations.Of(Fight, repeats: 1).ShouldBe(0);
    }

    private static List<string> Listen(Mannequin it)
    {
        var heard = new List<string>();
        it.Firearm.SceneObject.Require<PlayAudioAnimationEventReceiver>().PlayAudioEventCommand.Subscribe(heard.Add);
        return heard;
    }

    /// <summary>
    /// Head, firearm, left hand and magazine, each in the space of its own mixer; a fault further
    /// up an arm shows at its end.
    /// </summary>
    private static Vector3[] Extremities(Mannequin it) =>
        [
            .. new[] { Bone.Head, Bone.Firearm, LeftHand }.Select(bone => it.Body.PoseOf(bone).Position),
            it.Firearm.PoseOf((int)Content.Firearms.Part.Magazine).Position,
        ];

    /// <summary>
    /// The largest distance between positions of the same index, so both arrays have to come from
    /// Extremities.
    /// </summary>
    private static float Furthest(Vector3[] from, Vector3[] to) => from.Zip(to, Vector3.Distance).Max();

    private Mannequin Create(string? firearm, ViewContext view = ThirdPersonView)
    {
        var it = Mannequin.Create(firearm, view);
        // Without this a body that no camera sees would not be animated. The step after it gives
        // the first pose.
        it.Body.CulledWith = null;
        _test.Step();
        return it;
    }

    private void Play(Mannequin it, CharacterState state, float seconds, float? duration = null)
    {
        // Frames count from 1, so time in the state begins at 1/60 and ends at the given seconds:
        // half a second makes 30 frames, the last at 0.5.
        for (var frame = 1; frame <= seconds * 60; frame++)
        {
            it.In(state, frame / 60f, duration);
            _test.Step();
        }
    }
}
