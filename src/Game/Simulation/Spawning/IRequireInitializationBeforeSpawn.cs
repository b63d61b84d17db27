namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>The component that gives a computer's character his team and loadout. It may end after his spawn.</summary>
public interface IRequireInitializationBeforeSpawn
{
    Task BeforeSpawnedInitialization();
}
