/*
 * Builds the side job page and the screen that follows a match, both from the same card. BuildPage
 * calls Track once for each of two progression tracks, and Track hands its collection presenters
 * the Group and LockedGroup templates together with the place where the copies go. Each group in
 * turn lists its jobs through Jobs with SideJobCard, while BuildProgress passes
 * AdvancedSideJobCard to the same method. The templates are detached objects reached through
 * Value, and what they show comes from the presenters whose fields are filled in here.
 */
using Content.Baking;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.SideJobs;

namespace Content.Ui;

/// <summary>Small aims that pay by themselves: the page that lists them, and the screen that shows what a match added.</summary>
[Package("MainMenus")]
internal static class SideJobScreens
{
    private const float CardHeight = 170;

    /// <summary>
    /// Static initialisers run from top to bottom, so the templates further down are not set yet at
    /// this point. That does no harm as long as they are read inside the Build methods and not
    /// here.
    /// </summary>
    public static Entry<UiView> Page { get; } = MenuGraph.Screen("SideJobs", MenuBackgrounds.Blurred, BuildPage);

    public static Entry<UiView> Progress { get; } =
        MenuGraph.Screen("SideJobProgress", MenuBackgrounds.Blurred, BuildProgress);

    /// <summary>
    /// For the page, where a job the player has not seen yet needs a mark to stand out.
    /// </summary>
    private static Entry<InventoryInstancePresenter> SideJobCard { get; } = new(() => Card(showsNews: true));

    /// <summary>After a match, where all that is shown is news.</summary>
    private static Entry<InventoryInstancePresenter> AdvancedSideJobCard { get; } = new(() => Card(showsNews: false));

    /// <summary>
    /// Siblings are drawn in the order they are added, and this method relies on it: the green Done
    /// plate goes in before the words and lies behind them, the dark Expired plate goes in after
    /// them and covers them. Keep that order when adding parts.
    /// </summary>
    private static InventoryInstancePresenter Card(bool showsNews)
    {
        var card = Containers
            .Loose()
            .Column(12)
            .Named("SideJob")
            .Padded(new Insets(22, 18))
            .Tall(CardHeight, small: 166);
        card.Add(new Image { Sprite = Plates.Card });
        var done = card.Plate("Done", Plates.FadeUp, UiColors.Good.WithAlpha(0.24f)).Covering(2).SceneObject;
        var head = card.Row(16).GrowTall();
        var icon = head.Icon(Icons.Star, 40, UiColors.Muted);
        // A child of the Done plate, so the tick needs no switch of its own.
        done.Icon(Icons.Check, 24, UiColors.Good).Pinned(Anchor.TopLeft, 24, 24, 6, -6);
        var words = head.Label(default, TextStyle.Lead.OnTile).Grow();
        var reward = head.Money();
        var foot = card.Row(14).Tall(26);
        // Initialisers run in the order they are written, so the bar is added first and the number
        // stands after it in the row.
        card.Add(
            new TrackerComponentPresenter
            {
                _progressSlider = foot.Bar(height: 9).Grow(),
                _progressText = foot.Label(default, TextStyle.Number with { Size = 19, Color = UiColors.Muted }),
            }
        );
        var expired = card.Plate("Expired", Plates.Rounded, UiColors.Night.WithAlpha(0.9f)).Covering(2).SceneObject;
        expired.Label("SIDE_JOB_REPLACED", TextStyle.Small).Aligned(Anchor.Center).Covering();
        // There are two tables of icons, one by category and one by a job's own name: Crew has the
        // heart, while Crew_Doors has the key. The names are plain strings that the compiler
        // cannot check, so a renamed job has to be renamed here too. Complete and Expired are the
        // only states with an object; a job in another state has neither plate to show. Without
        // news the card still gets a NotificationPipPresenter, only without the mark, so the field
        // is filled either way.
        card.Add(
            new SideJobComponentPresenter
            {
                _descriptionText = words,
                _currencyGroupPresenter = reward,
                _iconImage = icon,
                _iconDictionary = new()
                {
                    [SideJobCategory.Kills] = Icons.Skull,
                    [SideJobCategory.Loot] = Icons.Bag,
                    [SideJobCategory.Crew] = Icons.Heart,
                    [SideJobCategory.Match] = Icons.Trophy,
                    [SideJobCategory.Weapon] = Icons.Rifle,
                    [SideJobCategory.Character] = Icons.Bolt,
                    [SideJobCategory.Throwable] = Icons.Grenade,
                },
                _ownIcons = new()
                {
                    ["Crew_Doors"] = Icons.Key,
                    ["Crew_Spot"] = Icons.Eye,
                    ["Crew_Heads"] = Icons.Crosshair,
                    ["Crew_Sidearm"] = Icons.Pistol,
                    ["Season_Hits"] = Icons.Crosshair,
                    ["Season_Rivals"] = Icons.Crew,
                    ["Season_Tavrin"] = Icons.Mask,
                    ["Till_Hard"] = Icons.Skull,
                    ["Till_WestEnd"] = Icons.Pin,
                    ["Till_Trust"] = Icons.Bank,
                },
                _notificationPipPresenter = showsNews ? card.NewMark() : card.Add<NotificationPipPresenter>(),
                _statePresenter = card.Add(
                    new SideJobStatePresenter
                    {
                        _stateParents = new() { [SideJobState.Complete] = done, [SideJobState.Expired] = expired },
                    }
                ),
            }
        );
        card.Add<ComponentCollectionPresenter>();
        // The group and the locked row carry an injection root of their own too, as templates that
        // are built loose and copied later.
        card.Add<SmartInjectionRoot>();
        return card.Add<InventoryInstancePresenter>().Detached();
    }

