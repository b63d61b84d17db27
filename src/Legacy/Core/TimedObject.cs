using Engine;

namespace Legacy;

/// <summary>A deadline in game time that knows how far along it is. It compares like the moment at which it ends.</summary>
public abstract class TimedObject
{
    protected float m_StartTime;
    protected float m_Duration;
    protected float m_TimeLeft = -0.001f;

    protected TimedObject() { }

    protected TimedObject(float inDuration) => RestartTime(inDuration);

    public float Value => ComputeTime();
    public float Normalized => ComputeNormalizedTime();
    public float Normalized01 => ComputeNormalizedTime01();

    protected static float Now => Application.Current.Clock.Time;

    public static bool operator >(TimedObject inObject, float inTime) => inObject.Value > inTime;

    public static bool operator <(TimedObject inObject, float inTime) => inObject.Value < inTime;

    public static bool operator >=(TimedObject inObject, float inTime) => inObject.Value >= inTime;

    public static bool operator <=(TimedObject inObject, float inTime) => inObject.Value <= inTime;

    public static bool operator >(float inTime, TimedObject inObject) => inTime > inObject.Value;

    public static bool operator <(float inTime, TimedObject inObject) => inTime < inObject.Value;

    public static bool operator >=(float inTime, TimedObject inObject) => inTime >= inObject.Value;

    public static bool operator <=(float inTime, TimedObject inObject) => inTime <= inObject.Value;

    public static float operator -(TimedObject inObject, float inTime) => inObject.Value - inTime;

    public void RestartTime(float inDuration) => (m_StartTime, m_Duration, m_TimeLeft) = (Now, inDuration, inDuration);

    /// <summary>The moment at which it ends.</summary>
    public abstract float ComputeTime();

    public abstract float ComputeNormalizedTime();

    public abstract float ComputeNormalizedTime01();

    /// <summary>The time since its start, measured in <paramref name="inNormalizedBy"/> seconds.</summary>
    public abstract float ComputeNormalizedBy(float inNormalizedBy);

    /// <summary>For kinds that run slower or faster than the world.</summary>
    public abstract void UpdateTimePassed(
        float inDeltaTime,
        float inWorldTimeCompensation,
        float inPlayerTimeCompensation
    );
}
