namespace Engine.Net;

/// <summary>The host's word on how early a client's newest input came, by which the client sets its clock.</summary>
/// <param name="InputTick">The tick that the input was for; 0 if none has come since the last snapshot.</param>
/// <param name="ArrivalTick">The last tick that the host had run by then.</param>
internal readonly record struct InputEcho(int InputTick, int ArrivalTick)
{
    public static InputEcho Read(ref BitReader bits, int tick) =>
        bits.ReadBool() ? new InputEcho(tick + bits.ReadSigned(), tick - bits.ReadCount(tick)) : default;

    public void Write(ref BitWriter bits, int tick)
    {
        bits.Write(InputTick != 0);
        if (InputTick != 0)
        {
            bits.WriteSigned(InputTick - tick);
            bits.WriteCount((uint)(tick - ArrivalTick));
        }
    }
}
