using Engine.Net;
using Engine.Time;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.Teams;

public sealed class SessionTests
{
    [Fact]
    public void Three_players_meet_in_their_own_gear_and_one_who_drops_out_returns_as_himself_until_the_host_vanishes()
    {
        using var match = new Proving(GameMode.Host);
        var (host, ada, ben) = (match.Host, match.Boot(), match.Boot());
        var points = match.Open((3, 4), (2, 4))[0];
        Equip(match, ada, preset: 1);
        Upgrade(match, ada, "Tinker", level: 3);

        match.Enter(ada).Ok.ShouldBeTrue();
        var heroes = new List<Loadout> { match.SpawnHero(host), match.SpawnHero(ada) };
        match.Pass(2);
        match.Enter(ben).Ok.ShouldBeTrue();
        heroes.Add(match.SpawnHero(ben));
        match.Pass(2);

        ShouldAgree(host, ada, ben);
        ada.Scope.Resolve<Locator<LocalPlayerComponents>>().TryGetInstance(out var own).ShouldBeTrue();
        own.Object.Id.ShouldBe(heroes[1].Object.Id);

        // Her game dies, and the host clears her hero away. The pool then dresses it as somebody else.
        var (player, left) = (ada.Runner.LocalPlayer, new List<PlayerRef>());
        ben.Scope.Resolve<NetSessionCallbackDispatcher>().PlayerLeft.Subscribe(left.Add);
        match.PullThePlug(ada);
        match.Until(() => left.Count > 0);
        host.Runner.Despawn(heroes[1].Object);
        match.Pass(1);
        left.ShouldBe([player]);
        new[] { host, ben }.ShouldAllBe(peer =>
            peer.Scope.Resolve<TeamManager>().GetActiveNumberOfTeamMembers(NetworkTeamId.Heisters) == 2
        );

        var adaAgain = match.Boot(ada.Application.Device.DataFolder);
        match.Enter(adaAgain).Ok.ShouldBeTrue();
        adaAgain.Runner.LocalPlayer.ShouldBe(player);
        heroes[1] = match.SpawnHero(adaAgain);
        match.Pass(2);
        ShouldAgree(host, adaAgain, ben);

        var hasLostHost = false;
        ben.Scope.Resolve<NetSessionCallbackDispatcher>().DisconnectedFromServer.Subscribe(_ => hasLostHost = true);
        match.PullThePlug(host);
        match.Until(() => hasLostHost);
        ben.Twin(heroes[2]).AmmoInMagazine.ShouldBe(30, "what he has can be read until he shuts down");

        void ShouldAgree(params Machine[] peers)
        {
            foreach (var peer in peers)
            {
                var twins = heroes.ConvertAll(peer.Twin);
                twins
                    .Select(Describe)
                    .ShouldBe(["Tavrin, Drover at level 0", "Benvar, Tinker at level 3", "Tavrin, Drover at level 0"]);
                twins.Select(FirearmOf).ShouldBe(heroes.Select(FirearmOf));
                twins.ShouldAllBe(hero => hero.PercentAmmoFull == 1 && hero.AmmoInMagazine > 0);
                twins.ShouldAllBe(hero => hero.SceneObject.Require<TeamOwner>().GetRenderOutput().IsOnLocalPlayerTeam);
                twins
                    .Select(hero =>
                        points.Single(point =>
                            Vector3.Distance(point.Transform.Position, hero.Transform.Position) < 0.1f
                        )
                    )
                    .ShouldBeUnique();
                peer.Scope.Resolve<TeamManager>()
                    .GetHeisters()
                    .Select(member => member.Object.Id)
                    .ShouldBe(heroes.Select(hero => hero.Object.Id), ignoreOrder: true);
                peer.All<TeamRoster>().ShouldHaveSingleItem();
            }
        }
    }

    [Fact]
    public void A_stranger_cannot_take_the_name_is_not_fooled_by_a_false_host_and_finds_a_full_session_shut()
    {
        using var match = new Proving(GameMode.Host);
        var stranger = match.Boot();
        match.Enter(match.Host, GameMode.Host);
        var tester = stranger.Game.Global.Resolve<ConnectionTester>();

        Attempt(GameMode.Host).ShouldContain("Error");
        stranger.Game.Frames.TakeErrors().ShouldContain(error => error.Contains("This session is another player's."));

        var others = new List<TestApplication>();
        using var stepping = match.Host.Application.Loop.On(
            FramePhase.Update,
            () => others.ForEach(other => other.Step())
        );
        var trueHost = match.HostAddress!;
        match.HostAddress = null;
        Start(
            new()
            {
                Mode = GameMode.Host,
                Directory = new LocalSessionDirectory(),
                Network = stranger,
            }
        );
        Attempt(GameMode.Client).ShouldContain("HostNotTrusted");

        match.HostAddress = trueHost;
        match.Await(stranger.Do(() => tester.RunConnectionTest(stranger.ArgsFor(GameMode.Client), autoShutdown: true)));
        match.Until(() => match.Host.Runner.ActivePlayers.Length == 1);

        // Two on one account are one player: the second takes the seat of the first.
        var twin = stranger.ArgsFor(GameMode.Client) with
        {
            PlayerSecret = [1],
        };
        var (first, second) = (Start(twin), Start(twin));
        match.Until(() => !first.HasAnyConnection);
        second.LocalPlayer.ShouldBe(first.LocalPlayer);

        Start(twin with { PlayerSecret = [2] });
        Attempt(GameMode.Client).ShouldContain("GameIsFull");
        stranger.Game.Frames.TakeErrors().ShouldContain(error => error.Contains("[3] ConnectionTest failed!"));
        match.Step();
        stranger.Application.Scenes.FindFirst<NetworkRunner>().ShouldBeNull();

        string Attempt(GameMode mode) =>
            Should
                .Throw<InvalidOperationException>(() =>
                    match.Await(stranger.Do(() => tester.RunConnectionTest(stranger.ArgsFor(mode), autoShutdown: true)))
                )
                .Message;

        NetworkRunner Start(SessionArgs args)
        {
            var other = match.Own(new TestApplication());
            var runner = other.Create().Add<NetworkRunner>();
            var started = runner.StartAsync(args);
            others.Add(other);
            match.Await(started);
            started.Result.Ok.ShouldBeTrue();
            return runner;
        }
    }

    private static string Describe(Loadout hero) =>
        $"{hero.GetModel().CharacterShortId.Value.Value}, {hero.GetModel().FirearmShortId.Value.Value} at level {hero.NetworkFirearmBlueprints[0].Level}";

    private static FirearmStats FirearmOf(Loadout hero)
    {
        hero.SceneObject.Require<StatRegistry>().TryGetFirearmStats(out var stats).ShouldBeTrue();
        return stats;
    }

    private static void Equip(Proving match, Machine player, int preset)
    {
        using var visit = player.Application.Enter();
        var (presets, saves) = (
            player.Menus.Resolve<GlobalModel>().LoadoutPresetsModel,
            player.Menus.Resolve<PlayFabEntityObjectsFacade>()
        );
        presets.EquippedLoadoutModelIndex.Value = preset;
        saves.PushGlobalEntityObjectModels(presets);
        match.Until(() => saves.IsIdle);
    }

    private static void Upgrade(Proving match, Machine player, string itemId, int level) =>
        match.Services.Inside(
            player.Login.PlayFabId,
            call =>
            {
                var item = call.Player.Items.AllOf(itemId).Single();
                (item.CustomData ??= [])["Upgradable"] = $$"""{"Level":{{level}}}""";
                call.Player.Items.Put(item);
                return item;
            }
        );
}
