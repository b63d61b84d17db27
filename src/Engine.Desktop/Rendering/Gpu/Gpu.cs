/*
 * Holds the OpenGL state and resources that the passes have in common, and measures what each pass
 * costs. ResetState brings the context to a known state after other code has used it; Bind then
 * skips textures that its own record says are in place. BeginPass and EndPass enclose a span of
 * work, and CountDraw adds to whichever pass was begun last. Cover draws full-screen effects with
 * programs that are compiled on first use and kept until Dispose, and Blur is built on it.
 */
using System.Diagnostics;
using Engine.Rendering;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>What all passes share: the context, what lies on the card, and the count of what they cost.</summary>
internal sealed class Gpu : IDisposable
{
    private readonly RenderWorld _world;
    private readonly Dictionary<(string File, ScreenFeatures Features), GpuProgram> _screenPrograms = [];
    /// <summary>
    /// A vertex array without any inputs. The core profile refuses to draw with none bound, even if
    /// the shader reads no vertex data.
    /// </summary>
    private readonly uint _noVertices;
    /// <summary>
    /// The texture last bound to each unit, indexed by Sampler; zero stands for none. It holds true
    /// only as long as textures are bound to these units through Bind.
    /// </summary>
    private readonly uint[] _boundTextures = new uint[Enum.GetValues<Sampler>().Length];
    private RenderPass _pass;
    /// <summary>
    /// Zero means that the running pass is not being timed.
    /// </summary>
    private long _passStart;

    public Gpu(GraphicsContext context, RenderWorld world)
    {
        (_world, Gl) = (world, context.Gl);
        (_noVertices, MostSamples) = (Gl.GenVertexArray(), Gl.GetInteger(GLEnum.MaxSamples));
        (Assets, Targets) = (new GpuAssets(context, world.Quality), new TargetPool(Gl));
        Intake = new Intake(Assets, world.Statistics);
    }

    public GL Gl { get; }
    public GpuAssets Assets { get; }
    public TargetPool Targets { get; }
    public Intake Intake { get; }
    public int MostSamples { get; }

    /// <summary>Undoes whatever the canvas painter may have left behind.</summary>
    public void ResetState()
    {
        foreach (
            var switchedOff in (ReadOnlySpan<GLEnum>)
                [
                    GLEnum.ScissorTest,
                    GLEnum.StencilTest,
                    GLEnum.Dither,
                    GLEnum.FramebufferSrgb,
                    GLEnum.PolygonOffsetFill,
                    GLEnum.ClipDistance0,
                ]
        )
        {
            Gl.Disable(switchedOff);
        }

        for (var unit = 0u; unit < _boundTextures.Length; unit++)
        {
            // A sampler object left on a unit would override the filtering and wrapping set on the
            // texture itself.
            Gl.BindSampler(unit, 0);
        }

        // Other code may have bound its own textures, so the record is forgotten and the next Bind
        // of a texture reaches the driver again.
        Array.Clear(_boundTextures);
        Gl.Enable(GLEnum.Multisample);
        Gl.Enable(GLEnum.TextureCubeMapSeamless);
        Gl.BindBuffer(GLEnum.PixelUnpackBuffer, 0);
        // Zero takes the row length from the upload's width; a value left behind would make
        // texture uploads read the wrong pixels.
        Gl.PixelStore(GLEnum.UnpackRowLength, 0);
        Gl.PixelStore(GLEnum.UnpackAlignment, 4);
        Gl.ColorMask(true, true, true, true);
        Gl.DepthFunc(GLEnum.Lequal);
        Gl.CullFace(GLEnum.Back);
        Gl.BlendEquation(GLEnum.FuncAdd);
        // Expects colours with alpha already multiplied in, so the source is added whole.
        Gl.BlendFunc(GLEnum.One, GLEnum.OneMinusSrcAlpha);
        // Pulls surfaces towards the viewer, but only in draws that switch PolygonOffsetFill on;
        // it is off by default.
        Gl.PolygonOffset(-1, -2);
        GpuMesh.SetDefaults(Gl);
    }

