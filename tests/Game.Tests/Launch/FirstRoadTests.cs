using System.Runtime.CompilerServices;
using Engine.Device;
using Game.Tests.App;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.Launch;

public sealed class FirstRoadTests
{
    [Fact]
    public void A_new_player_goes_into_the_tutorial_and_from_it_to_the_menus_where_his_next_start_begins()
    {
        using var services = new TestServices();
        using var folder = new TemporaryFolder();
        var device = new TestGameOptions
        {
            Services = services,
            DataFolder = folder.Path,
            PlaysTutorial = true,
        };
        using (var game = new TestGame(device))
        {
            var match = FallInTutorial(game);

            var menus = game.AwaitMainMenu();
            var summary = menus.Resolve<MainMenusInput>().MatchSummaryModel.ShouldNotBeNull();
            summary.LocalPlayerMatchOutcome.ShouldBe(MatchOutcome.Defeat);
            game.Answer("Defeat", "Continue");
            game.AwaitText("Play");
            game.Until(() =>
            {
                GC.Collect();
                return !match.IsAlive;
            });
            var player = menus.Resolve<GlobalModel>().LocalPlayerProfileModel.Value!.Entity.Id!;
            game.Until(() => services.LastEventOf(player, "PlayerMatchEnded") is not null);
            game.Application.Window.RequestClose();
            game.AwaitExit();
        }

        using var second = new TestGame(device);
        second.AwaitMainMenu();
    }

    [Fact]
    public void Whoever_starts_with_a_contract_that_he_has_not_unlocked_is_told_so_and_comes_to_the_menus()
    {
        using var game = new TestGame(
            new()
            {
                Prepare = application =>
                    application.Facility<FirstMatch>().Choose = global =>
                        global.Resolve<QuickMatch>().Find("GiltStreetHeist", isOnline: false),
            }
        );

        game.Until(() =>
            game.Screen.ShownTexts.Exists(text => text.StartsWith("Nobody in your crew has unlocked this contract"))
        );
        game.Answer("The match did not start", "OK");

        game.AwaitMainMenu();
        game.Frames.TakeErrors().ShouldNotBeEmpty();
    }

    /// <summary>Reads no further than the verdict. What it returns dies once the match's memory has been given back.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference FallInTutorial(TestGame game)
    {
        var match = game.AwaitState<IGlobalStateLauncher<MatchOutput>>();
        var hero = game.Await(
            match.Resolve<Locator<LocalPlayerComponents>>().ToTask(TestContext.Current.CancellationToken)
        ).SceneObject;
        var mode = game.Await(match.Resolve<Locator<MatchMode>>().ToTask(TestContext.Current.CancellationToken));
        game.Until(() => mode.MatchStatePermitsMovement);
        match.Resolve<LoadingPresenterManager>().IsSplashShown.ShouldBeFalse();

        game.Until(() =>
        {
            hero.Require<DamageReceiver>().TakeFallDamage(5000, default, default);
            return mode.CurrentState > MatchMode.State.InProgress;
        });
        game.AwaitCalm("Continue");
        game.Screen.Click("Continue");
        return new(match);
    }
}
