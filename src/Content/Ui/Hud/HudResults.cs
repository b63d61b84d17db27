using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Match;

namespace Content.Ui;

/// <summary>Victory, defeat or a draw.</summary>
internal static class HudResults
{
    private const int Bars = 12;
    private static readonly Shape Steel = new() { Fill = Brush.Horizontal(Color.Hex(0x4A5566), Color.Hex(0x0D131C)) };

    private static readonly Shape Rail = new() { Fill = Brush.Vertical(Color.Hex(0x4A5566), Color.Hex(0x0D131C)) };

    public static void AddTo(HudFrame hud)
    {
        var root = hud.Overlays.AddRect("Results");
        var panel = root.AddRect("Shown").Inactive();
        var background = panel
            .Plate("Background", Plates.Rounded, UiColors.Night.WithAlpha(0.6f))
            .Covering(-8)
            .SceneObject;
        var siren = panel
            .AddRect("Siren")
            .Add(
                new Image
                {
                    Sprite = new Vignette { Start = 0.3f },
                    Enabled = false,
                }
            );
        var bars = JailBars(panel);
        var (rain, explosion) = (
            Cash(panel, 36, new() { _seconds = 5 }),
            Cash(panel, 28, new() { _bursts = true, _seconds = 1.8f })
        );

        var band = panel
            .Plate("Backdrop", new Shape(), UiColors.Night.WithAlpha(0.92f))
            .Spanning(Anchor.Left, Anchor.Right, new Insets(0, -190, 0, -30))
            .SceneObject;
        var upper = band.Plate("Line", Plates.GlowingLine)
            .Spanning(Anchor.TopLeft, Anchor.TopRight, new Insets(0, 0, 0, -3));
        var lower = band.Plate("Line", Plates.GlowingLine)
            .Spanning(Anchor.BottomLeft, Anchor.BottomRight, new Insets(0, -3, 0, 0));
        var caption = panel
            .Label(default, TextStyle.Poster with { Size = 160, Spacing = 0.04f })
            .Pinned(Anchor.Center, 1300, 200, 0, 80)
            .Aligned(Anchor.Center);
        var scores = panel.Row(Space.Apart).Named("Scores").Pinned(Anchor.Center, 0, 110, 0, -120).Inactive();
        AddWinner(panel, hud.Manager);
        var onward = panel.Column().Named("Onward").Pinned(Anchor.Bottom, 360, 0, 0, 130).Entering().Inactive();
        root.Add(
            new MatchEndResultsScreenPresenter
            {
                _hudManager = hud.Manager,
                _resultsPanel = panel,
                _backgroundPanel = background.Add<CanvasGroup>(),
                _winStatusText = caption,
                _winStatusBackdrop = band.RectTransform,
                _tintedParts = [upper, lower, caption.Text],
                _pvpScores = scores.Add(new CanvasGroup { Alpha = 0 }),
                _friendlyScoreText = scores.Points(UiColors.Accent, 80),
                _enemyScoreText = scores.Points(UiColors.Danger, 80),
                _jailBars = bars,
                _cashRain = rain,
                _cashExplosion = explosion,
                _policeSiren = siren,
                _continueButton = onward.PrimaryButton("CONTINUE", Icons.Forward).Default(),
            }
        );
    }

    private static void AddWinner(SceneObject panel, HUDManager manager)
    {
        var banner = panel
            .Row()
            .Named("Winner")
            .Padded(new Insets(40, 0))
            .Pinned(Anchor.Center, 0, 64, 0, 250)
            .Inactive();
        banner.Add(
            new ScorescreenView
            {
                _background = banner.Add(
                    new Image { Sprite = Plates.Rounded, Color = UiColors.Night.WithAlpha(0.92f) }
                ),
                _text = banner.Label(default, TextStyle.Heading),
                _teamsDescriptionAsset = Matches.TeamDescriptions.Asset.Value,
                _textCrossFadeTime = 1,
            }
        );
        manager._hudElementStates.Add(
            banner,
            new()
            {
                _states =
                {
                    [MatchModeCategory.DeathMatch] = true,
                    [MatchModeCategory.TeamDeathMatch] = true,
                    [MatchModeCategory.CashGrab] = true,
                },
            }
        );
    }

    private static CanvasGroup JailBars(SceneObject panel)
    {
        var cell = panel.AddRect("Cell");
        cell.RectTransform.AnchoredPosition = -MatchEndResultsScreenPresenter.JailBarsShut;
        var bars = cell.AddRect("JailBars");
        for (var bar = 0; bar < Bars; bar++)
        {
            var across = (bar + 0.5f) / Bars;
            bars.Plate("Bar", Steel).Spanning(new(across, 0), new(across, 1), new Insets(-14, 0));
        }

        foreach (var height in new[] { 0.06f, 0.92f })
        {
            bars.Plate("Rail", Rail).Spanning(new(0, height), new(1, height), new Insets(0, -20));
        }

        bars.RectTransform.AnchoredPosition = new(0, 1130);
        return bars.Add(new CanvasGroup { Alpha = 0 });
    }

    private static SceneObject Cash(SceneObject panel, int notes, CashShower shower)
    {
        var area = panel.AddRect("Cash").Inactive();
        for (var note = 0; note < notes; note++)
        {
            area.Icon(Icons.Cash, 44 + note % 4 * 12, note % 3 == 0 ? UiColors.Gold : UiColors.Good);
        }

        return area.Add(shower).SceneObject;
    }
}
