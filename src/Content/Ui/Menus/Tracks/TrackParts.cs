/*
 * Builds what the track screens share: page tabs, the track's icon, the scrolling levels, the
 * current level, the reward in view and the ways to claim. Most of it extends a scene object, adds
 * children to it and wires presenters to them; OfTrack supplies the track by putting a binder on
 * an object for the presenters below it. ReputationLevel and SeasonLevel are templates made by
 * Level from the reward entries, meant to be handed to Levels. Both claim buttons come from
 * ClaimAll, and Badge decides what each tab counts.
 */
using Content.App;
using Content.Baking;
using Engine.Animation;
using Engine.Injection;
using Engine.Input;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Serialization;

namespace Content.Ui;

/// <summary>What the screens of the tracks have in common.</summary>
[Package("MainMenus")]
internal static class TrackParts
{
    public const float StripHeight = 84;
    private const float MarkHeight = 44;

    /// <summary>
    /// The order is that of the tabs. Key is the label and also what TrackTabs compares with the
    /// page that is open; Node is where the tab leads and what Badge chooses by. A new page needs
    /// its own case in Badge, or it shows the pips of the side jobs.
    /// </summary>
    private static readonly (string Key, string Node)[] Pages =
    [
        ("PAGE_SEASON", "TesselPassRewards"),
        ("PAGE_REPUTATION", "XpProgressionTrack"),
        ("PAGE_SIDE_JOBS", "SideJobs"),
    ];

    /// <summary>A level of the reputation: one reward, and room to see it.</summary>
    public static Entry<ProgressionTrackLevelModelPresenter> ReputationLevel { get; } =
        new(() => Level(RewardParts.Poster, lanes: 1, 318));

    /// <summary>A level of the season: a lane for each tier, and hardly any room where none has a reward.</summary>
    public static Entry<ProgressionTrackLevelModelPresenter> SeasonLevel { get; } =
        new(() => Level(RewardParts.Tile, lanes: 3, 178));

    /// <summary>
    /// Grows like a reward does, so that an empty slot keeps its share of the height and the
    /// rewards of neighbouring levels stay in line.
    /// </summary>
    public static Entry<Transform> NoReward { get; } =
        new(() =>
        {
            var gap = Containers.Loose().AddRect("NoReward").GrowTall();
            gap.Add<SmartInjectionRoot>();
            return gap.Transform.Detached();
        });

    extension(SceneObject parent)
    {
        /// <summary>The pages of all that is earned by playing, of which one is open.</summary>
        /// <returns>Their row, for what the page has to say of its track.</returns>
        public SceneObject TrackTabs(string open)
        {
            var pages = parent.Row(Space.Hair).Named("Pages").Tall(56);
            // Made before the tabs, while its counterpart is made after the loop, so that the two
            // key hints stand at either end of them.
            var previous = pages.Hint(default, Key.Q, GamepadButton.LeftShoulder).Button;
            foreach (var (key, node) in Pages)
            {
                var tab = pages.Tab(key);
                // Expects the label key, such as PAGE_SEASON, and not the node. A key that matches
                // no page leaves all tabs dimmed and leading somewhere.
                tab._highlight!.IsActive = key == open;
                tab._canvasGroup!.Alpha = key == open ? 1 : tab._disabledAlpha;
                // The open page gets no link, so choosing its tab does not navigate to where the
                // player already is.
                if (key != open)
                {
                    tab.SmartButton.LeadingTo(node);
                }

                Badge(tab.SceneObject, node);
            }

            pages.Add(
                new TabCycle
                {
                    _previous = previous,
                    _next = pages.Hint(default, Key.E, GamepadButton.RightShoulder).Button,
                }
            );
            // Takes up the free width: the tabs stay on the left, and what the caller adds to the
            // returned row ends up on the right.
            pages.Spring();
            return pages;
        }

        /// <summary>The icon of the track that the presenters around it are bound to.</summary>
        public void TrackIcon(float size)
        {
            // Starts without a sprite, as the track is known only once the presenters are bound.
            // The one on the icon sits on the image itself, the other two on the parent.
            var icon = parent.Icon(null, size, UiColors.Gold);
            icon.SceneObject.Add<ProgressionTrackIconPresenter>();
            parent.Add<ProgressionTrackIconAsyncPresenter>();
            parent.Add<ProgressionTrackIconLoadingPresenter>();
        }

        /// <summary>The track's levels side by side, opened at the player's own.</summary>
        public void Levels(Entry<ProgressionTrackLevelModelPresenter> template)
        {
            var track = parent.AddRect("Track").Grow().ScrollRow(12);
            track.Covering();
            // The presenters sit on the scroll view, but the levels are created below its content,
            // which is the part that moves.
            track.SceneObject.Add(
                new ProgressionTrackLevelsPresenter
                {
                    _levels = track.SceneObject.Add(
                        new ProgressionTrackLevelModelCollectionPresenter
                        {
                            _subPresenterTemplate = template.Value,
                            _subPresenterParent = track.Content!,
                        }
                    ),
                }
            );
            track.SceneObject.Add(new SnapScrollToCurrentLevel { _scrollView = track });
        }

