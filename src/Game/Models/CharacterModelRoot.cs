using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Gathers what the HUD shows of a character, and names it as the local player where it is that.</summary>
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

    protected override void Spawned() => CharacterModel ??= new CharacterModel(SceneObject);

    protected override void Tick()
    {
        if (HasInputAuthority)
        {
            _simulationModel.LocalPlayer.Value = CharacterModel;
            _simulationModel.LocalPlayerTeam.Value = _teamOwner.Team;
        }
    }
}
