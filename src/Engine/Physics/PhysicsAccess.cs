/*
 * Lets code reach an application's PhysicsWorld facility as application.Physics.
 */
namespace Engine.Physics;

public static class PhysicsAccess
{
    extension(Application application)
    {
        public PhysicsWorld Physics => application.Facility<PhysicsWorld>();
    }
}
