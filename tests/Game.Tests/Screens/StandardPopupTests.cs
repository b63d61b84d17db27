/*
 * Puts the standard popups in front of a player and checks both what they show and what they
 * answer: errors, lost connections, names, questions, terms and rebound controls. ScreenTest
 * supplies the application, the scope and the canvas. A test asks for a popup and keeps the
 * unfinished task, lets the screen settle, clicks or types, and only then awaits the answer. Most
 * answers are button numbers, which follow the order in which buttons are offered and not their
 * order on the screen.
 */
using System.Net;
using Content.Ui;
using Engine.Content;
using Engine.Device;
using Engine.Input;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Game.Tests.Screens;

public sealed class StandardPopupTests : ScreenTest
{
    private NetworkReachability Network
    {
        set => Game.Application.Device.Reachability = value;
    }

    /// <summary>
    /// The last value is the number that "OK" answers with. Numbers run through try again, support
    /// and OK, leaving out what is not offered. With all three, OK is 2 although it is shown
    /// second; without another try, support is 0 and OK is 1.
    /// </summary>
    [Theory]
    [InlineData(true, true, "Support|OK|Try again", 2)]
    [InlineData(true, false, "OK|Try again", 1)]
    [InlineData(false, true, "Support|OK", 1)]
    [InlineData(false, false, "OK", 0)]
    public void An_error_offers_what_it_was_asked_to_with_another_try_at_the_right(
        bool tryAgain,
        bool support,
        string expected,
        int wayOut
    )
    {
        var answer = Popups.ShowCriticalErrorPopup(new IOException(), tryAgain, support);
        Settle();

        // The second text is the message, which names the session; the buttons' labels start at
        // the third.
        Screen.ShownTexts[1].ShouldContain(GlobalPayloads.SessionId);
        string.Join('|', Screen.ShownTexts[2..]).ShouldBe(expected);
        Choose("OK");
        Game.Await(answer).Output.ShouldBe(wayOut);
    }

    [Fact]
    public void Damaged_files_are_to_be_unpacked_anew_and_offer_no_try_in_vain()
    {
        // All the flags are set, yet for damaged content only "Quit" is offered. It still answers
        // 2, its number among three choices.
        var answer = Popups.ShowExceptionPopupAfterCheckingInternet(
            new ContentException("Torn"),
            true,
            true,
            true,
            true
        );
        Settle();

        Screen.ShownTexts[1..].ShouldBe(["Files of the game are damaged or missing. Unpack it anew.", "Quit"]);
        Choose("Quit");
        Game.Await(answer).Output.ShouldBe(2);
        Game.TakeErrors().ShouldHaveSingleItem();
    }

    [Fact]
    public void Support_is_a_copied_report_until_a_support_desk_has_loaded()
    {
        // No support desk has been announced yet, so Support puts the report on the clipboard and
        // shows a further popup to confirm. The answer is 0, since support is the first choice
        // when no other try is offered.
        var beforeLoading = Popups.ShowCriticalErrorPopup(new IOException("No disk"), false, true);
        Choose("Support");
        Choose("OK");
        Game.Await(beforeLoading).ShouldBe(new(0));
        Game.Application.Input.Clipboard.Text.ShouldContain("No disk");

        List<Uri> opened = [];
        Game.Application.Window.UrlOpened += opened.Add;
        // Announcing the launcher with a scope that holds a support desk is what switches Support
        // from the clipboard to a web page.
        var global = Services.BuildChild("Global", builder => builder.Register<SupportDesk>().AsInterfaces());
        var lazy = new LazyResolver(SafeLog.GetSafeLogger());
        lazy.NotifyStateLoaded<GlobalLauncher>(global);
        // Built by hand to take the prepared resolver, but with the same manager, so that its
        // popup comes up on the same screen.
        var afterLoading = new AsyncPopupUtils(
            Manager,
            PopupBasics.Templates.Value,
            SafeLog.GetSafeLogger(),
            Services,
            lazy
        ).ShowCriticalErrorPopup(new IOException(), true, true);
        Choose("Support");
        Game.Await(afterLoading).ShouldBe(new(1));
        opened.ShouldHaveSingleItem().AbsolutePath.ShouldBe($"/{GlobalPayloads.SessionId}");
    }

    [Fact]
    public void An_error_while_offline_waits_for_the_connection_and_then_asks_for_another_try()
    {
        Network = NetworkReachability.None;
        var answer = Popups.ShowExceptionPopupAfterCheckingInternet(new IOException("Lost"), false, true, true);
        Settle();
        Screen.ShownTexts.ShouldContain("No connection");

        // Nobody presses a button here: the returning connection alone ends the wait, and the
        // answer is 0, another try.
        Network = NetworkReachability.LocalNetwork;

        Game.Await(answer).ShouldBe(new(0));
        // Now online and with no other try allowed, the call answers 1, again without a click.
        // Each of the two calls has logged one error.
        Game.Await(Popups.ShowExceptionPopupAfterCheckingInternet(new WebException(), false, false, true))
            .ShouldBe(new(1));
        Game.TakeErrors().Count.ShouldBe(2);
    }

