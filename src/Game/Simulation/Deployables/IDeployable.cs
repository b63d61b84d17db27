using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Something that has been set up. It is torn down instead of dying.</summary>
public interface IDeployable
{
    DeployableConfig DeployableConfig { get; }

    void Deploy(IDeployer deployer);

    void Demolish();
}

/// <summary>Told on the authority when what it has set up is torn down, or gone by itself.</summary>
public interface IDeployer
{
    void OnDemolish(IDeployable deployable);
}

/// <summary>A component of a deployable that prepares itself, on every peer, when it has spawned and has its stats.</summary>
public interface IRequireDeployableSpawnInit
{
    void OnDeployableSpawned();
}
