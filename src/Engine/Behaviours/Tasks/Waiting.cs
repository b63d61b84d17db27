/*
 * Compares the elapsed time with the parameter in each update, so zero seconds end in the first
 * one.
 */
using Engine.Content;

namespace Engine.Behaviours;

internal sealed class Waiting : ActionTask<BehaviourTreeOwner>
{
    [Serialized]
    internal Parameter<float> _seconds = new();

    protected override void Update()
    {
        // Ticks are sums of rounded seconds.
        if (ElapsedTime >= _seconds.Value - 1e-4f)
        {
            End(success: true);
        }
    }
}
