/*
 * Gives each scene name a number and translates both ways between the two. The static constructor
 * of LegacyNetScenes lists the names in a fixed order and passes them to AddScene, which writes
 * each pair into nameLookup and indexLookup. LegacyNetScenes_Internal only reads these two
 * dictionaries, and its first read runs that constructor, so no setup call is needed. Further
 * scenes can be added through AddScene, which keeps the two dictionaries mirror images of each
 * other.
 */
namespace Legacy.Schema;

/// <summary>The scenes that a session may enter, by name and by index.</summary>
public static class LegacyNetScenes
{
    public const string DedicatedServer = "DedicatedServer";
    public const string DedicatedServerPFSync = "DedicatedServerPFSync";
    public const string Initializer = "Initializer";
    public const string AssetBundles = "AssetBundles";
    public const string LegalNotification = "LegalNotification";
    public const string LoginMenu = "LoginMenu";
    public const string IntroMovie = "IntroMovie";
    public const string Notifications = "Notifications";
    public const string FirstLoading = "FirstLoading";
    public const string SecondLoading = "SecondLoading";
    public const string NewMainMenu = "NewMainMenu";
    public const string NewSettings = "NewSettings";
    public const string LevelLoader = "LevelLoader";
    public const string LobbyGUI = "LobbyGUI";
    public const string Lobby3 = "Lobby3";
    public const string HUD = "HUD";
    public const string MostValuablePlayer = "MostValuablePlayer";
    public const string CharacterSelection = "CharacterSelection";
    public const string Cornerhold = "Cornerhold";
    public const string Granitevault = "Granitevault";
    public const string Marketrow = "Marketrow";
    public const string TutorialMenu = "TutorialMenu";
    public const string Playground1 = "Playground1";
    public const string Playground2 = "Playground2";
    public const string Playground3 = "Playground3";
    public const string Playground4 = "Playground4";
    public const string Playground5 = "Playground5";
    public const string Playground6 = "Playground6";
    public const string Playground7 = "Playground7";
    public const string Playground8 = "Playground8";
    public const string Playground9 = "Playground9";
    public const string Playground10 = "Playground10";
    public const string Playground11 = "Playground11";
    public const string Playground12 = "Playground12";
    public const string Playground13 = "Playground13";
    public const string Playground14 = "Playground14";
    public const string Playground15 = "Playground15";
    public const string Playground16 = "Playground16";
    public const string Playground17 = "Playground17";
    public const string Playground18 = "Playground18";
    public const string Playground19 = "Playground19";

    /// <summary>
    /// Keys are compared exactly, case included, so "lobby3" does not find Lobby3. AllScenes is a
    /// live view of these keys, and adding a scene while it is being enumerated makes the
    /// enumeration throw.
    /// </summary>
    public static readonly Dictionary<string, int> nameLookup = [];
    public static readonly Dictionary<int, string> indexLookup = [];

    /// <summary>
    /// The dictionaries above are created before this body runs. A duplicate name in the list would
    /// make AddScene throw here, and later uses of the dictionaries would then fail with a
    /// TypeInitializationException.
    /// </summary>
    static LegacyNetScenes()
    {
        // The position in this list becomes the scene index: DedicatedServer is 0, Cornerhold 18
        // and Playground19 40. Inserting or moving a name shifts the index of the names behind it,
        // and a constant that is left out here has no index at all.
        string[] names =
        [
            DedicatedServer,
            DedicatedServerPFSync,
            Initializer,
            AssetBundles,
            LegalNotification,
            LoginMenu,
            IntroMovie,
            Notifications,
            FirstLoading,
            SecondLoading,
            NewMainMenu,
            NewSettings,
            LevelLoader,
            LobbyGUI,
            Lobby3,
            HUD,
            MostValuablePlayer,
            CharacterSelection,
            Cornerhold,
            Granitevault,
            Marketrow,
            TutorialMenu,
            Playground1,
            Playground2,
            Playground3,
            Playground4,
            Playground5,
            Playground6,
            Playground7,
            Playground8,
            Playground9,
            Playground10,
            Playground11,
            Playground12,
            Playground13,
            Playground14,
            Playground15,
            Playground16,
            Playground17,
            Playground18,
            Playground19,
        ];
        for (short id = 0; id < names.Length; id++)
        {
            AddScene(0, id, names[id]);
        }
    }

    /// <summary>In the order in which they were added.</summary>
    public static IEnumerable<string> AllScenes => nameLookup.Keys;

    /// <summary>A name or an index that is there already throws.</summary>
    public static void AddScene(short inPrefix, short inId, string inName)
    {
        int id = inId;
        // The prefix fills the upper 16 bits and an id of zero or more the lower 16. Prefix 0
        // leaves the id as it is, while prefix 1 with id 2 gives 65538.
        var index = (inPrefix << 16) | id;
        // A duplicate or null name throws here, before indexLookup is touched.
        nameLookup.Add(inName, index);
        indexLookup.Add(index, inName);
    }
}

/// <summary>How the network finds scenes. One that is not there throws.</summary>
public static class LegacyNetScenes_Internal
{
    /// <summary>
    /// "Cornerhold" gives 18; a null name throws as well.
    /// </summary>
    public static int GetSceneIndex(string inName) => LegacyNetScenes.nameLookup[inName];

    public static string GetSceneName(int inIndex) => LegacyNetScenes.indexLookup[inIndex];
}
