using Engine.Content.Serialization;

namespace Engine.Content;

public static class AssetCopying
{
    /// <summary>A deep copy of the same name. The other assets and the templates that it refers to stay shared.</summary>
    public static T Clone<T>(this T asset)
        where T : DataAsset
    {
        using var copier = Copier.Rent();
        var copy = copier.CreateTwin(asset);
        copier.Finish();
        return copy;
    }
}
