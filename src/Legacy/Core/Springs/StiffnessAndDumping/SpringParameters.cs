namespace Legacy.Springs.StiffnessAndDumping;

/// <summary>How a damped spring swings. Springs may share one; a change counts from their next step.</summary>
public sealed class SpringParameters(Vector3 inStiffness, Vector3 inDamping)
{
    public Vector3 m_Stiffness = inStiffness;
    public Vector3 m_Damping = inDamping;
    public Vector3 m_MinStateValue = new(-10000);
    public Vector3 m_MaxStateValue = new(10000);
    public float m_MaxVelocity = 10000;

    /// <summary>Slower than this it comes to rest on its target.</summary>
    public float m_MinVelocity = 0.00001f;
}
