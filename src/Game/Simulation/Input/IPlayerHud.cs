namespace RadazUvodarIderezi.Scripts.Simulation;

/// <summary>What the player's controls ask of the HUD, which announces itself in its locator.</summary>
public interface IPlayerHud
{
    /// <summary>Whether the sprint icon is shown; without it a full push of the stick only walks.</summary>
    bool AllowsSprinting { get; }

    void ToggleSettingsScreenActive();

    void ToggleScoreScreen();
}
