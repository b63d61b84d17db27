using BackendData;
using Content.Baking;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The season’s track with its rewards.</summary>
[Package("MainMenus")]
internal static class SeasonScreen
{
    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("TesselPassRewards", MenuBackgrounds.Blurred, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        hub.Body.TrackTabs("PAGE_SEASON");
        var columns = hub.Body.Columns();
        Purchases(columns.RewardInView().Buttons);
        var right = columns.Column(Space.Near).Grow();
        SayWhenOver(right.CurrentLevel());
        var lanes = right.Columns();
        var names = lanes.Column(10).Named("Lanes").Wide(130, small: 90).Padded(new Insets(0, 0, 0, 20));
        names.Gap(44);
        Lane(names, "LANE_ALL", UiColors.Info);
        Lane(names, "LANE_PASS", UiColors.Gold);
        Lane(names, "LANE_PASS_PLUS", UiColors.Gold);
        lanes.Levels(TrackParts.SeasonLevel);
        columns.Add(new RefreshProgressionTrackOnEnable { NodeName = "TesselPassRewards" });
        columns.Add<ViewGrandestReward>();
        columns.OfTrack(Tracks.Pass.Id);
        hub.Hints.BackHint().LeadingBack();
    }

    private static void SayWhenOver(SceneObject row)
    {
        var over = row.Label("SEASON_OVER", TextStyle.Lead).Colored(UiColors.Gold).SceneObject;
        row.Add(
            new ProgressionTrackPresenter
            {
                _state = row.Add(
                    new ProgressionTrackStatePresenter
                    {
                        _stateParents = new() { [ProgressionTrackState.Ended] = over },
                    }
                ),
            }
        );
    }

    /// <summary>Quieter than claiming: what gold can do here.</summary>
    private static void Purchases(SceneObject buttons)
    {
        buttons.Button("PASS_GET", Icons.Ticket).SceneObject.Add<OpenTesselPassBenefitsPopup>();
        var skip = buttons.PricedAction("SKIP_BUTTON", isPrimary: false);
        buttons.Add(
            new ProgressionTrackSkipLevelPresenter
            {
                _purchaseButton = skip,
                _skipArea = skip.SceneObject,
                _showSkipConfirmation = true,
            }
        );
    }

    private static void Lane(SceneObject names, string key, Color color) =>
        names
            .Column(8)
            .GrowTall()
            .Aligned(Anchor.Left)
            .Label(key, TextStyle.Subheading with { Size = 25, Color = color });
}
