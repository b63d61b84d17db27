using Engine.Scenes;

namespace Engine.Net;

/// <summary>
/// A component that takes part in a session's ticks on every peer, with or without a networked object above it.
/// It ticks and renders while it is active and enabled. What a callback throws is logged.
/// </summary>
public abstract class SimulationBehaviour : Component
{
    internal enum Step
    {
        Spawned,
        Despawned,
        Tick,
        PublishOutputs,
        Render,
    }

    /// <summary>The session; null before <see cref="Spawned"/> and after <see cref="Despawned"/>.</summary>
    public NetworkRunner Runner { get; internal set; } = null!;

    /// <summary>The nearest networked object on or above it; null until that is first spawned, or if there is none.</summary>
    public NetworkObject Object { get; internal set; } = null!;

    /// <summary>Its place among the behaviours of its object.</summary>
    public int IndexInObject { get; internal set; }

    public bool HasStateAuthority => Runner is { IsServer: true };

    public bool HasInputAuthority => Object is { HasInputAuthority: true };

    /// <summary>Whether this peer neither decides nor predicts its object.</summary>
    public bool IsProxy => Object is { IsProxy: true };

    /// <summary>Changes whenever it leaves the schedule, so that a stale entry is known even if a pool brings it back.</summary>
    internal int Life { get; set; }

    internal bool IsRenderingPaused { get; set; }

    /// <summary>This tick's input of the player who controls its object; false if there is none here.</summary>
    public bool TryGetInput<T>(out T input)
        where T : unmanaged
    {
        input = default;
        return Object is { IsValid: true } && Runner.TryGetInput(Object.InputAuthority, out input);
    }

    internal void Run(Step step)
    {
        try
        {
            switch (step)
            {
                case Step.Tick:
                    Tick();
                    break;
                case Step.PublishOutputs:
                    PublishOutputs();
                    break;
                case Step.Render:
                    Render();
                    break;
                case Step.Spawned:
                    Spawned();
                    break;
                case Step.Despawned:
                    Despawned();
                    break;
            }
        }
        catch (Exception exception)
        {
            Application.Log.Exception(exception, this);
        }
    }

    internal bool Receive(uint method, ref RpcReader arguments) => ReceiveCall(method, ref arguments);

    /// <summary>It has joined a session: after injection and the spawner's callback, before <c>Start</c>.</summary>
    protected virtual void Spawned() { }

    /// <summary>It leaves the session; its state can still be read.</summary>
    protected virtual void Despawned() { }

    /// <summary>Once in every tick on every peer, and again in repeated ticks where its object is predicted.</summary>
    protected virtual void Tick() { }

    /// <summary>Each frame, before anybody's <see cref="Render"/>: for what others read there.</summary>
    protected virtual void PublishOutputs() { }

    /// <summary>Each frame, after all updates and before the late ones.</summary>
    protected virtual void Render() { }

    /// <summary>For generated code: runs the body of a remote call; false if it has no such call.</summary>
    protected virtual bool ReceiveCall(uint method, ref RpcReader arguments) => false;

    /// <summary>For generated code: false if this peer may not make the call now.</summary>
    protected bool TryBeginCall(uint method, string name, out RpcWriter call)
    {
        call = default;
        if (Object is not { IsValid: true })
        {
            throw new InvalidOperationException($"{this} cannot call {name} while it is not spawned.");
        }

        if (!Runner.HasRightTo(name, this))
        {
            return false;
        }

        call = new RpcWriter(Runner, new RemoteCall(Object.Id, IndexInObject, method));
        return true;
    }

    /// <summary>Spares it its <see cref="Render"/> until <see cref="ResumeRendering"/>, or until it is spawned again.</summary>
    protected void PauseRendering() => PauseRendering(true);

    /// <summary>From this frame on, if its behaviours have not been rendered yet.</summary>
    protected void ResumeRendering() => PauseRendering(false);

    private void PauseRendering(bool isPaused)
    {
        if (isPaused != IsRenderingPaused)
        {
            IsRenderingPaused = isPaused;
            Runner?.Schedule.NoteRenderingPause();
        }
    }

    private protected override void Woken()
    {
        if (this is not NetworkBehaviour)
        {
            Application.Facility<LooseBehaviours>().Offer(this);
        }
    }

    private protected override void TearDown()
    {
        // Its object would tell it too late if that comes later among the components.
        if (SceneObject.IsDoomed && Object is { IsValid: true })
        {
            Object.Abandon();
        }

        if (IsAwake)
        {
            Application.FindFacility<LooseBehaviours>()?.Withdraw(this);
        }

        Runner?.RemoveBehaviour(this);
        base.TearDown();
    }
}
