/*
 * Runs a server and two clients in one process and checks what events, entity state and player
 * input do between them. A test acts inside one peer through _peers.On, lets time go by with
 * _peers.Pass, and then looks at the other peers. Ear counts the pings that reach a peer as a
 * whole, and TestPlayer those that reach its copy of an entity. Objects belong to one peer's
 * application, so tests carry an entity's number from peer to peer and look it up again in each
 * session.
 */
using Engine.Net;
using Engine.Scenes;
using Legacy.Network;
using Legacy.Schema;

namespace Legacy.Tests.Network;

public sealed class SessionTests : IDisposable
{
    /// <summary>
    /// Both delegates run inside the application of the peer being started, so the templates and
    /// the Ear are made for that peer, before its session starts.
    /// </summary>
    private readonly TestPeers _peers = new(
        open: line =>
        {
            AddTemplates();
            return Session.Current.StartServer(line);
        },
        join: (line, server) =>
        {
            AddTemplates();
            Session.Current.StartClient(line, server);
        }
    );

    public void Dispose() => _peers.Dispose();

    /// <summary>
    /// Peer 0 is the server. Everyone, Clients and Self include the sender where it belongs to the
    /// group, while Others leaves it out.
    /// </summary>
    [Theory]
    [InlineData(To.Everyone, 0, "0 1 2")]
    [InlineData(To.Everyone, 1, "0 1 2")]
    [InlineData(To.Others, 1, "0 2")]
    [InlineData(To.Server, 2, "0")]
    [InlineData(To.Clients, 0, "1 2")]
    [InlineData(To.Clients, 1, "1 2")]
    [InlineData(To.Self, 1, "1")]
    public void An_event_reaches_those_whom_it_is_for_once(To to, int from, string heard)
    {
        _peers.On(from, _ => PS_PingServerEvent.Raise(to).Send());
        _peers.Pass(0.1f);
        WhoHeard(1).ShouldBe(heard);
    }

    [Fact]
    public void What_may_get_lost_may_get_lost_on_every_line()
    {
        // Client 1 is joined only to the server, so what client 2 hears has crossed two lines, and
        // the event must keep its reliability on the second as well.
        _peers.On(1, _ => PS_PingServerEvent.Raise(Reliability.Unreliable).Send());
        _peers.Pass(0.1f);
        _peers.On(2, _ => Engine.Application.Current.Scenes.FindFirst<Ear>()!.Heard).ShouldBe(Reliability.Unreliable);
    }

    /// <summary>
    /// Peer 0 owns the entity, peer 1 controls it, and peer 2 is a mere proxy, which explains each
    /// expected list.
    /// </summary>
    [Theory]
    [InlineData(ToEntity.Everyone, 2, "0 1 2")]
    [InlineData(ToEntity.ExceptOwner, 0, "1 2")]
    [InlineData(ToEntity.ExceptController, 1, "0 2")]
    [InlineData(ToEntity.Controller, 2, "1")]
    [InlineData(ToEntity.Owner, 2, "0")]
    [InlineData(ToEntity.Self, 2, "2")]
    [InlineData(ToEntity.Proxies, 0, "2")]
    [InlineData(ToEntity.OwnerAndController, 2, "0 1")]
    public void An_entitys_event_reaches_its_listeners(ToEntity to, int from, string heard)
    {
        var number = _peers.On(0, session => Spawn(session, controller: 1));
        // The entity must have reached the clients before one of them can find it by number.
        _peers.Pass(0.1f);
        _peers.On(from, session => PS_PingServerEvent.Raise(session.Find(number), to).Send());
        _peers.Pass(0.1f);
        string.Join(' ', Peers(peer => _peers.On(peer, session => PlayerOf(session, number).Pings == 1)))
            .ShouldBe(heard);
    }

