using Engine.Async;
using Engine.Scenes;
using Legacy.Online.Matchmaking;
using Legacy.Online.Web;

namespace Legacy.Tests.Online;

public sealed class MatchmakingTests : IDisposable
{
    private readonly TestApplication _test = new();
    private readonly MatchmakingStandIn _service = new();
    private readonly Component _player;

    public MatchmakingTests()
    {
        WebRequests.Current.Handler = _service;
        NMMServerSettings.Current.SecretKey = "server-key";
        _player = _test.Create("Player").Add<Runner>();
    }

    public void Dispose()
    {
        // Whatever was asked and answered, no key and no ticket shows in the log.
        var log = string.Join('\n', _test.Log.Select(line => line.Message));
        log.ShouldNotContain("server-key");
        log.ShouldNotContain("token-of-ann");
        log.ShouldNotContain("golden");
        _test.Dispose();
    }

    [Fact]
    public void A_group_is_matched_and_finds_its_server()
    {
        _service
            .Answer(201, """{"Status":"Waiting"}""")
            .Answer(
                200,
                """{"ServerHost":"","ServerIPv4":"10.0.0.7","ServerPort":8888,"Ticket":"golden","Players":null}"""
            )
            .Answer(204);
        var (matched, status, left) = (new NMMResultHolder(), new NMMGetMatchmakeStatusResult(), new NMMResultHolder());

        Run(
            NMMClientRequestWrapper.RequestMatchmake(
                _player,
                "T 1",
                "Heist",
                "EUWest",
                "token-of-ann",
                ["ann", "b\"ob"],
                matched
            )
        );
        Run(NMMClientRequestWrapper.CheckMatchmakeStatus(_player, "T 1", "token-of-ann", status));
        Run(NMMClientRequestWrapper.DeleteMatchmake(_player, "T 1", "token-of-ann", left));

        _service.Requests.ShouldBe([
            "PUT /v1/T%201/matchmaking token-of-ann {\r\n  \"Build\": \"Test12\",\r\n  \"GameMode\": \"Heist\",\r\n"
                + "  \"Region\": \"EUWest\", \"Slots\": [ {\"PlayerId\": \"ann\"},{\"PlayerId\": \"b\\\"ob\"} ]\r\n}",
            "GET /v1/T%201/matchmaking token-of-ann",
            "DELETE /v1/T%201/matchmaking token-of-ann",
        ]);
        (matched.m_Failed, status.ResultHolder.m_Failed, left.m_Failed).ShouldBe((false, false, false));
        (status.ResponseData.GetIPv4(), status.ResponseData.ServerPort, status.ResponseData.Players.Length).ShouldBe(
            ("10.0.0.7", "8888", 0)
        );
    }

    [Theory]
    [InlineData(409, true)]
    [InlineData(0, true)]
    [InlineData(201, false)]
    public void A_request_that_is_refused_or_lost_has_failed(int code, bool hasFailed)
    {
        _service.Answer(code, "no json");
        var result = new NMMResultHolder();
        Run(NMMClientRequestWrapper.RequestMatchmake(_player, "T", "Heist", "EUWest", "token-of-ann", null, result));
        (result.m_Completed, result.m_Failed).ShouldBe((true, hasFailed));
        _service.Requests[0].ShouldEndWith("\"Region\": \"EUWest\"\r\n}");
    }

    [Fact]
    public void A_server_opens_a_lobby_and_asks_its_players_back()
    {
        _service
            .Answer(201, """{"LobbyId":"lobby/1"}""")
            .Answer(
                200,
                """{"TicketIsValid":true,"Player":{"PlayerId":"ann","Team":"HEISTERS"},"Lobby":{"Extra":null,"GameMode":"Heist"}}"""
            )
            .Answer(200, """{"Status":"Waiting"}""")
            .Answer(204);
        var lobby = new NMMRegisterServerResultHolder();
        var ticket = new NMMRedeemTicketResultHolder();
        var (again, closed) = (new NMMResultHolder(), new NMMResultHolder());

        Run(NMMServerRequestWrapper.RegisterServer(_player, "T", "10.0.0.7", "::1", 8888, "EUWest", "Heist", lobby));
        NMMServerSettings.Current.LobbyId.ShouldBe("lobby/1");
        Run(NMMServerRequestDispatcher.SendRedeemTicketRequest(_player, "T", lobby.m_LobbyId, "golden", "ann", ticket));
        Run(
            NMMServerRequestDispatcher.SendPutRematchRequest(
                _player,
                "T",
                lobby.m_LobbyId,
                "Heist",
                2,
                3,
                ["ann"],
                ["a"],
                again
            )
        );
        Run(NMMServerRequestWrapper.UnregisterServer(_player, "T", lobby.m_LobbyId, closed));

        (ticket.m_IsValid, ticket.m_Team, ticket.m_ExtraSet, ticket.m_Failed).ShouldBe(
            (true, "HEISTERS", false, false)
        );
        (again.m_Failed, closed.m_Failed).ShouldBe((false, false));
        _service
            .Requests[2]
            .ShouldBe(
                "PUT /v1/T/rematch/lobby%2F1 server-key {\"Build\": \"Test12\", \"GameMode\": \"Heist\", \"Region\": \"EUWest\", "
                    + "\"Slots\": [{\"PlayerId\": \"ann\",\"Team\": \"A\"}], \"Extra\": {\"MapIndex\": \"2\", \"RoundCounter\":3}}"
            );
    }

    [Theory]
    [InlineData(200, "", true, false)]
    [InlineData(200, "<html>", true, false)]
    [InlineData(200, """{"TicketIsValid":false}""", false, false)]
    [InlineData(200, """{"TicketIsValid":true,"Player":null}""", true, true)]
    [InlineData(0, "", true, false)]
    public void No_answer_leaves_a_player_waiting_at_the_door(int code, string body, bool hasFailed, bool isValid)
    {
        _service.Answer(code, body);
        var ticket = new NMMRedeemTicketResultHolder();
        Run(NMMServerRequestDispatcher.SendRedeemTicketRequest(_player, "T", "l", "golden", "ann", ticket));
        (ticket.m_Completed, ticket.m_Failed, ticket.m_IsValid).ShouldBe((true, hasFailed, isValid));
    }

    [Fact]
    public void Tickets_never_travel_in_the_open() =>
        Should.Throw<ArgumentException>(() => new WebRequestWrapper(RestMethod.GET, "http://matchmaking.example/v1/"));

    private void Run(IEnumerable<Wait> routine)
    {
        var running = _player.StartRoutine(routine);
        _test.StepUntil(() => !running.IsRunning);
    }

    private sealed class Runner : Component;
}
