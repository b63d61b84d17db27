/*
 * Fetches the title data and copies the base values of characters into PlayFabBaseCharData.
 * SyncBaseCharData waits for the answer, ExtractJson picks the entry out of it, and ExtractData
 * stores and logs the values. The outcome is left in m_SuccessfullyLoaded.
 */
using System.Text.Json;
using Engine;
using Engine.Async;

namespace Legacy.Online.Titles;

/// <summary>Brings the base values of the characters from the backend.</summary>
public static class PlayFabBaseCharDataSync
{
    internal const string Key = "BaseCharData";

    public static IEnumerable<Wait> SyncBaseCharData()
    {
        var request = TitleData.Current.Fetch();
        yield return Wait.For(request);
        // Reset only once the request has ended; after a failure the flag is false while the
        // earlier values remain.
        PlayFabBaseCharData.Instance.m_SuccessfullyLoaded = false;
        if (request.IsCompletedSuccessfully)
        {
            ExtractJson(request.Result);
        }
    }

    public static void ExtractJson(IReadOnlyDictionary<string, string> inTitleData)
    {
        // The value is itself JSON text holding an array, of which only the first element counts.
        // An empty array yields an element of kind Undefined, which fails the last test like any
        // other non-object.
        if (
            inTitleData.TryGetValue(Key, out var text)
            && TitleJson.Parse(text) is { ValueKind: JsonValueKind.Array } list
            && list.EnumerateArray().FirstOrDefault() is { ValueKind: JsonValueKind.Object } first
        )
        {
            PlayFabBaseCharData.Instance.m_SuccessfullyLoaded = ExtractData(first);
        }
    }

    /// <summary>False, with nothing changed, for data without a level.</summary>
    public static bool ExtractData(JsonElement inData)
    {
        // Read before anything is stored, so a refusal can't leave half an update.
        if (inData.ReadInt("Level") is not { } level)
        {
            return false;
        }

        var data = PlayFabBaseCharData.Instance;
        (data.m_Level, data.m_Hp) = (level, inData.ReadInt("HP") ?? 0);
        // Missing numbers become 0 and don't keep their former values: {"Level": 20} gives level
        // 20 with 0 HP and no increase.
        data.m_HpIncreasePerLevel = inData.ReadFloat("HpIncreasePerLevel") ?? 0;
        data.m_PrefWeaponStatLevelUp = inData.ReadFloat("PrefWeaponStatLevelUp") ?? 0;
        LogLoadedData();
        return true;
    }

    public static void LogLoadedData()
    {
        var (log, data) = (Application.Current.Log, PlayFabBaseCharData.Instance);
        log.Info("Loaded base char data:");
        log.Info($"Level: {data.m_Level}");
        log.Info($"HP: {data.m_Hp}");
        log.Info($"HpIncreasePerLevel: {data.m_HpIncreasePerLevel}");
        log.Info($"PrefWeaponStatLevelUp: {data.m_PrefWeaponStatLevelUp}");
    }
}