        /// <summary>The player's level with the way to the next.</summary>
        /// <returns>The row, for what else belongs there.</returns>
        public SceneObject CurrentLevel()
        {
            var row = parent.Row(Space.Apart).Named("CurrentLevel").Tall(88);
            var level = row.Label(default, TextStyle.Poster with { Size = 92 });
            var way = row.Column(10).Grow();
            var facts = way.Row();
            var needed = facts.Label(default, TextStyle.Lead).Grow();
            var earned = facts.Label(default, TextStyle.Small);
            // Starts hidden so that it does not show beside the facts before the first binding.
            var done = way.Label("TRACK_COMPLETE", TextStyle.Lead).Colored(UiColors.Gold).Inactive();
            // Goes ahead of the facts. As the presenter below shows one or the other, the line of
            // completion takes their place above the bar, which is added last.
            done.SceneObject.SiblingIndex = 0;
            row.Add(
                new ProgressionTrackCurrentLevelPresenter
                {
                    _xpNeeded = needed,
                    _xpOutstanding = earned,
                    _isComplete = row.Add(
                        new BoolActivateSceneObjectPresenter { _trueParent = done.SceneObject, _falseParent = facts }
                    ),
                    _progress = row.Add(
                        new NormalisedProgressionStatePresenter
                        {
                            _levelText = level,
                            _xpSlider = way.Bar(height: 14),
                            _levelUpPlayableDirector = level.LevelUp(),
                        }
                    ),
                }
            );
            return row;
        }

        /// <summary>The reward in view, large, and the button that claims all that waits.</summary>
        public SheetFrame RewardInView()
        {
            var sheet = parent.Sheet(430, small: 390);
            var stage = sheet
                .Head.Column(Space.Near)
                .Named("InView")
                .Padded(new Insets(28, 28, 28, 0))
                .Tall(420, small: 235);
            // At 560 it is taller than the stage of 420, so the glow reaches 70 past it above and
            // below.
            stage.Plate("Halo", Plates.Halo, UiColors.Gold.WithAlpha(0.3f)).Pinned(Anchor.Center, 560, 560);
            stage.Reward(TextStyle.Heading, icon: 150);
            // Sits on the same object as the presenter that Reward has just added to the stage,
            // and supplies it with the reward in view.
            stage.Add<CurrentlyViewedRewardEntryBinder>();
            // Names nothing else to show, so it is the button itself that appears and disappears
            // with the rewards that wait.
            sheet.Buttons.ClaimAll("CLAIM_REWARDS", isPrimary: true).Tall(76).Default();
            return sheet;
        }

        /// <summary>Above the crew while rewards of the reputation wait: claiming them opens districts and gear.</summary>
        public SceneObject EarnedStrip()
        {
            // Kept apart from the strip because the strip is hidden when nothing waits. The
            // binder, the counting presenter and the refresh on enabling sit here and stay active
            // meanwhile.
            var root = parent.AddRect("Earned");
            var strip = root.Row(Space.Near).Named("Strip").Padded(new Insets(24, 0, 12, 0)).Covering();
            strip.Add(new Image { Sprite = Plates.DenseCard });
            strip.Plate("Wash", Plates.FadeRight, UiColors.Gold.WithAlpha(0.3f)).Covering(2);
            // Both anchors lie on the left edge, which alone would give no width; the right inset
            // of -5 makes it a bar 5 wide along the full height.
            strip
                .Plate("Edge", Plates.Pill, UiColors.Gold)
                .Spanning(Anchor.BottomLeft, Anchor.TopLeft, new Insets(0, 0, -5, 0));
            strip.Icon(Icons.Gift, 40, UiColors.Gold);
            strip.Label("EARNED_SOMETHING", TextStyle.Lead).Grow();
            // Passes the whole strip as what is shown, so that card, text and button vanish
            // together.
            var button = strip.ClaimAll("CLAIM", isPrimary: false, shown: strip).Wide(230);
            button.SceneObject.Add(
                new TutorialMilestoneListener { _milestone = TutorialMilestones.ClaimRewards.Value }
            );
            button.SceneObject.Add<AsyncButtonTutorialMilestoneCompleter>();
            root.Add(new ProgressionTrackPresenter { _unclaimedRewards = button.SceneObject.Pips() });
            root.Add(new RefreshProgressionTrackOnEnable { NodeName = "MainMenu" });
            // Hands back the root and not the strip, so a caller can place it whether or not the
            // strip is showing.
            return root.OfTrack(BackendData.Tracks.Reputation.Id);
        }

        /// <summary>Counts the rewards of a track that wait to be claimed.</summary>
        public void Unclaimed(ShortId track)
        {
            // Presenter, pips and binder all end up on the same object, so each tab can count a
            // different track.
            parent.Add(new ProgressionTrackPresenter { _unclaimedRewards = parent.Pips() });
            parent.OfTrack(track);
        }

