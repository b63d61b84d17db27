using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Counts down to the opening of a door, and jams on the way until somebody mends it.</summary>
public sealed partial class Drill
    : NetworkBehaviour,
        IInteractionFinishedHandler,
        IVerifyInteractionCanStart,
        IVerifyInteractionVisibility
{
    /// <summary>The seconds that will be left at each of the jams to come.</summary>
    private readonly Queue<float> _jamTimes = [];

    [AutoGet]
    internal Interactable _interactable = null!;

    /// <summary>Seconds that the drill takes to break through.</summary>
    [Serialized]
    internal int _totalDrillTime = 120;

    /// <summary>Seconds in which it runs down, before its door swings.</summary>
    [Serialized]
    internal float _endSeconds;

    [Serialized]
    internal byte _minDrillAutoJams = 1;

    [Serialized]
    internal byte _maxDrillAutoJams = 3;

    [Serialized]
    internal string _interactionPermittedFixDrillText = "INTERACT_DRILL_FIX_BUTTON";

    [Serialized]
    internal string _interactionInProgressFixDrillText = "INTERACT_DRILL_FIX";

    [Serialized]
    internal GenericGameEventInvoker _drillPlacedEventInvoker = null!;

    [Serialized]
    internal GenericGameEventInvoker _doorOpenedEventInvoker = null!;

    private Interactor? _drillInteractor;
    private bool _toldOfPlacement;

    [Networked(nameof(OnIsJammedChanged))]
    public partial bool IsJammed { get; private set; }

    [Networked(nameof(OnIsFinishedChanged))]
    public partial bool IsFinished { get; private set; }

    /// <summary>Seconds that the whole drilling takes; 0 until the drill is placed.</summary>
    [Networked(nameof(OnPlaced))]
    public partial float TotalDrillTimeAfterModifiers { get; private set; }

    /// <summary>Moved on by the length of each jam, as is the end.</summary>
    [Networked]
    public partial float DrillStartTime { get; private set; }

    [Networked]
    public partial float DrillEndTime { get; private set; }

    /// <summary>Seconds that were left when it jammed, also for those who join meanwhile.</summary>
    [Networked]
    private partial float TimeRemainingAtJam { get; set; }

    public float DrillTimeRemaining => IsJammed ? TimeRemainingAtJam : DrillEndTime - Runner.SimulationTime;

    /// <summary>Whether it was this drill that has opened its door. Known to the authority.</summary>
    public bool HasOpened { get; private set; }

    public bool IsDrilling => TotalDrillTimeAfterModifiers > 0 && !IsJammed && !IsFinished;

    public string InteractionInProgressText => _interactionInProgressFixDrillText;

    /// <summary>It has broken through and run down.</summary>
    private bool HasRunDown => IsFinished && -DrillTimeRemaining >= _endSeconds;

    /// <summary>Sets the drill to work; once, on the authority.</summary>
    public void PlaceDrill(Interactor? interactor)
    {
        var (random, remaining) = (Application.Random, (float)_totalDrillTime);
        var jams = random.Range(_minDrillAutoJams, _maxDrillAutoJams + 1);
        for (var jam = 0; jam < jams; jam++)
        {
            _jamTimes.Enqueue(remaining -= random.Range(0.5f, 0.9f) / jams * _totalDrillTime);
        }

        TotalDrillTimeAfterModifiers = _totalDrillTime;
        RunFor(_totalDrillTime);
        _drillInteractor = interactor;
        Say(VoiceLines.PlaceDrill);
    }

    public bool VerifyInteractionVisible(Interactor interactor) => this.HasValidObject() && IsJammed;

    public bool VerifyInteractionCanStart(Interactor interactor, out string textToDisplay)
    {
        textToDisplay = _interactionPermittedFixDrillText;
        return true;
    }

    public void OnInteractionFinish(Interactor? interactor) => FixDrill();

    /// <summary>The countdown goes on from where it stopped.</summary>
    public void FixDrill()
    {
        if (IsJammed)
        {
            RunFor(TimeRemainingAtJam);
        }
    }

    // The pool may hand out one that has drilled before.
    protected override void Spawned()
    {
        _jamTimes.Clear();
        (_toldOfPlacement, HasOpened) = (false, false);
    }

    protected override void Tick()
    {
        if (!HasStateAuthority)
        {
            return;
        }

        if (IsDrilling)
        {
            CountDown();
        }
        else if (HasRunDown && !HasOpened)
        {
            HasOpened = true;
            _doorOpenedEventInvoker.BuildAndPublish();
        }
    }

    private void CountDown()
    {
        // Not at the placement itself: a drill joins its team's events only when it starts.
        if (!_toldOfPlacement && Runner.SimulationTime > DrillStartTime + Runner.DeltaTime)
        {
            _toldOfPlacement = true;
            _drillPlacedEventInvoker.BuildAndPublish();
        }

        if (_jamTimes.TryPeek(out var jamsAt) && DrillTimeRemaining < jamsAt)
        {
            _jamTimes.Dequeue();
            TimeRemainingAtJam = DrillTimeRemaining;
            IsJammed = _interactable.Enabled = true;
            Say(VoiceLines.DrillJammed);
        }
        else if (DrillTimeRemaining <= 0)
        {
            IsFinished = true;
        }
    }

    private void Say(VoiceLines line)
    {
        if (_drillInteractor?.HasValidObject() == true)
        {
            _drillInteractor.SceneObject.Get<VoicePlayer>()?.PlaySound(line, playByChance: false, time: 0);
        }
    }

    private void RunFor(float seconds)
    {
        DrillEndTime = Runner.SimulationTime + seconds;
        DrillStartTime = DrillEndTime - TotalDrillTimeAfterModifiers;
        IsJammed = _interactable.Enabled = false;
    }
}
