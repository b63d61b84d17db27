namespace Content.Texts;

/// <summary>A table of things that have a name under their id and a sentence under the id with _DESCRIPTION.</summary>
internal abstract class PhraseTable : TextTable
{
    protected void Add(string key, Phrase text) => Rows.Add(new(key, [.. text.Texts], GetType().Name));

    protected void Add(string id, Phrase name, Phrase description)
    {
        Add(id, name);
        Add($"{id}_DESCRIPTION", description);
    }
}
