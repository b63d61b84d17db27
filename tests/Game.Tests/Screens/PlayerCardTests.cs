using Engine.Scenes;
using Game.Tests.App;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.Screens;

public sealed class PlayerCardTests
{
    [Fact]
    public void A_portrait_sits_in_its_frame_whichever_of_the_two_is_changed()
    {
        using var game = new TestGame();
        var choices = game.AwaitMainMenu().Resolve<GlobalModel>().LocalPlayerProfileModel.Value!.ProfileData;

        game.Until(() => IsShown("Portrait_Doorman", within: "Frame_Plain"));
        choices.Frame.Value = "Frame_Rope";
        game.Until(() => IsShown("Portrait_Doorman", within: "Frame_Rope"));
        choices.Portrait.Value = "Portrait_Keyhole";
        game.Until(() => IsShown("Portrait_Keyhole", within: "Frame_Rope"));

        bool IsShown(string portrait, string within) =>
            game
                .Application.Scenes.FindAll<ProfileCustomisationElement>()
                .Any(frame =>
                    frame.Name == $"{within}(Clone)"
                    && frame.SceneObject.GetAllInChildren<ProfileCustomisationElement>().Count == 2
                    && frame.SceneObject.Find($"{portrait}(Clone)") is { IsActiveInHierarchy: true }
                );
    }
}
