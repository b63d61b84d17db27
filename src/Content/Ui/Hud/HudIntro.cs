/*
 * Builds the two overlays that come before a match. AddTo makes the countdown, then the intro,
 * both under the HUD's Overlays, so that they stay when its Screen is hidden. Each has a root,
 * which carries the presenter, and in it a cover, which starts inactive and holds what is seen.
 * The presenters get the cover's canvas group and the texts and images to fill. PlayerCard is the
 * template for the intro's two columns, and its face comes from Portrait, which other widgets can
 * use too.
 */
using Content.Baking;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The two screens before a match: the plan of the place with those who have come, and the countdown under it.</summary>
[Package("Match")]
internal static class HudIntro
{
    /// <summary>
    /// The text column and the waiting row both take their left edge from here, so that they stay
    /// in line.
    /// </summary>
    private static readonly Insets Margin = new(110, 0, 0, 0);

    private static readonly Shape Backdrop = new() { Fill = Brush.Vertical(UiColors.Slate, UiColors.Night) };

    /// <summary>
    /// Centred on 100, 100 of its grid: a rim of radius 97, a hundred fine ticks, ten heavier and
    /// longer ones over every tenth of them, and a ring of radius 64. Each circle is drawn as two
    /// half arcs, since an arc that ends where it starts draws nothing.
    /// </summary>
    private static readonly VectorSprite SafeDial = new()
    {
        Grid = new(200),
        Paths =
        [
            new("M3 100a97 97 0 1 0 194 0a97 97 0 1 0-194 0z", 1.6f),
            new(Ticks(100, 91, 85), 0.7f) { Color = Color.White.WithAlpha(0.6f) },
            new(Ticks(10, 91, 76), 2),
            new("M36 100a64 64 0 1 0 128 0a64 64 0 1 0-128 0z", 0.7f) { Color = Color.White.WithAlpha(0.5f) },
        ],
    };

    public static Entry<IntroScreenPlayerCard> PlayerCard { get; } =
        new(() =>
        {
            var row = Containers.Loose().Row(12).Named("Player").Padded(new Insets(8, 0, Space.Near, 0)).Tall(58);
            var portrait = row.Portrait(58);
            row.Add<SmartInjectionRoot>();
            // The card holds the plates of both sides, and its background starts without either,
            // because the template does not know whose card it will be.
            return row.Add(
                    new IntroScreenPlayerCard
                    {
                        _background = row.Add<Image>(),
                        _friendlyTeamBackgroundSprite = CardPlate(UiColors.Accent),
                        _enemyTeamBackgroundSprite = CardPlate(UiColors.Danger),
                        _portrait = portrait.Require<CharacterPresenter>(),
                        _playerName = row.Words("").Grow(),
                    }
                )
                .Detached();
        });

    public static void AddTo(HudFrame hud)
    {
        // Later siblings lie on top, so the intro covers the countdown if both are visible.
        AddCountdown(hud);
        AddIntro(hud.Overlays.AddRect("Intro"));
    }

    /// <summary>The face of a player, once his looks have loaded.</summary>
    public static SceneObject Portrait(this SceneObject row, float size)
    {
        var portrait = row.AddRect("Portrait").Sized(size, size);
        // Disabled at first, as an image without a sprite would show as a plain block.
        portrait.AddRect("Face").Add(new Image { Enabled = false }).SceneObject.Add<CharacterIconPresenter>();
        portrait.Add<CharacterIconAsyncPresenter>();
        portrait.Add<CharacterPresenter>();
        return portrait;
    }

    /// <summary>
    /// Path data for strokes between two radii around 100, 100, evenly spread over the full turn.
    /// Angles are in half turns: tick 25 of 100 gives 0.5, so sine 1 and cosine 0, and with radii
    /// 91 and 85 the stroke is "M191.00 100.00L185.00 100.00". The invariant culture keeps a
    /// decimal comma out of the path.
    /// </summary>
    private static string Ticks(int count, float from, float to) =>
        string.Concat(
            Enumerable
                .Range(0, count)
                .Select(tick => float.SinCosPi(2f * tick / count))
                .Select(way =>
                    FormattableString.Invariant(
                        $"M{100 + way.SinPi * from:F2} {100 + way.CosPi * from:F2}L{100 + way.SinPi * to:F2} {100 + way.CosPi * to:F2}"
                    )
                )
        );

