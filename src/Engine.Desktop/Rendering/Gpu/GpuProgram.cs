using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>The texture units; a shader's sampler <c>uAlbedo</c> reads <see cref="Albedo"/>.</summary>
internal enum Sampler
{
    Albedo,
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
}

/// <summary>Two of the embedded shaders, compiled with the names of some flags defined in capitals.</summary>
internal sealed class GpuProgram : IDisposable
{
    private readonly GL _gl;
    private readonly uint _handle;

    public GpuProgram(GL gl, string vertexFile, string fragmentFile, Enum flags)
    {
        _gl = gl;
        _handle = gl.CreateProgram();
        var defines = string.Concat(
            flags.ToString().Split(", ").Select(name => $"#define {name.ToUpperInvariant()}\n")
        );
        var head = $"#version 330 core\n{defines}{Read("Common.glsl")}\n#line 1\n";
        Attach(ShaderType.VertexShader, head, vertexFile);
        Attach(ShaderType.FragmentShader, head, fragmentFile);
        gl.LinkProgram(_handle);
        if (gl.GetProgram(_handle, ProgramPropertyARB.LinkStatus) == 0)
        {
            throw new InvalidOperationException(
                $"The driver refuses {fragmentFile} ({flags}): {gl.GetProgramInfoLog(_handle)}"
            );
        }

        Use();
        foreach (var sampler in Enum.GetValues<Sampler>())
        {
            gl.Uniform1(Locate($"u{sampler}"), (int)sampler);
        }

        foreach (var block in Enum.GetValues<UniformBlock>())
        {
            if (gl.GetUniformBlockIndex(_handle, block.ToString()) is var index and not uint.MaxValue)
            {
                gl.UniformBlockBinding(_handle, index, (uint)block);
            }
        }

        (Values, Material, Room) = (Locate("uValues"), Locate("uMaterial"), Locate("uRoom"));
        (Lights, LightCount) = (Locate("uLights"), Locate("uLightCount"));
    }

    public int Values { get; }
    public int Material { get; }
    public int Room { get; }
    public int Lights { get; }
    public int LightCount { get; }

    public void Use() => _gl.UseProgram(_handle);

    public unsafe void Set(int location, params ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values)
        {
            _gl.Uniform4(location, (uint)values.Length, (float*)first);
        }
    }

    public void Dispose() => _gl.DeleteProgram(_handle);

    private static string Read(string file)
    {
        using var reader = new StreamReader(typeof(GpuProgram).Assembly.GetManifestResourceStream(file)!);
        return reader.ReadToEnd();
    }

    private int Locate(string name) => _gl.GetUniformLocation(_handle, name);

    private void Attach(ShaderType type, string head, string file)
    {
        var shader = _gl.CreateShader(type);
        _gl.ShaderSource(shader, head + Read(file));
        _gl.CompileShader(shader);
        if (_gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
        {
            throw new InvalidOperationException($"The driver cannot compile {file}: {_gl.GetShaderInfoLog(shader)}");
        }

        _gl.AttachShader(_handle, shader);
        _gl.DeleteShader(shader);
    }
}
