using Engine.Scenes;
using Legacy.Characters;
using Legacy.Online.Titles;

namespace Legacy.Arcade.Match;

/// <summary>What a character does better than others, without doing anything for it.</summary>
internal sealed class Talents : Component
{
    private readonly FinalStand.FinalStandAbilityCustomData _finalStand = new();
    private readonly Vampire.VampireAbilityCustomData _vampire = new();

    /// <summary>By how much somebody hits harder at the moment.</summary>
    public float StrengthOf(Contestant one) =>
        Has(one, PassiveAbilityType.FinalStand) && one.Avatar?.State.HPNormalized <= _finalStand.MaxHPPercActivation
            ? _finalStand.DamageIncreasePerc
            : 1;

    /// <summary>Somebody has felled an opponent.</summary>
    public void Reward(Contestant one)
    {
        if (!Has(one, PassiveAbilityType.Vampire) || Clock.Time < one.ThirstyFrom || one.Avatar is not { } avatar)
        {
            return;
        }

        avatar.State.HPNormalized = Math.Min(1, avatar.State.HPNormalized + _vampire.HPRecovered / Combat.FullHealth);
        if (++one.Sips == _vampire.StackCap)
        {
            (one.Sips, one.ThirstyFrom) = (0, Clock.Time + _vampire.CooldownTime);
        }
    }

    protected override void Start() => StartRoutine(PlayFabCharacterInfoSync.SyncCharacterInfo());

    private static bool Has(Contestant one, PassiveAbilityType talent) =>
        AbilityDefs.GetPassiveAbilityInfo(one.Character)?.m_Type == talent;
}
