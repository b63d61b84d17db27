namespace Engine.Net;

/// <summary>The host's word on a client's inputs: how early the newest came, by which the client sets its clock.</summary>
/// <param name="InputTick">The tick that the input was for; 0 if none has come since the last snapshot.</param>
/// <param name="ArrivalTick">The last tick that the host had run by then.</param>
/// <param name="AwaitedTick">The first whose input is late: the client's objects stand there. 0 if none is.</param>
internal readonly record struct InputEcho(int InputTick, int ArrivalTick, int AwaitedTick = 0)
{
    public static InputEcho Read(ref BitReader bits, int tick)
    {
        var (input, arrival) = bits.ReadBool() ? (tick + bits.ReadSigned(), tick - bits.ReadCount(tick)) : default;
        return new InputEcho(input, arrival, bits.ReadBool() ? tick - bits.ReadCount(tick) : 0);
    }

    public void Write(ref BitWriter bits, int tick)
    {
        bits.Write(InputTick != 0);
        if (InputTick != 0)
        {
            bits.WriteSigned(InputTick - tick);
            bits.WriteCount((uint)(tick - ArrivalTick));
        }

        bits.Write(AwaitedTick != 0);
        if (AwaitedTick != 0)
        {
            bits.WriteCount((uint)(tick - AwaitedTick));
        }
    }
}
