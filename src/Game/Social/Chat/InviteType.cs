namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>What a notice says of an invitation, to a party or to friendship.</summary>
public enum InviteType
{
    Invite = 0,
    Cancel = 1,
    Accept = 2,
    Decline = 3,
}
