using Engine.Rendering;
using Legacy.Effects;
using Legacy.Scenes;
using Legacy.Settings;
using static Legacy.Scenes.CameraProfileManagerBase;

namespace Legacy.Tests.Scenes;

public sealed class CameraTests : IDisposable
{
    private readonly TestApplication _test = new();
    private readonly CameraProfileManagerBase _manager;
    private readonly List<string> _changes = [];

    public CameraTests()
    {
        _manager = _test.Create().Add<CameraProfileManagerBase>();
        _manager.OnActiveCameraChanged += (type, camera) => _changes.Add($"{type} {camera?.Name}");
    }

    public void Dispose() => _test.Dispose();

    [Fact]
    public void The_players_camera_waits_for_its_place_in_the_level()
    {
        var player = Register(CameraType.Player, 0.5f);
        _test.Step(3);
        player.Enabled.ShouldBeFalse();
        player.Transform.Position = new(0.5f, 0, 2);
        _test.Step(2);
        (player.Enabled, ActiveCamera).ShouldBe((true, player));
        _test
            .Application.Scenes.FindFirst<PseudoObjectLinker>()!
            .Transform.Position.ShouldBe(player.Transform.Position);
    }

    [Fact]
    public void Another_camera_stands_in_until_the_wanted_one_is_back()
    {
        var player = Register(CameraType.Player, 5);
        var film = Register(CameraType.CutScene, 6);
        _manager.ActivateCamera(CameraType.CutScene);
        _manager.ActivateCamera(CameraType.CutScene);
        (player.Enabled, film.Enabled).ShouldBe((false, true));
        _manager.UnregisterCameraType(CameraType.CutScene);
        player.Enabled.ShouldBeTrue();
        var next = Register(CameraType.CutScene, 7);
        (player.Enabled, next.Enabled).ShouldBe((false, true));
        _changes.ShouldBe(["Player Player", "CutScene CutScene", "Player Player", "CutScene CutScene"]);
    }

    [Theory]
    [InlineData(1080, ShaderQuality.Medium, 720)]
    [InlineData(1080, ShaderQuality.High, 1080)]
    [InlineData(600, ShaderQuality.Low, 600)]
    public void Simple_shaders_come_with_a_smaller_picture(float screen, ShaderQuality shaders, float expected)
    {
        _test.Application.Device.ScreenSize = new(2340, screen);
        VideoSettings.Current.m_Shaders.Value = shaders;
        Register(CameraType.HUD, 0).Enabled.ShouldBeTrue();
        (_test.Application.Rendering.Quality.RenderScale * screen).ShouldBe(expected, 0.01);
    }

    private Camera Register(CameraType type, float x)
    {
        var camera = _test.Create($"{type}").Add<Camera>();
        camera.Transform.Position = new(x, 0, 0);
        _manager.RegisterCameraType(type, camera);
        return camera;
    }
}
