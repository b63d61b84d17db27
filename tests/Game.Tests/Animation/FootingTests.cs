using Content.Characters;
using Content.Firearms;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Game.Tests.Animation;

public sealed class FootingTests
{
    [Theory]
    [InlineData(0, 1, false, false)]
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
        ref var input = ref character.SceneObject.Require<Puppet>().Input;
        (input.DesiredMovementFraction, input.DesiresCrouching) = (new(x, z), crouches);
        input.DesiredCharacterState = sprints ? CharacterState.Sprinting : CharacterState.Ready;
        var soles = new List<Vector3>();
        for (var tick = 0; tick < 240; tick++)
        {
            it.State = character.GetSimulationOutput();
            it.Movement = character.SceneObject.Require<CharacterMovement>().GetSimulationOutput();
            it.Stance = character.SceneObject.Require<CharacterStance>().GetSimulationOutput();
            arena.Session.Step();
            soles.Add(character.Transform.Position + it.Body.PoseOf(Bone.Of(Bone.Right, Limb.Toes)).Position);
            var grip = it.Body.PoseOf(Bone.Firearm).Inverse() * it.Body.PoseOf(Bone.Of(Bone.Left, Limb.Hand));
            Vector3.Distance(grip.Position, Rifles.Drover.SupportHand.Hand.Position).ShouldBeLessThan(0.06f);
        }

        var steady = soles[60..];
        var ground = steady.Min(sole => sole.Y) + 0.01f;
        var slips = steady.Zip(steady.Skip(1)).Where(step => step.First.Y < ground && step.Second.Y < ground);
        var slip = slips.Average(step => (step.Second - step.First).Flat.Length()) * 60;
        (slip / it.Movement.PlayerRelativeVelocity.Length()).ShouldBeLessThan(0.2f);
    }
}
