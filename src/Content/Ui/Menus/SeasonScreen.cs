/*
 * Builds the season page out of scene objects and hands the parts that change to presenters, with
 * the pass track as their source. Build lays out the header row first, then the reward in view
 * with the purchase buttons in its sheet, then the current level above the lane names and the
 * levels. Season, SayWhenOver and Purchases each add a ProgressionTrackPresenter of their own and
 * fill in just the fields for their part.
 */
using BackendData;
using Content.Baking;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Utils;

namespace Content.Ui;

/// <summary>The season’s track with its rewards.</summary>
[Package("MainMenus")]
internal static class SeasonScreen
{
    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("TesselPassRewards", MenuBackgrounds.Blurred, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        Season(hub.Body.TrackTabs("PAGE_SEASON").Row(Space.Near).Named("Season"));
        var columns = hub.Body.Columns();
        Purchases(columns.RewardInView().Buttons);
        var right = columns.Column(Space.Near).Grow();
        SayWhenOver(right.CurrentLevel());
        var lanes = right.Columns();
        var names = lanes.Column(10).Named("Lanes").Wide(130, small: 90).Padded(new Insets(0, 0, 0, 20));
        names.Gap(44);
        Lane(names, "LANE_ALL", UiColors.Info);
        PaidLane(names, "LANE_PASS", tier: 1);
        PaidLane(names, "LANE_PASS_PLUS", tier: 2);
        lanes.Levels(TrackParts.SeasonLevel);
        // Carries the same text that Screen is registered under, so a rename has to touch both.
        columns.Add(new RefreshProgressionTrackOnEnable { NodeName = "TesselPassRewards" });
        columns.Add<ViewGrandestReward>();
        // The header row lies outside these columns, which is why Season makes this call for
        // itself as well.
        columns.OfTrack(Tracks.Pass.Id);
        hub.Hints.BackHint().LeadingBack();
    }

    /// <summary>Which season it is, what it brings, and in its last weeks how long it still lasts.</summary>
    private static void Season(SceneObject row)
    {
        row.TrackIcon(30);
        var title = row.Label(default, TextStyle.Subheading).Colored(UiColors.Gold);
        var end = row.Row(8).Named("End");
        end.Icon(Icons.Clock, 20, UiColors.Faint);
        // Stands inside End, the row that _endsSoon switches below, so the icon and the time come
        // and go together.
        var clock = SafeParts.Clock(end, 20);
        var words = row.Column(0).Named("Words").OnlyLarge();
        words.Ensure<LayoutElement>().Width = new(Flexible: 0);
        // The key is made from the track's id, so a new id needs a text under that id plus
        // _DESCRIPTION.
        words.Label($"{Tracks.Pass.Id.Value}_DESCRIPTION", TextStyle.Small);
        words.Label("TESSEL_PASS_DESC", TextStyle.Small);
        row.Add(
            new ProgressionTrackPresenter
            {
                _seasonNumber = title,
                _seasonEnd = clock,
                _endsSoon = row.Add(new BoolActivateSceneObjectPresenter { _trueParent = end }),
            }
        );
        row.OfTrack(Tracks.Pass.Id);
    }

    private static void SayWhenOver(SceneObject row)
    {
        var over = row.Label("SEASON_OVER", TextStyle.Lead).Colored(UiColors.Gold).SceneObject;
        // Ended is the one state that is given an object, so the label is all that this presenter
        // has to switch.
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

    /// <summary>Quieter than claiming: what gold can do here until the season ends.</summary>
    private static void Purchases(SceneObject sheet)
    {
        var buttons = sheet.Column(Space.Near).Named("Purchases");
        // Both presenters sit on the sheet and not on the column they switch, so hiding the
        // buttons does not take the switch away with them.
        sheet.Add(
            new ProgressionTrackPresenter
            {
                _isOpen = sheet.Add(new BoolActivateSceneObjectPresenter { _trueParent = buttons }),
            }
        );
        var pass = buttons.Button("PASS_GET", Icons.Ticket);
        pass.SceneObject.Add(new OpenTesselPassBenefitsPopup { _text = pass._text });
        var skip = buttons.PricedAction("SKIP_BUTTON", isPrimary: false);
        // The skip area is the button itself, so the pass button beside it stays out of this
        // presenter's reach.
        buttons.Add(
            new ProgressionTrackSkipLevelPresenter
            {
                _purchaseButton = skip,
                _skipArea = skip.SceneObject,
                _showSkipConfirmation = true,
            }
        );
    }

    /// <summary>
    /// Returns the column so that PaidLane can put a price under the name; the free lane ignores
    /// the result.
    /// </summary>
    private static SceneObject Lane(SceneObject names, string key, Color color)
    {
        var lane = names.Column(8).GrowTall().Aligned(Anchor.Left);
        lane.Label(key, TextStyle.Subheading with { Size = 25, Color = color });
        return lane;
    }

    private static void PaidLane(SceneObject names, string key, int tier)
    {
        var lane = Lane(names, key, UiColors.Gold);
        lane.Add(
            new TierPricePresenter
            {
                _tier = tier,
                _price = lane.Money(CurrencyCode.GO, TextStyle.Number with { Size = 21 }),
            }
        );
    }
}
