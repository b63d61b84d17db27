/*
 * Maps the serialized fields of types to the columns of a table. The constructor takes over the
 * columns of a given header row; AddType then matches fields to them by name and appends columns
 * for the rest. Descriptor collects entries for headers and fields alike, so several entries may
 * share a column. CreateCsvHeader turns those entries back into a header row, and GetItemType
 * finds the type that a row names.
 */
using Engine;

namespace Legacy.Data;

/// <summary>Which field of which type stands in which column. Fields of one name share a column.</summary>
public sealed class CsvDataDescriptor
{
    /// <summary>The header of the column that names each row's type.</summary>
    public const string ItemTypeHeaderName = "itemType?";

    private readonly Dictionary<string, Type> _typeDictionary = [];
    private readonly Dictionary<string, int> _columnDictionary = [];
    private List<string?>? _csvHeader;
    private int _totalColumns;

    public CsvDataDescriptor(IReadOnlyList<string>? headerRow)
    {
        foreach (var (column, header) in (headerRow ?? []).Index())
        {
            if (header != ItemTypeHeaderName)
            {
                var name = FreeName(header);
                _columnDictionary[name] = column;
                // Type and field are null, as the header alone doesn't tell whose column it is.
                Descriptor.Add(new(column, name, null, null));
                _totalColumns = column + 1;
            }
            else if (ItemTypeColumn < 0)
            {
                ItemTypeColumn = column;
            }
            else
            {
                Application.Current.Log.Warning($"Header contains duplicate {ItemTypeColumn} second is ignored!");
            }
        }
    }

    public List<DataDescriptorItem> Descriptor { get; } = [];

    /// <summary>-1 for a table of one type.</summary>
    public int ItemTypeColumn { get; private set; } = -1;

    /// <summary>For a table of one type, whose fields take the columns of their names or new ones.</summary>
    public static CsvDataDescriptor CreateDescriptor(Type type, IReadOnlyList<string>? headerRow)
    {
        var descriptor = new CsvDataDescriptor(headerRow);
        descriptor.AddType(type);
        return descriptor;
    }

    /// <summary>For a table of several types, whose first column names them.</summary>
    public static CsvDataDescriptor CreateDescriptor(IEnumerable<Type> types, IReadOnlyList<string>? headerRow)
    {
        var descriptor = new CsvDataDescriptor(headerRow) { ItemTypeColumn = 0, _totalColumns = 1 };
        descriptor.Descriptor.Add(new(0, ItemTypeHeaderName, null, null));
        foreach (var type in types)
        {
            // For types A with x, y and B with y, z and no header row, the type name takes column
            // 0, x 1, y 2 and z 3; B's y reuses 2.
            descriptor.AddType(type);
        }

        return descriptor;
    }

    public void AddType(Type type)
    {
        // The key is the type's short name, so a second type of the same name, even from another
        // namespace, throws.
        _typeDictionary.Add(type.Name, type);
        foreach (var field in SerializedFields.Of(type))
        {
            if (!_columnDictionary.TryGetValue(field.Name, out var column))
            {
                _columnDictionary[field.Name] = column = _totalColumns++;
            }

            Descriptor.Add(new(column, field.Name, type, field));
        }
    }

    public IReadOnlyList<string?> CreateCsvHeader()
    {
        // Built once and kept, so add the types before the first call.
        if (_csvHeader is null)
        {
            _csvHeader = [];
            Descriptor.ForEach(item => SetCell(_csvHeader, item.ColumnIndex, item.HeaderName));
        }

        return _csvHeader;
    }

    public Type? GetItemType(string typeValue) => _typeDictionary.GetValueOrDefault(typeValue);

    internal static void SetCell(List<string?> row, int column, string? value)
    {
        // Fills up with nulls to the column and never cuts a longer row: one cell and column 3
        // give four cells.
        row.Resize(Math.Max(row.Count, column + 1), null);
        row[column] = value;
    }

    /// <summary>
    /// Headers a, a, a become a, a_dup_0, a_dup_1; the first keeps the plain name, by which AddType
    /// matches a field.
    /// </summary>
    private string FreeName(string header)
    {
        if (!_columnDictionary.ContainsKey(header))
        {
            return header;
        }

        Application.Current.Log.Warning($"Header contains duplicate {header} !");
        var copy = 0;
        while (_columnDictionary.ContainsKey($"{header}_dup_{copy}"))
        {
            copy++;
        }

        return $"{header}_dup_{copy}";
    }
}
