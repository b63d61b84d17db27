using System.Runtime.InteropServices;

namespace Engine.Net;

/// <summary>Names a template on all peers, whatever the order in which they registered it. The default names none.</summary>
public readonly record struct NetworkTemplateId(uint Raw)
{
    public static NetworkTemplateId Of(Guid guid)
    {
        var parts = MemoryMarshal.Cast<Guid, uint>(new ReadOnlySpan<Guid>(in guid));
        return new NetworkTemplateId(Math.Max(parts[0] ^ parts[1] ^ parts[2] ^ parts[3], 1));
    }

    public override string ToString() => $"[Template:{Raw:x8}]";
}
