using System.Diagnostics.CodeAnalysis;
using Engine.Content;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Content;

public enum NpcType
{
    Civilian,
    Guard,
    Swat,
}

/// <summary>Hands out the presets of each kind of NPC in turn, and goes on from match to match.</summary>
public sealed class AIRandomLoadoutPresetsAsset : DataAsset
{
    private readonly Dictionary<NpcType, int> _lastSelectedLookup = [];

    [field: Serialized]
    public GenericDictionary<NpcType, NPCLoadoutPreset[]> AILoadoutPresets { get; init; } = [];

    /// <summary>False if that kind has no presets.</summary>
    public bool TryGetRandomLoadoutBlueprint(
        NpcType type,
        AssetLookup assetLookup,
        [NotNullWhen(true)] out Task<LoadoutBlueprint>? blueprint
    )
    {
        blueprint = null;
        if (!AILoadoutPresets.TryGetValue(type, out var presets) || presets is [])
        {
            return false;
        }

        var turn = _lastSelectedLookup.GetValueOrDefault(type);
        _lastSelectedLookup[type] = turn + 1;
        blueprint = Task.FromResult(presets[turn % presets.Length].LoadoutModel.ToLoadoutBlueprint(assetLookup));
        return true;
    }

    /// <summary>True if any was new to the set.</summary>
    public bool AddAllUniqueNpcLoadoutPresets(ISet<NPCLoadoutPreset> presets)
    {
        var before = presets.Count;
        presets.UnionWith(AILoadoutPresets.Values.SelectMany(ofOneType => ofOneType));
        return presets.Count > before;
    }
}
