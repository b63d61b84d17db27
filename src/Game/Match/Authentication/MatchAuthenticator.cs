using System.Reactive.Disposables;
using Backend;
using Backend.AuthenticationModels;
using Engine.Async;
using Engine.Injection;
using Engine.Net;
using MessagePack;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Where every player proves who he is before he is given a hero. This file is the player's side.</summary>
public sealed partial class MatchAuthenticator : NetworkBehaviour
{
    private readonly CompositeDisposable _subscriptions = [];

    [Inject]
    private AuthFacade _authFacade = null!;

    [Inject]
    private MatchInput _matchInput = null!;

    [Inject]
    private MatchInputFactory _matchInputFactory = null!;

    [Inject]
    private Locator<MatchConfig> _matchConfigLocator = null!;

    [Inject]
    private VersionAsset _versionAsset = null!;

    [Inject]
    private NetSessionCallbackDispatcher _dispatcher = null!;

    [Inject]
    private Locator<MatchAuthenticator> _locator = null!;

    [Inject]
    private Locator<MatchInstanceData> _matchInstanceDataLocator = null!;

    [Inject]
    private SimpleAnalyticsFacade _simpleAnalyticsFacade = null!;

    [Inject]
    private ILogger _logger = null!;

    private TaskCompletionSource? _authenticateTaskCompletionSource;

    private string Audience => _matchInput.RoomName ?? nameof(GameMode.Single);

    /// <summary>Ends when the local player has been let in and has a hero.</summary>
    /// <exception cref="MatchAuthenticationException">He has been refused.</exception>
    public async Task Authenticate(CancellationToken cancellation)
    {
        var answer = _authenticateTaskCompletionSource = new();
        _logger.LogInformation("MatchAuthenticator.Authenticate()");
        var payload = await CreatePayload().WaitAsync(cancellation);
        switch (_matchInput.GameMode)
        {
            case GameMode.Single or GameMode.Host:
                AuthenticatePayload(payload, Runner.LocalPlayer).Forget();
                break;
            case GameMode.Client:
                SendPayloadToServer(payload);
                break;
            default:
                throw new ArgumentOutOfRangeException(
                    nameof(GameMode),
                    _matchInput.GameMode,
                    "There is no local player."
                );
        }

        await answer.Task.WaitAsync(cancellation);
        _logger.LogInformation("MatchAuthenticator.Authenticate() - Successful!");
    }

    protected override void Spawned()
    {
        _logger.LogInformation("Authenticator received: {0}", Object.Id);
        if (HasStateAuthority)
        {
            WatchTheDoor();
        }

        _locator.SetInstance(this);
    }

    protected override void Despawned()
    {
        _subscriptions.Clear();
        _visits.Keys.ToList().ForEach(OnPlayerLeft);
    }

    private async Task<Payload> CreatePayload()
    {
        var login = await _authFacade.EnsureAuthenticated(passive: true);
        var proof = await _authFacade.WrapAPICall<GetProofTokenRequest, GetProofTokenResponse>(
            PlayFabAuthenticationAPI.GetProofToken,
            new() { Audience = Audience }
        );
        return new(login.Entity.Id, proof.ProofToken, _versionAsset.FullVersionString);
    }

    private void SendPayloadToServer(Payload payload)
    {
        var bytes = MessagePackSerializer.Serialize(payload, MessagePackOptions.SafeOptions);
        _logger.LogInformation("Sending Authentication payload of size: {0}", bytes.Length);
        Runner.SendReliableDataToServer(bytes);
    }

    [Rpc(To = RpcTarget.Player)]
    private partial void AuthenticationSuccessRPC(PlayerRef player, MatchInstanceData matchInstanceData);

    private void OnAuthenticationSuccessRPC(PlayerRef player, MatchInstanceData matchInstanceData)
    {
        _logger.LogInformation("AuthenticationSuccessRPC");
        if (!HasStateAuthority && !IsAsAgreed(matchInstanceData.Difficulty))
        {
            _authenticateTaskCompletionSource?.TrySetException(
                new MatchAuthenticationException("The host plays another contract than was agreed on")
            );
            return;
        }

        if (!_matchInstanceDataLocator.TryGetInstance(out _))
        {
            _matchInstanceDataLocator.SetInstance(matchInstanceData);
            _simpleAnalyticsFacade.WriteSpendVirtualCurrency();
        }

        _authenticateTaskCompletionSource?.TrySetResult();
    }

    /// <summary>The host's game is another player's program, and could set up what nobody here has chosen.</summary>
    private bool IsAsAgreed(Difficulty difficulty) =>
        _matchInput.GetMatchResult is not { } match
        || (
            difficulty == _matchInputFactory.GetDifficulty(match)
            && _matchConfigLocator.TryGetInstance(out var config)
            && _matchInput.MatchmakingQueueEntry.PossibleMatchConfigIds.Contains(config.Id)
        );

    [Rpc(To = RpcTarget.Player)]
    private partial void AuthenticationFailedRPC(PlayerRef player, string reason);

    private void OnAuthenticationFailedRPC(PlayerRef player, string reason)
    {
        _logger.LogInformation("AuthenticationFailedRPC");
        _authenticateTaskCompletionSource?.TrySetException(new MatchAuthenticationException(reason));
    }
}
