using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

public sealed class OnDeathBuffRemoveCondition : BuffComponent, IBuffRemoveCondition
{
    public bool ShouldBeRemoved() =>
        _buff.BuffReceiver?.CharacterStateMachine is { CurrentState: CharacterState.Dying or CharacterState.Dead };
}
