namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>A window in which a bundle is offered.</summary>
public sealed class BundleInventoryConfigTiming : IComparable<BundleInventoryConfigTiming>
{
    public DateTime StartDateTime { get; set; }
    public DateTime EndDateTime { get; set; }

    /// <summary>Hours for which the offer stays open once the player has seen it.</summary>
    public int Duration { get; set; }

    /// <summary>Purchases allowed in this window.</summary>
    public int MaxNumPurchases { get; set; }

    public int CompareTo(BundleInventoryConfigTiming? other) =>
        other is null
            ? 1
            : (StartDateTime, EndDateTime, Duration).CompareTo(
                (other.StartDateTime, other.EndDateTime, other.Duration)
            );

    public override string ToString() => $"start: {StartDateTime}; end: {EndDateTime}; duration: {Duration}";
}
