using Engine.Reactive;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>The root of the client's state. Loading fills its models in place; none of them is ever replaced.</summary>
public sealed class GlobalModel(
    LoadoutPresetsModel loadoutPresetsModel,
    SettingsModel settingsModel,
    ControllerMapModel controllerMapModel,
    ViewedItemsState viewedItemsState,
    PlayerCurrencyModel playerCurrencyModel,
    TutorialMilestoneState tutorialMilestoneState,
    LazyResolver lazyResolver
)
{
    public const string SafeOpeningNode = "SafeOpen";

    /// <summary>Null until the signed-in player's profile has been loaded.</summary>
    public ReactiveProperty<PlayerProfileModel?> LocalPlayerProfileModel { get; } = new();
    public LoadoutPresetsModel LoadoutPresetsModel => loadoutPresetsModel;
    public SettingsModel SettingsModel => settingsModel;
    public ControllerMapModel ControllerMapModel => controllerMapModel;
    public ViewedItemsState ViewedItemsState => viewedItemsState;
    public PlayerCurrencyModel PlayerCurrencyModel => playerCurrencyModel;
    public TutorialMilestoneState TutorialMilestoneState => tutorialMilestoneState;

    public ReactiveProperty<MatchmakingQueueCatalogue.Entry?> ViewedMatchmakingQueue { get; } = new();
    public ReactiveProperty<Difficulty> ViewedMatchmakingDifficulty { get; } = new(Difficulty.Easy);
    public ReactiveProperty<RewardModel?> ViewedRewardEntry { get; } = new();

    /// <summary>The safes that wait for their opening sequence.</summary>
    public Queue<SafeToOpen> SafesToOpen { get; } = [];
    public bool ShowAllAttachments { get; set; }
    public bool ShowAllCharacters { get; set; }

    /// <summary>One that waits already, perhaps since before a match, is opened once.</summary>
    public void EnqueueSafeToOpen(string itemInstanceId, bool skipsDrill = false)
    {
        if (SafesToOpen.All(safe => safe.ItemInstanceId != itemInstanceId))
        {
            SafesToOpen.Enqueue(new(itemInstanceId, skipsDrill));
        }
    }

    /// <summary>If safes are waiting, goes to their screen. Without menus they wait for the player to be home again.</summary>
    public void RunSafeOpening()
    {
        if (SafesToOpen.Count > 0 && lazyResolver.TryResolve<MainMenusLauncher, UiGraphRoot>(out var menus))
        {
            menus.SafeGoToNode(SafeOpeningNode);
        }
    }
}

/// <summary>A safe that is to be opened; one that skips its drill is paid for as it opens.</summary>
public readonly record struct SafeToOpen(string ItemInstanceId, bool SkipsDrill);
