namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>The authority of a match has not let the player in.</summary>
public sealed class MatchAuthenticationException(string reason) : Exception(reason)
{
    public string Reason { get; } = reason;
}
