/*
 * Keeps the shared list of character preferences that PlayFabCharacterInfoSync fills, and finds
 * entries by name.
 */
using Engine;

namespace Legacy.Online.Titles;

/// <summary>What the backend says each character does best.</summary>
public sealed class PlayFabCharacterInfo
{
    public bool m_SuccessfullyLoaded;

    public static PlayFabCharacterInfo Instance => Application.Current.Facility<PlayFabCharacterInfo>();

    /// <summary>Grows with every synchronisation.</summary>
    public List<PlayFabCharacterInfoItem> m_Characters { get; } = [];

    /// <summary>
    /// Compares the name exactly, including case and spaces, unlike the lookups in
    /// PlayFabCharacterInfoSync. Gives the earliest match, or null.
    /// </summary>
    public PlayFabCharacterInfoItem? GetInfoByCharacterName(string inName) =>
        m_Characters.Find(character => character.m_Name == inName);
}

/// <summary>
/// LogLoadedData takes this apart by position, so the order of the parameters matters there.
/// </summary>
public sealed record PlayFabCharacterInfoItem(
    string m_Name,
    float m_PreferredWeaponDamageMultiplier,
    string m_PreferredWeapon,
    string m_PreferredAbility,
    float m_PreferredAbilityValue
);
