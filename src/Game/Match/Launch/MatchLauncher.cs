/*
 * Takes a match through its whole life on this peer. LoadAsync comes first: it marks the launcher
 * as running, tells the chat, the analytics and the crash payloads about the match, and runs the
 * launch steps. AwaitCompletionAsync needs the match mode which that launch has brought, and turns
 * the match's end into an output or an exception. DisposeAsync takes back what LoadAsync has set
 * and shuts the session down, also after a failed launch. What a peer does depends on the two
 * flags drawn from the game mode.
 */
using System.Reactive.Disposables;
using System.Reactive.Threading.Tasks;
using Engine.Async;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Social;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Turns the scope's <see cref="MatchInput"/> into a running match, waits for its end, and takes it down.</summary>
public sealed partial class MatchLauncher : Component, IGlobalStateLauncher<MatchOutput>
{
    private const int PixelLights = 0;

    /// <summary>
    /// Holds the subscription to quality changes. Both DisposeAsync and OnDestroy dispose it, which
    /// is harmless, since a second Dispose does nothing.
    /// </summary>
    private readonly CompositeDisposable _compositeDisposable = [];

    [Inject]
    private MatchInput _matchInput = null!;

    [Inject]
    private Scope _scope = null!;

    [Inject]
    private NetworkRunner _runner = null!;

    [Inject]
    private MatchSession _session = null!;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    [Inject]
    private GraphicsSetter _graphicsSetter = null!;

    [Inject]
    private GlobalPayloads _globalPayloads = null!;

    [Inject]
    private AnalyticsFacade _analyticsFacade = null!;

    [Inject]
    private ChatFacade _chatFacade = null!;

    [Inject]
    private PartyFacade _partyFacade = null!;

    [Inject]
    private OngoingMatch _ongoingMatch = null!;

    [Inject]
    private ILogger _logger = null!;

    /// <summary>
    /// Set by LoadAsync and cleared only at the end of DisposeAsync. A failed launch leaves it set,
    /// so the launcher must be disposed before it can load again.
    /// </summary>
    private bool _running;

    /// <summary>What the session's news mean for a match.</summary>
    public enum Status
    {
        Connected = 0,
        Disconnected = 1,
    }

    /// <summary>
    /// This and HasLocalPlayer are asked separately throughout and do not exclude each other: one
    /// peer may be the authority and play as well.
    /// </summary>
    private bool IsAuthority => _matchInput.GameMode.IsServerMode();

    private bool HasLocalPlayer => _matchInput.GameMode.IsClientMode();

    /// <exception cref="LaunchMatchException">A step has failed, or the launch has taken too long.</exception>
    public async Task LoadAsync(TaskProgress taskProgress)
    {
        if (_running)
        {
            throw new InvalidOperationException("MatchLauncher is already running - failing instantly");
        }

        _running = true;
        _logger.LogInformation("Launching match: {0}", _matchInput);
        _compositeDisposable.Add(_graphicsSetter.ReactToQualityLevelSettingChanges(PixelLights));
        _chatFacade.SetLocalPlayerOnlineStatus(OnlineStatus.InMatch);
        _ongoingMatch.Enter(_matchInput);
        // Null without matchmaking; the payloads then read "N/A" for the match id and an empty
        // text for the region.
        var match = _matchInput.GetMatchResult;
        _globalPayloads.Upsert(GlobalPayloads.MatchIdName, match?.MatchId?.ToUpperInvariant() ?? "N/A");
        _globalPayloads.Upsert(GlobalPayloads.MatchRegionName, match?.ServerDetails?.Region ?? "");
        _globalPayloads.Upsert(GlobalPayloads.GameModeName, _matchInput.GameMode.ToString());
        // DisposeAsync switches this off under the same condition, so the two must stay a pair.
        if (IsAuthority)
        {
            _analyticsFacade.EnableSendingTitleEvents();
        }

        // Not awaited: the launch does not wait for analytics.
        _analyticsFacade.WriteLocalPlayerEventAsync("LaunchingMatch", "GetMatchResult", match);
        try
        {
            await taskProgress.AddDependency("LAUNCH", LaunchInTime, LogLevel.Information);
        }
        catch when (!_scope.Ending.IsCancellationRequested)
        {
            // He may read for minutes why it has failed.
            TellParty();
            throw;
        }

        _analyticsFacade.WriteLocalPlayerEventAsync("FinishedLaunchingMatch");
        TellParty();
        taskProgress.ReportComplete();
    }

