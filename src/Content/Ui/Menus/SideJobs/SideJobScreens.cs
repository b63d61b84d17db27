using Content.Baking;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.SideJobs;

namespace Content.Ui;

/// <summary>Small aims that pay by themselves: the page that lists them, and the screen that shows what a match added.</summary>
[Package("MainMenus")]
internal static class SideJobScreens
{
    private const float CardHeight = 170;

    public static Entry<UiView> Page { get; } = MenuGraph.Screen("SideJobs", MenuBackgrounds.Blurred, BuildPage);

    public static Entry<UiView> Progress { get; } =
        MenuGraph.Screen("SideJobProgress", MenuBackgrounds.Blurred, BuildProgress);

    private static Entry<InventoryInstancePresenter> SideJobCard { get; } =
        new(() =>
        {
            var card = Containers.Loose().Column(12).Named("SideJob").Padded(new Insets(22, 18)).Tall(CardHeight);
            card.Add(new Image { Sprite = Plates.Card });
            var done = card.Plate("Done", Plates.FadeUp, UiColors.Good.WithAlpha(0.24f)).Covering(2).SceneObject;
            done.Icon(Icons.Check, 26, UiColors.Good).Pinned(Anchor.TopRight, 26, 26, -34, -10);
            var head = card.Row(16).GrowTall();
            var icon = head.Icon(Icons.Star, 40, UiColors.Muted);
            var words = head.Label(default, TextStyle.Lead.OnTile).Grow();
            var reward = head.Money();
            var foot = card.Row(14).Tall(26);
            card.Add(
                new TrackerComponentPresenter
                {
                    _progressSlider = foot.Bar(height: 9).Grow(),
                    _progressText = foot.Label(default, TextStyle.Number with { Size = 19, Color = UiColors.Muted }),
                }
            );
            var expired = card.Plate("Expired", Plates.Rounded, UiColors.Night.WithAlpha(0.9f)).Covering(2).SceneObject;
            expired.Label("SIDE_JOB_REPLACED", TextStyle.Small).Aligned(Anchor.Center).Covering();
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
                    _notificationPipPresenter = card.Pips(hasUpgrades: false),
                    _statePresenter = card.Add(
                        new SideJobStatePresenter
                        {
                            _stateParents = new() { [SideJobState.Complete] = done, [SideJobState.Expired] = expired },
                        }
                    ),
                }
            );
            card.Add<ComponentCollectionPresenter>();
            card.Add<SmartInjectionRoot>();
            return card.Add<InventoryInstancePresenter>().Detached();
        });

    private static void BuildPage(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        hub.Body.TrackTabs("PAGE_SIDE_JOBS");
        var groups = hub.Body.Columns();
        foreach (var heading in new[] { "SIDE_JOBS_CREW", "SIDE_JOBS_SEASON", "SIDE_JOBS_WEEK" })
        {
            var group = groups.Column(Space.Near).Named(heading).Grow();
            var head = group.Row(10).Tall(48);
            head.Label(heading, TextStyle.Heading with { Size = 36 }).Grow();
            head.Icon(Icons.Clock, 20, UiColors.Faint);
            var clock = SafeParts.Clock(head, 20);
            group.Add(
                new SideJobsGroupPresenter
                {
                    _category = heading,
                    _countdownPresenter = clock,
                    _collectionPresenter = Jobs(group.ScrollList(Space.Near).Items),
                }
            );
        }

        hub.Hints.BackHint().LeadingBack();
    }

    private static void BuildProgress(UiView view)
    {
        var page = view.Body!.SceneObject.Column(Space.Apart).Covering(new Insets(Space.Margin, 90));
        page.Label("SIDE_JOBS_ADVANCED", TextStyle.Title).Aligned(Anchor.Center);
        var jobs = page.Row().Aligned(Anchor.Top).GrowTall().Column(Space.Near).Wide(900);
        var next = page.Row().Aligned(Anchor.Center).PrimaryButton("CONTINUE", Icons.Forward).Sized(380, 76).Default();
        view.SceneObject.Add(
            new SideJobProgressPresenter { _sideJobsCollectionPresenter = Jobs(jobs), _continueButton = next }
        );
    }

    private static SideJobsCollectionPresenter Jobs(SceneObject list) =>
        list.Add(
            new SideJobsCollectionPresenter
            {
                _subPresenterTemplate = SideJobCard.Value,
                _subPresenterParent = list.Transform,
            }
        );
}
