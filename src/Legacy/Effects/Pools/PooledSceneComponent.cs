/*
 * Switches the parts chosen by the serialized flags and lists on with Activate and off with
 * Deactivate. Both go through EnableObjects and DisableObjects, which act only if AreObjectsOn
 * shows that there is something to change. Subclasses can override these two and use the Turn
 * methods to switch the parts in another order or at another time.
 */
using Engine.Content;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;

namespace Legacy.Effects.Pools;

/// <summary>Switches chosen parts of its object, or all of it. They are on, as authored, until it wakes.</summary>
public class PooledSceneComponent : PooledComponent<PooledSceneComponent>
{
    [Serialized]
    internal bool m_HandleWholeSceneObject = true;

    [Serialized]
    internal Component[] m_HandleComponents = [];

    [Serialized]
    internal Collider[] m_HandleCollisions = [];

    [Serialized]
    internal bool m_HandleRenderer;

    [Serialized]
    internal bool m_HandleRigidbody;

    [Serialized]
    internal bool m_HandleLight;

    private RigidBody? m_Rigidbody;
    private MeshRenderer? m_MeshRenderer;
    private Light? m_Light;

    /// <summary>
    /// Starts as true to match the authored state; otherwise the call in Awake would switch nothing
    /// off.
    /// </summary>
    protected bool AreObjectsOn { get; private set; } = true;

    public override void Activate()
    {
        base.Activate();
        EnableObjects();
    }

    public override void Deactivate(bool inReturnToPool)
    {
        // Before the base call, so that the parts are already off when the pool gets it back.
        DisableObjects();
        base.Deactivate(inReturnToPool);
    }

    protected virtual void EnableObjects()
    {
        if (!AreObjectsOn)
        {
            TurnRenderers(true);
            TurnAllButRenderers(true);
        }
    }

    protected virtual void DisableObjects()
    {
        if (AreObjectsOn)
        {
            TurnRenderers(false);
            TurnAllButRenderers(false);
        }
    }

    protected override void Awake()
    {
        (m_Light, m_Rigidbody) = (SceneObject.Get<Light>(), SceneObject.Get<RigidBody>());
        m_MeshRenderer = SceneObject.Get<MeshRenderer>();
        // Only after the parts have been found, as they are switched through these fields.
        DisableObjects();
    }

    protected void TurnRenderers(bool inB)
    {
        if (m_HandleRenderer)
        {
            m_MeshRenderer?.Enabled = inB;
        }
    }

    protected void TurnLights(bool inB)
    {
        if (m_HandleLight)
        {
            m_Light?.Enabled = inB;
        }
    }

    /// <summary>The whole object last, as nothing of it runs while that is off.</summary>
    protected void TurnAllButRenderers(bool inB)
    {
        // Set here and not in TurnRenderers, so that a subclass which shows the renderer later
        // counts as on in the meantime.
        AreObjectsOn = inB;
        Array.ForEach(m_HandleCollisions, collider => collider.Enabled = inB);
        TurnRigidBodies(inB);
        TurnLights(inB);
        Array.ForEach(m_HandleComponents, component => component.Enabled = inB);
        if (m_HandleWholeSceneObject)
        {
            SceneObject.IsActive = inB;
        }
    }

    private void TurnRigidBodies(bool isOn)
    {
        if (!m_HandleRigidbody || m_Rigidbody is null)
        {
            return;
        }

        // Clears the speed while the body is still dynamic, so that the next use does not start
        // with what is left of this one.
        if (!isOn)
        {
            (m_Rigidbody.Velocity, m_Rigidbody.AngularVelocity) = (default, default);
        }

        m_Rigidbody.IsKinematic = !isOn;
    }
}
