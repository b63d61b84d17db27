using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

public sealed class OnReloadBuffRemoveCondition : BuffComponent, IBuffRemoveCondition
{
    public bool ShouldBeRemoved() =>
        _buff.BuffReceiver?.CharacterStateMachine is { CurrentState: CharacterState.Reloading };
}
