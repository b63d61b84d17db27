/*
 * Builds the page for a single progression track, with a heading row above two columns, the reward
 * in view on the left and the current level with the row of levels on the right.
 */
using BackendData;
using Content.Baking;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Progression;

namespace Content.Ui;

/// <summary>The track of the player’s level.</summary>
[Package("MainMenus")]
internal static class ReputationScreen
{
    public static Entry<UiView> Screen { get; } =
        MenuGraph.Screen("XpProgressionTrack", MenuBackgrounds.Blurred, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        var heading = hub.Body.TrackTabs("PAGE_REPUTATION").Row(Space.Near).Named("Reputation");
        heading.TrackIcon(30);
        heading.Label($"{Tracks.Reputation.Id.Value}_DESCRIPTION", TextStyle.Small);
        // The heading lies outside the columns, so it is tied to the track by its own call; the
        // columns get theirs below.
        heading.OnlyLarge().OfTrack(Tracks.Reputation.Id);
        var columns = hub.Body.Columns();
        columns.RewardInView();
        var right = columns.Column(Space.Near).Grow();
        right.CurrentLevel();
        right.Columns().Levels(TrackParts.ReputationLevel);
        // NodeName repeats the name given to MenuGraph.Screen, so rename both together.
        columns.Add(new RefreshProgressionTrackOnEnable { NodeName = "XpProgressionTrack" });
        columns.Add<ViewGrandestReward>();
        columns.OfTrack(Tracks.Reputation.Id);
        hub.Hints.BackHint().LeadingBack();
    }
}
