/*
 * Reads typed values from the nodes of a plan. Required, and Word through it, throw when a key is
 * missing, while the other lookups by key fall back to zero, false, a given default or nothing.
 * The Row methods take an array that mixes words and numbers and separate them by kind, so the two
 * may stand in any order.
 */
using System.Text.Json.Nodes;

namespace Content.Levels;

/// <summary>The values of a plan's text, most of which may be left out.</summary>
internal static class PlanJson
{
    extension(JsonNode node)
    {
        // A key whose value is null counts as missing too.
        public JsonNode Required(string key) =>
            node[key] ?? throw new InvalidDataException($"Expected '{key}' in {node.GetPath()} of a plan.");

        public string Word(string key) => (string)node.Required(key)!;

        public float Number(string key, float otherwise = 0) => (float?)node[key] ?? otherwise;

        public bool Is(string key) => (bool?)node[key] ?? false;

        public IEnumerable<JsonNode> Each(string key) => node[key]?.AsArray().OfType<JsonNode>() ?? [];

        public string[] Words(string key) => [.. node.Each(key).Select(word => (string)word!)];

        // Case matters here, unlike in Choice, and an unknown name throws in both.
        public T[] Choices<T>(string key)
            where T : struct, Enum => Array.ConvertAll(node.Words(key), Enum.Parse<T>);

        public T Choice<T>(string key)
            where T : struct, Enum => node[key] is { } word ? Enum.Parse<T>((string)word!, ignoreCase: true) : default;

        public Dictionary<string, JsonNode> Members(string key) =>
            node[key]?.AsObject().ToDictionary(member => member.Key, member => member.Value!) ?? [];

        /// <summary>The numbers of a row such as ["desk", 1, 2, 3, 4, 0.9].</summary>
        public float[] RowNumbers() => [.. node.AsArray().Where(cell => !IsWord(cell)).Select(cell => (float)cell!)];

        public IEnumerable<string> RowWords() => node.AsArray().Where(IsWord).Select(cell => (string)cell!);

        // Throws for a row without any word.
        public string RowWord() => node.RowWords().First();
    }

    private static bool IsWord(JsonNode? cell) => cell?.GetValueKind() == System.Text.Json.JsonValueKind.String;
}
