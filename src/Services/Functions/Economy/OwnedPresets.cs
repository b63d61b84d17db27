using BackendData;
using Engine.Reactive;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Serialization;

namespace Services.Functions;

/// <summary>Keeps a player's presets to gear, attachments and skills that are theirs, whatever the game wrote there.</summary>
internal static class OwnedPresets
{
    public const string ObjectName = "LoadoutPresetsModel";

    /// <summary>A real player's have a few thousand. Unpacking more would keep the services' one thread busy.</summary>
    private const int MostCharacters = 32 << 10;

    /// <summary>A real player's have some forty, each of which is looked up in the inventory.</summary>
    private const int MostSlots = 200;

    private static readonly JsonSerializer Json = JsonSerializerFactory.Default;
    private static readonly JArray Fallback = JArray.FromObject(Starters.Presets, Json);

    /// <summary>
    /// The presets, with starter gear in place of what is not the player's. The game writes them packed, and reads them
    /// either way. Damaged ones are left for the game.
    /// </summary>
    public static string Correct(string presets, PlayerEconomy player)
    {
        var unpacked = Unpack(presets);
        var json = unpacked ?? presets;
        Refuse.If(
            json.Length > MostCharacters,
            PlayFabErrorCode.InvalidParams,
            $"A player's presets have {MostCharacters} characters at most."
        );
        var corrected = CorrectJson(json, player);
        return corrected == json ? presets
            : unpacked is null ? corrected
            : GzipUtils.ZipToBase64JsonString(corrected);
    }

    /// <summary>Null if it is not packed, by the same test as the game's.</summary>
    private static string? Unpack(string presets)
    {
        try
        {
            return GzipUtils.UnzipFromBase64JsonString(presets, MostCharacters);
        }
        catch (Exception exception) when (exception is FormatException or ArgumentException)
        {
            return null;
        }
        catch (InvalidDataException damage)
        {
            throw Refusal.Invalid($"The presets cannot be unpacked. {damage.Message}");
        }
    }

    private static string CorrectJson(string presets, PlayerEconomy player)
    {
        try
        {
            var model = Json.DeserializeFromString<JObject>(presets);
            var isChanged = false;

            // The game reads names in any case.
            var slots = model
                .Properties()
                .Where(member => member.Name.Equals("Presets", StringComparison.OrdinalIgnoreCase))
                .SelectMany(member => (member.Value as JArray ?? []).OfType<JObject>().Index())
                .SelectMany(preset => preset.Item.Properties().Select(slot => (preset.Index, Slot: slot)))
                .ToList();
            Refuse.If(
                slots.Count > MostSlots,
                PlayFabErrorCode.InvalidParams,
                $"A player's presets have {MostSlots} places for gear at most."
            );
            foreach (var (index, slot) in slots.Where(place => !IsOwned(place.Slot.Value, player)))
            {
                var starters = (JObject)Fallback[index % Fallback.Count];
                slot.Value =
                    starters.GetValue(slot.Name, StringComparison.OrdinalIgnoreCase)?.DeepClone()
                    ?? JValue.CreateNull();
                isChanged = true;
            }

            return isChanged ? model.ToString(Formatting.None) : presets;
        }
        catch (Exception exception) when (exception is JsonException or InvalidCastException)
        {
            return presets;
        }
    }

    private static bool IsOwned(JToken slot, PlayerEconomy player)
    {
        var gear = slot.ToObject<Gear>(Json);
        return gear is null
            || (gear.Id?.Value is not { IsValid: true } id || player.Has(id))
                // What everybody's gear comes in is for no sale, and in nobody's inventory.
                && (
                    gear.SkinId?.Value is not { IsValid: true } skin
                    || player.Rules.Find(skin) is null
                    || player.Has(skin)
                )
                && (
                    gear.Attachments?.Value.Attachments is not (> 0 and var fitted)
                    || player.MayFit(gear.Id!.Value, fitted)
                )
                && (gear.Skills is null || player.MayLearn(gear.Skills, gear.AcedSkills));
    }

    private readonly record struct Fitting(ushort Attachments);

    private sealed record Gear(
        ReactiveProperty<ShortId>? Id,
        ReactiveProperty<ShortId>? SkinId,
        ReactiveProperty<Fitting>? Attachments,
        ReactiveBitArray? Skills,
        ReactiveBitArray? AcedSkills
    );
}
