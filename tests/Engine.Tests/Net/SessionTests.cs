/*
 * Plays whole sessions with a host and its clients and checks what the peers are told when players
 * join, return, are refused or lose the host. Most tests start a TestSession, add clients with
 * Join, let game time run through Pass or StepUntil, and then compare the Heard logs, in which the
 * order of the entries matters. One test drives the handshake by hand without a session, and
 * another steps two applications in turn over real sockets. Doorman, Pusher and KnowsPassword are
 * the callbacks and the network through which the tests step in.
 */
using System.Net;
using Engine.Net;

namespace Engine.Tests.Net;

public sealed class SessionTests
{
    [Fact]
    public void All_hear_of_each_other_and_one_who_returns_is_the_same_player_again()
    {
        using var session = TestSession.Start(1, TestSessionOptions.PoorLine);
        // Hands out the same secret on each call. That is what makes the host give number 3 back
        // at both later joins: here the host is 1, the first client 2, Ada 3 and the plain
        // newcomer 4.
        static SessionArgs AsAda(SessionArgs args) => args with { PlayerSecret = [1, 2, 3] };
        var ada = session.Join(adjust: AsAda);
        ada.Runner.SendReliableDataToServer(new byte[16 * 1024]);
        session.Pass(1);

        ada.Runner.ShutdownAsync();
        session.Pass(1);
        // A stranger joins while 3 is away and must get 4, so a freed number is kept for the one
        // who knows its secret.
        session.Join();
        var back = session.Join(adjust: AsAda);
        // The connection of back is still open when the same secret comes again, as after a crash
        // that the host has not noticed. The host therefore hears "left 3" before the second
        // "joined 3", and the older connection ends with "disconnected".
        var afterCrash = session.Join(adjust: AsAda);
        session.Pass(1);

        ada.Heard.ShouldBe(["connected", "joined 1", "joined 2", "joined 3", "shut down Ok"]);
        session.Host.Heard.ShouldBe([
            "joined 1",
            "joined 2",
            "joined 3",
            "16384 bytes from 3",
            "left 3",
            "joined 4",
            "joined 3",
            "left 3",
            "joined 3",
        ]);
        // The range drops the client's own "connected". After that it must have heard the host's
        // news in the host's order, apart from the data, which went to the host.
        session.Client(1).Heard[1..].ShouldBe(session.Host.Heard.Where(news => !news.Contains("bytes")));
        (afterCrash.Player, back.Heard[^1]).ShouldBe((ada.Player, "disconnected"));
    }

    [Theory]
    [InlineData(ShutdownReason.GameIsFull)]
    [InlineData(ShutdownReason.ConnectionRefused)]
    [InlineData(ShutdownReason.GameNotFound)]
    [InlineData(ShutdownReason.IncompatibleConfiguration)]
    public void One_who_cannot_join_learns_why(ShutdownReason reason)
    {
        // Three clients beside the host fill the game, which the first row needs; the other rows
        // begin with an empty one.
        using var session = TestSession.Start(new() { Clients = reason == ShutdownReason.GameIsFull ? 3 : 0 });
        // Doorman is there in all four cases, so a full game and a wrong mode must be reported as
        // such and not as his refusal. He comes after Start, because he would otherwise turn away
        // the three clients as well.
        session.Host.Runner.AddCallbacks(new Doorman());
        // Copied before the attempt, so that the last check can show that a refused guest leaves
        // no trace among the players.
        var players = session.Host.Runner.ActivePlayers.ToArray();

        var guest = session.Join(
            TestSessionOptions.PoorLine,
            args =>
                reason switch
                {
                    ShutdownReason.GameNotFound => args with { Region = "Elsewhere" },
                    ShutdownReason.IncompatibleConfiguration => args with { Mode = GameMode.Shared },
                    _ => args,
                }
        );

        guest.Game.Await(guest.Started).ShutdownReason.ShouldBe(reason);
        guest.Heard[^1].ShouldBe($"shut down {reason}");
        session.Host.Runner.ActivePlayers.ToArray().ShouldBe(players);
    }

    [Fact]
    public void A_host_that_is_not_the_one_the_directory_named_is_refused_before_it_learns_anything()
    {
        using var honest = TestSession.Start(0, default);
        var trueKey = ((AuthorityPeer)honest.Host.Runner.Peer!).Listing!.HostKey;
        // The impostor listens under the password that belongs to the true key. The victim's
        // packets thus get as far as the handshake, and the refusal has to come from there and not
        // from a wrong password.
        using var impostor = TestSession.Start(
            new TestSessionOptions
            {
                Prepare = (_, args) =>
                    args.Mode == GameMode.Host
                        ? args with
                        {
                            Network = new KnowsPassword(args.Network, trueKey),
                        }
                        : args,
            }
        );
        // The victim's directory leads to the impostor's address but names the honest host's key,
        // so the two disagree just where the client has to look.
        var directory = new LocalSessionDirectory();
        directory.PublishAsync(
            ((AuthorityPeer)impostor.Host.Runner.Peer!).Listing! with
            {
                HostKey = trueKey,
            },
            default
        );

        var victim = impostor.Join(adjust: args => args with { Directory = directory });

        victim.Heard.ShouldBe(["failed HostNotTrusted", "shut down HostNotTrusted"]);
        // The one entry is the host's own player: of the victim it has heard nothing at all.
        impostor.Host.Heard.ShouldBe(["joined 1"]);
    }

