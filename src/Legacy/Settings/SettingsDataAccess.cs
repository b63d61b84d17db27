using Engine;
using Legacy.Data;

namespace Legacy.Settings;

/// <summary>The settings file.</summary>
public static class SettingsDataAccess
{
    /// <summary>Null where the application keeps everything in memory, and on consoles.</summary>
    public static string? SettingsFileName =>
        Application.Current.Device.DataFolder is { } folder && !SystemInformation.IsConsole
            ? folder + "/settings.data"
            : null;

    public static bool DiskAccessEnabled => SettingsFileName is not null;

    public static bool SettingsFileExists => FileExists(SettingsFileName);

    public static bool FileExists(string? filename) => DiskAccessEnabled && File.Exists(filename);

    /// <summary>Null if there is none, and also, with an error, if it cannot be read.</summary>
    public static DataNode? LoadSettings()
    {
        if (!SettingsFileExists)
        {
            return null;
        }

        try
        {
            return DataNodeJson.FromJsonFile(SettingsFileName!);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or FormatException)
        {
            Application.Current.Log.Exception(exception);
            return null;
        }
    }

    public static void Save(DataNode content)
    {
        if (SettingsFileName is { } file)
        {
            DataNodeJson.ToJsonFile(content, file);
        }
    }

    public static void DeleteSettings()
    {
        if (SettingsFileExists)
        {
            File.Delete(SettingsFileName!);
        }
    }
}
