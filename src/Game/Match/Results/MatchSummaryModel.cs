namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>What the menus get to know of the match just played.</summary>
public sealed partial class MatchSummaryModel;
