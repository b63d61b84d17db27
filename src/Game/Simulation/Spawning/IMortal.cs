namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>What a <see cref="Respawner"/> asks of the hit points beside it. A character without any never dies.</summary>
public interface IMortal
{
    /// <summary>When he died, in the simulation's seconds; -1 while he lives.</summary>
    float TimeOfDeath { get; }

    bool IsFriendlyTeam(NetworkTeamId team);
}
