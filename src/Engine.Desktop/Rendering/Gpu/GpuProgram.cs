/*
 * Builds a shader program from two embedded files and ties its samplers and uniform blocks to
 * fixed numbers by name. The enums are the agreement between C# and the shaders: a member's name
 * is looked up in the program and its value is the texture unit or binding point. After
 * construction, Use has to make the program current before Set writes to it.
 */
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>The texture units; a shader's sampler <c>uAlbedo</c> reads <see cref="Albedo"/>.</summary>
internal enum Sampler
{
    Albedo,
    Stack,
    SurfaceMap,
    Lightmap,
    LightDirection,
    Reflection,
    Mirror,
    MirrorStreaks,
    Shade,
    Shadow,
    Source,
    Second,
    Table,
}

/// <summary>The binding points of uniform blocks, by the blocks' names.</summary>
internal enum UniformBlock
{
    View,
    Instances,
    Bones,
    Materials,
}

/// <summary>Two of the embedded shaders, compiled with the names of some flags defined in capitals.</summary>
internal sealed class GpuProgram : IDisposable
{
    private readonly GL _gl;
    private readonly uint _handle;

    public GpuProgram(GL gl, string vertexFile, string fragmentFile, Enum flags)
    {
        _gl = gl;
        // Flags that print as "Blended, Behind" become the lines #define BLENDED and #define
        // BEHIND. A value without a name would print as a number, which cannot be defined.
        var defines = string.Concat(
            flags.ToString().Split(", ").Select(name => $"#define {name.ToUpperInvariant()}\n")
        );
        // The version has to come first, and the defines precede Common.glsl so that it can test
        // them. The line directive makes compile errors count from the top of the shader's own
        // file.
        var head = $"#version 330 core\n{defines}{Read("Common.glsl")}\n#line 1\n";
        _handle = gl.BuildProgram($"{fragmentFile} ({flags})", head + Read(vertexFile), head + Read(fragmentFile));
        // Uniform1 writes to the program in use, so this one has to be current for the loop below.
        Use();
        foreach (var sampler in Enum.GetValues<Sampler>())
        {
            // A sampler that the program does not use has location -1, which OpenGL ignores
            // without an error.
            gl.Uniform1(Locate($"u{sampler}"), (int)sampler);
        }

        foreach (var block in Enum.GetValues<UniformBlock>())
        {
            // The largest uint is OpenGL's answer for a block that the program does not have.
            if (gl.GetUniformBlockIndex(_handle, block.ToString()) is var index and not uint.MaxValue)
            {
                gl.UniformBlockBinding(_handle, index, (uint)block);
            }
        }

        (Values, Room) = (Locate("uValues"), Locate("uRoom"));
        (Lights, LightCount) = (Locate("uLights"), Locate("uLightCount"));
    }

    public int Values { get; }
    public int Room { get; }
    public int Lights { get; }
    public int LightCount { get; }

    public void Use() => _gl.UseProgram(_handle);

    public unsafe void Set(int location, params ReadOnlySpan<Vector4> values)
    {
        // An empty span gives a null pointer with a count of 0, so nothing is written.
        fixed (Vector4* first = values)
        {
            _gl.Uniform4(location, (uint)values.Length, (float*)first);
        }
    }

    public void Dispose() => _gl.DeleteProgram(_handle);

    private static string Read(string file)
    {
        // The name has to match an embedded resource exactly; for an unknown one the stream is
        // null and the reader throws.
        using var reader = new StreamReader(typeof(GpuProgram).Assembly.GetManifestResourceStream(file)!);
        return reader.ReadToEnd();
    }

    private int Locate(string name) => _gl.GetUniformLocation(_handle, name);
}
