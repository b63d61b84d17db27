using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Lets the armour that a character wears protect him, and weigh on him.</summary>
public sealed class BodyArmour
    : SimulationBehaviour,
        IApplyStatModifiers<HitPointStats>,
        IApplyStatModifiers<CharacterStats>
{
    [AutoGet]
    internal Loadout _loadout = null!;

    public void ApplyStatModifiers(StatModifierCollection<HitPointStats> statModifierCollection)
    {
        if (_loadout.TryGetBodyArmourStats(out var hitPoints, out _))
        {
            statModifierCollection.AddStatModifiers(hitPoints, 1);
        }
    }

    public void ApplyStatModifiers(StatModifierCollection<CharacterStats> statModifierCollection)
    {
        if (_loadout.TryGetBodyArmourStats(out _, out var character))
        {
            statModifierCollection.AddStatModifiers(character, 1);
        }
    }
}
