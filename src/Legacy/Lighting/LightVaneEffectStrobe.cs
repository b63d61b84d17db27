using Engine.Async;
using Engine.Content;

namespace Legacy.Lighting;

/// <summary>Switches something on and off, not quite regularly, while it is enabled.</summary>
public abstract class LightVaneEffectStrobe : LightVaneEffectBase
{
    [Serialized]
    internal float m_OnTime = 1;

    /// <summary>A time is up to so many seconds shorter or longer.</summary>
    [Serialized]
    internal float m_OnRandomRange = 0.5f;

    [Serialized]
    internal float m_OffTime = 2;

    [Serialized]
    internal float m_OffRandomRange = 0.5f;

    /// <summary>After so many seconds, nothing new begins; 0 goes on for ever.</summary>
    [Serialized]
    internal float m_Duration;

    /// <summary>How it is left when its time is over.</summary>
    [Serialized]
    internal bool m_FinishOn = true;

    private int m_CoroutineID;

    /// <summary>Does nothing to one that plays.</summary>
    public override void DoOneShot() => Enabled = true;

    protected abstract void DoOnAction();

    protected abstract void DoOffAction();

    protected override void OnEnable() => StartRoutine(StartStrobe(++m_CoroutineID));

    protected override void OnDisable() => m_CoroutineID++;

    private IEnumerable<Wait> StartStrobe(int id)
    {
        var end = Clock.Time + m_Duration;
        while (id == m_CoroutineID && (m_Duration <= 0 || Clock.Time <= end))
        {
            DoOnAction();
            yield return WaitAbout(m_OnTime, m_OnRandomRange);
            if (id != m_CoroutineID)
            {
                yield break;
            }

            DoOffAction();
            yield return WaitAbout(m_OffTime, m_OffRandomRange);
        }

        if (id != m_CoroutineID)
        {
            yield break;
        }

        if (m_FinishOn)
        {
            DoOnAction();
        }
        else
        {
            DoOffAction();
        }
    }

    private Wait WaitAbout(float seconds, float range) =>
        Wait.Seconds(seconds + Application.Random.Range(-range, range));
}
