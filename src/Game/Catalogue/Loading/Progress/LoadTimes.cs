using System.Diagnostics;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>A facility that tells whoever measures the start how long each step of a load has really taken.</summary>
public sealed class LoadTimes
{
    /// <summary>The last step of a start: from the end of the load until the player sees the menus.</summary>
    public const string FirstPicture = "FIRST_PICTURE";

    /// <summary>The same for a match.</summary>
    public const string MatchPicture = "MATCH_PICTURE";

    public event Action<string, TimeSpan>? StepEnded;

    /// <param name="step">Its name.</param>
    /// <param name="start">A timestamp of <see cref="Stopwatch"/>.</param>
    public void Report(string step, long start) => StepEnded?.Invoke(step, Stopwatch.GetElapsedTime(start));
}
