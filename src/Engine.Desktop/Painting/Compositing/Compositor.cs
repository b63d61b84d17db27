using Engine.Mathematics;
using Engine.Ui;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Engine.Desktop.Painting;

/// <summary>Blends layers and inserts into the picture, touching only the pixels that they cover.</summary>
internal sealed class Compositor(GraphicsContext context) : IDisposable
{
    /// <summary>Skia is quickest with blue first.</summary>
    private const string LayerShader = """
        void main() { color = texelFetch(uSource, ivec2(gl_FragCoord.x, uTarget.y - gl_FragCoord.y), 0).bgra; }
        """;

    private const string InsertShader = """
        uniform mat3x2 uToSource, uToOutline;
        uniform vec4 uTint, uCorners;
        uniform vec4 uForm; // Half the outline's size, pixels for each of its units, 1 for glass.
        void main() {
            vec3 pixel = vec3(gl_FragCoord.xy, 1.0);
            vec2 at = uToOutline * pixel, beyond = abs(at) - uForm.xy;
            float corner = at.y > 0.0 ? (at.x < 0.0 ? uCorners.x : uCorners.y) : (at.x < 0.0 ? uCorners.w : uCorners.z);
            float edge = max(beyond.x, beyond.y);
            float shaped = corner < 0.0
                ? (beyond.x + beyond.y - corner) * 0.7071
                : length(max(beyond + corner, 0.0)) + min(edge + corner, 0.0) - corner;
            vec4 seen = texture(uSource, uToSource * pixel);
            color = vec4(seen.rgb, max(seen.a, uForm.w)) * uTint * clamp(0.5 - max(edge, shaped) * uForm.z, 0.0, 1.0);
        }
        """;

    private const string VignetteShader = """
        uniform mat3x2 uToOutline;
        uniform vec4 uTint;
        uniform vec4 uForm; // Half its size, and its start.

        void main()
        {
            vec2 at = uToOutline * vec3(gl_FragCoord.xy, 1.0) / uForm.xy;
            color = uTint * smoothstep(uForm.z, 1.1, length(at) * 0.7071);
        }
        """;

    private static readonly Matrix3x2 TopRowFirst = new(1, 0, 0, -1, 0, 1);

    private static readonly GLEnum[] Unwanted =
    [
        GLEnum.DepthTest,
        GLEnum.StencilTest,
        GLEnum.CullFace,
        GLEnum.FramebufferSrgb,
    ];

    private readonly QuadProgram _layer = new(context.Gl, LayerShader);
    private readonly uint _noVertices = context.Gl.GenVertexArray();
    private QuadProgram? _insert;
    private QuadProgram? _vignette;
    private Blur? _blur;

    private Vector2 Size => new(context.Width, context.Height);

    public void Begin()
    {
        var gl = context.Gl;
        context.Bind();
        foreach (var feature in Unwanted)
        {
            gl.Disable(feature);
        }

        gl.Enable(GLEnum.Blend);
        gl.BlendEquation(GLEnum.FuncAdd);
        gl.BlendFunc(GLEnum.One, GLEnum.OneMinusSrcAlpha);
        gl.ColorMask(true, true, true, true);
        gl.ActiveTexture(GLEnum.Texture0);
        gl.BindSampler(0, 0);
        gl.BindVertexArray(_noVertices);
    }

    public void DrawLayer(uint texture, List<SKRectI> covered)
    {
        Span<Vector4> areas = stackalloc Vector4[QuadProgram.MostAreas];
        for (var first = 0; first < covered.Count; first += areas.Length)
        {
            var count = Math.Min(areas.Length, covered.Count - first);
            for (var i = 0; i < count; i++)
            {
                var area = covered[first + i];
                areas[i] = new Vector4(area.Left, context.Height - area.Bottom, area.Right, context.Height - area.Top);
            }

            _layer.Use(texture, Size);
            _layer.Draw(areas[..count]);
        }
    }

    public void DrawInserts(List<Insert> inserts)
    {
        uint? blurred = null;
        foreach (var insert in inserts)
        {
            var graphic = insert.Item.Graphic;
            if (insert.Outline.Outline is Vignette vignette)
            {
                Draw(insert, vignette);
            }
            else if (insert.Texture is null)
            {
                blurred ??= (_blur ??= new Blur(context)).Run();
                Draw(insert, blurred.Value, Matrix3x2.CreateScale(Vector2.One / Size), Color.White);
            }
            else if (RenderTextures.Of(context).HandleOf(insert.Texture) is not 0 and var texture)
            {
                var toCrop = Matrix3x2.CreateScale(insert.Crop.Size) * Matrix3x2.CreateTranslation(insert.Crop.Min);
                var rect = graphic.RectTransform.Rect;
                var toUnit = From(rect.Min, insert.Item.ToScreen) * Matrix3x2.CreateScale(Vector2.One / rect.Size);
                Draw(insert, texture, toUnit * toCrop * TopRowFirst, graphic.Color * graphic.RenderedColor);
            }
        }
    }

    public void Dispose()
    {
        _layer.Dispose();
        _insert?.Dispose();
        _vignette?.Dispose();
        _blur?.Dispose();
        context.Gl.DeleteVertexArray(_noVertices);
    }

    /// <summary>From pixels to a rectangle's own units, counted from a point of it.</summary>
    private static Matrix3x2 From(Vector2 origin, in Matrix3x2 toScreen) =>
        Matrix3x2.Invert(Matrix3x2.CreateTranslation(origin) * toScreen, out var inverse) ? inverse : default;

    private void Draw(in Insert insert, Vignette vignette)
    {
        var (item, area) = (insert.Item, insert.Outline.Area);
        var program = _vignette ??= new QuadProgram(context.Gl, VignetteShader);
        program.Use(0, Size);
        program.Set("uToOutline", From(area.Center, item.ToScreen));
        program.Set(
            "uTint",
            (item.Graphic.Color * item.Graphic.RenderedColor).WithAlpha(1).ToVector() * Math.Min(1, item.Opacity)
        );
        program.Set("uForm", new Vector4(area.Size / 2, vignette.Start, 0));
        program.Draw(new Vector4(item.Bounds.Min, item.Bounds.Max.X, item.Bounds.Max.Y));
    }

    private void Draw(in Insert insert, uint texture, Matrix3x2 toSource, Color tint)
    {
        var (item, outline) = (insert.Item, insert.Outline);
        var area = item.ToScreen.Bounds(item.Graphic.RectTransform.Rect).Intersection(item.Clip);
        if (area.IsEmpty)
        {
            return;
        }

        var program = _insert ??= new QuadProgram(context.Gl, InsertShader);
        program.Use(texture, Size);
        program.Set("uToSource", toSource);
        program.Set("uToOutline", From(outline.Area.Center, outline.ToScreen));
        program.Set("uTint", tint.WithAlpha(1).ToVector() * Math.Min(1, item.Opacity));
        program.Set("uCorners", (outline.Outline as Shape)?.Corners.Within(outline.Area.Size) ?? default);
        program.Set(
            "uForm",
            new Vector4(outline.Area.Size / 2, outline.ToScreen.X.Length(), insert.Texture is null ? 1 : 0)
        );
        program.Draw(new Vector4(area.Min, area.Max.X, area.Max.Y));
    }
}
