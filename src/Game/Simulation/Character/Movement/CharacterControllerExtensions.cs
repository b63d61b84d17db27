using Engine.Physics;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

internal static class CharacterControllerExtensions
{
    public static void ZeroVelocity(this CharacterController controller)
    {
        controller.SetInputDirection(Vector3.Zero);
        controller.SetDynamicVelocity(Vector3.Zero);
        controller.SetExternalVelocity(Vector3.Zero);
        controller.SetKinematicVelocity(Vector3.Zero);
    }
}
