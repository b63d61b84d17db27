using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>
/// Ties together the three names of an asset: the short id of the catalogues, the number in networked state, and the
/// reference that loads it. Where nothing is found, a reference is one that is not set.
/// </summary>
public sealed partial class AssetLookup : DataAsset
{
    private static readonly AssetReference Unset = new();

    public NetworkAssetId GetNetworkAssetId(AssetReference reference) =>
        TryGetNetworkAssetId(reference, out var id)
            ? id
            : throw new InvalidKeyException($"Unknown AssetReference: {reference}");

    public bool TryGetNetworkAssetId(AssetReference reference, out NetworkAssetId id) =>
        (id = _byReference.GetValueOrDefault(reference).NetworkAssetId).IsValid;

    public NetworkAssetId GetNetworkAssetId<T>(ShortId shortId) =>
        TryGetNetworkAssetId<T>(shortId, out var id)
            ? id
            : throw new InvalidKeyException($"Unknown ShortId: {shortId} for type: {typeof(T).FullName}");

    public bool TryGetNetworkAssetId<T>(ShortId shortId, out NetworkAssetId id) =>
        (id = IdOf(shortId, typeof(T))).IsValid;

    public bool TryGetShortId(NetworkAssetId id, out ShortId shortId) =>
        (shortId = _byNetworkAssetId.GetValueOrDefault(id).ShortId).IsValid;

    /// <summary>Gives the table's own reference, and so allocates nothing, unlike the typed forms.</summary>
    public bool TryGetAssetReference(NetworkAssetId id, out AssetReference reference) =>
        (reference = ReferenceOf(id)).IsSet;

    /// <summary>Does not check that the asset is a <typeparamref name="T"/>.</summary>
    public bool TryGetAssetReference<T>(NetworkAssetId id, out AssetReference<T> reference)
        where T : EngineObject => (reference = new(ReferenceOf(id).AssetGuid)).IsSet;

    public AssetReference<T> GetAssetReference<T>(NetworkAssetId id)
        where T : EngineObject =>
        TryGetAssetReference<T>(id, out var reference) ? reference : throw new InvalidKeyException($"Unknown: {id}");

    public bool TryGetAssetReference<T>(ShortId shortId, out AssetReference<T> reference)
        where T : EngineObject => (reference = GetAssetReference<T>(shortId)).IsSet;

    public AssetReference<T> GetAssetReference<T>(ShortId shortId)
        where T : EngineObject => new(ReferenceOf(IdOf(shortId, typeof(T))).AssetGuid);

    /// <summary>Goes by the first component with a short id on the object or below it.</summary>
    public bool TryGetAssetReference(SceneObject sceneObject, out AssetReference reference)
    {
        var carrier = sceneObject.GetInChildren<IHaveShortId>();
        var id = carrier is null
            ? default
            : IdOf(carrier.ShortId, (carrier as IAmTypeProxy)?.Type ?? carrier.GetType());
        return TryGetAssetReference(id, out reference);
    }

    public IReadOnlyList<AssetReference> GetAllAssetReferences<T>() => _byType.GetValueOrDefault(typeof(T)) ?? [];

    private NetworkAssetId IdOf(ShortId shortId, Type type) =>
        _byTypedId.GetValueOrDefault(new(shortId, type)).NetworkAssetId;

    private AssetReference ReferenceOf(NetworkAssetId id) =>
        _byNetworkAssetId.TryGetValue(id, out var entry) ? entry.AssetReference : Unset;
}
