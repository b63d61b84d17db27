namespace Engine.Net;

/// <summary>Why a packet was thrown away.</summary>
internal enum Offence
{
    Truncated,
    Oversized,
    Replayed,
    Forged,
    Flooding,
    Malformed,
    NonFinite,
    IllegalInput,
}
