/*
 * Turns the backend's list of character preferences into entries of WeaponDefs, AbilityDefs and
 * PlayFabCharacterInfo. SyncCharacterInfo waits for the title data, ExtractJson clears the two
 * tables once it has a usable list, and ExtractData goes through the characters one by one. Names
 * arrive as free text, so the Get methods normalise them with Plain before looking them up.
 * Whether the whole list was read is left in m_SuccessfullyLoaded.
 */
using System.Text.Json;
using Engine;
using Engine.Async;
using Legacy.Characters;
using Legacy.Items;
using static Legacy.Characters.PlayerDefs;

namespace Legacy.Online.Titles;

/// <summary>Brings each character's favourite weapon and passive ability from the backend into the tables.</summary>
public static class PlayFabCharacterInfoSync
{
    internal const string Key = "PreferredCharWeaponsAndPassiveAbilities";

    /// <summary>
    /// Keys must be in the form that Plain returns, lower case and without outer spaces, or they
    /// are never found. Two names, "benvar" and "pemmer", lead to the same character.
    /// </summary>
    private static readonly Dictionary<string, PlayerCharacter> Characters = new()
    {
        ["tavrin"] = PlayerCharacter.Tavrin,
        ["oskel"] = PlayerCharacter.Oskel,
        ["ludrik"] = PlayerCharacter.Ludrik,
        ["benvar"] = PlayerCharacter.Benvar,
        ["pemmer"] = PlayerCharacter.Benvar,
        ["ithel"] = PlayerCharacter.Ithel,
        ["sarrow"] = PlayerCharacter.Sarrow,
        ["harrick"] = PlayerCharacter.Harrick,
        ["brundt"] = PlayerCharacter.Brundt,
        ["vesna"] = PlayerCharacter.Vesna,
        ["corvane"] = PlayerCharacter.Corvane,
        ["maddock"] = PlayerCharacter.Maddock,
        ["isolde"] = PlayerCharacter.Isolde,
    };

    /// <summary>
    /// Keys are the backend's words in Plain's form, and several differ from the enum's names:
    /// "ironman" stands for HardenedPlates and "swansong" for FinalStand.
    /// </summary>
    private static readonly Dictionary<string, PassiveAbilityType> Abilities = new()
    {
        ["revivetime"] = PassiveAbilityType.ReviveTime,
        ["reloadspeed"] = PassiveAbilityType.ReloadSpeed,
        ["startdrill"] = PassiveAbilityType.StartDrill,
        ["runspeed"] = PassiveAbilityType.RunSpeed,
        ["headshotdamage"] = PassiveAbilityType.HeadshotDamage,
        ["ironman"] = PassiveAbilityType.HardenedPlates,
        ["diehard"] = PassiveAbilityType.Unbowed,
        ["quickdraw"] = PassiveAbilityType.QuickDraw,
        ["insideman"] = PassiveAbilityType.FixerContact,
        ["anarchist"] = PassiveAbilityType.Firebrand,
        ["cleanhit"] = PassiveAbilityType.CleanHit,
        ["blastresistance"] = PassiveAbilityType.BlastResistance,
        ["fastandfurious"] = PassiveAbilityType.Afterburn,
        ["vampire"] = PassiveAbilityType.Vampire,
        ["swansong"] = PassiveAbilityType.FinalStand,
    };

    /// <summary>The tables keep what they have until an answer is there to replace it.</summary>
    public static IEnumerable<Wait> SyncCharacterInfo()
    {
        var request = TitleData.Current.Fetch();
        yield return Wait.For(request);
        // Reset after the wait, so the flag keeps its former value while a request is under way
        // and is false if that request fails.
        PlayFabCharacterInfo.Instance.m_SuccessfullyLoaded = false;
        if (request.IsCompletedSuccessfully)
        {
            ExtractJson(request.Result);
        }
    }

    public static void ExtractJson(IReadOnlyDictionary<string, string> inTitleData)
    {
        if (
            inTitleData.TryGetValue(Key, out var text)
            && TitleJson.Parse(text) is { ValueKind: JsonValueKind.Array } list
        )
        {
            // Cleared only after the text has parsed as an array, so a missing key or another kind
            // of JSON leaves both tables alone. An empty array does clear them, and counts as
            // loaded.
            WeaponDefs.ClearPreferredWeapons();
            AbilityDefs.ClearPassiveAbilities();
            PlayFabCharacterInfo.Instance.m_SuccessfullyLoaded = ExtractData(list);
        }
    }

