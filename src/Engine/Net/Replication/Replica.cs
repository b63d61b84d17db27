namespace Engine.Net;

/// <summary>
/// An object as snapshots tell of it. It outlives its instance for a while, so that its end is just one more change
/// of state, and exists on a client even where no instance could be made.
/// </summary>
internal sealed class Replica(NetworkId id, Origin origin, int size)
{
    /// <summary>The word that holds the input authority and <see cref="GoneBit"/>.</summary>
    public const int HeaderWord = 0;

    public const int GoneBit = int.MinValue;

    public NetworkId Id => id;

    public Origin Origin => origin;

    public StateHistory History { get; } = new(size);

    public NetworkObject? Instance { get; set; }

    public bool IsGone => !History.IsEmpty && (History.Newest[HeaderWord] & GoneBit) != 0;
}
