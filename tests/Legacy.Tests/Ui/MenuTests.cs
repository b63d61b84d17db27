/*
 * Plays the arcade's menu as a player would: TestCanvas clicks on texts, drags and presses keys,
 * and the tests look at the texts that are shown. The constructor makes the application, then the
 * canvas, then the menu, and lets a second go by so that the menu is up when a test begins. The
 * static instances of PopUp and HintSystemManager are there once the menu is, so the tests use
 * them without making any. Answers and changes of page take time too, which is why most clicks are
 * followed by Pass.
 */
using Engine.Device;
using Engine.Input;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;
using Legacy.Arcade;
using Legacy.Texts;
using Legacy.Ui;

namespace Legacy.Tests.Ui;

public sealed class MenuTests : IDisposable
{
    private readonly TestApplication _test = new();
    private readonly TestCanvas _hands;
    private readonly SceneObject _menu;

    public MenuTests()
    {
        _hands = new TestCanvas(_test);
        _menu = _test.Application.Scenes.Active.Add(ArcadeMenu.Build());
        _test.Pass(1);
    }

    public void Dispose() => _test.Dispose();

    [Fact]
    public void A_language_is_chosen_from_the_list_and_changes_every_word()
    {
        _hands.ShownTexts.ShouldContain("PLAY");
        _hands.ShownTexts.ShouldNotContain("Русский");

        _hands.Click("English");
        _hands.Click("Русский");

        _hands.ShownTexts.ShouldContain("ИГРАТЬ");
        // The one that remains is the button with the chosen language. With the list still open,
        // the word would be there twice.
        _hands.ShownTexts.Count(text => text == "Русский").ShouldBe(1, "the list has closed");
        TextBase.CurrentLanguage.ShouldBe("Russian");
    }

    [Fact]
    public void A_question_takes_one_answer()
    {
        List<string> heard = [];
        PopUp.Instance!.Show(
            "Name",
            "Who are you?",
            PopUp.Buttons.OK | PopUp.Buttons.Input,
            answer => heard.Add($"{answer}"),
            (answer, text) => heard.Add($"{answer} {text}"),
            "Ann"
        );
        _test.Pass(1);
        _hands.ShownTexts.ShouldContain("Who are you?");
        _hands.ShownTexts.ShouldNotContain("No");

        // The OK button is labelled Yes. It is clicked a second time while the question is
        // closing, which must not give a second answer. Nothing is heard until the closing is
        // done.
        _hands.Click("Yes");
        PopUp.Instance.m_OKButton.Click();
        heard.ShouldBeEmpty();
        _test.Pass(1);
        // One click calls both callbacks, first the plain one and then the one with the text,
        // which is still the "Ann" given at the start.
        heard.ShouldBe(["OK", "OK Ann"]);
        _hands.ShownTexts.ShouldNotContain("Who are you?");
    }

    [Fact]
    public void An_answer_can_bring_the_next_question()
    {
        List<string> heard = [];
        var popUp = PopUp.Instance!;
        // The second question is put from within the answer to the first. The pop-up must have
        // finished with the old question before it calls back, or its clearing up would wipe out
        // the new callbacks.
        popUp.Show("1", "Sure?", PopUp.Buttons.OK, _ => popUp.Show("2", "Really?", PopUp.Buttons.OK, Hear, HearText));
        _test.Pass(1);
        _hands.Click("Yes");
        _test.Pass(1);
        heard.ShouldBeEmpty();
        _hands.Click("Yes");
        _test.Pass(1);
        heard.ShouldBe(["OK", "text"]);

        void Hear(PopUp.Buttons answer) => heard.Add($"{answer}");
        void HearText(PopUp.Buttons answer, string text) => heard.Add("text");
    }

    [Fact]
    public void A_notice_stays_on_the_screen_however_far_it_is_dragged()
    {
        var notice = _menu.Find("Notice")!.RectTransform;
        // The drag goes far beyond the screen of 1920 by 1080, and the notice has to stop with its
        // far corner exactly at the edge.
        _hands.Drag(_hands.CenterOf(notice), new(5000, 3000));
        notice.ScreenRect.Max.ShouldBe(new(1920, 1080));

        // It lies there the next time, too.
        _menu.Destroy();
        // Lets the old menu go before the new one is built, so the place of the notice must have
        // been kept outside the menu.
        _test.Step();
        var again = _test.Application.Scenes.Active.Add(ArcadeMenu.Build()).Find("Notice")!.RectTransform;
        _test.Step();
        again.ScreenRect.Max.X.ShouldBe(1920, 0.01f);
        again.ScreenRect.Max.Y.ShouldBe(1080, 0.01f);
    }

    [Fact]
    public void Weapons_and_clothes_are_looked_at_where_they_are_made()
    {
        // The camera starts at the default position, and Escape has to bring it back to exactly
        // there.
        var eye = _test.Create("Eye").Add<Camera>().Transform;
        var bench = Corner.Of(Workbench.WeaponBench).Pose.Position;
        _hands.Click("WEAPONS");
        _test.Pass(1);
        Vector3.Distance(eye.Position, bench).ShouldBeLessThan(4);
        _hands.ShownTexts.ShouldNotContain("PLAY");
        // The wardrobe is reached straight from the workbench. No time passes before the next
        // check, so the camera has to move with the click itself.
        _hands.Click("Wardrobe");
        Vector3.Distance(eye.Position, Corner.Of(Wardrobe.ArmourRack).Pose.Position).ShouldBeLessThan(4);
        _hands.Press(Key.Escape);
        _test.Pass(1);
        eye.Position.ShouldBe(default);
        _hands.ShownTexts.ShouldContain("PLAY");
    }

