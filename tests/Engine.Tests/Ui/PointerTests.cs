/*
 * Drives the canvas with a simulated mouse, fingers and keys, and checks which buttons report a
 * click and how far a list scrolls. Input goes in through Screen or its raw Feed, and results are
 * read from Clicked, control states and the texts on show. Raw feed calls need a Game step or pass
 * before their effect can be checked.
 */
using Engine.Input;
using Engine.Ui;

namespace Engine.Tests.Ui;

public sealed class PointerTests : CanvasTest
{
    [Fact]
    public void A_button_follows_the_mouse_and_clicks_only_if_it_is_let_go_on_it()
    {
        var button = AddButton("Start");
        var states = new List<ControlState>();
        button.StateChanged += states.Add;

        Screen.Hover(button);
        // The press starts on the button but ends away from it, so the state falls back to Normal
        // without a click; the single "Start" comes from the click that follows.
        Screen.Drag(Screen.CenterOf(button), new Vector2(900, 500));
        states.ShouldBe([ControlState.Highlighted, ControlState.Pressed, ControlState.Normal]);
        Screen.Click("Start");
        Screen.Press(Key.Mouse1);

        Clicked.ShouldBe(["Start"]);
    }

    [Fact]
    public void Nothing_is_clicked_below_a_disabled_group_or_while_the_cursor_is_locked()
    {
        var button = AddButton("Start");
        // The group arrives after the button, which must still take on its ancestor's disabled
        // state.
        var group = Screen.Root.Add(new CanvasGroup { Interactable = false });
        button.State.ShouldBe(ControlState.Disabled);
        Screen.Click(button);

        group.Interactable = true;
        Game.Application.Input.Mouse.IsLocked = true;
        Screen.Click(button);
        Screen.Press(Key.DownArrow, Key.Space);

        Clicked.ShouldBeEmpty();
    }

    [Fact]
    public void Two_fingers_press_two_buttons_and_a_cancelled_one_clicks_nothing()
    {
        var (left, right) = (Screen.CenterOf(AddButton("Left")), Screen.CenterOf(AddButton("Right", 400)));

        Screen.Feed.Touch(1, left, TouchPhase.Began);
        Screen.Feed.Touch(2, right, TouchPhase.Began);
        // Finger 1 is cancelled while finger 2 is still down, so ending one touch must leave the
        // other's press alone.
        Screen.Feed.Touch(1, left, TouchPhase.Canceled);
        Screen.Feed.Touch(2, right, TouchPhase.Ended);
        Game.Step(3);

        Clicked.ShouldBe(["Right"]);
    }

    [Fact]
    public void A_list_scrolls_by_drag_wheel_and_bar_and_stays_within_its_content()
    {
        var list = AddList(20);

        // Moving from 900 to 1020 scrolls by the same 120, and the entry under the pointer must
        // not take the drag for a click.
        Screen.Drag(new Vector2(100, 900), new Vector2(100, 1020));
        list.Offset.Y.ShouldBe(120, 0.1);
        Clicked.ShouldBeEmpty();

        Screen.Feed.TurnWheel(50);
        Game.Pass(1);
        list.NormalizedPosition.Y.ShouldBe(1, 0.001);

        Screen.Drag(Screen.CenterOf(list.Bar!.Handle), new Vector2(210, 0));
        Screen.ShownTexts.ShouldBe(["16", "17", "18", "19"]);

        // The copy is taken first because destroying entries changes the child list. Two entries
        // fit the view, so the offset has to fall back and the bar has to go.
        Array.ForEach(list.Content!.SceneObject.Children[2..].ToArray(), entry => entry.DestroyImmediate());
        Game.Step();
        Screen.ShownTexts.ShouldBe(["0", "1"]);
        list.Bar.SceneObject.IsActive.ShouldBeFalse();
    }
}
