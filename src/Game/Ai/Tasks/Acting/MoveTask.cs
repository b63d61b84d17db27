/*
 * Drives one movement request from start to end: Start has the subclass build it through
 * CreateRequest, and Update submits that same object again until it reports HasFinished. Sprinting
 * goes out beside it as a separate state change request, and WantsToSprint is asked anew each
 * time.
 */
using Engine.Behaviours;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Goes somewhere. It succeeds when the way is over, also if there was none.</summary>
public abstract class MoveTask : ActionTask<AiAgent>
{
    private AiMoveRequest _move = null!;
    private CharacterStateChangeRequest _sprint = null!;

    protected abstract AiMoveRequest CreateRequest();

    protected virtual bool WantsToSprint() => false;

    protected sealed override void Start() =>
        (_move, _sprint) = (CreateRequest(), new(CharacterState.Ready, CharacterState.Sprinting));

    protected override void Update()
    {
        if (_move.HasFinished)
        {
            End(success: true);
            return;
        }

        Agent.Resources.TrySetMovementRequest(_move);
        if (WantsToSprint())
        {
            Agent.Resources.TrySetStateChangeRequest(_sprint);
        }
    }
}
