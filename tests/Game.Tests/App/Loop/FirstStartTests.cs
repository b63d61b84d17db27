using Engine.Input;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Utils;

namespace Game.Tests.App;

public sealed class FirstStartTests
{
    [Fact]
    public void A_new_player_is_asked_three_things_and_at_the_next_start_nothing()
    {
        using var services = new TestServices();
        using var folder = new TemporaryFolder();
        var device = new TestGameOptions
        {
            Services = services,
            DataFolder = folder.Path,
            AsksFirstQuestions = true,
        };
        using (var first = new TestGame(device))
        {
            first.Answer("Terms of service", "Accept");
            first.Answer("Welcome to the crew", "Play as guest");
            first.Until(() => first.Application.Ui.Focus.Selected is InputField { IsEditing: true });
            first.Screen.Type("Marlow");
            first.Screen.Press(Key.Return);
            var profile = first.AwaitMainMenu().Resolve<GlobalModel>().LocalPlayerProfileModel.Value!;
            services.Inside(
                profile.Entity.Id!,
                call =>
                {
                    call.Player.Balances.Add("CA", 12_500);
                    return 0;
                }
            );

            first.AwaitCalm("Quit");
            first.Screen.Click("Quit");
            first.Answer("Call it a night?", "OK");
            first.AwaitExit().ShouldBe(ExitCode.ManualQuit);
        }

        using (var second = new TestGame(device))
        {
            var model = second.AwaitMainMenu().Resolve<GlobalModel>();

            new[] { "Marlow", "12,500", "Version 1.0.0" }.ShouldBeSubsetOf(second.Screen.ShownTexts);
            model.LocalPlayerProfileModel.Value!.ProfileData.CurrentVersion.Value.ShouldBe(
                GameVersion.AlphaNumericVersion
            );

            // The first way back from a search is out of the search.
            second.AwaitCalm("Play");
            second.Screen.Click("Play");
            second.AwaitText("Stop");
            second.Screen.Press(Key.Escape);
            second.AwaitText("Play");
            second.Frames.Pass(0.5f);
            second.Screen.ShownTexts.ShouldNotContain("Call it a night?");
        }

        // The services of a friend have no account of his, but he needs no second lesson.
        using var elsewhere = new TestServices();
        using var guest = new TestGame(device with { Services = elsewhere, PlaysTutorial = true });
        guest.Answer("A different account", "Continue");
        guest.Until(() => guest.Application.Ui.Focus.Selected is InputField { IsEditing: true });
        guest.Screen.ShownTexts.ShouldContain(text => text.StartsWith("This server doesn’t know you yet"));
        guest.Screen.Press(Key.Return);
        guest.AwaitMainMenu();
    }

    [Fact]
    public void A_player_with_only_a_gamepad_who_closes_the_name_prompt_goes_by_an_alias()
    {
        using var game = new TestGame(new() { AsksFirstQuestions = true });
        game.Answer("Terms of service", "Accept");
        game.Answer("Welcome to the crew", "Play as guest");
        game.Until(() => game.Application.Ui.Focus.Selected is InputField { IsEditing: true });
        var alias = ((InputField)game.Application.Ui.Focus.Selected!).Value;

        game.Screen.Press(GamepadButton.East, GamepadButton.East);

        game.AwaitMainMenu();
        game.Screen.ShownTexts.ShouldContain(alias);
        alias.ShouldNotBeEmpty();
    }

    [Fact]
    public void Declining_the_terms_ends_the_game_before_any_sign_in()
    {
        using var backend = new Middleman { Spoils = "/Client/" };
        using var game = backend.Start();
        game.Application.Preferences.Delete("accepted");

        game.Answer("Terms of service", "Decline and quit");

        game.AwaitExit().ShouldBe(ExitCode.TermsNotAccepted);
        (backend.HasSpoilt, game.Application.Preferences.GetInt("accepted")).ShouldBe((false, 0));
        game.Frames.TakeErrors().ShouldHaveSingleItem().ShouldContain("User did not accept");
    }
}
