/*
 * Holds one player's profile as values that can be observed. The constructor fixes the ids and
 * wires ClientDisplayName and OnlineStatus to their sources; the profile's content comes later,
 * through Update. Update reads the stored JSON into the one ProfileData object, so subscriptions
 * to its values stay valid, and ToSetDataCommands turns that object back into JSON for saving.
 * Online status is combined from the chat, a count of subscriptions and the leaderboard.
 */
using System.Reactive;
using System.Reactive.Linq;
using Backend.ProfilesModels;
using Engine;
using Engine.Reactive;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>A player as this client shows them. There is one for each player, so a change shows in every list.</summary>
public sealed class PlayerProfileModel : IComparable<PlayerProfileModel>, IHaveSortObservable
{
    /// <summary>
    /// Counted from the last accepted Update: a profile received at 12:00:00 is no longer valid at
    /// 12:03:00.
    /// </summary>
    public const int CacheExpirySeconds = 180;

    private readonly ILogger _logger;
    private readonly JsonSerializer _jsonSerializer;
    /// <summary>
    /// Null until the chat has reported something. From then on its word outweighs the other two
    /// sources.
    /// </summary>
    private readonly ReactiveProperty<OnlineStatus?> _chatOnlineStatus = new();
    private readonly ReactiveProperty<bool> _leaderboardOnlineStatus = new();
    /// <summary>
    /// A count rather than a flag, so that several subscriptions can overlap; each increment needs
    /// its own decrement.
    /// </summary>
    private readonly ReactiveProperty<int> _subscriptionOnlineStatus = new();
    /// <summary>
    /// The minimum date makes a new model count as expired until an Update succeeds.
    /// </summary>
    private DateTime _cacheExpiryTime = DateTime.MinValue;

    public PlayerProfileModel(
        ILogger logger,
        JsonSerializer jsonSerializer,
        ICensorText? profanityFilter,
        EntityProfileBody profile,
        SettingsModel settings
    )
    {
        (_logger, _jsonSerializer) = (logger, jsonSerializer);
        Entity = new CommonEntityKey(profile.Entity?.Id, profile.Entity?.Type);
        TitlePlayerAccountId = profile.GetTitlePlayerAccountId();
        MasterPlayerAccountId = profile.GetMasterPlayerAccountId();
        // Follows both the name and the setting, so switching the filter changes names already on
        // show. Without a filter the name passes unchanged.
        ClientDisplayName = settings
            .GeneralSettings.ProfanityFilterEnabled.Value.CombineLatest(
                ProfileData.Name.Select(name => name ?? ""),
                (isFiltered, name) => isFiltered ? profanityFilter?.CensorText(name) ?? name : name
            )
            .ToReadOnlyReactiveProperty();
        OnlineStatus = _chatOnlineStatus
            .CombineLatest(_subscriptionOnlineStatus, _leaderboardOnlineStatus, Combine)
            .ToReadOnlyReactiveProperty();
    }

    public CommonEntityKey Entity { get; }
    public TitlePlayerAccountId TitlePlayerAccountId { get; }
    public MasterPlayerAccountId MasterPlayerAccountId { get; }
    public ProfileData ProfileData { get; } = new("", 0, null);

    /// <summary>The name, censored if this device's player wants it so.</summary>
    public IReadOnlyReactiveProperty<string> ClientDisplayName { get; }
    public IReadOnlyReactiveProperty<OnlineStatus> OnlineStatus { get; }

    /// <summary>The stored text, if the last update could not read it.</summary>
    internal string? DamagedText { get; private set; }

    public bool IsCacheValid() => Application.Current.Clock.UtcNow < _cacheExpiryTime;

    public bool HasDisplayName() => !string.IsNullOrWhiteSpace(ProfileData.Name.Value);

    public void Update(EntityProfileBody profile)
    {
        // Returns before the expiry time is moved, so a profile without objects does not become
        // fresh and the next lookup may ask again.
        if (profile.Objects is null)
        {
            _logger.LogWarning("Received EntityProfileBody with no Objects");
            return;
        }

        // Objects without this entry, or with empty text in it, leave the data as it was but still
        // count as a fresh answer.
        if (profile.Objects.GetValueOrDefault(nameof(ProfileData))?.EscapedDataObject is { Length: > 0 } json)
        {
            Read(json, profile.DisplayName);
        }

        _cacheExpiryTime = Application.Current.Clock.UtcNow.AddSeconds(CacheExpirySeconds);
    }

    public void UpdateChatOnlineStatus(OnlineStatus status) => _chatOnlineStatus.Value = status;

    public void UpdateLeaderboardOnlineStatus(bool online) => _leaderboardOnlineStatus.Value = online;

    public void IncrementSubscriptionOnlineStatus() => _subscriptionOnlineStatus.Value++;

    public void DecrementSubscriptionOnlineStatus() => _subscriptionOnlineStatus.Value--;

    /// <summary>
    /// Stored under the same name that Update looks up, so the two must change together.
    /// </summary>
    public List<SetDataCommand> ToSetDataCommands() =>
        [new(nameof(ProfileData), _jsonSerializer.SerializeToString(ProfileData))];

    /// <summary>Orders players by their status in the chat, then by name.</summary>
    public int CompareTo(PlayerProfileModel? other) =>
        Nullable.Compare(_chatOnlineStatus.Value, other?._chatOnlineStatus.Value) is not 0 and var order
            ? order
            : string.CompareOrdinal(ClientDisplayName.Value, other?.ClientDisplayName.Value);

    /// <summary>
    /// The values are thrown away: a listener only learns that the name or the status has changed
    /// and that the list may need sorting.
    /// </summary>
    public IObservable<Unit> GetSortRequiredObservable() =>
        ClientDisplayName.CombineLatest(OnlineStatus, (_, _) => Unit.Default);

    /// <summary>
    /// A chat status of offline wins even over two subscriptions. Without a chat status, one
    /// subscription or a leaderboard sighting gives Unknown, and neither gives Offline. The prefix
    /// is needed because the bare name means the property here.
    /// </summary>
    private static OnlineStatus Combine(OnlineStatus? chat, int subscriptions, bool wasSeenLately) =>
        chat ?? (subscriptions > 0 || wasSeenLately ? Social.OnlineStatus.Unknown : Social.OnlineStatus.Offline);

    /// <summary>Players write their own profiles, and one that is nonsense must not take a whole list of friends with it.</summary>
    private void Read(string json, string? accountName)
    {
        try
        {
            // A trial run whose result is dropped: text that breaks halfway throws here, before it
            // can leave ProfileData half filled.
            _jsonSerializer.DeserializeFromString<ProfileData>(json);
        }
        catch (Exception exception) when (exception is JsonException or ArgumentException)
        {
            _logger.LogWithPayload(
                LogLevel.Error,
                json,
                $"Exception caught while deserializing entity object data: {nameof(ProfileData)}",
                exception
            );
            DamagedText = json;
            // The account's own name stands in, so the player is not shown without one; the other
            // values keep what they held.
            ProfileData.Name.Value = accountName ?? "";
            return;
        }

        DamagedText = null;
        // Fills the existing object instead of making a new one, because ClientDisplayName is
        // subscribed to its Name.
        _jsonSerializer.PopulateFromString(json, ProfileData);
    }
}
