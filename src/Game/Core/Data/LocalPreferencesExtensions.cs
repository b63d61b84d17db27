using Engine;

namespace RadazUvodarIderezi.Scripts.Core;

public static class LocalPreferencesExtensions
{
    public static void DeleteLocalPreferences()
    {
        Application.Current.Preferences.DeleteAll();
        Application.Current.Preferences.Save();
    }
}
