using Engine.Scenes;

namespace Engine.Content;

/// <summary>Names an asset or a template by its GUID without loading it. Two references are equal only if they are one.</summary>
public class AssetReference
{
    [Serialized]
    internal string _assetGuid = "";

    public AssetReference() { }

    public AssetReference(string assetGuid) => _assetGuid = assetGuid;

    public string AssetGuid => _assetGuid;

    public bool IsSet => _assetGuid.Length > 0;

    public override string ToString() => $"[{_assetGuid}]";
}

/// <summary>A reference to a <typeparamref name="T"/>, or to a template whose root has one.</summary>
public sealed class AssetReference<T> : AssetReference
    where T : EngineObject
{
    public AssetReference() { }

    public AssetReference(string assetGuid)
        : base(assetGuid) { }
}
