using Engine.Behaviours;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Holds the button on what the agent has in mind, for as long as that takes and a little more.</summary>
public sealed class Interact : ActionTask<AiAgent>
{
    private const float Tolerance = 2;

    private AiShootingRequest _request = null!;
    private float _seconds;

    protected override void Start()
    {
        _seconds = Agent.AiCashgrabController.GetCurrentInteractionSeconds(Agent);
        _request = new() { Interact = true, AimPosition = Agent.CashgrabStatus!.Interactable?.LookSpotForAI };
    }

    protected override void Update()
    {
        if (_seconds < 0 || ElapsedTime >= _seconds + Tolerance)
        {
            End(success: _seconds >= 0);
            return;
        }

        Agent.Resources.TrySetShootingRequest(_request);
    }
}
