using System.Net;
using System.Text;
using System.Text.Json;

namespace Legacy.Tests.Online;

/// <summary>The matchmaking service of one evening, within the process: it sends whoever asks to the one server there is.</summary>
internal sealed class MatchmakingOffice : HttpMessageHandler
{
    private readonly Dictionary<string, string> _tickets = [];
    private JsonElement _server;

    protected override async Task<HttpResponseMessage> SendAsync(
        HttpRequestMessage request,
        CancellationToken cancellationToken
    )
    {
        var body = request.Content is null ? "{}" : await request.Content.ReadAsStringAsync(cancellationToken);
        var (code, answer) = Answer(request, JsonDocument.Parse(body).RootElement);
        return new HttpResponseMessage(code) { Content = new StringContent(answer, Encoding.UTF8) };
    }

    private (HttpStatusCode Code, string Body) Answer(HttpRequestMessage request, JsonElement body)
    {
        var player = request.Headers.Where(header => header.Key.StartsWith("X-Auth")).Single().Value.Single();
        switch (request.Method.Method, request.RequestUri!.AbsolutePath.Split('/')[^1])
        {
            case ("POST", "lobby"):
                _server = body;
                return (HttpStatusCode.Created, """{"LobbyId":"tonight"}""");

            case ("PUT", "matchmaking"):
                _tickets[$"ticket of {player}"] = body.GetProperty("Slots")[0].GetProperty("PlayerId").GetString()!;
                return (HttpStatusCode.Created, """{"Status":"Waiting"}""");

            case ("GET", "matchmaking"):
                var (host, port) = (_server.GetProperty("ServerIPv4"), _server.GetProperty("ServerPort"));
                return (
                    HttpStatusCode.OK,
                    $$"""{"ServerHost":"","ServerIPv4":{{host.GetRawText()}},"ServerPort":{{port}},"Ticket":"ticket of {{player}}"}"""
                );

            case ("POST", "redeem_ticket"):
                var (ticket, owner) = (body.GetProperty("Ticket").GetString()!, body.GetProperty("PlayerId"));
                var isValid = _tickets.GetValueOrDefault(ticket) == owner.GetString();
                return (
                    HttpStatusCode.OK,
                    $$"""{"TicketIsValid":{{(isValid ? "true" : "false")}},"Player":{"PlayerId":{{owner.GetRawText()}},"Team":"1"} }"""
                );

            default:
                return (HttpStatusCode.NotFound, "");
        }
    }
}
