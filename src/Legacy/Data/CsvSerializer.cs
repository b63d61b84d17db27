/*
 * Converts objects to CSV text and back by reflection, with a CsvDataDescriptor that says which
 * column belongs to which field of which type. Writing goes from SerializeData through Write to
 * Serialize for a row and GetValue for a cell. Reading parses the text, builds a descriptor from
 * the header row if none is given, then creates an object for a row and lets Deserialize and
 * SetValue fill it. The overloads for mixed types also need a type column, which picks the class
 * of a row. Fields are matched by exact runtime type in both directions.
 */
using System.Globalization;
using System.Reflection;
using Engine;

namespace Legacy.Data;

/// <summary>Turns objects into tables and back, a row for each.</summary>
public static class CsvSerializer
{
    /// <summary>Objects of one type; without a descriptor its fields are the columns.</summary>
    public static string SerializeData<T>(
        IEnumerable<T> data,
        CsvDataDescriptor? descriptor,
        CsvParser.DelimiterType delimiter
    )
        where T : class => Write(data, descriptor ?? CsvDataDescriptor.CreateDescriptor(typeof(T), null), delimiter);

    /// <summary>Objects of any types; without a descriptor the first column names them.</summary>
    public static string SerializeData(
        IEnumerable<object> data,
        CsvDataDescriptor? descriptor,
        CsvParser.DelimiterType delimiter
    )
    {
        // The list is made once because the objects are walked twice, first for their types and
        // then for their rows; a lazy sequence could yield different objects the second time.
        var items = data.ToList();
        var types = items.Select(item => item.GetType()).Distinct();
        return Write(items, descriptor ?? CsvDataDescriptor.CreateDescriptor(types, null), delimiter);
    }

    public static List<string?> Serialize(object item, CsvDataDescriptor descriptor)
    {
        List<string?> row = [];
        if (descriptor.ItemTypeColumn >= 0)
        {
            CsvDataDescriptor.SetCell(row, descriptor.ItemTypeColumn, item.GetType().Name);
        }

        // Columns of other types are passed over, so in a mixed table a row has values only under
        // its own type's columns. The comparison is exact: an object of a derived class does not
        // match a column described for its base class.
        foreach (var (column, _, type, field) in descriptor.Descriptor)
        {
            if (type == item.GetType())
            {
                CsvDataDescriptor.SetCell(row, column, GetValue(item, field!));
            }
        }

        return row;
    }

    public static string? GetValue(object obj, FieldInfo field)
    {
        // The boxed value decides the case, not the declared type of the field. A null that is not
        // in a string field matches none of the first three cases and ends in the default, with a
        // warning.
        switch (field.GetValue(obj))
        {
            case null when field.FieldType == typeof(string):
                return null;
            case float number:
                // A throwaway node lends its number format of seven digits, so large values are
                // rounded: 16777216 becomes 1.677722E+07, which reads back as 16777220.
                return new DataNode(null).AddFloat(null, number).Content;
            case (string or bool or int or Enum) and var value:
                return Convert.ToString(value, CultureInfo.InvariantCulture);
            default:
                Application.Current.Log.Warning($"Field type {field.FieldType.Name} serialization not supported!");
                return null;
        }
    }

    public static List<T> DeserializeData<T>(
        string csvString,
        CsvDataDescriptor? descriptor,
        int headerRow,
        CsvParser.DelimiterType delimiter
    )
        where T : class, new() =>
        DeserializeData<T>(CsvParser.ParseString(csvString, delimiter), descriptor, headerRow);

    public static List<T> DeserializeData<T>(List<List<string>> parsedCsv, CsvDataDescriptor? descriptor, int headerRow)
        where T : class, new()
    {
        // Must come before the header row is indexed, so that a short table gives a clear
        // ArgumentException.
        RequireRow(parsedCsv, headerRow);
        descriptor ??= CsvDataDescriptor.CreateDescriptor(typeof(T), parsedCsv[headerRow]);
        List<T> items = [];
        // Rows above the header are dropped along with it. A row without cells makes no object, so
        // the result can be shorter than the table.
        foreach (var row in parsedCsv.Skip(headerRow + 1).Where(row => row.Count > 0))
        {
            var item = new T();
            Deserialize(item, row, descriptor);
            items.Add(item);
        }

        return items;
    }

    /// <summary>Objects of several types; a row whose type is unknown is passed over.</summary>
    public static List<object> DeserializeData(
        string csvString,
        CsvDataDescriptor? descriptor,
        int headerRow,
        CsvParser.DelimiterType delimiter,
        IReadOnlyCollection<Type>? customTypes
    )
    {
        var rows = CsvParser.ParseString(csvString, delimiter);
        RequireRow(rows, headerRow);
        return DeserializeData(rows, descriptor, headerRow, delimiter, customTypes);
    }

