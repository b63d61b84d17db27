namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Tells the player who comes and goes. The HUD sets it in the match's locator.</summary>
public interface IPlayerAlerts
{
    void CreatePlayerLeftAlert(string displayName);

    void CreatePlayerJoinedAlert(string displayName);
}
