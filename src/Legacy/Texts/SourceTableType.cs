namespace Legacy.Texts;

/// <summary>What a table's source is: the name of a resource, the path of a file, or the table itself.</summary>
public enum SourceTableType
{
    CsvResource = 0,
    CsvFile = 1,
    TsvString = 2,
}
