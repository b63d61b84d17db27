using Engine.Content;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Fires when a civilian who has noticed the heist enters its volume. Who goes about his work steps over it.</summary>
public sealed class TriggerOnWitnessEnter : Component
{
    [AutoGet]
    internal TriggerBehaviour _triggerBehaviour = null!;

    protected override void OnTriggerEnter(Collider other)
    {
        if (
            other.SceneObject.GetInParents<HeistAlertnessIndicator>() is { } witness
            && witness.HasValidObject()
            && witness.Alerted
            && witness.SceneObject.Get<Perceiver>() is { IsCivilian: true }
        )
        {
            _triggerBehaviour.Trigger();
        }
    }
}
