namespace RadazUvodarIderezi.Scripts.Match;

/// <param name="MatchSummaryModel">Null if the player has left.</param>
public readonly record struct MatchOutput(MatchSummaryModel? MatchSummaryModel);

/// <summary>The player chose to leave.</summary>
public sealed class QuitMatchException : Exception;

public sealed class LaunchMatchException(Exception cause) : Exception(cause.Message, cause);

public sealed class CompleteMatchException(Exception cause) : Exception(cause.Message, cause);
