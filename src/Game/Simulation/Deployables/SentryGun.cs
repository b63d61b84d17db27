/*
 * Readies the gun on the state authority once the deployable has its stats: the character enters
 * its reviving state for the activation delay, and the preset loadout is turned into a blueprint
 * for the parts that need one.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Makes a deployable a character with a firearm. It stands up while the deployable is being activated.</summary>
public sealed class SentryGun : SimulationBehaviour, IRequireDeployableSpawnInit
{
    [AutoGet]
    internal CharacterStateMachine _characterStateMachine = null!;

    [AutoGet]
    internal AbilityDeployable _abilityDeployable = null!;

    [Serialized]
    internal NPCLoadoutPreset _loadout = null!;

    [Inject]
    private AssetLookup _assetLookup = null!;

    public void OnDeployableSpawned()
    {
        if (!HasStateAuthority)
        {
            return;
        }

        _characterStateMachine.TryEnterRevivingState(
            _abilityDeployable.DeployableConfig.DeployableStats.ActivationDelay
        );
        var blueprint = _loadout.LoadoutModel.ToLoadoutBlueprint(_assetLookup);
        // The blueprint is handed out before the firearms are reset, so that the reset comes with
        // the loadout in place.
        SceneObject.GetAll<IRequireLoadoutInit>().ForEach(part => part.SetLoadoutBlueprint(blueprint));
        SceneObject.Get<Loadout>()?.ResetFirearms();
    }
}
