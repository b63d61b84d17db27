using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Never ends: it keeps the lookout's knowledge fresh, and writes it on the blackboard.</summary>
public sealed class KeepWatch : ActionTask<Lookout>
{
    [field: Serialized]
    public Parameter<AiAgent> Opponent { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> LastKnownPosition { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> LastKnownEye { get; init; } = new();

    protected override void Update()
    {
        Agent.Look();
        Opponent.Value = Agent.Opponent;
        (LastKnownPosition.Value, LastKnownEye.Value) = Agent.LastKnown;
    }
}

public sealed class SeesOpponent : ConditionTask<Lookout>
{
    protected override bool Check() => Agent.IsInSight;
}

public sealed class IsCrowded : ConditionTask<Lookout>
{
    protected override bool Check() => Agent.IsTaken(Agent.Transform.Position);
}

/// <summary>Whether he has seen one who still stands, or been shot by him, in the last seconds.</summary>
public sealed class HadContact : ConditionTask<Lookout>
{
    [field: Serialized]
    public Parameter<float> Within { get; init; } = new();

    protected override bool Check() => Agent.Opponent is not null && Agent.SecondsWithoutContact <= Within.Value;
}

/// <summary>Waits as long as it takes him to act on what he has just seen, or felt.</summary>
public sealed class React : ActionTask<Lookout>
{
    private float _seconds;

    protected override void Start()
    {
        var config = Agent._agent.AiConfigAsset.AiConfig;
        _seconds = Agent.WasShot ? config.TimeToShootAfterBeingShot : config.TimeToShootAfterSpotting;
    }

    protected override void Update()
    {
        if (ElapsedTime >= _seconds)
        {
            End(success: true);
        }
    }
}
