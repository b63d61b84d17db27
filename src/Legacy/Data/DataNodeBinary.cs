using System.Security.Cryptography;

namespace Legacy.Data;

/// <summary>The compact form of a tree, in files that begin with "DEF2".</summary>
public static partial class DataNodeBinary
{
    public const string BinaryHeaderId = "DEF2";
    public const int UncompressedHeader = 1;
    public const int CompressedHeader = 2;
    public const int CompressedEncrypted = 3;
    public const byte EmptyNodeMarker = 0;
    public const byte ContentNodeMarker = 1;
    public const byte ListNodeMarker = 2;
    public const byte ObjectNodeMarker = 3;
    public const byte HeaderEndMarker = 4;
    public const byte FileEndMarker = 5;

    /// <summary>With fewer distinct texts, two bytes are enough for the number of each.</summary>
    private const int ManyTexts = 65535;

    // They keep curious players from editing their scores, and nothing more: everybody has them.
    private static readonly byte[] Key = "old arcade, 2 am"u8.ToArray();
    private static readonly byte[] Vector = "insert coin here"u8.ToArray();

    private static Aes CreateCipher()
    {
        var cipher = Aes.Create();
        (cipher.Key, cipher.IV, cipher.Mode, cipher.Padding) = (Key, Vector, CipherMode.CBC, PaddingMode.PKCS7);
        return cipher;
    }
}
