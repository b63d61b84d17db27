using Content.Baking;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Content.Ui;

/// <summary>All that lies over a match. A widget is a file of this folder and a line here; later ones lie on top.</summary>
[Package("Match")]
internal static class HudTemplate
{
    public static Entry<HUDCharacterPresenter> Root { get; } =
        new(() =>
        {
            var hud = new HudFrame();
            HudTouch.AddPads(hud);
            HudDamage.AddTo(hud);
            HudReticle.AddTo(hud);
            HudVitals.AddTo(hud);
            HudBleedOut.AddTo(hud);
            HudWeapons.AddTo(hud);
            HudAbilities.AddTo(hud);
            HudInteraction.AddTo(hud);
            HudStealth.AddTo(hud);
            HudNamePlates.AddTo(hud);
            HudNotifications.AddTo(hud);
            HudItems.AddTo(hud);
            HudKills.AddTo(hud);
            HudScores.AddTo(hud);
            HudDiagnostics.AddTo(hud);
            HudTouch.AddButtons(hud);
            HudTouch.NameElements(hud);
            HudIntro.AddTo(hud);
            HudResults.AddTo(hud);
            HudMenu.AddTo(hud);
            return hud.Presenter;
        });
}
