using System.Globalization;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>An item that is on offer only at times.</summary>
public class TimingItemAsset : StoreItemAsset
{
    [Serialized]
    public List<StoreItemTiming> Timing = [];

    /// <summary>Minutes before the offer shows itself again.</summary>
    [Serialized]
    public int DisplayCooldown;

    [Serialized]
    public string? TemplateName;

    [Serialized]
    public int Priority;

    [Serialized]
    public string? DisplayTitle;

    [Serialized]
    public string[] DisplayDescriptions = [];
}

/// <summary>A window of an offer, in UTC. An end that is no date is open.</summary>
[Serializable]
public sealed class StoreItemTiming
{
    /// <summary>How often a player may buy the item; 0 for no limit.</summary>
    public int MaxNumPurchases;
    public string? StartDateTime;
    public string? EndDateTime;
    public int Duration;

    public DateTime GetStartDateTime() => ParseUtc(StartDateTime) ?? DateTime.MinValue;

    public DateTime GetEndDateTime() => ParseUtc(EndDateTime) ?? DateTime.MaxValue;

    internal static DateTime? ParseUtc(string? text) =>
        DateTime.TryParse(
            text,
            CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal,
            out var time
        )
            ? time
            : null;
}
