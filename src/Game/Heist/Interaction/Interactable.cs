using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Whatever a character can hold a button on. It stands beside the hitbox root that the aim finds.</summary>
public sealed partial class Interactable : NetworkBehaviour, IProvideMetaData, IOutlineSource
{
    private const int RoundTripsUntilConfirmed = 3;

    private readonly HashSet<Interactor> _hands = [];

    [AutoGet]
    internal HitboxRoot _hitboxRoot = null!;

    [AutoGet]
    internal IAnalyticsPayloadSource? _analyticsPayloadSource;

    [Serialized]
    internal InteractableType _interactableType;

    [Serialized]
    internal List<Interaction> _interactions = [];

    /// <summary>How often it can be used; negative for no limit.</summary>
    [Serialized]
    internal sbyte _maxNumberOfInteractions = -1;

    [Inject(Optional = true)]
    private AnalyticsFacade? _analyticsFacade;

    private bool _enabledLocal;
    private float _enabledLocalResetTime;
    private RenderOutput _renderOutput;

    public Interactable() => Enabled = true;

    /// <summary>Whether it may be used; the component itself goes on ticking.</summary>
    [Networked(nameof(OnEnabledChanged))]
    public new partial bool Enabled { get; set; }

    /// <summary>How often it has been used, counted only while there is a limit.</summary>
    [Networked]
    public partial byte SuccessfulInteractionCount { get; private set; }

    [Networked]
    public partial bool InteractionInProgress { get; private set; }

    /// <summary>One who holds a button on it.</summary>
    public Interactor? Hand => _hands.FirstOrDefault();

    /// <summary>Whether the local player aims at it and sees one of its interactions.</summary>
    public bool Focus { get; internal set; }

    /// <summary>The agent that has claimed it.</summary>
    public NetworkId? ReservedAgent { get; set; }

    /// <summary>Already false on a client that has used it up, before the authority agrees.</summary>
    public bool EnabledLocal => this.HasValidObject() && Enabled && _enabledLocal;

    public IReadOnlyList<Interaction> Interactions => _interactions;

    /// <summary>Some things are out of reach until their case is open.</summary>
    public bool CanBeAimedAt =>
        _hitboxRoot.IsRootActive
        && _hitboxRoot.Hitboxes[0] is { IsActiveAndEnabled: true } reach
        && _hitboxRoot.IsHitboxActive(reach);

    public Vector3 LookSpotForAI => _hitboxRoot.Hitboxes[0].Position;

    OutlineFacts IOutlineSource.OutlineFacts => _renderOutput.Focus ? OutlineFacts.Focus : OutlineFacts.None;

    /// <summary>At least so many metres lie between it and a place; none if that may be inside.</summary>
    public float DistanceFrom(Vector3 place)
    {
        var least = float.MaxValue;
        foreach (var hitbox in _hitboxRoot.Hitboxes)
        {
            least = Math.Min(least, Vector3.Distance(place, hitbox.Transform.Position) - hitbox.Reach);
        }

        return Math.Max(least, 0);
    }

    /// <summary>
    /// Called on the authority and on the client that predicts it; only the authority runs the handlers.
    /// </summary>
    public void OnInteractionFinish(Interactor? interactor, int interactionIndex)
    {
        CountUse();
        InteractionInProgress = false;
        if (!HasStateAuthority)
        {
            return;
        }

        if (interactor is not null)
        {
            _analyticsFacade?.WriteTitleEventAsync(
                "OnInteractionFinish",
                "Interactor",
                interactor.GetPayload(),
                "Target",
                GetPayload()
            );
        }

        if (InteractionIndexIsValid(interactionIndex, out var interactions))
        {
            foreach (var handler in interactions[interactionIndex].InteractionFinishedHandlerContainers)
            {
                handler.Result.OnInteractionFinish(interactor);
            }
        }
    }

    /// <summary>Seconds that an interaction takes; -1 if there is no such interaction.</summary>
    public float GetInteractionSeconds(int interactionIndex) =>
        InteractionIndexIsValid(interactionIndex, out var interactions)
            ? interactions[interactionIndex].InteractionSeconds
            : -1;

    public bool InteractionIndexIsValid(int interactionIndex, out IReadOnlyList<Interaction> interactions)
    {
        interactions = _interactions;
        return (uint)interactionIndex < _interactions.Count;
    }

    public void GetMetaDataFuncs(Dictionary<MetaDataType, Func<int>> funcs) =>
        funcs.Add(MetaDataType.InteractableType, () => (int)_interactableType);

    public object? GetPayload() => _analyticsPayloadSource?.GetPayload();

    public RenderOutput GetRenderOutput() => _renderOutput;

    internal void Take(Interactor hand)
    {
        _hands.Add(hand);
        InteractionInProgress = true;
    }

    /// <summary>Another's hold goes on.</summary>
    internal void LetGo(Interactor hand)
    {
        _hands.Remove(hand);
        InteractionInProgress = _hands.Count > 0;
    }

    /// <summary>Leaves it to whoever else has claimed it since.</summary>
    public void GiveBack(NetworkId agent)
    {
        if (ReservedAgent == agent)
        {
            ReservedAgent = null;
        }
    }

    protected override void Awake()
    {
        if (_interactions.Exists(static interaction => interaction.InteractionCanStartVerifierContainer.Result is null))
        {
            throw new InvalidOperationException(
                $"Interactable {Name} is missing IVerifyInteractionCanStart reference."
            );
        }
    }

    protected override void Spawned()
    {
        _hands.Clear();
        (_enabledLocal, _enabledLocalResetTime, Focus, ReservedAgent) = (Enabled, 0, false, null);
    }

    protected override void Tick()
    {
        if (_enabledLocalResetTime > 0 && Runner.SimulationTime > _enabledLocalResetTime)
        {
            (_enabledLocal, _enabledLocalResetTime) = (Enabled, 0);
        }
    }

    protected override void PublishOutputs() => _renderOutput = new(Focus);

    private void CountUse()
    {
        if (_maxNumberOfInteractions < 0 || ++SuccessfulInteractionCount < _maxNumberOfInteractions)
        {
            return;
        }

        var roundTrip = (float)Runner.GetPlayerRtt(Runner.LocalPlayer);
        _enabledLocalResetTime = Runner.SimulationTime + RoundTripsUntilConfirmed * roundTrip;
        _enabledLocal = Enabled = false;
    }

    private void OnEnabledChanged()
    {
        if (_enabledLocalResetTime == 0)
        {
            _enabledLocal = Enabled;
        }
    }

    public readonly record struct RenderOutput(bool Focus);
}
