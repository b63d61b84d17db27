using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The cross, the shotgun's ring, and the marks of a hit around them.</summary>
internal static class HudReticle
{
    private const float Thickness = 5.4f;
    private const float ArmLength = 14;
    private static readonly Shape Ring = new()
    {
        Corners = Corners.Round,
        Fill = Color.Clear,
        BorderWidth = 2,
        Shadow = new(Color.Black.WithAlpha(0.7f), 3),
    };

    public static void AddTo(HudFrame hud)
    {
        var panel = hud.Manager._reticlePanel;
        var (cross, ring) = (Reticle(panel, "Cross"), Reticle(panel, "Ring"));
        cross.Add(
            new CrosshairSpreader
            {
                _top = Arm(cross, Anchor.Bottom),
                _bottom = Arm(cross, Anchor.Top),
                _left = Arm(cross, Anchor.Right),
                _right = Arm(cross, Anchor.Left),
                _colouredSegments = [.. cross.GetAllInChildren<Image>()],
            }
        );
        ring.Add(
            new CircleSpreader
            {
                _crosshair = ring.Plate("Circle", Ring, Color.White.WithAlpha(0.85f)).Pinned(Anchor.Center, 80, 80),
            }
        );
        hud.Presenter._reticleSpreadPresenter = panel.Add(new ReticleSpreadPresenter { _screen = panel.RectTransform });
        hud.Presenter._reticlePresenter = panel.Add(
            new ReticlePresenter { _baseReticle = cross, _shotgunReticle = ring }
        );

        hud.Presenter._autoFirePresenter = AddAutoFire(panel.AddRect("AutoFire").Pinned(Anchor.Center, 100, 100));

        // Not on the reticle's panel: hits are also confirmed through the sights, and after one's death.
        var marks = hud.Screen.AddRect("HitMarkers").Pinned(Anchor.Center, 96, 96);
        HudFrame.PutOverMarkers(marks);
        hud.Presenter._hitMarkerView = marks.Add(
            new HitMarkerView
            {
                _hitImage = Mark(marks, "Hit", 11, 20, 2.6f, Color.White),
                _headshotHitImage = Mark(marks, "Critical", 11, 25, 3.6f, UiColors.Gold),
                _killImage = Mark(marks, "Kill", 11, 31, 4.6f, UiColors.Danger),
                _fadeCurve = Curve.Linear((0, 1), (0.14f, 1), (0.34f, 0)),
            }
        );
        hud.Presenter._hitMarkerView._hitImage.Alpha = hud.Presenter._hitMarkerView._headshotHitImage.Alpha = 0;
    }

    private static AutoFirePresenter AddAutoFire(SceneObject root)
    {
        root.Add(
            new CircleSpreader { _crosshair = root.Plate("Charge", Ring, Color.Clear).Pinned(Anchor.Center, 80, 80) }
        );
        root.Add(
            new AutoFireCrosshair
            {
                _spread = Curve.Linear((0, 62), (1, 40)),
                _gradient = new((0, Color.Clear), (0.2f, UiColors.Gold.WithAlpha(0.5f)), (1, UiColors.Danger)),
            }
        );
        return root.Add(
            new AutoFirePresenter
            {
                _rectTransform = root.RectTransform,
                _arrowImages =
                [
                    Arrow(root, Anchor.Top, "M9 8L17 16L25 8"),
                    Arrow(root, Anchor.Right, "M26 9L18 17L26 25"),
                    Arrow(root, Anchor.Bottom, "M9 26L17 18L25 26"),
                    Arrow(root, Anchor.Left, "M8 9L16 17L8 25"),
                ],
                _minSpread = 130,
                _maxSpread = 180,
                _chargingColor = UiColors.Gold,
                _chargedColor = UiColors.Danger,
            }
        );
    }

    /// <summary>Points inwards from an edge.</summary>
    private static Image Arrow(SceneObject root, Vector2 edge, string path) =>
        root.Plate("Arrow", HudLook.Rimmed(new(34), path, 3.4f, Color.White)).Pinned(edge, 34, 34);

    private static SceneObject Reticle(SceneObject panel, string name)
    {
        var reticle = panel.AddRect(name).Inactive();
        reticle.Plate("Dot", HudLook.Stroke).Pinned(Anchor.Center, Thickness, Thickness);
        return reticle;
    }

    private static RectTransform Arm(SceneObject cross, Vector2 innerEnd)
    {
        var (width, height) = innerEnd.X == 0.5f ? (Thickness, ArmLength) : (ArmLength, Thickness);
        var arm = cross.Plate("Arm", HudLook.Stroke).Pinned(Anchor.Center, width, height).RectTransform;
        arm.Pivot = innerEnd;
        return arm;
    }

    private static Image Mark(SceneObject marks, string name, int inner, int outer, float width, Color color)
    {
        var strokes =
            from x in (int[])[-1, 1]
            from y in (int[])[-1, 1]
            select $"M{48 + x * inner} {48 + y * inner}L{48 + x * outer} {48 + y * outer}";
        return marks.Plate(name, HudLook.Rimmed(new(96), string.Concat(strokes), width, color));
    }
}