    [Fact]
    public void Who_may_not_raise_an_event_is_told_so()
    {
        var number = _peers.On(0, session => Spawn(session, controller: 1));
        _peers.Pass(0.1f);
        Fault(1, _ => Player_DamageEvent.Raise()).ShouldBe("You are not the server of, you can not raise this event");
        Fault(0, _ => Cheat_EndRound.Raise()).ShouldBe("You are not the a client, you can not raise this event");
        Fault(2, session => Player_ReloadRequest.Raise(session.Find(number)))
            .ShouldBe($"You are not the controller of Entity {number}, you can not raise this event");
        Fault(1, session => Player_ReloadAnswer.Raise(session.Find(number)))
            .ShouldBe($"You are not the owner of Entity {number}, you can not raise this event");
        Fault(1, _ => Player_ReloadAnswer.Raise(null)).ShouldContain("entity");
        _peers
            .On(0, session => session.Find(number)!)
            .ShouldSatisfyAllConditions(entity =>
            {
                // The reference is taken before the entity is destroyed, because a lookup
                // afterwards finds nothing and would test the case of a missing entity instead.
                _peers.On(0, session => session.Destroy(entity));
                Fault(0, _ => Player_ReloadRequest.Raise(entity))
                    .ShouldBe("You can not raise events on entities which are not attached");
            });
    }

    /// <summary>A client that passes over its own checks changes nothing for the others.</summary>
    [Fact]
    public void What_is_forged_cut_short_or_foreign_is_dropped()
    {
        var number = _peers.On(0, session => Spawn(session, controller: 1));
        _peers.Pass(0.1f);
        var packets = new List<byte[]>();
        // Records what client 2 sends to the server, to be cut short further down. The bytes are
        // copied because they are used long after the handler has returned.
        _peers.LineOf(2).Carrying += (direction, packet) =>
        {
            if (direction == Direction.ToHost)
            {
                packets.Add(packet.ToArray());
            }
        };
        var refused = 0;
        // Sends one event from client 2 and expects the server's count of refusals to rise by
        // exactly one, so that each forgery is judged by itself.
        void Expect(Func<Session, Event> forge)
        {
            _peers.On(2, session => forge(session).Send());
            _peers.Pass(0.1f);
            _peers.On(0, session => session.Refused).ShouldBe(++refused);
        }

        // On a client, Raise throws for this event, so it is built by hand to get as far as the
        // server.
        Expect(_ => Forged<Player_DamageEvent>(To.Everyone));
        Expect(session =>
        {
            // Targets is one byte that serves both enums, hence the cast. Client 2 does not
            // control this entity, so Raise would have thrown here too.
            var request = Forged<Player_ReloadRequest>((To)ToEntity.Everyone);
            request.TargetEntity = session.Find(number);
            return request;
        });
        Expect(session =>
        {
            var bullet = CreateBulletEvent.Raise();
            // Raising this event is allowed; what is wrong is naming another client's entity as
            // its source.
            bullet.Source = session.Find(number);
            return bullet;
        });
        Expect(_ =>
        {
            var chat = PF_ChatMessageEvent.Raise();
            chat.SenderPlayFabID = "ann";
            return chat;
        });
        Expect(_ =>
        {
            var answer = Player_RespawnAnswer.Raise();
            answer.Yaw = float.NaN;
            return answer;
        });

        // An honest event must still get through after the refusals, and it leaves a packet to
        // cut.
        _peers.On(2, _ => PS_PingServerEvent.Raise().Send());
        _peers.Pass(0.1f);
        WhoHeard(1).ShouldBe("0 1 2");
        var whole = packets[^1];
        // Tries each proper beginning of the packet, from empty to one byte short, which makes
        // whole.Length forgeries.
        for (var length = 0; length < whole.Length; length++)
        {
            _peers.LineOf(2).Forge(Direction.ToHost, whole.AsSpan(0, length));
        }

        var random = new Random(3);
        for (var time = 0; time < 2000; time++)
        {
            var noise = new byte[random.Next(1, 60)];
            random.NextBytes(noise);
            // Keeps the random upper four bits and sets the lower four to one kind of message, so
            // that the noise gets past the choice of kind and into the reading of that message.
            // The server has to refuse it each time.
            noise[0] = (byte)((noise[0] & 0xF0) | (int)Message.Attach);
            _peers.LineOf(2).Forge(Direction.ToHost, noise);
        }

        _peers.Pass(0.1f);
        // Five forged events, the shortened packets and the 2000 packets of noise: each must be
        // counted, and none may throw or go unnoticed.
        _peers.On(0, session => session.Refused).ShouldBe(refused + whole.Length + 2000);
        WhoHeard(1).ShouldBe("0 1 2");
    }

