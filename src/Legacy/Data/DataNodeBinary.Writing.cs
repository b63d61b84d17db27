/*
 * Writes a tree in the binary form that FromBinaryStream reads. ToBinaryStream puts the id first
 * and then hands over to one of three formats: texts in place, texts replaced by numbers from a
 * table in front, or that second form encrypted. WriteDataToBinary writes the nodes by recursion,
 * parent before children, with WriteCachedString for their names and contents. The layout is a
 * contract with the reader, so markers, order and number widths can only change on both sides
 * together.
 */
using Engine.Files;

namespace Legacy.Data;

public static partial class DataNodeBinary
{
    /// <summary>
    /// The bytes are complete before the file is touched, so a tree that cannot be written throws
    /// and leaves an existing file alone.
    /// </summary>
    public static void ToBinaryFile(DataNode mainNode, string fileName, BinaryFormat format) =>
        AtomicFile.Write(fileName, ToBinaryBytes(mainNode, format));

    public static byte[] ToBinaryBytes(DataNode mainNode, BinaryFormat format)
    {
        using var buffer = new MemoryStream(65536);
        using var writer = new BinaryWriter(buffer);
        ToBinaryStream(mainNode, writer, format);
        return buffer.ToArray();
    }

    public static void ToBinaryStream(DataNode mainNode, BinaryWriter writer, BinaryFormat format)
    {
        writer.Write(BinaryHeaderId);
        Action<DataNode, BinaryWriter> write = format switch
        {
            BinaryFormat.Simple => WriteSimpleFormat,
            BinaryFormat.SimpleCompresssed => WriteCompressedFormat,
            BinaryFormat.Encrypted => WriteEncryptedFormat,
            _ => throw new ArgumentOutOfRangeException(nameof(format), format, "There is no such form."),
        };
        write(mainNode, writer);
    }

    public static void WriteSimpleFormat(DataNode mainNode, BinaryWriter writer)
    {
        writer.Write(UncompressedHeader);
        // Without a table a null name throws, so unnamed list elements, such as those of
        // AddIntArray, need one of the other formats.
        WriteDataToBinary(mainNode, writer, null);
        writer.Write(FileEndMarker);
        writer.Flush();
    }

    public static void WriteCompressedFormat(DataNode mainNode, BinaryWriter writer)
    {
        writer.Write(CompressedHeader);
        // The argument is evaluated first, so the table is written before the nodes that refer to
        // it.
        WriteDataToBinary(mainNode, writer, WriteCompressedHeader(mainNode, writer));
        writer.Write(FileEndMarker);
        writer.Flush();
    }

    /// <summary>
    /// The inner part is a whole compressed form with its own version number but no id. No length
    /// is stored, so nothing may follow in the stream.
    /// </summary>
    public static void WriteEncryptedFormat(DataNode mainNode, BinaryWriter writer)
    {
        writer.Write(CompressedEncrypted);
        using var plain = new MemoryStream();
        using var inner = new BinaryWriter(plain);
        WriteCompressedFormat(mainNode, inner);
        using var cipher = CreateCipher();
        writer.Write(cipher.EncryptCbc(plain.ToArray(), cipher.IV));
        writer.Flush();
    }

    /// <summary>Writes the table of texts, and returns the number of each; the empty text is 0 and not in it.</summary>
    public static Dictionary<string, int> WriteCompressedHeader(DataNode mainNode, BinaryWriter writer)
    {
        var header = new Dictionary<string, int>(mainNode.TotalCount);
        AddToHeader(mainNode, header);
        writer.Write(header.Count);
        // The reader numbers the texts by position, so they must go out in the order of their
        // numbers; a dictionary promises no order.
        foreach (var (text, _) in header.OrderBy(entry => entry.Value))
        {
            writer.Write(text);
        }

        writer.Write(HeaderEndMarker);
        return header;
    }

    /// <param name="node">Written with all below it.</param>
    /// <param name="bw">Takes it.</param>
    /// <param name="header">The numbers of the texts; without it they are written in place.</param>
    public static void WriteDataToBinary(DataNode node, BinaryWriter bw, Dictionary<string, int>? header)
    {
        ArgumentNullException.ThrowIfNull(node);
        var hasContent = !string.IsNullOrEmpty(node.Content);
        // A node has one marker and so room for either a content or children. An empty content
        // beside children is allowed, and is dropped.
        if (hasContent && node.Count > 0)
        {
            throw new InvalidOperationException("Node can't contain content and subnodes");
        }

        // A node without content and children gets the empty marker whatever IsList says, and an
        // empty content reads back as null.
        bw.Write(
            hasContent ? ContentNodeMarker
            : node.Count == 0 ? EmptyNodeMarker
            : node.IsList ? ListNodeMarker
            : ObjectNodeMarker
        );
        WriteCachedString(node.Name, bw, header);
        if (hasContent)
        {
            WriteCachedString(node.Content, bw, header);
        }
        else if (node.Count > 0)
        {
            bw.Write(node.Count);
            node.Nodes.ForEach(child => WriteDataToBinary(child, bw, header));
        }
    }

    public static void WriteCachedString(string? val, BinaryWriter bw, Dictionary<string, int>? header)
    {
        if (header is null)
        {
            ArgumentNullException.ThrowIfNull(val);
            bw.Write(val);
            return;
        }

        // Null and empty share number 0, so a null name reads back as an empty one. Any other text
        // must be in the table, which means that the tree may not change after
        // WriteCompressedHeader; an unknown text throws.
        var index = string.IsNullOrEmpty(val) ? 0 : header[val];
        // The width depends on the size of the whole table and not on this number, since the
        // reader knows only the size. The largest number written in two bytes is 65534.
        if (header.Count < ManyTexts)
        {
            bw.Write((ushort)index);
        }
        else
        {
            bw.Write(index);
        }
    }

    private static void AddToHeader(DataNode node, Dictionary<string, int> header)
    {
        foreach (var text in (ReadOnlySpan<string?>)[node.Name, node.Content])
        {
            if (!string.IsNullOrEmpty(text))
            {
                // A known text keeps its first number, and as the count then stays the same the
                // numbers have no gaps. A root "a" with children b=x and a=y gives a 1, b 2, x 3
                // and y 4.
                header.TryAdd(text, header.Count + 1);
            }
        }

        node.Nodes.ForEach(child => AddToHeader(child, header));
    }
}
