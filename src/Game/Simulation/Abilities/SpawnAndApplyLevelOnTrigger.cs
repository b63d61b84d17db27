/*
 * Spawns _template at its own position and rotation when triggered. Trigger may be called on every
 * peer, but only the one with state authority spawns, so one call to all of them yields one
 * object. ApplyLevelModifiers has to come before, or the level handed on is still the -1 from the
 * constructor.
 */
using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Leaves another object in its place, such as a blast, which has its level and acts in the same character's name.</summary>
public sealed partial class SpawnAndApplyLevelOnTrigger : NetworkBehaviour, ITriggerable, IApplyLevelModifiers
{
    [Serialized]
    internal NetworkObject _template = null!;

    [AutoGet]
    internal DamageDealerProxy? _damageDealerProxy;

    public SpawnAndApplyLevelOnTrigger() => Level = -1;

    [Networked]
    public partial int Level { get; private set; }

    public void ApplyLevelModifiers(int level) => Level = level;

    public void Trigger()
    {
        if (HasStateAuthority)
        {
            Runner.Spawn(
                _template,
                Transform.Position,
                Transform.Rotation,
                beforeSpawned: instance =>
                {
                    // Done before the spawn completes, so that the new object starts with its
                    // level and its damage dealer.
                    AbilityCaster.ApplyLevel(instance.SceneObject, Level);
                    _damageDealerProxy?.Propagate(instance.SceneObject);
                }
            );
        }
    }
}
