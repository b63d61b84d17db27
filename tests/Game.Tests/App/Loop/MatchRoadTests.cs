using System.Runtime.CompilerServices;
using Engine.Audio;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Progression;
using RadazUvodarIderezi.Shared.Utils;

namespace Game.Tests.App;

/// <summary>The loop with a match that does what the test says.</summary>
public sealed class MatchRoadTests : IDisposable
{
    private readonly ScriptedMatch _match = new();
    private readonly TestGame _game = new();

    public MatchRoadTests() => _game.Application.Content.Load<MatchScope>("Match/Scope").Value._installers.Add(_match);

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("Played", null)]
    [InlineData("Left", null)]
    [InlineData("Disconnected", "Connection lost")]
    [InlineData("NotLaunched", "The match did not start")]
    [InlineData("BrokenOff", "The match broke off")]
    public void However_a_match_ends_the_player_is_back_in_new_menus(string end, string? popup)
    {
        var summary = end == "Played" ? new MatchSummaryModel() : null;
        _match.Loading =
            end == "NotLaunched" ? Task.FromException(new LaunchMatchException(new IOException())) : Task.CompletedTask;
        _match.Playing = end switch
        {
            "Left" => Task.FromException<MatchOutput>(new QuitMatchException()),
            "Disconnected" => Task.FromException<MatchOutput>(new DisconnectedException()),
            "BrokenOff" => Task.FromException<MatchOutput>(new CompleteMatchException(new IOException())),
            _ => Task.FromResult(new MatchOutput(summary)),
        };

        var (input, menus) = Launch();
        if (popup is not null)
        {
            _game.Answer(popup, "OK");
        }

        _game.AwaitMainMenu().Resolve<MainMenusInput>().MatchSummaryModel.ShouldBe(summary);
        if (summary is not null)
        {
            _game.Answer("Defeat", "Continue");
        }

        _game.AwaitText("Play");
        (_match.Input, _match.Disposals).ShouldBe((input, 1));
        _game.Until(() => !_match.Memory!.IsAlive);
        _game.Until(() =>
        {
            GC.Collect();
            return !menus.IsAlive;
        });
        _game.Frames.TakeErrors().Any().ShouldBe(popup is not null);
    }

    [Fact]
    public void On_the_way_back_a_bar_is_in_sight_until_the_result_is_and_nothing_between_them()
    {
        _match.Playing = Task.FromResult(new MatchOutput(new MatchSummaryModel()));

        Launch();
        _game.Until(() => _match.Disposals == 1);

        _game.Until(() =>
        {
            var shown = _game.Screen.ShownTexts;
            var isLoading = shown.Contains("Vornak");
            if (isLoading)
            {
                shown.ShouldContain(text => text.EndsWith('%'));
            }

            return !isLoading;
        });
        _game.Screen.ShownTexts.ShouldContain("Defeat");
        _game.Screen.ShownTexts.ShouldNotContain("Play");
    }

    [Fact]
    public void What_a_match_has_paid_is_seen_although_the_services_do_not_tell_of_it_at_once()
    {
        using var backend = new Middleman();
        using var game = backend.Start();
        game.Application.Content.Load<MatchScope>("Match/Scope").Value._installers.Add(_match);
        var menus = game.AwaitMainMenu();
        var model = menus.Resolve<GlobalModel>();
        var cash = model.PlayerCurrencyModel.GetBalance(CurrencyCode.CA);
        var before = cash.Value;
        var end = new TaskCompletionSource<MatchOutput>();
        _match.Playing = end.Task;
        menus
            .Resolve<MainMenusLauncher>()
            .LaunchMatch(game.Await(menus.Resolve<QuickMatch>().Alone("MarketrowHeist", Difficulty.Easy)));
        game.AwaitState<IGlobalStateLauncher<MatchOutput>>();

        backend.Services.Grant(model.LocalPlayerProfileModel.Value!.Entity.Id!, [("CA", 6000)]);
        (backend.Spoils, backend.With) = ("GetUserInventory", (500, ""));
        end.SetResult(new(new()));
        game.Answer("Defeat", "Continue");
        game.AwaitText("Play");
        backend.HasSpoilt.ShouldBeTrue();
        backend.Relent();

        game.Until(() => cash.Value == before + 6000);
        game.Frames.TakeErrors();
    }

    [Fact]
    public void A_heist_with_its_guards_and_its_level_leaves_the_memory()
    {
        using var game = new TestGame();
        var match = WatchGuards(game);
        game.AwaitMainMenu();
        game.Until(() =>
        {
            GC.Collect();
            return !match.IsAlive;
        });
    }

    [Fact]
    public void A_failure_that_is_not_the_matchs_own_goes_to_the_recovery()
    {
        _match.Playing = Task.FromException<MatchOutput>(new IOException());

        Launch();

        _game.Answer("Something went wrong", "Quit");
        _game.AwaitExit().ShouldBe(ExitCode.CaughtException);
        _game.Frames.TakeErrors().ShouldNotBeEmpty();
    }

    [Fact]
    public void A_new_player_plays_the_tutorial_first_and_reaches_the_menus_even_if_it_fails()
    {
        using var game = new TestGame(new() { PlaysTutorial = true });
        game.Application.Content.Load<MatchScope>("Match/Scope").Value._installers.Add(_match);
        var end = new TaskCompletionSource<MatchOutput>();
        _match.Playing = end.Task;

        game.AwaitState<IGlobalStateLauncher<MatchOutput>>();
        game.Frames.Pass(2);
        (_match.Input!.GameMode, _match.Input.DifficultyOverride).ShouldBe((GameMode.Single, Difficulty.Tutorial));
        game.Screen.ShownTexts.ShouldNotContain("Vornak", "nothing covers the match");
        end.SetException(new IOException());

        game.AwaitMainMenu();
        game.Frames.TakeErrors().ShouldHaveSingleItem().ShouldContain("Caught exception during tutorial");
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference WatchGuards(TestGame game)
    {
        var menus = game.AwaitMainMenu();
        var heist = game.Await(menus.Resolve<QuickMatch>().Alone("MarketrowHeist", Difficulty.Easy));
        menus.Resolve<MainMenusLauncher>().LaunchMatch(heist);
        var match = game.AwaitState<IGlobalStateLauncher<MatchOutput>>();
        var mode = game.Await(match.Resolve<Locator<MatchMode>>().ToTask(TestContext.Current.CancellationToken));
        game.Until(() => mode.MatchStatePermitsMovement);
        game.Frames.Pass(10);
        mode.ForceExitMatch(new QuitMatchException());
        return new(match);
    }

    /// <summary>Leaves the menus; what it returns of them dies once their memory has been given back.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private (MatchInput Input, WeakReference Menus) Launch()
    {
        var menus = _game.AwaitMainMenu();
        var input = _game.Await(
            menus.Resolve<MatchInputFactory>().GetSinglePlayerMatchInput(new(), "Tutorial", Difficulty.Easy)
        );
        var sounds = menus.Resolve<GlobalAudioSource>();
        sounds.PlayMenuSFX(AudioClip.Mono("Fanfare", new float[60 * 100], sampleRate: 100));
        menus.Resolve<MainMenusLauncher>().LaunchMatch(input);
        _game.Until(() => menus.IsDisposed);
        sounds._audioSourceMenuSFX!.IsPlaying.ShouldBeFalse("the menus fall silent when they are left");
        return (input, new(menus));
    }

    private sealed class ScriptedMatch : ScopeInstaller, IGlobalStateLauncher<MatchOutput>
    {
        public Task Loading { get; set; } = Task.CompletedTask;
        public Task<MatchOutput> Playing { get; set; } = null!;
        public MatchInput? Input { get; private set; }

        /// <summary>Dies once the match's memory has been given back.</summary>
        public WeakReference? Memory { get; private set; }
        public int Disposals { get; private set; }

        public override void Install(ScopeBuilder builder, Transform scopeTransform) =>
            builder.RegisterInstance<IGlobalStateLauncher<MatchOutput>>(this);

        public override void OnBuild(Scope resolver, Transform scopeTransform) =>
            (Input, Memory) = (resolver.Resolve<MatchInput>(), new(resolver));

        public Task LoadAsync(TaskProgress taskProgress) => Loading;

        public Task<MatchOutput> AwaitCompletionAsync() => Playing;

        public Task DisposeAsync(TaskProgress taskProgress) => Task.FromResult(++Disposals);
    }
}