    [Fact]
    public void All_scopes_share_one_wait_for_a_connection_and_none_goes_on_without_one()
    {
        Network = NetworkReachability.None;
        // Comes from a child scope, to show that the wait is shared across scopes and not only
        // within one.
        var other = Services.BuildChild("Menus", _ => { }).Resolve<AsyncPopupUtils>();
        var waits = Array.ConvertAll(
            [Popups, Popups, other],
            popups => popups.EnsureInternetConnectionWithPopup(NetworkReachability.Carrier)
        );
        Settle();
        // Three requests but the two texts of a single popup, and none of the tasks may finish
        // while there is no connection.
        Screen.ShownTexts.Count.ShouldBe(2);
        waits.ShouldAllBe(wait => !wait.IsCompleted);

        Network = NetworkReachability.Carrier;
        // One click on the shared popup has to release all three waits.
        Choose("Use mobile data");

        waits.ShouldAllBe(wait => wait.IsCompletedSuccessfully);
        Game.Await(waits[0]).ShouldBe(NetworkReachability.Carrier);
        Screen.ShownTexts.ShouldBeEmpty();
    }

    /// <summary>
    /// "Al" is too short. "Al_" has the three characters but fails on the underscore, and "Zoë" on
    /// a letter outside A to Z.
    /// </summary>
    [Theory]
    [InlineData("Al", "Use at least 3 characters.")]
    [InlineData("Al_", "Use only the letters A to Z and digits.")]
    [InlineData("Zoë", "Use only the letters A to Z and digits.")]
    public void A_name_is_taken_only_once_it_is_valid(string name, string warning)
    {
        var answer = Manager.AddToQueue<AsyncInputFieldUIPopup, AsyncInputFieldUIPopup.Input, string>(
            new("OK", "OK", "Marlow", true, true, 3)
        );
        Settle();

        Screen.Type(name);
        Screen.Press(Key.Return);
        Screen.ShownTexts.ShouldContain(warning);

        // The popup is still open after the warning, and new typing replaces the old text: the
        // answer is "Ada", not the two names joined.
        Screen.Type("Ada");
        Screen.Press(Key.Return);
        Game.Await(answer).ShouldBe(new("Ada"));
    }

    /// <summary>
    /// "Yes" gives the text with its outer spaces kept; "No" gives null although something was
    /// typed.
    /// </summary>
    [Theory]
    [InlineData("Yes", " as typed ")]
    [InlineData("No", null)]
    public void A_question_gives_the_text_or_nothing(string button, string? expected)
    {
        var answer = Popups.ShowInputChoicePopup("OK", default, default, "YES", "NO");
        Settle();

        Screen.Type(" as typed ");
        Choose(button);

        Game.Await(answer).ShouldBe(new(expected));
    }

    [Fact]
    public void The_terms_stay_through_the_back_key_and_a_link()
    {
        List<Uri> opened = [];
        Game.Application.Window.UrlOpened += opened.Add;
        // The address is set on a clone, so the template shared with other tests stays as it is.
        var terms = StandardPopups.Terms.Value.SceneObject.Clone();
        terms.Require<AsyncTermsOfServicePopup>()._privacyPolicyURL = "https://example.org/privacy";
        Services.Resolve<BuiltInPopups>()._templates = [terms];
        var answer = Manager.AddToQueue<AsyncTermsOfServicePopup, AsyncTermsOfServicePopup.Input, int>(
            new([Popups.ButtonOf(ButtonType.Cancel, "NO"), Popups.ButtonOf(ButtonType.Confirm, "YES")])
        );

        Choose("Privacy policy");
        // Neither the link nor Escape may close the popup, or "Yes" could not be found afterwards.
        // Yes is the second button and so answers 1.
        Screen.Press(Key.Escape);
        Choose("Yes");

        Game.Await(answer).ShouldBe(new(1));
        opened.ShouldHaveSingleItem();
    }

    [Fact]
    public void A_button_taken_from_another_action_is_saved_as_taken()
    {
        var controls = Game.Application.Controls;
        var answer = Popups.ShowControllerInputPopup(new(InputActionId.Action.Reload));
        Settle();

        // East belongs to crouching at first. The popup names that conflict and waits, and South
        // accepts it.
        Screen.Press(GamepadButton.East);
        Screen.ShownTexts.ShouldContain(text => text.Contains("“Crouch”"));
        Screen.Press(GamepadButton.South);

        Game.Await(answer).Output.ConflictedAction.ShouldBe("ACTION_CROUCH");
        // Loading again drops what is only in memory, so the checks below see what was saved:
        // Reload has East, and Crouch is left without a button.
        controls.Load();
        controls.ControlFor(InputActionId.Action.Reload, InputDevice.Gamepad).ShouldBe(GamepadButton.East);
        controls.GamepadMap.BindingsOf(InputActionId.Action.Crouch).ShouldBeEmpty();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_key_that_is_not_confirmed_is_not_kept(bool isCancelled)
    {
        var controls = Game.Application.Controls;
        var answer = Popups.ShowControllerInputPopup(new(InputActionId.Action.Reload, InputDevice.KeyboardAndMouse));
        Settle();
        Screen.Press(Key.P);
        // The new key applies at once, while the popup is still open. Both ways of leaving must
        // therefore put R back.
        controls.ControlFor(InputActionId.Action.Reload, InputDevice.KeyboardAndMouse).ShouldBe(Key.P);

        if (isCancelled)
        {
            Screen.Click("Cancel");
        }
        else
        {
            Screen.Press(Key.Escape);
        }

        // The Cancel button counts as an answer, Escape does not; neither carries a value.
        Game.Await(answer).ShouldBe(new(HasOutput: isCancelled, default));
        controls.ControlFor(InputActionId.Action.Reload, InputDevice.KeyboardAndMouse).ShouldBe(Key.R);
    }

    private sealed class SupportDesk : ISupportLinks
    {
        public string BuildUrl(string? sessionId, string? subject) => $"https://example.org/{sessionId}";
    }
}
