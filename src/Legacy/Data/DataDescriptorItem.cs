using System.Reflection;

namespace Legacy.Data;

/// <summary>A column of a table and the field that fills it; a column that only a header row names has none.</summary>
public sealed record DataDescriptorItem(int ColumnIndex, string HeaderName, Type? Type, FieldInfo? Field);