    [Fact]
    public void One_in_the_middle_who_shows_the_true_key_and_cannot_sign_with_it_is_refused()
    {
        using var host = new HostIdentity();
        using var middle = new HostIdentity();
        using var client = new Handshake();
        var (answer, cipher) = Handshake.Answer(client.Greeting, middle)!.Value;
        cipher.Dispose();

        // The public key lies at the start of the answer. Overwriting it leaves the rest as middle
        // made it, so the key matches what the client expects and the proof that goes with it does
        // not.
        host.PublicKey.CopyTo(answer, 0);

        client.Accept(answer, host.PublicKey).ShouldBeNull();
    }

    [Fact]
    public void The_last_state_reaches_every_client_before_it_hears_that_the_host_has_gone()
    {
        var template = Strongbox.Template();
        using var session = TestSession.Start(3, TestSessionOptions.PoorLine with { Loss = 0.3 }, template);
        var box = session.Host.Runner.Spawn(template)!;
        session.Pass(1);
        // Cut before the level changes, so this client cannot get the last state: its diary stays
        // empty while the other two, despite the loss of packets, have one entry.
        session.Client(3).Line.Cut();

        box.Level = 9;
        var ended = session.Host.Runner.ShutdownAsync();
        // Client 3 can no longer answer, so the shutdown has to end within four seconds without
        // its help.
        session.StepUntil(() => ended.IsCompleted, seconds: 4);
        // Gives the client behind the cut line time to find out by itself that the host is silent,
        // as no goodbye can reach it.
        session.Pass(5);

        session
            .Peers.Select(peer => peer.Heard[^1])
            .ShouldBe(["shut down Ok", "disconnected", "disconnected", "disconnected"]);
        session.Peers.Skip(1).Select(peer => peer.Only<Strongbox>().Diary.Count).ShouldBe([1, 1, 0]);
    }

    [Fact]
    public void Disconnecting_every_active_player_leaves_none()
    {
        using var session = TestSession.Start(2, TestSessionOptions.PoorLine);

        // Disconnects while the list is still being walked, so a Disconnect must not upset the
        // walk. That client 2 hears of it shows that the walk got past the first client.
        foreach (var player in session.Host.Runner.ActivePlayers)
        {
            session.Host.Runner.Disconnect(player);
        }

        session.StepUntil(
            () => session.Host.Runner.ActivePlayers.IsEmpty && session.Client(2).Heard[^1] == "disconnected",
            seconds: 2
        );
    }

    [Fact]
    public void A_server_and_a_client_play_over_real_sockets()
    {
        var (template, directory) = (Walker.Template(), new LocalSessionDirectory());
        var args = new SessionArgs
        {
            Directory = directory,
            Config = new() { Templates = [ResidentTemplate.Of(template.SceneObject.Require<NetworkObject>())] },
        };
        using var clientGame = new TestApplication();
        var client = clientGame.Create().Add<NetworkRunner>();
        // The client starts while no server exists yet and finds it later through the directory
        // that both share.
        client.StartAsync(args with { Mode = GameMode.Client });
        client.AddCallbacks(new Pusher());
        using var serverGame = new TestApplication();
        var server = serverGame.Create().Add<NetworkRunner>();
        var listener = new Pusher();
        server.AddCallbacks(listener);
        server.StartAsync(args with { Mode = GameMode.Server });

        PlayUntil(() => client.IsRunning);
        client.SendReliableDataToServer(new byte[16 * 1024]);
        // Has to wait until the client runs, since the walker is put under the control of its
        // LocalPlayer.
        var walker = server.Spawn(template, inputAuthority: client.LocalPlayer)!;
        // Three things have to arrive: the client's steering on the server, which moves the
        // walker, the walker on the client, and all 16384 bytes on the server.
        PlayUntil(() =>
            walker.Transform.Position.X > 1
            && client.FindBehaviour<Walker>(walker.Object.Id) is not null
            && listener.Received == 16 * 1024
        );
        // Kept as a task and not waited for here, because the shutdown needs both games to go on
        // stepping.
        var ended = server.ShutdownAsync();
        PlayUntil(() => ended.IsCompleted && !client.HasAnyConnection);

        // The game's time passes slower than real time, so that no time-out of the game hits a busy machine.
        void PlayUntil(Func<bool> condition)
        {
            // Asks the condition before each turn, so one that already holds costs no step. The
            // deadline makes a hang fail the test.
            for (var deadline = DateTime.UtcNow + Machine.Patience; !condition(); Thread.Sleep(2))
            {
                DateTime.UtcNow.ShouldBeLessThan(deadline);
                serverGame.Application.Step(0.002f);
                clientGame.Application.Step(0.002f);
            }
        }
    }

    private sealed class Doorman : ISessionCallbacks
    {
        public void OnConnectRequest(NetworkRunner runner, ConnectRequest request, byte[] token) => request.Refuse();
    }

    private sealed class Pusher : ISessionCallbacks
    {
        /// <summary>
        /// A running sum, so the test does not depend on whether the data comes in one call or in
        /// several.
        /// </summary>
        public int Received { get; private set; }

        public void OnInput(NetworkRunner runner, NetworkInput input) => input.Set(new Steering(Vector3.UnitX));

        public void OnReliableDataReceived(NetworkRunner runner, PlayerRef player, ArraySegment<byte> data) =>
            Received += data.Count;
    }

    /// <summary>Whoever can read a listing can let its players knock at his own door.</summary>
    private sealed class KnowsPassword(INetwork network, byte[] trueKey) : INetwork
    {
        /// <summary>
        /// Ignores the password that the runner passes and derives one from the true key; Connect
        /// passes its password on unchanged.
        /// </summary>
        public ITransport Listen(int port, string password = "") =>
            network.Listen(port, HostIdentity.PasswordFor(trueKey));

        public ITransport Connect(IPEndPoint host, string password = "") => network.Connect(host, password);
    }
}
