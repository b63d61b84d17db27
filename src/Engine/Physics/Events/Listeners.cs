/*
 * Passes a collider's event to the enabled components whose type's mask includes it, first on its
 * own object, then on its body's.
 */
using Engine.Scenes;

namespace Engine.Physics;

/// <summary>Those who hear of a collider: the enabled components on its object and on that of its body.</summary>
internal static class Listeners
{
    public static bool HearCollisions(Collider collider) =>
        HearCollisions(collider.SceneObject) || (collider.Body is { } body && HearCollisions(body.SceneObject));

    public static void Tell(Collider collider, PhysicsEvent happening, in Collision details)
    {
        // Read before any callback runs, since a callback may change the collider's body.
        var body = collider.Body;
        Tell(collider.SceneObject, happening, details);
        // A body on the same object would otherwise have its components told twice.
        if (body is not null && body.SceneObject != collider.SceneObject)
        {
            Tell(body.SceneObject, happening, details);
        }
    }

    private static bool HearCollisions(SceneObject target)
    {
        foreach (var component in target.Components)
        {
            // Each collision bit is 8 or more, while the trigger bits together make only 7, so one
            // comparison finds any collision bit.
            if (component.IsActiveAndEnabled && component.Type.PhysicsEvents >= PhysicsEvent.CollisionEnter)
            {
                return true;
            }
        }

        return false;
    }

    private static void Tell(SceneObject target, PhysicsEvent happening, in Collision details)
    {
        foreach (var component in target.Components)
        {
            if (component.IsActiveAndEnabled && (component.Type.PhysicsEvents & happening) != 0)
            {
                component.Hear(happening, details);
            }
        }
    }
}
