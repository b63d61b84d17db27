using Engine.Content;
using Legacy.Online.Signals;

namespace Legacy.Online;

/// <summary>What a dedicated server is told by its scene, or by whoever configures it.</summary>
public sealed class ServerSettingsData : View
{
    public const ushort DEFAULT_SERVER_PORT = 7777;

    [Serialized]
    public string TitleId = "";

    [Serialized]
    public ulong m_GameId;

    [Serialized]
    public string GameBuildVersion = "";

    [Serialized]
    public string GameMode = "";

    [Serialized]
    public string m_LobbyId = "";

    /// <summary>The name by which others reach the server.</summary>
    [Serialized]
    public string ServerHostDomain = "localhost";

    [Serialized]
    public ushort ServerHostPort = DEFAULT_SERVER_PORT;

    [Serialized]
    public string ServerHostRegion = "";

    [Serialized]
    public string PlayFabApiEndpoint = "";

    /// <summary>Comes with the server's configuration, is stored in no scene, and never logged.</summary>
    public string TitleSecretKey = "";

    [Serialized]
    public string CustomData = "";

    [Serialized]
    public bool IsCustomLogFile;

    [Serialized]
    public string LogFilePath = "";

    [Serialized]
    public string OutputFilesDirectory = "";

    [Serialized]
    public string BatchMode = "";

    /// <summary>Lines that are not in the file yet.</summary>
    public List<string> LogEntries = [];

    [Serialized]
    public bool CopyLogFiles;

    [Serialized]
    public string m_LevelToLoad = "";

    public static List<MapSelectionData> MapRotationNames { get; } =
    [
        new("Playground4", "HUD_ENTER_BANK"),
        new("Playground2", "HUD_ENTER_BANK"),
        new("Playground3", "HUD_ENTER_STORES"),
    ];

    public ulong GameId
    {
        get => m_GameId;
        set => m_GameId = value;
    }

    public string LobbyId
    {
        get => m_LobbyId;
        set => m_LobbyId = value;
    }

    /// <summary>The scene of the match.</summary>
    public string LevelToLoad
    {
        get => m_LevelToLoad;
        set => m_LevelToLoad = value;
    }

    public string ServerIPv4 { get; set; } = "";

    public string ServerIPv6 { get; set; } = "";

    /// <summary>A server of this generation is found by its lobby alone, so there is nothing to switch.</summary>
    public static void SetServerVisible() { }
}
