using Engine.Injection;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

public static class AbilityRegistrations
{
    /// <summary>The buffs, loaded before the first tick, and who has deployed what.</summary>
    public static void RegisterAbilities(this ScopeBuilder builder)
    {
        builder.RegisterPreLaunchCache<Buff>();
        builder.Register<DeployablesRegistry>();
    }
}