    /// <inheritdoc cref="DeserializeData(string, CsvDataDescriptor?, int, CsvParser.DelimiterType, IReadOnlyCollection{Type}?)"/>
    public static List<object> DeserializeData(
        List<List<string>> parsedCsv,
        CsvDataDescriptor? descriptor,
        int headerRow,
        CsvParser.DelimiterType delimiter,
        IReadOnlyCollection<Type>? customTypes
    )
    {
        // The types and the header row are looked at only if no descriptor is given; with one,
        // customTypes may be null and is ignored.
        descriptor ??= CsvDataDescriptor.CreateDescriptor(
            customTypes
                ?? throw new InvalidOperationException(
                    "descriptor for generic import can't be null, you must at least specify types!"
                ),
            parsedCsv[headerRow]
        );
        if (descriptor.ItemTypeColumn < 0)
        {
            throw new ArgumentException("descriptor for generic import must have type column set!");
        }

        List<object> items = [];
        foreach (var row in parsedCsv.Skip(headerRow + 1))
        {
            // A row too short to reach the type column gives null here, and like one with an empty
            // type cell it is skipped without a log entry.
            if (row.ElementAtOrDefault(descriptor.ItemTypeColumn) is not { Length: > 0 } name)
            {
                continue;
            }

            if (descriptor.GetItemType(name) is not { } type)
            {
                Application.Current.Log.Warning($"Can't instantiate type {name} this type is not in the descriptor!");
                continue;
            }

            // Needs a public constructor without parameters; a type that lacks one throws here and
            // ends the whole import.
            var item = Activator.CreateInstance(type)!;
            Deserialize(item, row, descriptor);
            items.Add(item);
        }

        return items;
    }

    public static void Deserialize(object obj, IReadOnlyList<string> dataRow, CsvDataDescriptor descriptor)
    {
        foreach (var (column, _, type, field) in descriptor.Descriptor)
        {
            // A row may be shorter than the header: fields whose cells are missing keep what the
            // constructor gave them. In a mixed table this also keeps the columns of other types
            // away from the object.
            if (column < dataRow.Count && type == obj.GetType())
            {
                SetValue(obj, field!, dataRow[column]);
            }
        }
    }

    /// <summary>Reads a cell as people type it: with spaces among digits, a decimal comma, or "yes".</summary>
    public static void SetValue(object obj, FieldInfo field, string value)
    {
        // Text that does not parse as an enumeration, int or float leaves the field as it was. A
        // bool has no such failure, since whatever is not recognised is stored as false.
        var type = field.FieldType;
        var log = Application.Current.Log;
        if (type.IsEnum)
        {
            // Names must match in case, but the text of a number is accepted too, even one that no
            // member has.
            if (Enum.TryParse(type, value.Trim(), out var parsed))
            {
                field.SetValue(obj, parsed);
            }
            else
            {
                log.Error($"Failed to parse enumeration {value.Trim()}");
            }
        }
        else if (type == typeof(string))
        {
            field.SetValue(obj, value);
        }
        else if (type == typeof(bool))
        {
            field.SetValue(obj, value.Trim().ToLowerInvariant() is "true" or "yes");
        }
        else if (type == typeof(int))
        {
            // Only spaces are removed, so "1 000" gives 1000, while "1.5" is refused and the field
            // stays unchanged.
            if (new DataNode(null) { Content = value.Replace(" ", "") }.ReadAsInt(out var number))
            {
                field.SetValue(obj, number);
            }
        }
        else if (type == typeof(float))
        {
            // The comma has to become a dot first, because ReadAsFloat takes commas for group
            // separators: "1 234,5" turns into "1234.5". A cell with both signs, such as
            // "1,234.5", becomes "1.234.5" and is refused.
            if (new DataNode(null) { Content = value.Replace(" ", "").Replace(',', '.') }.ReadAsFloat(out var number))
            {
                field.SetValue(obj, number);
            }
        }
        else
        {
            log.Error($"Field type {field.Name} in {obj.GetType().FullName} is of unsupported type {type.FullName}");
        }
    }

    private static string Write(
        IEnumerable<object> items,
        CsvDataDescriptor descriptor,
        CsvParser.DelimiterType delimiter
    ) =>
        CsvParser.ConvertToCsv(
            items.Select(item => Serialize(item, descriptor)).Prepend(descriptor.CreateCsvHeader()),
            delimiter
        );

    private static void RequireRow(List<List<string>> rows, int headerRow)
    {
        if (headerRow >= rows.Count)
        {
            throw new ArgumentException("Header row index bigger then data!", nameof(headerRow));
        }
    }
}
