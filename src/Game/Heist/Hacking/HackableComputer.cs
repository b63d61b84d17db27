using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Somebody plants a tool on it, which needs its time and nobody, and takes it away again when it has done.</summary>
public sealed partial class HackableComputer
    : NetworkBehaviour,
        IInteractionFinishedHandler,
        IVerifyInteractionCanStart,
        IHandleNetworkValueChanges
{
    [AutoGet]
    internal Interactable _interactable = null!;

    /// <summary>Seconds.</summary>
    [Serialized]
    internal int _totalHackTime = 120;

    /// <summary>Seconds from the end of the hack to what it was for.</summary>
    [Serialized]
    internal float _endSeconds;

    [Serialized]
    internal string _interactionPermittedStartHackText = "INTERACT_HACK_BUTTON";

    [Serialized]
    internal string _interactionInProgressStartHackText = "INTERACT_HACK";

    [Serialized]
    internal string _interactionPermittedHideHackText = "INTERACT_HACK_TAKE_BUTTON";

    [Serialized]
    internal string _interactionInProgressHideHackText = "INTERACT_HACK_TAKE";

    /// <summary>What the HUD says at its end.</summary>
    [Serialized]
    internal string _hackDoneText = "ALERT_HACK_DONE";

    [Serialized]
    internal GenericGameEventInvoker? _hackStartedEventInvoker;

    [Serialized]
    internal GenericGameEventInvoker? _hackFinishedEventInvoker;

    [Serialized]
    internal GenericGameEventInvoker? _hackToolTakenEventInvoker;

    private bool _toldOfEnd;

    [Networked(nameof(OnIsFinishedChanged))]
    public partial bool IsFinished { get; private set; }

    /// <summary>Seconds that the whole hack takes; 0 until it starts.</summary>
    [Networked(nameof(OnStarted))]
    public partial float TotalHackTimeAfterModifiers { get; private set; }

    [Networked]
    public partial float HackStartTime { get; private set; }

    [Networked]
    public partial float HackEndTime { get; private set; }

    [Networked(nameof(OnToolTaken))]
    private partial bool IsToolTaken { get; set; }

    public float HackTimeRemaining => HackEndTime - Runner.SimulationTime;

    public bool HackComplete => IsBegun && HackTimeRemaining <= 0;

    public string InteractionInProgressText =>
        IsFinished ? _interactionInProgressHideHackText : _interactionInProgressStartHackText;

    private bool IsBegun => TotalHackTimeAfterModifiers > 0;

    public bool VerifyInteractionCanStart(Interactor interactor, out string textToDisplay)
    {
        textToDisplay = IsFinished ? _interactionPermittedHideHackText : _interactionPermittedStartHackText;
        return true;
    }

    public void OnInteractionFinish(Interactor? interactor)
    {
        _interactable.Enabled = false;
        if (IsFinished)
        {
            IsToolTaken = true;
            _hackToolTakenEventInvoker?.BuildAndPublish();
            return;
        }

        (HackStartTime, HackEndTime) = (Runner.SimulationTime, Runner.SimulationTime + _totalHackTime);
        TotalHackTimeAfterModifiers = _totalHackTime;
        _hackStartedEventInvoker?.BuildAndPublish();
    }

    /// <summary>What it is for has been done in another way, so nobody need begin.</summary>
    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker)
    {
        if (HasStateAuthority && !IsBegun)
        {
            _interactable.Enabled = false;
        }
    }

    protected override void Tick()
    {
        if (!HasStateAuthority || !HackComplete)
        {
            return;
        }

        IsFinished = true;
        if (!_toldOfEnd && -HackTimeRemaining >= _endSeconds)
        {
            _toldOfEnd = _interactable.Enabled = true;
            _hackFinishedEventInvoker?.BuildAndPublish();
        }
    }

    /// <summary>Whatever switches it off meanwhile does not undo what the crew has begun.</summary>
    protected override void OnDisable()
    {
        if (this.HasValidObject() && HasStateAuthority && IsBegun)
        {
            IsFinished = true;
        }
    }
}
