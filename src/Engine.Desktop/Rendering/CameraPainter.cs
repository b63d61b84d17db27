/*
 * Turns one camera's view into pixels in a GpuTarget. Draw gathers the view's subjects into draw
 * lists and then takes one of two ways: plain silhouettes of chosen renderers, or the full run of
 * shadows, mirror, openings, solids, projectors, sky, see-through surfaces, warm-up and outlines.
 * The passes share one View and one SurfacePainter, so they work only between the view's Begin and
 * End. The lists are kept from call to call and emptied after each, and BeginPass marks which pass
 * the costs that follow are counted for.
 */
using Engine.Rendering;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Draws what one camera sees into a picture of light, pass after pass.</summary>
internal sealed class CameraPainter : IDisposable
{
    private readonly Application _application;
    private readonly Gpu _gpu;
    private readonly View _view;
    private readonly SurfacePainter _surfaces;
    private readonly ShadowPass _shadows;
    private readonly MirrorPass _mirror;
    private readonly ProjectorPass _projectors;
    private readonly OutlinePass _outlines;
    private readonly WarmUpPass _warmUp;
    /// <summary>
    /// Holds the subjects that are drawn in colour or as silhouettes; openings go to their own list
    /// because they fill depth alone.
    /// </summary>
    private readonly DrawList _list = new();
    private readonly DrawList _openings = new();

    public CameraPainter(Application application, Gpu gpu)
    {
        var world = application.Rendering;
        (_application, _gpu, _view) = (application, gpu, new View(world));
        _surfaces = new SurfacePainter(gpu, world, _view);
        _shadows = new ShadowPass(gpu, _surfaces, _view, world.Quality);
        _mirror = new MirrorPass(gpu, _surfaces, _view, world.Quality);
        _projectors = new ProjectorPass(gpu, _surfaces, _view, world);
        _outlines = new OutlinePass(gpu, _surfaces, _view, world);
        _warmUp = new WarmUpPass(gpu, _surfaces, _view, world.Statistics);
    }

    /// <summary>With no picture, only tells the renderers that they have been seen.</summary>
    public void Draw(Camera camera, GpuTarget? picture, bool isFirst)
    {
        try
        {
            _gpu.BeginPass(RenderPass.Culling);
            _view.Begin(camera);
            // Runs before the picture is looked at, so renderers are told even when nothing will
            // be drawn.
            _view.Announce(_application);
            if (picture is not null && camera.Silhouettes is { } shapes)
            {
                DrawSilhouettes(picture, shapes);
            }
            else if (picture is not null)
            {
                DrawPasses(picture, isFirst);
            }
        }
        finally
        {
            // Also runs when a pass throws, so that no subject is left over for the next camera.
            _list.Clear();
            _openings.Clear();
            _view.End();
        }
    }

    public void Dispose() => _surfaces.Dispose();

    private void DrawSilhouettes(GpuTarget picture, IReadOnlyList<Renderer> shapes)
    {
        foreach (var subject in _view.Subjects)
        {
            // Only renderers that are both in view and asked for are drawn; the others leave no
            // mark and hide nothing.
            if (subject is { IsSeen: true, Mesh: not null } && shapes.Contains(subject.Renderer))
            {
                _list.Add(subject, _view);
            }
        }

        _list.Sort();
        var setup = PassSetup.For(_view, picture.Shape) with { Purpose = SurfaceFeatures.Silhouette };
        // Silhouettes have no pass of their own in the statistics and count as shadows.
        _gpu.BeginPass(RenderPass.Shadows);
        // Pixels that no shape covers stay at zero in all four channels, alpha included.
        picture.BindCleared(Vector4.Zero);
        _gpu.Gl.Enable(EnableCap.DepthTest);
        _gpu.Gl.Disable(EnableCap.Blend);
        _gpu.Gl.Disable(EnableCap.PolygonOffsetFill);
        _surfaces.SetView(setup);
        _surfaces.Draw(_list.Solid, setup);
    }

