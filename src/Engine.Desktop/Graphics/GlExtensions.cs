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
            foreach (var (kind, source) in new[] { (GLEnum.VertexShader, vertex), (GLEnum.FragmentShader, fragment) })
            {
                var shader = gl.CreateShader(kind);
                gl.ShaderSource(shader, source);
                gl.CompileShader(shader);
                if (gl.GetShader(shader, GLEnum.CompileStatus) == 0)
                {
                    throw new InvalidOperationException(
                        $"The driver cannot compile {name}: {gl.GetShaderInfoLog(shader)}"
                    );
                }

                gl.AttachShader(program, shader);
                gl.DeleteShader(shader);
            }

            gl.LinkProgram(program);
            return gl.GetProgram(program, GLEnum.LinkStatus) != 0
                ? program
                : throw new InvalidOperationException($"The driver refuses {name}: {gl.GetProgramInfoLog(program)}");
        }
    }
}
