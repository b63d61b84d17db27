using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Gathers an event's metadata from its providers, of which only one may know each type.</summary>
public sealed class MetaDataRoot : Component
{
    /// <summary>Left unset, it asks those on its own object.</summary>
    [Serialized]
    internal IProvideMetaData[]? _metaDataProviders;

    private Dictionary<MetaDataType, Func<int>>? _metaDataFuncLookup;

    internal IEnumerable<IProvideMetaData> Providers =>
        _metaDataProviders ?? [.. SceneObject.GetAll<IProvideMetaData>()];

    /// <summary>Types that nobody provides are left out.</summary>
    public void PopulateMetaData(IReadOnlyList<MetaDataType> requiredTypes, Dictionary<MetaDataType, int> destination)
    {
        _metaDataFuncLookup ??= GatherFuncs();
        for (var index = 0; index < requiredTypes.Count; index++)
        {
            if (_metaDataFuncLookup.TryGetValue(requiredTypes[index], out var read))
            {
                destination[requiredTypes[index]] = read();
            }
        }
    }

    internal Dictionary<MetaDataType, Func<int>> GatherFuncs()
    {
        var funcs = new Dictionary<MetaDataType, Func<int>>();
        foreach (var provider in Providers)
        {
            provider.GetMetaDataFuncs(funcs);
        }

        return funcs;
    }

    protected override void Awake() => _metaDataFuncLookup ??= GatherFuncs();
}
