using Engine.Content;
using Engine.Rendering;

namespace Engine.Ui;

/// <summary>A whole texture as a sprite.</summary>
public sealed class PictureSprite : Sprite
{
    [field: Serialized]
    public Texture Texture { get; init; } = null!;

    public override Vector2 Size => new(Texture.Width, Texture.Height);
}
