using Engine;
using static Legacy.Characters.PlayerDefs;

namespace Legacy.Characters;

public enum PassiveAbilityType
{
    ReviveTime = 0,
    ReloadSpeed = 1,
    StartDrill = 2,
    RunSpeed = 3,
    HeadshotDamage = 4,
    HardenedPlates = 5,
    Unbowed = 6,
    QuickDraw = 7,
    FixerContact = 8,
    Firebrand = 9,
    CleanHit = 10,
    BlastResistance = 11,
    Afterburn = 12,
    None = 13,
    Vampire = 14,
    FinalStand = 15,
}

/// <summary>What each character does better than others, without doing anything for it.</summary>
public static class AbilityDefs
{
    private static OrderedDictionary<PlayerCharacter, PassiveAbilityInfo> m_PassiveAbilityDict =>
        Application.Current.Facility<Table>().Abilities;

    /// <summary>The first entry for a character stays.</summary>
    public static void AddPassiveAbilityInfo(PlayerCharacter inPc, PassiveAbilityInfo inInfo) =>
        m_PassiveAbilityDict.TryAdd(inPc, inInfo);

    public static void ClearPassiveAbilities() => m_PassiveAbilityDict.Clear();

    public static PassiveAbilityInfo? GetPassiveAbilityInfo(PlayerCharacter inPc) =>
        m_PassiveAbilityDict.GetValueOrDefault(inPc);

    /// <summary>0 for a character that is better at something else.</summary>
    public static int GetPassiveAbilityValue(
        PlayerCharacter inPlayerCharacter,
        PassiveAbilityType inPassiveAbilityType
    ) =>
        GetPassiveAbilityInfo(inPlayerCharacter) is { } info && info.m_Type == inPassiveAbilityType
            ? (int)MathF.Round(info.m_Value)
            : 0;

    /// <summary>That of the first character who has it; 0 if nobody does.</summary>
    public static int GetPassiveAbilityValue(PassiveAbilityType inPassiveAbilityType) =>
        (int)
            MathF.Round(
                m_PassiveAbilityDict.Values.FirstOrDefault(info => info.m_Type == inPassiveAbilityType)?.m_Value ?? 0
            );

    public sealed class PassiveAbilityInfo
    {
        public PassiveAbilityType m_Type;
        public float m_Value;
    }

    private sealed class Table
    {
        public OrderedDictionary<PlayerCharacter, PassiveAbilityInfo> Abilities { get; } = [];
    }
}
