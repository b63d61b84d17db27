/*
 * Carries the facts of one hit, fixed at construction, to whatever takes the damage or force.
 * ObjectStatusTemplate passes the same object on to its damage, force and destruction events.
 */
using Engine.Scenes;

namespace Legacy.Characters;

/// <summary>Where something was hit, from where, and by whom.</summary>
public class HitInfoTemplate<T_Brain>(
    T_Brain? inSourceBrain,
    Transform? inSource,
    Vector3 inPosition,
    Vector3 inDirection,
    Vector3 inNormal
)
    where T_Brain : class
{
    public readonly Vector3 m_Position = inPosition;
    public readonly Vector3 m_Direction = inDirection;
    public readonly Vector3 m_Normal = inNormal;
    public readonly T_Brain? m_SourceBrain = inSourceBrain;
    public readonly Transform? m_Source = inSource;

    /// <summary>
    /// Takes only the point and normal of inHit; its distance, collider and transform are dropped.
    /// </summary>
    public HitInfoTemplate(
        T_Brain? inSourceBrain,
        Transform? inSource,
        Vector3 inDirection,
        DestructionDefs.RaycastHit inHit
    )
        : this(inSourceBrain, inSource, inHit.point, inDirection, inHit.normal) { }
}
