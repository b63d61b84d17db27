/*
 * Feeds raw finger events to the match HUD of a device with a touch screen and reads what the
 * controls make of them. Each test begins its touches, steps the game so that they register, moves
 * the fingers and steps again before it reads a value. Touches are told apart by their number, so
 * one finger can walk while another fires and turns.
 */
using Engine.Input;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Simulation;
using static RadazUvodarIderezi.Scripts.PlayerSettings.GenericEnumSettings;
using static RadazUvodarIderezi.Scripts.Simulation.InputActionId.Action;

namespace Game.Tests.MatchHud;

public sealed class TouchTests() : HudTest(hasTouchScreen: true)
{
    [Fact]
    public void Fingers_walk_turn_and_fire_at_once()
    {
        var (feed, controls) = (Game.Application.Input.Feed, Game.Application.Controls);
        var size = Game.Application.Device.ScreenSize;
        var fire = Hud.SceneObject.Find("PrimaryFireButton")!.RectTransform.ScreenRect.Center;

        feed.Touch(1, size * new Vector2(0.2f, 0.4f), TouchPhase.Began);
        feed.Touch(2, fire, TouchPhase.Began);
        Game.Step(2);
        feed.Touch(1, size * new Vector2(0.2f, 0.9f), TouchPhase.Moved);
        // Finger 1 moves only upwards, so the turn checked below comes from this drag of 30 to the
        // right, made while the same finger still holds the fire button.
        feed.Touch(2, fire + new Vector2(30, 0), TouchPhase.Moved);
        Game.Step();

        controls[Fire].IsHeld.ShouldBeTrue();
        controls.Movement.Y.ShouldBe(1, 0.01f);
        controls[LookX].Value.ShouldBeGreaterThan(0);

        feed.Touch(1, size * new Vector2(0.2f, 0.9f), TouchPhase.Ended);
        feed.Touch(2, fire, TouchPhase.Ended);
        Game.Step(2);
        (controls[Fire].IsHeld, controls.Movement).ShouldBe((false, Vector2.Zero));
    }

    [Fact]
    public void Small_swipes_turn_the_view_less_the_more_precise_the_player_wants_them()
    {
        var (setting, feed) = (
            Stage.Services.Resolve<SettingsModel>().ControlSettings.ImproveSmallInputV1,
            Game.Application.Input.Feed
        );
        var finger = Game.Application.Device.ScreenSize * new Vector2(0.7f, 0.5f);
        feed.Touch(1, finger, TouchPhase.Began);
        Game.Step(2);
        // This longer move is not measured; it gets the drag going before the first swipe that
        // counts.
        feed.Touch(1, finger += new Vector2(50, 0), TouchPhase.Moved);
        Game.Step();

        var turns = Enum.GetValues<GeneralSetting>().Select(Swipe).ToArray();

        // GetValues returns the settings in ascending order, so the turns must fall from one to
        // the next. This check alone would pass on equal neighbours, which the next one rules out.
        turns.ShouldBe(turns.OrderDescending());
        turns.Distinct().Count().ShouldBe(turns.Length);

        // The finger is shared between the calls and goes on from where it was, so every setting
        // is measured with the same step of 2.
        float Swipe(GeneralSetting precision)
        {
            setting.Value.Value = (int)precision;
            feed.Touch(1, finger += new Vector2(2, 0), TouchPhase.Moved);
            Game.Step();
            return Game.Application.Controls[LookX].Value;
        }
    }
}
