using System.Runtime.CompilerServices;

namespace Engine.Net;

/// <summary>Tells a word's coming change from its last two. In fixed point, so that all machines agree.</summary>
/// <param name="firstTicks">How long the older change took.</param>
/// <param name="secondTicks">How long the newer one took.</param>
/// <param name="comingTicks">How far to look ahead.</param>
internal readonly struct Extrapolation(int firstTicks, int secondTicks, int comingTicks)
{
    private const int FractionBits = 12;
    private const int Half = 1 << (FractionBits - 1);

    private readonly int _firstStride = (comingTicks << FractionBits) / firstTicks;
    private readonly int _secondStride = (comingTicks << FractionBits) / secondTicks;
    private readonly int _bendStride = ((secondTicks + comingTicks) << FractionBits) / (firstTicks + secondTicks);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public int Continue(int first, int second)
    {
        // What changed only once has leapt, as a counter or a time stamp does, and will stay.
        if (first == 0)
        {
            return 0;
        }

        // A gentle bend goes on; a sharp one was a knock.
        var straight = (long)second * _secondStride;
        var bend = straight - (long)first * _firstStride;
        var isGentle = 2 * Size(bend) < Size(straight) ? 1 : 0;
        return (int)((straight + ((isGentle * bend * _bendStride) >> FractionBits) + Half) >> FractionBits);
    }

    /// <summary>Near enough the absolute value, without a branch that signs would keep mispredicting.</summary>
    private static long Size(long value) => value ^ (value >> 63);
}
