using Content.Baking;
using Engine.Injection;
using Engine.Input;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The clock between the two scores, and the screen of tables.</summary>
[Package("Match")]
internal static class HudScores
{
    public static Entry<TeamStatsPresenter> TeamPanel { get; } =
        new(() =>
        {
            var row = Containers.Loose().Row(10).Named("Team");
            row.Add<SmartInjectionRoot>();
            return row.Add(
                    new TeamStatsPresenter
                    {
                        _teamImage = row.Icon(Icons.Crew),
                        _teamNameText = row.Label(default, TextStyle.Small),
                        _ownTeamMark = row.Chip("SUMMARY_YOUR_CREW", UiColors.Accent).SceneObject,
                        _killsText = row.Words("", HudLook.Figures(42)),
                        _teamsDescriptionAsset = Matches.TeamDescriptions.Asset.Value,
                    }
                )
                .Detached();
        });

    public static void AddTo(HudFrame hud)
    {
        AddClock(
            hud.Element(hud.ModePanels, nameof(HUDLayout.ScoreboardPanel))
                .Column(Space.Tight)
                .Pinned(Anchor.Top, 560)
                .Aligned(Anchor.Top)
        );
        AddScreen(hud);
    }

    /// <summary>A side's points on a plate that is underlined in its colour.</summary>
    public static Text Points(this SceneObject row, Color color, float size)
    {
        var plate = row.Plate("Points", Plates.Rounded, UiColors.Night.WithAlpha(0.88f))
            .Sized(size * 2.9f, size * 1.35f)
            .SceneObject;
        plate
            .Plate("Line", Plates.GlowingLine, color)
            .Spanning(Anchor.BottomLeft, Anchor.BottomRight, new Insets(0, -3, 0, 0));
        return plate.Words("0", HudLook.Figures(size) with { Color = color }).Aligned(Anchor.Center);
    }

    private static void AddClock(SceneObject column)
    {
        var row = column.Row(Space.Tight).Named("Scores").Aligned(Anchor.Center).Tall(60);
        var own = row.Points(UiColors.Accent, 44);
        var clock = row.Plate("Clock", Plates.Rounded, UiColors.Night.WithAlpha(0.76f))
            .Sized(132, 60)
            .SceneObject.Inactive();
        var rival = row.Points(UiColors.Danger, 44);
        row.Add(
            new MatchScorePresenter
            {
                _ownText = own,
                _rivalText = rival,
                _sides = [own.SceneObject.Parent!.Inactive(), rival.SceneObject.Parent!.Inactive()],
            }
        );
        var overtime = column.Plate("Overtime", Plates.Danger).Sized(260, 32).SceneObject.Inactive();
        overtime
            .Label("OVERTIME", TextStyle.Caption with { Color = UiColors.Text })
            .Covering(new Insets(14, 0))
            .Aligned(Anchor.Center);
        row.Add(
            new MatchTimeRemainingView
            {
                _clock = clock,
                _timeText = clock.Words("", HudLook.Figures(40)).Aligned(Anchor.Center),
                _overtime = overtime,
                _warningColor = UiColors.Gold,
                _alertColor = UiColors.Danger,
            }
        );
    }

    private static void AddScreen(HudFrame hud)
    {
        var root = hud.Overlays.AddRect("ScoreScreen");
        var screen = root.AddRect("Shown").Inactive();

        // Whoever reads it may be shot at meanwhile, and still sees by whom.
        screen.Plate("Shade", null, UiColors.Night.WithAlpha(0.25f)).Covering().RaycastTarget = true;
        var panel = screen.Panel("Tables").Pinned(Anchor.Center, 1080);
        var heading = panel.Row(Space.Wide);
        var titles = heading.Column(0).Grow();
        root.Add(new HUDTeamPresenter { _teamStatsTemplate = TeamPanel.Value, _panels = heading.Row(Space.Wide) });
        panel.Scoreboards().SceneObject.Add(new ScoreboardFacadeScoreboardsBinder { _includeChildren = false });
        var footer = panel.Row(Space.Wide).Named("Footer");
        var close = footer.Hint("CLOSE", Key.Tab, GamepadButton.Back);
        footer.Spring();
        footer.Icon(Icons.Person, 26, UiColors.Accent);
        root.Add(
            new ScoreScreenPresenter
            {
                _closeButton = close,
                _ownStats = footer.Add(
                    new KillDeathStatsPresenter
                    {
                        _killsText = Figure(footer, "SCOREBOARD_HEADER_KILLS"),
                        _deathsText = Figure(footer, "SCOREBOARD_HEADER_DEATHS"),
                        _ratioText = Figure(footer, "KILL_DEATH_RATIO"),
                    }
                ),
                _canvasGroup = screen.Add(new CanvasGroup { Alpha = 0 }),
                _hudManager = hud.Manager,
                _title = titles.Label(default, TextStyle.Heading),
                _description = titles.Label(default, TextStyle.Small),
                _fadeInSeconds = 0.12f,
                _fadeOutSeconds = 0.12f,
            }
        );
    }

    private static Text Figure(SceneObject footer, LocalisationKey name)
    {
        var row = footer.Row(10);
        row.Label(name, TextStyle.Small);
        return row.Words("", HudLook.Figures(34));
    }
}
