namespace RadazUvodarIderezi.Shared.Match;

public enum MatchModeCategory
{
    DeathMatch,
    TeamDeathMatch,
    Objective,
    CashGrab,
    Heist,
}