    /// <summary>What is drawn from now on counts for this pass.</summary>
    public void BeginPass(RenderPass pass)
    {
        // Closes the pass before, so passes follow one another without an EndPass between them;
        // the last one needs its own.
        EndPass();
        _pass = pass;
        _passStart = _world.Statistics.IsTiming ? Stopwatch.GetTimestamp() : 0;
    }

    public void EndPass()
    {
        if (_passStart != 0)
        {
            // The driver queues work, so without waiting here the clock would measure only the
            // time to issue the calls. The wait is costly and therefore made only while timing is
            // on.
            Gl.Finish();
            _world.Statistics[_pass].Time += Stopwatch.GetElapsedTime(_passStart);
            _passStart = 0;
        }
    }

    public void CountDraw(int triangles)
    {
        // Taken by reference so that the sums land in the statistics' own entry.
        ref var cost = ref _world.Statistics[_pass];
        cost.DrawCalls++;
        cost.Triangles += triangles;
    }

    public void Switch(GLEnum capability, bool isOn)
    {
        if (isOn)
        {
            Gl.Enable(capability);
        }
        else
        {
            Gl.Disable(capability);
        }
    }

    public void Bind(Sampler sampler, uint texture)
    {
        if (_boundTextures[(int)sampler] != texture)
        {
            _boundTextures[(int)sampler] = texture;
            Gl.ActiveTexture(GLEnum.Texture0 + (int)sampler);
            // A texture can be bound only to the target of its own kind, so a sampler for another
            // kind of texture needs a case here.
            var kind = sampler switch
            {
                Sampler.Reflection => GLEnum.TextureCubeMap,
                Sampler.Stack => GLEnum.Texture2DArray,
                _ => GLEnum.Texture2D,
            };
            Gl.BindTexture(kind, texture);
        }
    }

    /// <summary>Runs a fragment shader over the whole of the bound target.</summary>
    public void Cover(string file, ScreenFeatures features, params ReadOnlySpan<Vector4> values)
    {
        // Each pair of file and features is its own program, so the first use of a new pair pays
        // for a compile.
        if (!_screenPrograms.TryGetValue((file, features), out var program))
        {
            program = _screenPrograms[(file, features)] = new GpuProgram(Gl, "Screen.vert", file, features);
        }

        program.Use();
        program.Set(program.Values, values);
        Switch(GLEnum.Blend, (features & ScreenFeatures.Blended) != 0);
        // Blending, depth test, culling and polygon offset stay as set here, so whoever draws next
        // has to set what it needs.
        Switch(GLEnum.DepthTest, (features & ScreenFeatures.Behind) != 0);
        Gl.Disable(GLEnum.CullFace);
        Gl.Disable(GLEnum.PolygonOffsetFill);
        Gl.BindVertexArray(_noVertices);
        // One triangle, whose corners the vertex shader has to make from the vertex number, as no
        // buffer feeds it.
        Gl.DrawArrays(GLEnum.Triangles, 0, 3);
        CountDraw(1);
    }

    /// <summary>Fills one target with a blur of another, whose taps lie so many of the source's pixels apart.</summary>
    public GpuTarget Blur(GpuTarget source, GpuTarget destination, ScreenFeatures features, Vector2 reach)
    {
        destination.Bind();
        Bind(Sampler.Source, source.Texture);
        // Reach is turned from pixels into texture coordinates: (1, 0) on a source 512 wide gives
        // 1/512 across and nothing down. Source and destination must differ, since OpenGL leaves
        // reading a texture while drawing into it undefined.
        Cover("Blur.frag", features, new Vector4(source.Shape.Pixel * reach, 0, 0));
        return destination;
    }

    public void Dispose()
    {
        foreach (var program in _screenPrograms.Values)
        {
            program.Dispose();
        }

        Gl.DeleteVertexArray(_noVertices);
        Assets.Dispose();
        Targets.Dispose();
    }
}
