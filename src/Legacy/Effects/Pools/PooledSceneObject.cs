/*
 * Switches its object on for one use and off when its timer runs out or somebody calls Deactivate.
 * Repeated calls change nothing.
 */
using Engine.Content;

namespace Legacy.Effects.Pools;

/// <summary>Switches its whole object.</summary>
public sealed class PooledSceneObject : PooledComponent<PooledSceneObject>
{
    /// <summary>Seconds; 0 keeps it until it is released.</summary>
    [Serialized]
    internal float m_ReturnToPoolAfter = 3;

    public override void Activate()
    {
        if (IsActivated)
        {
            return;
        }

        // Before the timer, as an object that is off would refuse the routine.
        SceneObject.IsActive = true;
        base.Activate();
        if (m_ReturnToPoolAfter > 0)
        {
            DeactivateAfter(m_ReturnToPoolAfter);
        }
    }

    public override void Deactivate(bool inReturnToPool)
    {
        if (IsActivated)
        {
            SceneObject.IsActive = false;
            base.Deactivate(inReturnToPool);
        }
    }
}
