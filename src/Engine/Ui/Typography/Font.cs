using Engine.Content;

namespace Engine.Ui;

/// <summary>A face with its fall-backs: each character is taken from the first that has it.</summary>
public sealed class Font : DataAsset
{
    private ContentHandle<FontFace>[]? _reserves;

    [field: Serialized]
    public FontFace[] Faces { get; init; } = [];

    /// <summary>Large faces for what the others lack. They are read once a text needs them.</summary>
    [field: Serialized]
    public AssetReference<FontFace>[] Reserves { get; init; } = [];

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

        foreach (var reserve in _reserves ??= LoadReserves())
        {
            if (reserve.Value.Shaper.Has(codePoint))
            {
                return reserve.Value;
            }
        }

        return Faces[0];
    }

    /// <summary>Without them their characters show placeholders, which is better than a screen without its text.</summary>
    private ContentHandle<FontFace>[] LoadReserves()
    {
        var application = Application.Current;
        try
        {
            return Array.ConvertAll(Reserves, face => application.Content.Load<FontFace>(face));
        }
        catch (ContentException missing)
        {
            application.Log.Exception(missing, this);
            return [];
        }
    }
}
