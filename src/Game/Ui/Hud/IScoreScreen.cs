namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>The table of scores that may cover the HUD. It is found anywhere on the HUD's template.</summary>
public interface IScoreScreen
{
    bool CanvasGroupVisible { get; }

    void ToggleScoreScreen();
}
