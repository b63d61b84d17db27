/*
 * Runs a frame over all cameras, grouped into stacks that share a target. DrawAll lists and sorts
 * the cameras, and DrawStack paints each stack into one borrowed picture, which the finisher then
 * brings to the screen or to a render texture. A still, if there is one, goes over the screen
 * last. Borrowed targets are good for one stack only, and the camera list for one frame.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Rendering;
using Engine.Scenes;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Draws what the cameras see: first the render textures, then the screen.</summary>
public sealed class SceneDrawer : IFrameDrawer
{
    private readonly GraphicsContext _context;
    private readonly RenderWorld _world;
    private readonly Gpu _gpu;
    private readonly CameraPainter _painter;
    private readonly Finisher _finisher;
    private readonly List<Camera> _cameras = [];

    public SceneDrawer(Application application, GraphicsContext context)
    {
        (_context, _world) = (context, application.Rendering);
        _gpu = new Gpu(context, _world);
        _painter = new CameraPainter(application, _gpu);
        _finisher = new Finisher(_gpu, application.Clock);
        // Formats that this context can't draw into are struck from the world's list.
        _world.DrawableFormats.RemoveAll(format => !_finisher.CanDrawInto(format));
        FollowScreenSize();
        _world.ForgetDrawnTextures();
    }

    public void Draw() => DrawAll(isSeen: true);

    public void DrawUnseen() => DrawAll(isSeen: false);

    public void Dispose()
    {
        _painter.Dispose();
        _gpu.Dispose();
    }

    /// <summary>
    /// Only one effect is applied to a stack: the last active one, so a later camera's wins over an
    /// earlier one's.
    /// </summary>
    private static IImageEffect? EffectOf(ReadOnlySpan<Camera> stack)
    {
        IImageEffect? last = null;
        foreach (var camera in stack)
        {
            foreach (var component in camera.SceneObject.Components)
            {
                last = component is IImageEffect effect && component.IsActiveAndEnabled ? effect : last;
            }
        }

        return last;
    }

    /// <summary>
    /// False sorts before true, so cameras with a texture come first and the screen can show this
    /// frame's textures. The hash serves only to bring cameras of one texture side by side, as
    /// DrawAll looks for runs of equal targets.
    /// </summary>
    private static (bool, int, int, CameraClear) TurnOf(Camera camera) =>
        (camera.Target is null, RuntimeHelpers.GetHashCode(camera.Target), camera.Order, camera.Clear);

    private void DrawAll(bool isSeen)
    {
        FollowScreenSize();
        _world.Statistics.Reset();
        _gpu.Assets.Sweep();
        _gpu.Targets.Age();
        ListCameras();
        _world.IsPictureDue = false;
        try
        {
            // The span looks straight into the list, so no camera may be added or removed until
            // the loop is done.
            for (var left = CollectionsMarshal.AsSpan(_cameras); !left.IsEmpty; )
            {
                var count = 1;
                while (count < left.Length && left[count].Target == left[0].Target)
                {
                    count++;
                }

                DrawStack(left[..count], isSeen);
                _gpu.Targets.TakeBackAll();
                left = left[count..];
            }

            if (isSeen && _world.Still is { } still)
            {
                DrawStill(still);
            }
        }
        finally
        {
            // Runs after an exception, too: otherwise targets would stay lent out, and the next
            // frame would list its cameras on top of these.
            _gpu.EndPass();
            _gpu.Targets.TakeBackAll();
            _cameras.Clear();
            _world.Statistics.ResidentAssets = _gpu.Assets.Count;
        }
    }

    private void FollowScreenSize()
    {
        var size = new Vector2(_context.Width, _context.Height);
        // A window without width, such as a minimized one, keeps the last size.
        if (size != _world.ScreenSize && size.X > 0)
        {
            _world.ScreenSize = size;
            _gpu.Targets.FreeIdle();
        }
    }

    /// <summary>
    /// Joins the world's cameras with those requested for this frame alone. A camera that is in
    /// both is drawn once, and one whose texture is destroyed not at all.
    /// </summary>
    private void ListCameras()
    {
        _cameras.AddRange(_world.Cameras.All);
        foreach (var camera in _world.RequestedCameras)
        {
            if (camera.IsAlive() && !_cameras.Contains(camera))
            {
                _cameras.Add(camera);
            }
        }

        _world.RequestedCameras.Clear();
        _cameras.RemoveAll(static camera => camera.Target is { IsDestroyed: true });
        _cameras.Sort(static (first, second) => TurnOf(first).CompareTo(TurnOf(second)));
    }

    private void DrawStack(ReadOnlySpan<Camera> stack, bool isSeen)
    {
        var texture = stack[0].Target;
        var still = _world.Still;
        // A still hides the screen only at full opacity; while it fades, the picture behind it is
        // needed.
        var isHidden = texture is null && (_world.IsScreenCovered || still is { Opacity: 1 });

        // A camera that draws in every frame will do so again before anybody looks.
        var isDue = isHidden
            ? _world.Level is not null
            : isSeen || (texture is not null && (!texture.IsCreated || !stack[0].IsActiveAndEnabled));
        // In an unseen frame, a texture is due only if it has no content yet or its first camera
        // is not an active one. A hidden screen is due as soon as there is a level, so that it is
        // ready when uncovered.
        _gpu.ResetState();
        _gpu.Intake.Begin(isHidden);
        var picture = isDue ? _gpu.Targets.Borrow(ShapeFor(texture)) : null;
        // The painter gets every camera even if no picture is due; the stack then ends without a
        // finish.
        for (var i = 0; i < stack.Length; i++)
        {
            _painter.Draw(stack[i], picture, isFirst: i == 0);
        }

        if (picture is null)
        {
            return;
        }

        // The picture is dropped unfinished: the target keeps what it held, and a still stays in
        // place. Another picture is asked for only if no still is up.
        if (_gpu.Intake.IsOver)
        {
            _world.IsPictureDue = still is null;
            return;
        }

        // Reached only with a picture that is complete, so the still never gives way to a partial
        // one.
        if (isHidden)
        {
            still?.GiveWay();
        }

        var destination = texture is null
            ? new Destination(_context.Framebuffer, _context.Width, _context.Height)
            : new Destination(
                _gpu.Assets.TargetOf(texture).Framebuffer,
                texture.Width,
                texture.Height,
                ScreenFeatures.Flipped | ScreenFeatures.Transparent
            );
        _finisher.Finish(picture, EffectOf(stack), destination);
        if (texture is not null)
        {
            _world.NoteDrawn(texture, stack[0]);
        }
    }

    private void DrawStill(Still still)
    {
        // Behind a cover it is only put on the card, so that it is there when the cover goes.
        var picture = _gpu.Assets.HandleOf(still.Picture);
        if (_world.IsScreenCovered)
        {
            return;
        }

        var size = new Vector2(still.Picture.Width, still.Picture.Height);
        // The share of the still that has the screen's shape. For 1920 by 1080 and a still of 1024
        // by 1024, 1.875 and 1.055 become 1 and 0.5625: its whole width and 576 of its rows.
        var part = _world.ScreenSize / size;
        part /= Math.Max(part.X, part.Y);
        _gpu.ResetState();
        _gpu.Gl.BindFramebuffer(GLEnum.Framebuffer, _context.Framebuffer);
        _gpu.Gl.Viewport(0, 0, (uint)_context.Width, (uint)_context.Height);
        _gpu.Bind(Sampler.Source, picture);
        _gpu.Cover("Still.frag", ScreenFeatures.Blended | ScreenFeatures.Flipped, new Vector4(part, still.Opacity, 0));
    }

    /// <summary>
    /// A texture's picture has an alpha channel, since its opacity is kept; the screen's has none.
    /// Neither asks for more samples than the card offers.
    /// </summary>
    private TargetShape ShapeFor(RenderTexture? texture)
    {
        if (texture is not null)
        {
            return new TargetShape(
                texture.Width,
                texture.Height,
                GLEnum.Rgba16f,
                HasDepth: true,
                Math.Min(4, _gpu.MostSamples)
            );
        }

        // At least one pixel each way, however small the render scale.
        var size = Vector2.Max(Vector2.Round(_world.ScreenSize * _world.Quality.RenderScale), Vector2.One);
        return new TargetShape(
            (int)size.X,
            (int)size.Y,
            GLEnum.R11fG11fB10f,
            HasDepth: true,
            Math.Min(_world.Quality.Multisampling, _gpu.MostSamples)
        );
    }
}
