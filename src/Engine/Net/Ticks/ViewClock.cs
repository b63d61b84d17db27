using Engine.Time;

namespace Engine.Net;

/// <summary>The moment at which a client shows what it does not control: evenly, a little behind the newest snapshot.</summary>
internal sealed class ViewClock
{
    // In ticks: enough to have something to move towards when a snapshot is lost.
    private const double Delay = 3;
    private const double LargestErrorToDriftOff = 12;
    private const double Pull = 0.02;

    public double Time { get; private set; }

    /// <param name="seconds">The frame's length.</param>
    /// <param name="newest">The newest snapshot's tick, and how far the frame is towards the next.</param>
    public void Advance(float seconds, double newest)
    {
        var ticks = seconds / (double)TickLoop.Seconds;
        var error = newest - Delay - (Time + ticks);
        Time += ticks + (Math.Abs(error) > LargestErrorToDriftOff ? error : error * Math.Min(1, Pull * ticks));
    }
}
