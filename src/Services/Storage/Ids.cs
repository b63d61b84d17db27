using System.Security.Cryptography;

namespace Services.Storage;

public static class Ids
{
    /// <summary>Sixteen random hexadecimal digits, as the backend's ids have.</summary>
    public static string New() => RandomNumberGenerator.GetHexString(16);
}
