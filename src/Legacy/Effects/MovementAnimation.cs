/*
 * Carries the object in a straight line from m_PointA towards m_PointB, then sets it back and
 * begins again. Update travels while m_Moving is set; Return clears that flag for the length of
 * the pause.
 */
using Engine.Async;
using Engine.Content;
using Engine.Scenes;

namespace Legacy.Effects;

/// <summary>Goes from one point to another, over and over.</summary>
public sealed class MovementAnimation : Component
{
    private const float Near = 1;
    private const float Pause = 0.1f;

    [Serialized]
    internal float m_MovementSpeed = 12;

    [Serialized]
    internal Transform m_PointA = null!;

    [Serialized]
    internal Transform m_PointB = null!;

    [Serialized]
    internal Vector3 m_OffSet;

    [Serialized]
    internal bool m_Moving = true;

    private Vector3 m_Direction;

    /// <summary>
    /// Taken once, so the points must lie apart and keep their bearing to each other.
    /// </summary>
    protected override void Awake() => m_Direction = Vector3.Normalize(m_PointB.Position - m_PointA.Position);

    protected override void Update()
    {
        if (!m_Moving)
        {
            return;
        }

        // Steps seldom land exactly on the point: at speed 12, 0.02 seconds cover 0.24.
        if (Vector3.Distance(Transform.Position, m_PointB.Position + m_OffSet) < Near)
        {
            StartRoutine(Return());
        }
        else
        {
            Transform.Position += m_Direction * m_MovementSpeed * Clock.DeltaTime;
        }
    }

    private IEnumerable<Wait> Return()
    {
        Transform.Position = m_PointA.Position + m_OffSet;
        m_Moving = false;
        yield return Wait.Seconds(Pause);
        m_Moving = true;
    }
}
