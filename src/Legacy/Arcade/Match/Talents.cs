/*
 * Turns the passive ability of a character into numbers for a fight. ShareOf is the base: it gives
 * the value of a talent if the character has that one, and 0 otherwise. StrengthOf and WeaknessOf
 * build factors for damage dealt and taken from it, and Reward heals after a kill. What changes
 * during the match, such as warnings and sips, is kept on the Contestant.
 */
using Engine.Scenes;
using Legacy.Characters;
using Legacy.Online.Titles;
using static Legacy.Characters.DestructionDefs;
using static Legacy.Characters.PlayerDefs;

namespace Legacy.Arcade.Match;

/// <summary>What a character does better than others, without doing anything for it.</summary>
internal sealed class Talents : Component
{
    private readonly FinalStand.FinalStandAbilityCustomData _finalStand = new();
    private readonly Vampire.VampireAbilityCustomData _vampire = new();
    private readonly ThreatSense.ThreatSenseAbilityCustomData _threatSense = new();

    /// <summary>By which share somebody is better at something; 0 for nearly everything.</summary>
    public static float ShareOf(PlayerCharacter character, PassiveAbilityType talent) =>
        AbilityDefs.GetPassiveAbilityInfo(character) is { } info && info.m_Type == talent ? info.m_Value : 0;

    /// <summary>By how much somebody hits harder at the moment.</summary>
    public float StrengthOf(Contestant one, DamageType damage, bool isHead)
    {
        // A character has one passive ability, so at most one of these shares is above 0; a share
        // of 0.1 gives 1.1.
        var strength = 1 + ShareOf(one.Character, PassiveAbilityType.CleanHit);
        strength += isHead ? ShareOf(one.Character, PassiveAbilityType.HeadshotDamage) : 0;
        strength += damage == DamageType.Explosion ? ShareOf(one.Character, PassiveAbilityType.Firebrand) : 0;
        // Used as a whole factor and not as a share, so it multiplies instead of being added. The
        // same holds for the final stand below.
        strength *= Clock.Time < one.WarnedUntil ? _threatSense.DamageIncreasePerc : 1;
        // Without an avatar the comparison with null is false, and the bonus is left out.
        return
            ShareOf(one.Character, PassiveAbilityType.FinalStand) > 0
            && one.Avatar?.State.HPNormalized <= _finalStand.MaxHPPercActivation
            ? strength * _finalStand.DamageIncreasePerc
            : strength;
    }

    /// <summary>What of a hit somebody feels.</summary>
    public static float WeaknessOf(Contestant one, DamageType damage)
    {
        // 1 means the full hit, and a share of 0.2 leaves 0.8 of it. The plates count only while
        // some SP is left.
        var toughness = ShareOf(one.Character, PassiveAbilityType.Unbowed);
        toughness += one.Status.ActualSP > 0 ? ShareOf(one.Character, PassiveAbilityType.HardenedPlates) : 0;
        toughness += damage == DamageType.Explosion ? ShareOf(one.Character, PassiveAbilityType.BlastResistance) : 0;
        return 1 - toughness;
    }

    /// <summary>Somebody has felled an opponent.</summary>
    public void Reward(Contestant one)
    {
        // Nothing happens without the talent, during the pause after a full stack, or while the
        // contestant has no Standing.
        if (
            ShareOf(one.Character, PassiveAbilityType.Vampire) == 0
            || Clock.Time < one.ThirstyFrom
            || one.Standing is null
        )
        {
            return;
        }

        one.Heal(_vampire.HPRecovered);
        // The heal comes before the count, so the kill that fills the stack still heals. With a
        // cap of 3, the third kill sets the count back to 0 and starts the pause.
        if (++one.Sips == _vampire.StackCap)
        {
            (one.Sips, one.ThirstyFrom) = (0, Clock.Time + _vampire.CooldownTime);
        }
    }

    protected override void Start()
    {
        StartRoutine(PlayFabCharacterInfoSync.SyncCharacterInfo());
        StartRoutine(PlayFabBaseCharDataSync.SyncBaseCharData());
    }
}
