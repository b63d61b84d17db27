using BackendData;
using Content.Animations;
using Content.Baking;
using Content.Characters;
using Content.Rigs;
using Content.Sounds;
using Engine.Content;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Shared.Inventory;

namespace Content.Stats;

/// <summary>All that a loadout can name, by its id.</summary>
[Package("Items")]
internal static class LoadoutItems
{
    public static IReadOnlyDictionary<string, Entry<CharacterAssets>> Characters { get; } =
        Shelf.Named(
            CharacterSheets.All.Keys,
            name => new CharacterAssets
            {
                _renderAssets = CharacterLooks.All[name].Reference,
                _abilityConfig = ClassAbilityOf(name),
                _soundBankSelector = VoiceOf(name),
            }
        );

    public static IReadOnlyDictionary<string, Entry<CharacterSkin>> CharacterSkins { get; } =
        Shelf.Named(
            Characters.Keys.Select(name => $"{name}_Default"),
            _ => new CharacterSkin
            {
                BodyMaterial = Surfaces.Material,
                HeadMaterial = Surfaces.Material,
                HandsMaterial = Surfaces.Material,
                BagMaterial = Surfaces.Material,
                FirstPersonViewMaterial = Surfaces.Material,
            }
        );

    /// <summary>The last is compared with a speed that has the offset added: strides grow up to a full sprint.</summary>
    public static Entry<LocomotionConfigAsset> Gaits { get; } =
        new(() =>
            new() { _locomotionConfig = new(Gait.Walk.Speed, Gait.Run.Speed, Gait.Sprint.Speed + Reel.SpeedOffset) }
        );

    public static IReadOnlyDictionary<string, Entry<FirearmAssets>> Firearms { get; } =
        Shelf.Named(
            FirearmSheets.All.Keys,
            name => new FirearmAssets
            {
                _renderAssets = FirearmLooks.All[FirearmLooks.DesignOf(name).Name].Reference,
                _locomotionConfigAsset = Gaits.Value,
                _characterAnimationAssets = AnimationSets.OfCharacter(FirearmLooks.DesignOf(name)),
                _firearmAnimationAssets = AnimationSets.OfFirearm(FirearmLooks.DesignOf(name)),
            }
        );

    public static IReadOnlyDictionary<string, Entry<FirearmSkin>> FirearmSkins { get; } =
        Shelf.Named(
            Firearms.Keys.Select(name => $"{name}_Default"),
            _ => new FirearmSkin { MaterialSelector = new(Surfaces.Material, Surfaces.Material, Surfaces.Material) }
        );

    public static IReadOnlyDictionary<string, Entry<BodyArmourAssets>> BodyArmours { get; } =
        Shelf.Named(
            BodyArmourSheets.All.Keys,
            name => new BodyArmourAssets { _renderAssets = ClothesLooks.BodyArmours[name].Reference }
        );

    public static IReadOnlyDictionary<string, Entry<BodyArmourSkin>> BodyArmourSkins { get; } =
        Shelf.Named(BodyArmours.Keys.Select(name => $"{name}_Skin"), _ => new BodyArmourSkin());

    public static IReadOnlyDictionary<string, Entry<MaskAssets>> Masks { get; } =
        Cosmetics<MaskAssets>(CosmeticCategory.Masks, "Null", id => ClothesLooks.Masks[id].Reference);
    public static IReadOnlyDictionary<string, Entry<SuitAssets>> Suits { get; } =
        Cosmetics<SuitAssets>(CosmeticCategory.Suits, "Null_Suit", id => ClothesLooks.Suits[id].Reference);
    public static IReadOnlyDictionary<string, Entry<GloveAssets>> Gloves { get; } =
        Cosmetics<GloveAssets>(CosmeticCategory.Gloves, "Default_Gloves", id => ClothesLooks.Gloves[id].Reference);
    public static IReadOnlyDictionary<string, Entry<BagAssets>> Bags { get; } =
        Cosmetics<BagAssets>(CosmeticCategory.Bags, "Null_Bag", id => ClothesLooks.Bags[id].Reference);

    private static ViewSelector<SoundBankAsset> VoiceOf(string name)
    {
        var heard = VoiceSounds.Crew.TryGetValue(name, out var heister)
            ? heister.Value
            : name switch
            {
                "Guard" or "Bodyguard" => VoiceSounds.Guard.Value,
                "PatrolOfficer" or "RoofMarksman" => VoiceSounds.Constable.Value,
                "RiotOfficer" or "PlateOfficer" => VoiceSounds.Riot.Value,
                "Teller" or "CustomerInRedCoat" or "CustomerInYellow" => VoiceSounds.Woman.Value,
                _ => VoiceSounds.Man.Value,
            };
        return new(VoiceSounds.OwnCrew.GetValueOrDefault(name)?.Value ?? heard, heard, heard);
    }

    private static AbilityConfig? ClassAbilityOf(string name) =>
        Enum.TryParse<Heister>(name, out var heister)
            ? AbilitySheets.All[Heisters.ClassAbilities[(int)heister].Id.Value!].Value
            : null;

    /// <summary>Those of the catalogue, and one that stands for nothing in the loadouts of all who are no heisters.</summary>
    private static Dictionary<string, Entry<T>> Cosmetics<T>(
        CosmeticCategory category,
        string nothing,
        Func<string, AssetReference> looksOf
    )
        where T : CosmeticItem, new() =>
        Shelf.Of(
            BackendData
                .Looks.All.OfType<CosmeticInventoryConfig>()
                .Where(item => item.CosmeticCategory == category)
                .Append(new() { Id = nothing, Rarity = InventoryRarity.Unavailable }),
            item => new T
            {
                _renderAssets = looksOf(item.Id.Value!),
                _category = category,
                _inventoryRarity = item.Rarity,
                _equippableByHeister = [.. item.CosmeticEquipFlags],
            }
        );
}
