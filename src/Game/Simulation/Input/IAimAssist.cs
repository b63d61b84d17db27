using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Simulation;

/// <summary>Bends the aim of its character's player towards enemies.</summary>
public interface IAimAssist
{
    /// <summary>Seconds for which a lock lasts after its target was last found visible.</summary>
    float AutoAimDownSightsHiddenTargetLockDuration { get; }

    void ApplyAimAssist(ref AimAssistSystem.InputOutput inputOutput);
}
