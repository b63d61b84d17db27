/*
 * Follows a player's earnings through a whole running game: match pay, levels, rewards, safes and
 * side jobs. Each test starts its own TestGame, waits for the main menu and resolves models from
 * the menu scope. What the player owns is changed on the services' side, so the client models
 * learn of it only through a refresh or reload of the inventory. The tests then steer by keys and
 * button labels and compare the models with the shown texts. A wait stands between most steps,
 * because screens and claims need frames to finish.
 */
using Engine.Device;
using Engine.Injection;
using Engine.Input;
using Engine.Ui;
using Game.Tests.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Utils;

namespace Game.Tests.Screens;

public sealed class RewardRoadTests
{
    [Fact]
    public void What_a_match_pays_becomes_levels_rewards_and_the_gear_of_a_drilled_safe()
    {
        using var game = new TestGame();
        var menus = game.AwaitMainMenu();
        var (model, inventory) = (menus.Resolve<GlobalModel>(), menus.Resolve<PlayFabInventoryFacade>());
        var reputation = menus.Resolve<ProgressionTrackFacade>().Primary;
        var cash = model.PlayerCurrencyModel.GetBalance(CurrencyCode.CA);
        // Copies the number out now, because the balance object goes on changing as the match and
        // the rewards pay in.
        var before = cash.Value;
        var pips = menus.Resolve<NotificationPipsFacade>();
        var (newGear, newSafes) = (pips.GetNotificationPip("Inventory"), pips.GetNotificationPip("Safe"));
        newGear.Unviewed.Value.ShouldBe(0);

        var season = menus
            .Resolve<ProgressionTrackFacade>()
            .GetProgressionTrack(InventoryConfigConstants.TesselPassProgressionTrackId);
        pips.GetNotificationPip(season).Unviewed.Value.ShouldBe(0);
        // Grants exactly the points that the first pass level asks for, which makes one reward
        // claimable. The pip is read only after Play, whose final refresh brings the grant to the
        // client: 0 before, 1 after.
        game.Services.Grant(
            model.LocalPlayerProfileModel.Value!.Entity.Id!,
            ("CP", BackendData.Tracks.Pass.Levels[0].XpThreshold)
        );
        game.Await(Play(menus.Resolve<AuthFacade>(), inventory));
        pips.GetNotificationPip(season).Unviewed.Value.ShouldBe(1);
        // Goes to the loadout and back to the first tab, where the earnings are announced. The
        // main menu must really be hidden in between, or the second press could come before the
        // tab has changed.
        game.Screen.Press(Key.Alpha2);
        game.AwaitText("Four sets");
        game.Until(() => game.Application.Views.Find("MainMenu")!.IsHidden);
        game.Screen.Press(Key.Alpha1);
        game.AwaitCalm("You have earned something");
        var level = reputation.ProgressionState.Value.Level;
        level.ShouldBeGreaterThan(0);
        game.Screen.Click("Claim");
        // The claim runs on over several frames, so both of its effects are awaited. The balance
        // is measured against the one from before the match, so the match's own 6000 counts
        // towards it too.
        game.Until(() => !reputation.GetUnclaimedRewards().Any() && cash.Value > before);
        game.Until(() => game.Application.Views.Find("MainMenu")!.IsHidden);
        game.AwaitText("Other contract");
        // Five presses, 0.1 seconds apart, must start nothing on the page that is now in front:
        // neither "Stop" nor the reward's page may show up afterwards.
        for (var press = 0; press < 5; press++)
        {
            // Meant for the reward's page, which has gone by itself.
            game.Screen.Press(Key.Return);
            game.Frames.Pass(0.1f);
        }

        game.Screen.ShownTexts.ShouldNotContain("Stop");
        game.Screen.ShownTexts.ShouldNotContain("You have earned something");

        game.Screen.Press(Key.Alpha3);
        game.AwaitCalm("Drill");
        game.Screen.Click("Drill");
        game.AwaitText("Other contract");
        var window = game.Application.Window;
        // Moves the services' clock by 3 minutes 40 seconds. The rest of the drilling passes in
        // the game's own frames, so that its end comes while the test is watching.
        game.Services.Pass(TimeSpan.FromMinutes(4) - TimeSpan.FromSeconds(20));
        // The client keeps its own idea of the server's time, so it has to fetch it anew after the
        // jump. Without this the wait for the notice would start from the old time.
        menus.Resolve<PlayFabTimeFacade>().ForceRefreshServerTime();
        game.Await(menus.Resolve<PlayFabTimeFacade>().GetCurrentTime());
        game.Frames.Pass(2);
        // The notice is awaited while the window is out of focus, and has to be gone as soon as
        // the focus is back.
        window.HasFocus = false;
        game.Until(() => window.Notice == "Drilled: West End safe, Easy. Come and open it.");
        window.HasFocus = true;
        window.Notice.ShouldBeNull();

        // The game's frames have run ahead of the services' clock.
        game.Services.Pass(TimeSpan.FromMinutes(1));
        game.Screen.Press(Key.Alpha3);
        game.AwaitCalm("Open");
        game.Screen.Click("Open");
        game.AwaitText("Next");
        // The number of pages before "Done" is not fixed here, so Return is pressed again at each
        // check until the last one shows.
        game.Until(() =>
        {
            game.Screen.Press(Key.Return);
            return game.Screen.ShownTexts.Contains("Done");
        });

        var safes = menus.Resolve<SafeCatalogue>();
        safes.HasInstance(new ShortId("PvE_WestEnd_Easy")).ShouldBeFalse();
        // The expected count is worked out from the safes now owned whose pip path has not been
        // viewed, so it holds whatever safes the rewards have brought.
        newSafes.Unviewed.Value.ShouldBe(
            safes.AllInstances.Count(safe => !model.ViewedItemsState.IsViewed(safe.NotificationPipPath))
        );
        // Takes cash, progress and copies as the client has them after all the claiming and
        // opening, then loads the inventory anew. Equal values show that the client's own
        // bookkeeping agrees with what the services hold.
        var shown = (cash.Value, reputation.ProgressionState.Value, Copies(menus));
        game.Await(inventory.LoadInventory());
        (cash.Value, reputation.ProgressionState.Value, Copies(menus)).ShouldBe(shown);

        var viewed = model.LoadoutPresetsModel.ViewedInventoryInstance;
        // Emptied first, so that the wait below can be met only by what the button itself sets.
        viewed.Value = null!;
        game.Screen.Click("To the loadout");
        // Which gear the safe gave is not fixed here, so the screen to expect is looked up from
        // the find's own config.
        game.Until(() =>
            viewed.Value is { } find
            && game.Application.Views.Find(GearDoors.ScreenOf(find.Config)!) is { IsHidden: false }
        );
        game.Application.Window.RequestClose();
        game.AwaitExit();
    }