    /// <summary>
    /// Template for one group: a header with title and countdown above a scrolling list of cards.
    /// The time has two switches. The outer one, on the header, shows or hides the whole place; the
    /// inner one, from Countdown, chooses between the running clock and the text that follows it.
    /// </summary>
    private static Entry<SideJobsGroupPresenter> Group { get; } =
        new(() =>
        {
            var group = Containers.Loose().Column(Space.Near).Named("Group").Grow();
            var head = group.Row(10).Padded(new Insets(0, 0, Containers.BarRoom, 0)).Tall(48);
            var title = head.Label(default, TextStyle.Heading with { Size = 36 }).Grow();
            var (expiry, countdown, clock) = Countdown(head);
            group.Add<SmartInjectionRoot>();
            return group
                .Add(
                    new SideJobsGroupPresenter
                    {
                        _groupTitleText = title,
                        _countdownPresenter = clock,
                        _displayExpiryTimePresenter = head.Add(
                            new BoolActivateSceneObjectPresenter { _trueParent = expiry }
                        ),
                        _expiredPresenter = countdown,
                        _collectionPresenter = Jobs(group.ScrollList(Space.Near).Items, SideJobCard),
                    }
                )
                .Detached();
        });

    /// <summary>
    /// Template for a category that is still closed, a single row without cards. It leaves out the
    /// Place that Countdown returns, as there is no outer switch here: either the clock or its
    /// closing text stands in the row.
    /// </summary>
    private static Entry<LockedSideJobCategoryPresenter> LockedGroup { get; } =
        new(() =>
        {
            var row = Containers.Loose().Row(10).Named("Locked").Padded(new Insets(22, 0)).Tall(64);
            row.Add(new Image { Sprite = Plates.Card });
            var title = row.Label(default, TextStyle.Lead with { Color = UiColors.Muted }).Grow();
            var (_, countdown, clock) = Countdown(row);
            row.Add<SmartInjectionRoot>();
            return row.Add(
                    new LockedSideJobCategoryPresenter
                    {
                        _titleText = title,
                        _countdownPresenter = clock,
                        _unlockedPresenter = countdown,
                    }
                )
                .Detached();
        });

    /// <summary>The time that is left, and in its place, once that is over, that new jobs are on their way.</summary>
    private static (
        SceneObject Place,
        BoolActivateSceneObjectPresenter IsOver,
        CountdownDateTimePresenter Clock
    ) Countdown(SceneObject row)
    {
        var place = row.Row(10).Named("Time");
        var running = place.Row(10).Named("Running");
        running.Icon(Icons.Clock, 20, UiColors.Faint);
        var clock = SafeParts.Clock(running, 20);
        var over = place.Label("SIDE_JOB_REPLACED", TextStyle.Small).SceneObject;
        // The closing text starts inactive, so it does not stand beside the clock before the
        // presenter has had its first value. The switch sits on their common parent and thus stays
        // active whichever of the two is hidden.
        return (
            place,
            place.Add(new BoolActivateSceneObjectPresenter { _trueParent = over.Inactive(), _falseParent = running }),
            clock
        );
    }

