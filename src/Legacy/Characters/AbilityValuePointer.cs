namespace Legacy.Characters;

/// <summary>Which track of which ability an effect comes from.</summary>
public readonly record struct AbilityValuePointer(AbilityEffectType m_ValueType, Ability m_Ability, int m_AbilityIndex);
