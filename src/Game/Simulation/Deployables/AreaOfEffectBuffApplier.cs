/*
 * Gives a buff to the characters that the base class finds. DeployableScanner looks around on the
 * authority while the deployable is active and calls Find, which filters by team and receiver
 * type. The applier also enters itself in the registry when its deployable spawns and leaves it on
 * despawn, so that a team can look it up.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Gives its deployable's buff to whoever comes near, again and again.</summary>
public sealed class AreaOfEffectBuffApplier : DeployableScanner, IBuffSource, IRequireDeployableSpawnInit
{
    [Serialized]
    internal BuffTarget _buffTarget;

    /// <summary>Empty for all.</summary>
    [Serialized]
    internal BuffReceiverType[] _buffReceiverTypes = [];

    [Inject]
    private DeployablesRegistry _deployablesRegistry = null!;

    public AreaOfEffectBuffApplier() => _radiusCheckRefreshTimeInterval = 0.2f;

    public enum BuffTarget
    {
        Friendlies = 0,
        NonFriendlies = 1,
        Everyone = 2,
    }

    public DeployableConfig DeployableConfig => _abilityDeployable.DeployableConfig;

    public NetworkTeamId NetworkTeamId => _teamOwner.Team;

    /// <summary>
    /// Called by AbilityDeployable at the end of its own Spawned.
    /// </summary>
    public void OnDeployableSpawned() => _deployablesRegistry.RegisterDeployable(this);

    public NetworkId GetSourceId() => Object.Id;

    public NetworkId GetSourceOwnerId() => _abilityDeployable.OwnerId;

    public void OnBuffRemoved(Buff buff) { }

    protected override void Despawned() => _deployablesRegistry.UnregisterDeployable(this);

    protected override bool Find(HitboxRoot found, NetworkTeamId team)
    {
        if (
            DeployableConfig.BuffTemplate is { } buff
            && IsMeant(team)
            && found.SceneObject.Get<BuffReceiver>() is { } receiver
            && (_buffReceiverTypes is [] || _buffReceiverTypes.Contains(receiver.ReceiverType))
        )
        {
            // Repeated on each look, so the buff is renewed for as long as its receiver stays in
            // range.
            receiver.UpdateOrAddBuff(buff, _abilityDeployable.Level, this, null);
        }

        // Goes on even if this one was passed over, since others in range may still qualify.
        return true;
    }

    private bool IsMeant(NetworkTeamId team) =>
        _buffTarget switch
        {
            BuffTarget.Friendlies => team == NetworkTeamId,
            BuffTarget.NonFriendlies => NetworkTeamId.IsOpponentTeamOf(team),
            _ => true,
        };
}
