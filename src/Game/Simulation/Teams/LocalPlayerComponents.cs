using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Puts the first character that this peer's player controls into the match's locator.</summary>
public sealed class LocalPlayerComponents : SimulationBehaviour
{
    [AutoGet]
    internal CharacterStateMachine _characterStateMachine = null!;

    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [Inject]
    private Locator<LocalPlayerComponents> _locator = null!;

    public CharacterStateMachine CharacterStateMachine => _characterStateMachine;
    public TeamOwner TeamOwner => _teamOwner;

    protected override void Tick()
    {
        if (HasInputAuthority && !_locator.TryGetInstance(out _))
        {
            _locator.SetInstance(this);
        }
    }
}
