using Engine.Device;
using Engine.Input;
using Game.Tests.App;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.Screens;

public sealed class GearRoadTests
{
    [Fact]
    public void A_new_player_arms_himself_with_any_device_and_what_he_chose_last_survives_his_quitting()
    {
        using var services = new TestServices();
        using var folder = new TemporaryFolder();
        var device = new TestGameOptions { Services = services, DataFolder = folder.Path };
        using (var game = new TestGame(device))
        {
            game.AwaitMainMenu();
            game.Screen.Press(Key.Alpha2);
            game.AwaitText("Four sets");
            game.Screen.Press(Key.Return);
            game.AwaitText("Accuracy");
            game.Screen.Press(Key.E);
            game.AwaitText("Equip");
            game.Screen.Press(Key.Return, Key.F);
            game.AwaitText("Lantern dot");
            game.Screen.Press(Key.Return, Key.Escape, Key.Escape);

            game.AwaitText("Four sets");
            for (var steps = 0; steps < 3 && FocusOf(game) != "Throwable"; steps++)
            {
                game.Screen.Press(GamepadButton.DpadDown);
            }

            game.Screen.Press(GamepadButton.South);
            game.AwaitText("Lethal");
            game.Screen.Press(GamepadButton.RightShoulder);
            game.AwaitText("Equip");
            game.Screen.Press(GamepadButton.South, GamepadButton.East);

            game.AwaitText("Four sets");
            game.Screen.Click("Secondary");
            game.AwaitText("Clerk");
            game.Screen.Click("Clerk");
            game.AwaitText("Equip");
            game.Screen.Click("Equip");
            game.Application.Window.RequestClose();
            game.AwaitExit();
        }

        using var second = new TestGame(device);
        var loadout = second.AwaitMainMenu().Resolve<GlobalModel>().LoadoutPresetsModel.EquippedLoadoutModel.Value;
        new[]
        {
            loadout.PrimaryFirearmLoadout.FirearmId.Value.Value,
            loadout.SecondaryAbilityLoadout.AbilityId.Value.Value,
            loadout.SecondaryFirearmLoadout.FirearmId.Value.Value,
        }.ShouldBe(["Tinker", "FlashTin", "Clerk"]);
        loadout.PrimaryFirearmLoadout.AttachmentEquipFlags.Value[0].ShouldBeTrue();
    }

    private static string? FocusOf(TestGame game) => game.Screen.Ui.Focus.Selected?.SceneObject.Name;
}
