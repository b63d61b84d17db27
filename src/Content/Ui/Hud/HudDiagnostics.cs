using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Content.Ui;

/// <summary>The frame rate in the upper right corner, for those who fade it in with the layout editor.</summary>
internal static class HudDiagnostics
{
    public static void AddTo(HudFrame hud)
    {
        var element = hud.Element(hud.Screen, nameof(HUDLayout.DiagnosticsPanel));
        var text = element.Words("", TextStyle.Small).OverScene().Covering().Aligned(Anchor.Right);
        element.Add(new FpsDisplay { _fpsText = text });
    }
}
