/*
 * Presses the controls on offer on a menu screen one after another, goes back with the gamepad and
 * notes where the focus has strayed. The constructor makes the player rich and refreshes the
 * inventory before a screen is visited. GoTo brings the screen up, IsOffered picks the controls,
 * and Press lets time pass until the backend is quiet.
 */
using Engine.Input;
using Engine.Scenes;
using Engine.Ui;
using Game.Tests.App;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.Screens;

/// <summary>Somebody with nothing but a gamepad tries whatever the screens of the menus offer, and goes back each time.</summary>
public sealed class FocusRoadTests : IDisposable
{
    private const int LongestWayBack = 3;

    /// <summary>There is no way back from a match.</summary>
    private const string Play = "MENU_PLAY";

    private static readonly (string, int)[] Riches = [("CA", 500_000), ("GO", 5000), ("XP", 9000), ("Drover", 30)];

    private readonly TestGame _game = new();
    private readonly UiGraphRoot _graph;

    public FocusRoadTests()
    {
        var menus = _game.AwaitMainMenu();
        _graph = menus.Resolve<UiGraphRoot>();
        _game.Services.Grant(menus.Resolve<GlobalModel>().LocalPlayerProfileModel.Value!.Entity.Id!, Riches);
        _game.Await(menus.Resolve<PlayFabInventoryFacade>().RefreshInventory());
    }

    private Focus Focus => _game.Application.Ui.Focus;

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("MainMenu")]
    [InlineData("Loadout")]
    [InlineData("Primary")]
    [InlineData("Looks")]
    [InlineData("Store")]
    [InlineData("XpProgressionTrack")]
    public void Whatever_was_pressed_has_the_focus_again_when_the_player_is_back(string screen)
    {
        GoTo(screen);
        List<string> strays = [];
        // Copied to a list, because the presses below change the controls while the loop still
        // runs.
        foreach (var control in Focus.Controls.Where(IsOffered).ToList())
        {
            if (!IsAt(screen))
            {
                GoTo(screen);
            }

            // An earlier press may have destroyed this control, locked it or made it costly.
            if (!IsOffered(control))
            {
                continue;
            }

            control.Select();
            Press(GamepadButton.South);
            for (var steps = 0; steps < LongestWayBack && !IsAt(screen); steps++)
            {
                Press(GamepadButton.East);
            }

            // A control that is still not left after three presses of East, or is no longer
            // offered, is not judged.
            if (IsAt(screen) && IsOffered(control) && Focus.Selected != control)
            {
                strays.Add($"{control.SceneObject.Path} -> {Focus.Selected?.SceneObject.Path}");
            }
        }

        strays.ShouldBeEmpty();
    }

    private bool IsAt(string screen) => _graph.GraphController.ActiveNode!.Name == screen && Focus.TopModal is null;

    /// <summary>
    /// Life is asked first, so that nothing else is read from a destroyed control.
    /// </summary>
    private bool IsOffered(Selectable control) =>
        control.IsAlive()
        && control is { IsFocusable: true, IsCostly: false, Name: not Play }
        && Focus.IsInReach(control);

    private void GoTo(string screen)
    {
        while (Focus.TopModal is not null)
        {
            Press(GamepadButton.East);
        }

        _graph.SafeGoToNode(screen);
        Press(GamepadButton.RightStick);
    }

    private void Press(GamepadButton button)
    {
        _game.Screen.Press(button);
        _game.Frames.Pass(0.8f);
        // A press may call the services; the frames after it let their answer reach the screen.
        _game.Until(() => _game.Application.Backend.PendingCalls == 0);
        _game.Frames.Pass(0.3f);
    }
}
