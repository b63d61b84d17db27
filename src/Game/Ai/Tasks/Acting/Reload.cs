/*
 * Submits one reload request, made from the two character states, until it reports that it has
 * finished. Start and Stop enclose this with OnNodeEnter and OnNodeExit on the state change
 * processor, and a non-null _request marks that the enter call was made.
 */
using Engine.Behaviours;
using Engine.Content;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Succeeds when the reload is over, also if it was refused.</summary>
public sealed class Reload : ActionTask<AiAgent>
{
    private AiReloadRequest? _request;

    [field: Serialized]
    public Parameter<CharacterState> DefaultState { get; init; } = new();

    [field: Serialized]
    public Parameter<CharacterState> ActionState { get; init; } = new();

    protected override void Start()
    {
        // Ends before _request is set, so that Stop makes no exit call without an enter call.
        if (!DefaultState.IsDefined || !ActionState.IsDefined)
        {
            Agent.Log(LogLevel.Warning, "BB variables for DefaultState and ActionState must be defined");
            End(success: false);
            return;
        }

        _request = new(DefaultState.Value, ActionState.Value);
        Agent.CharacterStateChangeRequestProcessor.OnNodeEnter();
    }

    protected override void Update()
    {
        if (_request!.HasFinished)
        {
            End(success: true);
            return;
        }

        Agent.Resources.TrySetReloadRequest(_request);
    }

    /// <summary>
    /// Interrupted or not, the exit call is made once, since the request is cleared after it.
    /// </summary>
    protected override void Stop(bool interrupted)
    {
        if (_request is not null)
        {
            Agent.CharacterStateChangeRequestProcessor.OnNodeExit();
            _request = null;
        }
    }
}
