/*
 * Draws a duration once, at the start, and succeeds when the elapsed time reaches it. The
 * crouching variant shares that timing and renews the crouch on each update.
 */
using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

public class RandomWait : ActionTask<AiAgent>
{
    private float _duration;

    [field: Serialized]
    public Parameter<float> MinDuration { get; init; } = 3f;

    [field: Serialized]
    public Parameter<float> MaxDuration { get; init; } = 5f;

    protected override void Start() => _duration = Agent.Application.Random.Range(MinDuration.Value, MaxDuration.Value);

    protected override void Update()
    {
        if (ElapsedTime >= _duration)
        {
            End(success: true);
        }
    }
}

public sealed class RandomWaitInCrouch : RandomWait
{
    protected override void Update()
    {
        // Set before the base update, so the update that ends the wait still crouches.
        Agent.Resources.GetDirectOutput().Crouching = true;
        base.Update();
    }
}
