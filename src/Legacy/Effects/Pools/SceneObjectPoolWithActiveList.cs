/*
 * Adds a list of the items in use to the pool. Both Acquire overloads enter what they hand out,
 * Release strikes it off, and AcquireWithPositionLimit searches the list.
 */
using Engine.Scenes;

namespace Legacy.Effects.Pools;

/// <summary>Also knows what is in use, and where.</summary>
public sealed class SceneObjectPoolWithActiveList<T>(
    int inSize,
    SceneObject[] inTemplates,
    Transform? inContainer,
    Component? inOwner = null,
    Action<T>? inOnCreated = null,
    Func<SceneObject>? inCreate = null
) : SceneObjectPool<T>(inSize, inTemplates, inContainer, inOwner, inOnCreated, inCreate)
    where T : PooledComponentBase
{
    private readonly List<T> m_ActiveObjects = new(10);

    public override T? Acquire() => Remember(base.Acquire());

    public override T? Acquire(Vector3 inPosition, Quaternion inRotation) =>
        Remember(base.Acquire(inPosition, inRotation));

    /// <summary>Null if one is in use so near; unless the function calls that one obsolete.</summary>
    public T? AcquireWithPositionLimit(Vector3 inPosition, float inLimitDistance, Func<T, bool>? inValidateFunction)
    {
        // Compares squares: with a limit of 0.5, one at a distance of 0.4 blocks, as 0.16 <= 0.25.
        // Without a function, null != true holds, so any active one so near blocks.
        var isTaken = m_ActiveObjects.Exists(active =>
            active.IsAlive()
            && active.IsActivated
            && Vector3.DistanceSquared(active.Transform.Position, inPosition) <= inLimitDistance * inLimitDistance
            && inValidateFunction?.Invoke(active) != true
        );
        // The position is only tested, so the caller still has to place the item.
        return isTaken ? null : Acquire();
    }

    public override void Release(T inT)
    {
        // May run twice for one item, as deactivating it in the base call leads back here; the
        // second time finds nothing to remove.
        m_ActiveObjects.Remove(inT);
        base.Release(inT);
    }

    private T? Remember(T? component)
    {
        if (component is not null)
        {
            m_ActiveObjects.Add(component);
        }

        return component;
    }
}