        /// <summary>Binds all below to one of the player's tracks.</summary>
        public SceneObject OfTrack(ShortId track)
        {
            parent.Add(new StaticProgressionTrackBinder { _progressionTrackId = track });
            return parent;
        }

        // Makes a button that claims and ties its visibility to whether anything is unclaimed.
        // Without a value for shown, the button switches itself.
        private AsyncButton ClaimAll(string key, bool isPrimary, SceneObject? shown = null)
        {
            var button = parent.AsyncAction(key, Icons.Gift, isPrimary);
            button.SceneObject.Add(
                new AsyncClaimUnclaimedRewardsButton
                {
                    _hasUnclaimedRewards = button.SceneObject.Add(
                        new BoolActivateSceneObjectPresenter { _trueParent = shown ?? button.SceneObject }
                    ),
                }
            );
            return button;
        }
    }

    private static void Badge(SceneObject tab, string node)
    {
        // The names have to match the nodes in Pages letter for letter. Side jobs have no track to
        // bind, so they fall to the default, where a notification path feeds the pips.
        switch (node)
        {
            case "TesselPassRewards":
                tab.Unclaimed(BackendData.Tracks.Pass.Id);
                break;
            case "XpProgressionTrack":
                tab.Unclaimed(BackendData.Tracks.Reputation.Id);
                break;
            default:
                tab.Pips();
                tab.Add(new StaticNotificationPipBinder { _path = "SideJobs" });
                break;
        }
    }

    /// <summary>The moment of a new level: the number swells in a ring of light, with two notes of brass.</summary>
    public static TimelinePlayer LevelUp(this Component number)
    {
        // A child of the number, so it swells along with it: at the peak of 1.35 its 260 become
        // 351.
        var ring = number
            .SceneObject.Plate("Ring", Plates.Halo, UiColors.Gold)
            .Pinned(Anchor.Center, 260, 260)
            .SceneObject;
        // Unseen until the timeline fades it in, and added first because the fade track below asks
        // for this group.
        ring.Add(new CanvasGroup { Alpha = 0 });
        // Only builds the player; CurrentLevel hands it to the presenter of the progress. Scale
        // ends at 1 and alpha at 0, just as they began, so it can be played again without leaving
        // a trace.
        return number.SceneObject.Add(
            new TimelinePlayer
            {
                _tracks =
                [
                    new SoundTrack { _sound = UiSound.LevelUp },
                    new TransformTrack
                    {
                        _duration = 0.4f,
                        _target = number.SceneObject.Transform,
                        _scale = new Curve(new(0, 1), new(0.1f, 1.35f), new(0.4f, 1)),
                    },
                    new FadeTrack
                    {
                        _duration = 0.4f,
                        _group = ring.Require<CanvasGroup>(),
                        _alpha = new Curve(new(0, 0), new(0.12f, 1), new(0.4f, 0)),
                    },
                ],
            }
        );
    }

    /// <summary>
    /// Builds one column: the mark with the level's number on top, the rewards below. The lanes
    /// become the least number of visible slots, with NoReward for the empty ones, so one reward in
    /// three lanes leaves two gaps.
    /// </summary>
    private static ProgressionTrackLevelModelPresenter Level(
        Entry<ProgressionTrackRewardModelPresenter> reward,
        int lanes,
        float width
    )
    {
        var column = Containers.Loose().Column(10).Named("Level");
        var mark = column.Row().Named("Mark").Aligned(Anchor.Center).Tall(MarkHeight);
        // Stays visible at all times; only the plate above it, which lets it shine through, is
        // switched when the level is reached.
        mark.Plate("Ahead", Plates.Pill, UiColors.Line).Covering();
        var reached = mark.Plate("Reached", Plates.Pill, UiColors.Accent.WithAlpha(0.55f)).Covering().SceneObject;
        var rewards = column.Column(10).Named("Rewards").GrowTall();
        // The full width is 318 for the reputation and 178 for the season; both shrink to the same
        // 46.
        column.Add(new LevelWidthPresenter { _wide = width, _narrow = 46 });
        column.Add<SmartInjectionRoot>();
        // The label is made inside this initializer, after both plates, and so is drawn over them.
        return column
            .Add(
                new ProgressionTrackLevelModelPresenter
                {
                    _levelText = mark.Label(default, TextStyle.Number with { Size = 22 }),
                    _levelKey = "TRACK_LEVEL",
                    _levelReached = mark.Add(new BoolActivateSceneObjectPresenter { _trueParent = reached }),
                    _rewards = rewards.Add(
                        new ProgressionTrackRewardModelCollectionPresenter
                        {
                            _subPresenterTemplate = reward.Value,
                            _subPresenterParent = rewards.Transform,
                            _emptySlotTemplate = NoReward.Value,
                            _minVisibleSlots = lanes,
                        }
                    ),
                }
            )
            .Detached();
    }
}
