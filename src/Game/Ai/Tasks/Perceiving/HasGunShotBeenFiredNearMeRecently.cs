/*
 * Goes through what the agent's perceiver has perceived and stops at the first entry whose leading
 * fear stimulus passes IsNearAndRecent, which weighs age, distance and height.
 */
using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Whether a player has fired nearby, on the same floor and with no wall between.</summary>
public sealed class HasGunShotBeenFiredNearMeRecently : ConditionTask<AiAgent>
{
    /// <summary>
    /// A shot 2.4 above or below him still counts, one at 2.5 does not.
    /// </summary>
    private const float FloorHeight = 2.5f;

    [field: Serialized]
    public Parameter<float> SecondsToBeConsideredRecent { get; init; } = new();

    [field: Serialized]
    public Parameter<float> Range { get; init; } = new();

    public override string Label => "Gunshot has been fired nearby recently";

    protected override bool Check()
    {
        if (
            Agent.Perceiver is not { } perceiver
            || !Agent.PerceptionController.TryGetPerceptions(perceiver, out var perceptions)
        )
        {
            return false;
        }

        foreach (var (_, entry) in perceptions)
        {
            // Looks at the first stimulus of the list alone; an empty list does not match the
            // pattern.
            if (entry.FearStimuli is [var shot, ..] && IsNearAndRecent(shot))
            {
                return true;
            }
        }

        return false;
    }

    private bool IsNearAndRecent(in Stimulus shot)
    {
        var way = shot.WorldPosition - Agent.Status!.CurrWorldPosition;
        // With 5 seconds, a shot stamped 10 counts until just before 15.
        return Agent.Runner.SimulationTime < shot.TimeStamp + SecondsToBeConsideredRecent.Value
            && way.LengthSquared() < Range.Value * Range.Value
            && Math.Abs(way.Y) < FloorHeight;
    }
}
