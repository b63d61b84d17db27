using Engine.Input;
using Game.Tests.App;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.Screens;

public sealed class PlayerCardTests
{
    [Fact]
    public void A_portrait_sits_in_its_frame_whichever_of_the_two_is_changed()
    {
        using var game = new TestGame();
        var choices = game.AwaitMainMenu().Resolve<GlobalModel>().LocalPlayerProfileModel.Value!.ProfileData;

        game.Until(() => IsShown(game, "Portrait_Doorman", within: "Frame_Plain"));
        choices.Frame.Value = "Frame_Rope";
        game.Until(() => IsShown(game, "Portrait_Doorman", within: "Frame_Rope"));
        choices.Portrait.Value = "Portrait_Keyhole";
        game.Until(() => IsShown(game, "Portrait_Keyhole", within: "Frame_Rope"));
    }

    [Theory]
    [InlineData("Portrait_Keyhole", "Portrait_Keyhole")]
    [InlineData("Nonsense", "Portrait_Doorman")]
    public void Friends_know_a_player_by_the_portrait_that_he_has_chosen(string chosen, string shown)
    {
        using var game = new TestGame();
        var menus = game.AwaitMainMenu();
        var friend = game.Services.SignIn();
        friend.Inside(call =>
        {
            call.Player.Objects.Set(
                "ProfileData",
                $$"""{"Name":"Osprey","Portrait":"{{chosen}}","Frame":"Frame_Rope"}"""
            );
            return 0;
        });
        var key = new TitlePlayerAccountId(friend.EntityId).ToEntityKey().ToProfileEntityKey();
        var profile = game.Await(menus.Resolve<PlayFabProfileFacade>().GetPlayFabProfileModel(key));
        menus.Resolve<GroupsManager>().GetModel().Friends.Add(profile!);

        game.Screen.Press(Key.C);

        game.Until(() => IsShown(game, shown, within: "Frame_Rope"));
    }

    private static bool IsShown(TestGame game, string portrait, string within) =>
        game
            .Application.Scenes.FindAll<ProfileCustomisationElement>()
            .Any(frame =>
                frame.Name == $"{within}(Clone)"
                && frame.SceneObject.GetAllInChildren<ProfileCustomisationElement>().Count == 2
                && frame.SceneObject.Find($"{portrait}(Clone)") is { IsActiveInHierarchy: true }
            );
}
