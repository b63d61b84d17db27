using Engine.Input;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Simulation;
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
}
