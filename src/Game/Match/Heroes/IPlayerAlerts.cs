namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Tells the player who comes and goes, what would give him away, and what he need no longer wait for. The HUD sets it in the match's locator.</summary>
public interface IPlayerAlerts
{
    void CreatePlayerLeftAlert(string playerName);

    void CreatePlayerJoinedAlert(string playerName);

    /// <summary>The match has begun without somebody who was to be in it.</summary>
    void CreatePlayerMissingAlert(string playerName);

    /// <summary>Does nothing while any other alert is shown or waits.</summary>
    void CreateCasingModeAlert();

    /// <summary>The bots of his crew do nothing until the alarm.</summary>
    void CreateCrewWaitsAlert();

    /// <inheritdoc cref="CreateCasingModeAlert"/>
    void CreateSafeRobbedAlert();

    void CreateDrillDoneAlert();

    /// <param name="key">Of the machine's own words.</param>
    void CreateHackDoneAlert(string key);

    /// <param name="minutesLeft">Before the heist is lost.</param>
    /// <param name="missing">Dollars that are still to be secured; 0 if something else is asked for.</param>
    void CreateTimeShortAlert(int minutesLeft, int missing);
}
