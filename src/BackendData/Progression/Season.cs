namespace BackendData;

/// <summary>The season stays open for years: nobody loses a reward to the calendar.</summary>
public static class Season
{
    public static readonly DateTime Opens = new(2026, 12, 1, 0, 0, 0, DateTimeKind.Utc);
    public static readonly DateTime Closes = Opens.AddYears(10);
}