    [Fact]
    public void One_of_three_safes_opens_and_the_way_back_leads_to_the_menu()
    {
        SafeRoom.Install();
        // Looks at the screen anew at each call. Prizes are told from other texts by the "A " they
        // begin with.
        string[] Prizes() => [.. _hands.ShownTexts.Where(text => text.StartsWith("A "))];
        _hands.Click("PRIZES");
        _test.Pass(1);
        _hands.ShownTexts.ShouldNotContain("PLAY");
        // One click uncovers all three prizes and takes away the remaining "Open" buttons, so no
        // second safe can be chosen.
        _hands.Click("Open");
        Prizes().Distinct().Count().ShouldBe(3);
        _hands.ShownTexts.ShouldNotContain("Open");

        _hands.Click("Back");
        _test.Pass(1);
        Prizes().ShouldBeEmpty();
        _hands.ShownTexts.ShouldContain("PLAY");

        // The second visit is there to leave by Escape, since the first one left by the button.
        _hands.Click("PRIZES");
        _test.Pass(1);
        _hands.Press(Key.Escape);
        _test.Pass(1);
        _hands.ShownTexts.ShouldContain("PLAY");
    }

    [Fact]
    public void Hints_come_for_one_side_and_then_for_the_other_none_twice()
    {
        HashSet<string> hints = [];
        for (var i = 0; i < HintSystemManager.MaxIndexBasic; i++)
        {
            _hands.ShownTexts.ShouldContain(i % 2 == 0 ? "FOR ENFORCERS" : "FOR HEISTERS");
            // Add gives false for a text that is already in the set, so a hint that came twice
            // would fail here.
            hints.Add(_menu.Find("Hint")!.GetInChildren<Text>()!.Value).ShouldBeTrue();
            // The extra sixtieth of a second, one frame, makes sure that the check falls behind
            // the change of hints and not right on it.
            _test.Pass(10.5f + 1 / 60f);
        }

        var hint = _menu.Find("Hint")!.GetInChildren<Text>()!;
        var english = hint.Value;
        TextBase.CurrentLanguage = "Russian";
        // The hint is on the screen already, so its text has to change with the language without
        // waiting for the next hint.
        hint.Value.ShouldNotBe(english);

        HintSystemManager.Instance!.StopShowingHints();
        // Longer than a hint stays, so one that was still due would have come by now.
        _test.Pass(20);
        _hands.ShownTexts.ShouldNotContain("FOR ENFORCERS");
        _hands.ShownTexts.ShouldNotContain("FOR HEISTERS");
    }

    [Fact]
    public void Personal_hints_come_in_pairs()
    {
        var hints = HintSystemManager.Instance!;
        // The hints the menu brought along would spoil the counts below.
        hints.m_PersonalHints.Clear();
        hints.m_CommonHints.Clear();
        foreach (var i in Enumerable.Range(0, 4))
        {
            hints.AddHint($"heister|a#{i}#b#two#c#three");
        }

        // Two parts after the bar are too few for a personal hint, which has six. All five hints
        // count as common, but only four as personal.
        hints.AddHint("Enforcer|too#few");
        (hints.m_PersonalHints.Count, hints.m_CommonHints.Count).ShouldBe((4, 5));
        // The first number has to be even and the second one higher, so hints come as 0 and 1 or
        // as 2 and 3, but never as 1 and 2.
        var (first, second) = (hints.GetHint(), hints.GetHint());
        (int.Parse(first.m_String1) % 2, int.Parse(second.m_String1)).ShouldBe((0, int.Parse(first.m_String1) + 1));
        first.m_Caption.ShouldBe("<color=#ff2e43>AS HEISTER</color>");
    }

    [Fact]
    public void The_way_back_closes_the_rooms_with_the_safes()
    {
        var scenes = _test.Application.Scenes;
        foreach (var name in (string[])["Safes", "SafeCards", "Vault7", "Street"])
        {
            scenes.CreateScene(name);
        }

        // The scene of the chosen safe has no fixed name, so it closes only because it is named
        // here. Street is there to show that other scenes stay.
        BackToMenu.m_SafeLevel = "Vault7";
        // The routine runs on the menu's pop-up, which lies in none of the scenes being closed and
        // so lives to finish the work.
        _menu.Get<PopUp>()!.StartRoutine(BackToMenu.GoBackToMainMenu());
        _test.Pass(1);
        scenes.Loaded.Select(scene => scene.Name).ShouldBe(["Untitled", "Street"]);
    }

    [Fact]
    public void A_pause_is_measured()
    {
        _test.Create("Watcher").Add<AppPauseWatcher>();
        var window = _test.Application.Window;
        window.IsPaused = true;
        _test.Pass(2.5f);
        window.IsPaused = false;
        // Measured in milliseconds: 2.5 seconds give 2500, with 10 to spare on either side for the
        // length of a frame.
        AppPauseWatcher.PassedTime.ShouldBeInRange(2490, 2510);
    }

    /// <summary>
    /// A plain IPv4 address and a text that is no address get the same answer, so Any says here
    /// that there is nothing to convert.
    /// </summary>
    [Theory]
    [InlineData("10.0.0.1")]
    [InlineData("nowhere")]
    public void No_address_needs_turning_here(string address) =>
        IPv4ToIPv6.GetIPv64(address).ShouldBe(System.Net.IPAddress.Any);
}
