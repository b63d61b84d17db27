/*
 * Puts presenters for tasks, flags, input, times, an animated sum and layouts on one screen with
 * sample values, and in a second entry lays a blocker over that screen. Sampler builds the columns
 * in the screen callback, where each builder only queues its bind calls in a shared list. Show
 * runs that list once the screen exists with its services. Sampler also registers itself as the
 * server time of the screen.
 */
using System.Reactive.Linq;
using Content.Ui;
using Engine.Async;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Tweening;
using Engine.Ui;
using Gallery.Kit;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Gallery.Presenters;

internal static class WidgetEntries
{
    [GalleryEntry(At = 3)]
    public static void PresenterWidgets(Stage stage) => new Sampler(stage).Show();

    /// <summary>All but one button is out of reach.</summary>
    [GalleryEntry(At = 1)]
    public static void PresenterBlocker(Stage stage)
    {
        var root = new Sampler(stage).Show();
        // The screen holds a single AsyncButton, the first one made in AddTasks, so the lookup by
        // type finds it. Its rectangle is what the blocker leaves within reach.
        Overlays.Blocker.Value.Instantiate().Enable(root.GetInChildren<AsyncButton>()!.SceneObject.RectTransform);
    }

    private sealed class Sampler(Stage stage) : IServerTime
    {
        /// <summary>
        /// Holds the bind calls in the order in which the columns queue them. It is never emptied,
        /// so each screen gets a Sampler of its own.
        /// </summary>
        private readonly List<Action> _bindings = [];

        /// <summary>
        /// Each tick reads the application's clock and drops the interval's own count. The starting
        /// value is read at construction, so AddTimes can use Value before the first second has
        /// passed.
        /// </summary>
        public IReadOnlyReactiveProperty<DateTime> CurrentTime { get; } =
            Streams
                .Interval(TimeSpan.FromSeconds(1))
                .Select(_ => stage.Application.Clock.UtcNow)
                .ToReadOnlyReactiveProperty(stage.Application.Clock.UtcNow);

        public SceneObject Show()
        {
            var root = stage.ShowScreen(
                screen =>
                {
                    var columns = screen.Frame("Presenters").Body.Columns().GrowTall();
                    AddTasks(columns.Panel().Grow());
                    AddTimes(columns.Panel().Grow());
                    AddLayouts(columns.Panel().Grow());
                },
                stage.Services(builder => builder.RegisterInstance(this).As<IServerTime>())
            );
            // Binding waits until ShowScreen has returned, because the presenters are still being
            // put together during the callback.
            _bindings.ForEach(bind => bind());
            return root;
        }

        private void AddTasks(SceneObject panel)
        {
            panel.Section("Tasks");
            var buy = TaskButton(panel).SceneObject.Add<AsyncButton>();
            var (busy, failed) = (TaskButton(panel), TaskButton(panel));
            // The three buttons show three states: this one runs a task of two seconds when
            // clicked, the next stays busy, and the last is put straight into the error state.
            _bindings.Add(() => buy.BindClick(() => Frame.Delay(TimeSpan.FromSeconds(2))));
            // Nothing completes this source, so its task stays pending and the button keeps its
            // spinner.
            _bindings.Add(() => busy.Bind(new TaskCompletionSource().Task));
            _bindings.Add(() => failed.SetState(AsyncPresenter.State.Error));

            panel.Gap(Space.Near);
            panel.Section("Flags");
            foreach (var isOwned in (bool[])[true, false])
            {
                var row = panel.Row();
                var icon = row.Icon(null, 40).SceneObject.Add<IconAssetPresenter>();
                row.Words(isOwned ? "Drover" : "Tinker", TextStyle.Lead).Grow();
                // The canvas group sits on the row itself, so the 0.45 for false dims icon, words
                // and mark together.
                row.Add<CanvasGroup>();
                row.Add(new BoolCanvasGroupOpacityPresenter { _falseAlpha = 0.45f });
                row.Add(
                    new BoolActivateSceneObjectPresenter
                    {
                        _trueParent = row.Icon(Icons.Check, color: UiColors.Good).SceneObject,
                        _falseParent = row.Icon(Icons.Lock).SceneObject,
                    }
                );
                // One call hands the flag to the bool presenters on the row. Row and isOwned are
                // new in each pass of the loop, so the delayed call still sees its own pair.
                _bindings.Add(() => GetComponentsBinder<bool>.BindComponents(row, isOwned));
                _bindings.Add(() => icon.Bind(new IconAsset { _icon = isOwned ? Icons.Rifle : Icons.Pistol }));
            }

            panel.Gap(Space.Near);
            panel.Section("Input");
            var name = panel.InputField().SceneObject.Add<InputFieldPresenter>();
            _bindings.Add(() => name.Bind(new ReactiveProperty<string>("Tavrin")));
        }

