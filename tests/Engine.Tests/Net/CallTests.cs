using Engine.Net;

namespace Engine.Tests.Net;

public sealed class CallTests
{
    private readonly Strongbox _template = Strongbox.Template();

    [Fact]
    public void Calls_reach_their_targets_with_their_arguments_and_run_on_the_caller_at_once()
    {
        using var session = TestSession.Start(2, default, _template);
        var box = session.Host.Runner.Spawn(_template, inputAuthority: session.Client(1).Player)!;

        box.Engrave("Grüße", box, new Ingot(Metal.Silver, 1, true), 0.25f, true);
        box.Whisper();
        box.Address(session.Client(2).Player);
        box.Address(session.Host.Player);
        Strongbox.Broadcast(session.Host.Runner, "news");
        box.Diary.ShouldBe(["Grüße True Silver 0.25 True", "to 1", "news"]);

        session.Pass(0.2f);
        session.Client(1).Twin(box).Diary.ShouldBe([box.Diary[0], "whisper", "news"]);
        session.Client(2).Twin(box).Diary.ShouldBe([box.Diary[0], "to 3", "news"]);
    }

    [Fact]
    public void On_a_very_bad_line_calls_arrive_once_and_in_order_even_on_an_object_that_lives_for_one_tick()
    {
        using var session = TestSession.Start(1, new LinkConditions(Delay: 0.05, Jitter: 0.1, Loss: 0.4), _template);
        var (host, seen) = (session.Host.Runner, new HashSet<Strongbox>());
        session
            .Client()
            .Application.Loop.On(
                Time.FramePhase.Update,
                () => seen.UnionWith(session.Client().Application.Scenes.FindAll<Strongbox>(includeInactive: true))
            );
        var lasting = host.Spawn(_template)!;

        for (var knock = 0; knock < 100; knock++)
        {
            lasting.Knock(knock);
            var fleeting = host.Spawn(_template)!;
            fleeting.Knock(knock);
            host.Despawn(fleeting.Object);
            session.Step();
        }

        session.Pass(2);
        session.Client().Only<Strongbox>().Diary.ShouldBe(lasting.Diary);
        seen.Skip(1).Select(box => box.Diary.Single()).ShouldBe(lasting.Diary);
    }

    [Fact]
    public void A_host_who_calls_without_end_takes_but_a_moment_of_his_guests_game()
    {
        using var session = TestSession.Start(1, default, _template);
        var box = session.Host.Runner.Spawn(_template)!;
        session.Pass(0.2f);

        for (var knock = 0; knock < 2000; knock++)
        {
            box.Knock(knock);
        }

        session.Pass(1);
        var (client, heard) = (session.Client(), session.Client().Twin(box).Diary.Count);
        heard.ShouldBeInRange(100, 500);
        client.Game.Log.ShouldHaveSingleItem().Message.ShouldContain("Flooding");

        session.Pass(3);
        box.Knock(0);
        session.Pass(0.2f);
        client.Twin(box).Diary.Count.ShouldBe(heard + 1);
    }

    [Fact]
    public void A_client_can_neither_call_nor_spawn_nor_despawn_nor_take_control_and_is_told_so_once_for_each()
    {
        using var session = TestSession.Start(1, default, _template);
        var box = session.Host.Runner.Spawn(_template)!;
        session.Pass(0.2f);
        var client = session.Client();
        var twin = client.Twin(box);

        for (var attempt = 0; attempt < 3; attempt++)
        {
            twin.Knock(1);
            client.Runner.Spawn(_template).ShouldBeNull();
            client.Runner.Despawn(twin.Object);
            twin.Object.AssignInputAuthority(client.Player);
            session.Pass(0.2f);
        }

        session.Peers.ShouldAllBe(peer =>
            peer.Only<Strongbox>().Diary.Count == 0 && !peer.Only<Strongbox>().Object.InputAuthority.IsValid
        );
        client.Game.Log.Count.ShouldBe(4);
    }
}
