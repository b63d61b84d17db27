using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Net;

/// <summary>One player's input for one tick: any unmanaged structure of up to 64 bytes, or nothing.</summary>
public sealed class NetworkInput
{
    public const int MostBytes = 64;

    /// <summary>The structure, whether it is set, and how far behind the tick the player saw the world.</summary>
    internal const int WordCount = LagWord + 1;

    /// <summary>The lag of a view is counted in such parts of a tick.</summary>
    internal const int LagSteps = 64;

    private const int SetWord = MostBytes / 4;
    private const int LagWord = SetWord + 1;

    internal NetworkInput() { }

    public bool IsSet => Words[SetWord] == 1;

    internal int[] Words { get; } = new int[WordCount];

    internal int Tick { get; private set; } = -1;

    internal float ViewLag
    {
        get => Words[LagWord] / (float)LagSteps;
        set => Words[LagWord] = (int)MathF.Round(value * LagSteps);
    }

    public void Set<T>(in T input)
        where T : unmanaged
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(Unsafe.SizeOf<T>(), MostBytes, nameof(input));
        Words.AsSpan(0, SetWord).Clear();
        Codec<T>.Instance.Write(Words, input);
        Words[SetWord] = 1;
    }

    public bool TryGet<T>(out T input)
        where T : unmanaged
    {
        input = IsSet ? MemoryMarshal.Read<T>(MemoryMarshal.AsBytes(Words.AsSpan(0, SetWord))) : default;
        return IsSet;
    }

    /// <summary>Sets those floats of <typeparamref name="T"/> to 0 that are not finite; true if there were any.</summary>
    internal bool Mend<T>()
        where T : unmanaged
    {
        var (wasUnsound, floatBits) = (false, StructShape<T>.FloatBits);
        for (var index = 0; index < floatBits.Length; index++)
        {
            if (floatBits[index] != 0 && !float.IsFinite(BitConverter.Int32BitsToSingle(Words[index])))
            {
                (Words[index], wasUnsound) = (0, true);
            }
        }

        return wasUnsound;
    }

    internal void Reset(int tick)
    {
        Tick = tick;
        Words.AsSpan().Clear();
    }

    private static class Codec<T>
        where T : unmanaged
    {
        public static readonly RawCodec<T> Instance = new();
    }
}
