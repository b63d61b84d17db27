namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>The component of a match mode that has the squads.</summary>
public interface IProvideSquads
{
    /// <summary>One without members, and with nothing left of an earlier use.</summary>
    ISquad GetNewSquad();
}

/// <summary>Police who came in together.</summary>
public interface ISquad
{
    void AssignNewLeader();

    void UpdateCentroid();
}

/// <summary>The component of a character that serves in a squad.</summary>
public interface ISquadMember
{
    void JoinSquad(ISquad squad, bool isLeader);
}
