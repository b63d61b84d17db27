using Newtonsoft.Json;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Serialization;

namespace Services.Functions;

/// <summary>Keeps the level on a player's card equal to that of their track, whatever the game wrote there.</summary>
internal static class ProfileLevel
{
    /// <summary>A player who has no card yet gets the level when the game writes one.</summary>
    public static void Store(IPlayerRecords records, int level)
    {
        if (
            records.GetObject(nameof(ProfileData)) is { } stored
            && Correct(stored, level) is var corrected
            && corrected != stored
        )
        {
            records.SetObject(nameof(ProfileData), corrected);
        }
    }

    /// <summary>The card with that level. A damaged one is left as it is, for the game to put aside.</summary>
    public static string Correct(string card, int level)
    {
        try
        {
            var profile = JsonSerializerFactory.Default.DeserializeFromString<Newtonsoft.Json.Linq.JObject>(card);

            // The game reads names in any case, so "level" would outvote "Level".
            var claims = profile
                .Properties()
                .Where(member => member.Name.Equals(nameof(ProfileData.Level), StringComparison.OrdinalIgnoreCase))
                .ToList();
            if (claims is [var only] && only.Value.ToString() == level.ToString())
            {
                return card;
            }

            claims.ForEach(claim => claim.Remove());
            profile[nameof(ProfileData.Level)] = level;
            return profile.ToString(Formatting.None);
        }
        catch (Exception exception) when (exception is JsonException or InvalidCastException)
        {
            return card;
        }
    }
}
