using Backend.ClientModels;

namespace Services.Accounts;

/// <summary>Analytics events. The newest are kept in the database for the operator, and go nowhere else.</summary>
internal static class EventCalls
{
    private const int Kept = 2000;
    private const int LongestBody = 16 << 10;

    public static WriteEventResponse Write(Call call, WriteClientPlayerEventRequest request)
    {
        var name = Refusal.UnlessText(request.EventName, "EventName", 200);

        // A refusal would only make the client send it twice more.
        var body =
            request.Body is not null && WireJson.Write(request.Body) is { Length: <= LongestBody } text ? text : null;
        var id = call.Sql.Number(
            $"INSERT INTO events (account, time, name, body) VALUES ({call.Player.Key}, {request.Timestamp ?? call.Now}, {name}, {body}) RETURNING id"
        );
        call.Sql.Run($"DELETE FROM events WHERE id <= {id - Kept}");
        return new() { EventId = $"{id:X16}" };
    }
}
