using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace RadazUvodarIderezi.Scripts.PlayFab;

public static class OAuthUtils
{
    public static byte[] Sha256Hash(string text) => SHA256.HashData(Encoding.ASCII.GetBytes(text));

    public static string Base64UrlEncode(byte[] bytes) => Base64Url.EncodeToString(bytes);

    /// <summary>A new secret of 43 characters that nobody can guess.</summary>
    public static string GenerateRandomString() => Base64UrlEncode(RandomNumberGenerator.GetBytes(32));

    /// <summary>The last of a repeated key counts. A piece that is no pair is skipped and reported by its key and its count of parts.</summary>
    public static Dictionary<string, string> ParseQueryString(string query, Action<string, int> skipped)
    {
        Dictionary<string, string> pairs = [];
        foreach (var parts in query.TrimStart('?').Split('&').Select(piece => piece.Split('=')))
        {
            if (parts is [var key, var value])
            {
                pairs[key] = Uri.UnescapeDataString(value);
            }
            else
            {
                skipped(parts[0], parts.Length);
            }
        }

        return pairs;
    }
}
