using Engine.Content;

namespace Engine.Ui;

/// <summary>A face with its fall-backs: each character is taken from the first that has it.</summary>
public sealed class Font : DataAsset
{
    /// <summary>Those that were needed so far.</summary>
    private readonly List<ContentHandle<FontFace>?> _reserves = [];

    [field: Serialized]
    public FontFace[] Faces { get; init; } = [];

    /// <summary>Large faces for what the others lack. One after the other is read once a text needs it.</summary>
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

        for (var index = 0; index < Reserves.Length; index++)
        {
            if (index == _reserves.Count)
            {
                _reserves.Add(Load(Reserves[index]));
            }

            if (_reserves[index]?.Value is { } face && face.Shaper.Has(codePoint))
            {
                return face;
            }
        }

        return Faces[0];
    }

    /// <summary>Without it its characters show placeholders, which is better than a screen without its text.</summary>
    private ContentHandle<FontFace>? Load(AssetReference<FontFace> face)
    {
        var application = Application.Current;
        try
        {
            return application.Content.Load<FontFace>(face);
        }
        catch (ContentException missing)
        {
            application.Log.Exception(missing, this);
            return null;
        }
    }
}
