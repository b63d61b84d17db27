using Content.Baking;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The two screens before a match: the plan of the place with those who have come, and the countdown under it.</summary>
[Package("Match")]
internal static class HudIntro
{
    private static readonly Shape Backdrop = new() { Fill = Brush.Vertical(UiColors.Slate, UiColors.Night) };

    public static Entry<IntroScreenPlayerCard> Card { get; } =
        new(() =>
        {
            var row = Containers.Loose().Row(14).Named("Player").Padded(new Insets(0, 0, Space.Near, 0));
            row.Add(new Image { Sprite = Plates.Rounded, Color = Color.White.WithAlpha(0.06f) });
            row.Add<SmartInjectionRoot>();
            return row.Add(
                    new IntroScreenPlayerCard
                    {
                        _sideMarks = [row.Plate("Side", Plates.Rounded).Sized(5, 64), row.Icon(Icons.Mask, 34)],
                        _playerName = row.Words("").Grow(),
                    }
                )
                .Detached();
        });

    public static void AddTo(HudFrame hud)
    {
        AddCountdown(hud);
        AddIntro(hud.Overlays.AddRect("Intro"));
    }

    private static void AddCountdown(HudFrame hud)
    {
        var root = hud.Overlays.AddRect("Countdown");
        var cover = root.Plate("Cover", Backdrop).SceneObject.Inactive();
        var texts = cover.AddRect("Texts");
        texts.Plate("Glow", Plates.Halo, UiColors.Accent.WithAlpha(0.14f)).Pinned(Anchor.Center, 900, 900);
        var dial = texts.Plate("Flare", Icons.Dial, UiColors.Accent.WithAlpha(0.5f)).Pinned(Anchor.Center, 440, 440);
        texts
            .Label("MATCH_STARTING_IN", TextStyle.Heading)
            .Pinned(Anchor.Center, 1200, 60, 0, 290)
            .Aligned(Anchor.Center);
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
        var map = cover.Plate("Map", null).Spanning(Anchor.Bottom, Anchor.TopRight, new Insets(60, 130, 110, 130));
        map.PreserveAspect = true;
        var column = cover.Column(Space.Tight).Pinned(Anchor.TopLeft, 800, 0, 130, -190);
        var place = column.Label(default, TextStyle.Caption with { Size = 24, Color = UiColors.Accent });
        var title = column.Label(default, TextStyle.Poster);
        var description = column.Label(default, TextStyle.Body with { Size = 28 });
        column.Gap(Space.Wide);
        var cards = column.Grid(380, 64, 12);
        var waiting = cover.Row().Pinned(Anchor.BottomLeft, 800, 44, 130, 110);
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
                _cards = cards.Add(
                    new IntroScreenPlayerCards
                    {
                        _subPresenterTemplate = Card.Value,
                        _subPresenterParent = cards.Transform,
                    }
                ),
                _fadeOutSeconds = 0.6f,
            }
        );
    }
}
