using System.Security.Cryptography;
using Backend.SessionModels;
using Engine;
using Engine.Device;
using Engine.Net;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>Makes the arguments of a session that is hosted or found through the services, as the player who is signed in.</summary>
public sealed class SessionArgsFactory(AuthFacade authFacade)
{
    private readonly Application _application = Application.Current;

    public Task<SessionArgs> Create(GameMode mode, string sessionName, string region) =>
        Create(
            new()
            {
                Mode = mode,
                SessionName = sessionName,
                Region = region,
            }
        );

    /// <param name="members">The only players for whom a host has seats, by their entities; null for anybody.</param>
    public async Task<SessionArgs> Create(SessionArgs args, IEnumerable<string>? members = null)
    {
        var seatSecret = members is null ? null : RandomNumberGenerator.GetBytes(32);
        return args with
        {
            Network = _application.Facility<SessionNetwork>().Network,
            Directory = new BackendSessionDirectory(_application, seatSecret),
            ExpectedPlayers = members?.Select(member => new Guid(SeatKey.Of(member, seatSecret!))).ToHashSet(),
            PlayerSecret = SecretOf((await authFacade.EnsureAuthenticated()).PlayFabId),
        };
    }

    /// <summary>One for each account, so that a player's ref never passes to whoever signs in after him.</summary>
    private byte[] SecretOf(string account)
    {
        var name = $"session-secret-{account}";
        if (_application.Credentials.Read(name) is not { } secret)
        {
            _application.Credentials.Write(name, secret = RandomNumberGenerator.GetHexString(64));
        }

        return System.Text.Encoding.UTF8.GetBytes(secret);
    }
}
