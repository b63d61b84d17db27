namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A popup that can step aside for another and come back, with its result still pending.</summary>
public interface IBackgroundablePopup
{
    void Background();

    void Surface();
}
