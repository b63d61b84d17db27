/*
 * Couples a damped spring to one property of a Transform. SetupTransformFunction copies the
 * property into m_ActualValue and picks the method that writes it back; the base's FixedUpdate
 * then computes a step and calls that method. The constructor and both setters run the setup, so
 * that a new transform or type starts from its own current state. The target starts at zero and is
 * the owner's to set.
 */
using Engine.Mathematics;
using Engine.Scenes;

namespace Legacy.Springs.StiffnessAndDumping;

/// <summary>Drives the local position, rotation or scale of an object.</summary>
public sealed class AdvancedTransformSpring : VectorSpring
{
    private Transform m_Transform;
    private TransformTypes m_TransformType;

    public AdvancedTransformSpring(
        Transform inTransform,
        TransformTypes inTransformType,
        SpringParameters inSpringParameters
    )
        : base(inSpringParameters)
    {
        (m_Transform, m_TransformType) = (inTransform, inTransformType);
        // Comes after both fields are set, since it reads them.
        SetupTransformFunction();
    }

    public Transform Transform
    {
        get => m_Transform;
        set
        {
            // Only the value is taken afresh; the velocity and the target carry over from the
            // former transform.
            m_Transform = value;
            SetupTransformFunction();
        }
    }

    public TransformTypes TransformType
    {
        get => m_TransformType;
        set
        {
            m_TransformType = value;
            SetupTransformFunction();
        }
    }

    private Vector3 EulerAngles
    {
        get => m_Transform.LocalRotation.EulerAngles;
        set => m_Transform.LocalRotation = Quaternion.Euler(value.X, value.Y, value.Z);
    }

    public void AddVelocity(float inX, float inY, float inZ) => AddVelocity(new Vector3(inX, inY, inZ));

    /// <summary>Starts from where the transform is. A type that does not exist changes nothing.</summary>
    private void SetupTransformFunction()
    {
        (m_ActualValue, m_TransformFunction) = m_TransformType switch
        {
            TransformTypes.Position => (m_Transform.LocalPosition, ApplyPosition),
            TransformTypes.PositionAdditive => (m_Transform.LocalPosition, ApplyPositionAdditive),
            TransformTypes.Rotation => (EulerAngles, ApplyRotation),
            TransformTypes.RotationAdditive => (EulerAngles, ApplyRotationAdditive),
            TransformTypes.Scale => (m_Transform.LocalScale, ApplyScale),
            TransformTypes.ScaleAdditive => (m_Transform.LocalScale, ApplyScaleAdditive),
            _ => (m_ActualValue, m_TransformFunction),
        };
    }

    private void ApplyPosition() => m_Transform.LocalPosition = m_ActualValue;

    /// <summary>
    /// The base calls this on every FixedUpdate, also at rest: a value resting at (1, 0, 0) still
    /// adds 1 to X each step.
    /// </summary>
    private void ApplyPositionAdditive() => m_Transform.LocalPosition += m_ActualValue;

    private void ApplyRotation() => EulerAngles = m_ActualValue;

    private void ApplyRotationAdditive() => EulerAngles += m_ActualValue;

    private void ApplyScale() => m_Transform.LocalScale = m_ActualValue;

    private void ApplyScaleAdditive() => m_Transform.LocalScale += m_ActualValue;
}
