/*
 * Compiles a shared vertex stage with a caller's fragment code and runs it over rectangles given
 * in pixels. Use comes first, as it binds the program and source texture and sets the target size;
 * Set then fills the fragment's own uniforms, and Draw covers the areas. Uniform places are looked
 * up by name once and kept.
 */
using Silk.NET.OpenGL;

namespace Engine.Desktop.Painting;

/// <summary>A fragment shader that is run over rectangles of pixels.</summary>
internal sealed class QuadProgram : IDisposable
{
    /// <summary>
    /// The length of uAreas, and so the limit for one call of Draw.
    /// </summary>
    public const int MostAreas = 64;

    private const string Header = "#version 330 core\n";

    /// <summary>
    /// No vertex buffer is read: six vertex numbers make one area. The two masks, read bit by bit,
    /// give corners (0,0), (1,0), (0,1), then (0,1), (1,0), (1,1), two triangles that share a
    /// diagonal.
    /// </summary>
    private static readonly string Vertex = $$"""
        uniform vec4 uAreas[{{MostAreas}}];
        uniform vec2 uTarget;
        void main() {
            vec4 area = uAreas[gl_VertexID / 6];
            int corner = gl_VertexID % 6;
            vec2 pixel = mix(area.xy, area.zw, vec2((0x32 >> corner) & 1, (0x2C >> corner) & 1));
            gl_Position = vec4(pixel / uTarget * 2.0 - 1.0, 0.0, 1.0);
        }
        """;

    private readonly GL _gl;
    private readonly uint _name;
    private readonly Dictionary<string, int> _uniforms = [];

    public QuadProgram(GL gl, string fragment)
    {
        _gl = gl;
        _name = gl.BuildProgram(
            "a shader of the canvas",
            Header + Vertex,
            $"{Header}uniform sampler2D uSource;\nuniform vec2 uTarget;\nout vec4 color;\n{fragment}"
        );
    }

    public void Use(uint source, Vector2 targetSize)
    {
        _gl.UseProgram(_name);
        _gl.BindTexture(GLEnum.Texture2D, source);
        _gl.Uniform2(Find("uTarget"), targetSize);
    }

    public void Set(string name, Vector4 value) => _gl.Uniform4(Find(name), value);

    public unsafe void Set(string name, Matrix3x2 value) => _gl.UniformMatrix3x2(Find(name), 1, false, &value.M11);

    /// <summary>Each area is left, bottom, right and top in pixels.</summary>
    public unsafe void Draw(params ReadOnlySpan<Vector4> areas)
    {
        fixed (Vector4* first = areas)
        {
            _gl.Uniform4(Find("uAreas"), (uint)areas.Length, (float*)first);
        }

        _gl.DrawArrays(GLEnum.Triangles, 0, 6 * (uint)areas.Length);
    }

    public void Dispose() => _gl.DeleteProgram(_name);

    /// <summary>
    /// A name the shader lacks gives -1, which is kept too; OpenGL ignores values set there.
    /// </summary>
    private int Find(string name) =>
        _uniforms.TryGetValue(name, out var place) ? place : _uniforms[name] = _gl.GetUniformLocation(_name, name);
}
