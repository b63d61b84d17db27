using System.Security.Cryptography;
using Engine;
using Engine.Device;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>Names this installation. Nothing is read from the hardware.</summary>
public sealed class DeviceIdProvider
{
    private const string CredentialName = "DeviceId";

    /// <summary>Random, made once and kept in the data folder: the only key to a guest's account.</summary>
    public string DeviceId => field ??= ReadOrCreate(Application.Current.Credentials);

    public string DeviceName => "";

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
