using Engine.Async;
using Engine.Scenes;
using Engine.Ui;

namespace Legacy.Ui;

/// <summary>The way back from the rooms where safes are opened.</summary>
public sealed class BackToMenu : Component
{
    private const float SecondsToShow = 0.5f;

    /// <summary>The room that was opened besides, if any.</summary>
    public static string? m_SafeLevel
    {
        get => Current.SafeLevel;
        set => Current.SafeLevel = value;
    }

    public static bool m_IsOpened
    {
        get => Current.IsOpened;
        set => Current.IsOpened = value;
    }

    private static State Current => Engine.Application.Current.Facility<State>();

    /// <summary>To be run as a routine of something that outlives those rooms.</summary>
    public static IEnumerable<Wait> GoBackToMainMenu()
    {
        var application = Engine.Application.Current;
        application.Views.Show("MainMenu");
        application.Views.Show("MainMenuBar");
        application.Views.Show("MainMenuWealth");
        yield return Wait.Seconds(SecondsToShow);
        m_IsOpened = false;
        string?[] rooms = [m_SafeLevel, "SafeCards", "Safes"];
        foreach (var scene in application.Scenes.Loaded.Where(scene => rooms.Contains(scene.Name)).ToList())
        {
            application.Scenes.Unload(scene);
        }
    }

    private sealed class State
    {
        public string? SafeLevel;
        public bool IsOpened;
    }
}
