using Engine;
using static Legacy.Texts.TextBase;

namespace Legacy.Characters;

/// <summary>An effect with its value, as an item may give it. It knows how to be shown, also beside another.</summary>
public sealed class AbilityEffect(AbilityEffectType type, float value)
{
    private float m_Value = value;

    public AbilityEffect(AbilityEffect copy)
        : this(copy.Type, copy.Value) { }

    /// <summary>With the old value and the new one.</summary>
    public event Action<AbilityEffect, float, float>? ValueChanged;

    public AbilityEffectType Type => type;

    /// <summary>Shares are fractions: 0.05 is five percent.</summary>
    public float Value
    {
        get => m_Value;
        set
        {
            if (m_Value != value)
            {
                (var old, m_Value) = (m_Value, value);
                ValueChanged?.Invoke(this, old, value);
            }
        }
    }

    public string VisualValue => GetVisualValue(type, m_Value);

    public string LocalizedDescription => GetSpecialDescription() ?? string.Format(Get(Key), VisualValue);

    private string Key => $"AbilityEffect_{type}";

    public static string GetVisualValue(AbilityEffectType type, float value)
    {
        switch (type)
        {
            case AbilityEffectType.HpBonus
            or AbilityEffectType.PowerBonus
            or AbilityEffectType.StaminaBonus
            or AbilityEffectType.ExplosiveCarry:
                return $"{value:N0}";

            case AbilityEffectType.InstantKillCharge
            or AbilityEffectType.Genesis
            or (>= AbilityEffectType.ShockwaveHarm and <= AbilityEffectType.ThrowingDamageShurikens)
            or (>= AbilityEffectType.AmmoCarry and <= AbilityEffectType.FireShot)
                when type != AbilityEffectType.Explorer && Enum.IsDefined(type):
                return $"{value:N1}";

            case not (AbilityEffectType.Undefined or AbilityEffectType.PowerSaverModule) when Enum.IsDefined(type):
                var percent = value * 100;
                return percent > 10 ? $"{percent:N0}%" : $"{percent:N1}%";

            default:
                Application.Current.Log.Warning($"Unknown effect type {type}");
                return $"{value:N1}";
        }
    }

    /// <summary>The difference in green or red; nothing if it cannot be seen.</summary>
    public static string AddComparisonValue(AbilityEffectType type, float myValue, float otherValue)
    {
        var difference = myValue - otherValue;
        return Math.Abs(difference) * 100 < 0.1 ? ""
            : difference > 0 ? $"<color=#20FF20>+{GetVisualValue(type, difference)}</color>"
            : $"<color=#FF0000>{GetVisualValue(type, difference)}</color>";
    }

    /// <summary>Only for the two whose text has no value.</summary>
    public string? GetSpecialDescription() =>
        type is AbilityEffectType.InstantKillCharge or AbilityEffectType.Genesis && Get(Key) is { Length: > 0 } text
            ? text
            : null;

    /// <summary>For what takes away instead of giving.</summary>
    public string GetNegativeDescription() =>
        LocalizedDescription is ['+', .. var rest] ? $"-{rest}" : $"-{LocalizedDescription}";

    /// <summary>With the difference to the same effect among others.</summary>
    public string GetLocalizedDescription(List<AbilityEffect>? comparisonEffects)
    {
        if (GetSpecialDescription() is { } special)
        {
            return special;
        }

        var other = comparisonEffects?.Find(effect => effect.Type == type);
        var comparison = other is null ? "" : AddComparisonValue(type, m_Value, other.Value);
        return comparison.Length > 0 ? $"{LocalizedDescription}\n{comparison}" : LocalizedDescription;
    }
}
