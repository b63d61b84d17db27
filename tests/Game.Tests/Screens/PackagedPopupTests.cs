using Content.Baking;
using Content.Ui;
using Engine.Async;
using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Game.Tests.Screens;

public sealed class PackagedPopupTests : ScreenTest
{
    [Fact]
    public void A_popup_that_is_not_built_in_is_loaded_by_the_name_of_its_class()
    {
        using var folder = new TemporaryFolder();
        Baker.Bake(
            [
                new Entry<AsyncChoiceUIPopupVertical>(Bare)
                {
                    Package = "Popups",
                    Address = nameof(AsyncChoiceUIPopupVertical),
                },
            ],
            folder.Path
        );
        Game.Application.Content.Local = new FolderSource(folder.Path);
        var manager = Services
            .BuildChild(
                "Loading",
                builder =>
                {
                    builder.RegisterInstance(new BuiltInPopups());
                    builder.RegisterLoadingFacade();
                }
            )
            .Resolve<AsyncPopupManager>();

        var answer = manager.AddToQueue<AsyncChoiceUIPopupVertical, AsyncChoiceUIPopupVertical.Input, int>(
            new("OK", "OK", null, [new(PopupBasics.ConfirmButton.Value, "YES")])
        );
        Game.Await(Frame.Until(() => Game.Application.Popups.Current is not null));
        Choose("Yes");
        var missing = manager.AddToQueue<AsyncTermsOfServicePopup, AsyncTermsOfServicePopup.Input, int>(new([]));

        Game.Await(answer).ShouldBe(new(0));
        Should
            .Throw<ArgumentException>(() => Game.Await(missing))
            .Message.ShouldBe("No popup prefab with  name: AsyncTermsOfServicePopup");
    }

    /// <summary>Without texts, so that no font has to be baked.</summary>
    private static AsyncChoiceUIPopupVertical Bare()
    {
        var root = Containers.Loose();
        root.Add<Popup>();
        return root.Add(new AsyncChoiceUIPopupVertical { _buttonParent = root.Column() });
    }
}
