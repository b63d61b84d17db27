using Engine.Input;
using Engine.Ui;

namespace Engine.Tests.Ui;

public sealed class InputFieldTests : CanvasTest
{
    private readonly InputField _field;

    public InputFieldTests()
    {
        var box = Screen.Box("Name", 0, 0, 200, 40).Add<Image>().SceneObject;
        _field = box.Add(
            new InputField { Text = box.AddRect("Window").Add<Mask>().SceneObject.AddRect("Text").Add<Text>() }
        );
        Screen.Click(_field);
    }

    [Fact]
    public void Words_are_selected_cut_pasted_and_submitted()
    {
        string? submitted = null;
        _field.Submits.Subscribe(value => submitted = value);

        Screen.Type("night owls");
        Screen.Feed.Press(Key.LeftShift);
        Screen.PressWith(Key.LeftControl, Key.LeftArrow);
        Screen.Feed.Release(Key.LeftShift);
        Screen.PressWith(Key.LeftControl, Key.X);
        Screen.Press(Key.Backspace, Key.Home);
        Screen.PressWith(Key.LeftControl, Key.V);
        Screen.Press(Key.Return);

        submitted.ShouldBe("owlsnight");
        Game.Application.Input.Text.IsActive.ShouldBeFalse();
    }

    [Fact]
    public void A_composition_is_shown_at_the_caret_and_counts_only_once_it_is_written()
    {
        Screen.Type("ab");
        Screen.Press(Key.LeftArrow);
        Screen.Feed.Compose("qing", 4);
        Screen.Press(Key.Backspace, Key.Return);
        (_field.Text.Value, _field.Value).ShouldBe(("aqingb", "ab"));

        Screen.Type("青");

        (_field.Text.Value, _field.Value).ShouldBe(("a青b", "a青b"));
    }

    [Fact]
    public void Limit_and_backspace_never_split_a_letter()
    {
        _field.CharacterLimit = 7;

        Screen.Type("a\nb\u0007e\u0301x\U0001F4B0");
        _field.Value.ShouldBe("a be\u0301x");
        Screen.Press(Key.Backspace, Key.Backspace);

        _field.Value.ShouldBe("a b");
    }

    [Fact]
    public void A_long_line_slides_after_the_caret_and_a_drag_selects_from_it()
    {
        Screen.Type("the quick brown fox jumps over the lazy dog");
        _field.SceneObject.Find("Caret")!.RectTransform.ScreenRect.Max.X.ShouldBe(200, 0.1);

        Game.Pass(1);
        Screen.Drag(new Vector2(198, 1060), new Vector2(160, 1060));

        _field.SelectedText.ShouldBe("dog");
    }

    [Fact]
    public void A_password_is_neither_shown_nor_copied_and_escape_only_leaves_the_field()
    {
        _field.IsPassword = true;
        Screen.Type("1234");
        Screen.PressWith(Key.LeftControl, Key.A, Key.C);
        Screen.Feed.Tap(Key.Escape);
        Game.Step();

        Screen.ShownTexts.ShouldBe(["••••"]);
        Game.Application.Input.Clipboard.Text.ShouldBeEmpty();
        (_field.IsEditing, Screen.Ui.Focus.WasBackPressed).ShouldBe((false, false));
    }
}
