using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>
/// Gathers what the HUD shows of a character, and names the character as the local player where it is that.
/// A component's model is found if the component is an <see cref="IProvideModelOutput{T}"/> of it.
/// </summary>
public sealed class CharacterModelRoot : SimulationBehaviour
{
    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [Serialized]
    internal bool _isDeployable;

    [Inject]
    private SimulationModel _simulationModel = null!;

    /// <summary>Null until it has spawned.</summary>
    public CharacterModel? CharacterModel { get; private set; }

    protected override void Spawned() =>
        CharacterModel ??= new CharacterModel(
            SceneObject.Get<FirearmSimulator>(),
            SceneObject.Get<Loadout>(),
            ModelOf<HitPoints.Model>(),
            ModelOf<CharacterRenderRoot.Model>(),
            SceneObject.Require<CharacterStance>().GetModel(),
            SceneObject.Get<Spectatable>(),
            ModelOf<Spectatable.Model>(),
            SceneObject.Get<DamageDealer>(),
            SceneObject.Get<DamageReceiver>(),
            SceneObject.Get<Interactor>(),
            SceneObject.Get<CharacterStateMachine>(),
            SceneObject.Get<ClassAbilityCaster>(),
            SceneObject.Get<ThrowableAbilityCaster>(),
            ModelOf<LootInventory.Model>(),
            ModelOf<PlayerBleedOut.Model>(),
            _teamOwner.GetModel(),
            ModelOf<AutoFire.Model>(),
            ModelOf<ObjectiveInventory.Model>(),
            ModelOf<PlayFabDataBehaviour.Model>(),
            SceneObject.Get<BuffReceiver>(),
            SceneObject.Get<StealthIndicator>(),
            ModelOf<CasingMode.Model>(),
            ModelOf<Identifiable.Model>(),
            _isDeployable,
            SceneObject.Get<StunEffect>(),
            SceneObject.Get<PointDetector>()
        );

    protected override void Tick()
    {
        if (HasInputAuthority)
        {
            _simulationModel.LocalPlayer.Value = CharacterModel;
            _simulationModel.LocalPlayerTeam.Value = _teamOwner.Team;
        }
    }

    private T? ModelOf<T>()
        where T : class => SceneObject.Get<IProvideModelOutput<T>>()?.GetModel();
}
