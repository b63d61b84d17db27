namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>One of a character's two ability casters. Durations are in seconds.</summary>
public interface IAbilityCasting
{
    /// <summary>Whether it casts the class ability, and not the throwable.</summary>
    bool IsClassAbility { get; }

    bool HasBegunCast { get; }

    float ChargeDuration { get; }

    float ActiveDuration { get; }

    float ResetDuration { get; }

    void ResetAbility();
}
