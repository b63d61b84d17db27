using Engine.Input;
using Engine.Ui;

namespace Engine.Tests.Ui;

public sealed class ControlTests : CanvasTest
{
    [Fact]
    public void A_slider_is_dragged_in_steps_and_nudged_by_keys_and_keeps_quiet_when_told_to()
    {
        var box = Screen.Box("Volume", 100, 0, 400, 40).Add<Image>().SceneObject;
        var slider = box.Add(
            new Slider
            {
                MaxValue = 100,
                Step = 10,
                Fill = box.AddRect("Fill").RectTransform,
            }
        );
        var heard = new List<float>();
        slider.Changes.Subscribe(heard.Add);

        Screen.Drag(new Vector2(225, 1060), new Vector2(900, 0));
        Screen.Press(GamepadButton.DpadRight, GamepadButton.DpadLeft);
        slider.SetWithoutNotify(50);

        heard.ShouldBe([30, 100, 90]);
        slider.Fill!.Size.X.ShouldBe(200);
    }

    [Fact]
    public void Of_the_toggles_of_a_group_one_stays_on()
    {
        var group = Screen.Root.Add<ToggleGroup>();
        var toggles = Enumerable
            .Range(0, 2)
            .Select(i => Screen.Box("Choice", 0, 50 * i, 50, 50).Add<Image>().SceneObject.Add<Toggle>())
            .ToList();

        Screen.Click(toggles[0]);
        Screen.Press(Key.DownArrow, Key.Space, Key.Space);
        toggles.Select(toggle => toggle.IsOn).ShouldBe([false, true]);

        group.AllowsNone = true;
        Screen.Click(toggles[1]);
        toggles[1].IsOn.ShouldBeFalse();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1030)]
    public void A_drop_down_opens_on_the_screen_and_is_worked_by_mouse_and_gamepad(float top)
    {
        var box = Screen.Box("Quality", 0, top, 200, 50).Add<Image>().SceneObject;
        var list = Screen
            .Box("List", 0, 0, 200, 0, box)
            .Add(new ColumnLayout { Heights = ChildSizing.Kept, Widths = ChildSizing.Kept })
            .SceneObject;
        var item = AddButton("Item", parent: list);
        (item.SceneObject.IsActive, list.IsActive) = (false, false);
        var dropdown = box.Add(
            new Dropdown
            {
                Caption = box.AddRect("Caption").Add<Text>(),
                List = list.RectTransform,
                ItemTemplate = item,
                Options = ["Low", "Medium", "High"],
            }
        );
        var outside = AddButton("Outside", 900);

        Screen.Click(dropdown);
        Screen.ShownTexts.ShouldBe(["Low", "Outside", "Low", "Medium", "High"]);
        Screen.Click("High");
        dropdown.Value.ShouldBe(2);

        Screen.Press(GamepadButton.South, GamepadButton.DpadUp, GamepadButton.South);
        Screen.Press(GamepadButton.South, GamepadButton.DpadUp, GamepadButton.East);
        Screen.Click(dropdown);
        Screen.Click(outside);

        Screen.ShownTexts.ShouldBe(["Medium", "Outside"]);
        Clicked.ShouldBeEmpty();
    }
}
