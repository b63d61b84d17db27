/*
 * Keeps a plain list of the buff appliers, which enter themselves on spawn and leave on despawn.
 * Both queries go through one search, which filters the list by team and kind of buff and picks
 * the nearest.
 */
using System.Diagnostics.CodeAnalysis;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Where a team finds help: the devices of a match that give buffs, by what they give.</summary>
public sealed class DeployablesRegistry
{
    private readonly List<AreaOfEffectBuffApplier> _deployables = new(4);

    public void RegisterDeployable(AreaOfEffectBuffApplier deployable) => _deployables.Add(deployable);

    public void UnregisterDeployable(AreaOfEffectBuffApplier deployable) => _deployables.Remove(deployable);

    /// <summary>
    /// Distance cannot change whether one exists, so any position will do.
    /// </summary>
    public bool IsFriendlyDeployableAvailable(DeployableType type, NetworkTeamId team) =>
        TryGetNearbyDeployable(type, team, default, out _);

    /// <summary>
    /// Sets no limit on distance: a device 100 metres away is returned if no nearer one fits.
    /// </summary>
    public bool TryGetNearbyDeployable(
        DeployableType type,
        NetworkTeamId team,
        Vector3 position,
        [NotNullWhen(true)] out AreaOfEffectBuffApplier? nearest
    )
    {
        nearest = null;
        var least = float.PositiveInfinity;
        foreach (var deployable in _deployables)
        {
            // Squared distances sort like real ones and spare the root.
            var distance = Vector3.DistanceSquared(position, deployable.Transform.Position);
            // The comparison is strict, so of two equally near devices the one registered first
            // wins.
            if (
                distance < least
                && deployable.NetworkTeamId == team
                && deployable.DeployableConfig.BuffTemplate is { } buff
                && BuffUtils.IsValidDeployableType(type, buff)
            )
            {
                (nearest, least) = (deployable, distance);
            }
        }

        return nearest is not null;
    }
}
