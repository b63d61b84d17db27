using Engine.Behaviours;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Reports the heist until the whole house knows. Whoever interrupts him has kept it quiet.</summary>
public sealed class AlertEveryone : ActionTask<AiAgent>
{
    protected override void Start() => Agent.Status!.TryAlertEveryone();

    protected override void Update()
    {
        if (Agent.MatchResources.GlobalHeistAlertness is not { } house)
        {
            End(success: false);
        }
        else if (house.Alerted)
        {
            End(success: true);
        }
    }

    protected override void Pause() => Agent.Status!.CancelAlertingEveryone();

    protected override void Resume() => Agent.Status!.TryAlertEveryone();

    protected override void Stop(bool interrupted)
    {
        if (interrupted)
        {
            Agent.Status?.CancelAlertingEveryone();
        }
    }
}

/// <summary>Somebody has reported the heist to the whole house.</summary>
public sealed class HeistIsAlerted : ConditionTask<AiAgent>
{
    protected override bool Check() => Agent.MatchResources.GlobalHeistAlertness is { Alerted: true };
}
