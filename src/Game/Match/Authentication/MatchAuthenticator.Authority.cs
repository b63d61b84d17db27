using System.Diagnostics.CodeAnalysis;
using Backend;
using Backend.ClientModels;
using Engine.Async;
using Engine.Injection;
using Engine.Net;
using MessagePack;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.Match;

public sealed partial class MatchAuthenticator
{
    private const int LongestReason = 300;

    // A guest loads the level before he can answer, and so has as long as his launch has.
    private static readonly TimeSpan JoinLimit = TimeSpan.FromSeconds(MatchLauncher.TimeoutSeconds);
    private static readonly TimeSpan TimeToHearTheReason = TimeSpan.FromSeconds(5);

    // A message of nine bytes can claim to unpack to any size, and the room is made before that is found out.
    private static readonly MessagePackSerializerOptions PayloadOptions = MessagePackOptions.SafeOptions.WithSecurity(
        MessagePackOptions.SafeOptions.Security.WithMaximumDecompressedSize(16 * 1024)
    );

    private readonly Dictionary<PlayerRef, Visit> _visits = [];
    private readonly Dictionary<CommonEntityKey, GetUserInventoryResult> _userInventoryLookup = [];

    [Inject]
    private HeroCharacterManager _heroCharacterManager = null!;

    [Inject]
    private Scope _scope = null!;

    /// <summary>What a player owned when he was let in.</summary>
    public bool TryGetUserInventoryResult(
        EntityKey entityKey,
        [NotNullWhen(true)] out GetUserInventoryResult? inventory
    ) => _userInventoryLookup.TryGetValue(entityKey.Convert(), out inventory);

    private void WatchTheDoor()
    {
        _subscriptions.Add(_dispatcher.PlayerJoined.Subscribe(OnPlayerJoined));
        _subscriptions.Add(_dispatcher.PlayerLeft.Subscribe(OnPlayerLeft));
        _subscriptions.Add(_dispatcher.ReliableDataReceived.Subscribe(OnReliableDataReceived));

        // Most have come while the level was loading.
        foreach (var player in Runner.ActivePlayers)
        {
            OnPlayerJoined(player);
        }
    }

    private void OnPlayerJoined(PlayerRef player)
    {
        var visit = _visits[player] = new();
        if (player != Runner.LocalPlayer)
        {
            EnforceJoinLimit(player, visit).Forget();
        }
    }

    private void OnPlayerLeft(PlayerRef player)
    {
        if (_visits.Remove(player, out var visit))
        {
            visit.Stay.Cancel();
        }
    }

    private void OnReliableDataReceived(NetSessionCallbackDispatcher.ReliableDataReceivedArgs message)
    {
        if (!_visits.TryGetValue(message.Player, out var visit) || visit is { HasAsked: true, HasSentNonsense: true })
        {
            return;
        }

        if (TryRead(message.Data.AsMemory(), out var payload))
        {
            AuthenticatePayload(payload, message.Player).Forget();
        }
        else if (!visit.HasSentNonsense)
        {
            visit.HasSentNonsense = true;
            _logger.LogDebug(
                "{0} has sent {1} bytes that are no join payload; they are dropped. Further ones are not logged",
                message.Player,
                message.Data.Count
            );
        }
    }

    private static bool TryRead(ReadOnlyMemory<byte> data, out Payload payload)
    {
        try
        {
            payload = MessagePackSerializer.Deserialize<Payload>(data, PayloadOptions);
            return payload.IsPlausible;
        }
        catch (MessagePackSerializationException)
        {
            payload = default;
            return false;
        }
    }

    private async Task EnforceJoinLimit(PlayerRef player, Visit visit)
    {
        await Frame.DelayUnscaled(JoinLimit, visit.Stay.Token);
        if (visit is { EntityId: null, IsRefused: false })
        {
            _logger.LogError("Failed to authenticate player after {0}s. Disconnecting!", MatchLauncher.TimeoutSeconds);
            await DisconnectPlayer(player, visit, "Timeout");
        }
    }

