namespace Crews;

/// <summary>What a contest gave to a player and those he met there. Shares are from 0 to 1.</summary>
internal sealed record ContestFigures
{
    public required bool IsWon { get; init; }

    /// <summary>Not a tie.</summary>
    public required bool IsDecided { get; init; }

    /// <summary>A minute before the end somebody else was ahead, or nobody.</summary>
    public required bool IsLateTurn { get; init; }

    /// <summary>From 1, by kills.</summary>
    public required int Rank { get; init; }

    /// <summary>How many kills he had more than the worst of the others, or fewer.</summary>
    public required int AheadOfLast { get; init; }

    public required int BestBot { get; init; }
    public required int MedianBot { get; init; }

    /// <summary>The time in which he was neither down nor dead.</summary>
    public required float InPlay { get; init; }

    /// <summary>Of all returns, those that led to a fight within a quarter of a minute.</summary>
    public required float FoughtSoon { get; init; }

    /// <summary>Of all returns, those that ended within five seconds.</summary>
    public required float FellSoon { get; init; }

    /// <summary>The time in which anybody carried cash.</summary>
    public required float CashCarried { get; init; }
}
