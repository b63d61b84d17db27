namespace RadazUvodarIderezi.Scripts.Match;

public enum MatchOutcome
{
    Victory = 0,
    Defeat = 1,
    Tie = 2,
}
