using Engine;
using Engine.Diagnostics;
using Legacy.Data;

namespace Legacy.Characters;

/// <summary>
/// The abilities of one character: what the definitions give him, the two at hand, his level with its points, and what
/// else makes him better.
/// </summary>
public sealed partial class AbilityManager
{
    private const int MaxEquippedAbilities = 2;

    private readonly List<Ability?> m_EquippedAbilities = [];
    private readonly OrderedDictionary<AbilityType, Ability> m_AbilityDictionary = [];
    private readonly Dictionary<AbilityEffectType, AbilityValuePointer> m_AbilityValueDictionary = [];
    private readonly OrderedDictionary<AbilityEffectType, float> m_PermanentAbilityBonuses = [];

    public AbilityManager()
    {
        if (DataNodeJson.FromJsonResource("Abilities/Abilities") is not { } definitions)
        {
            Log.Error("Can't load abilities resources!!!!");
            return;
        }

        foreach (var definition in definitions)
        {
            Add(Ability.CreateAbility(definition, this));
        }
    }

    public IReadOnlyList<Ability> Abilities => m_AbilityDictionary.Values;
    public Ability? EquippedAbility1 => m_EquippedAbilities.ElementAtOrDefault(0);
    public Ability? EquippedAbility2 => m_EquippedAbilities.ElementAtOrDefault(1);

    /// <summary>Whether anything is bought that could be given back.</summary>
    public bool CanReskill => Abilities.Any(ability => ability is { Unlocked: true, AllwaysUnlocked: false });

    private static EngineLog Log => Application.Current.Log;

    /// <summary>Null, with an error, for one that nobody has.</summary>
    public Ability? GetAbility(AbilityType type)
    {
        if (!m_AbilityDictionary.TryGetValue(type, out var ability))
        {
            Log.Error($"Unknown type of ability {type}");
        }

        return ability;
    }

    /// <summary>Its slot, or -1.</summary>
    public int EquippedAbilityIndex(AbilityType type) =>
        m_EquippedAbilities.FindIndex(ability => ability?.AbilityType == type);

    /// <summary>Ask <see cref="Ability.CanBeEquipped"/> first.</summary>
    /// <param name="type">Which.</param>
    /// <param name="slotIndex">Below 0 it comes after the others; the first of three then goes.</param>
    public void EquipAbility(AbilityType type, int slotIndex)
    {
        if (EquippedAbilityIndex(type) >= 0)
        {
            Log.Info("Ability already equipped!");
            return;
        }

        if (GetAbility(type) is not { } ability)
        {
            return;
        }

        if (slotIndex < 0)
        {
            m_EquippedAbilities.Add(ability);
            if (m_EquippedAbilities.Count > MaxEquippedAbilities)
            {
                m_EquippedAbilities[0]?.Equipped = false;
                m_EquippedAbilities.RemoveAt(0);
                m_EquippedAbilities.ForEach(equipped => equipped?.Equipped = true);
            }
        }
        else
        {
            var slot = Math.Min(slotIndex, MaxEquippedAbilities - 1);
            while (m_EquippedAbilities.Count <= slot)
            {
                m_EquippedAbilities.Add(null);
            }

            m_EquippedAbilities[slot]?.Equipped = false;
            m_EquippedAbilities[slot] = ability;
        }

        ability.Equipped = true;
    }

    /// <summary>What is in the slots behind it moves up.</summary>
    public void UnequipAbility(AbilityType type)
    {
        var slot = EquippedAbilityIndex(type);
        if (slot < 0)
        {
            Log.Info("Ability not equipped!");
            return;
        }

        m_EquippedAbilities[slot]!.Equipped = false;
        m_EquippedAbilities.RemoveAt(slot);
    }

    public void ResetEqipped()
    {
        m_EquippedAbilities.ForEach(ability => ability?.Equipped = false);
        m_EquippedAbilities.Clear();
    }

    public bool HasAbility(AbilityType type, bool checkIfEquipped) =>
        GetAbility(type) is { Unlocked: true } ability && (!checkIfEquipped || ability.Equipped);

    /// <summary>Whether anything at hand has that effect.</summary>
    public bool HasAbility(AbilityEffectType valueType) =>
        m_AbilityValueDictionary.TryGetValue(valueType, out var found) && found.m_Ability.Equipped;

    public int GetAbilityUnlockedCount() => Abilities.Count(ability => ability.Unlocked);

    /// <summary>By their first two tracks.</summary>
    public int GetAbilityUpgradedCount() =>
        Abilities.Count(ability =>
            ability.Unlocked && (ability.GetUpgradeLevel(0) > 0 || ability.GetUpgradeLevel(1) > 0)
        );

    /// <summary>From the ability that has the effect, bought or not, and from all that is permanent.</summary>
    public float GetAbilityValue(AbilityEffectType ability) =>
        m_PermanentAbilityBonuses.GetValueOrDefault(ability)
        + (
            m_AbilityValueDictionary.TryGetValue(ability, out var found)
                ? found.m_Ability.GetValue(found.m_AbilityIndex)
                : 0
        );

    public void AddPermanentAbility(AbilityEffect effect) =>
        m_PermanentAbilityBonuses[effect.Type] =
            m_PermanentAbilityBonuses.GetValueOrDefault(effect.Type) + effect.Value;

    /// <summary>Gives all points back, for nothing. Those in a third track are lost.</summary>
    public void Reskill()
    {
        ResetEqipped();
        m_ReskillCount++;
        foreach (var ability in Abilities)
        {
            if (ability.Unlocked)
            {
                UnlockPoints += ability.AllwaysUnlocked ? 0 : 1;
                UpgradePoints += ability.GetUpgradeLevel(0) + ability.GetUpgradeLevel(1);
            }

            ability.ResetValues();
        }
    }

    /// <summary>Back to the first level, with nothing.</summary>
    public void ResetAbilities()
    {
        ResetEqipped();
        UpgradePoints = UnlockPoints = 0;
        Experience = 0;
        Level = LastProcessedLevel = 1;
        foreach (var ability in Abilities)
        {
            ability.ResetValues();
        }

        m_PermanentAbilityBonuses.Clear();
    }

    private void Add(Ability? ability)
    {
        if (ability is null)
        {
            Log.Warning("Failed to load ability node!");
            return;
        }

        if (m_AbilityDictionary.ContainsKey(ability.AbilityType))
        {
            Log.Error($"Duplicated ability in resources: {ability.AbilityType}");
            return;
        }

        if (ability.AbilityType == AbilityType.Shurikens)
        {
            return;
        }

        ability.m_AbilityIndex = m_AbilityDictionary.Count;
        m_AbilityDictionary.Add(ability.AbilityType, ability);
        for (var track = 0; track < ability.AbilityValueCount; track++)
        {
            var effect = ability.GetValueType(track);
            if (
                effect != AbilityEffectType.Undefined
                && !m_AbilityValueDictionary.TryAdd(effect, new(effect, ability, track))
            )
            {
                Log.Error($"ERROR! Duplicated ability value type {effect} in {ability.AbilityType}");
            }
        }
    }
}
