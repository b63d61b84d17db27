/*
 * Reuses render targets by exact shape. Borrowed ones stay lent until TakeBackAll returns them
 * together; from then on Age counts the frames in which each lies idle.
 */
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Lends targets for the drawing of one picture, and frees those that nobody has asked for in a while.</summary>
internal sealed class TargetPool(GL gl) : IDisposable
{
    private const int PatienceInFrames = 120;

    private readonly List<(GpuTarget Target, int IdleFrames)> _idle = [];
    private readonly List<GpuTarget> _lent = [];

    public GpuTarget Borrow(TargetShape shape)
    {
        // From the end, so that the latest returned go out first and surplus ones grow old.
        for (var i = _idle.Count - 1; i >= 0; i--)
        {
            if (_idle[i].Target.Shape == shape)
            {
                _lent.Add(_idle[i].Target);
                _idle.RemoveAt(i);
                return _lent[^1];
            }
        }

        _lent.Add(new GpuTarget(gl, shape));
        return _lent[^1];
    }

    public void TakeBackAll()
    {
        foreach (var target in _lent)
        {
            _idle.Add((target, 0));
        }

        _lent.Clear();
    }

    /// <summary>Counts a frame.</summary>
    public void Age() => FreeOlderThan(PatienceInFrames);

    public void FreeIdle() => FreeOlderThan(0);

    /// <summary>
    /// Lent targets have to come back first, since only idle ones are freed.
    /// </summary>
    public void Dispose()
    {
        TakeBackAll();
        FreeIdle();
    }

    private void FreeOlderThan(int frames)
    {
        // Backwards, so that removing one skips none. Counting comes before comparing: with a
        // limit of 0, even a target just returned reaches 1 and is freed.
        for (var i = _idle.Count - 1; i >= 0; i--)
        {
            _idle[i] = (_idle[i].Target, _idle[i].IdleFrames + 1);
            if (_idle[i].IdleFrames > frames)
            {
                _idle[i].Target.Dispose();
                _idle.RemoveAt(i);
            }
        }
    }
}
