using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Reactive;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>The police's answer to a heist.</summary>
public sealed partial class PhaseManager : NetworkBehaviour
{
    [AutoGet]
    internal GlobalHeistAlertness? _globalHeistAlertness;

    [Inject]
    private Locator<MatchConfig> _matchConfigLocator = null!;

    [Inject]
    private ILogger _logger = null!;

    /// <summary>Whether the assaults have begun.</summary>
    [Networked]
    public partial bool LoudModeStarted { get; internal set; }

    protected override void Start() => InitializeAsync().Forget();

    private async Task InitializeAsync()
    {
        if ((await _matchConfigLocator.ToTask(DestroyToken)).StartInLoudMode)
        {
            StartLoudMode();
        }

        _globalHeistAlertness?.GetModel().LoudMode.Subscribe(OnLoudModeChanged).AddTo(this);
    }

    private void OnLoudModeChanged(bool loudMode)
    {
        if (loudMode && !LoudModeStarted)
        {
            StartLoudMode();
        }
    }

    private void StartLoudMode()
    {
        _logger.LogInformation("PhaseManager: Starting loud mode!");
        LoudModeStarted = true;
    }
}
