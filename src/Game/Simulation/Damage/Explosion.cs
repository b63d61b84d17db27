/*
 * Turns a level into one blast. ApplyLevelModifiers sets the networked Level, and the first Tick
 * that finds it at zero or above calls Explode with the stats for that level. Explode sizes the
 * visuals, collects what lies inside the outer radius, pushes each loose body once, and on the
 * authority hands each uncovered receiver once to Reach. Reach hurts, shakes and stuns as the
 * stats demand. Damage goes through the proxy's DamageDealer if there is one, otherwise straight
 * to the receiver.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>
/// Blows up once, as soon as it has a level: pushes what is loose, and hurts, shakes and stuns whoever is near and behind
/// no cover. Every peer sees and hears it, the authority decides what it does.
/// </summary>
public sealed partial class Explosion : NetworkBehaviour, IApplyLevelModifiers
{
    /// <summary>The radius of its looks at their own size.</summary>
    public const float VisualExplosionSize = 10;

    private readonly List<LagCompensatedHit> _lagCompensatedHits = new(64);
    private readonly HashSet<RigidBody> _processedRigidbodies = [];
    private readonly HashSet<DamageReceiver> _processedDamageReceivers = [];

    [AutoGet]
    internal DamageDealerProxy _damageDealerProxy = null!;

    [AutoGet]
    internal StatRegistry _statRegistry = null!;

    [Serialized]
    internal SoundBankAsset _explosionSoundFX = null!;

    [Serialized]
    internal ExplosionConfig _explosionConfig = null!;

    /// <summary>
    /// The share of the maximum damage that is lost at the outer radius, not the share that
    /// remains: 0.8 leaves a fifth there.
    /// </summary>
    [Serialized]
    internal float _damageFalloffFactorAtOuterRadius = 0.8f;

    /// <summary>Whether it hurts the thrower's own team.</summary>
    [Serialized]
    internal bool _friendlyFireDamage;

    [Serialized]
    internal string _damagedById = "";

    [Inject(Optional = true)]
    private SoundManager? _soundManager;

    /// <summary>
    /// Not networked, and set before Explode runs, so a tick that is run again does not repeat the
    /// blast. Only Spawned clears it.
    /// </summary>
    private bool _exploded;

    /// <summary>
    /// Minus one means that no level has come yet. Spawned and Tick both wait for zero or more, so
    /// level 0 does explode.
    /// </summary>
    public Explosion() => Level = -1;

    [Networked]
    public partial int Level { get; private set; }

    public void ApplyLevelModifiers(int level) => Level = level;

    /// <param name="distance">Metres from its centre.</param>
    /// <param name="explosionStats">Its own.</param>
    public int DetermineDamage(float distance, in ExplosionStats explosionStats)
    {
        var (inner, outer) = (explosionStats.InnerDamageRadius, explosionStats.OuterDamageRadius);
        // With radii 2 and 10, a maximum of 100 and a factor of 0.8, a distance of 6 gives 0.5 *
        // 0.8 = 0.4, hence 60 damage. At 10 metres 20 are left, and beyond that it drops straight
        // to 0. Outside the two radii the falloff is not used.
        var falloff = Scalars.InverseLerp(inner, outer, distance) * _damageFalloffFactorAtOuterRadius;
        return distance <= inner ? (int)explosionStats.MaxDamage
            : distance <= outer ? (int)MathF.Round(explosionStats.MaxDamage * (1 - falloff))
            : 0;
    }

    protected override void Spawned()
    {
        _exploded = false;
        if (Level >= 0)
        {
            // Its flames leave in this frame, and perhaps before its first tick.
            ShowRadius(EvaluateStats());
        }
    }

    protected override void Tick()
    {
        if (!_exploded && Level >= 0)
        {
            _exploded = true;
            Explode(EvaluateStats());
        }
    }

    private ExplosionStats EvaluateStats()
    {
        var holder = _statRegistry.GetHolder<ExplosionStats>();
        // Spawned and Tick can both evaluate, so the holder is emptied first, lest modifiers from
        // an earlier evaluation count twice.
        holder.Clear();
        holder.SetBaseStats(_explosionConfig.ExplosionStats);
        _explosionConfig.ApplyLevelStatModifiers(holder, Level);
        return holder.TryGetStats(out var stats)
            ? stats
            : throw new InvalidOperationException("Could not retrieve explosions stats.");
    }

    private void ShowRadius(in ExplosionStats stats) =>
        Transform.LocalScale = Vector3.One * (stats.OuterDamageRadius / VisualExplosionSize);

    private void Explode(in ExplosionStats stats)
    {
        if (_soundManager?.TryGetSoundPlayer(_explosionSoundFX, "Explosion", out var bang) == true)
        {
            bang.Play3D(Transform.Position);
        }

        ShowRadius(stats);
        var centre = Transform.Position + new Vector3(0, 0.01f, 0);
        _lagCompensatedHits.Clear();
        _processedRigidbodies.Clear();
        _processedDamageReceivers.Clear();
        Runner.Hitboxes.OverlapSphere(
            centre,
            stats.OuterDamageRadius,
            PlayerRef.None,
            _lagCompensatedHits,
            LayerMaskCache.ExplosionLayerMask,
            HitOptions.IncludePhysics
        );
        foreach (var hit in _lagCompensatedHits)
        {
            // A body with several colliders in reach turns up several times. Add answers false
            // after the first, so it is pushed once.
            if (hit.Collider?.Body is { } body && _processedRigidbodies.Add(body))
            {
                body.AddExplosionForce(stats.Force, centre, stats.OuterDamageRadius);
            }

            // A receiver is marked only when one of its parts has passed the cover test. Marked
            // earlier, a hidden foot that came first in the list would spare a character whose
            // head is exposed.
            if (
                HasStateAuthority
                && hit.Hitbox is { } hitbox
                && hitbox.Root.SceneObject.Get<DamageReceiver>() is { } receiver
                && !_processedDamageReceivers.Contains(receiver)
                && !IsBehindCover(hitbox, centre)
            )
            {
                _processedDamageReceivers.Add(receiver);
                Reach(receiver, centre, stats);
            }
        }
    }

    /// <summary>Any part of him that it sees is enough: his feet alone are hidden by every kerb.</summary>
    private bool IsBehindCover(Hitbox part, Vector3 centre)
    {
        var way = part.Position - centre;
        // The ray ends at the part itself, so a wall behind it does not count as cover.
        return Application.Physics.Raycast(centre, way, way.Length(), LayerMaskCache.ExplosionBlockerLayerMask, out _);
    }

    private void Reach(DamageReceiver receiver, Vector3 centre, in ExplosionStats stats)
    {
        // Distance is taken to the receiver's own position, not to the hitbox that was found. If
        // only an arm is inside the outer radius the damage can be 0; Hurt then deals nothing, but
        // the shake is still sent.
        var place = receiver.Transform.Position;
        if (stats.IsDamaging)
        {
            Hurt(receiver, centre, DetermineDamage(Vector3.Distance(centre, place), stats));
            ExplosionShakeRPC(receiver);
        }

        if (stats.IsStunning && receiver.SceneObject.Get<StunEffect>() is { } stunned)
        {
            var facing = Vector3.Dot(stunned.GetLookDirection().Normalized, (centre - place).Normalized);
            // Rounding can push the dot product of two unit vectors slightly past 1, where Acos
            // would answer NaN.
            var angle = MathF.Acos(Math.Clamp(facing, -1, 1));
            var radius = stats.OuterDamageRadius;
            // The angle is in radians. Up to 1, about 57 degrees off the blast, the stun lasts its
            // full time; with his back turned, at about 3.14, it lasts a third of it. The second
            // value falls with the squared distance: at half the radius it is 1 - 0.25 = 0.75.
            stunned.Blind(
                stats.ConcussionDuration / Math.Max(angle, 1),
                1 - Scalars.InverseLerp(0, radius * radius, Vector3.DistanceSquared(centre, place))
            );
        }
    }

    private void Hurt(DamageReceiver receiver, Vector3 centre, int damage)
    {
        var request = new DealDamageRequest(
            receiver,
            centre,
            receiver.Transform.Position,
            Runner.SimulationTime,
            damage,
            IsCriticalHit: false,
            _damagedById,
            ShowDamageNumbers: true,
            IsBlockable: true,
            BulletDamageEffects.None
        );
        if (damage < 1)
        {
            return;
        }

        if (_damageDealerProxy.DamageDealer is not { } dealer)
        {
            // With no dealer there is no team to compare, so friendly fire is not considered on
            // this path.
            receiver.TakeToldDamage(request, Object.Id);
            return;
        }

        // Nobody's team saves him from what he has thrown at his own feet.
        dealer.DealToldDamage(
            request,
            Object.Id,
            sparesTeam: !_friendlyFireDamage && dealer.SceneObject != receiver.SceneObject
        );
    }

    [Rpc(nameof(Shake))]
    private partial void ExplosionShakeRPC(DamageReceiver? receiver);

    /// <summary>
    /// The receiver, or its camera shake, may be missing on this peer, and then nothing happens.
    /// </summary>
    private void Shake(DamageReceiver? receiver) => receiver?.SceneObject.Get<CharacterCameraShake>()?.ExplosionShake();
}
