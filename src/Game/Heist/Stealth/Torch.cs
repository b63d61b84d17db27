using Engine.Content;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Somebody carries it for the night on which the light goes out. It is out with him.</summary>
public sealed class Torch : SimulationBehaviour
{
    [AutoGet]
    internal CharacterStateMachine _characterStateMachine = null!;

    [AutoGet]
    internal HitPoints _hitPoints = null!;

    [Serialized]
    internal SceneObject _light = null!;

    private bool _isOn;

    public void SwitchOn() => _isOn = true;

    protected override void Spawned()
    {
        _isOn = false;
        _light.IsActive = false;
    }

    protected override void Render() =>
        _light.IsActive = _isOn && _hitPoints.IsAliveAndNotDowned && !_characterStateMachine.IsTied;
}
