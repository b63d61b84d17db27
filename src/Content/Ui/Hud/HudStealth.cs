/*
 * Builds three stealth displays: a marker that is baked as an entry of its own, an arc beside the
 * middle of the screen, and a ring with a key for putting on the mask. AddTo puts the last two
 * into the HUD and hands their parts to its presenter and manager. It has to run before
 * HudTouch.AddButtons and HudTouch.NameElements, which look up the mask element that is made here.
 * The pictures are not image files but vector paths, put together by Glyph and Arc.
 */
using Content.Baking;
using Content.Heist;
using Content.Sounds;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>What tells a player how near he is to being found out, and what he can do about it.</summary>
[Package("Markers")]
internal static class HudStealth
{
    /// <summary>
    /// In the units of GaugeSize. The arc's circle has its centre on the middle of the screen, so
    /// this is also how far to the right of it the gauge appears.
    /// </summary>
    private const float GaugeRadius = 170;

    /// <summary>Of the arc's line from the left of its picture, at its middle.</summary>
    private const float GaugeMiddle = 42;
    /// <summary>
    /// Width and height of the round button, and the height of the row that holds it.
    /// </summary>
    private const float RingSize = 62;

    /// <summary>
    /// Has to hold the whole arc. At 36 degrees its ends lie 170 * sin 36 = 99.9 above and below
    /// the middle at 108, which leaves about 8 at each end for the thickness of the line.
    /// </summary>
    private static readonly Vector2 GaugeSize = new(50, 216);
    private static readonly Color Unfilled = Color.Hex(0x9AA6B4, 0.75f);

    /// <summary>
    /// The second path is a stroke only 0.1 long, so its width alone makes it the dot under the
    /// hook.
    /// </summary>
    private static VectorSprite Questioning { get; } =
        Glyph("M16 18a8.6 8.6 0 1 1 13 7.4c-3.3 2-4.6 3.4-4.6 7", 6.4f, "M24.4 41.5v.1", 7.6f);

    private static VectorSprite Investigating { get; } =
        Glyph("M5 25c9-15 29-15 38 0-9 15-29 15-38 0z", 4.6f, "M24 25v.1", 11);

    private static VectorSprite Alarmed { get; } = Glyph("M24 9v20", 8, "M24 41v.1", 8.4f);

    private static VectorSprite Calling { get; } =
        Glyph(
            "M13 11c-2 14 10 26 24 24l1-6.5-7-3-3.5 3c-3.5-1.5-6.5-4.5-8-8l3-3.5-3-7z",
            3.4f,
            "M28 14a8 8 0 0 1 6 6M29 6.5a15 15 0 0 1 12.500 12.500",
            3.8f
        );

    /// <summary>Hung over the head of a guard or a civilian.</summary>
    public static Entry<SceneObject> Alertness { get; } =
        new(() =>
        {
            var root = HudLook.Tracked("AlertnessMarker", 54);
            root.Add(
                new ScreenTracker
                {
                    _clampToScreen = true,
                    _clampCircleRadius = 780,
                    _minScaleFactor = 0.7f,
                }
            );
            root.Add<CanvasGroup>();
            root.Plate("Shade", Plates.Halo, UiColors.Night.WithAlpha(0.7f)).Covering(-26);
            // Background and fill start with the same sprite and cover the same place, so the gold
            // one seems to fill the grey one. A sprite changed on only one of them would break
            // that.
            var background = root.Plate("Background", Questioning, Unfilled);
            var fill = root.Plate("Fill", Questioning, UiColors.Gold);
            fill.FillMethod = FillMethod.Vertical;
            root.Add(
                new StealthAlertnessMarker
                {
                    _backgroundImage = background,
                    _fillImage = fill,
                    _hudMarkerArrow = HudMarkers.AddArrow(root, Color.White),
                    _questioningSprite = Questioning,
                    _investigatingSprite = Investigating,
                    _alertSprite = Alarmed,
                    _alertingOthersSprite = Calling,
                    _doubtColor = UiColors.Gold,
                    _alertColor = UiColors.Danger,
                }
            );
            return root;
        });

    public static void AddTo(HudFrame hud)
    {
        // AddGauge returns only the view. It sets the manager's panel itself.
        hud.Presenter._stealthIndicatorView = AddGauge(hud);
        AddMaskPrompt(hud.Element(hud.Manager._maskEquipButton, nameof(HUDLayout.MaskEquipButton)));
    }

    private static StealthIndicatorView AddGauge(HudFrame hud)
    {
        // The view sits on this outer object and gets the inner "Gauge" as its panel, so the panel
        // can be changed without touching the object that the view runs on.
        var place = hud.Manager._stealthIndicatorPanel = hud.Screen.AddRect("Stealth");

        // Under banners and prompts, whose words it would cross.
        place.SiblingIndex = 0;
        var panel = place.AddRect("Gauge");
        // Puts the pivot on the centre of the arc's circle, which is outside the picture: (42 -
        // 170) / 50 = -2.56 widths, or 128 to the left of its left edge. The line's middle then
        // lies 128 + 42 = 170 to the right of the screen's centre.
        panel.RectTransform.Pin(Anchor.Center, GaugeSize).Pivot = new((GaugeMiddle - GaugeRadius) / GaugeSize.X, 0.5f);
        var background = panel.Plate("Background", Arc(-1, 1), Unfilled.WithAlpha(0.4f));
        var top = panel.Plate("Top", Arc(0, 1), UiColors.Gold);
        var bottom = panel.Plate("Bottom", Arc(-1, 0), UiColors.Gold);
        // Arc gives each half a picture of half the height, 108 of 216, so each filler must be
        // anchored to just its own half of the panel or it would be stretched off the background.
        // The lower one fills in reverse, from its top edge down.
        foreach (var (filler, isTop) in new[] { (top, true), (bottom, false) })
        {
            // Each is half of the arc, which grows from its middle.
            filler.RectTransform.AnchorMin = new(0, isTop ? 0.5f : 0);
            filler.RectTransform.AnchorMax = new(1, isTop ? 1 : 0.5f);
            (filler.FillMethod, filler.IsFillReversed) = (FillMethod.Vertical, !isTop);
        }

        return place.Add(
            new StealthIndicatorView
            {
                _audioSourceTemplate = Emitters.Own.Value,
                _soundBankAsset = CueSounds.SuspicionGauge.Value,
                _stealthPanel = panel.RectTransform,
                _imageBackground = background,
                _imageFillerTop = top,
                _imageFillerBottom = bottom,
            }
        );
    }

