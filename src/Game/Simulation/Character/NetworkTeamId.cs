namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>A team's number, as networked state holds it. 0 is no team yet.</summary>
public readonly partial record struct NetworkTeamId(int Id)
{
    public bool IsValid => Id != 0;
}
