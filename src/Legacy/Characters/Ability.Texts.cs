using static Legacy.Texts.TextBase;

namespace Legacy.Characters;

public sealed partial class Ability
{
    /// <summary>Grows with the level of the character.</summary>
    public string LocalizedPowerCost
    {
        get
        {
            var cost = (PowerCost + AbilityOwner.Level) * 0.005f;
            return cost < 10 ? $"{cost:N1}" : $"{(int)cost:N0}";
        }
    }

    public string LocalizedName => Get($"AbilityName_{AbilityType}");
    public string LocalizedDescription => Get($"AbilityDescription_{AbilityType}");
    public string LocalizedTarget => Get($"AbilityTarget_{(string.IsNullOrEmpty(m_Target) ? "None" : m_Target)}");
    public string LocalizedDuration => $"{Duration:F1} s";
    public string LocalizedCooldown => $"{Cooldown:F1} s";
    public string LocalizedRange => $"{Range:F1} m";

    /// <summary>What a list shows of it.</summary>
    public (string Label, string Value)[] LocalizedData =>
        [
            (Get("AbilityTargetLabel"), LocalizedTarget),
            (Get("AbilityDurationLabel"), LocalizedDuration),
            (Get("AbilityPowerLabel"), LocalizedPowerCost),
            (Get("AbilityCooldownLabel"), LocalizedCooldown),
        ];

    /// <summary>Null for a track without a name.</summary>
    public string? GetLocalizedValueName(int index) => GetUpgradeText("AbilityUpgradeName_", index);

    /// <inheritdoc cref="GetLocalizedValueName"/>
    public string? GetLocalizedValueDescription(int index) => GetUpgradeText("AbilityUpgradeDesc_", index);

    private string? GetUpgradeText(string prefix, int index) =>
        (uint)index < (m_UpgradeName?.Length ?? 0) ? Get(prefix + m_UpgradeName![index]) : null;
}
