/*
 * Tracks dangerous things inside a trigger for the tasks that flee from them. Enter and exit
 * events add and remove one entry per collider, and Update throws out entries whose proxy no
 * longer threatens. The flag and the average both read that one list.
 */
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Notices what is about to hurt those in its trigger, such as a grenade.</summary>
public sealed class DamageDealerProxiesDetector : Component
{
    /// <summary>One may be in it several times, once for each of its colliders.</summary>
    private readonly List<DamageDealerProxy> _damageDealerProxiesInRadius = new(10);

    public bool HasNearbyDamageDealerProxy => _damageDealerProxiesInRadius.Count > 0;

    public bool TryGetAverageLocationOfProxies(out Vector3 position)
    {
        position = default;
        foreach (var proxy in _damageDealerProxiesInRadius)
        {
            // Each adds its share, so x 2 and x 6 give 1 + 3 = 4. One with two colliders inside
            // weighs double.
            position += proxy.Transform.Position / _damageDealerProxiesInRadius.Count;
        }

        return HasNearbyDamageDealerProxy;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.SceneObject.Get<DamageDealerProxy>() is { } proxy)
        {
            _damageDealerProxiesInRadius.Add(proxy);
        }
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.SceneObject.Get<DamageDealerProxy>() is { } proxy)
        {
            // Takes out a single entry, to match the one that this collider added.
            _damageDealerProxiesInRadius.Remove(proxy);
        }
    }

    protected override void Update() => _damageDealerProxiesInRadius.RemoveAll(static proxy => !IsDangerous(proxy));

    /// <summary>
    /// Liveness comes first, since the later checks reach into the objects.
    /// </summary>
    private static bool IsDangerous(DamageDealerProxy proxy) =>
        proxy.IsAlive()
        && proxy.SceneObject.IsActiveInHierarchy
        && proxy.DamageDealer is { } dealer
        && dealer.IsAlive()
        && dealer.HasValidObject();
}
