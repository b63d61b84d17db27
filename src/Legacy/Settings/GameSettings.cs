/*
 * Holds what the display shows and some habits of play, each with the value it has until a stored
 * one replaces it. Stored names them for the file. The static properties for automatic fire and
 * aim keep nothing themselves: they pass through to Controlls, which also stores those values.
 */
namespace Legacy.Settings;

/// <summary>
/// A new GameSettings starts with Targeted.
/// </summary>
public enum EnemyHpBarType
{
    AlwaysOn = 0,
    Targeted = 1,
    AlwaysOff = 2,
}

/// <summary>Who may see and join a game that is played alone.</summary>
public enum SinglePlayerVisibility
{
    AlwaysSingle = 0,
    VisibleForFriends = 1,
    VisibleAll = 2,
}

/// <summary>
/// A new GameSettings starts with Classic.
/// </summary>
public enum HealthBarType
{
    Classic = 0,
    Absolute = 1,
    Percentage = 2,
}

/// <summary>What the display shows, and a few habits of play.</summary>
public sealed class GameSettings : SettingsBase
{
    public readonly SmartValueStruct<bool> m_ShowHP = new(false);
    public readonly SmartValueStruct<bool> m_AutoMelee = new(true);
    public readonly SmartValueStruct<bool> m_Subtitles = new(true);
    public readonly SmartValueStruct<bool> m_ShowFps = new(false);
    public readonly SmartValueStruct<bool> m_ShowObjective = new(false);
    public readonly SmartValueStruct<bool> m_ShowNotifications = new(true);
    public readonly SmartValueStruct<EnemyHpBarType> m_EnemyBars = new(EnemyHpBarType.Targeted);
    /// <summary>
    /// Starts with the most open choice, so a game played alone is visible to all until the player
    /// narrows it.
    /// </summary>
    public readonly SmartValueStruct<SinglePlayerVisibility> m_SinglePlayerVisibility = new(
        SinglePlayerVisibility.VisibleAll
    );
    public readonly SmartValueStruct<HealthBarType> m_HealthBar = new(HealthBarType.Classic);

    public static GameSettings Current => Find<GameSettings>();

    // These live among the controls.
    public static bool AutoFire => Controlls.Current.m_ShootMode.Value == Controlls.ShootMode.AutoFire;

    /// <summary>
    /// Reads and writes the value in Controlls, so it is saved with the controls and must not be
    /// listed in Stored here as well. AutoFire above has no setter, since it is only one of several
    /// shoot modes.
    /// </summary>
    public static bool AutoAds
    {
        get => Controlls.Current.m_AutoAds.Value;
        set => Controlls.Current.m_AutoAds.Value = value;
    }

    /// <summary>
    /// Passes through to Controlls in the same way as AutoAds.
    /// </summary>
    public static bool AutoAimDistance
    {
        get => Controlls.Current.m_AutoAimDistance.Value;
        set => Controlls.Current.m_AutoAimDistance.Value = value;
    }

    /// <summary>
    /// The strings are the names in the file; a renamed one no longer finds the value saved before.
    /// </summary>
    private protected override StoredSetting[] Stored =>
        [
            Smart("m_ShowHP", m_ShowHP),
            Smart("m_AutoMelee", m_AutoMelee),
            Smart("m_Subtitles", m_Subtitles),
            Smart("m_ShowFps", m_ShowFps),
            Smart("m_ShowObjective", m_ShowObjective),
            Smart("m_ShowNotifications", m_ShowNotifications),
            SmartEnum("m_EnemyBars", m_EnemyBars),
            SmartEnum("m_SinglePlayerVisibility", m_SinglePlayerVisibility),
            SmartEnum("m_HealthBar", m_HealthBar),
        ];
}
