using Engine.Content;

namespace Engine.Ui;

/// <summary>What an image shows: a <see cref="Shape"/>, a <see cref="VectorSprite"/> or a <see cref="PictureSprite"/>.</summary>
public abstract class Sprite : DataAsset
{
    private protected Sprite() { }

    /// <summary>The size that it asks of a layout; zero if any will do.</summary>
    public virtual Vector2 Size => Vector2.Zero;

    /// <summary>How far it paints outside its rectangle.</summary>
    internal virtual float Reach => 0;
}