        /// <summary>
        /// Builds a button without a label of its own and gives it three looks that cover the same
        /// area, one for each state of the task. The presenter gets all three and shows the one
        /// that fits.
        /// </summary>
        private static AsyncPresenter TaskButton(SceneObject panel)
        {
            var button = panel.Button(default).SceneObject;
            var (ready, busy, failed) = (Look(), Look(), Look());
            ready.Icon(Icons.Cart);
            ready.Label("CONFIRM", TextStyle.Subheading);
            busy.Spinner(36);
            failed.Icon(Icons.Warning, color: UiColors.Danger);
            failed.Label("TRY_AGAIN", TextStyle.Subheading).Text.Color = UiColors.Danger;
            return button.Add(
                new AsyncPresenter
                {
                    _successParent = ready,
                    _inProgressParent = busy,
                    _errorParent = failed,
                }
            );

            SceneObject Look() => button.Row().Covering().Aligned(Anchor.Center);
        }

        private void AddTimes(SceneObject panel)
        {
            // The time is read once, so all the samples below are offsets from the same moment.
            var now = CurrentTime.Value;
            panel.Section("Time");
            var offer = panel.Fact("Offer ends in").SceneObject.Add<CountdownDateTimePresenter>();
            // Its target lies a day in the past, so the countdown is over as soon as it is bound
            // and the replacement text is shown.
            var over = panel
                .Fact("Yesterday's offer")
                .SceneObject.Add(
                    new CountdownDateTimePresenter
                    {
                        _countdownFinishedStyle = CountdownDateTimePresenter.CountdownFinishedStyle.ReplaceText,
                        _replaceTextKey = "RARITY_Unavailable",
                    }
                );
            var seen = panel.Fact("Last seen").SceneObject.Add<TimeSinceDateTimePresenter>();
            var drill = panel.Fact("Drill").SceneObject.Add<DateTimeTextView>();
            var track = panel.Plate("Track", Plates.Pill, UiColors.Line).SceneObject;
            var progress = track
                .Tall(8)
                .AddRect("Fill")
                .Add(
                    new Image
                    {
                        Sprite = Plates.Pill,
                        Color = UiColors.Accent,
                        FillMethod = FillMethod.Horizontal,
                    }
                )
                .SceneObject.Add<DateTimeProgressView>();
            // 53 hours are two days and five hours, which makes the countdown deal with days as
            // well as hours.
            _bindings.Add(() => offer.Bind(now.AddHours(53)));
            _bindings.Add(() => over.Bind(now.AddDays(-1)));
            // 197 minutes back is 3 hours and 17 minutes.
            _bindings.Add(() => seen.Bind(now.AddMinutes(-197)));
            // The text and the bar below get the same target, ten seconds ahead, so they run out
            // together.
            _bindings.Add(() => drill.SetDateTime(now.AddSeconds(10)));
            _bindings.Add(() => progress.SetDateTime(now.AddSeconds(10)));

            panel.Gap(Space.Near);
            panel.Section("Animated");
            AddTake(panel);
        }

