using Engine;
using Engine.Mathematics;
using Engine.Scenes;

namespace Legacy.Effects.Pools;

/// <summary>Makes objects from templates, below a container, and keeps them for the next time.</summary>
public class SceneObjectPool<T>
    where T : PooledComponentBase
{
    private readonly Pool<T> m_Pool;
    private readonly Transform? m_Container;
    private readonly bool m_PoolCreated;
    private bool m_PoolDestroyed;

    /// <param name="inSize">How many are made ahead.</param>
    /// <param name="inTemplates">Each new object is a copy of any of them.</param>
    /// <param name="inContainer">The parent of all, which goes with the pool.</param>
    /// <param name="inOwner">Makes them ahead, one by one; without it, all are made at once.</param>
    /// <param name="inOnCreated">Is told of each new one.</param>
    /// <param name="inCreate">Makes an object instead of copying a template.</param>
    public SceneObjectPool(
        int inSize,
        SceneObject[] inTemplates,
        Transform? inContainer,
        Component? inOwner = null,
        Action<T>? inOnCreated = null,
        Func<SceneObject>? inCreate = null
    )
    {
        m_Container = inContainer;
        m_Pool = new(inSize, Create, Pool<T>.LoadingMode.Eager, Pool<T>.AccessMode.LIFO, inOwner);
        m_PoolCreated = true;

        T? Create()
        {
            var made = inCreate?.Invoke() ?? Application.Current.Random.Pick(inTemplates).Clone();
            LinkAndResetPositionAndRotation(made, m_Container);
            if (made.Get<T>() is not { } component)
            {
                Application.Current.Log.Error($"Cant find correct pooled component on the object! {made.Name}");
                return null;
            }

            component.SetReleaseDelegate<T>(Release);
            if (m_PoolCreated)
            {
                component.SetIsPoolManaged(true);
            }

            inOnCreated?.Invoke(component);
            return component;
        }
    }

    /// <summary>Null once the pool is destroyed. It is for the caller to activate.</summary>
    public virtual T? Acquire() => m_PoolDestroyed ? null : m_Pool.Acquire();

    public virtual T? Acquire(Vector3 inPosition, Quaternion inRotation)
    {
        var component = m_PoolDestroyed ? null : m_Pool.Acquire();
        component?.Transform.Pose = new(inPosition, inRotation);
        return component;
    }

    /// <summary>Also switches it off.</summary>
    public virtual void Release(T inT)
    {
        if (inT.IsActivated)
        {
            inT.Deactivate(true);
            if (!inT.IsActivated)
            {
                // It came back here by itself.
                return;
            }
        }

        if (m_PoolDestroyed)
        {
            inT.SceneObject.Destroy();
        }
        else
        {
            m_Pool.Release(inT);
        }
    }

    /// <summary>What somebody uses stays.</summary>
    public virtual void DestroyAllObjectsInPool() => m_Pool.DestroyAllObjectsInPool();

    public void DestroyPool()
    {
        DestroyAllObjectsInPool();
        m_Container.OrNull()?.SceneObject.Destroy();
        m_PoolDestroyed = true;
    }

    private static void LinkAndResetPositionAndRotation(SceneObject made, Transform? parent)
    {
        if (parent is null)
        {
            Application.Current.Scenes.Active.Add(made);
        }
        else
        {
            parent.SceneObject.AddChild(made);
        }

        made.Transform.LocalPose = Pose.Identity;
    }
}
