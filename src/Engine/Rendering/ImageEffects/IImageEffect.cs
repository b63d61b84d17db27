namespace Engine.Rendering;

/// <summary>
/// An enabled component beside a camera that turns the picture's light into the colours that are shown. Of cameras that
/// share a picture, the last one with an effect decides; without any, the light is only tone-mapped.
/// </summary>
public interface IImageEffect
{
    void RenderImage(IBlitter blitter, RenderTexture source, RenderTexture destination);
}
