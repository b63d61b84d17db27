/*
 * Keeps one shared set of base values; the initial ones stand until PlayFabBaseCharDataSync reads
 * an entry that has a level.
 */
using Engine;

namespace Legacy.Online.Titles;

/// <summary>The values that all characters start from.</summary>
public sealed class PlayFabBaseCharData
{
    public bool m_SuccessfullyLoaded;
    public int m_Level = 14;
    public int m_Hp = 200;
    public float m_HpIncreasePerLevel = 0.05f;
    public float m_PrefWeaponStatLevelUp;

    public static PlayFabBaseCharData Instance => Application.Current.Facility<PlayFabBaseCharData>();
}
