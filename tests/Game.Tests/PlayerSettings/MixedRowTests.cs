/*
 * Binds one polymorphic settings row to three models in turn and checks what stays on the screen.
 * The presenter finds the view for a model through the lookup of setting rows, so a second bind
 * has to replace the first view, and a model without an entry has to leave the row empty and log
 * one error.
 */
using Content.Ui;
using Engine.Ui;
using Game.Tests.Screens;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace Game.Tests.PlayerSettings;

public sealed class MixedRowTests : ScreenTest
{
    [Fact]
    public void A_row_that_is_bound_again_shows_only_its_new_model_and_nothing_for_an_unknown_type()
    {
        var graphics = new GraphicsSettingsModel();
        var row = Show(list =>
            list.AddRect("Row")
                .Add<AssignLocalIdentityToSubPresenters>()
                .SceneObject.Add(new DelegatingPolymorphicPresenter { _lookup = SettingRows.Lookup.Value })
        );

        row.Bind<IPolymorphicModel>(graphics.FpsSettings);
        row.Bind<IPolymorphicModel>(graphics.AntiAliasingSetting);
        Choose("4×");

        // Choosing 4× stores 2, its place in the list counted from zero, while the frame rate
        // bound earlier keeps its 0.
        Screen.ShownTexts.ShouldBe(["Anti-aliasing", "Smoother edges, at some cost in speed", "Off", "2×", "4×"]);
        (graphics.FpsSettings.Value.Value, graphics.AntiAliasingSetting.Value.Value).ShouldBe((0, 2));
        row.SceneObject.RectTransform.Size.Y.ShouldBeGreaterThan(70);
        row.SceneObject.Children[0].RectTransform.Size.ShouldBe(row.SceneObject.RectTransform.Size);

        row.Bind<IPolymorphicModel>(new IntSetting());
        Settle();

        Screen.ShownTexts.ShouldBeEmpty();
        Game.TakeErrors().ShouldHaveSingleItem().ShouldContain("Missing type: IntSetting");
    }
}
