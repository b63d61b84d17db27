using Engine.Injection;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Loads what belongs to the player who has signed in: his items, his saves and his profile.</summary>
public sealed class LoadPlayer(
    OwedPay owedPay,
    OpenContract openContract,
    OngoingMatch ongoingMatch,
    PlayFabInventoryFacade inventory,
    LocalPlayerProfileFacade profiles,
    PlayFabEntityObjectsFacade saves,
    LoadoutValidator loadouts,
    GlobalModel globalModel,
    TutorialMilestoneFacade tutorialMilestones,
    PlayFabNewsFacade news,
    SimpleAnalyticsFacade analytics,
    PushSettingsOnChanged pushSettings,
    PartyFacade party,
    VersionAsset versionAsset,
    Scope scope
)
{
    private const string SignUpFlag = "SignUpAnalyticsEvent";

    public async Task LoadInventory(TaskProgress progress)
    {
        await owedPay.Settle();
        await progress.AddDependency("LOAD_INVENTORY", inventory.Load);
        if (!ongoingMatch.IsKnown)
        {
            // The match ended with the player's own game.
            await openContract.TakeBack();
            openContract.Close();
        }

        await progress.AddDependency("INIT_INVENTORY_REQUIREMENTS", inventory.CheckInventoryRequirements);
    }

    public Task LoadProfile(TaskProgress progress, AuthenticationOutput login) =>
        progress.Wrap("LOAD_PLAYER_PROFILE", profiles.LoadLocalPlayerProfileData(login));

    public async Task LoadSaves(TaskProgress progress, AuthenticationOutput login)
    {
        await progress.Wrap("LOAD_PLAYER_DATA", saves.PopulateGlobalEntityObjectModels(login.Entity.Convert()));
        saves.PushAllGlobalEntityObjectModels();
        pushSettings.StartTracking();
        WriteSimpleAnalyticsEvents(login);
        await progress.Wrap("LOAD_NEWS", news.UpdateNewsModelAsync());

        analytics.WriteBreadcrumbEvent("CHECK_GRAPHICS_SETTING");

        // Made only now: it applies the settings at once, and until here they were all zero.
        await scope.Resolve<GraphicsSetter>().CheckGraphicsSetting(login.NewlyCreated);
    }

    /// <summary>Once all of it has been loaded.</summary>
    public async Task Introduce(AuthenticationOutput login)
    {
        loadouts.ClientValidate(globalModel.LoadoutPresetsModel);
        saves.PushGlobalEntityObjectModels(globalModel.LoadoutPresetsModel);
        if (login.NewlyCreated)
        {
            NoteFirstGear();
        }

        var profile = globalModel.LocalPlayerProfileModel.Value!;
        await UpdateProfileVersion(profile);
        party.InitializeLocalPlayer(profile);
    }

    private void WriteSimpleAnalyticsEvents(AuthenticationOutput login)
    {
        if (!globalModel.ViewedItemsState.IsViewed(SignUpFlag))
        {
            analytics.WriteSignUp(login.PlayFabId);
            globalModel.ViewedItemsState.SetViewed(SignUpFlag);
        }
    }

    /// <summary>What everybody begins with is no news. The first safe is.</summary>
    private void NoteFirstGear()
    {
        foreach (var item in inventory.AllInstances)
        {
            if (!item.IsLocked.Value && item.Config is not SafeInventoryConfig)
            {
                globalModel.ViewedItemsState.SetViewed(item.NotificationPipPath);
            }
        }
    }

    private async Task UpdateProfileVersion(PlayerProfileModel profile)
    {
        var version = profile.ProfileData.CurrentVersion;
        tutorialMilestones.MigrateTutorialMilestones(version.Value);
        if (version.Value != versionAsset.AlphaNumericVersion)
        {
            version.Value = versionAsset.AlphaNumericVersion;
            await profiles.SaveProfileData(profile);
        }
    }
}