    [Fact]
    public void Each_reward_stays_in_sight_until_the_player_goes_on_and_who_goes_back_has_them_all()
    {
        using var game = new TestGame();
        var menus = game.AwaitMainMenu();

        // Whoever comes home with so much would be told of the season first.
        game.Frames.Pass(3);
        // Enough experience for more than one reward, which the test needs: the page after Return
        // has to differ from the first.
        game.Services.Grant(menus.Resolve<GlobalModel>().LocalPlayerProfileModel.Value!.Entity.Id!, [("XP", 5000)]);
        game.Await(menus.Resolve<PlayFabInventoryFacade>().RefreshInventory());
        game.Screen.Press(Key.Alpha2);
        game.AwaitCalm("Four sets");
        game.Screen.Press(Key.Alpha1);
        game.AwaitCalm("Claim");

        game.Screen.Click("Claim");
        game.AwaitText("Earned");
        game.Frames.Pass(1);
        // A copy of the first page's texts. They must be the same after three more seconds, and
        // different once Return has been pressed.
        var first = game.Screen.ShownTexts.ToList();
        game.Frames.Pass(3);
        game.Screen.ShownTexts.ShouldBe(first);

        game.Screen.Press(Key.Return);
        game.Frames.Pass(1);
        game.Screen.ShownTexts.ShouldContain("Earned");
        game.Screen.ShownTexts.ShouldNotBe(first);

        game.Screen.Press(Key.Escape);
        game.Until(() => !game.Screen.ShownTexts.Contains("Earned"));
        // One more second gives a late page the chance to appear. The same Escape must bring up
        // neither the next reward nor the question about quitting.
        game.Frames.Pass(1);
        game.Screen.ShownTexts.ShouldNotContain("Earned");
        game.Screen.ShownTexts.ShouldNotContain("Call it a night?");
        // Leaving early costs nothing: the rewards whose pages were skipped are claimed as well.
        menus.Resolve<ProgressionTrackFacade>().Primary.GetUnclaimedRewards().ShouldBeEmpty();
    }

