using Engine.Physics;

namespace Engine.Scenes;

// An enabled component hears of the colliders on its own object, and of all colliders of a body on its object.
public abstract partial class Component
{
    internal void Hear(PhysicsEvent happening, in Collision details)
    {
        try
        {
            switch (happening)
            {
                case PhysicsEvent.TriggerEnter:
                    OnTriggerEnter(details.Other);
                    break;
                case PhysicsEvent.TriggerStay:
                    OnTriggerStay(details.Other);
                    break;
                case PhysicsEvent.TriggerExit:
                    OnTriggerExit(details.Other);
                    break;
                case PhysicsEvent.CollisionEnter:
                    OnCollisionEnter(details);
                    break;
                case PhysicsEvent.CollisionStay:
                    OnCollisionStay(details);
                    break;
                case PhysicsEvent.CollisionExit:
                    OnCollisionExit(details);
                    break;
            }
        }
        catch (Exception exception)
        {
            Application.Log.Exception(exception, this);
        }
    }

    /// <summary>Two colliders have begun to overlap; at least one is a trigger, and at least one has a body.</summary>
    protected virtual void OnTriggerEnter(Collider other) { }

    /// <summary>In every later tick in which they still overlap.</summary>
    protected virtual void OnTriggerStay(Collider other) { }

    /// <summary>They have parted, or <paramref name="other"/> has been switched off or destroyed.</summary>
    protected virtual void OnTriggerExit(Collider other) { }

    /// <summary>Two solid colliders have begun to push each other; at least one has a dynamic body.</summary>
    protected virtual void OnCollisionEnter(Collision collision) { }

    /// <summary>In every later tick in which they push, until they fall asleep.</summary>
    protected virtual void OnCollisionStay(Collision collision) { }

    protected virtual void OnCollisionExit(Collision collision) { }
}
