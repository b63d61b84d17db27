using Services.Matchmaking;

namespace Services.Functions;

/// <summary>What the functions remember of a player besides items and balances. The player never sees it.</summary>
internal sealed class Ledger
{
    /// <summary>The match that the player joined last.</summary>
    public SignedContract? Contract { get; set; }

    /// <summary>The time until which the matches paid so far would have lasted, had each been as short as is plausible.</summary>
    public DateTime PaidUntil { get; set; }

    /// <summary>When each match was paid that the services still remember, so that none is signed again.</summary>
    public Dictionary<string, DateTime> PaidMatches { get; } = [];

    /// <summary>How often each limited thing was had in its latest period.</summary>
    public Dictionary<string, Allowance> Allowances { get; } = [];

    public void NotePaid(string matchId, DateTime now)
    {
        foreach (var (match, paidAt) in PaidMatches)
        {
            if (now - paidAt > Matches.Memory)
            {
                PaidMatches.Remove(match);
            }
        }

        PaidMatches[matchId] = now;
    }

    /// <summary>Counts one more use in the period that began then; false, and nothing counted, when none is left.</summary>
    public bool TryUse(string key, DateTime periodStart, int limit)
    {
        var used = Allowances.TryGetValue(key, out var last) && last.PeriodStart == periodStart ? last.Used : 0;
        if (used >= limit)
        {
            return false;
        }

        Allowances[key] = new(periodStart, used + 1);
        return true;
    }

    public readonly record struct Allowance(DateTime PeriodStart, int Used);
}
