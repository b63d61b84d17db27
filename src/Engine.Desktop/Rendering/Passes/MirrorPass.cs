using Engine.Mathematics;
using Engine.Rendering;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>
/// The image in a mirror floor, at a fraction of the picture's cost: small, with the rooms' plain stand-ins, and
/// without gloss, lamps or moving things too small to be made out.
/// </summary>
internal sealed class MirrorPass(Gpu gpu, SurfacePainter painter, View view, RenderQuality quality)
{
    /// <summary>The least size of a moving thing, as a share of its distance.</summary>
    private const float SmallestAngle = 0.16f;

    /// <summary>In metres. What is larger is drawn however far it is: it may fill a hole through which one would see the sky.</summary>
    private const float Large = 3.5f;

    private readonly DrawList _list = new();
    private readonly Sight _sight = new();

    public void Draw(ref PassSetup scene, TargetShape picture)
    {
        if (view.IsStacked || FindHeight() is not { } height)
        {
            return;
        }

        var flip = Matrix4x4.CreateScale(1, -1, 1, new Vector3(0, height, 0));
        var shape = picture.Reduced(quality.Level == QualityLevel.Low ? 3 : 2) with { Format = GLEnum.R11fG11fB10f };
        var setup = PassSetup.For(view, shape) with { Purpose = SurfaceFeatures.Reflected, Sight = _sight };
        (setup.Block.WorldToClip, setup.Block.Eye) = (
            flip * view.WorldToClip,
            Vector3.Transform(setup.Block.Eye, flip)
        );
        setup.Block.MirrorHeight = height;
        _sight.Look(setup.Block.WorldToClip, view.Pose.Position, view.Level, mirror: height);
        Gather(height);

        var image = gpu.Targets.Borrow(shape with { HasDepth = true });
        image.BindCleared(Vector4.Zero);
        LimitToFloor(shape);
        painter.SetView(setup);
        DrawClipped(_list.Solid, setup);
        SkyPass.Draw(gpu, view, isMirrored: true);
        DrawClipped(_list.SeeThrough, setup);
        gpu.Gl.Disable(GLEnum.ScissorTest);
        _list.Clear();
        _sight.Look(Matrix4x4.Identity, Vector3.Zero, null);

        var smooth = gpu.Blur(image, gpu.Targets.Borrow(shape), ScreenFeatures.None, new Vector2(0.6f, 0.9f));
        var streaks = gpu.Blur(
            smooth,
            gpu.Targets.Borrow(shape.Reduced(2)),
            ScreenFeatures.Streaks,
            new Vector2(1.6f, 2.8f) * shape.Height / 360
        );
        gpu.Bind(Sampler.Mirror, smooth.Texture);
        gpu.Bind(Sampler.MirrorStreaks, streaks.Texture);
        (scene.HasMirror, scene.Block.MirrorHeight) = (true, height);
    }

    /// <summary>That of the eye's room, else of the nearest in sight that has a mirror floor below the eye.</summary>
    private float? FindHeight()
    {
        var (height, nearest, eye) = ((float?)null, float.MaxValue, view.Pose.Position);
        for (var i = 0; i < view.Level?.Rooms.Length; i++)
        {
            var room = view.Level.Rooms[i];
            var distance = i == view.Sight.EyeRoom ? -1 : Vector3.Distance(room.Bounds.ClosestPoint(eye), eye);
            if (room.HasMirror && room.MirrorHeight < eye.Y && distance < nearest && view.Sight.SeesRoom(i))
            {
                (height, nearest) = (room.MirrorHeight, distance);
            }
        }

        return height;
    }

    private void Gather(float height)
    {
        foreach (var subject in view.Subjects)
        {
            var bounds = subject.Bounds;
            var isLargeEnough =
                bounds.Size.Length()
                > Math.Min(Large, SmallestAngle * Vector3.Distance(bounds.Center, view.Pose.Position));
            if (
                subject is { Lightmap: null, Renderer: not ParticleSystem }
                && isLargeEnough
                && bounds.Max.Y > height + 0.05f
                && _sight.Sees(subject.Renderer!, bounds)
            )
            {
                _list.Add(subject, view, simpler: subject.Mesh?.FromAfar);
            }
        }

        for (var room = 0; room < view.Level!.Rooms.Length; room++)
        {
            if (_sight.SeesRoom(room) && view.Level.Rooms[room].StandIn is not null)
            {
                _list.Add(view.AddStandIn(room), view);
            }
        }

        _list.Sort();
    }

    /// <summary>Nothing above the horizon is floor.</summary>
    private void LimitToFloor(TargetShape shape)
    {
        var (pose, lens) = (view.Pose, view.Camera.Projection);
        if (pose.Up.Y < 0.1f)
        {
            return;
        }

        var horizon = (Math.Abs(pose.Right.Y) / lens.M11 - pose.Forward.Y) * lens.M22 / pose.Up.Y;
        gpu.Gl.Enable(GLEnum.ScissorTest);
        gpu.Gl.Scissor(0, 0, (uint)shape.Width, (uint)(Scalars.Clamp01(horizon / 2 + 0.55f) * shape.Height));
    }

    private void DrawClipped(ReadOnlySpan<DrawItem> items, in PassSetup setup)
    {
        gpu.Gl.Enable(GLEnum.ClipDistance0);
        painter.Draw(items, setup);
        gpu.Gl.Disable(GLEnum.ClipDistance0);
    }
}
