using Engine;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>
/// Remembers on this machine that its player has been through the first heist. An account is known to its own services alone,
/// and whoever comes to those of a friend is no stranger to the game.
/// </summary>
internal static class KnownPlayer
{
    private const string Key = "HasLearntTheTrade";

    public static bool IsHere => Application.Current.Preferences.GetInt(Key) == 1;

    public static void Remember()
    {
        if (!IsHere)
        {
            Application.Current.Preferences.SetInt(Key, 1);
            Application.Current.Preferences.Save();
        }
    }
}
