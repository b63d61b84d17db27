using Engine.Net;

namespace Benchmarks.Net;

/// <summary>Just stands there, as most networked things of a level do.</summary>
internal sealed partial class Prop : NetworkBehaviour
{
    [Networked(Capacity = 16)]
    private partial NetworkArray<int> Loot { get; }

    public static Prop Template() => Support.Networked.Template(nameof(Prop), new Prop(), new NetworkTransform());
}
