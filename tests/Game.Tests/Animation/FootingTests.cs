/*
 * Tests that feet on the ground stay where they are while a character walks, sets off, stops or
 * turns on the spot. The first two tests simulate a character in an arena and copy its output to a
 * mannequin before each step; the third turns a mannequin directly, without a simulation. All of
 * them track the toes in the world from one step to the next and add up or average how far they
 * move while near the ground. ToesOf and SlideOf do this for the last two tests.
 */
using Content.Characters;
using Content.Firearms;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Game.Tests.Animation;

public sealed class FootingTests
{
    [Theory]
    [InlineData(0, 1, false, false)]
    [InlineData(0, 0.25f, false, false)]
    [InlineData(0, 0.4f, false, false)]
    [InlineData(1, 0, false, false)]
    [InlineData(-1, 0, false, false)]
    [InlineData(0, -1, false, false)]
    [InlineData(-0.7f, -0.7f, false, false)]
    [InlineData(0.95f, -0.3f, false, false)]
    [InlineData(0.95f, 0.3f, false, false)]
    [InlineData(-0.7f, 0.7f, false, false)]
    [InlineData(1, 0, true, false)]
    [InlineData(0, 1, true, false)]
    [InlineData(0, -1, true, false)]
    [InlineData(0, 1, false, true)]
    public void A_planted_foot_stays_and_the_left_hand_keeps_its_grip(float x, float z, bool crouches, bool sprints)
    {
        using var arena = new Arena(new Puppet(), new FixedLoadout());
        var character = arena.Enter();
        var it = Mannequin.Create("Drover");
        it.Body.CulledWith = null;
        // Input is a value, so it is taken by reference; otherwise the two assignments below would
        // change a copy.
        ref var input = ref character.SceneObject.Require<Puppet>().Input;
        (input.DesiredMovementFraction, input.DesiresCrouching) = (new(x, z), crouches);
        input.DesiredCharacterState = sprints ? CharacterState.Sprinting : CharacterState.Ready;
        var soles = new List<Vector3>();
        for (var tick = 0; tick < 240; tick++)
        {
            // State, movement, stance and place are all copied before the step, so that the
            // mannequin is animated from what belongs together.
            it.State = character.GetSimulationOutput();
            it.Movement = character.SceneObject.Require<CharacterMovement>().GetSimulationOutput();
            it.Stance = character.SceneObject.Require<CharacterStance>().GetSimulationOutput();
            it.Body.Transform.LocalPose = character.Transform.Pose;
            arena.Session.Step();
            soles.Add(it.Body.Transform.TransformPoint(it.Body.PoseOf(Bone.Of(Bone.Right, Limb.Toes)).Position));
            // The left hand as seen from the firearm, which has to stay within 6 cm of the
            // designed grip on every tick, including those at the start.
            var grip = it.Body.PoseOf(Bone.Firearm).Inverse() * it.Body.PoseOf(Bone.Of(Bone.Left, Limb.Hand));
            Vector3.Distance(grip.Position, Rifles.Drover.SupportHand.Hand.Position).ShouldBeLessThan(0.06f);
        }

        // Leaves out the first 60 ticks, in which he gathers speed and takes up the stance.
        var steady = soles[60..];
        // The lowest height of the sole plus 1 cm. A step counts as planted when it both begins
        // and ends below that.
        var ground = steady.Min(sole => sole.Y) + 0.01f;
        var slips = steady.Zip(steady.Skip(1)).Where(step => step.First.Y < ground && step.Second.Y < ground);
        // Mean movement per tick along the ground, times 60 for metres per second. Divided by the
        // speed it gives the share that slides: at 2 m/s a planted foot may drift by less than 0.1
        // m/s.
        var slip = slips.Average(step => (step.Second - step.First).Flat.Length()) * 60;
        var speed = it.Movement.PlayerRelativeVelocity.Length();

        // A runner's foot has hardly landed when it leaves.
        (slip / speed).ShouldBeLessThan(speed < 3 ? 0.05f : 0.12f);
    }

