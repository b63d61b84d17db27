/*
 * Names the scenes of the game and sorts them by type. LevelLoader turns a Levels value into text
 * to find its scene, so renaming a value means renaming the scene too. LevelTypeMap is built once
 * from Utilities, and GetLevelType reads it.
 */
namespace Legacy.Scenes;

public static class LevelLoaderData
{
    /// <summary>
    /// Has to stand above LevelTypeMap: static initializers run in the order of the text, and the
    /// map would otherwise be built from null.
    /// </summary>
    private static readonly HashSet<Levels> Utilities =
    [
        Levels.NONE,
        Levels.MainMenu,
        Levels.LevelLoader,
        Levels.ShopMenu,
        Levels.AbilityMenu,
        Levels.Options,
        Levels.GameMap,
        Levels.MissionSummary,
        Levels.MultiplayerVoting,
        Levels.HUD,
        Levels.HUB_Central_01,
        Levels.HUB_Central_00,
        Levels.HUB_Central_02,
        Levels.VirtualR_HUB,
        Levels.PreCache,
        Levels.ProfileSelector,
        Levels.IntroMovie,
        Levels.Credits,
        Levels.Gallery,
        Levels.Help,
        Levels.LoginMenu,
        Levels.Congratulations,
        Levels.Empty,
    ];

    /// <summary>A value's name is that of its scene.</summary>
    public enum Levels
    {
        /// <summary>
        /// Also the default of the enum, which LoadingBar passes when it resets itself.
        /// </summary>
        NONE = 0,
        /// <summary>
        /// The numbers count as well as the names, since GetFromString accepts both: "901" and
        /// "levelloader" give the same value. Renumbering changes what such text means.
        /// </summary>
        MainMenu = 900,
        LevelLoader = 901,
        ShopMenu = 902,
        AbilityMenu = 903,
        Options = 904,
        GameMap = 905,
        MissionSummary = 906,
        MultiplayerVoting = 907,
        HUD = 908,
        CharacterSelection = 909,
        HUB_Central_01 = 910,
        HUB_Central_00 = 911,
        HUB_Central_02 = 912,
        VirtualR_HUB = 913,
        PreCache = 950,
        ProfileSelector = 951,
        IntroMovie = 952,
        Lobby3 = 953,
        LobbyGUI = 954,
        Loadout = 955,
        LoadoutItemSelection = 956,
        Hints = 957,
        Credits = 960,
        Gallery = 961,
        Help = 962,
        PopUp = 963,
        MenuBackground = 964,
        RootMenu = 965,
        MostValuablePlayer = 967,
        LoginMenu = 980,
        Initializer = 981,
        FirstLoading = 982,
        InitializerToLoginMenuBridge = 983,
        Congratulations = 999,
        Empty = 9999,
    }

    public enum LevelTypes
    {
        Story = 0,
        Survive = 1,
        BioHazard = 2,
        Daily = 3,
        Generic = 4,
        Special = 5,
        Utility = 6,
        /// <summary>
        /// Not a value in the map, but the answer of GetLevelType for a level that the map lacks.
        /// </summary>
        Unknown = 7,
        Hunter = 8,
    }

    /// <summary>A level that is not listed has no known type.</summary>
    public static IReadOnlyDictionary<Levels, LevelTypes> LevelTypeMap { get; } =
        Utilities.ToDictionary(level => level, _ => LevelTypes.Utility);

    /// <summary>
    /// HUD is in the map and gives Utility; Lobby3 is not and gives Unknown, as does a number
    /// without a name.
    /// </summary>
    public static LevelTypes GetLevelType(Levels inLevel) =>
        LevelTypeMap.TryGetValue(inLevel, out var type) ? type : LevelTypes.Unknown;

    /// <summary>By its name in any case, or by its number; <see cref="Levels.NONE"/> for any other text.</summary>
    public static Levels GetFromString(string? inLevel) =>
        Enum.TryParse<Levels>(inLevel, ignoreCase: true, out var level) ? level : Levels.NONE;
}