    /// <summary>False if it ends early, at a character that lacks something.</summary>
    public static bool ExtractData(JsonElement inList)
    {
        // Elements that aren't objects are skipped, but an incomplete object ends the run. Of [A,
        // 5, B without a weapon, C], A is stored, 5 is passed over, B returns false and C isn't
        // reached; A stays stored, and nothing is logged.
        foreach (var element in inList.EnumerateArray().Where(element => element.ValueKind == JsonValueKind.Object))
        {
            if (ExtractItemInfo(element) is not { } item)
            {
                return false;
            }

            AssignPreferredWeaponInfo(item);
            AssignPreferredPassiveAbilityInfo(item);
            PlayFabCharacterInfo.Instance.m_Characters.Add(item);
        }

        LogLoadedData();
        return true;
    }

    /// <summary>Null without a name, a weapon or an ability.</summary>
    public static PlayFabCharacterInfoItem? ExtractItemInfo(JsonElement inData) =>
        inData.ReadText("Name") is { } name
        && inData.ReadText("PreferredWeapon") is { } weapon
        && inData.ReadText("PreferredAbility") is { } ability
            ? new(
                name,
                inData.ReadFloat("DamageMultiplier") ?? 1,
                weapon,
                ability,
                inData.ReadFloat("PreferredAbilityValue") / 100 ?? 1
            )
            : null;

    /// <summary>
    /// The multiplier is used as it was sent, so 1.5 stays 1.5, and ExtractItemInfo puts 1 for a
    /// missing one. An unrecognised weapon is still entered, with the class Unknown.
    /// </summary>
    public static void AssignPreferredWeaponInfo(PlayFabCharacterInfoItem inItem) =>
        WeaponDefs.AddPreferredWeaponInfo(
            GetPlayerCharacter(inItem),
            new()
            {
                m_WeaponClass = GetPreferredWeapon(inItem),
                m_WeaponDamageMultiplier = inItem.m_PreferredWeaponDamageMultiplier,
            }
        );

    /// <summary>
    /// The value is a fraction by now: ExtractItemInfo divides the backend's percentage by 100, so
    /// 25 arrives as 0.25. The division comes before the fallback, so a missing value gives 1 and
    /// not 0.01.
    /// </summary>
    public static void AssignPreferredPassiveAbilityInfo(PlayFabCharacterInfoItem inItem) =>
        AbilityDefs.AddPassiveAbilityInfo(
            GetPlayerCharacter(inItem),
            new() { m_Type = GetPreferredPassiveAbility(inItem), m_Value = inItem.m_PreferredAbilityValue }
        );

    /// <summary>
    /// A name that isn't in the table gives the enum's default value and no error, so the item's
    /// weapon and ability are entered under that value.
    /// </summary>
    public static PlayerCharacter GetPlayerCharacter(PlayFabCharacterInfoItem inItem) =>
        Characters.GetValueOrDefault(Plain(inItem.m_Name));

    /// <summary>
    /// Names None outright for unknown abilities, so the result doesn't depend on which member is
    /// the enum's default.
    /// </summary>
    public static PassiveAbilityType GetPreferredPassiveAbility(PlayFabCharacterInfoItem inItem) =>
        Abilities.TryGetValue(Plain(inItem.m_PreferredAbility), out var type) ? type : PassiveAbilityType.None;

    /// <summary>
    /// "SniperRifle " matches, as case and outer spaces are dropped; "Sniper Rifle" gives Unknown,
    /// because the inner space stays.
    /// </summary>
    public static WeaponDefs.WeaponClass GetPreferredWeapon(PlayFabCharacterInfoItem inItem) =>
        Plain(inItem.m_PreferredWeapon) switch
        {
            "rifle" => WeaponDefs.WeaponClass.Rifle,
            "shotgun" => WeaponDefs.WeaponClass.Shotgun,
            "sniperrifle" => WeaponDefs.WeaponClass.SniperRifle,
            _ => WeaponDefs.WeaponClass.Unknown,
        };

    public static void LogLoadedData()
    {
        var log = Application.Current.Log;
        log.Info("Loaded preferred data:");
        // Names the record's parts by position. Weapon and ability are both strings, so swapping
        // them would still compile and mislabel the log. Lists all of m_Characters, including
        // entries from earlier synchronisations.
        foreach (var (name, multiplier, weapon, ability, value) in PlayFabCharacterInfo.Instance.m_Characters)
        {
            log.Info(
                $"{name}:  PreferredWeapon: {weapon} PreferredWeaponDamageMultiplier: {multiplier} "
                    + $"PreferredAbilityValue: {value} PreferredAbility: {ability}"
            );
        }
    }

    /// <summary>
    /// Lowers by the invariant culture, so the keys match whatever the machine's language; under
    /// Turkish rules "I" wouldn't become "i".
    /// </summary>
    private static string Plain(string text) => text.Trim().ToLowerInvariant();
}
