/*
 * Loads a tree from the binary form that the writing methods produce. FromBinaryFile and
 * FromBinaryBytes go through Guarded, which turns exceptions into a log entry and null, while
 * FromBinaryStream lets them out. That method checks the id, then lets the version number choose
 * among plain texts, a table of texts, or an encrypted block that holds one of these two.
 * ReadFromBinary then builds the nodes by recursion, and must take each item in exactly the order
 * in which WriteDataToBinary put it.
 */
using Engine;

namespace Legacy.Data;

public static partial class DataNodeBinary
{
    /// <summary>As for JSON: whoever walks a tree may do so by recursion, and so does the reader.</summary>
    private const int MaximumDepth = 256;

    /// <summary>Null, with an error in the log, if it is missing or damaged.</summary>
    public static DataNode? FromBinaryFile(string fileName)
    {
        if (!File.Exists(fileName))
        {
            Application.Current.Log.Error($"File {fileName} doesn't exist");
            return null;
        }

        return Guarded("Binary file load failed!", () => File.OpenRead(fileName));
    }

    /// <inheritdoc cref="FromBinaryFile"/>
    public static DataNode? FromBinaryBytes(byte[] bytes) =>
        Guarded("Binary bytes load failed!", () => new MemoryStream(bytes));

    /// <summary>Null, with an error in the log, for a file of another kind. What is damaged further on throws.</summary>
    public static DataNode? FromBinaryStream(BinaryReader reader)
    {
        if (reader.ReadString() is var id && id != BinaryHeaderId)
        {
            Application.Current.Log.Error($"Unknown header {id}");
            return null;
        }

        // ReadHeader has to run before the nodes are read, because the table lies between the
        // version and the root.
        return reader.ReadInt32() switch
        {
            UncompressedHeader => ReadFromBinary(reader, null),
            CompressedHeader => ReadFromBinary(reader, ReadHeader(reader)),
            CompressedEncrypted => ReadEncrypted(reader),
            var version => RefuseVersion(version),
        };
    }

    public static DataNode? ReadEncrypted(BinaryReader reader)
    {
        // The encrypted block has no length of its own, so it is taken to reach to the end of the
        // stream.
        using var sealedBytes = new MemoryStream();
        reader.BaseStream.CopyTo(sealedBytes);
        using var cipher = CreateCipher();
        using var plain = new BinaryReader(new MemoryStream(cipher.DecryptCbc(sealedBytes.ToArray(), cipher.IV)));
        // The decrypted bytes begin directly with a version number, without the id. An encrypted
        // block inside another is refused, so this method never calls itself.
        switch (plain.ReadInt32())
        {
            case CompressedHeader:
                return ReadFromBinary(plain, ReadHeader(plain));
            case UncompressedHeader:
                return ReadFromBinary(plain, null);
            case CompressedEncrypted:
                Application.Current.Log.Error("Double encryption!!!");
                return null;
            case var version:
                return RefuseVersion(version);
        }
    }

    /// <summary>The texts by their numbers.</summary>
    public static List<string> ReadHeader(BinaryReader reader)
    {
        // Number 0 is reserved for the empty text, so the first text in the file gets number 1. A
        // file with "a" and "b" gives three entries, and 2 means "b".
        List<string> header = [""];
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            header.Add(reader.ReadString());
        }

        // A wrong byte here shows that the count or a text was misread, before false numbers can
        // reach the nodes.
        return reader.ReadByte() == HeaderEndMarker ? header : throw new FormatException("Malformed header!!!!");
    }

    public static DataNode ReadFromBinary(BinaryReader br, List<string>? header) => ReadFromBinary(br, header, 1);

    public static string ReadString(BinaryReader br, List<string>? header)
    {
        if (header is null)
        {
            return br.ReadString();
        }

        // One is subtracted for the empty text at 0, which the writer does not count. The width
        // must match WriteCachedString: with 65534 texts a number takes two bytes, with 65535
        // four. If the two disagreed, everything after the first number would be misread.
        var index = header.Count - 1 < ManyTexts ? br.ReadUInt16() : br.ReadInt32();
        return index >= 0 && index < header.Count
            ? header[index]
            : throw new FormatException($"There is no text {index}; the table has {header.Count}.");
    }

    private static DataNode ReadFromBinary(BinaryReader br, List<string>? header, int depth)
    {
        // The root has depth 1, so 256 levels pass and the 257th throws. A stack overflow from a
        // damaged or very deep file would end the process, and Guarded could not catch it.
        if (depth > MaximumDepth)
        {
            throw new FormatException($"More than {MaximumDepth} nodes lie within each other.");
        }

        var marker = br.ReadByte();
        // The node markers run from 0 to ObjectNodeMarker, so the one comparison refuses the rest.
        // A new kind of node has to keep this range whole.
        if (marker > ObjectNodeMarker)
        {
            throw new FormatException($"Unknown node type {marker}");
        }

        var node = new DataNode(ReadString(br, header), marker == ListNodeMarker);
        if (marker == ContentNodeMarker)
        {
            node.Content = ReadString(br, header);
        }
        else if (marker != EmptyNodeMarker)
        {
            // A count of zero or below reads no children.
            for (var left = br.ReadInt32(); left > 0; left--)
            {
                node.AddNode(ReadFromBinary(br, header, depth + 1));
            }
        }

        return node;
    }

    private static DataNode? RefuseVersion(int version)
    {
        Application.Current.Log.Error($"Unknown version {version}");
        return null;
    }

    /// <summary>
    /// The stream is opened by a callback so that a failure to open is caught as well. The reader
    /// owns the stream and closes it.
    /// </summary>
    private static DataNode? Guarded(string failure, Func<Stream> open)
    {
        try
        {
            using var reader = new BinaryReader(open());
            return FromBinaryStream(reader);
        }
        catch (Exception exception)
        {
            Application.Current.Log.Error(failure);
            Application.Current.Log.Exception(exception);
            return null;
        }
    }
}
