/*
 * Plays whole sessions between several games over in-memory lines. The first test has three
 * players join, lose one, take her back and lose the host, and after each change of players
 * ShouldAgree compares what every game shows. The second test sends a stranger's connections
 * through Wires, which can lead them to the real host or to a false one. In both tests the steps
 * depend on those before, since seats, sessions and the address in LeadTo carry over.
 */
using System.Net;
using Engine.Net;
using Engine.Time;
using Game.Tests.Launch;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Game.Tests.Teams;

public sealed class SessionTests
{
    [Fact]
    public void Three_players_meet_in_their_own_gear_and_one_who_drops_out_returns_as_himself_until_the_host_vanishes()
    {
        using var match = TestMatch.Gather(
            "OrionTeamDeathMatch",
            players: 3,
            new() { Line = TestSessionOptions.PoorLine }
        );
        var (host, ada, ben) = (match.Host, match.Player(2), match.Player(3));
        // All are put into one team before the launch, which is why ShouldAgree can expect every
        // hero to be on the local player's team.
        host.Input.GetMatchResult!.Members.ForEach(member => member.TeamId = "3");
        host.ChoosePreset(preset: 1);
        // Ada chooses the same preset without the upgrade, so the levels 3 and 0 expected below
        // show that the level comes from each player's own item.
        Upgrade(match, host, "Tinker", level: 3);
        ada.ChoosePreset(preset: 1);

        // He comes when they have stopped waiting for him.
        match.Launch(host, ada);
        match.Launch(ben);
        match.Pass(2);

        var points = host.All<SpawnPoint>();
        ShouldAgree(host, ada, ben);

        // Her game dies, and the host clears her hero away. The pool then hands it out again.
        var (player, left) = (ada.Runner.LocalPlayer, new List<PlayerRef>());
        // Subscribed before the plug is pulled, so the departure cannot be missed; the list must
        // later hold her exactly once.
        ben.Scope.Resolve<NetSessionCallbackDispatcher>().PlayerLeft.Subscribe(left.Add);
        ada.PullThePlug();
        match.Until(() => left.Count > 0);
        match.Pass(1);
        left.ShouldBe([player]);
        new[] { host, ben }.ShouldAllBe(peer =>
            peer.Scope.Resolve<TeamManager>().GetActiveNumberOfTeamMembers(NetworkTeamId.Heisters) == 2
        );

        // A new game on the same data folder and with the same input is taken for the same player,
        // and so must get the same PlayerRef back.
        var adaAgain = match.Boot(ada.Application.Device.DataFolder);
        adaAgain.Input = ada.Input;
        match.Launch(adaAgain);
        adaAgain.Runner.LocalPlayer.ShouldBe(player);
        match.Pass(2);
        ShouldAgree(host, adaAgain, ben);

        host.PullThePlug();
        match.Until(() => !ben.Runner.HasAnyConnection && !adaAgain.Runner.HasAnyConnection);
        // Read as soon as the connections are gone and before the next second passes, while the
        // hero still exists.
        ben.Hero.Require<Loadout>().AmmoInMagazine.ShouldBe(30, "what he has can be read until he shuts down");
        match.Pass(1);
        new[] { ben, adaAgain }.ShouldAllBe(peer =>
            peer.Game.Frames.TakeErrors().Single().Contains("Disconnected from match")
        );

        // Peers must come in the order host, Ada, Ben, because the expected descriptions are
        // listed in that order. The host's view supplies the heroes, and each peer then looks up
        // its own copies by network id.
        void ShouldAgree(params MatchPlayer[] peers)
        {
            var heroes = peers.Select(peer => host.Sees(peer).Require<Loadout>()).ToList();
            foreach (var peer in peers)
            {
                var twins = heroes.ConvertAll(peer.Twin);

                // Who has equipped nothing yet has the loadout whose turn it was when he joined the services.
                twins
                    .Select(Describe)
                    .ShouldBe(["Benvar, Tinker at level 3", "Benvar, Tinker at level 0", "Pemmer, Drover at level 0"]);
                twins.Select(FirearmOf).ShouldBe(heroes.Select(FirearmOf));
                twins.ShouldAllBe(hero => hero.PercentAmmoFull == 1 && hero.AmmoInMagazine > 0);
                twins.ShouldAllBe(hero => hero.SceneObject.Require<TeamOwner>().GetRenderOutput().IsOnLocalPlayerTeam);
                // First throws if a hero stands at no spawn point, and uniqueness fails if two
                // stand at the same one.
                twins
                    .Select(hero =>
                        points.First(point =>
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
        const string name = "Marketrow";
        using var match = TestMatch.Gather("OrionDeathMatch");
        var stranger = match.Boot();
        match.Host.Input = match.Host.Input.Unlisted(GameMode.Host, name, seats: 3);
        match.Host.BeginLaunch();
        match.Until(() => match.Host.IsLaunched);
        // The stranger's traffic all goes through these wires, which for now lead to the real
        // host.
        var wires = new Wires(stranger.Line) { LeadTo = match.Host.Address };
        var tester = stranger.Global.Resolve<ConnectionTester>();

        Attempt(GameMode.Host).ShouldContain("Error");
        stranger.Game.Frames.TakeErrors().ShouldContain(error => error.Contains("This session is another player's."));

        var others = new List<TestApplication>();
        // The other applications are stepped along with the host's, or their connections would
        // make no progress while the match waits. The list is read in each frame, so those added
        // later are stepped too.
        using var stepping = match.Host.Application.Loop.On(
            FramePhase.Update,
            () => others.ForEach(other => other.Step())
        );
        // With nowhere to lead, the wires take the next listener, started just below, for the
        // false host.
        wires.LeadTo = null;
        Start(
            new()
            {
                Mode = GameMode.Host,
                Directory = new LocalSessionDirectory(),
                Network = wires,
            }
        );
        // The false host's line accepts the stranger, so the refusal has to come from his own
        // check of who the host is.
        Attempt(GameMode.Client).ShouldContain("HostNotTrusted");

        wires.LeadTo = match.Host.Address;
        match.Await(stranger.Do(() => tester.RunConnectionTest(ArgsFor(GameMode.Client), autoShutdown: true)));
        // The tester shuts its connection down again; the seat must be free before the seats are
        // counted below.
        match.Until(() => match.Host.Runner.ActivePlayers.Length == 1);

        // Two on one account are one player: the second takes the seat of the first.
        var twin = ArgsFor(GameMode.Client) with
        {
            PlayerSecret = [1],
        };
        // Both carry the secret [1] and so are one account: the first loses its connection and the
        // second gets its PlayerRef.
        var (first, second) = (Start(twin), Start(twin));
        match.Until(() => !first.HasAnyConnection);
        second.LocalPlayer.ShouldBe(first.LocalPlayer);

        // This fills the session: of three seats the host has one, account [1] the second and
        // account [2] the third, so the stranger's own account finds none.
        Start(twin with { PlayerSecret = [2] });
        Attempt(GameMode.Client).ShouldContain("GameIsFull");
        stranger.Game.Frames.TakeErrors().ShouldContain(error => error.Contains("[3] ConnectionTest failed!"));
        // One more tick lets the failed test's runner go before the scene is searched for it.
        match.Step();
        stranger.Application.Scenes.FindFirst<NetworkRunner>().ShouldBeNull();

        SessionArgs ArgsFor(GameMode mode) =>
            stranger.Game.Await(
                stranger.Do(() => stranger.Global.Resolve<SessionArgsFactory>().Create(mode, name, "Local"))
            ) with
            {
                Network = wires,
                SceneManager = new NeverReady(),
            };

        // Expects the attempt to fail and returns the reason; an attempt that succeeds fails the
        // test.
        string Attempt(GameMode mode) =>
            Should
                .Throw<InvalidOperationException>(() =>
                    match.Await(stranger.Do(() => tester.RunConnectionTest(ArgsFor(mode), autoShutdown: true)))
                )
                .Message;

        // The application joins the stepped list before its start is awaited, since the start
        // cannot finish unless it is stepped.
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

    /// <summary>
    /// Changes the stored item directly in the services, so it must run before the player launches.
    /// Level 3 is stored as {"Level":3} under "Upgradable", and other custom data stays. Single
    /// fails unless the player owns exactly one such item.
    /// </summary>
    private static void Upgrade(TestMatch match, MatchPlayer player, string itemId, int level) =>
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

    /// <summary>They lead to one place whatever is dialled; while they lead nowhere, to whoever listens next.</summary>
    private sealed class Wires(MemoryLine line) : INetwork
    {
        /// <summary>
        /// Set only by a Listen that found LeadTo null; it keeps the password that Connect needs to
        /// get in there.
        /// </summary>
        private (IPEndPoint Address, string Password)? _falseHost;

        public IPEndPoint? LeadTo { get; set; }

        public ITransport Listen(int port, string password)
        {
            var transport = line.Listen(port, password);
            // Only the first listener after LeadTo was cleared is caught, because this sets LeadTo
            // again.
            if (LeadTo is null)
            {
                (LeadTo, _falseHost) = (transport.LocalAddress, (transport.LocalAddress, password));
            }

            return transport;
        }

        /// <summary>A false host lets everybody in, whatever they name.</summary>
        public ITransport Connect(IPEndPoint host, string password) =>
            line.Connect(LeadTo!, _falseHost is { } trap && LeadTo == trap.Address ? trap.Password : password);
    }
}
