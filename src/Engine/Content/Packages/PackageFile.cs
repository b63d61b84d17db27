/*
 * Opens a package from its bytes and hands out units by id. The constructor checks the signature,
 * notes where each block lies and unpacks block 0, the directory of each unit's block, offset,
 * length and links. LinksOf and SizeOf answer from that directory, while Read also unpacks the
 * block and slices the unit out of it. The tables stay unchanged after construction, and later
 * results sit in Lazy values, so threads can read side by side.
 */
using System.Collections.Concurrent;
using System.IO.Compression;
using Engine.Content.Serialization;

namespace Engine.Content.Packages;

/// <summary>A package in memory, which unpacks units as they are asked for. Any thread may ask.</summary>
internal sealed class PackageFile
{
    private readonly (int Length, ReadOnlyMemory<byte> Packed)[] _blocks;
    private readonly Lazy<ReadOnlyMemory<byte>>[] _shared;
    private readonly Dictionary<Guid, (int Block, int Offset, int Length, UnitLink[] Links)> _units = [];
    private readonly ConcurrentDictionary<Guid, Lazy<StoredUnit>>? _kept;

    /// <param name="bytes">Of the file.</param>
    /// <param name="isShared">Whether several applications load from it, which unpacks large units once for them all.</param>
    public PackageFile(ReadOnlyMemory<byte> bytes, bool isShared = false)
    {
        _kept = isShared ? [] : null;
        var file = new ByteCursor(bytes);
        if (!file.Take(PackageWriter.Signature.Length).Span.SequenceEqual(PackageWriter.Signature))
        {
            throw new InvalidDataException("it is no package of this version.");
        }

        _blocks = new (int, ReadOnlyMemory<byte>)[file.Count()];
        _shared =
        [
            .. Enumerable.Range(0, _blocks.Length).Select(block => new Lazy<ReadOnlyMemory<byte>>(() => Unpack(block))),
        ];
        for (var i = 0; i < _blocks.Length; i++)
        {
            // Unpacked length first, then packed length and bytes: the order in which
            // PackageWriter.Join writes them.
            _blocks[i] = (file.Number(), file.Take(file.Number()));
        }

        var directory = new ByteCursor(Unpack(0));
        for (var count = directory.Count(); count > 0; count--)
        {
            _units.Add(
                directory.Guid(),
                (directory.Number(), directory.Number(), directory.Number(), ReadLinks(directory))
            );
        }

        // Opening runs beside the frames, while a small unit is unpacked in one: have the first of them ready.
        if (_blocks is [_, { Length: <= PackageWriter.SharedBlockSize }, ..])
        {
            _ = _shared[1].Value;
        }
    }

    public UnitLink[] LinksOf(Guid id) =>
        _units.TryGetValue(id, out var unit)
            ? unit.Links
            : throw new InvalidDataException($"it lacks the unit {id:N}.");

    /// <summary>
    /// Throws KeyNotFoundException for an unknown id; Shelf asks only about units that have passed
    /// LinksOf in UnitLoading.Needed.
    /// </summary>
    public int SizeOf(Guid id) => _units[id].Length;

    /// <summary>
    /// Racing threads may each make a Lazy, but GetOrAdd stores one, so a large unit is unpacked
    /// once. A failure is kept as well and thrown again to later callers.
    /// </summary>
    public StoredUnit Read(Guid id) =>
        _kept is null || SizeOf(id) < StoredType.LargeBlock
            ? ReadAnew(id)
            : _kept.GetOrAdd(id, id => new(() => ReadAnew(id).WithSharedArrays())).Value;

    private StoredUnit ReadAnew(Guid id)
    {
        var (block, offset, length, links) = _units[id];
        // PackageWriter splits at the same limit: a unit of 131,073 bytes has its own block,
        // unpacked at each call, while one of 131,072 is cut from a shared block that stays in
        // memory.
        var bytes = length > PackageWriter.SharedBlockSize ? Unpack(block) : _shared[block].Value;
        return new StoredUnit(id, bytes.Slice(offset, length), links);
    }

    private static UnitLink[] ReadLinks(ByteCursor directory)
    {
        var links = new UnitLink[directory.Count()];
        for (var i = 0; i < links.Length; i++)
        {
            links[i] = new UnitLink(new UnitAddress(directory.Text(), directory.Guid()), directory.Number());
        }

        return links;
    }

    private ReadOnlyMemory<byte> Unpack(int block)
    {
        var (length, packed) = _blocks[block];
        if (packed.Length == length)
        {
            return packed;
        }

        var bytes = GC.AllocateUninitializedArray<byte>(length);
        // The array starts with arbitrary contents, so a result that is too short must be refused,
        // or its tail would be garbage.
        return BrotliDecoder.TryDecompress(packed.Span, bytes, out var written) && written == length
            ? bytes
            : throw new InvalidDataException("a block cannot be unpacked.");
    }
}
