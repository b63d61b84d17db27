using Engine.Rendering;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>The storage of render textures in one context: RGBA8, rows from the top, opacity multiplied in.</summary>
public sealed class RenderTextures : IDisposable
{
    private RenderTextures(GL gl) =>
        Targets = new(
            texture => texture.Version,
            texture => new GpuTarget(gl, new TargetShape(texture.Width, texture.Height, GLEnum.Rgba8))
        );

    internal GpuCache<RenderTexture, GpuTarget> Targets { get; }

    public static RenderTextures Of(GraphicsContext context) =>
        context.Shared(static owner => new RenderTextures(owner.Gl));

    /// <summary>Its name in OpenGL, good for this frame; 0 if it has not been drawn since it was made or released.</summary>
    public uint HandleOf(RenderTexture texture) => Targets.Find(texture)?.Texture ?? 0;

    public void Dispose() => Targets.Dispose();
}
