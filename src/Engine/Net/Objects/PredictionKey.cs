namespace Engine.Net;

/// <summary>Tells apart the spawns that one behaviour makes. A spawn accepts it; clients do not spawn, so it is unused.</summary>
public readonly record struct PredictionKey(byte Byte0, byte Byte1, byte Byte2, byte Byte3)
{
    public override string ToString() => $"[{Byte0}, {Byte1}, {Byte2}, {Byte3}]";
}
