/*
 * Builds the wheel for bleeding out: a dark track, a red health ring and a gold skip ring of the
 * same shape, with a heart, a key and a text as the hint. AddTo creates them switched off or
 * transparent and hands them to a BleedOutPresenter, which it stores in the HUD presenter.
 */
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The wheel of one who lies on the floor, below the middle of his view.</summary>
internal static class HudBleedOut
{
    /// <summary>
    /// The transparent fill leaves a border of 8, so the wheels made from it appear as arcs and
    /// what lies in their middle stays visible.
    /// </summary>
    private static readonly Shape Ring = new()
    {
        Corners = Corners.Round,
        Fill = Color.White.WithAlpha(0),
        BorderWidth = 8,
    };

    public static void AddTo(HudFrame hud)
    {
        var root = hud.Element(hud.Manager._bleedOutPanel, nameof(HUDLayout.SkipBleedOutButton));
        var track = root.Plate("Track", Ring, Color.Hex(0x3A4757));
        var health = Wheel(root, "Health", UiColors.Danger);
        var skip = Wheel(root, "Skip", UiColors.Gold);

        // The heart and the line below share this parent, whose CanvasGroup starts at alpha 0, so
        // one value fades them together.
        var hint = root.AddRect("Hint").Covering(0);
        hint.Icon(Icons.Heart, 46, UiColors.Danger).Pinned(Anchor.Center, 46, 46);
        var line = hint.Row(12).Named("Line").Pinned(Anchor.Bottom, 0, 36, 0, -56);
        // Without a key at first; ActionKeyCap ties it to the action for skipping.
        var cap = line.KeyCap(Engine.Input.Key.None);
        cap.Enabled = false;
        line.Add(new ActionKeyCap { _cap = cap, _action = InputActionId.Action.SkipBleedOut });
        var text = line.Label("BLEEDOUT_SKIP_BUTTON", TextStyle.Lead with { Size = 26 });
        text.Text.OverScene(HudLook.Outlined);

        // Nothing shows until there is somebody to lie down.
        (track.Enabled, health.Enabled, skip.Enabled, text.Text.Enabled) = (false, false, false, false);

        hud.Presenter._bleedOutPresenter = root.Add(
            new BleedOutPresenter
            {
                _bleedOutText = text,
                _key = cap.SceneObject,
                _bleedOutProgressBarImage = health,
                _skipBleedOutProgressBarImage = skip,
                _radialProgressBarBackgroundImage = track,
                _hint = hint.Add(new CanvasGroup { Alpha = 0 }),
            }
        );
    }

    /// <summary>
    /// Health and skip fill radially, while the track is a plain plate and remains a full circle
    /// behind them.
    /// </summary>
    private static Image Wheel(SceneObject root, string name, Color color)
    {
        var wheel = root.Plate(name, Ring, color);
        wheel.FillMethod = FillMethod.Radial;
        return wheel;
    }
}