    [Fact]
    public void Nobody_slides_into_his_first_step_or_out_of_his_last()
    {
        using var arena = new Arena(new Puppet(), new FixedLoadout());
        var character = arena.Enter();
        var it = Mannequin.Create(null);
        it.Body.CulledWith = null;
        arena.Session.Step(5);
        var (stance, feet, slid) = (ToesOf(it), ToesOf(it), 0f);
        for (var tick = 0; tick < 240; tick++)
        {
            // He walks from tick 21 to tick 149 and stands before and after, so the sum takes in
            // both the first step and the last.
            character.SceneObject.Require<Puppet>().Input.DesiredMovementFraction = new(
                0,
                tick is > 20 and < 150 ? 0.25f : 0
            );
            it.Movement = character.SceneObject.Require<CharacterMovement>().GetSimulationOutput();
            it.Body.Transform.LocalPose = character.Transform.Pose;
            arena.Session.Step();
            var next = ToesOf(it);
            slid += SlideOf(feet, next, stance);
            feet = next;
        }

        // The sum for both feet over all 240 ticks, in metres.
        slid.ShouldBeLessThan(0.1f);
    }

    [Theory]
    [InlineData(60, 0.3f)]
    [InlineData(180, 0.4f)]
    [InlineData(-180, 2)]
    public void Whoever_turns_on_the_spot_sets_his_feet_down_anew(float degrees, float seconds)
    {
        using var arena = new TestApplication();
        var it = Mannequin.Create("Drover");
        it.Body.CulledWith = null;
        // No simulation tells him what he stands on, so level ground is set by hand.
        it.Movement = it.Movement with { GroundNormal = Vector3.UnitY };
        arena.Pass(0.5f);
        var (stance, feet, slid) = (ToesOf(it), ToesOf(it), 0f);
        // Goes on for two seconds after the turn, in which the feet can catch up.
        for (var time = 0f; time < seconds + 2; time += 1 / 60f)
        {
            // Turns evenly and then holds: with 60 degrees in 0.3 seconds he has turned 30 after
            // 0.15.
            it.Body.Transform.LocalRotation = Quaternion.Euler(0, degrees * Math.Min(time / seconds, 1));
            arena.Pass(1 / 60f);
            var next = ToesOf(it);
            slid += SlideOf(feet, next, stance);
            feet = next;
        }

        slid.ShouldBeLessThan(0.1f);
        foreach (var (before, after) in stance.Zip(feet))
        {
            var turned = after.Rotation.EulerAngles.Y - before.Rotation.EulerAngles.Y;
            // Compared as an angle that wraps around, because Euler angles may give a half turn as
            // 180 or as -180. Each foot has to end within 15 degrees of the body's turn.
            Math.Abs(Scalars.DeltaAngle(degrees, turned)).ShouldBeLessThan(15);
        }
    }

    /// <summary>
    /// Left and right toes in the world, in the order of Bone.Sides, which SlideOf relies on to
    /// match feet by index.
    /// </summary>
    private static Pose[] ToesOf(Mannequin it) =>
        [.. Bone.Sides.Select(side => it.Body.Transform.Pose * it.Body.PoseOf(Bone.Of(side, Limb.Toes)))];

    /// <summary>Metres by which those move that are on the ground before and after.</summary>
    private static float SlideOf(Pose[] before, Pose[] after, Pose[] stance)
    {
        var slide = 0f;
        foreach (var (foot, rest) in stance.Index())
        {
            var (from, to) = (before[foot].Position, after[foot].Position);
            // Each foot is measured against its own height at rest. The higher of its two
            // positions has to be less than 5 mm above that, so a foot that is just lifting or
            // landing adds nothing.
            slide += Math.Max(from.Y, to.Y) < rest.Position.Y + 0.005f ? (to - from).Flat.Length() : 0;
        }

        return slide;
    }
}
