namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Works doors, drills and bags. Without it, a character never enters <see cref="CharacterState.Interacting"/>.</summary>
public interface IInteracting
{
    /// <summary>When the running interaction will be done, in simulation time; 0 while none runs.</summary>
    float InteractionEndTime { get; }
}

/// <summary>Lets a heister walk about unmasked.</summary>
public interface ICasing
{
    /// <summary>Whether the character is still unmasked, as this peer predicts it.</summary>
    bool CasingModeActiveLocal { get; }

    float MaskEquipSeconds { get; }

    /// <summary>Called on every peer as the mask starts to go on.</summary>
    void EquipMaskObject();

    /// <summary>Called on every peer once the mask is on.</summary>
    void ReleaseMask();
}

/// <summary>Lets a character be ordered to the floor and tied. Durations are in seconds.</summary>
public interface ITieDown
{
    bool TieInProgress { get; }

    float ProneEnterDuration { get; }

    float ProneExitDuration { get; }

    float TiedEnterDuration { get; }

    float TiedEnterFromProneDuration { get; }

    float TiedExitDuration { get; }
}

/// <summary>Lets a character raise the alarm.</summary>
public interface IAlertOthers
{
    /// <summary>Seconds that raising the alarm takes.</summary>
    float DelayBeforeAlertingOthersStateLength { get; }
}
