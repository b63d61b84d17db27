/*
 * Builds the feedback on damage: numbers that pop up, a tint of the screen's rim, a bloody
 * vignette and arcs that show where a hit came from. Popup, Tint and Indicator are templates, and
 * AddTo hands each to a view with a parent object of its own, under a common root. The views are
 * stored in the HUD presenter, which must therefore exist before AddTo is called.
 */
using Content.Baking;
using Engine.Mathematics;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>What tells of damage. All of it keeps the middle of the screen free.</summary>
[Package("Match")]
internal static class HudDamage
{
    /// <summary>
    /// Distance from the pivot to the middle of the arc, in the same units as IndicatorSize.
    /// </summary>
    private const float IndicatorRadius = 220;
    private static readonly Vector2 IndicatorSize = new(56, 190);
    /// <summary>
    /// Starts at 0.42 so that the tint gathers toward the edges.
    /// </summary>
    private static readonly Vignette Rim = new() { Start = 0.42f };

    public static Entry<DamagePopup> Popup { get; } =
        new(() =>
        {
            var root = HudLook.Tracked("DamagePopup", 10);
            // Both adjustments by distance from the camera are turned off, so near and far hits
            // give numbers of the same size.
            root.Add(
                new ScreenTracker
                {
                    _setLayerAccordingToDistanceFromCamera = false,
                    _setScaleAccordingToDistanceFromCamera = false,
                }
            );
            return root.Add(
                new DamagePopup
                {
                    _damageText = root.Words("", HudLook.Figures(34))
                        .OverScene(HudLook.Outlined)
                        .Pinned(Anchor.Center, 90, 36)
                        .Aligned(Anchor.Center),
                    _criticalDamageColor = UiColors.Gold,
                    _armourDamageColor = Color.Hex(0x8CC4FF),
                    _healthDamageColor = UiColors.Text,
                    _tweenAlphaFadeTime = 0.8f,
                    _tweenXOffsetPosition = 110,
                    _tweenXOffsetTime = 0.5f,
                    _tweenYOffsetPosition = 140,
                    _tweenYOffsetTime = 0.4f,
                }
            );
        });

    /// <summary>
    /// Armour, health and large health hits differ in colour or strength: the last two share one
    /// red, at alpha 0.42 and 0.75.
    /// </summary>
    public static Entry<DamageTint> Tint { get; } =
        new(() =>
            Containers
                .Loose()
                .Plate("DamageTint", Rim)
                .Detached()
                .SceneObject.Add(
                    new DamageTint
                    {
                        _armourHitColor = Color.Hex(0xA9CFFF, 0.3f),
                        _healthHitColor = Color.Hex(0xE0201A, 0.42f),
                        _largeHealthHitColor = Color.Hex(0xE0201A, 0.75f),
                    }
                )
        );

    /// <summary>No larger than its arc, which turns about a pivot far outside: only what it covers is repainted.</summary>
    public static Entry<Image> Indicator { get; } =
        new(() =>
        {
            // Drawn on a grid of 56 by 190, with its point at (52, 95), halfway down and facing
            // away from the pivot. The path is used twice, as a dark stroke of 6 and as the red
            // fill, so that the arc stands out on bright scenes.
            const string Arc = "M8 6Q46 95 8 184Q36 140 38 107L52 95L38 83Q36 50 8 6z";
            var sprite = new VectorSprite
            {
                Grid = IndicatorSize,
                Paths = [new(Arc, 6) { Color = Color.Hex(0x400404, 0.4f) }, new(Arc) { Color = Color.Hex(0xFF4238) }],
            };
            var arc = Containers.Loose().Plate("DamageIndicator", sprite).Detached();
            // The pivot is a fraction of the size: 0.5 - 220 / 56 is about -3.43, or 192 left of
            // the arc's edge and 220 from its middle. Turning the image thus carries it round a
            // circle of that radius, and without rotation it lies to the right.
            arc.RectTransform.Pin(Anchor.Center, IndicatorSize).Pivot = new(
                0.5f - IndicatorRadius / IndicatorSize.X,
                0.5f
            );
            return arc;
        });

    public static void AddTo(HudFrame hud)
    {
        var (root, presenter) = (hud.Screen.AddRect("Damage"), hud.Presenter);
        // The colour has alpha 0, so no blood is seen until the effect raises it.
        presenter._damageBleedEffect = root.Plate("Blood", new Vignette { Start = 0.5f }, Color.Hex(0x8E0B0B, 0))
            .SceneObject.Add<DamageBleedEffect>();
        presenter._damageTintView = root.AddRect("Tints").Add(new DamageTintView { _damageTintTemplate = Tint.Value });
        presenter._damagePopupsView = root.AddRect("Popups")
            .Add(new DamagePopupsView { _damagePopupTemplate = Popup.Value });
        // The fade falls slowly from 1 to 0.9 at 0.2, then quickly to 0 at 0.45.
        presenter._receivedDamageIndicatorsView = root.AddRect("Indicators")
            .Add(
                new ReceivedDamageIndicatorsView
                {
                    _indicatorTemplate = Indicator.Value,
                    _fadeCurve = Curve.Linear((0, 1), (0.2f, 0.9f), (0.45f, 0)),
                }
            );
    }
}
