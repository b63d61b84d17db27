using Engine.Device;
using Engine.Input;
using Engine.Net;
using Game.Tests.App;
using Game.Tests.Purchases;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Progression;

namespace Game.Tests.Launch;

public sealed class WaysOutTests
{
    private const string Config = "OrionDeathMatch";
    private const string NotStarted = "Partie nicht gestartet";
    private const string Disconnected = "Verbindung verloren";

    [Theory]
    [InlineData("Leaves", null, null)]
    [InlineData("HostLeaves", Disconnected, "DisconnectedException")]
    [InlineData("HostClosesWindow", Disconnected, "DisconnectedException")]
    [InlineData("HostVanishes", Disconnected, "DisconnectedException")]
    [InlineData("HostVanishesWhileLoading", NotStarted, "status change: Disconnected")]
    [InlineData("HostNeverComes", NotStarted, "GameNotFound")]
    [InlineData("OtherVersion", NotStarted, "RemoteVersion: ")]
    [InlineData("SessionFull", NotStarted, "GameIsFull")]
    [InlineData("NoHeroLeft", NotStarted, "status change: Disconnected")]
    [InlineData("OtherContract", NotStarted, "another contract")]
    [InlineData("LevelMissing", NotStarted, "ContentException")]
    [InlineData("TimesOut", NotStarted, "LaunchAsync timed out after 120s")]
    public void The_player_is_told_in_his_language_and_gets_menus_from_which_he_plays_again(
        string way,
        string? popup,
        string? cause
    )
    {
        using var match = TestMatch.Gather(Config, players: 2, new() { Language = "de", Line = new(Delay: 0.03) });
        var (host, guest) = (match.Host, match.Player(2));
        var mend = Spoil(way, match, host, guest);

        var isReady = guest.Global.Resolve<PartyModel>().LocalPlayer.Value!.PartyStatusModel.IsReady;
        if (popup == NotStarted)
        {
            isReady.Value = true;
            guest.BeginLaunch();
        }

        if (popup is not null)
        {
            match.Until(() => guest.Game.Screen.ShownTexts.Contains(popup));
            isReady.Value.ShouldBeFalse("friends wait for him in vain while he reads");
            guest.Application.Input.Mouse.IsLocked.ShouldBeFalse();
            guest.Do(() => Answer(guest, popup));
        }

        match.Until(() => guest.IsInMenus);

        isReady.Value.ShouldBeFalse();
        guest
            .Game.Frames.Log.Where(line => line.IsFailure)
            .Any(line => $"{line}".Contains(cause ?? ""))
            .ShouldBe(cause is not null, string.Join('\n', guest.Game.Frames.Log));
        guest.Game.Frames.TakeErrors();
        ShouldHaveLeftNothing(guest);
        if (way is "OtherVersion" or "NoHeroLeft")
        {
            host.Game.Frames.TakeErrors().ShouldContain(error => error.Contains("Caught exception while"));
        }

        mend?.Invoke();
        guest.Input = match.Await(guest.Do(() => guest.Global.Resolve<QuickMatch>().Find("Tutorial", isOnline: false)));
        match.Launch(guest);
    }

    [Fact]
    public void Who_opens_the_menu_before_the_match_has_begun_can_leave_it()
    {
        using var match = TestMatch.Gather(Config);
        var (player, screen) = (match.Host, match.Host.Game.Screen);
        player.BeginLaunch();
        match.Until(() => player.IsLaunched && player.Mode.CurrentState == MatchMode.State.Countdown);

        screen.Press(Key.Escape);
        match.Pass(0.6f);
        screen.Click("Leave match");
        match.Pass(0.6f);
        screen.ShownTexts.ShouldContain("Leave the match?");
        player.Mode.CurrentState.ShouldBe(MatchMode.State.Countdown);
        screen.Click("Leave match");
        match.Until(() => player.IsInMenus);
    }

