/*
 * Runs the life of a deployed object on the authority. After the spawn, Deploy names the deployer,
 * and Tick sets the start and end times as soon as the stats can be read, then despawns the object
 * some seconds after the end. Evaluate rebuilds those stats from the level. Demolish brings the
 * end forward, and both it and Despawned report to the deployer, who hears of it once.
 */
using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>The core of whatever an ability sets up: it works for a while, can be destroyed, and then goes.</summary>
public sealed partial class AbilityDeployable : NetworkBehaviour, IDeployable, IApplyLevelModifiers
{
    /// <summary>
    /// Any negative end time means that Tick has yet to set the times.
    /// </summary>
    private const float Undecided = -1;

    [AutoGet]
    internal StatRegistry _statRegistry = null!;

    [AutoGet]
    internal HitPoints? _hitPoints;

    [Serialized]
    internal DeployableConfig _deployableConfig = null!;

    /// <summary>Seconds for which it still stands there.</summary>
    [Serialized]
    internal float _timeBetweenDemolishAndDespawn = 3;

    private IDeployer? _deployer;

    /// <summary>
    /// A level of -1 makes Evaluate leave the stats alone until a real level is applied.
    /// </summary>
    public AbilityDeployable() => (Level, DeactivationTime) = (-1, Undecided);

    [Networked]
    public partial float ActivationTime { get; private set; }

    [Networked]
    public partial float DeactivationTime { get; private set; }

    [Networked(nameof(Evaluate))]
    public partial int Level { get; private set; }

    public DeployableConfig DeployableConfig => _deployableConfig;

    public float TimeBetweenDemolishAndDespawn => _timeBetweenDemolishAndDespawn;

    public bool IsActive => Runner.SimulationTime > ActivationTime && Runner.SimulationTime < DeactivationTime;

    /// <summary>The character who has set it up, also when he has left; none if no ability did.</summary>
    public NetworkId OwnerId { get; private set; }

    public void ApplyLevelModifiers(int level) => Level = level;

    public bool TryGetStats(out DeployableStats stats) =>
        _statRegistry.GetHolder<DeployableStats>().TryGetStats(out stats);

    /// <summary>
    /// Has to follow the spawn, because Spawned clears both values.
    /// </summary>
    public void Deploy(IDeployer deployer) =>
        (_deployer, OwnerId) = (deployer, (deployer as IAbility)?.AbilityCaster.Object.Id ?? default);

    public void Demolish()
    {
        if (!HasStateAuthority || !this.HasValidObject())
        {
            return;
        }

        _hitPoints?.Suicide();
        // An end that has already passed is kept, so demolishing late does not put off the
        // despawn.
        if (DeactivationTime < 0 || DeactivationTime > Runner.SimulationTime)
        {
            DeactivationTime = Runner.SimulationTime;
        }

        TellDeployer();
    }

    protected override void Spawned()
    {
        (_deployer, OwnerId) = (null, default);
        Evaluate();
        SceneObject.GetAll<IRequireDeployableSpawnInit>().ForEach(static part => part.OnDeployableSpawned());
    }

    /// <summary>Or he would later tear down whatever comes of its object next.</summary>
    protected override void Despawned() => TellDeployer();

    protected override void Tick()
    {
        if (!HasStateAuthority)
        {
            return;
        }

        // Happens once, as the end is then no longer negative. If Demolish came first it has set
        // an end too, and the stats are not asked.
        if (DeactivationTime < 0 && TryGetStats(out var stats))
        {
            ActivationTime = stats.GetActivationTime(Runner.SimulationTime);
            DeactivationTime = stats.GetDeactivationTime(ActivationTime);
        }

        // With an end at 20 and 3 seconds to stand, the object goes on the first tick after 23.
        if (DeactivationTime > 0 && Runner.SimulationTime > DeactivationTime + _timeBetweenDemolishAndDespawn)
        {
            Runner.Despawn(Object);
        }
    }

    private void TellDeployer()
    {
        var deployer = _deployer;
        // Cleared before the call, so that the despawn after a demolish finds nobody left to tell.
        _deployer = null;
        deployer?.OnDemolish(this);
    }

    private void Evaluate()
    {
        if (Level < 0)
        {
            return;
        }

        var holder = _statRegistry.GetHolder<DeployableStats>();
        // Cleared first, or the modifiers of an earlier level would stay in the holder.
        holder.Clear();
        holder.SetBaseStats(_deployableConfig.DeployableStats);
        _deployableConfig.ApplyLevelStatModifiers(holder, Level);
    }
}
