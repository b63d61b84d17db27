namespace RadazUvodarIderezi.Scripts.Authentication;

/// <summary>The launcher of the menus, as the account screen needs it.</summary>
public interface IRestartGame
{
    /// <summary>Ends the state, so that the game starts anew in this process.</summary>
    void RestartGame(string message);
}
