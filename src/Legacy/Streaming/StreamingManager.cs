/*
 * Names the four sectors that a StreamingObject can be assigned to.
 */
namespace Legacy.Streaming;

public static class StreamingManager
{
    public enum StreamingSector
    {
        Sector1,
        Sector2,
        Sector3,
        Sector4,
    }
}