    [Fact]
    public void A_pooled_event_keeps_nothing_of_the_last_one()
    {
        _peers.On(
            0,
            _ =>
            {
                // Both are raised before either is sent, so they are two objects. Sending gives
                // them back, and the one sent first is the first to be used again.
                var (first, second) = (Player_DamageEvent.Raise(), Player_DamageEvent.Raise());
                (first.Damage, first.IsHead) = (50, true);
                first.Send();
                second.Send();
                var again = Player_DamageEvent.Raise(Reliability.Unreliable);
                again.ShouldBeSameAs(first);
                // The text lists the fields, so a damage of 50 or a head shot left over from the
                // first use would show here.
                again
                    .ToString()
                    .ShouldBe(
                        "[Player_DamageEvent Source= Target= Offset=<0, 0, 0> ShowCrosshair=False IsHead=False "
                            + "IsMultiShot=False Damage=0 SourceDirection=<0, 0, 0> DamageType=0]"
                    );
            }
        );
        _peers.On(
            1,
            _ =>
            {
                var request = PF_RequestAuthorizationEvent.Raise();
                (request.PlayFabId, request.AuthTicket) = ("ann", "golden");
                // The ticket's text must not appear, only that there is one.
                request.ToString().ShouldBe("[PF_RequestAuthorizationEvent PlayFabId=ann AuthTicket=(set)]");
            }
        );
    }

    [Fact]
    public void A_state_reaches_those_who_may_see_it_and_those_who_come_late()
    {
        var number = _peers.On(0, session => Spawn(session, controller: 1));
        _peers.Pass(0.1f);
        _peers.On(
            0,
            session =>
            {
                var state = PlayerOf(session, number).State;
                (state.HPNormalized, state.WeaponID, state.Position) = (0.5f, 12, new(3, 0, 4));
            }
        );
        _peers.Pass(0.2f);
        // Joins after the state was set, so it has to receive the present values and not only
        // later changes.
        var late = _peers.Join();
        _peers.Pass(0.2f);

        // The controller, peer 1, is not sent WeaponID and keeps 0, while the others see 12. The
        // health of 0.5 arrives as 0.499 because packing cuts it down to a whole step.
        foreach (var (peer, weapon) in new[] { (1, 0), (2, 12), (late, 12) })
        {
            var state = _peers.On(peer, session => PlayerOf(session, number).State);
            (state.HPNormalized, state.WeaponID).ShouldBe((0.499f, weapon), $"peer {peer}");
            Vector3.Distance(state.Position, new(3, 0, 4)).ShouldBeLessThan(0.01f);
        }

        // Whoever loses control sees what only others see.
        _peers.On(0, session => session.SetController(session.Find(number)!, 2));
        // WeaponID is not set again, so the change of control itself has to bring the 12 to peer
        // 1.
        _peers.Pass(0.2f);
        _peers
            .On(1, session => (session.Find(number)!.HasControl, PlayerOf(session, number).State.WeaponID))
            .ShouldBe((false, 12));
        _peers.On(2, session => session.Find(number)!.HasControl).ShouldBeTrue();

        _peers.On(0, session => session.Destroy(session.Find(number)!));
        _peers.Pass(0.2f);
        Peers(peer => _peers.On(peer, session => session.Find(number) is not null)).ShouldBeEmpty();
    }

