namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>What matches add to a player's record. The names are part of the backend's.</summary>
public enum GameplayStatistic
{
    Win = 0,
    Loss = 1,
    Profit = 2,
    Kill = 3,
    Death = 4,
}

/// <summary>How the backend joins a reported value with the one that it has.</summary>
public enum StatisticAggregationMethod
{
    Last = 0,
    Min = 1,
    Max = 2,
    Sum = 3,
}

/// <summary>How often the backend begins a statistic anew.</summary>
public enum StatisticResetIntervalOption
{
    Never = 0,
    Hour = 1,
    Day = 2,
    Week = 3,
    Month = 4,
}