    [Fact]
    public void Side_jobs_are_new_until_their_list_has_been_looked_at_and_those_that_are_gone_count_no_more()
    {
        using var game = new TestGame();
        var menus = game.AwaitMainMenu();
        var news = menus.Resolve<NotificationPipsFacade>().GetNotificationPip("SideJobs").Unviewed;
        var jobs = menus.Resolve<SideJobCatalogue>().AllInstances;
        game.AwaitText("Play");
        (jobs.Count, news.Value).ShouldBe((8, 8));
        var way = menus.Resolve<NotificationPipsFacade>().GetNotificationPip("Pass").Unviewed;
        // The pip of the pass takes in that of the side jobs, so it shows the same 8 and falls to
        // 0 together with it.
        way.Value.ShouldBe(8);

        Look();
        (news.Value, way.Value).ShouldBe((0, 0));

        // A copy, because the catalogue's own list changes when the jobs are replaced.
        var known = jobs.ToList();
        var account = menus.Resolve<GlobalModel>().LocalPlayerProfileModel.Value!.Entity.Id!;
        // Removes the eight known jobs on the services' side. The refresh then brings eight
        // others, and the count must be 8 again: not 0, as if they had been seen, and not 16, as
        // if the old ones still counted.
        game.Services.Inside(
            account,
            call => known.ConvertAll(job => call.Player.Items.Remove(job.ItemInstance.ItemInstanceId!))
        );
        game.Await(menus.Resolve<PlayFabInventoryFacade>().RefreshInventory());
        game.Until(() => jobs.Count == 8);
        game.Frames.Pass(1);
        news.Value.ShouldBe(8);
        Look();
        news.Value.ShouldBe(0);

        // Opens the list of side jobs, leaves it in sight for a second so that it counts as looked
        // at, and returns to the first tab.
        void Look()
        {
            game.Screen.Click("Pass");
            game.AwaitCalm("Side jobs");
            game.Screen.Click("Side jobs");
            game.Frames.Pass(1);
            game.Screen.Press(Key.Alpha1);
            game.AwaitCalm("Play");
        }
    }

    /// <summary>The calls that a match makes for its player, at its start and at its end.</summary>
    private static async Task Play(AuthFacade backend, PlayFabInventoryFacade inventory)
    {
        // The contract is begun before its pay is granted, and the refresh comes last because the
        // callers read the client models right afterwards.
        await inventory.BeginContract(new() { MatchId = "first", QueueName = "MarketrowHeist" });
        await backend.WrapCloudScript<GrantItemsRequest, GrantItemsResult>(
            CloudFunctionNames.GrantInventoryItems,
            new() { Entries = [new("CA", 6000), new("XP", 450), new("PvE_WestEnd_Easy", 1)] }
        );
        await inventory.RefreshInventory();
    }

    /// <summary>
    /// Adds up the remaining uses over all registered catalogues, so a stack of three counts as 3
    /// and a used-up copy changes the sum.
    /// </summary>
    private static int Copies(Scope menus) =>
        menus
            .Resolve<IReadOnlyList<IRequirePlayFabInventoryData>>()
            .SelectMany(catalogue => catalogue.GetInventoryInstances())
            .Sum(item => item.RemainingUses.Value);
}
