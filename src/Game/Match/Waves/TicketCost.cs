using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>What the police pay for sending this one, and get back when he falls or leaves.</summary>
public sealed class TicketCost : Component
{
    [Serialized]
    internal int _ticketCost = 1;

    [Serialized]
    internal bool _nonRefundable;

    public int Cost => _ticketCost;
    public bool NonRefundable => _nonRefundable;
}
