/*
 * Paints rims and fills around chosen renderers by way of one mask, which the outlines of a call
 * share. Draw indexes the seen subjects by renderer and collects those that cover others, then
 * takes the outlines in turn: Gather fills the shape list and measures its bounds, DrawMask writes
 * that shape into the mask, and a screen shader blends the result into the picture within a
 * scissor rectangle. The lists and the index are reused fields, so a call has to leave them empty.
 */
using Engine.Mathematics;
using Engine.Rendering;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Draws each outline's shape into a mask and its rim into the picture, touching only the pixels around it.</summary>
internal sealed class OutlinePass(Gpu gpu, SurfacePainter painter, View view, RenderWorld world)
{
    private readonly DrawList _shape = new();
    private readonly DrawList _covers = new();
    private readonly Dictionary<Renderer, Subject> _seen = [];

    public void Draw(GpuTarget picture, PassSetup setup)
    {
        if (world.Outlines.All.IsEmpty)
        {
            return;
        }

        foreach (var subject in view.Subjects)
        {
            if (subject is { IsSeen: true, Mesh: not null })
            {
                _seen[subject.Renderer!] = subject;
            }
        }

        // The covers of all outlines must be known before the first is drawn, as each mask takes
        // in the whole list.
        foreach (var outline in world.Outlines.All)
        {
            if (outline.CoversOthers)
            {
                Gather(outline, _covers);
            }
        }

        setup.Purpose = SurfaceFeatures.Silhouette;
        GpuTarget? mask = null;
        foreach (var outline in world.Outlines.All)
        {
            if (Gather(outline, _shape) is not { IsEmpty: false } bounds)
            {
                continue;
            }

            // Borrowed only when an outline has something in sight, which spares other frames the
            // copy of the depth. The mask needs that depth to tell hidden parts from visible ones.
            if (mask is null)
            {
                mask = gpu.Targets.Borrow(picture.Shape with { Format = GLEnum.Rgba8, Samples = 0 });
                picture.CopyTo(mask, ClearBufferMask.DepthBufferBit);
            }

            Draw(outline, Frustum.Project(view.WorldToClip, bounds), mask, picture, setup);
            _shape.Clear();
        }

        _covers.Clear();
        _seen.Clear();
    }

    /// <summary>As light with its opacity multiplied in, such that it comes out of the tone curve as it was picked.</summary>
    private static Vector4 Paint(OutlineProperties look, Color color) =>
        look.Enabled ? new Vector4(ToneCurve.LightFor(color, brightest: 0.8f), 1) * color.A : Vector4.Zero;

    /// <summary>
    /// Adds the outline's seen targets to the list and returns the box around them; it stays empty
    /// if the style is None or no target was indexed.
    /// </summary>
    private Bounds Gather(Outline outline, DrawList shape)
    {
        var bounds = Bounds.Empty;
        foreach (var target in outline.Targets)
        {
            if (
                outline.RenderStyle != OutlineStyle.None
                && target is not null
                && _seen.TryGetValue(target, out var subject)
            )
            {
                shape.Add(subject, view);
                bounds = bounds.Including(subject.Bounds);
            }
        }

        return bounds;
    }

    private void Draw(Outline outline, Rect window, GpuTarget mask, GpuTarget picture, in PassSetup setup)
    {
        var (front, back) =
            outline.RenderStyle == OutlineStyle.Single
                ? (outline.SingleProperties, outline.SingleProperties)
                : (outline.FrontProperties, outline.BackProperties);
        if (window.IsEmpty || !(front.Enabled || back.Enabled))
        {
            return;
        }

        var gl = gpu.Gl;
        // One pair of widths serves both sides: the front's if it is enabled, else the back's.
        var leading = front.Enabled ? front : back;
        // The shifts count in pixels of a picture 1080 high. With both at 1 the widths are 4 and 8
        // and the margin is 14; at a height of 2160 they are 8 and 16, and the margin is 26.
        var widths = new Vector2(4 * leading.DilateShift, 8 * leading.BlurShift) * picture.Shape.Height / 1080;
        var margin = widths.X + widths.Y + 2;

        gl.Enable(GLEnum.ScissorTest);
        // The mask is cleared and drawn twice as far out as the picture is painted. A painted
        // pixel can thus look a whole margin further and still not meet what an earlier outline
        // left in the mask.
        Limit(window, 2 * margin, picture.Shape);
        DrawMask(mask, setup);
        picture.Bind();
        Limit(window, margin, picture.Shape);
        gpu.Bind(Sampler.Source, mask.Texture);
        gpu.Cover(
            "Outline.frag",
            ScreenFeatures.Blended,
            new Vector4(picture.Shape.Pixel, widths.X, widths.Y),
            Paint(front, front.Color),
            Paint(back, back.Color),
            Paint(front, front.FillPass),
            Paint(back, back.FillPass)
        );
        gl.Disable(GLEnum.ScissorTest);
    }

    private void DrawMask(GpuTarget mask, in PassSetup setup)
    {
        var gl = gpu.Gl;
        mask.Bind();
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        gl.Disable(GLEnum.Blend);
        // The copied depth has to outlast this outline, since the next one is tested against it,
        // too.
        gl.DepthMask(false);

        // Without a depth test, red takes the whole shape, hidden parts included.
        gl.Disable(GLEnum.DepthTest);
        gl.ColorMask(true, false, false, false);
        painter.Draw(_shape.All, setup);

        // With the test on, blue takes only the parts that nothing in the picture hides.
        gl.Enable(GLEnum.DepthTest);
        gl.Enable(GLEnum.PolygonOffsetFill);
        gl.ColorMask(true, false, true, false);
        painter.Draw(_shape.All, setup);

        // Green takes the visible parts of the covers. Afterwards all channels are opened again,
        // or later passes would write green alone.
        gl.ColorMask(false, true, false, false);
        painter.Draw(_covers.All, setup);
        gl.ColorMask(true, true, true, true);
    }

    /// <summary>
    /// Turns clip coordinates from -1 to 1 into pixels: 0 becomes 960 at a width of 1920.
    /// </summary>
    private void Limit(Rect window, float margin, TargetShape shape)
    {
        var half = new Vector2(shape.Width, shape.Height) / 2;
        var pixels = Rect.Between((window.Min + Vector2.One) * half, (window.Max + Vector2.One) * half)
            .Expanded(margin);
        // The casts cut fractions off, so one pixel is added: from 10.6 with a width of 5, the
        // scissor spans 10 to 16 and still holds 15.6.
        gpu.Gl.Scissor((int)pixels.X, (int)pixels.Y, (uint)pixels.Width + 1, (uint)pixels.Height + 1);
    }
}
