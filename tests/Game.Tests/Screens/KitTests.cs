/*
 * Builds small pages out of the widgets of the kit and works them with gamepad, keyboard, mouse
 * and code. Show takes a function that fills the page and hands back the widgets the test needs.
 * Inputs go through Screen, and the results are read from the widgets, the shown texts or the
 * sounds that were played.
 */
using Content.Texts;
using Content.Ui;
using Engine.Async;
using Engine.Input;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Game.Tests.Screens;

public sealed class KitTests : ScreenTest
{
    [Fact]
    public void A_page_of_settings_is_worked_with_a_gamepad_alone()
    {
        var (toggle, slider, stepper, dropdown) = Show(page =>
            (
                page.Setting("OK").Switch(),
                page.Setting("OK").Slider(60, 110, 90, 5, "0°"),
                page.Setting("OK").Stepper("YES", "NO", "BACK"),
                page.Setting("OK").Dropdown("YES", "NO")
            )
        );

        Screen.Press(GamepadButton.DpadDown, GamepadButton.South);
        Screen.Press(GamepadButton.DpadDown, GamepadButton.DpadRight);
        // Left from the first choice goes round to the last, so the stepper ends at 2.
        Screen.Press(GamepadButton.DpadDown, GamepadButton.DpadLeft);
        // South opens the list, down moves to its second entry and South takes it, which is index
        // 1.
        Screen.Press(GamepadButton.DpadDown, GamepadButton.South, GamepadButton.DpadDown, GamepadButton.South);
        // The language changes after the page was built, so the texts already on it must follow.
        Services.Resolve<LocalisationFacade>().Speak("de");

        (toggle.IsOn, slider.Value, stepper.Value, dropdown.Value).ShouldBe((true, 95, 2, 1));
        Screen.ShownTexts.Where(text => text != "OK").ShouldBe(["95°", "Zurück", "Nein"]);
    }

    [Fact]
    public void A_list_that_has_room_neither_below_nor_above_stays_within_the_window()
    {
        var dropdown = Show(page =>
        {
            page.Gap(300);
            return page.Setting("OK").Dropdown([.. Enumerable.Repeat<LocalisationKey>("OK", 40)]);
        });
        // Raised far beyond the window, so that the window alone limits the list of 40 entries.
        dropdown.MaxListHeight = 4000;

        dropdown.Open();

        var (list, window) = (dropdown.List.ScreenRect, dropdown.RectTransform.Canvas!.PixelRect);
        list.Min.Y.ShouldBeGreaterThanOrEqualTo(0);
        list.Max.Y.ShouldBeLessThanOrEqualTo(window.Max.Y);
    }

    [Fact]
    public void Widgets_are_heard_when_the_player_works_them_and_not_when_code_does()
    {
        var (toggle, back, locked) = Show(page =>
            (page.Row().Switch(), page.Button("BACK").SoundingBack(), page.Button("OK"))
        );
        List<UiSound> heard = [];
        Game.Application.UiSounds.Played += heard.Add;

        (toggle.IsOn, locked.Button.Interactable) = (true, false);
        back.Button.Click();
        heard.ShouldBeEmpty();

        Screen.Hover(toggle);
        Screen.Click(toggle);
        Screen.Hover(back);
        Screen.Click(back);
        Screen.Click(locked);
        // The locked button does not act, but it does answer the click with an error sound.
        heard.ShouldBe([UiSound.Hover, UiSound.Toggle, UiSound.Hover, UiSound.Back, UiSound.Error]);
    }

    [Fact]
    public void Keys_step_through_tabs_unless_a_field_or_a_popup_has_them()
    {
        var field = Show(page =>
        {
            var (tabs, input, pages) = (page.TabBar(), page.InputField(), page.AddRect("Pages").GrowTall());
            Array.ForEach(["YES", "NO", "BACK"], key => tabs.Page(pages, key).Words($"page {key}"));
            return input;
        });

        // Back from the first tab leads round to the last, and the shoulder button then leads on
        // to the first again.
        Screen.Press(Key.Q);
        ShownPage().ShouldBe("page BACK");
        Screen.Press(GamepadButton.RightShoulder);
        ShownPage().ShouldBe("page YES");
        Screen.ShownTexts.ShouldContain("RB");

        // Somebody else's, which has shapes on it.
        Screen.Feed.Tap(Screen.Feed.Connect(labels: GamepadLabels.Shapes), GamepadButton.DpadUp);
        Settle();
        Screen.ShownTexts.ShouldContain("R1");

        field.BeginEditing();
        Screen.Press(Key.E);
        field.EndEditing();
        // Not awaited, because the popup has to stay open while the key is pressed.
        Popups.ShowNotEnoughDiskSpacePopup(1).Forget();
        Screen.Press(Key.E);
        ShownPage().ShouldBe("page YES");

        string ShownPage()
        {
            Settle();
            // Single also fails if two pages are shown at once.
            return Screen.ShownTexts.Single(text => text.StartsWith("page", StringComparison.Ordinal));
        }
    }
}
