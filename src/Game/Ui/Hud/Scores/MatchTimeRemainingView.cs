/*
 * Polls the match timer while the match is in progress or shows its results, provided the timer
 * has a limit above zero. Show drops a reading equal to the last one, so the text is written and
 * the colour flashed once per change of the whole second or of overtime, and not once per frame.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>The clock of a match that has a limit. It flashes with each of the last seconds.</summary>
public sealed class MatchTimeRemainingView : MatchWidget
{
    [Serialized]
    internal SceneObject _clock = null!;

    [Serialized]
    internal Text _timeText = null!;

    [Serialized]
    internal SceneObject _overtime = null!;

    [Serialized]
    internal int _timeRemainingToStartFlashingWarning = 30;

    [Serialized]
    internal int _timeRemainingToStartFlashingAlert = 10;

    [Serialized]
    internal Color _warningColor;

    [Serialized]
    internal Color _alertColor;

    private MatchTimer? _matchTimer;
    private MatchTimer.SimulationOutput? _shown;

    /// <summary>
    /// Minutes are not padded and do not roll over into hours: 65 gives 1:05 and 3600 gives 60:00.
    /// </summary>
    public static string GetTimeStringFromSeconds(int seconds) => $"{seconds / 60}:{seconds % 60:00}";

    internal void Show(MatchTimer.SimulationOutput time)
    {
        // Clamped before the comparison, so that readings below zero count as the same 0 and do
        // not flash the text again.
        var (seconds, isOvertime) = (Math.Max(0, time.TimeRemainingInSeconds), time.OvertimeActivated);
        if (_shown == new MatchTimer.SimulationOutput(seconds, isOvertime))
        {
            return;
        }

        (_shown, _clock.IsActive, _overtime.IsActive) = (new(seconds, isOvertime), true, isOvertime);
        _timeText.Value = GetTimeStringFromSeconds(seconds);
        UpdateColor(seconds, isOvertime);
    }

    protected override void OnLocated(MatchMode mode, Scope match) => _matchTimer = mode.SceneObject.Get<MatchTimer>();

    protected override void Update()
    {
        if (
            Mode is { CurrentState: MatchMode.State.InProgress or MatchMode.State.DisplayingResults }
            && _matchTimer is { MatchTimeInSeconds: > 0 }
        )
        {
            Show(_matchTimer.GetSimulationOutput());
        }
    }

    private void UpdateColor(int seconds, bool isOvertime)
    {
        // The alert is tested first, since its seconds lie within the warning's range too. With
        // the default limits, 30 to 11 flash in the warning colour and 10 to 0 in the alert
        // colour; overtime takes the alert colour whatever the seconds.
        if (isOvertime || seconds <= _timeRemainingToStartFlashingAlert)
        {
            Flash(_alertColor);
        }
        else if (seconds <= _timeRemainingToStartFlashingWarning)
        {
            Flash(_warningColor);
        }
    }

    private void Flash(Color color)
    {
        _timeText.RenderedColor = color;
        _timeText.CrossFadeColor(Color.White, 1, isUnscaled: false);
    }
}
