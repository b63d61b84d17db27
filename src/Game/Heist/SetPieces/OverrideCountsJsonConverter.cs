/*
 * Writes the counts per difficulty as an object with a single "list" of pairs, and builds the
 * dictionary from such an object again.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>A bag's counts as the list of pairs in which they are stored. Of pairs with one key the first counts.</summary>
internal sealed class OverrideCountsJsonConverter : JsonConverter<GenericDictionary<Difficulty, int>>
{
    public override void WriteJson(
        JsonWriter writer,
        GenericDictionary<Difficulty, int>? value,
        JsonSerializer serializer
    ) => serializer.Serialize(writer, new { value!.list });

    /// <summary>
    /// The member name in WriteJson is the key that is looked up here, so the two must change
    /// together.
    /// </summary>
    public override GenericDictionary<Difficulty, int> ReadJson(
        JsonReader reader,
        Type objectType,
        GenericDictionary<Difficulty, int>? existingValue,
        bool hasExistingValue,
        JsonSerializer serializer
    )
    {
        var pairs = JObject
            .Load(reader)["list"]
            ?.ToObject<GenericDictionary<Difficulty, int>.KeyValuePair[]>(serializer);
        var counts = new GenericDictionary<Difficulty, int>();
        // A missing list leaves the dictionary empty, and each difficulty then uses the bag's own
        // desired count.
        foreach (var pair in pairs ?? [])
        {
            counts.TryAdd(pair.Key, pair.Value);
        }

        return counts;
    }
}