    private async Task AuthenticatePayload(Payload payload, PlayerRef player)
    {
        if (!_visits.TryGetValue(player, out var visit) || visit.IsRefused)
        {
            return;
        }

        _logger.LogInformation("AuthenticatePayload: {0}, {1}", player, payload);
        var stay = visit.Stay.Token;
        try
        {
            if (visit.HasAsked)
            {
                throw new MatchAuthenticationException("Player has already sent a payload");
            }

            visit.HasAsked = true;
            var entityKey = await Identify(payload).WaitAsync(stay);
            if (!visit.IsRefused)
            {
                await ValidateAndConfigurePlayerCharacter(player, visit, entityKey);
                AuthenticationSuccessRPC(player, await _matchInstanceDataLocator.ToTask(stay));
            }
        }
        catch (Exception exception) when (!stay.IsCancellationRequested && !_scope.Ending.IsCancellationRequested)
        {
            _logger.LogError(exception, "Caught exception while authenticating player. Disconnecting...");
            await DisconnectPlayer(player, visit, exception.Message);
        }
    }

    private async Task<EntityKey> Identify(Payload payload)
    {
        if (payload.FullVersionString != _versionAsset.FullVersionString)
        {
            throw new VersionMismatchException(_versionAsset.FullVersionString, payload.FullVersionString ?? "");
        }

        var owner = await _authFacade.WrapAPICall<
            Backend.AuthenticationModels.ValidateEntityTokenRequest,
            Backend.AuthenticationModels.ValidateEntityTokenResponse
        >(
            PlayFabAuthenticationAPI.ValidateEntityToken,
            new() { EntityToken = payload.EntityToken, Audience = Audience }
        );
        var claimed = new TitlePlayerAccountId(payload.EntityId).ToEntityKey();
        if (owner.Entity?.Convert() != claimed)
        {
            throw new MatchAuthenticationException("The token is not this player's");
        }

        if ((await _authFacade.EnsureAuthenticated(passive: true)).Entity.Convert() == claimed)
        {
            _userInventoryLookup[claimed] = await _authFacade.WrapAPICall<
                GetUserInventoryRequest,
                GetUserInventoryResult
            >(PlayFabClientAPI.GetUserInventory, new());
            _logger.LogInformation("Retrieved inventory for commonEntityKey: {0}", claimed);
        }
        else
        {
            _userInventoryLookup[claimed] = new() { Inventory = owner.Inventory ?? [] };
        }

        return new() { Id = claimed.Id, Type = claimed.Type };
    }

    private Task ValidateAndConfigurePlayerCharacter(PlayerRef player, Visit visit, EntityKey entityKey)
    {
        _logger.LogInformation("ValidateAndConfigurePlayerCharacter: {0}, {1}", player, entityKey.Id);
        if (_matchInput.GetMatchResult is not null && _matchInput.FindMember(entityKey.Id) is null)
        {
            throw new MatchAuthenticationException("Player is not a member of the current matchmaking ticket");
        }

        // From a second machine. Results and scores are kept by account, so it cannot have two heroes.
        if (_visits.Values.Any(other => other.EntityId == entityKey.Id))
        {
            throw new MatchAuthenticationException("Player is already in the match");
        }

        visit.EntityId = entityKey.Id;
        return _heroCharacterManager.OnAuthenticatedPlayerJoined(player, entityKey, visit.Stay.Token);
    }

    private async Task DisconnectPlayer(PlayerRef player, Visit visit, string reason)
    {
        visit.IsRefused = true;
        AuthenticationFailedRPC(player, reason[..Math.Min(reason.Length, LongestReason)]);
        await Frame.DelayUnscaled(TimeToHearTheReason, visit.Stay.Token);
        Runner.Disconnect(player);
    }

    /// <summary>One stay of a player. He returns under the same ref, and nothing that was begun for the last stay may reach the next.</summary>
    private sealed class Visit
    {
        public CancellationTokenSource Stay { get; } = new();
        public bool HasAsked { get; set; }
        public bool HasSentNonsense { get; set; }
        public bool IsRefused { get; set; }

        /// <summary>The player's title account, once he is accepted.</summary>
        public string? EntityId { get; set; }
    }
}
