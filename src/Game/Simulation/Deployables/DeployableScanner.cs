using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>A part of a deployable that looks around it from time to time, while that is active, on the authority.</summary>
public abstract class DeployableScanner : SimulationBehaviour
{
    private readonly List<LagCompensatedHit> _hits = new(64);
    private readonly List<HitboxRoot> _found = new(16);

    [AutoGet]
    internal AbilityDeployable _abilityDeployable = null!;

    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    /// <summary>Seconds from one look to the next.</summary>
    [Serialized]
    internal float _radiusCheckRefreshTimeInterval = 0.5f;

    private Throttler _throttler;

    protected override void Spawned() => _throttler = new(_radiusCheckRefreshTimeInterval);

    protected override void Tick()
    {
        if (
            HasStateAuthority
            && _abilityDeployable.IsActive
            && _throttler.TryTick(Runner.DeltaTime)
            && _abilityDeployable.TryGetStats(out var stats)
        )
        {
            Scan(stats.Range);
        }
    }

    /// <summary>Somebody with a team is in range; each is told of once in a look.</summary>
    /// <returns>Whether to go on looking.</returns>
    protected abstract bool Find(HitboxRoot found, NetworkTeamId team);

    private void Scan(float range)
    {
        _hits.Clear();
        _found.Clear();
        Runner.Hitboxes.OverlapSphere(
            Transform.Position,
            range,
            Object.InputAuthority,
            _hits,
            LayerMaskCache.PlayerLayerMask
        );
        foreach (var hit in _hits)
        {
            if (
                hit.Hitbox?.Root is { } root
                && root.HasValidObject()
                && !_found.Contains(root)
                && root.SceneObject.Get<TeamOwner>() is { } owner
            )
            {
                _found.Add(root);
                if (!Find(root, owner.Team))
                {
                    return;
                }
            }
        }
    }
}
