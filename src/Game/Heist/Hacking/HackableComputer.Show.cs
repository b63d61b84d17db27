using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Heist;

// How it looks and sounds, on every peer.
public sealed partial class HackableComputer
{
    /// <summary>There from the start of the hack until somebody takes it.</summary>
    [Serialized]
    internal SceneObject _hackingToolObject = null!;

    /// <summary>On the tool.</summary>
    [Serialized]
    internal DrillDisplay _hackTimer = null!;

    /// <summary>Says that there is something to hack; gone once that has begun.</summary>
    [Serialized]
    internal SceneObject _hackIndicator = null!;

    [Serialized]
    internal SceneObject _initialComputerDisplay = null!;

    [Serialized]
    internal SceneObject _hackActiveDisplay = null!;

    [AutoGet]
    internal MachineVoice _voice = null!;

    [Inject(Optional = true)]
    private Locator<IPlayerAlerts>? _alertsLocator;

    protected override void Awake() => ShowTool(false);

    protected override void Render()
    {
        if (IsBegun && !IsToolTaken)
        {
            var left = Math.Max(0, HackTimeRemaining);
            _hackTimer.Show((int)left, left / TotalHackTimeAfterModifiers);
        }
    }

    private void OnStarted()
    {
        _hackIndicator.IsActive = false;
        ShowTool(!IsToolTaken);
        if (!IsFinished)
        {
            _voice.Play("HackStart", thenLoop: "HackLoop");
        }
    }

    private void OnIsFinishedChanged()
    {
        // Who joins late hears nothing of what is long over.
        if (-HackTimeRemaining < _endSeconds)
        {
            _voice.Play("HackEnd");
            if (_alertsLocator?.TryGetInstance(out var alerts) == true)
            {
                alerts.CreateHackDoneAlert(_hackDoneText);
            }
        }
        else
        {
            _voice.Stop();
        }
    }

    private void OnToolTaken() => ShowTool(!IsToolTaken);

    private void ShowTool(bool isThere)
    {
        (_hackingToolObject.IsActive, _hackActiveDisplay.IsActive) = (isThere, isThere);
        _initialComputerDisplay.IsActive = !isThere;
    }
}
