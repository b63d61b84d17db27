using Engine.Content;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed partial class AssetLookup : ISerializationHooks
{
    [Serialized]
    internal Entry[] _entries = [];

    [Serialized]
    internal string _contentPackageGroupsHash = "";

    [Serialized]
    internal string _scriptHash = "";

    private Dictionary<NetworkAssetId, Entry> _byNetworkAssetId = [];
    private Dictionary<TypedId, Entry> _byTypedId = [];
    private Dictionary<AssetReference, Entry> _byReference = [];
    private Dictionary<Type, AssetReference[]> _byType = [];

    /// <summary>The hash of the grouping into packages that the table was made for.</summary>
    public Guid ContentPackageGroupsHash => Guid.Parse(_contentPackageGroupsHash);

    /// <summary>The hash of the code that the table was made for.</summary>
    public Guid ScriptHash => Guid.Parse(_scriptHash);

    /// <summary>Indexes the rows. It throws at a type that does not exist, and at a key that two rows have.</summary>
    public void Initialize()
    {
        var types = _entries.Select(entry => entry.TypeName).Distinct().ToDictionary(name => name, FindType);
        _byNetworkAssetId = _entries.ToDictionary(entry => entry.NetworkAssetId);
        _byTypedId = _entries.ToDictionary(entry => new TypedId(entry.ShortId, types[entry.TypeName]));
        _byReference = _entries.ToDictionary(entry => entry.AssetReference, AssetReferenceEqualityComparer.Default);
        _byType = _entries
            .GroupBy(entry => types[entry.TypeName], entry => entry.AssetReference)
            .ToDictionary(group => group.Key, group => group.ToArray());
    }

    void ISerializationHooks.OnAfterLoad() => Initialize();

    private static Type FindType(string name) =>
        AppDomain
            .CurrentDomain.GetAssemblies()
            .Select(assembly => assembly.GetType(name))
            .OfType<Type>()
            .FirstOrDefault()
        ?? throw new ArgumentNullException($"Unknown: Type for {name}");

    /// <summary>A row. Its type is the one under which the asset is asked for.</summary>
    [Serializable]
    public readonly record struct Entry(
        ShortId ShortId,
        string TypeName,
        NetworkAssetId NetworkAssetId,
        AssetReference AssetReference
    )
    {
        public override string ToString() =>
            $"ShortId: {ShortId}, TypeName: {TypeName}, NetworkAssetId: {NetworkAssetId}, AssetReference: {AssetReference}";
    }

    public readonly record struct TypedId(ShortId ShortId, Type Type)
    {
        public override string ToString() => $"ShortId: {ShortId}, Type: {Type}";
    }
}
