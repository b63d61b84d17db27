using System.Runtime.CompilerServices;

namespace Engine.Navigation;

/// <summary>A square of ground with headroom.</summary>
internal struct Cell
{
    public const int None = -1;

    public int Column;
    public float Height;
    public float Ceiling;

    /// <summary>The cells to which one can step, by <see cref="Side"/>.</summary>
    public Neighbours Next;

    /// <summary>0, or one more than the index of the area that it is in.</summary>
    public short Zone;
    public bool IsGone;

    [InlineArray(4)]
    public struct Neighbours
    {
        private int _first;
    }
}
