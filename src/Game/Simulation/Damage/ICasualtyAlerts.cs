using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>What the HUD, which announces itself in its locator, tells the player of those who fall.</summary>
public interface ICasualtyAlerts
{
    /// <summary>Says that he bleeds out and can be helped.</summary>
    void ShowDowned(CharacterModel teamMate);

    void ShowEnteredCustody(CharacterModel teamMate);

    /// <summary>Says that a civilian was killed, with a sound.</summary>
    void ShowCivilianKilled();
}
