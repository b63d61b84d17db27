/*
 * Ties the saved presets to what the screens observe. The constructor wires two flows: a change of
 * index moves EquippedLoadoutModel to the preset at that place, and a non-null item put into
 * ViewedInventoryInstance updates the LastViewed properties that it fits. JSON holds just the
 * presets and the index. As loading swaps the preset array, OnDeserialized checks it and then
 * points the equipped model into the new one.
 */
using System.Reactive.Linq;
using System.Runtime.Serialization;
using Engine.Reactive;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>The player's four loadouts, which of them is equipped, and what the gear screens are looking at.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class LoadoutPresetsModel
{
    public const int PresetCount = 4;

    private readonly ReactiveProperty<LoadoutModel> _equippedLoadoutModel = new();

    public LoadoutPresetsModel()
    {
        // Null is dropped here, so the last viewed items outlive it: after a firearm, then a
        // character, then null, both the firearm and the character are still remembered.
        var viewed = ViewedInventoryInstance.OfType<InventoryInstance>();
        LastViewedFirearmInventoryInstance = viewed
            .Where(item => item.Config is FirearmInventoryConfig)
            .ToReadOnlyReactiveProperty();
        LastViewedCharacterInventoryInstance = viewed
            .Where(item => item.Config is CharacterInventoryConfig)
            .ToReadOnlyReactiveProperty();
        viewed.Subscribe(RememberComponents);
        // Initialisers run before this body, so blank presets are already there if the
        // subscription calls back at once.
        EquippedLoadoutModelIndex.Subscribe(_ => FollowIndex());
    }

    /// <summary>The player's loadouts. Reading save data replaces them by new ones.</summary>
    [JsonProperty("Presets")]
    public LoadoutModel[] LoadoutModels
    {
        get;
        private set => field = value ?? Blank();
    } = Blank();

    [JsonProperty("CurrentPreset")]
    public ReactiveProperty<int> EquippedLoadoutModelIndex { get; } = new();

    public IReadOnlyReactiveProperty<LoadoutModel> EquippedLoadoutModel => _equippedLoadoutModel;
    public ReactiveProperty<InventoryInstance?> ViewedInventoryInstance { get; } = new();
    public IReadOnlyReactiveProperty<InventoryInstance> LastViewedFirearmInventoryInstance { get; }
    public IReadOnlyReactiveProperty<InventoryInstance> LastViewedCharacterInventoryInstance { get; }
    public ReactiveProperty<SkillFlagsComponent?> LastViewedCharacterSkills { get; } = new();
    public ReactiveProperty<AttachmentEquipFlags> LastViewedFirearmEquipFlags { get; } = new();
    public ReactiveProperty<int> SkillPointsAllocated { get; } = new();
    public ReactiveProperty<int> SkillPointsRemaining { get; } = new();

    private static LoadoutModel[] Blank() => [.. Enumerable.Range(0, PresetCount).Select(_ => new LoadoutModel())];

    /// <summary>
    /// Throws for an index outside the array, so the index has to stay between 0 and 3.
    /// </summary>
    private void FollowIndex() => _equippedLoadoutModel.Value = LoadoutModels[EquippedLoadoutModelIndex.Value];

    private void RememberComponents(InventoryInstance item)
    {
        if (item.TryGetComponent<AttachmentFlagsComponent>(out var attachments))
        {
            LastViewedFirearmEquipFlags.Value = new(attachments.Value.Value);
        }

        if (item.TryGetComponent<SkillFlagsComponent>(out var skills))
        {
            LastViewedCharacterSkills.Value = skills;
        }
    }

    [OnDeserialized]
    private void OnDeserialized(StreamingContext context)
    {
        // A null array cannot arrive here, as the setter replaces it by blanks. Four entries of
        // which one is null are reported as 3 found.
        if (LoadoutModels.Length != PresetCount || LoadoutModels.Any(preset => preset is null))
        {
            throw new JsonSerializationException(
                $"Expected {PresetCount} presets, found {LoadoutModels.Count(preset => preset is not null)}."
            );
        }

        // The index may have been read before the presets, or have kept its value and announced no
        // change; either way the equipped model could still belong to the replaced array.
        FollowIndex();
    }
}
