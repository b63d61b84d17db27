namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>A place for one side job at a time, open in a part of the season and a range of the track's levels.</summary>
public sealed class SideJobSlot
{
    public enum State
    {
        Inactive,
        Hidden,
        Active,
    }

    /// <summary>The key of the heading under which the screens group it.</summary>
    public string? Category { get; set; }

    /// <summary>The backend fills the slot with a definition whose id begins with this and an underscore.</summary>
    public string? SourceId { get; set; }
    public int MinLevel { get; set; }
    public int MaxLevel { get; set; }

    /// <summary>A currency code or an item id.</summary>
    public string? RewardId { get; set; }
    public bool DisplayExpiryTime { get; set; }

    /// <summary>When it opens, as a fraction of the season.</summary>
    public float StartTimeFactor { get; set; }

    /// <summary>How long it stays open, as a fraction of the season.</summary>
    public float EndTimeFactor { get; set; }

    /// <summary>How long one side job lasts, as a fraction of the season.</summary>
    public float DurationFactor { get; set; }
    public int Index { get; set; }

    public DateTime GetStartTime(DateTime seasonStartTime, DateTime seasonEndTime) =>
        seasonStartTime + Share(StartTimeFactor, seasonEndTime - seasonStartTime);

    public DateTime GetEndTime(DateTime seasonStartTime, DateTime seasonEndTime) =>
        Earlier(
            GetStartTime(seasonStartTime, seasonEndTime) + Share(EndTimeFactor, seasonEndTime - seasonStartTime),
            seasonEndTime
        );

    public DateTime GetSideJobExpiryTime(DateTime startTime, DateTime seasonStartTime, DateTime seasonEndTime) =>
        Earlier(startTime + Share(DurationFactor, seasonEndTime - seasonStartTime), seasonEndTime);

    public State GetState(DateTime seasonStartTime, DateTime seasonEndTime, DateTime currentTime, int currentLevel)
    {
        if (
            currentTime < GetStartTime(seasonStartTime, seasonEndTime)
            || currentTime > GetEndTime(seasonStartTime, seasonEndTime)
        )
        {
            return State.Inactive;
        }

        return currentLevel < MinLevel || currentLevel > MaxLevel ? State.Hidden : State.Active;
    }

    private static TimeSpan Share(float factor, TimeSpan season) =>
        TimeSpan.FromSeconds((long)(factor * season.TotalSeconds));

    private static DateTime Earlier(DateTime first, DateTime second) => first < second ? first : second;
}
