/*
 * Gives each event one bit, so a mask can combine several.
 */
namespace Engine.Physics;

[Flags]
internal enum PhysicsEvent
{
    None = 0,
    TriggerEnter = 1,
    TriggerStay = 2,
    TriggerExit = 4,
    CollisionEnter = 8,
    CollisionStay = 16,
    CollisionExit = 32,
}
