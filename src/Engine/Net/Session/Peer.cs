namespace Engine.Net;

/// <summary>What differs between the authority and a client: who sets the pace, and what is sent and received.</summary>
internal abstract class Peer(NetworkRunner runner) : IDisposable
{
    /// <summary>Whether there is anybody at another end.</summary>
    public abstract bool IsConnected { get; }

    /// <summary>Whether all that <see cref="Close"/> began is done.</summary>
    public abstract bool IsClosed { get; }

    /// <summary>How far the frame lies behind the last tick, in ticks.</summary>
    public abstract float Alpha { get; }

    /// <summary>The moment at which proxies are shown; null where there are none.</summary>
    public virtual RenderSpan? View => null;

    protected NetworkRunner Runner { get; } = runner;

    protected InputTimeline LocalInputs { get; } = new();

    /// <summary>Receives, runs the ticks that are due, and sends.</summary>
    public abstract void RunFrame();

    public virtual NetworkInput? InputOf(PlayerRef player) =>
        player.IsValid && player == Runner.LocalPlayer ? LocalInputs.Find(Runner.Tick) : null;

    /// <summary>On the authority, once a tick has begun: sees to those who steer from afar.</summary>
    public virtual void TakeInputs() { }

    /// <summary>For how many ticks a player's line has just been silent, as far as the authority has waited for him.</summary>
    public virtual double SilenceOf(PlayerRef player) => 0;

    /// <summary>The connection between a player and the host, if this peer is one of its ends.</summary>
    public abstract Connection? ConnectionOf(PlayerRef player);

    /// <summary>In ticks.</summary>
    public abstract double RoundTripOf(PlayerRef player);

    /// <summary>For how many ticks nothing has come from the host.</summary>
    public virtual double HostSilence => 0;

    /// <summary>Begins to leave.</summary>
    public virtual void Close() { }

    public abstract void Dispose();
}
