using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Serialization;

namespace Services.Functions;

/// <summary>
/// Keeps the name and the level on a player's card, which is what others see of him, equal to those of his account and his
/// track, whatever the game wrote there.
/// </summary>
internal static class ProfileCard
{
    /// <summary>A real one has a few hundred characters. To read long ones would keep the services' one thread busy.</summary>
    private const int MostCharacters = 4 << 10;

    /// <summary>A player who has no card yet gets the level when the game writes one.</summary>
    public static void StoreLevel(IPlayerRecords records, int level)
    {
        if (
            records.GetObject(nameof(ProfileData)) is { } stored
            && WithLevel(stored, level) is var corrected
            && corrected != stored
        )
        {
            records.SetObject(nameof(ProfileData), corrected);
        }
    }

    public static string WithLevel(string card, int level) => With(card, nameof(ProfileData.Level), level);

    /// <summary>Without a name, the card has none either.</summary>
    public static string WithName(string card, string? name) => With(card, nameof(ProfileData.Name), new JValue(name));

    /// <summary>A damaged card is left as it is, for the game to put aside.</summary>
    private static string With(string card, string member, JToken value)
    {
        Refuse.If(
            card.Length > MostCharacters,
            PlayFabErrorCode.InvalidParams,
            $"A player's card has {MostCharacters} characters at most."
        );
        try
        {
            var profile = JsonSerializerFactory.Default.DeserializeFromString<JObject>(card);

            // The game reads members in any case, so "level" would outvote "Level".
            var claims = profile
                .Properties()
                .Where(claim => claim.Name.Equals(member, StringComparison.OrdinalIgnoreCase))
                .ToList();
            if (claims is [var only] && JToken.DeepEquals(only.Value, value))
            {
                return card;
            }

            claims.ForEach(claim => claim.Remove());
            profile[member] = value;
            return profile.ToString(Formatting.None);
        }
        catch (Exception exception) when (exception is JsonException or InvalidCastException)
        {
            return card;
        }
    }
}
