/*
 * Draws a heading and a distance at random and gives MoveTask the resulting point around the agent
 * as its destination.
 */
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>A few steps in any direction.</summary>
public sealed class RandomMove : MoveTask
{
    private const float AboveGround = 0.3f;

    [Serialized]
    internal float MinDistance = 5;

    [Serialized]
    internal float MaxDistance = 8;

    protected override AiMoveRequest CreateRequest()
    {
        var random = Agent.Application.Random;
        // Heading 0 has sine 0 and cosine 1, so a distance of 5 gives the offset (0, 0.3, 5).
        var (distance, (sine, cosine)) = (
            random.Range(MinDistance, MaxDistance),
            MathF.SinCos(random.Range(0, MathF.Tau))
        );
        return new(Agent.Status!.CurrWorldPosition + new Vector3(sine * distance, AboveGround, cosine * distance));
    }
}