    private void DrawPasses(GpuTarget picture, bool isFirst)
    {
        foreach (var subject in _view.Subjects)
        {
            if (subject.IsSeen)
            {
                (subject.Renderer is MeshRenderer { IsOpening: true } ? _openings : _list).Add(subject, _view);
            }
        }

        // A stacked camera that is not the first and sees nothing but openings, or nothing at all,
        // leaves the picture as the cameras before it made it. Returning here also spares the
        // shadow and mirror work.
        if (_list.All.IsEmpty && _view.IsStacked && !isFirst)
        {
            return;
        }

        _list.Sort();
        var setup = PassSetup.For(_view, picture.Shape);
        _gpu.BeginPass(RenderPass.Shadows);
        // The shadow and mirror passes take the setup by reference and can change it, so they come
        // before SetView hands it to the surfaces.
        _shadows.DrawKeyShadow(ref setup);
        _shadows.DrawGroundShade(ref setup);
        _gpu.BeginPass(RenderPass.Mirror);
        _mirror.Draw(ref setup, picture.Shape);

        _gpu.BeginPass(RenderPass.Scene);
        // While the test is on, an empty scissor box rejects every pixel, of clears as well. The
        // draw calls still run, but the picture keeps what it had.
        _gpu.Gl.Scissor(0, 0, 0, 0);
        _gpu.Switch(GLEnum.ScissorTest, _gpu.Intake.IsLimited);
        // The first camera, or one that is not stacked, starts from its background; a later
        // stacked one draws over the colours already there.
        Clear(picture, keepsColor: _view.IsStacked && !isFirst);
        _surfaces.SetView(setup);
        if (_view.IsStacked)
        {
            DrawOpenings(setup);
        }

        _surfaces.Draw(_list.Solid, setup);
        _projectors.Draw(_list.Solid, setup);
        SkyPass.Draw(_gpu, _view);
        // See-through surfaces blend with what is already in the picture, so the solids and the
        // sky have to be there first.
        _surfaces.Draw(_list.SeeThrough, setup);
        // Ends the limit set above, so the warm-up and outlines start without the empty scissor
        // box.
        _gpu.Gl.Disable(GLEnum.ScissorTest);
        _gpu.BeginPass(RenderPass.WarmUp);
        _warmUp.Draw(setup);
        _gpu.BeginPass(RenderPass.Outlines);
        _outlines.Draw(picture, setup);
    }

    /// <summary>Fills their depth alone, so that whatever comes later and lies behind them is hidden.</summary>
    private void DrawOpenings(PassSetup setup)
    {
        setup.Purpose = SurfaceFeatures.Silhouette;
        _gpu.Gl.Enable(EnableCap.DepthTest);
        _gpu.Gl.Disable(EnableCap.Blend);
        _gpu.Gl.Disable(EnableCap.PolygonOffsetFill);
        _gpu.Gl.ColorMask(false, false, false, false);
        _surfaces.Draw(_openings.Solid, setup);
        // The colour mask belongs to the context, not to this pass; left off, it would keep every
        // later draw and clear from writing colour.
        _gpu.Gl.ColorMask(true, true, true, true);
    }

    private void Clear(GpuTarget picture, bool keepsColor)
    {
        if (!keepsColor)
        {
            var background = _view.Camera.Background;
            // Alpha is multiplied into the colour, as the blend function set by Gpu.ResetState
            // expects: light of 0.8 with alpha 0.5 is stored as 0.4 and 0.5.
            picture.BindCleared(new Vector4(ToneCurve.LightFor(background), 1) * background.A);
            return;
        }

        picture.Bind();
        // A depth clear obeys the depth mask, so if an earlier draw had left it off, the old depth
        // would remain.
        _gpu.Gl.DepthMask(true);
        _gpu.Gl.Clear(ClearBufferMask.DepthBufferBit);
    }
}
