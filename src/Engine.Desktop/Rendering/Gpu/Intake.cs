using System.Diagnostics;
using Engine.Rendering;

namespace Engine.Desktop;

/// <summary>
/// Has a picture that nobody sees yet come onto the graphics card in portions: once a frame has spent its time on what is
/// new, the rest waits for the next. A picture in sight takes all that it needs at once.
/// </summary>
internal sealed class Intake(GpuAssets assets, RenderStatistics statistics)
{
    private static readonly TimeSpan Budget = TimeSpan.FromMilliseconds(20);

    private TimeSpan _spent;
    private long _lastTurn;
    private int _known;
    private bool _isPutOff;

    public bool IsLimited { get; private set; }

    /// <summary>Whether the picture lacks something.</summary>
    public bool IsOver => IsLimited && (_isPutOff || _spent > Budget);

    private int Known => assets.Count + statistics.ShaderVariants;

    public void Begin(bool isLimited) =>
        (IsLimited, _isPutOff, _spent, _lastTurn, _known) = (
            isLimited,
            false,
            default,
            Stopwatch.GetTimestamp(),
            Known
        );

    /// <summary>Has a picture that nobody sees yet wait for another frame, for the sake of those that will follow it.</summary>
    public void PutOff() => _isPutOff = true;

    /// <summary>Asked before each draw call. The time of the last one counts if it has brought anything new.</summary>
    public bool HasTime()
    {
        if (!IsLimited)
        {
            return true;
        }

        var (now, known) = (Stopwatch.GetTimestamp(), Known);
        _spent += known > _known ? Stopwatch.GetElapsedTime(_lastTurn, now) : default;
        (_lastTurn, _known) = (now, known);
        return !IsOver;
    }
}
