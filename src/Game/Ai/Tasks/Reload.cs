/*
 * Hands one and the same request to the agent's resources on each update until the request says
 * that it has finished.
 */
using Engine.Behaviours;
using Engine.Content;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Succeeds when the reload is over, also if it was refused.</summary>
public sealed class Reload : ActionTask<AiAgent>
{
    private AiReloadRequest _request = null!;

    [field: Serialized]
    public Parameter<CharacterState> ActionState { get; init; } = CharacterState.Reloading;

    protected override void Start()
    {
        // Each run needs its own request, since a finished one would end the task on its first
        // update.
        _request = new(ActionState.Value);
        Agent.CharacterStateChangeRequestProcessor.OnNodeEnter();
    }

    protected override void Update()
    {
        if (_request.HasFinished)
        {
            End(success: true);
            return;
        }

        Agent.Resources.TrySetReloadRequest(_request);
    }

    /// <summary>
    /// Runs after an interruption too, so that OnNodeEnter is matched by OnNodeExit.
    /// </summary>
    protected override void Stop(bool interrupted) => Agent.CharacterStateChangeRequestProcessor.OnNodeExit();
}
