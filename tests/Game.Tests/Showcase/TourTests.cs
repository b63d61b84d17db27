using Content.Ui;
using Engine.Audio;
using Engine.Content;
using Engine.Injection;
using Engine.Input;
using Engine.Mathematics;
using Game.Tests.Presentation;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Showcase;

namespace Game.Tests.Showcase;

public sealed class TourTests
{
    [Fact]
    public void The_player_walks_from_the_street_into_the_lobby_fires_and_returns_to_the_menu()
    {
        using var test = new TestApplication();
        var (content, feed) = (test.Application.Content, test.Application.Input.Feed);
        using var cameras = test.Await(content.LoadAsync<CameraManager>("Boot/Manager"));
        using var template = test.Await(content.LoadAsync<BankTour>("Tour/Scene"));
        using var scope = Scope.Build(
            "Menu",
            builder =>
            {
                builder.RegisterTemplate(cameras.Value, null);
                builder.RegisterDefaultSettings();
                builder.RegisterSoundServices(new AudioMixer());
            }
        );
        var tour = scope.Instantiate(template.Value);
        var eye = scope.Resolve<CameraManager>().MainCamera.Transform;
        var guard = tour.SceneObject.GetAllInChildren<Bystander>().First(person => person._stops.Length > 0);
        var guardsFirstStop = guard.Transform.Position;
        test.Pass(10);
        var menuView = eye.Position;
        Vector3.Distance(guard.Transform.Position, guardsFirstStop).ShouldBeGreaterThan(3);

        var walk = tour.WalkAsync();
        test.Step();
        feed.Press(Key.W);
        test.StepUntil(() => eye.Position.Z > 5, seconds: 8);
        feed.Release(Key.W);
        feed.Tap(Key.Mouse0);
        test.Pass(1);

        tour.Visitor.Firearm.Rounds.ShouldBe(tour.Visitor.Firearm.MagazineSize - 1);
        guard._animator.IsPlaying("HandsUp").ShouldBeTrue();
        feed.Tap(Key.Escape);
        test.Await(walk);
        test.Step();
        Vector3.Distance(eye.Position, menuView).ShouldBeLessThan(0.1f);
        test.Application.Input.Mouse.IsLocked.ShouldBeFalse();
    }

    [Fact]
    public void The_walk_obeys_the_players_settings()
    {
        using var test = new TestApplication();
        var (content, feed) = (test.Application.Content, test.Application.Input.Feed);
        using var template = test.Await(content.LoadAsync<BankTour>("Tour/Scene"));
        using var cameras = test.Await(content.LoadAsync<CameraManager>("Boot/Manager"));
        using var scope = Scope.Build(
            "Menu",
            builder =>
            {
                builder.RegisterTemplate(cameras.Value, null);
                builder.RegisterDefaultSettings();
                builder.RegisterSoundServices(new AudioMixer());
            }
        );
        var (tour, settings) = (scope.Instantiate(template.Value), scope.Resolve<SettingsModel>());
        var eye = tour.Visitor._eye;
        _ = tour.WalkAsync();
        settings.GraphicsSettings.FieldOfView.Value.Value = 100;
        settings.FloatControlSettings.AimSensitivityNew.Value.Value = 2;
        settings.FloatControlSettings.AimDownSightsSensitivity.Value.Value = 0.5f;
        settings.ShootModeSettings.AimOptions.Value.Value = (int)SightOptions.Tap;
        test.Pass(1);

        eye.FieldOfView.ShouldBe(100);
        DegreesRisenBy100Counts().ShouldBe(14, tolerance: 0.1);

        settings.ControlSettings.InvertLookEnabled.Value.Value = true;
        feed.Tap(Key.Mouse1);
        test.Pass(1);

        eye.FieldOfView.ShouldBe(74, tolerance: 0.5);
        DegreesRisenBy100Counts().ShouldBe(-3.5, tolerance: 0.1);

        double DegreesRisenBy100Counts()
        {
            var before = Math.Asin(eye.Transform.Forward.Y);
            feed.MoveMouseBy(new Vector2(0, 100));
            test.Step();
            return double.RadiansToDegrees(Math.Asin(eye.Transform.Forward.Y) - before);
        }
    }
}
