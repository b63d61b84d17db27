using Engine.Net;

namespace Engine.Tests.Net;

/// <summary>Does in its tick whatever a test wants.</summary>
[TickAfter(typeof(HitboxManager))]
internal sealed class Scripted : SimulationBehaviour
{
    public Action? OnTick { get; set; }

    protected override void Tick() => OnTick?.Invoke();
}
