/*
 * Turns the inventory's class abilities and throwables into ability configs, with the tables at
 * the top as the source of their numbers, calls and signs. Build looks an item up by its id in
 * those tables and in the sheets for deployables, objects and motions. A new item therefore needs
 * a sign, an object, a cool-down or a quantity, and a call: either a row in Calls or a member of
 * VoiceLines with the item's own name. Without one of these, the lookup throws.
 */
using BackendData;
using Content.Abilities;
using Content.Baking;
using Content.Ui;
using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Shared.Inventory;

namespace Content.Stats;

/// <summary>How often class abilities and throwables can be used.</summary>
[Package("Stats")]
internal static class AbilitySheets
{
    /// <summary>
    /// Class abilities only. The keys also decide what IsClassAbility answers, so a throwable must
    /// not be listed here.
    /// </summary>
    private static readonly Dictionary<string, float> CoolDowns = new()
    {
        ["HoldFast"] = 60,
        ["HardRounds"] = 45,
        ["SoftSoles"] = 60,
        ["DeadAir"] = 100,
        ["FieldKitchen"] = 90,
        ["RallyFlag"] = 75,
        ["DoorWarden"] = 100,
        ["ListeningPost"] = 55,
    };

    /// <summary>
    /// Throwables only: how many are carried before any level adds to it.
    /// </summary>
    private static readonly Dictionary<string, int> Quantities = new()
    {
        ["ShrapnelTin"] = 2,
        ["FlashTin"] = 3,
        ["AmmoSatchel"] = 2,
        ["CobbleKnife"] = 4,
        ["ListeningPin"] = 2,
        ["MedicSatchel"] = 1,
        ["TripCharge"] = 2,
        ["PlateSatchel"] = 1,
    };

    /// <summary>What is called out for those that have no line of their own name.</summary>
    private static readonly Dictionary<string, VoiceLines> Calls = new()
    {
        ["ShrapnelTin"] = VoiceLines.FragGrenade,
        ["FlashTin"] = VoiceLines.ConcussionGrenade,
        ["AmmoSatchel"] = VoiceLines.AmmoBag,
        ["MedicSatchel"] = VoiceLines.DoctorBag,
    };

    /// <summary>The signs on the buttons.</summary>
    private static readonly Dictionary<string, Sprite> Signs = new()
    {
        ["HoldFast"] = Icons.Shield,
        ["HardRounds"] = Icons.Ammo,
        ["SoftSoles"] = Icons.Unseen,
        ["DeadAir"] = Icons.Siren,
        ["FieldKitchen"] = Icons.Heart,
        ["RallyFlag"] = Icons.Flag,
        ["DoorWarden"] = Icons.Crosshair,
        ["ListeningPost"] = Icons.Eye,
        ["ShrapnelTin"] = Icons.Grenade,
        ["FlashTin"] = Icons.Bolt,
        ["AmmoSatchel"] = Icons.Ammo,
        ["CobbleKnife"] = Icons.Knife,
        ["ListeningPin"] = Icons.Pin,
        ["MedicSatchel"] = Icons.Health,
        ["TripCharge"] = Icons.Skull,
        ["PlateSatchel"] = Icons.Armour,
    };

    public static IReadOnlyDictionary<string, Entry<AbilityConfig>> All { get; } =
        Shelf.Of(Heisters.ClassAbilities.Concat(Gear.All.OfType<AbilityInventoryConfig>()), Build);

    /// <summary>
    /// Goes by the table and not by the item's category, so that a bare name is enough. Build goes
    /// by the category, and the two must agree.
    /// </summary>
    public static bool IsClassAbility(string name) => CoolDowns.ContainsKey(name);

    private static AbilityConfig Build(AbilityInventoryConfig item)
    {
        // The category decides which table is read. A class ability waits for its cool-down and
        // has a quantity of 0; a throwable is counted and has a cool-down of 0.
        var (id, isClass) = (item.Id.Value!, item.Category == AbilityCategory.Class);
        return new()
        {
            Category = item.Category,
            InventoryRarity = item.Rarity,
            MinimumDistrict = item.MinimumDistrict,
            ClassAbilityStats = new() { CoolDownDuration = isClass ? CoolDowns[id] : 0 },
            ThrowableStats = new() { Quantity = isClass ? 0 : Quantities[id] },
            ThrowableLevelStats = isClass ? [] : Change<ThrowableStats>.ByLevel(OneMore),
            ChargeDuration = 0.25f,
            ActiveDuration = 0.45f,
            ResetDuration = 0.3f,
            IsDeployable = DeployableSheets.All.ContainsKey(id),
            AbilityTemplate = AbilityObjects.All[id].Reference,
            Effect = EffectOf(id),
            ButtonIcon = Signs[id],
            LoadoutIcon = Signs[id],
            VoiceLine = Calls.TryGetValue(id, out var call) ? call : Enum.Parse<VoiceLines>(id),
            AbilityAnimationAssets = AbilityMotions.For(id),
        };
    }

    /// <summary>
    /// What is thrown has an effect of its own. The rest take their deployable config, and those
    /// that have none, such as "HoldFast" or "DeadAir", get null.
    /// </summary>
    private static DataAsset? EffectOf(string id) =>
        id switch
        {
            "ShrapnelTin" => ExplosionSheets.ShrapnelBlast.Value,
            "FlashTin" => ExplosionSheets.FlashBurst.Value,
            "CobbleKnife" => ProjectileSheets.CobbleKnife.Value,
            _ => DeployableSheets.All.GetValueOrDefault(id)?.Value,
        };

    /// <summary>
    /// One more at level 4 and one more at level 9. Null means that the level changes nothing.
    /// </summary>
    private static Change<ThrowableStats>? OneMore(int level) =>
        level is 4 or 9 ? Change<ThrowableStats>.Plus(1, nameof(ThrowableStats.Quantity)) : null;
}
