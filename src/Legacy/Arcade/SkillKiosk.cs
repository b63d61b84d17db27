/*
 * Plays an endless customer who levels up and spends the points. Start restores the saved
 * abilities and begins Play, which calls Advance twice a second. Advance takes one step in levels,
 * buys at most one ability, spreads upgrade points, saves the result and has OnLocalize redraw the
 * sign. All of it works on the one AbilityManager, so a later visit carries on where the last save
 * left off.
 */
using Engine.Async;
using Engine.Content;
using Engine.Scenes;
using Legacy.Characters;
using Legacy.Data;
using Legacy.Texts;
using static Legacy.Characters.PlayerDefs;

namespace Legacy.Arcade;

/// <summary>A machine at which somebody gains level after level and spends the points on abilities, from the start again.</summary>
public sealed class SkillKiosk : Component, ILocalized
{
    private const float SecondsPerStep = 0.5f;
    private const float Reward = 50;
    private const string Account = "ArcadeAbilities";
    private const PlayerCharacter Customer = PlayerCharacter.Tavrin;

    [Serialized]
    internal Sign _sign = null!;

    private Ability? _latest;

    public AbilityManager Abilities { get; } = new();

    /// <summary>
    /// Searches afresh at each read and takes the first match in the list's order, so after an
    /// unlock it names another ability.
    /// </summary>
    private Ability? Next =>
        Abilities.Abilities.FirstOrDefault(ability =>
            ability is { Unlocked: false, CanBeUnlocked: true } && ability.IsVisibleForCharacter(Customer)
        );

    private bool HasMoreToBuy => Abilities.UnlockPoints > 0 && Next is not null;

    [Corner(x: 0.5f, z: 5, yaw: -90)]
    public static void SkillMachine(SceneObject corner)
    {
        corner.AddBox("PriceBoard", new(0, 1.6f, 0.1f), new(1.9f, 1.7f, 0.08f), 0x14121E);
        corner.AddBox("KioskButton", new(0, 0.6f, 0), new(0.3f, 0.12f, 0.12f), 0xFF4060, glow: 3);
        corner.Add(new SkillKiosk { _sign = corner.AddSign("", new(0, 1.6f, 0.05f), 0.05f, 0x9FE8FF) });
    }

    /// <summary>Experience for one more level, and what can be had for the points.</summary>
    public void Advance()
    {
        // Picks one of three steps: a level while the cap is not reached; then the new choice with
        // its lasting bonus, which the check against Reward prevents once the bonus is there; and
        // a full reset only when nothing more can be bought.
        if (Abilities.Level < AbilityManager.PlayerLevelCap)
        {
            Abilities.ForceLevelUp();
        }
        else if (Abilities.CanReskill && Abilities.GetAbilityValue(AbilityEffectType.HpBonus) < Reward)
        {
            // Whoever gets so far may choose anew once, and keeps a little of it for ever.
            Abilities.Reskill();
            Abilities.AddPermanentAbility(new(AbilityEffectType.HpBonus, Reward));
        }
        else if (!HasMoreToBuy)
        {
            Abilities.ResetAbilities();
        }

        // Holds on to the ability found here, as Next would give a different one once it is
        // unlocked. The point is taken here, one for each ability.
        if (Abilities.UnlockPoints > 0 && Next is { } next)
        {
            Abilities.UnlockPoints--;
            next.UnlockAbility();
            _latest = next;
            if (next.CanBeEquipped)
            {
                Abilities.EquipAbility(next.AbilityType, -1);
            }
        }

        foreach (var ability in Abilities.Abilities.Where(ability => ability.Unlocked && !ability.FullyUpgraded))
        {
            // Points may run out midway, so they are checked for each ability. With two points and
            // three abilities that can grow, the first two gain one level each and the third waits
            // for a later step.
            if (Abilities.UpgradePoints > 0 && ability.GetUpgradeLevel(0) < ability.GetMaxUpgradeLevel(0))
            {
                Abilities.UpgradePoints--;
                ability.SetUpgradeLevel(0, ability.GetUpgradeLevel(0) + 1);
            }
        }

        Application.Preferences.SetText(Account, DataNodeJson.ToJson(Abilities.Serialize()));
        OnLocalize();
    }

    /// <summary>
    /// Rebuilds the whole sign from the current state, both after a step and when the language
    /// changes. It shows the last seven unlocked abilities in the list's order, not in the order of
    /// purchase, with one plus for each upgrade level.
    /// </summary>
    public void OnLocalize()
    {
        var lines = Abilities
            .Abilities.Where(ability => ability.Unlocked && ability.IsVisibleForCharacter(Customer))
            .TakeLast(7)
            .Select(ability =>
                $"{(ability.Equipped ? "> " : "")}{ability.LocalizedName} {new string('+', ability.GetUpgradeLevel(0))}"
            );
        var health = Abilities.GetAbilityValue(AbilityEffectType.HpBonus);
        _sign.Text = string.Join(
            '\n',
            lines
                .Prepend(
                    $"{TextBase.Get("Arcade_Level")} {Abilities.Level}\n{PlayerDefs.GetName(Customer)}"
                        + $"   {new AbilityEffect(AbilityEffectType.HpBonus, health).LocalizedDescription}"
                )
                .Append(Wrap(_latest?.LocalizedDescription ?? ""))
        );
    }

    private static string Wrap(string words)
    {
        const int Width = 34;
        // Looks backwards from index 34, so a line holds at most 34 letters. A text of 40 with
        // spaces at 30 and 36 breaks at 30 and leaves 9 for the next line. Without a space to
        // break at, the rest stays whole.
        var end = words.Length > Width ? words.LastIndexOf(' ', Width) : -1;
        return end < 0 ? words : $"{words[..end]}\n{Wrap(words[(end + 1)..])}";
    }

    protected override void Start()
    {
        // Has to come before Play, whose first Advance would otherwise save a fresh start over the
        // old state. Empty or unreadable text leaves the new manager as it is.
        if (
            Application.Preferences.GetText(Account) is { Length: > 0 } saved
            && DataNodeJson.FromJson(saved) is { } tree
        )
        {
            Abilities.Deserialize(tree);
        }

        StartRoutine(Play());
    }

    private IEnumerable<Wait> Play()
    {
        while (true)
        {
            Advance();
            yield return Wait.Seconds(SecondsPerStep);
        }
    }
}
