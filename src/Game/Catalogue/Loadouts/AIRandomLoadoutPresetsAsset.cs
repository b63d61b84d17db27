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

    /// <summary>Draws a loadout for a kind of opponent. False if that kind has no presets.</summary>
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

    /// <summary>Adds all presets to the set. True if any was new to it.</summary>
    public bool AddAllUniqueNpcLoadoutPresets(ISet<NPCLoadoutPreset> presets)
    {
        var before = presets.Count;
        presets.UnionWith(AILoadoutPresets.Values.SelectMany(ofOneType => ofOneType));
        return presets.Count > before;
    }
}
