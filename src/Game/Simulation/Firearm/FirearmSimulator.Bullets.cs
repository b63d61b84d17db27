/*
 * Traces the bullets of each round and deals their damage. Tick calls FireRound for each shot that
 * the recoil simulator hands over; Fire turns a bullet's spread into a ray, GetShotImpacts lists
 * what the ray meets, and Penetrate walks that list and calls Hit while the bullet has force left.
 * The lists _hits, _impactsOnRay and _receiversHit are scratch space that all bullets share, so
 * one bullet must be finished before the next begins. Bullets that are new go to _firedShots for
 * the next frame.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Match.Events;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

// Where each bullet goes and what it does there. Every peer works that out; only the authority's hits take anything.
public sealed partial class FirearmSimulator
{
    private const string HeadName = "Head";

    /// <summary>Walls and bodies that a ray across a whole level may meet.</summary>
    private const int UsualHits = 64;

    private readonly List<LagCompensatedHit> _hits = new(UsualHits);
    private readonly List<FiredShotImpact> _impactsOnRay = new(UsualHits);
    /// <summary>
    /// The receivers that the present bullet has hit by a hitbox, so that an arm and a chest on one
    /// ray don't both count.
    /// </summary>
    private readonly List<DamageReceiver> _receiversHit = new(4);

    [AutoGet]
    internal CharacterStance _characterStance = null!;

    /// <summary>
    /// May be null, as on an object that fights for someone else; Hit then tries the proxy, and
    /// after that deals the damage without a dealer.
    /// </summary>
    [AutoGet]
    internal DamageDealer? _damageDealer;

    [AutoGet]
    internal DamageDealerProxy? _damageDealerProxy;

    [AutoGet]
    internal HitboxRoot? _hitboxRoot;

    [AutoGet]
    internal IGunfireNoise? _agentNoiseProducer;

    [AutoGet]
    internal ICharacterEventPublisher? _characterEventPublisher;

    [Serialized]
    internal float _maxRaycastDistance = 1000;

    [Inject]
    private DeterministicRandomCache _randomCache = null!;

    [Inject]
    private PenetrationMaterialLookup _penetrationLookup = null!;

    [Inject]
    private Locator<IMatchRules> _matchLocator = null!;

    /// <summary>
    /// Each FiredShot borrows a list from here and keeps it until it is disposed. A bullet that is
    /// dropped without that never gives its list back.
    /// </summary>
    private IObjectPool<List<FiredShotImpact>> _impactsPool = null!;
    /// <summary>
    /// Bullets, not rounds, since PublishCounts last sent them: a round of eight adds eight.
    /// </summary>
    private int _shotsFiredCounter;
    private int _shotsHitCounter;

    /// <param name="stats">The firearm's.</param>
    /// <param name="distance">Metres from the eye to the impact.</param>
    /// <param name="isCritical">On the head, or by luck.</param>
    /// <param name="multiplier">What is left after all that the bullet has passed through.</param>
    public static int DetermineDamage(in FirearmStats stats, float distance, bool isCritical, float multiplier)
    {
        // Full damage up to the start of the falloff, the least beyond its end, and a straight
        // line between. With 40 falling to 20 from 10 to 30 metres, 20 metres give 30; a critical
        // factor of 2 and a multiplier of 0.5 leave it at 30. As the end is tested first, equal
        // ranges never lead to a division by zero.
        var (start, end) = (stats.DamageFalloffStartRange, stats.DamageFalloffEndRange);
        var damage =
            distance > end ? stats.MinDamage
            : distance > start ? float.Lerp(stats.MaxDamage, stats.MinDamage, (distance - start) / (end - start))
            : stats.MaxDamage;
        return (int)
            MathF.Round(damage * (isCritical ? stats.HeadshotDamageMultiplier : 1) * Scalars.Clamp01(multiplier));
    }

    /// <summary>Adds all that lies along a ray as the character's player saw it, but for the character himself.</summary>
    public void GetShotImpacts(Vector3 origin, Vector3 direction, List<FiredShotImpact> impacts)
    {
        // Without a match this counts as not PvP, and the ray goes without subtick accuracy.
        var isPvP = _matchLocator.TryGetInstance(out var match) && match.PlayerVersusPlayer;
        var options = HitOptions.IncludePhysics | (isPvP ? HitOptions.SubtickAccuracy : HitOptions.None);
        // Only the scratch list is cleared. The caller's list is added to, so Fire has to empty
        // its own beforehand.
        _hits.Clear();
        Runner.Hitboxes.RaycastAll(
            origin,
            direction,
            _maxRaycastDistance,
            Object.InputAuthority,
            _hits,
            LayerMaskCache.BulletRaycastLayerMask,
            options
        );
        foreach (var hit in _hits)
        {
            // A hitbox is the character's own if it shares his root; a plain collider, if it is
            // the one he moves with.
            var isOther = hit.Hitbox is { } hitbox ? hitbox.Root != _hitboxRoot : hit.Collider != _kcc.Collider;
            if (isOther && !hit.IsTiedBody())
            {
                impacts.Add(new(hit.Point, hit.Normal, hit.Collider, hit.Hitbox));
            }
        }
    }

    [Inject]
    private void Construct(ObjectPoolRoot objectPoolRoot) =>
        _impactsPool = objectPoolRoot.GetCollectionPool<List<FiredShotImpact>, FiredShotImpact>();

    private void FireRound(in Shot shot, in FirearmStats stats, ShortId firearm)
    {
        // A round is new if it is later than the last one listed for drawing. A resimulated tick
        // repeats rounds that have been drawn, and those end here; one that it brings to light for
        // the first time is still drawn, though Hit deals nothing for it.
        var isNew = shot.FireTime > _lastRenderedFireTime;
        if (Runner.IsResimulation && !isNew)
        {
            return;
        }

        if (Runner.IsForward)
        {
            _agentNoiseProducer?.FireProduced(Now);
        }

        for (var bullet = 0; bullet < stats.BulletsPerShot; bullet++)
        {
            var fired = Fire(shot, stats, firearm, bullet);
            if (isNew)
            {
                // All bullets of a round are listed, but only the first is heard, or a shotgun
                // would sound once for each pellet.
                _firedShots.Current.Add(fired with { PlaySound = bullet == 0 });
            }
            else
            {
                // Nobody will present this bullet, so its list goes back to the pool at once.
                fired.Dispose();
            }
        }

        // Set only after the loop, so that all bullets of the round get the same answer from
        // isNew. Max keeps a repeated older round from moving it back.
        _lastRenderedFireTime = Math.Max(_lastRenderedFireTime, shot.FireTime);
        // The recoil climbs for RecoilSpeed seconds from the shot; GetPitchYawOffsets lets it
        // settle from this moment on.
        _peakRecoilTime = shot.FireTime + stats.RecoilSpeed;
    }

    private FiredShot Fire(in Shot shot, in FirearmStats stats, ShortId firearm, int bullet)
    {
        // Each bullet has its own index into the spread: at 8 bullets per shot, indices that add
        // up to 2 give 16 to 23. It rests on the shot alone, so a repeated tick sends the bullet
        // the same way.
        var spread = stats.GetBulletSpread(
            _randomCache,
            (shot.BurstIndex + shot.TickShotIndex) * stats.BulletsPerShot + bullet
        );
        _characterStance.GetCameraRay(
            shot.StartPitchYaw,
            Vector3.Transform(Vector3.UnitZ, spread.ToRotation()),
            out var origin,
            out var direction
        );
        var fired = new FiredShot(shot, origin, direction, _impactsPool.Acquire(), _impactsPool);
        _impactsOnRay.Clear();
        GetShotImpacts(origin, direction, _impactsOnRay);
        Penetrate(fired, stats, firearm);
        // Forward ticks only, or each resimulation would count the same bullet again.
        if (Runner.IsForward)
        {
            _model.ShotsFired.Value++;
            _shotsFiredCounter++;
        }

        return fired;
    }

    /// <summary>Follows the bullet along its ray until it is spent, and gives it the impacts that it reached.</summary>
    private void Penetrate(in FiredShot bullet, in FirearmStats stats, ShortId firearm)
    {
        // Impacts are taken in the order of the list, and each meets only what those before it
        // have left. If a wall's material takes 0.4, the body behind it is hit with 0.6. An impact
        // that uses up the rest is still listed; those after it are not.
        _receiversHit.Clear();
        var multiplier = 1f;
        for (var reached = 0; reached < _impactsOnRay.Count && multiplier > 0; reached++)
        {
            var impact = _impactsOnRay[reached];
            if (impact.ImpactCollider is { } collider)
            {
                Hit(collider.SceneObject.Get<DamageReceiver>(), bullet, impact, stats, firearm, multiplier);
                // A collider without a material, or with one that the lookup doesn't know, takes
                // all that is left and so stops the bullet.
                multiplier -=
                    collider.Material is { } material
                    && _penetrationLookup.ReductionConfigs.TryGetValue(material, out var reduction)
                        ? reduction
                        : multiplier;
            }
            else if (
                impact.ImpactHitbox!.Root.SceneObject.Get<DamageReceiver>() is { } receiver
                && !_receiversHit.Contains(receiver)
            )
            {
                // A second hitbox of the same receiver skips this branch: it is listed as an
                // impact, but deals no damage and takes nothing from the multiplier.
                _receiversHit.Add(receiver);
                impact = impact with { DealtDamage = Hit(receiver, bullet, impact, stats, firearm, multiplier) };
                multiplier -= receiver.DamageReduction;
            }

            bullet.Impacts.Add(impact);
        }
    }

    /// <summary>Answers the damage dealt. A repeated tick only draws its bullets.</summary>
    private int Hit(
        DamageReceiver? receiver,
        in FiredShot bullet,
        in FiredShotImpact impact,
        in FirearmStats stats,
        ShortId firearm,
        float multiplier
    )
    {
        // The impact keeps its -1 here. Penetrate goes on reducing the multiplier all the same, so
        // a repeated bullet is drawn as far as it would have reached.
        if (receiver is null || Runner.IsResimulation)
        {
            return impact.DealtDamage;
        }

        // These values stand for a plain collider: it can take damage, but has no critical hits,
        // damage effects or damage numbers and doesn't count as a hit.
        var (isBody, isCritical, point) = (false, false, impact.ImpactPositionWorldSpace);
        if (impact.ImpactHitbox is { } hitbox)
        {
            (isBody, isCritical) = (true, hitbox.SceneObject.Name == HeadName || CalculateCrit(stats.CriticalChance));
            _model.ShotsHit.Value++;
            _shotsHitCounter++;
        }

        var amount = DetermineDamage(stats, Vector3.Distance(bullet.ShotOrigin, point), isCritical, multiplier);
        var request = new DealDamageRequest(
            receiver,
            bullet.ShotOrigin,
            point,
            bullet.Shot.FireTime,
            amount,
            isCritical,
            firearm,
            ShowDamageNumbers: isBody && HasInputAuthority,
            IsBlockable: true,
            isBody ? BulletDamageEffects : BulletDamageEffects.None
        );

        // A sentry gun goes on when the one who has set it up has left.
        var dealer = _damageDealer ?? _damageDealerProxy?.DamageDealer;
        return (dealer?.DealDamage(request) ?? receiver.TakeDamage(null, request, _teamOwner.Team)).DamageDealt;
    }

    /// <summary>
    /// No random number is drawn at a chance of zero, nor for a hit on the head, where the caller
    /// has its answer already.
    /// </summary>
    private bool CalculateCrit(float chance) => chance > 0 && Application.Random.Value() < chance;

    private void PublishCounts()
    {
        // Sends the tallies on one forward tick in every TickLoop.Rate, to spare an event for each
        // bullet. If that tick has no firearm stats, Tick doesn't get here and the counts wait for
        // the next turn.
        if (Runner.IsResimulation || Runner.Tick % TickLoop.Rate != 0)
        {
            return;
        }

        if (_shotsFiredCounter > 0)
        {
            _characterEventPublisher?.PublishEvent(new ShotsFiredEvent(_shotsFiredCounter));
        }

        if (_shotsHitCounter > 0)
        {
            _characterEventPublisher?.PublishEvent(new ShotsHitEvent(_shotsHitCounter));
        }

        (_shotsFiredCounter, _shotsHitCounter) = (0, 0);
    }
}
