using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Content.Ui;

/// <summary>Ping and frame rate in the upper right corner, for those who fade them in with the layout editor.</summary>
internal static class HudDiagnostics
{
    public static void AddTo(HudFrame hud)
    {
        var element = hud.Element(hud.Screen, nameof(HUDLayout.DiagnosticsPanel));
        element.Add(new FpsDisplay { _fpsText = Line(Anchor.Right) });
        element.Add(new DisplayRtt { _text = Line(Anchor.Left) });

        Text Line(Vector2 side) => element.Words("", TextStyle.Small).OverScene().Covering().Aligned(side);
    }
}