    [Fact]
    public void A_player_walks_at_once_and_is_corrected_by_the_server()
    {
        var number = _peers.On(0, session => Spawn(session, controller: 1));
        _peers.Pass(0.1f);
        // Thirty inputs of 0.1 each lead to 3, on the client and on the server alike.
        _peers.On(1, session => PlayerOf(session, number).Steps = 30);
        _peers.Pass(1);
        float At(int peer) => _peers.On(peer, session => PlayerOf(session, number).Transform.Position.X);
        At(0).ShouldBe(3, 0.01);
        At(1).ShouldBe(3, 0.01);

        // A wall that only the server knows of.
        _peers.On(0, session => PlayerOf(session, number).Wall = 4);
        // Twenty more steps would lead to 5. The client knows no wall and walks on, so it can end
        // at 4 only by taking over the server's result.
        _peers.On(1, session => PlayerOf(session, number).Steps = 20);
        _peers.Pass(1);
        At(0).ShouldBe(4, 0.01);
        At(1).ShouldBe(4, 0.01);
    }

    private static void AddTemplates()
    {
        var player = new SceneObject("Player");
        player.Add<TestPlayer>();
        Session.Current.AddTemplate(
            LegacyNetTemplates.LegacyNetPlayerState,
            StateSerializerTypeIds.IB_PlayerState,
            player
        );
        Engine.Application.Current.Scenes.Create("Ear").Add<Ear>();
    }

    /// <summary>
    /// Gives the number instead of the entity, since the number is valid in each peer's session.
    /// </summary>
    private static int Spawn(Session session, int controller) =>
        session.Instantiate(LegacyNetTemplates.LegacyNetPlayerState, new(Vector3.Zero), controller).Number;

    private static TestPlayer PlayerOf(Session session, int number) =>
        session.Find(number)!.SceneObject.Require<TestPlayer>();

    /// <summary>
    /// Sets the targets and the reliability without Raise, and so without its checks on who may
    /// send.
    /// </summary>
    private static T Forged<T>(To to)
        where T : Event, new()
    {
        var forged = new T();
        (forged.Targets, forged.Reliability) = ((byte)to, Reliability.Ordered);
        return forged;
    }

    /// <summary>
    /// Covers the server and the first two clients; one that joins later, as peer 3, is left out.
    /// </summary>
    private static IEnumerable<int> Peers(Func<int, bool> isSo) => Enumerable.Range(0, 3).Where(isSo);

    /// <summary>
    /// Lists the peers whose count is exactly the given one, so a peer that heard an event twice is
    /// missing just like one that never heard it.
    /// </summary>
    private string WhoHeard(int pings) =>
        string.Join(
            ' ',
            Peers(peer => _peers.On(peer, _ => Engine.Application.Current.Scenes.FindFirst<Ear>()!.Pings) == pings)
        );

    private string Fault(int peer, Func<Session, Event> raise) =>
        Should.Throw<Exception>(() => _peers.On(peer, raise)).Message;

    private sealed class Ear : GlobalEventListener
    {
        public int Pings { get; private set; }

        public Reliability? Heard { get; private set; }

        public override void OnEvent(PS_PingServerEvent inEvent) => (Pings, Heard) = (Pings + 1, inEvent.Reliability);
    }

    private sealed class TestPlayer : EntityEventListener<IB_PlayerState>
    {
        public int Pings { get; private set; }
        public int Steps { get; set; }
        /// <summary>
        /// Each peer has its own copy of the player, so a test can set a wall on the server alone.
        /// The default lies beyond the distances walked here.
        /// </summary>
        public float Wall { get; set; } = 100;

        public override void OnEvent(PS_PingServerEvent inEvent) => Pings++;

        public override void SimulateController()
        {
            // Goes on counting below zero without queuing input, until a test sets Steps again.
            if (Steps-- > 0)
            {
                var input = B_PlayerMoveCommand.Create();
                input.MoveAxisHorizontal = 1;
                Entity.QueueInput(input);
            }
        }

        public override void ExecuteCommand(Command inCommand, bool inResetState)
        {
            var command = (B_PlayerMoveCommand)inCommand;
            // On a reset the command already holds the result to return to, so nothing is computed
            // and the position is just taken over. Otherwise the step starts from the present
            // position, so that commands run after a correction build on the corrected place.
            if (!inResetState)
            {
                var x = Transform.Position.X + command.Input.MoveAxisHorizontal * 0.1f;
                command.Result.Position = new(MathF.Min(x, Wall), 0, 0);
            }

            Transform.LocalPosition = command.Result.Position;
        }
    }
}
