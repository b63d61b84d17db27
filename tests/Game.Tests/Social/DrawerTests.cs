using Engine.Input;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Social;

namespace Game.Tests.Social;

public sealed class DrawerTests
{
    [Fact]
    public void A_key_opens_the_friends_and_what_is_typed_there_reaches_the_party()
    {
        using var game = new TestGame();
        game.AwaitState<MainMenusLauncher>();
        var party = game.Global.Resolve<PartyModel>();
        Onlooker.OpenParty(game);

        game.Screen.Press(Key.C);
        game.AwaitText("Friends");
        game.Screen.Click("Say something");
        game.Screen.Type("Anybody there?");
        game.Screen.Press(Key.Return);

        // Two of these letters are keys of the menus.
        game.Screen.Type("cool");
        game.Screen.Press(Key.Return);
        game.AwaitText("Anybody there?");
        game.AwaitText("cool");
        party.PartyChatChannel.Value.ChatMessages.Count.ShouldBe(2);
        party.IsInParty.Value.ShouldBeTrue();

        game.Screen.Press(Key.Escape);
        game.Screen.Press(Key.Escape);
        game.Until(() => game.Application.Views.Find("Friends")!.IsHidden);
        game.Screen.ShownTexts.ShouldNotContain("Call it a night?");

        game.Screen.Click("Friends and chat");
        game.Until(() => !game.Application.Views.Find("Friends")!.IsHidden);
    }
}