        /// <summary>The take counts up, and only then does the chip change.</summary>
        private void AddTake(SceneObject panel)
        {
            // Serves both as the end of the count and as the key of the second chip; the two must
            // be equal, or the "Secured" chip is never reached.
            const int Take = 1_250_000;
            var row = panel.Row();
            var amount = row.Amount(Icons.Cash, UiColors.Gold);
            row.Spring();
            var state = row.Add<StateActivateSceneObjectPresenter<int>>();
            state._stateParents[0] = row.Chip("Counting", UiColors.Info).SceneObject;
            state._stateParents[Take] = row.Chip("Secured", UiColors.Good, Icons.Check).SceneObject;
            _bindings.Add(() =>
            {
                var (factory, take) = (new AnimatedReactivePropertyFactory(), new ReactiveProperty<int>());
                var animated = factory.GetAnimatedReactiveProperty(take);
                // The property still holds 0 here, the key of the "Counting" chip. Binding and
                // subscribing both come before the value changes, so neither misses the change.
                state.Bind<AnimatedReactiveProperty<int>>(animated);
                animated.Subscribe(change =>
                    change.AddTween(
                        0,
                        Tween.To(
                            () => change.OldValue,
                            value => amount.Value = CashValueConverter.ConvertToDollars(value / 1000f),
                            change.NewValue,
                            2
                        )
                    )
                );
                // The assignment is made inside Gather, so that the tween added by the subscriber
                // belongs to this change.
                factory.Gather(() => take.Value = Take);
            });
        }

        private void AddLayouts(SceneObject panel)
        {
            panel.Section("Flexible grid");
            var grid = panel.AddRect("Grid").Tall(260);
            grid.Add(new FlexibleGridLayout { fitType = FlexibleGridLayout.FitType.Width, spacing = new(Space.Tight) });
            foreach (var icon in (Sprite[])[Icons.Drill, Icons.Safe, Icons.Van, Icons.Bank, Icons.Mask])
            {
                // The icon is pinned at 56 in the middle of the cell, so only the plate shows what
                // size the grid gave.
                grid.AddRect("Cell")
                    .Add(new Image { Sprite = Plates.Field })
                    .SceneObject.Icon(icon, 56)
                    .Pinned(Anchor.Center, 56, 56);
            }

            panel.Gap(Space.Near);
            panel.Section("Template under a cut-out");
            var holder = panel.AddRect("Holder").Tall(140);
            var poster = holder.AddRect("Poster").Add(new PosterPresenter());
            // Set after Add, because the parent is the transform of the presenter's own object.
            poster._parentTransform = poster.SceneObject.RectTransform;
            // Comes after the poster and so lies over it. The mask is 110 wide and draws nothing
            // itself; the larger shade inside it is a cut-out, so it darkens the surroundings and
            // leaves the hole clear.
            var hole = holder.AddChild("Hole", new RectTransform().Pin(Anchor.Center, new Vector2(110)));
            hole.Add(new Image { Sprite = Plates.Pill });
            hole.Add(new Mask { ShowsGraphic = false });
            hole.AddChild("Shade", new RectTransform().Pin(Anchor.Center, new Vector2(400, 140)))
                .Add(new UIMaskCutout { Color = UiColors.Night.WithAlpha(0.75f) });
            _bindings.Add(() => poster.Bind(Containers.Loose().Icon(Icons.Crown, color: UiColors.Gold).Detached()));

            panel.Gap(Space.Near);
            panel.Section("Link");
            var link = panel.Words(
                "Read the <link=https://example.org/rules><color=#2EE6C5>house rules</color></link> first.",
                TextStyle.Body
            );
            // Without markup the tags would appear as plain text and there would be no link to
            // open.
            link.HasMarkup = true;
            link.SceneObject.Add<OpenHyperlinks>();
        }
    }

    private sealed class PosterPresenter : TemplatePresenter<Image>;
}
