namespace RadazUvodarIderezi.Scripts.Simulation;

/// <summary>Aims and fires for a player whose crosshair rests on an enemy.</summary>
public interface IAutoFire
{
    bool AutoAdsActivated { get; }

    bool AutoFireActivated { get; }

    /// <summary>Whether its player wants it, and the heist is no secret any more.</summary>
    bool IsReady { get; }
}
