using Content.Geometry;
using Content.Materials;
using Content.Ui;
using Engine.Input;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.Screens;

public sealed class PreviewTests : ScreenTest
{
    [Fact]
    public void The_last_thing_given_is_centred_and_stays_in_view_through_a_full_turn()
    {
        var preview = ShowPreview();
        preview.RenderToTextureRig.UpdateRenderParent(Box(Vector3.Zero, new Vector3(0.1f)));
        Game.Step(5);

        var plank = Frame(preview, Box(new Vector3(3, 1, 0), new Vector3(2, 0.3f, 0.2f)));

        var camera = CameraOf(plank);
        (camera.Target!.Width, camera.Target.Height, camera.Aspect).ShouldBe((256, 256, 1.5f));
        var widest = 0f;
        for (var degrees = 0; degrees < 360; degrees += 10)
        {
            TurntableOf(plank).LocalRotation = Quaternion.Euler(0, degrees);
            foreach (var end in new[] { new Vector3(2, 0.85f, 0.1f), new Vector3(4, 1.15f, -0.1f) })
            {
                var seen = camera.WorldToViewportPoint(plank.Transform.TransformPoint(end));
                seen.Z.ShouldBeInRange(camera.NearClip, camera.FarClip);
                widest = Math.Max(widest, Math.Abs(seen.X - 0.5f));
            }
        }

        widest.ShouldBeInRange(0.38f, 0.5f);
    }

    [Theory]
    [InlineData(2, 0)]
    [InlineData(3, -7)]
    [InlineData(-40, 7)]
    public void A_drag_on_the_picture_turns_the_thing(float pixels, float degrees)
    {
        var preview = ShowPreview();
        var thing = Frame(preview, Box(Vector3.Zero, Vector3.One));

        Screen.Hover(preview);
        Screen.Feed.Press(Key.Mouse0);
        Game.Step();
        Screen.Feed.MoveMouseBy(new Vector2(pixels, 0));
        Game.Pass(2);

        Scalars.DeltaAngle(0, TurntableOf(thing).LocalRotation.EulerAngles.Y).ShouldBe(degrees, 0.1);
    }

    [Theory]
    [InlineData(60)]
    [InlineData(240)]
    [InlineData(1000)]
    public void A_long_drag_turns_the_thing_as_far_at_any_frame_rate(int framesPerSecond)
    {
        var preview = ShowPreview();
        var thing = Frame(preview, Box(Vector3.Zero, Vector3.One));

        Screen.Hover(preview);
        Screen.Feed.Press(Key.Mouse0);
        Game.Step();
        for (var frame = 0; frame < framesPerSecond / 4; frame++)
        {
            Screen.Feed.MoveMouseBy(new Vector2(600f / framesPerSecond, 0));
            Game.Application.Step(1f / framesPerSecond);
        }

        Game.Pass(2);
        Scalars.DeltaAngle(0, TurntableOf(thing).LocalRotation.EulerAngles.Y).ShouldBe(-105, 7.1);
    }

    [Fact]
    public void A_preview_that_goes_amid_its_framing_frees_its_place_without_a_fault()
    {
        var (first, second) = (ShowPreview(), ShowPreview());
        first.RenderToTextureRig.UpdateRenderParent(Box(Vector3.Zero, Vector3.One));
        Game.Step(5);

        first.SceneObject.Destroy();
        Game.Step();

        CameraOf(Frame(second, Box(Vector3.Zero, Vector3.One))).Transform.Position.X.ShouldBe(110);
        CameraOf(Frame(ShowPreview(), Box(Vector3.Zero, Vector3.One))).Transform.Position.X.ShouldBe(100);
    }

    [Fact]
    public void A_thing_that_goes_amid_its_framing_leaves_the_rig_waiting()
    {
        var (preview, thing) = (ShowPreview(), Box(Vector3.Zero, Vector3.One));
        preview.RenderToTextureRig.UpdateRenderParent(thing);
        Game.Step(5);

        thing.Destroy();
        Settle();

        preview.RenderToTextureRig.CurrentState.Value.ShouldBe(RenderToTextureRig.State.Configuring);
    }

    [Fact]
    public void The_picture_shows_the_lit_thing_over_the_screen_and_is_drawn_only_while_it_is_seen()
    {
        using var window = new TestWindow(Game, 320, 180);
        var preview = Show(page => page.Plate("Behind", null, new Color(0, 0, 1)).Covering().SceneObject.Preview());
        var texture = CameraOf(Frame(preview, Box(Vector3.Zero, Vector3.One))).Target!;

        var picture = window.TakePicture();
        (picture[160, 90].R - picture[160, 90].B).ShouldBeGreaterThan(60);
        picture[40, 90].ShouldBe(new Color32(0, 0, 255));

        preview.SceneObject.IsActive = false;
        window.TakePicture();
        texture.IsCreated.ShouldBeFalse();

        preview.SceneObject.IsActive = true;
        Settle();
        window.TakePicture()[160, 90].ShouldBe(picture[160, 90]);
    }

    [Fact]
    public void A_thing_whose_parts_change_stays_in_sight_until_it_is_framed_anew()
    {
        using var window = new TestWindow(Game, 320, 180);
        var preview = ShowPreview();
        var thing = Frame(preview, Box(Vector3.Zero, Vector3.One));
        var before = window.TakePicture()[160, 90];

        Box(new Vector3(0, 1.5f, 0), Vector3.One).SetParent(thing, keepWorldPose: false);
        var distance = CameraOf(thing).Transform.Position.Z;
        preview.RenderToTextureRig.UpdateRenderParent(thing);
        for (var frame = 0; frame < 8; frame++)
        {
            window.TakePicture()[160, 90].ShouldBe(before);
        }

        Settle();
        CameraOf(thing).Transform.Position.Z.ShouldBeLessThan(distance);
    }

    private static Camera CameraOf(SceneObject thing) =>
        thing.GetInParents<LightRig>()!.SceneObject.GetInChildren<Camera>()!;

    private static Transform TurntableOf(SceneObject thing) => thing.Parent!.Parent!.Transform;

    /// <summary>300 by 200 pixels.</summary>
    private RenderToTexture ShowPreview()
    {
        var size = new Vector2(300, 200) / Screen.Canvas.ScaleFactor;
        return Show(page => page.Preview(turn: 0).Pinned(Anchor.Center, size.X, size.Y));
    }

    private SceneObject Box(Vector3 center, Vector3 size)
    {
        var mesh = new MeshBuilder().Use(Palette.Plain(0xE02010));
        mesh.Box(center, size);
        return mesh.Build("Box").AddTo(Game.Create("Box")).SceneObject;
    }

    private SceneObject Frame(RenderToTexture preview, SceneObject thing)
    {
        preview.RenderToTextureRig.UpdateRenderParent(thing);
        Game.StepUntil(
            () => preview.RenderToTextureRig.CurrentState.Value == RenderToTextureRig.State.Rendering,
            seconds: 1
        );
        Settle();
        return thing;
    }
}
