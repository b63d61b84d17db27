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
        game.Global.Resolve<PartyFacade>().DesiredPartyId = $"party_{Guid.NewGuid()}";
        game.Until(() => party.IsInParty.Value);

        game.Screen.Press(Key.C);
        game.AwaitText("Friends");
        game.Screen.Click("Say something");
        game.Screen.Type("Anybody there?");
        game.Screen.Press(Key.Return);

        game.AwaitText("Anybody there?");
        party.PartyChatChannel.Value.ChatMessages.Count.ShouldBe(1);

        game.Screen.Press(Key.Escape);
        game.Until(() => game.Application.Views.Find("Friends")!.IsHidden);
        game.Screen.ShownTexts.ShouldNotContain("Call it a night?");
    }
}
