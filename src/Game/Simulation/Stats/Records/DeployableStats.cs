using Engine;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

public struct DeployableStats
{
    public const float DefaultDuration = 60;

    /// <summary>The radius of its effect.</summary>
    public float Range;
    public float ActivationDelay;

    /// <summary>Seconds for which it stays active.</summary>
    public float ThrowableDuration;

    public readonly float GetActivationTime(float time)
    {
        if (ActivationDelay < 0)
        {
            Application.Current.Log.Error("Deployable configuration has activation delay below 0, setting to zero");
            return time;
        }

        return time + ActivationDelay;
    }

    public readonly float GetDeactivationTime(float activationTime)
    {
        if (ThrowableDuration == 0)
        {
            Application.Current.Log.Error("Deployable configuration has 0 as duration, setting to default");
            return activationTime + DefaultDuration;
        }

        return activationTime + ThrowableDuration;
    }
}
