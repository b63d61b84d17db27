using Silk.NET.OpenGL;

namespace Engine.Desktop;

internal static class GlExtensions
{
    extension(GL gl)
    {
        /// <summary>Gives the bound texture storage of four bytes a pixel, smooth and without repeats.</summary>
        public unsafe void AllocateTexture(int width, int height)
        {
            gl.TexImage2D(
                GLEnum.Texture2D,
                0,
                (int)GLEnum.Rgba8,
                (uint)width,
                (uint)height,
                0,
                GLEnum.Rgba,
                GLEnum.UnsignedByte,
                null
            );
            gl.TexParameter(GLEnum.Texture2D, GLEnum.TextureMinFilter, (int)GLEnum.Linear);
            gl.TexParameter(GLEnum.Texture2D, GLEnum.TextureWrapS, (int)GLEnum.ClampToEdge);
            gl.TexParameter(GLEnum.Texture2D, GLEnum.TextureWrapT, (int)GLEnum.ClampToEdge);
        }

        /// <summary>Compiles and links two shaders; <paramref name="name"/> is for the message if the driver refuses.</summary>
        public uint BuildProgram(string name, string vertex, string fragment)
        {
            var program = gl.CreateProgram();
            var shaders = new[] { Compile(GLEnum.VertexShader, vertex), Compile(GLEnum.FragmentShader, fragment) };
            gl.LinkProgram(program);

            // Not before now: a driver that compiles both at once would be made to wait for each.
            if (gl.GetProgram(program, GLEnum.LinkStatus) == 0)
            {
                var complaints = string.Join(
                    '\n',
                    [.. shaders.Select(shader => gl.GetShaderInfoLog(shader)), gl.GetProgramInfoLog(program)]
                );
                throw new InvalidOperationException($"The driver refuses {name}: {complaints}");
            }

            Array.ForEach(shaders, shader => gl.DeleteShader(shader));
            return program;

            uint Compile(GLEnum kind, string source)
            {
                var shader = gl.CreateShader(kind);
                gl.ShaderSource(shader, source);
                gl.CompileShader(shader);
                gl.AttachShader(program, shader);
                return shader;
            }
        }
    }
}
