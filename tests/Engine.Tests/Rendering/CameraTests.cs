/*
 * Checks the camera's conversions between world, screen and clip space, and how a CameraBrain
 * drives a real camera from virtual ones. The conversions are compared with each other, so a wrong
 * sign or axis in one of them shows. For the brain, the tests add or change virtual cameras, step
 * the application so that it can react, and then read the real camera.
 */
using Engine.Mathematics;
using Engine.Rendering;

namespace Engine.Tests.Rendering;

public sealed class CameraTests : IDisposable
{
    private readonly TestApplication _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Pixels_rays_and_the_projection_agree(bool isOrthographic)
    {
        var camera = _game.Create().Add(new Camera { IsOrthographic = isOrthographic });
        camera.Transform.Pose = new Pose(new Vector3(1, 2, 3), Quaternion.Euler(20, 70));
        // The point lies right of, above and 6 in front of the camera, so its pixel must be beyond
        // the middle (960, 540) on both axes and have a depth of 6.
        var point = camera.Transform.TransformPoint(new Vector3(1, 0.5f, 6));

        var pixel = camera.WorldToScreenPoint(point);
        // Only the pixel goes back, without its depth. The ray must still pass through the point,
        // which is tested at the point's own distance from the ray's origin.
        var ray = camera.ScreenPointToRay(new Vector2(pixel.X, pixel.Y));
        var clip = Vector4.Transform(point, camera.WorldToCamera * camera.Projection);

        (pixel.X > 960, pixel.Y > 540).ShouldBe((true, true));
        pixel.Z.ShouldBe(6, 1e-4);
        Vector3.Distance(ray.At(Vector3.Distance(ray.Origin, point)), point).ShouldBeLessThan(1e-3f);
        ((clip.X / clip.W + 1) * 960).ShouldBe(pixel.X, 0.01);
        // One unit behind the camera the depth is negative, which lets callers tell such points
        // from visible ones.
        camera.WorldToScreenPoint(camera.Transform.Position - camera.Transform.Forward).Z.ShouldBe(-1, 1e-4);
    }

    [Fact]
    public void A_lens_of_nothing_still_gives_a_projection_that_can_be_undone()
    {
        var camera = _game
            .Create()
            .Add(
                new Camera
                {
                    FieldOfView = 0,
                    NearClip = 0,
                    FarClip = 0,
                }
            );

        Matrix4x4.Invert(camera.Projection, out var inverse).ShouldBeTrue();
        // Inverting can succeed on a matrix that holds NaN, so the result is checked as well.
        float.IsFinite(inverse.GetDeterminant()).ShouldBeTrue();
    }

    [Fact]
    public void The_brain_cuts_to_the_newest_virtual_camera_of_the_highest_priority_and_back()
    {
        var camera = _game.Create().Add<Camera>();
        var cuts = new List<string>();
        camera.SceneObject.Add<CameraBrain>().CameraActivated += (incoming, outgoing) =>
            cuts.Add($"{outgoing?.Name}>{incoming.Name}");
        _game.Create("player").Add(new VirtualCamera { FieldOfView = 75 });
        // The player's camera must become the active one before the spectator exists, or the first
        // cut would be missed.
        _game.Step();
        var spectator = _game.Create("spectator").Add(new VirtualCamera { FieldOfView = 40 });
        spectator.Transform.Position = Vector3.One;
        // The newest camera of all, but its priority is lower, so it must never be cut to.
        _game.Create("idle").Add(new VirtualCamera { Priority = 0 });

        _game.Step(2);
        (camera.FieldOfView, camera.Transform.Position).ShouldBe((40, Vector3.One));
        spectator.Enabled = false;
        _game.Step();

        // The first cut has no outgoing camera and so no name before the arrow. Two steps with the
        // spectator give one entry, since a cut is told once and not per frame.
        cuts.ShouldBe([">player", "player>spectator", "spectator>player"]);
    }

    [Fact]
    public void Noise_shakes_the_view_within_its_reach_and_leaves_no_trace()
    {
        var camera = _game.Create().Add<Camera>();
        camera.SceneObject.Add<CameraBrain>();
        var noise = _game.Create().Add(new VirtualCamera { Noise = new CameraNoise { AmplitudeGain = 2 } }).Noise!;

        // Max runs at once, and each of its 60 turns steps the game before measuring how far the
        // view has strayed from straight ahead.
        var widest = Enumerable
            .Range(0, 60)
            .Max(_ =>
            {
                _game.Step();
                return camera.Transform.Forward.AngleTo(Vector3.UnitZ);
            });
        noise.AmplitudeGain = 0;
        _game.Step();

        // The lower limit proves that the noise moved the view at all. The pose must then be
        // exactly the identity, so no frame's shake may build on the one before.
        widest.ShouldBeInRange(0.5f, 3.2f);
        camera.Transform.Pose.ShouldBe(Pose.Identity);
    }
}
