using Engine;
using Engine.Device;
using Newtonsoft.Json;

namespace RadazUvodarIderezi.Scripts.Core;

public static class LocalPreferencesExtensions
{
    public static void DeleteLocalPreferences()
    {
        Application.Current.Preferences.DeleteAll();
        Application.Current.Preferences.Save();
    }

    /// <summary>Writes it down at once, since it is to outlast a crash.</summary>
    public static void KeepRecord(this Preferences preferences, string key, object record)
    {
        preferences.SetText(key, JsonConvert.SerializeObject(record));
        preferences.Save();
    }

    public static void DropRecord(this Preferences preferences, string key)
    {
        preferences.Delete(key);
        preferences.Save();
    }

    /// <summary>
    /// What <see cref="KeepRecord"/> has written, or null. One that cannot be read, as an older game may have left it, is
    /// dropped, or it would be in the way at every start.
    /// </summary>
    public static T? FindRecord<T>(this Preferences preferences, string key)
        where T : class
    {
        try
        {
            return JsonConvert.DeserializeObject<T>(preferences.GetText(key));
        }
        catch (JsonException exception)
        {
            Application.Current.Log.Warning($"{key} of the preferences is dropped: {exception.Message}");
            preferences.Delete(key);
            return null;
        }
    }
}