    /// <summary>The part of the gauge's arc between two heights, from -1 at its lower end to 1 at its upper.</summary>
    private static VectorSprite Arc(int from, int to)
    {
        // Degrees from the middle of the arc to either end. A whole arc spans 72.
        const float HalfAngle = 36;
        var (low, high) = (Point(from), Point(to));
        // A picture is only as tall as its share: Arc(-1, 1) gets 216, and each half gets 108.
        var grid = GaugeSize with { Y = GaugeSize.Y * (to - from) / 2 };
        // How far the part begins below the top of the whole arc. For Arc(-1, 0) it is 108, which
        // moves its upper point from y 108 to 0 and its lower one from 207.9 to 99.9. For a part
        // that reaches the top it is 0.
        var top = GaugeSize.Y / 2 * (1 - to);
        // The path runs from the upper point to the lower one, and the sweep flag of 1 makes it
        // bulge to the right. Invariant formatting keeps a decimal point in every culture; a
        // decimal comma would be read as a separator between numbers.
        return HudLook.Rimmed(
            grid,
            FormattableString.Invariant(
                $"M{high.X} {high.Y - top}A{GaugeRadius} {GaugeRadius} 0 0 1 {low.X} {low.Y - top}"
            ),
            7,
            Color.White
        );

        // Turns a height into a point of the whole picture, where y grows downwards. Height 0
        // gives (42, 108), and height 1 gives about (9.5, 8.1).
        static Vector2 Point(int height)
        {
            var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(HalfAngle * height));
            return new(GaugeMiddle - GaugeRadius * (1 - cosine), GaugeSize.Y / 2 - GaugeRadius * sine);
        }
    }

    private static void AddMaskPrompt(SceneObject element)
    {
        // Starts hidden. The presenter sits on the element around it, so it can show the row while
        // the row itself is inactive.
        var reminder = element.Row(Space.Apart).Named("Mask").Pinned(Anchor.Center, 0, RingSize).Inactive();
        reminder.Plate("Shade", Plates.Halo, UiColors.Night.WithAlpha(0.7f)).Covering(new Insets(-90, -40));
        var button = reminder.AddRect("Button").Sized(RingSize, RingSize);
        var cap = button.Add(
            new KeyCap
            {
                Enabled = false,
                _plate = button.Plate("Disc", InteractionPrompt.Disc),
                _text = button.Words("", TextStyle.Number with { Size = 25 }).Covering(8).Aligned(Anchor.Center),
                _keyShape = InteractionPrompt.Disc,
                _buttonShape = InteractionPrompt.Disc,
            }
        );
        // Lets a long key name shrink from 25 to no less than 11 to fit the disc.
        cap._text.MinFontSize = 11;
        button.Add(new ActionKeyCap { _cap = cap, _action = InputActionId.Action.MaskEquip });
        // Added before the progress ring, which has the same shape and must be drawn over it.
        var track = button.Plate("Track", InteractionPrompt.Ring, Color.Hex(0x3A4757));
        var progress = button.Plate("Progress", InteractionPrompt.Ring, UiColors.Accent);
        progress.FillMethod = FillMethod.Radial;
        reminder.Icon(Icons.Mask, 34, UiColors.Accent);
        var hint = reminder.Label("HOLD_FOR_MASK", TextStyle.Lead with { Size = 26 });
        var masking = reminder.Label("INTERACT_MASK", TextStyle.Lead with { Size = 26 });
        hint.Text.OverScene();
        masking.Text.OverScene();
        var presenter = element.Add(
            new MaskEquipPresenter
            {
                _reminder = reminder,
                _reminderText = hint,
                _maskEquipText = masking,
                _radialProgressBarImage = progress,
                _radialProgressBarBackgroundImage = track,
            }
        );
        // Empties the ring from the start. It comes after the presenter has been given its images,
        // since it works on them.
        presenter.UpdateProgressBar(0);
    }

    /// <summary>
    /// Draws two strokes on a 48 by 48 grid, each with a dark rim. The rim is the same path 4
    /// wider, so it shows 2 on either side: a line of 6.4 lies on one of 10.4. Both rims come
    /// first, or the rim of the detail would cut into the white line.
    /// </summary>
    private static VectorSprite Glyph(string line, float width, string detail, float detailWidth)
    {
        var rim = Color.Black.WithAlpha(0.55f);
        return new()
        {
            Grid = new(48),
            Paths =
            [
                new(line, width + 4) { Color = rim },
                new(detail, detailWidth + 4) { Color = rim },
                new(line, width) { Color = Color.White },
                new(detail, detailWidth) { Color = Color.White },
            ],
        };
    }
}
