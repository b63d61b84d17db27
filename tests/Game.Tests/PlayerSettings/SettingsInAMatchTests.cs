/*
 * Changes settings from the pause menu of a running match, then checks that they act there and
 * survive a restart. Effects are measured and not just read from the model: how far the view turns
 * for a mouse movement, how far the hero walks while a key is held, and the camera's angle. Kept
 * gathers the values that a second game, started on the same services and data folder, has to show
 * again.
 */
using Engine.Audio;
using Engine.Device;
using Engine.Input;
using Engine.Rendering;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Game.Tests.PlayerSettings;

public sealed class SettingsInAMatchTests
{
    [Fact]
    public void What_is_changed_behind_escape_acts_on_resuming_and_is_the_same_after_a_restart()
    {
        using var match = TestMatch.Start("TutorialMatch");
        var (player, screen) = (match.Host, match.Host.Game.Screen);
        var camera = player.Global.Resolve<CameraManager>().MainCamera;
        match.Pass(1);
        // Taken before anything is changed, so that the later turn can be judged as a ratio and
        // not by an absolute angle.
        var before = Look(new(40, 40));

        Press(Key.Escape);
        Choose("Settings");
        Change("Quality", "High");
        Change("Vertical field of view", SettingsHands.Most);
        Choose("Sound");
        Change("Effects", SettingsHands.Least);
        Choose("Aiming");
        Change("Mouse sensitivity", SettingsHands.Most);
        Change("Invert vertical look", SettingsHands.Switch);
        Choose("Keyboard and mouse");
        Choose("W");
        // The key has to come after the question is open, or it would not be taken as the new one
        // for walking forward.
        match.Until(() => screen.ShownTexts.Contains("Change control"));
        match.Pass(0.5f);
        Press(Key.I);
        Choose("Confirm");
        Press(Key.Escape);
        Choose("Resume");
        match.Pass(1);

        camera.FieldOfView.ShouldBe(120, tolerance: 0.1);
        (Look(new(40, 40)) / before).ShouldSatisfyAllConditions(
            turn => turn.X.ShouldBe(2, tolerance: 0.1),
            turn => turn.Y.ShouldBe(-2, tolerance: 0.1)
        );
        // W has lost its action to I, so holding it must leave the hero where he stands.
        Walked(Key.W).ShouldBeLessThan(0.01f);
        Walked(Key.I).ShouldBeGreaterThan(0.3f);
        Kept(player.Game).ShouldBe((QualityLevel.High, -80f, 2f, true));

        // Read while the first game still runs, then handed to the second. Waiting for the exit
        // keeps the two from using the folder together.
        var folder = player.Application.Device.DataFolder;
        player.Application.Window.RequestClose();
        player.Game.AwaitExit();
        using var again = new TestGame(new() { Services = match.Services, DataFolder = folder });
        again.AwaitState<MainMenusLauncher>();
        Kept(again).ShouldBe((QualityLevel.High, -80f, 2f, true));

        void Press(Key key)
        {
            screen.Press(key);
            match.Pass(0.5f);
        }

        void Choose(string label)
        {
            screen.Click(label);
            match.Pass(0.5f);
        }

        void Change(string row, string clicked) =>
            screen.Change(
                player.Scope.Resolve<HUDCharacterPresenter>().SceneObject.GetAllInChildren<Text>(),
                row,
                clicked
            );

        Vector2 Look(Vector2 counts)
        {
            var from = Heading();
            screen.Feed.MoveMouseBy(counts);
            match.Pass(0.2f);
            var turn = Heading() - from;
            // Brings the difference of two headings back to the short way round. From 3.1 to -3.1
            // the plain difference is -6.2, though the view turned by only about 0.08; the
            // remainder by a full circle gives that.
            return turn with { X = MathF.IEEERemainder(turn.X, MathF.Tau) };
        }

        Vector2 Heading()
        {
            player.Hero.Require<CharacterStance>().GetCameraRay(default, Vector3.UnitZ, out _, out var forward);
            // Yaw is measured from the Z axis towards X. Asin gives the pitch only for a forward
            // vector of length one.
            return new(MathF.Atan2(forward.X, forward.Z), MathF.Asin(forward.Y));
        }

        float Walked(Key key)
        {
            var from = player.Position;
            screen.Feed.Press(key);
            match.Pass(0.3f);
            screen.Feed.Release(key);
            return Vector3.Distance(from, player.Position);
        }
    }

    private static (QualityLevel, float? Effects, float Sensitivity, bool WalksWithI) Kept(TestGame game) =>
        (
            game.Application.Rendering.Quality.Level,
            game.Global.Resolve<AudioMixer>().GetFloat("Effects"),
            game.Global.Resolve<SettingsModel>().FloatControlSettings.AimSensitivityNew.Value.Value,
            game.Application.Controls.KeyboardMap.BindingsOf(InputActionId.Action.MoveY)
                .Any(key => key.Control == Key.I)
        );
}
