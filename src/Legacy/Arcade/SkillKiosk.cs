using Engine.Async;
using Engine.Content;
using Engine.Scenes;
using Legacy.Characters;
using Legacy.Texts;

namespace Legacy.Arcade;

/// <summary>A machine at which somebody gains level after level and spends his points on abilities, from the start again.</summary>
public sealed class SkillKiosk : Component, ILocalized
{
    private const float SecondsPerStep = 0.5f;

    [Serialized]
    internal Sign _sign = null!;

    public AbilityManager Abilities { get; } = new();

    [Corner(x: 0.5f, z: 5, yaw: -90)]
    public static void SkillMachine(SceneObject corner)
    {
        corner.AddBox("PriceBoard", new(0, 1.6f, 0.1f), new(1.9f, 1.7f, 0.08f), 0x14121E);
        corner.AddBox("KioskButton", new(0, 0.6f, 0), new(0.3f, 0.12f, 0.12f), 0xFF4060, glow: 3);
        corner.Add(new SkillKiosk { _sign = corner.AddSign("", new(0, 1.6f, 0.05f), 0.06f, 0x9FE8FF) });
    }

    /// <summary>Experience for one more level, and what can be had for the points.</summary>
    public void Advance()
    {
        if (Abilities.Level == AbilityManager.PlayerLevelCap)
        {
            Abilities.ResetAbilities();
        }

        Abilities.ForceLevelUp();
        if (
            Abilities.Abilities.FirstOrDefault(ability => ability is { Unlocked: false, CanBeUnlocked: true }) is
            { } next
        )
        {
            Abilities.UnlockPoints--;
            next.UnlockAbility();
            if (next.CanBeEquipped)
            {
                Abilities.EquipAbility(next.AbilityType, -1);
            }
        }

        foreach (var ability in Abilities.Abilities.Where(ability => ability.Unlocked && !ability.FullyUpgraded))
        {
            if (Abilities.UpgradePoints > 0 && ability.GetUpgradeLevel(0) < ability.GetMaxUpgradeLevel(0))
            {
                Abilities.UpgradePoints--;
                ability.SetUpgradeLevel(0, ability.GetUpgradeLevel(0) + 1);
            }
        }

        OnLocalize();
    }

    public void OnLocalize()
    {
        var lines = Abilities
            .Abilities.Where(ability => ability.Unlocked)
            .TakeLast(8)
            .Select(ability =>
                $"{(ability.Equipped ? "> " : "")}{ability.LocalizedName} {new string('+', ability.GetUpgradeLevel(0))}"
            );
        _sign.Text = string.Join('\n', lines.Prepend($"{TextBase.Get("Arcade_Level")} {Abilities.Level}"));
    }

    protected override void Start() => StartRoutine(Play());

    private IEnumerable<Wait> Play()
    {
        while (true)
        {
            Advance();
            yield return Wait.Seconds(SecondsPerStep);
        }
    }
}
