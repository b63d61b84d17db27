using Silk.NET.OpenGL;

namespace Engine.Desktop.Painting;

/// <summary>Makes a small, blurred copy of the picture so far. It looks alike at every screen size.</summary>
internal sealed class Blur(GraphicsContext context) : IDisposable
{
    private const int SmallHeight = 135;

    /// <summary>A Gaussian of about two and a half texels; each tap lies between two of them.</summary>
    private const string Spread = """
        uniform vec4 uStep;
        vec4 pair(vec2 at, float far) { return texture(uSource, at + uStep.xy * far) + texture(uSource, at - uStep.xy * far); }
        void main() {
            vec2 at = gl_FragCoord.xy / uTarget;
            color = texture(uSource, at) * 0.161 + pair(at, 1.44) * 0.2655 + pair(at, 3.36) * 0.123 + pair(at, 5.29) * 0.031;
        }
        """;

    private const string Shrink = """
        vec4 tap(float x, float y) { return texture(uSource, (gl_FragCoord.xy + vec2(x, y)) / uTarget); }
        void main() { color = (tap(-0.25, -0.25) + tap(0.25, -0.25) + tap(-0.25, 0.25) + tap(0.25, 0.25)) / 4.0; }
        """;

    private readonly QuadProgram _shrink = new(context.Gl, Shrink);
    private readonly QuadProgram _spread = new(context.Gl, Spread);
    private readonly (uint Texture, uint Framebuffer, Vector2 Size)[] _targets = new (uint, uint, Vector2)[3];

    /// <summary>Gives the texture, and leaves the picture's framebuffer bound.</summary>
    public uint Run()
    {
        var small = new Vector2(Math.Max(1, SmallHeight * context.Width / context.Height), SmallHeight);
        context.Gl.Disable(GLEnum.Blend);
        Pass(_shrink, context.ColorTexture, 0, 2 * small, default);
        Pass(_shrink, _targets[0].Texture, 1, small, default);
        Pass(_spread, _targets[1].Texture, 2, small, new Vector4(1 / small.X, 0, 0, 0));
        Pass(_spread, _targets[2].Texture, 1, small, new Vector4(0, 1 / small.Y, 0, 0));
        context.Gl.Enable(GLEnum.Blend);
        context.Bind();
        return _targets[1].Texture;
    }

    public void Dispose()
    {
        _shrink.Dispose();
        _spread.Dispose();
        foreach (var (texture, framebuffer, _) in _targets)
        {
            context.Gl.DeleteFramebuffer(framebuffer);
            context.Gl.DeleteTexture(texture);
        }
    }

    private void Pass(QuadProgram program, uint source, int targetIndex, Vector2 size, Vector4 step)
    {
        var gl = context.Gl;
        ref var target = ref _targets[targetIndex];
        target = target.Texture == 0 ? (gl.GenTexture(), gl.GenFramebuffer(), default) : target;
        gl.BindFramebuffer(GLEnum.Framebuffer, target.Framebuffer);
        if (target.Size != size)
        {
            target.Size = size;
            gl.BindTexture(GLEnum.Texture2D, target.Texture);
            gl.AllocateTexture((int)size.X, (int)size.Y);
            gl.FramebufferTexture2D(GLEnum.Framebuffer, GLEnum.ColorAttachment0, GLEnum.Texture2D, target.Texture, 0);
        }

        gl.Viewport(0, 0, (uint)size.X, (uint)size.Y);
        program.Use(source, size);
        program.Set("uStep", step);
        program.Draw(new Vector4(0, 0, size.X, size.Y));
    }
}
