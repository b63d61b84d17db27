using Engine.Time;

namespace Engine.Net;

public sealed partial class NetworkRunner : ITickDriver
{
    /// <summary>The tick that is running, or ran last. A client's is ahead of the host's, and falls back while it repeats.</summary>
    public int Tick { get; internal set; }

    /// <summary>Seconds that a tick lasts.</summary>
    public float DeltaTime => TickLoop.Seconds;

    /// <summary>Seconds at <see cref="Tick"/>.</summary>
    public float SimulationTime => (float)(Tick / (double)TickLoop.Rate);

    /// <summary>The moment at which this frame shows what this peer decides or predicts.</summary>
    public float SimulationRenderTime => (float)(SimulationSpan.Ticks / TickLoop.Rate);

    /// <summary>The moment at which this frame shows proxies.</summary>
    public float InterpolationRenderTime => (float)(ViewSpan.Ticks / TickLoop.Rate);

    /// <summary>Forward ticks so far.</summary>
    public int TicksExecuted { get; private set; }

    /// <summary>Repeated ticks so far.</summary>
    public int TicksRepeated { get; private set; }

    /// <summary>Whether a client is repeating a tick. Only networked state went back: sounds and sums must not be repeated.</summary>
    public bool IsResimulation { get; private set; }

    public bool IsForward => !IsResimulation;

    public bool IsInTick { get; private set; }

    /// <summary>Stops the ticks, physics included, for as long as the local player is alone in the session.</summary>
    public bool IsPaused
    {
        get => field && IsAlone;
        set;
    }

    public float Alpha => SimulationSpan.Alpha;

    internal RenderSpan SimulationSpan { get; private set; }

    internal RenderSpan ViewSpan { get; private set; }

    internal TickSchedule Schedule { get; } = new();

    void ITickDriver.RunTicks()
    {
        Peer?.RunFrame();
        if (Peer is { } peer)
        {
            SimulationSpan = new RenderSpan(Tick - 1, Tick, peer.Alpha);
            ViewSpan = peer.View ?? SimulationSpan;
        }

        if (IsRunning)
        {
            World.AnnounceChanges();
        }

        if (_wantedEnd is { } reason && Peer is null or { IsClosed: true })
        {
            End(reason);
        }
    }

    /// <summary>A client is told of the past before his first frame, and has to know how long ago it was.</summary>
    internal void BeginView(int tick) => SimulationSpan = ViewSpan = new RenderSpan(tick, tick, 0);

    /// <summary>Tells what has happened since the last tick, and lets new behaviours start.</summary>
    internal void PrepareTick()
    {
        Application.Facility<LooseBehaviours>().Join(this);
        World.AnnounceChanges();
        Application.Scenes.StartPending();
        Schedule.Refresh();
        World.AnnounceChanges();
    }

    /// <summary>Runs the next tick; <paramref name="localInputs"/> gets the local player's input for it.</summary>
    internal void RunTick(InputTimeline localInputs)
    {
        PrepareTick();
        if (Peer is not { } peer)
        {
            return;
        }

        (Tick, IsInTick) = (Tick + 1, true);
        try
        {
            var input = localInputs.Begin(Tick);
            if (ProvidesInput && LocalPlayer.IsValid)
            {
                Tell(input, static (listener, runner, input) => listener.OnInput(runner, input));
            }

            input.ViewLag = (float)Math.Min(Tick - ViewSpan.Ticks, HitboxManager.HistoryTicks);
            peer.TakeInputs();
            Schedule.Tick();
            Application.Ticks.StepPhysics();
            Schedule.StorePoses();
            World.AnnounceChanges();
        }
        finally
        {
            (TicksExecuted, IsInTick) = (TicksExecuted + 1, false);
        }
    }

    /// <summary>Runs a tick that all others have behind them, for the behaviours that were chosen to repeat.</summary>
    internal void RunLateTick(int tick)
    {
        var present = Tick;
        Tick = tick;
        Schedule.Repeat();
        World.AnnounceChanges();
        Tick = present;
    }

    internal void RepeatTick(int tick)
    {
        (Tick, TicksRepeated, IsInTick, IsResimulation) = (tick, TicksRepeated + 1, true, true);
        Schedule.Repeat();
        (IsInTick, IsResimulation) = (false, false);
    }

    private void Render()
    {
        if (IsRunning)
        {
            PrepareTick();
            Schedule.Render();
        }
    }
}