    private static void BuildPage(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        // Has to come before the search below, which finds the tab by the names this call gives
        // it; the key must be the same in both places.
        hub.Body.TrackTabs("PAGE_SIDE_JOBS");

        // There is nothing to press on this page, and the focus would stand round the first tab, which is another's.
        hub.Body.Find("Pages")!.Find("PAGE_SIDE_JOBS")!.Default();
        var tracks = hub.Body.Columns();
        // One column wide, against the two columns and their gap that the pass track gets next to
        // it.
        Track(tracks, InventoryConfigConstants.PrimaryProgressionTrackId).Grow();

        // Two columns and the gap between them.
        Track(tracks, InventoryConfigConstants.TesselPassProgressionTrackId).Ensure<LayoutElement>().Width = new(
            0,
            Space.Apart,
            2
        );
        hub.Hints.BackHint().LeadingBack();
    }

    /// <summary>
    /// Builds one track's half of the page. The closing label is a sibling of Jobs and not a child,
    /// so it can be shown while the jobs are hidden.
    /// </summary>
    private static SceneObject Track(SceneObject tracks, ShortId id)
    {
        var track = tracks.Column(Space.Near).Named(id.Value!);
        var jobs = track.Column(Space.Near).Named("Jobs").GrowTall();
        // The left side of the pair is built first, which puts the open groups above the locked
        // rows.
        var (groups, locked) = (jobs.Columns(), jobs.Column(Space.Hair));

        // All tracks end with the season, so the first says it for both.
        var over =
            id == InventoryConfigConstants.PrimaryProgressionTrackId
                ? track.Label("SEASON_OVER", TextStyle.Lead).Colored(UiColors.Gold).SceneObject.Inactive()
                : null;
        // For the pass track over is null, so at the season's end its jobs go and nothing takes
        // their place; on the primary track the label does.
        track.Add(
            new ProgressionTrackSideJobsPresenter
            {
                _sideJobsGroupCollectionPresenter = groups.Add(
                    new DelimitedSideJobsGroupPresenter
                    {
                        _subPresenterTemplate = Group.Value,
                        _subPresenterParent = groups.Transform,
                    }
                ),
                _lockedSideJobCategoryCollectionPresenter = locked.Add(
                    new LockedSideJobCategoryCollectionPresenter
                    {
                        _subPresenterTemplate = LockedGroup.Value,
                        _subPresenterParent = locked.Transform,
                    }
                ),
                _isOver = track.Add(new BoolActivateSceneObjectPresenter { _trueParent = over, _falseParent = jobs }),
            }
        );
        // Ties this half to its own track, which lets both halves use the same templates and still
        // show different jobs.
        track.Add(new StaticProgressionTrackBinder { _progressionTrackId = id });
        return track;
    }

    /// <summary>
    /// Unlike the page, this screen has no hub and so adds no tabs or back hint; Continue takes the
    /// focus.
    /// </summary>
    private static void BuildProgress(UiView view)
    {
        var page = view.Body!.SceneObject.Column(Space.Apart).Covering(new Insets(Space.Margin, 56));
        page.Label("SIDE_JOBS_ADVANCED", TextStyle.Title).Aligned(Anchor.Center);
        var room = page.Row(0).Aligned(Anchor.Center).GrowTall();
        // The Jobs rect is given a width but no height, and the list only covers that rect, so the
        // row has to stretch it.
        room.Require<RowLayout>().Heights = ChildSizing.Expanded;
        var jobs = room.AddRect("Jobs").Wide(940).ScrollList(Space.Near).Covering().Items;
        var next = page.Row().Aligned(Anchor.Center).PrimaryButton("CONTINUE", Icons.Forward).Sized(380, 76).Default();
        view.SceneObject.Add(
            new SideJobProgressPresenter
            {
                _sideJobsCollectionPresenter = Jobs(jobs, AdvancedSideJobCard),
                _continueButton = next,
            }
        );
    }

    /// <summary>
    /// The list is both the owner of the presenter and the parent of the cards, so the copies land
    /// directly among its children.
    /// </summary>
    private static SideJobsCollectionPresenter Jobs(SceneObject list, Entry<InventoryInstancePresenter> card) =>
        list.Add(
            new SideJobsCollectionPresenter { _subPresenterTemplate = card.Value, _subPresenterParent = list.Transform }
        );
}
