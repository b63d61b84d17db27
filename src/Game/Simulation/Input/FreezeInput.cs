using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Simulation;

/// <summary>Takes the player's hands off the character while a menu covers the match.</summary>
public sealed class FreezeInput(NetworkRunner runner)
{
    public bool IsFrozen { get; private set; }

    /// <summary>
    /// Takes the player's controls, or gives them back. The session of a player who is alone stands still meanwhile.
    /// </summary>
    public void FreezeAndPauseGame(bool paused) => runner.IsPaused = IsFrozen = paused;
}
