using System.Text;

namespace Engine.Content;

/// <summary>A text, or any bytes, as content.</summary>
public sealed class TextAsset : DataAsset
{
    [Serialized]
    internal byte[] _bytes = [];

    public TextAsset() { }

    public TextAsset(byte[] bytes) => _bytes = bytes;

    public TextAsset(string text) => _bytes = Encoding.UTF8.GetBytes(text);

    public ReadOnlyMemory<byte> Bytes => _bytes;

    /// <summary>Decoded anew at each call.</summary>
    public string Text => Encoding.UTF8.GetString(_bytes);
}
