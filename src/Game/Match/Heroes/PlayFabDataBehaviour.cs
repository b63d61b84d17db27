using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Whose hero this is: a player's account, name and level, or a bot's.</summary>
public sealed partial class PlayFabDataBehaviour
    : NetworkBehaviour,
        IProvideModelOutput<PlayFabDataBehaviour.Model>,
        ITransitionFromHumanToAi
{
    /// <summary>Of a longer name the others in a match see only so much.</summary>
    public const int LongestDisplayName = 16;

    private const string Bot = "Bot";

    private readonly Model _model = new();

    [AutoGet]
    internal Loadout? _loadout;

    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [Inject]
    private PlayFabProfileFacade _profileFacade = null!;

    [Inject]
    private CharacterCatalogue _characterCatalogue = null!;

    [Inject]
    private ScoreboardFacade _scoreboardFacade = null!;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    [Inject]
    private Locator<IPlayerAlerts> _alertsLocator = null!;

    private bool _waitingOnLoadoutInitialization;
    private bool _scoreboardIsDirty;

    /// <summary>The player's title account; empty for a bot.</summary>
    [Networked(nameof(OnEntityIdChanged), Capacity = 16)]
    public partial string EntityId { get; set; }

    [Networked(nameof(OnDisplayNameChanged), Capacity = LongestDisplayName)]
    public partial string DisplayName { get; set; }

    [Networked(nameof(OnLevelChanged))]
    public partial int Level { get; set; }

    /// <summary>The player's master account, which only the authority knows.</summary>
    public string PlayFabId { get; set; } = "";

    public bool IsRealPlayer => EntityId.Length > 0;

    public CommonEntityKey EntityKey => new TitlePlayerAccountId(EntityId).ToEntityKey();

    private MatchMode.State MatchState =>
        _matchModeLocator.TryGetInstance(out var matchMode) && matchMode.HasValidObject()
            ? matchMode.CurrentState
            : MatchMode.State.WaitingToLaunch;

    public Model GetModel() => _model;

    public void TransitionFromHumanToAi() => CreatePlayerLeftAlertRPC(DisplayName);

    [Rpc]
    public partial void CreatePlayerLeftAlertRPC(string displayName);

    [Rpc]
    public partial void CreatePlayerJoinedAlertRPC(string displayName);

    protected override void Spawned()
    {
        (PlayFabId, _scoreboardIsDirty, _waitingOnLoadoutInitialization) = ("", true, false);
        (_model.DisplayName.Value, _model.Level.Value, _model.IsRealPlayer.Value) = (DisplayName, Level, IsRealPlayer);
        UpdateDisplayNameAsync().Forget();
    }

    // Where no bot takes the seat, a hero goes with his player.
    protected override void Despawned()
    {
        if (_model.IsRealPlayer.Value && Runner.IsRunning)
        {
            OnCreatePlayerLeftAlertRPC(_model.DisplayName.Value ?? "");
        }
    }

    protected override void Render()
    {
        if (_waitingOnLoadoutInitialization && _loadout?.GetModel().CharacterShortId.Value.IsValid == true)
        {
            DisplayName = GetBotName();
        }

        if (!_scoreboardIsDirty || !_teamOwner.TeamAssigned)
        {
            return;
        }

        if (IsRealPlayer)
        {
            _scoreboardFacade.SetPlayer(_teamOwner.Team, Object.Id, EntityKey);
        }
        else
        {
            _scoreboardFacade.SetBot(_teamOwner.Team, Object.Id, DisplayName);
        }

        _scoreboardIsDirty = false;
    }

    private void OnEntityIdChanged(string previous)
    {
        _model.IsRealPlayer.Value = IsRealPlayer;

        // Whoever leaves once the match is decided is not replaced.
        if (HasStateAuthority && MatchState <= MatchMode.State.InProgress && IsRealPlayer != previous.Length > 0)
        {
            RunTransitions();
        }

        UpdateDisplayNameAsync().Forget();
        _scoreboardIsDirty = true;
    }

    private void OnDisplayNameChanged() => (_model.DisplayName.Value, _scoreboardIsDirty) = (DisplayName, true);

    private void OnLevelChanged() => _model.Level.Value = Level;

    private void RunTransitions()
    {
        if (IsRealPlayer)
        {
            SceneObject.GetAll<ITransitionFromAiToHuman>().ForEach(each => each.TransitionFromAiToHuman());
        }
        else
        {
            SceneObject.GetAll<ITransitionFromHumanToAi>().ForEach(each => each.TransitionFromHumanToAi());
        }
    }

    private async Task UpdateDisplayNameAsync()
    {
        if (!HasStateAuthority)
        {
            return;
        }

        if (!IsRealPlayer)
        {
            (DisplayName, Level) = (GetBotName(), 1);
            return;
        }

        _waitingOnLoadoutInitialization = false;
        var asked = EntityId;
        var profile = await _profileFacade.GetPlayFabProfileModel(new() { Id = asked, Type = EntityKey.Type });

        // Meanwhile the hero may have gone to somebody else.
        if (profile is not null && this.HasValidObject() && EntityId == asked)
        {
            (DisplayName, Level) = (profile.ClientDisplayName.Value, profile.ProfileData.Level.Value);
        }
    }

    private string GetBotName()
    {
        var character = _loadout?.GetModel().CharacterShortId.Value ?? default;
        _waitingOnLoadoutInitialization = !character.IsValid;
        return character.IsValid && _characterCatalogue.TryGetEntry(character, out _)
            ? Unlike(Runner.GetAllBehaviours(new List<PlayFabDataBehaviour>()), $"{Bot} {character.Value}")
            : Bot;
    }

    /// <summary>Eight contestants share four characters, and a namesake would seem to have killed himself.</summary>
    private string Unlike(List<PlayFabDataBehaviour> others, string name)
    {
        var (unique, number) = (name, 1);
        while (others.Exists(other => other != this && other.DisplayName == unique))
        {
            unique = $"{name} {++number}";
        }

        return unique;
    }

    private void OnCreatePlayerLeftAlertRPC(string displayName)
    {
        if (displayName.Length > 0)
        {
            Alerts()?.CreatePlayerLeftAlert(Shorten(displayName));
        }
    }

    private void OnCreatePlayerJoinedAlertRPC(string displayName) =>
        Alerts()?.CreatePlayerJoinedAlert(Shorten(displayName));

    /// <summary>A host could send a page of text.</summary>
    private static string Shorten(string displayName) =>
        displayName[..Math.Min(displayName.Length, LongestDisplayName)];

    private IPlayerAlerts? Alerts() =>
        MatchState == MatchMode.State.InProgress && _alertsLocator.TryGetInstance(out var alerts) ? alerts : null;
}
