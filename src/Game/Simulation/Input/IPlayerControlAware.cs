namespace RadazUvodarIderezi.Scripts.Simulation;

/// <summary>For a component that has to know when a player takes its character over. None has needed it so far, so nobody calls it.</summary>
public interface IPlayerControlAware
{
    void OnPlayerControlStarted();

    void OnPlayerControlStopped();
}
