/*
 * Holds fixed names for the server; TAG_MAP_NAME takes its value from PlayFabServerTags, so the
 * tag's text is changed in one place.
 */
namespace Legacy.Online.Server;

public static class PlayFabServerConsts
{
    public const string TAG_MAP_NAME = PlayFabServerTags.MAP_NAME;
    public const string SHARED_GROUP_ID = "ServerData";
    public const string BUILD_VERSION_FOR_CLIENT = "Test12";
    public const string GAME_MODE_FOR_CLIENT = "TEST";

    public static readonly string[] MAP_NAMES = ["Granitevault", "Cornerhold"];
}

public static class PlayFabServerTags
{
    public const string MAP_NAME = "Map name";
}
