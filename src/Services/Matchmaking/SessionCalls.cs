using System.Net;
using Backend.SessionModels;

namespace Services.Matchmaking;

/// <summary>
/// The session directory. An entry belongs to the account that made it, and lasts while its host keeps renewing it.
/// A session that is named after a match is its host's to publish and its members' to find.
/// </summary>
internal static class SessionCalls
{
    private const int MostOwned = 8;
    private const int MostAddresses = 16;

    public static void Publish(Call call, PublishSessionRequest request)
    {
        var name = Refusal.UnlessText(request.Name, "Name", 200);
        var region = Refusal.UnlessText(request.Region ?? "", "Region", 100, shortest: 0);
        var local = request.LocalAddresses.ConvertAll(text =>
            IPAddress.TryParse(text, out var address) ? address : null
        );
        if (
            request is not { Port: > 0 and <= IPEndPoint.MaxPort, HostKey.Length: > 0 and <= 1024 }
            || request.SeatSecret?.Length > 64
            || local.Count > MostAddresses
            || local.Contains(null)
        )
        {
            throw Refusal.Invalid($"A session needs a port, a key, and no more than {MostAddresses} valid addresses.");
        }

        call.Sql.Run(
            $"DELETE FROM sessions WHERE expires <= {call.Now} OR (region = {region} AND name = {name} AND account = {call.Player.Key})"
        );
        if (call.Sql.Number($"SELECT count(*) FROM sessions WHERE account = {call.Player.Key}") >= MostOwned)
        {
            throw Refusal.Invalid($"A player hosts {MostOwned} sessions at most.");
        }

        if (
            call.Matches.Find(name)?.IsHostedBy(call.Player) == false
            || call.Sql.Run(
                $"""
                INSERT OR IGNORE INTO sessions VALUES ({region}, {name}, {call.Player.Key}, {call.Origin.Remote.ToString()},
                    {string.Join(' ', local)}, {request.Port}, {request.HostKey}, {call.Now
                    + SessionDirectoryClient.EntryLifetime}, {request.SeatSecret})
                """
            ) == 0
        )
        {
            throw new Refusal(PlayFabErrorCode.NameNotAvailable, "This session is another player's.");
        }
    }

    public static void Withdraw(Call call, WithdrawSessionRequest request) =>
        call.Sql.Run(
            $"DELETE FROM sessions WHERE region = {request.Region ?? ""} AND name = {request.Name} AND account = {call.Player.Key}"
        );

    public static FindSessionResult Find(Call call, FindSessionRequest request) =>
        call.Matches.Find(request.Name)?.Has(call.Player) == false
            ? new()
            : new()
            {
                Host = call.Sql.First(
                    $"""
                    SELECT seen_address, local_addresses, port, host_key, seat_secret FROM sessions
                    WHERE region = {request.Region ?? ""} AND name = {request.Name} AND expires > {call.Now}
                    """,
                    row => new SessionHost
                    {
                        Addresses = AddressesFor(
                            call.Origin,
                            IPAddress.Parse(row.Text(0)),
                            row.Text(1).Split(' ', StringSplitOptions.RemoveEmptyEntries)
                        ),
                        Port = row.Int(2),
                        HostKey = row.Bytes(3),
                        SeatKey = row.BytesOrNull(4) is { } secret ? SeatKey.Of(call.Player.EntityId, secret) : null,
                    }
                ),
            };

    /// <summary>Where an asker should look for a host that the services saw at one address and that knows itself by others.</summary>
    internal static List<string> AddressesFor(Origin asker, IPAddress seen, string[] local)
    {
        if (IPAddress.IsLoopback(seen))
        {
            // The host shares the services' machine, so it is wherever the asker finds them.
            return [asker.Services.IdnHost];
        }

        var sharesRouter = seen.Equals(asker.Remote) && !local.Contains(seen.ToString());
        return sharesRouter ? [.. local, seen.ToString()] : [seen.ToString()];
    }
}
