/*
 * Checks the order in which queued popups appear, what dismisses them, and how the queue moves on
 * when one is destroyed, hidden early or throws. Enqueue builds each popup round a button of the
 * same name. As a popup finishes, its name goes into _finished, while Clicked tells which buttons
 * the pointer really reached.
 */
using Engine.Input;
using Engine.Ui;

namespace Engine.Tests.Ui;

public sealed class PopupTests : CanvasTest
{
    private readonly List<string> _finished = [];

    private PopupQueue Queue => Game.Application.Popups;

    [Fact]
    public void Popups_take_turns_and_each_is_dismissed_only_as_it_allows()
    {
        var behind = AddButton("Behind", 900);
        Enqueue("First").HidesOnBack = true;
        Enqueue("Second").HidesOnOverlayClick = true;
        Game.Pass(1);
        Screen.ShownTexts.ShouldBe(["Behind", "First"]);

        Screen.Click(behind);
        Screen.Press(Key.Escape);
        // Escape has only started the hide; it finishes as time passes, so nothing is recorded
        // yet.
        _finished.ShouldBeEmpty();
        Game.Pass(1);
        Screen.Press(Key.Escape);
        Screen.Click("Second");
        // "Second" still covers the screen, so this click lands on its overlay and dismisses it.
        // The same click a second later gets through to the button.
        Screen.Click(behind);
        Game.Pass(1);
        Screen.Click(behind);

        _finished.ShouldBe(["First", "Second"]);
        Clicked.ShouldBe(["Second", "Behind"]);
    }

    [Fact]
    public void The_queue_goes_on_past_popups_that_are_destroyed_closed_early_or_fail_to_clean_up()
    {
        var (shown, early, failing, last) = (Enqueue("Shown"), Enqueue("Early"), Enqueue("Failing"), Enqueue("Last"));
        // This handler joins after the one from Enqueue, so "Failing" is recorded before the
        // throw.
        failing.HideFinished += _ => throw new InvalidOperationException("Clean-up failed");

        early.Hide(isInstant: true);
        shown.SceneObject.DestroyImmediate();
        Game.Step();
        failing.Hide();
        Game.Pass(1);

        _finished.ShouldBe(["Early", "Shown", "Failing"]);
        Queue.Current.ShouldBe(last);
        Game.TakeErrors().ShouldHaveSingleItem();
    }

    [Fact]
    public void A_popup_set_aside_for_an_urgent_one_comes_back_before_those_that_wait()
    {
        var (aside, _) = (Enqueue("Aside"), Enqueue("Waiting"));
        Game.Pass(1);

        aside.Hide();
        // Stops the moment the place is free. Running on for a whole second could let "Waiting"
        // take it before "Urgent" is queued.
        Game.StepUntil(() => Queue.Current is null);
        var urgent = Enqueue("Urgent", atFront: true);
        // Takes the place back from within the event, before the queue can turn to "Waiting".
        urgent.HideFinished += _ => (Queue.Current = aside).Show();
        Game.Pass(1);
        Screen.ShownTexts.ShouldBe(["Urgent"]);
        urgent.Hide();
        Game.Pass(1);

        Screen.ShownTexts.ShouldBe(["Aside"]);
    }

    private Popup Enqueue(string name, bool atFront = false)
    {
        var root = Screen.Root.AddRect(name).Add<Image>().SceneObject;
        var popup = root.Add(new Popup { Body = AddButton(name, parent: root).RectTransform });
        popup.HideFinished += hidden => _finished.Add(hidden.Name);
        Queue.Enqueue(popup, atFront);
        return popup;
    }
}
