using System.Security.Cryptography;
using System.Text;
using Engine;
using Engine.Device;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>Names this installation. Nothing is read from the hardware.</summary>
public sealed class DeviceIdProvider
{
    private const string CredentialName = "DeviceId";

    /// <summary>
    /// The only key to a guest's account with the services in use. Each host is shown another, so that its operator
    /// cannot sign in elsewhere with it.
    /// </summary>
    public string DeviceId => IdFor(Application.Current.Backend.Address);

    public string DeviceName => "";

    /// <summary>Random, made once and kept in the data folder. It never leaves the machine.</summary>
    private byte[] Secret => field ??= Encoding.UTF8.GetBytes(ReadOrCreate(Application.Current.Credentials));

    /// <summary>
    /// A host is known by the key that its address pins, wherever it moves; only encryption has it prove that key. This
    /// machine is one host: the game's own services take another port at each start.
    /// </summary>
    private string IdFor(Uri? services)
    {
        var host = services switch
        {
            { Scheme: "https", Fragment: ['#', _, ..] key } => key,
            null or { IsLoopback: true } => "",
            _ => $"{services.IdnHost}:{services.Port}{services.AbsolutePath.TrimEnd('/')}",
        };
        return Convert.ToHexStringLower(HMACSHA256.HashData(Secret, Encoding.UTF8.GetBytes(host)));
    }

    private static string ReadOrCreate(CredentialStore credentials)
    {
        if (credentials.Read(CredentialName)?.Trim() is { Length: > 0 } stored)
        {
            return stored;
        }

        var id = RandomNumberGenerator.GetHexString(48, lowercase: true);
        credentials.Write(CredentialName, id);
        return id;
    }
}
