using System.Security.Cryptography;
using System.Text;

namespace Backend.SessionModels;

/// <summary>
/// By which the host of a session knows a player whom the services have sent. They tell it to that player alone, so nobody
/// takes the seat of another, or more than his own.
/// </summary>
public static class SeatKey
{
    /// <param name="secret">The host's, for this one session. Only the services are told.</param>
    public static byte[] Of(string entityId, byte[] secret) =>
        HMACSHA256.HashData(secret, Encoding.UTF8.GetBytes(entityId))[..16];
}
