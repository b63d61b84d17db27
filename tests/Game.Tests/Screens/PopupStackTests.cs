using Content.Ui;
using Engine.Injection;
using Engine.Input;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Game.Tests.Screens;

public sealed class PopupStackTests : ScreenTest
{
    private readonly SmartButton _behind;

    public PopupStackTests() => _behind = Show(page => page.Button("CONTINUE"));

    [Theory]
    [InlineData("mouse", "HasOutput: True, Output: 1")]
    [InlineData("enter", "HasOutput: True, Output: 0")]
    [InlineData("keys", "HasOutput: True, Output: 1")]
    [InlineData("gamepad", "HasOutput: True, Output: 1")]
    [InlineData("escape", "HasOutput: False, Output: 0")]
    [InlineData("east", "HasOutput: False, Output: 0")]
    [InlineData("cross", "HasOutput: False, Output: 0")]
    public void A_choice_is_answered_or_dismissed_with_any_device(string how, string expected)
    {
        Game.Application.Input.Mouse.IsLocked = true;
        var answer = Ask("A");
        Settle();
        IsScreenFree().ShouldBeFalse();

        Action act = how switch
        {
            "mouse" => () => Screen.Click("No"),
            "enter" => () => Screen.Press(Key.Return),
            "keys" => () => Screen.Press(Key.Tab, Key.Tab, Key.Space),
            "gamepad" => () => Screen.Press(GamepadButton.DpadLeft, GamepadButton.DpadLeft, GamepadButton.South),
            "escape" => () => Screen.Press(Key.Escape),
            "east" => () => Screen.Press(GamepadButton.East),
            _ => () => Screen.Click(Game.Application.Popups.Current!.SceneObject.GetInChildren<DismissPopupButton>()!),
        };
        act();

        answer.IsCompleted.ShouldBeFalse();
        Game.Await(answer).ToString().ShouldBe(expected);
        IsScreenFree().ShouldBeTrue();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.6f)]
    public void Popups_on_top_come_first_and_then_the_others_return_in_order(float secondsBetween)
    {
        List<Task<AsyncChoiceUIPopup.Result>> answers = [];
        foreach (var (name, isOnTop) in new[] { ("A", false), ("B", false), ("C", true), ("D", true) })
        {
            answers.Add(Ask(name, isOnTop));
            Game.Pass(secondsBetween);
        }

        var seen = answers.ConvertAll(_ =>
        {
            var title = ShownTitle();
            Choose("No");
            return title;
        });

        string.Join(' ', seen).ShouldBe("D C A B");
        answers.ShouldAllBe(answer => Game.Await(answer) == new AsyncChoiceUIPopup.Result(1));
        IsScreenFree().ShouldBeTrue();
    }

    [Fact]
    public void A_popup_that_is_closing_keeps_its_answer_when_another_comes_on_top()
    {
        var first = Ask("A");
        Settle();
        Screen.Click("No");

        Ask("B", isOnTop: true);

        Game.Await(first).Output.ShouldBe(1);
        Choose("Yes");
        IsScreenFree().ShouldBeTrue();
    }

    [Fact]
    public void A_popup_that_fails_or_closes_while_it_is_configured_leaves_the_screen_as_it_was()
    {
        Ask("A");
        var done = new TaskCompletionSource<bool>();
        done.SetResult(false);

        Should.Throw<ArgumentException>(() => Game.Await(WaitFor(null)));
        Game.Await(WaitFor(done)).Output.ShouldBe(2);

        ShownTitle().ShouldBe("A");
        Choose("Yes");
        IsScreenFree().ShouldBeTrue();
    }

    [Theory]
    [InlineData("button", 0)]
    [InlineData("true", 1)]
    [InlineData("false", 2)]
    [InlineData("failure", -1)]
    [InlineData("while aside", 1)]
    public void A_waiting_popup_says_how_the_wait_ended(string end, int expected)
    {
        var work = new TaskCompletionSource<bool>();
        var answer = WaitFor(work);
        Settle();
        Screen.Press(Key.Escape);

        if (end == "button")
        {
            Screen.Click("Cancel");
        }
        else if (end == "while aside")
        {
            Ask("A", isOnTop: true);
            Settle();
            work.SetResult(true);
            Choose("Yes");
        }
        else
        {
            _ = end == "failure" ? work.TrySetException(new IOException()) : work.TrySetResult(bool.Parse(end));
        }

        Game.Await(answer).ShouldBe(new(expected));
        work.Task.IsCompleted.ShouldBeTrue();
        IsScreenFree().ShouldBeTrue();
    }

    [Fact]
    public void The_end_of_a_scope_cancels_its_popups_wherever_they_stand_and_spares_the_rest()
    {
        var menus = Services.BuildChild("Menus", _ => { });
        var below = Ask("A");
        var queued = Ask("B", scope: menus);
        Settle();
        var aside = Ask("C", isOnTop: true, menus);
        Settle();
        Ask("D", isOnTop: true);
        Settle();

        menus.Dispose();

        ShownTitle().ShouldBe("D");
        (queued.IsCanceled, aside.IsCanceled).ShouldBe((true, true));
        Choose("Yes");
        ShownTitle().ShouldBe("A");
        Choose("No");
        Game.Await(below).Output.ShouldBe(1);
        IsScreenFree().ShouldBeTrue();
    }

    [Fact]
    public void The_popup_on_screen_goes_with_its_scope()
    {
        var menus = Services.BuildChild("Menus", _ => { });
        var answer = Ask("A", scope: menus);
        Settle();

        menus.Dispose();

        IsScreenFree().ShouldBeTrue();
        answer.IsCanceled.ShouldBeTrue();
    }

    [Fact]
    public void A_popup_that_cannot_be_shown_says_so_at_once()
    {
        Ask("A");
        Game.Await(
                Manager.AddToTopOfQueue<AsyncChoiceUIPopup, AsyncChoiceUIPopup.Input, int>(
                    Question("B"),
                    allowMultiples: false
                )
            )
            .HasOutput.ShouldBeFalse();
        ShownTitle().ShouldBe("A");

        Services.Resolve<Canvas>().Enabled = false;
        Game.Await(Ask("C")).HasOutput.ShouldBeFalse();
        Game.TakeErrors().ShouldHaveSingleItem().ShouldContain("canvas being null");

        Game.Application.Device.IsBatchMode = true;
        Should.Throw<InvalidOperationException>(() => Game.Await(Ask("D")));
    }

    private AsyncChoiceUIPopup.Input Question(string title) =>
        new(
            Localiser.Verbatim(title),
            Localiser.Empty,
            [Popups.ButtonOf(ButtonType.Confirm, "YES"), Popups.ButtonOf(ButtonType.Cancel, "NO")]
        );

    private Task<AsyncChoiceUIPopup.Result> Ask(string title, bool isOnTop = false, Scope? scope = null) =>
        (scope ?? Services).Resolve<AsyncPopupUtils>().ShowChoicePopup(Question(title), isOnTop);

    private Task<AsyncWaitForTaskPopup.Result> WaitFor(TaskCompletionSource<bool>? work) =>
        Manager.AddToTopOfQueue<AsyncWaitForTaskPopup, AsyncWaitForTaskPopup.Input, int>(
            new("OK", "OK", [new(PopupBasics.CancelButton.Value, "CANCEL")], work)
        );

    private string ShownTitle()
    {
        Settle();
        return Screen.ShownTexts.Single(text => text.Length == 1);
    }

    /// <summary>The button behind takes a click, and nothing is left on the popups' canvas.</summary>
    private bool IsScreenFree()
    {
        Settle();
        var wasClicked = false;
        using var clicks = _behind.OnClickAsObservable().Subscribe(_ => wasClicked = true);
        Screen.Click(_behind);
        return wasClicked && Services.Resolve<Canvas>().SceneObject.Children.IsEmpty;
    }
}
