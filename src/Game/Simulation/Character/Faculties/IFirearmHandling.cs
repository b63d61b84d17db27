namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Fires and reloads the firearm in a character's hands. Without one, it cannot reload and feels no recoil.</summary>
public interface IFirearmHandling
{
    /// <summary>The recoil as of the last tick.</summary>
    PitchYaw CameraPitchYawOffset { get; }

    /// <inheritdoc cref="CameraPitchYawOffset"/>
    PitchYaw FirearmPitchYawOffset { get; }

    bool CheckIfCanReload();

    void QueueReload();

    void CompleteReload();
}
