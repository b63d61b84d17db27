using Engine.Injection;
using Engine.Input;
using Engine.Net;
using Engine.Ui;
using Game.Tests.App;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;

namespace Game.Tests.Screens;

public sealed class OfferRoadTests
{
    [Fact]
    public void Coming_home_the_player_is_told_of_the_season_and_of_each_offer_once_and_of_one_thing_in_three_days()
    {
        using var services = new TestServices { Now = BackendData.Season.Opens.AddDays(30) };
        using var game = new TestGame(new() { Services = services });
        var menus = game.AwaitMainMenu();
        var time = menus.Resolve<PlayFabTimeFacade>();
        var login = game.Await(menus.Resolve<AuthFacade>().EnsureAuthenticated());
        game.Frames.Pass(3);
        Earn(game, menus, ("XP", 5000));
        game.Screen.Press(Key.Alpha5);
        game.AwaitText("Next level");
        game.Until(() => game.Application.Views.Find("MainMenu")!.IsHidden);
        game.Screen.Press(Key.Alpha1);
        game.AwaitText("Other contract");
        game.Until(() => menus.Resolve<GlobalModel>().LocalPlayerProfileModel.Value!.ProfileData.Level.Value > 5);

        // What he has earned comes first.
        ExpectNothing();
        game.Screen.Click("Claim");
        game.AwaitText("Earned");
        game.Frames.Pass(1);
        game.Screen.Press(Key.Escape);
        game.AwaitCalm("Other contract");

        // He could pay the winter's set now, but not the kit.
        game.Services.Inside(
            menus.Resolve<GlobalModel>().LocalPlayerProfileModel.Value!.Entity.Id!,
            call =>
            {
                call.Player.Balances.Add("GO", 1000);
                call.Player.Balances.Add("CA", 100 - call.Player.Balances["CA"]);
                return 0;
            }
        );
        game.Await(menus.Resolve<PlayFabInventoryFacade>().RefreshInventory());

        // Nor may it cover the way back to a crew that waits for him.
        var match = menus.Resolve<OngoingMatch>();
        match.Enter(
            new(
                GameMode.Client,
                new() { Id = login.Entity.Id, Type = login.Entity.Type },
                roomName: null,
                playFabRegion: null,
                new() { MatchId = "A match" },
                isPeerToPeer: true,
                new() { MatchmakingQueueName = "OrionDeathMatch" },
                difficultyOverride: null,
                randomSeedOverride: null
            )
        );
        ExpectNothing();
        match.Leave();

        foreach (var title in new[] { "The season is open", "First frost", "Welcome kit" })
        {
            ComeHome();
            game.Frames.Pass(1.5f);
            game.Screen.ShownTexts.ShouldNotContain(title);
            game.AwaitText(title);

            // This click was meant for what the popup covers.
            game.Frames.Pass(0.4f);
            game.Screen.Click("Not now");
            game.Frames.Pass(0.5f);
            game.Answer(title, "Not now");
            ExpectNothing();

            // The links of an upload under way would run out.
            game.Await(menus.Resolve<PlayFabEntityObjectsFacade>().PushNow());
            services.Now += TimeSpan.FromDays(3.1);
            time.ForceRefreshServerTime();
            game.Until(() => time.CurrentTime.Value >= services.Now);
        }

        ExpectNothing();

        void ExpectNothing()
        {
            ComeHome();
            game.Frames.Pass(4);
            game.Screen.ShownTexts.ShouldNotContain("Not now");
        }

        void ComeHome() =>
            MainMenuPopupPresenter.ShowPopupWhenMainMenuReady(menus.Resolve<UiGraphRoot>().GetUIView("MainMenu"));
    }

    [Fact]
    public void Whoever_is_short_of_gold_for_a_level_is_offered_a_pack_and_then_has_both()
    {
        using var game = new TestGame();
        var menus = game.AwaitMainMenu();
        var season = menus
            .Resolve<ProgressionTrackFacade>()
            .GetProgressionTrack(InventoryConfigConstants.TesselPassProgressionTrackId);
        game.Screen.Press(Key.Alpha5);
        game.AwaitText("Next level");
        game.Frames.Pass(0.6f);
        game.Screen.Click("Next level");
        game.Answer("Buy this?", "Buy");
        game.Answer("Not quite enough", "100 gold");
        game.Answer("This costs nothing", "Take it");
        game.Until(() => season.ProgressionState.Value.Level == 1);
        var price = season.Config.GetCostInGoldToSkip(season.Config.Levels[0].XpThreshold);
        menus.Resolve<GlobalModel>().PlayerCurrencyModel.GetBalance(CurrencyCode.GO).Value.ShouldBe(100 - price);
        game.Until(() => !game.Screen.ShownTexts.Contains("Buy this?"));
    }

    private static void Earn(TestGame game, Scope menus, params (string Id, int Count)[] items)
    {
        game.Services.Grant(menus.Resolve<GlobalModel>().LocalPlayerProfileModel.Value!.Entity.Id!, items);
        game.Await(menus.Resolve<PlayFabInventoryFacade>().RefreshInventory());
    }
}
