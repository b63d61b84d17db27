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
            Arrive(game, "Four sets");
            game.Screen.Press(Key.Return);
            Arrive(game, "Accuracy");
            game.Screen.Press(Key.E);
            Arrive(game, "Tinker");
            game.Screen.Press(Key.R);
            game.Screen.Press(Key.F);
            Arrive(game, "Lantern dot");
            game.Screen.Press(Key.R);
            game.Screen.Press(Key.Escape, Key.Escape);

            Arrive(game, "Four sets");
            Choose(game, "Throwable", () => game.Screen.Press(GamepadButton.DpadDown));
            Arrive(game, "Lethal");
            game.Screen.Press(GamepadButton.RightShoulder);
            Arrive(game, "Flash tin");
            game.Screen.Press(GamepadButton.West);
            game.Screen.Press(GamepadButton.East);

            Arrive(game, "Four sets");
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

    /// <summary>A screen takes no keys while it comes in.</summary>
    private static void Arrive(TestGame game, string text)
    {
        game.AwaitText(text);
        game.Frames.Pass(0.5f);
    }

    /// <summary>Moves the focus to a control, and presses it.</summary>
    private static void Choose(TestGame game, string name, Action step)
    {
        for (var steps = 0; steps < 6 && game.Screen.Ui.Focus.Selected?.SceneObject.Name != name; steps++)
        {
            step();
        }

        game.Screen.Press(GamepadButton.South);
    }
}
