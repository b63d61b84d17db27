using System.Reactive.Subjects;
using Engine.Async;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

// From the last moment of play to the output that the launcher takes to the menus.
public sealed partial class MatchMode
{
    // It remembers its end: a match can be over before a slow peer has finished launching.
    private readonly AsyncSubject<MatchOutput> _matchEnded = new();
    private readonly List<IMatchOutputCalculatedHandler> _matchOutputCalculatedHandlers = [];
    private float _matchStartTime;
    private float _matchEndTime;
    private Task? _settlement;
    private Task? _serverEnd;
    private bool _hasHostSeenResults;

    /// <summary>Emits once, when this peer's player has been paid and may leave. Fails if the match is cut short.</summary>
    public IObservable<MatchOutput> MatchEnded => _matchEnded;

    /// <summary>What the match hands to the menus; empty until the results are shown.</summary>
    public MatchOutput MatchOutput { get; private set; }

    public bool MatchOutputCalculated => MatchOutput.MatchSummaryModel?.MatchResults.TeamToEntityKeyLookup.Count > 0;

    /// <summary>Seconds of play that this peer has seen, once it is over.</summary>
    internal float Duration => _matchEndTime - _matchStartTime;

    public void AddMatchOutputCalculatedHandler(IMatchOutputCalculatedHandler handler) =>
        _matchOutputCalculatedHandlers.Add(handler);

    public void RemoveMatchOutputCalculatedHandler(IMatchOutputCalculatedHandler handler) =>
        _matchOutputCalculatedHandlers.Remove(handler);

    /// <summary>Fails <see cref="MatchEnded"/>, unless the match is decided: a host who goes then takes no result along.</summary>
    public void ForceExitMatch(Exception exception)
    {
        if (_settlement is null)
        {
            _matchEnded.OnError(exception);
        }
        else
        {
            HandOver(_settlement).Forget();
        }
    }

    /// <summary>Leaves the results, as soon as this peer's player has been paid. A host waits while guests look at theirs.</summary>
    public void ClientEndMatchAsync()
    {
        // A single player's session may be paused, and would never get to the next state.
        if (HasStateAuthority && !Runner.IsSinglePlayer)
        {
            // The menu from which he leaves would stop the match for good as soon as the last guest has gone.
            Runner.IsPaused = false;
            _hasHostSeenResults = true;
        }
        else if (_settlement is { } settlement)
        {
            HandOver(HasStateAuthority ? EndOnServer(settlement) : settlement).Forget();
        }
    }

    private bool HaveAllSeenResults() =>
        Now > CurrentStateStartTime + _matchEndResultsScreenDurationSeconds
        || (_hasHostSeenResults && !HasGuests(Runner));

    private static bool HasGuests(NetworkRunner runner) => runner.ActivePlayers.ContainsAnyExcept(runner.LocalPlayer);

    private void FollowEnd(State state)
    {
        if (_summariser is not { } summariser)
        {
            return;
        }

        // A client on a bad line may never see the state in which the results are shown.
        _settlement ??= SettleAsync(summariser);
        if (state == State.Ending && HasStateAuthority)
        {
            HandOver(EndOnServer(_settlement)).Forget();
        }
        else if (state == State.Ended && !HasStateAuthority)
        {
            ClientEndMatchAsync();
        }
    }

    /// <summary>Works out this peer's results, shows them, and has its player paid.</summary>
    private async Task SettleAsync(MatchSummariser summariser)
    {
        _matchEndTime = Now;

        // A kill in the last tick reaches the scores by changes that may be announced after this one.
        await Frame.End(_scope.Ending);
        MatchOutput = await summariser.GetMatchOutput(this);
        try
        {
            // Before the payment, since side jobs count the end of the match too.
            _matchOutputCalculatedHandlers.ToList().ForEach(handler => handler.OnMatchOutputCalculated(MatchOutput));
        }
        finally
        {
            await summariser.Pay(MatchOutput);
        }
    }

    /// <summary>Once, though a single player may be past the results when their time is up.</summary>
    private Task EndOnServer(Task settlement) => _serverEnd ??= ServerEndMatchAsync(settlement);

    private async Task ServerEndMatchAsync(Task settlement)
    {
        await settlement;
        if (!this.HasValidObject())
        {
            return;
        }

        SendMatchEndAnalytics();
        SetCurrentState(State.Ended);

        // The others have yet to hear of it, and leave when they have.
        var (runner, limit) = (Runner, Now + ServerEndDelaySeconds);
        await Frame.Until(
            () => !runner.IsRunning || runner.SimulationTime > limit || !HasGuests(runner),
            _scope.Ending
        );
    }

    private void SendMatchEndAnalytics()
    {
        _analyticsFacade?.WriteTitleEventAsync(
            "MatchEnded",
            "Duration",
            Now,
            "EndCondition",
            _endConditionName,
            "MatchResults",
            MatchOutput.MatchSummaryModel?.MatchResults
        );
        foreach (var player in Runner.GetAllBehaviours(new List<PlayFabDataBehaviour>()))
        {
            if (player.IsRealPlayer && player.SceneObject.Get<AnalyticsPayloadSource>() is { } source)
            {
                var payload = source.GetPayload();
                payload.SetAdditionalPayload(
                    new PlayerMatchEndPayload(player.SceneObject.Get<CharacterModelRoot>()?.CharacterModel)
                );
                _analyticsFacade?.WritePlayerEventAsync(player.PlayFabId, "PlayerMatchEnded", "Payload", payload);
            }
        }
    }

    private async Task HandOver(Task ending)
    {
        try
        {
            await ending;
            _matchEnded.OnNext(MatchOutput);
            _matchEnded.OnCompleted();
        }
        catch (Exception exception)
        {
            _matchEnded.OnError(exception);
        }
    }
}
