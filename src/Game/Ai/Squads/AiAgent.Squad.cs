using Engine.Content;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

// Its part in an assault.
public sealed partial class AiAgent : ISquadMember, IDespawnable
{
    [AutoGet]
    internal TicketCost? _ticketCost;

    /// <summary>Whether it leaves by a <see cref="DespawnPoint"/> when it wants to.</summary>
    [Serialized]
    internal bool _despawnable;

    /// <summary>What a squad that it leads asks for first.</summary>
    [Serialized]
    internal SquadManager.SquadTask _preferredSquadTask;

    /// <summary>Metres from the crew at which a squad that it leads watches the doors.</summary>
    [Serialized]
    internal float _idealPerimeterCoverDistance = 9;

    public TicketCost? TicketCost => _ticketCost;
    public SquadManager.SquadTask PreferredSquadTask => _preferredSquadTask;
    public float IdealPerimeterDistance => _idealPerimeterCoverDistance;

    /// <summary>The dead have given their tickets back already.</summary>
    public bool WantsToDespawn => _despawnable && Status is { RequestingDespawn: true, IsAlive: true };

    public void RefundTickets()
    {
        if (_ticketCost is not null)
        {
            MatchResources.TicketManager?.RefundTickets(_ticketCost);
        }
    }

    public void JoinSquad(ISquad squad, bool isLeader)
    {
        TeamResources.Squad = (SquadManager.Squad)squad;
        TeamResources.Squad.AddMember(this, isLeader);
    }
}