    [Theory]
    [InlineData("AWAIT_NETWORK_TEMPLATES")]
    [InlineData("AWAIT_MATCH_AUTH")]
    [InlineData("SIGN_CONTRACT")]
    [InlineData(null)]
    public void Closing_the_window_after_any_step_ends_the_game_quietly_and_frees_the_port(string? step)
    {
        using var match = TestMatch.Gather(Config, options: new() { IsOnline = true });
        var (host, isDue) = (match.Host, false);
        host.Application.Facility<LoadTimes>().StepEnded += (ended, _) => isDue |= ended == step;
        host.BeginLaunch();
        match.Until(() => isDue || host.IsPlaying);

        host.Application.Window.RequestClose();

        match.Until(() => host.Application.ExitCode == (int)ExitCode.ManualQuit);
        host.Line.Listen(host.Address!.Port);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void Closing_the_window_between_the_backends_answers_refuses_nobody_and_fails_nothing(int answers)
    {
        using var match = TestMatch.Gather(Config, options: new() { IsOnline = true });
        var (host, isAtTheDoor) = (match.Host, false);
        host.Application.Facility<LoadTimes>().StepEnded += (step, _) => isAtTheDoor |= step == "AWAIT_MATCH_AUTH";
        host.BeginLaunch();
        match.Until(() => isAtTheDoor);
        for (var answer = 0; answer < answers; answer++)
        {
            SpinWait.SpinUntil(() => host.Application.Backend.PendingCalls == 0);
            match.Step();
        }

        host.Application.Window.RequestClose();

        match.Until(() => host.Application.ExitCode == (int)ExitCode.ManualQuit);
        host.Game.Frames.TakeErrors().ShouldBeEmpty();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_contract_stands_unless_the_launch_fails_after_it_is_signed(bool fails)
    {
        using var match = TestMatch.Gather(Config, options: new() { IsOnline = true, Language = "de" });
        var host = match.Host;
        host.Install(builder =>
            builder.RegisterInstance<IRequirePostLaunchInit>(
                new Step(fails ? Task.FromException(new IOException()) : Task.CompletedTask)
            )
        );

        host.BeginLaunch();
        match.Until(() => host.IsLaunched || host.Game.Screen.ShownTexts.Contains(NotStarted));

        var refund = host
            .Global.Resolve<PlayFabInventoryFacade>()
            .CancelContract(new() { MatchId = host.Input.RoomName });
        match.Until(() => refund.IsCompleted);
        (refund.IsFaulted, host.Game.Frames.TakeErrors().Count > 0).ShouldBe((fails, fails));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_stake_comes_back_whether_its_receipt_is_lost_or_the_backend_silent_when_the_launch_fails(
        bool isReceiptLost
    )
    {
        using var match = TestMatch.Gather(
            "MarketrowHeist",
            options: new()
            {
                IsOnline = true,
                Language = "de",
                Difficulty = Difficulty.Normal,
                Prepare = player => player.Match.OpenContracts(player),
            }
        );
        var (host, backend, cash) = (match.Host, match.Host.Application.Backend, Cash());
        using var line = new LossyLine(match.Services.Address, CloudFunctionNames.BeginContract, int.MaxValue);
        if (isReceiptLost)
        {
            backend.Address = line.Address;
        }
        else
        {
            host.Install(builder =>
                builder.RegisterInstance<IRequirePostLaunchInit>(new Step(Task.FromException(new IOException())))
            );
            host.Application.Facility<LoadTimes>().StepEnded += (step, _) =>
                backend.Address = step == "SIGN_CONTRACT" ? new("http://127.0.0.1:1") : backend.Address;
        }

        host.BeginLaunch();
        match.Until(() => host.Game.Screen.ShownTexts.Contains(NotStarted));
        Cash().ShouldBe(isReceiptLost ? cash : cash - 1000);
        backend.Address = match.Services.Address;

        match.Until(() => Cash() == cash);
        host.Game.Frames.TakeErrors();

        int Cash() => match.Services.Inside(match.Host.Login.PlayFabId, call => call.Player.Balances["CA"]);
    }

    private static bool Answer(MatchPlayer player, string popup)
    {
        // While the services still list the session, there might be a way back.
        player.Game.Answer(popup, player.Game.Screen.ShownTexts.Contains("Zum Menü") ? "Zum Menü" : "OK");
        return true;
    }

    private static Action? Spoil(string way, TestMatch match, MatchPlayer host, MatchPlayer guest)
    {
        switch (way)
        {
            case "Leaves" or "HostLeaves":
                match.Launch();
                var leaver = way == "Leaves" ? guest : host;
                using (leaver.Application.Enter())
                {
                    leaver.Mode.ForceExitMatch(new QuitMatchException());
                }

                match.Until(() => leaver.IsInMenus);
                ShouldHaveLeftNothing(leaver);
                return null;
            case "HostClosesWindow":
                match.Launch();
                host.Application.Window.RequestClose();
                return null;
            case "HostVanishes":
                match.Launch();
                host.PullThePlug();
                return null;
            case "HostVanishesWhileLoading":
                host.BeginLaunch();
                guest.BeginLaunch();
                match.Until(() => guest.Application.Scenes.FindFirst<NetworkRunner>() is { IsRunning: true });
                host.PullThePlug();
                return null;
            case "OtherVersion":
                match.Launch(host);
                host.Global.Resolve<VersionAsset>().AssetLookupHash = "Other";
                return null;
            case "SessionFull":
                host.Input = host.Input.Unlisted(GameMode.Host, "Snug", seats: 1);
                guest.Input = guest.Input.Unlisted(GameMode.Client, "Snug", seats: 1);
                match.Launch(host);
                return null;
            case "NoHeroLeft":
                host.ChangeConfig(Config, config => config with { MaxHeroes = 1 });
                match.Launch(host);
                return null;
            case "OtherContract":
                // The host's game is not at what the guest has agreed to.
                guest.Input.GetMatchResult!.Members.ForEach(member =>
                    member.Attributes!.EscapedDataObject = """{"Difficulty":"Normal"}"""
                );
                match.Launch(host);
                return null;
            case "LevelMissing":
                guest.ChangeConfig(Config, config => config with { Scene = new($"{Guid.NewGuid():N}") });
                host.BeginLaunch();
                return null;
            case "TimesOut":
                return guest.Install(builder =>
                    builder.RegisterInstance<IRequirePreLaunchInit>(new Step(new TaskCompletionSource().Task))
                );
            default:
                return null;
        }
    }

    private static void ShouldHaveLeftNothing(MatchPlayer player)
    {
        player.Application.Scenes.FindAll<SimulationBehaviour>(includeInactive: true).ShouldBeEmpty();
        player.Application.Scenes.FindFirst<NetworkRunner>(includeInactive: true).ShouldBeNull();
        player.Application.Scenes.Loaded.ShouldNotContain(scene =>
            scene.Name.Contains("Orion") || scene.Name.Contains("Match")
        );
        player.Global.Resolve<GlobalPayloads>().CustomTags.ShouldNotContainKey(GlobalPayloads.MatchIdName);
        if (player.Address is { } address)
        {
            player.Line.Listen(address.Port);
        }
    }

    private sealed class Step(Task work) : IRequirePreLaunchInit, IRequirePostLaunchInit
    {
        public LocalisationKey Description => "PRELOAD_ASSETS";

        public Task PreLaunchInitAsync(TaskProgress taskProgress) => work;

        public Task PostLaunchInitAsync(TaskProgress taskProgress, CancellationToken cancellation) => work;
    }
}