    /// <exception cref="CompleteMatchException">The match has broken off, other than by the player's leaving.</exception>
    public async Task<MatchOutput> AwaitCompletionAsync()
    {
        if (!_matchModeLocator.TryGetInstance(out var matchMode))
        {
            throw new NullReferenceException("Expected have a MatchMode at this point");
        }

        var ending = _scope.Ending;
        // Listened for before the status is, because OnStatus may force the match to end at once,
        // and that end must find a listener.
        var ended = matchMode.MatchEnded.ToTask(ending);
        // Runs beside the match; neither its delay nor its failure holds up the result.
        _missingPlayers.Announce(matchMode).Forget();
        using var status = _session.SubscribeToNetSessionCallbacks(OnStatus);
        // Catches a connection lost between the launch and the subscription above. The dispatcher
        // does not repeat old news, so without this the wait might not end.
        if (_runner.IsClient && !_runner.HasAnyConnection)
        {
            OnStatus(Status.Disconnected);
        }

        try
        {
            var output = await ended;
            // Only an end with a result comes here; a quit or a break-off leaves the ongoing match
            // as it was entered.
            _ongoingMatch.Leave();
            return output;
        }
        catch (QuitMatchException)
        {
            _contract.Close();
            // The null summary is how the caller sees that the player has left.
            return new(null);
        }
        catch (Exception exception)
        {
            if (!this.IsAlive() || !_runner.IsAlive() || ending.IsCancellationRequested)
            {
                // When the game closes, the session is torn from under the match, and that is no failure.
                throw new OperationCanceledException();
            }

            // Not awaited, unlike in the launch, so the caller hears of the failure without delay.
            _contract.Cancel().Forget();
            throw new CompleteMatchException(exception);
        }

        // Connected needs no answer here, as the match is already under way.
        void OnStatus(Status now)
        {
            if (now == Status.Disconnected)
            {
                matchMode.ForceExitMatch(new DisconnectedException());
            }
        }
    }

    public async Task DisposeAsync(TaskProgress taskProgress)
    {
        // Some of these are set only by an authority or late in the launch, so Remove is also
        // called for names that were never set.
        Array.ForEach(
            [
                GlobalPayloads.MatchIdName,
                GlobalPayloads.MatchRegionName,
                GlobalPayloads.GameModeName,
                GlobalPayloads.MatchConfigName,
                GlobalPayloads.RandomSeed,
                GlobalPayloads.LevelDifficulty,
            ],
            _globalPayloads.Remove
        );
        if (IsAuthority)
        {
            _analyticsFacade.DisableSendingTitleEvents();
        }

        _compositeDisposable.Dispose();
        // After a refused or lost session there may be nothing left to shut down.
        if (_runner.IsRunning)
        {
            await taskProgress.Wrap("SHUTDOWN_NETSESSION", _session.Shutdown(ShutdownReason.Ok, nameof(DisposeAsync)));
        }

        _running = false;
        taskProgress.ReportComplete();
    }

    /// <summary>Whoever is home before him sees that he is away, and not that he is ready for the next match.</summary>
    private void TellParty()
    {
        // A peer without a local player has no party to tell. It is called after success and
        // failure alike, so it must not rely on a running match.
        if (HasLocalPlayer)
        {
            _partyFacade.SetLocalPlayerIsAway(true);
            _partyFacade.SetLocalPlayerIsReady(false, "Match launched");
            _partyFacade.SetLocalPlayerMatchmakingTicketId(null);
        }
    }

    protected override void OnDestroy()
    {
        _compositeDisposable.Dispose();
        CpuProfilerUtils.StopProfiling();
    }
}
