namespace Engine.Rendering;

/// <summary>
/// Makes its shape anew for each camera, and draws it with its first material. Where that has no texture, sprites are
/// soft dots and strips have soft edges.
/// </summary>
public abstract class QuadRenderer : Renderer
{
    internal abstract void Write(QuadList quads);

    /// <summary>Without a texture of its own, a strip keeps to the middle of the soft dot.</summary>
    private protected float AlongTexture(float share) => SharedMaterial?.Surface.Albedo is null ? 0.5f : share;
}