    private static Shape CardPlate(Color side) =>
        new() { Corners = 5, Fill = Brush.Horizontal(side.WithAlpha(0.42f), side.WithAlpha(0.06f)) };

    private static void AddCountdown(HudFrame hud)
    {
        var root = hud.Overlays.AddRect("Countdown");
        var cover = root.Plate("Cover", Plates.Veil).SceneObject.Inactive();
        var texts = cover.AddRect("Texts");
        texts.Plate("Glow", Plates.Halo, UiColors.Accent.WithAlpha(0.14f)).Pinned(Anchor.Center, 900, 900);
        var dial = texts.Plate("Flare", SafeDial, UiColors.Accent).Pinned(Anchor.Center, 460, 460);
        texts.Icon(Icons.ChevronDown, 44, UiColors.Gold).Pinned(Anchor.Center, 44, 44, 0, 244);
        texts
            .Label("MATCH_STARTING_IN", TextStyle.Heading)
            .Pinned(Anchor.Center, 1200, 60, 0, 320)
            .Aligned(Anchor.Center);
        // It sits on the root, which stays active while the cover is hidden. The texts have a
        // canvas group of their own, starting at 0, so that activating the cover does not yet show
        // them.
        root.Add(
            new MatchStartCountdownScreenPresenter
            {
                _hudManager = hud.Manager,
                _backgroundPanel = cover.Add<CanvasGroup>(),
                _textPanel = texts.Add(new CanvasGroup { Alpha = 0 }),
                _numberText = texts
                    .Words("", HudLook.Figures(200))
                    .Pinned(Anchor.Center, 240, 240)
                    .Aligned(Anchor.Center),
                _flare = dial.RectTransform,
                _fadeOutSeconds = 0.5f,
            }
        );
    }

    private static void AddIntro(SceneObject root)
    {
        var cover = root.Plate("Cover", Backdrop).SceneObject.Inactive();
        cover.Plate("Glow", Plates.Halo, UiColors.Accent.WithAlpha(0.12f)).Pinned(Anchor.Right, 1400, 1400, 220);
        cover.Plate("Dial", SafeDial, UiColors.Accent.WithAlpha(0.07f)).Pinned(Anchor.Right, 1000, 1000, 20);
        // Has no sprite of its own; the presenter receives it as the map image. It spans the right
        // half, where the text column ends.
        var map = cover.Plate("Map", null).Spanning(Anchor.Bottom, Anchor.TopRight, new Insets(30, 130, 70, 130));
        map.PreserveAspect = true;
        var column = cover.Column(Space.Tight).Spanning(Anchor.BottomLeft, new Vector2(0.5f, 0.83f), Margin);
        var place = column.Label(default, TextStyle.Caption with { Size = 24, Color = UiColors.Accent });
        var title = column.Label(default, TextStyle.Poster with { SmallestShare = 0.45f });
        var description = column.Label(default, TextStyle.Body with { Size = 28 });
        column.Gap(Space.Wide);
        var sides = column.Row().Aligned(Anchor.TopLeft);
        // The presenter is not given this row, so it comes and goes with the cover.
        var waiting = cover.Row().Pinned(Anchor.BottomLeft, 800, 44, Margin.Left, 60);
        waiting.Spinner(40);
        waiting.Label("INTRO_WAITING", TextStyle.Small with { Size = 24 });
        root.Add(
            new IntroScreenPresenter
            {
                _root = cover.Add<CanvasGroup>(),
                _mapImage = map,
                _mapTitle = place,
                _matchTitle = title,
                _matchDescription = description,
                _playerCardTemplate = PlayerCard.Value,
                _leftColumn = sides.Column(8).Wide(390, small: 300).Transform,
                _rightColumn = sides.Column(8).Wide(390, small: 300).Transform,
                _fadeOutSeconds = 0.6f,
            }
        );
    }
}
