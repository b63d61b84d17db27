/*
 * Simulates a damped spring on a vector. The owner sets m_TargetValue and calls FixedUpdate once
 * per step, which changes the velocity, then the value, and then calls m_TransformFunction if a
 * subclass has set one. AddVelocity, Reset and Stop act on the same velocity between steps.
 * Nothing here calls FireEvent, so the result is read from m_ActualValue.
 */
using Engine.Mathematics;
using Legacy.Springs.Base;

namespace Legacy.Springs.StiffnessAndDumping;

/// <summary>Swings about its target until it comes to rest. It goes by fixed steps, whose length does not count.</summary>
public class VectorSpring(SpringParameters inSpringParameters) : SpringBase<Vector3>(Vector3.Zero)
{
    private const float RestSquared = 1e-10f;

    protected TransformDelegate? m_TransformFunction;

    private Vector3 m_Velocity;

    public SpringParameters SpringParameters { get; } = inSpringParameters;

    /// <exception cref="NotImplementedException">Always: it is advanced by <see cref="FixedUpdate"/>.</exception>
    public override void Update(float inDeltaTime) =>
        throw new NotImplementedException("A damped spring is advanced by FixedUpdate.");

    public void FixedUpdate(float inDeltaTime)
    {
        Calculate();
        m_TransformFunction?.Invoke();
    }

    public override void AddVelocity(Vector3 inVelocity) =>
        m_Velocity = (m_Velocity + inVelocity).ClampedTo(SpringParameters.m_MaxVelocity);

    /// <summary>Comes to rest on the target.</summary>
    public override void Reset() => (m_Velocity, m_ActualValue) = (Vector3.Zero, m_TargetValue);

    /// <summary>Stands still where it is.</summary>
    public void Stop() => m_Velocity = Vector3.Zero;

    protected void Calculate()
    {
        var way = m_TargetValue - m_ActualValue;
        // Both must be small, since a spring that swings through its target has no way left but
        // still has speed.
        if (way.LengthSquared() < RestSquared && m_Velocity.LengthSquared() < RestSquared)
        {
            return;
        }

        // From rest with a way of 10, stiffness 0.1 and damping 0.5, the velocity becomes 1, then
        // 0.5, and the value moves by 0.5.
        m_Velocity += way * SpringParameters.m_Stiffness;
        m_Velocity -= m_Velocity * SpringParameters.m_Damping;
        m_Velocity = m_Velocity.ClampedTo(SpringParameters.m_MaxVelocity);
        if (m_Velocity.LengthSquared() > SpringParameters.m_MinVelocity * SpringParameters.m_MinVelocity)
        {
            Move(m_Velocity);
        }
        else
        {
            // Too slow to go on, so it snaps to the target.
            Reset();
        }
    }

    protected void Move(Vector3 inVelocity) =>
        m_ActualValue = Vector3.Clamp(
            m_ActualValue + inVelocity,
            SpringParameters.m_MinStateValue,
            SpringParameters.m_MaxStateValue
        );
}
