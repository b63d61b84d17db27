using Engine.Scenes;

namespace Legacy.Effects;

/// <summary>Keeps its object at its place beside another, without becoming that one's child.</summary>
public sealed class PseudoObjectLinker : Component
{
    private Vector3 m_LocalPosition;
    private Quaternion m_LocalRotation;

    /// <summary>Null while it follows nothing.</summary>
    public Transform? LinkedTransform { get; set; }

    /// <summary>Follows from where it is now; null lets go.</summary>
    public void LinkToObject(Transform? inParentTransform)
    {
        LinkedTransform = inParentTransform;
        if (inParentTransform is not null)
        {
            m_LocalPosition = inParentTransform.InverseTransformPoint(Transform.Position);
            m_LocalRotation = Quaternion.Conjugate(inParentTransform.Rotation) * Transform.Rotation;
        }
    }

    protected override void LateUpdate()
    {
        if (LinkedTransform.IsAlive())
        {
            Transform.Pose = new(
                LinkedTransform.TransformPoint(m_LocalPosition),
                LinkedTransform.Rotation * m_LocalRotation
            );
        }
    }

    protected override void OnDisable() => LinkedTransform = null;
}
