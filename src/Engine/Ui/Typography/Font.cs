using Engine.Content;

namespace Engine.Ui;

/// <summary>A face with its fall-backs: each character is taken from the first that has it.</summary>
public sealed class Font : DataAsset
{
    [field: Serialized]
    public FontFace[] Faces { get; init; } = [];

    /// <summary>Takes over between bold tags.</summary>
    [field: Serialized]
    public Font? Bold { get; init; }

    /// <summary>A character that no face has is left to the first, which shows its placeholder.</summary>
    internal FontFace FaceFor(int codePoint)
    {
        foreach (var face in Faces)
        {
            if (face.Shaper.Has(codePoint))
            {
                return face;
            }
        }

        return Faces[0];
    }
}
