using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Puts what a motion needs into the hands of a rig, and shows each thing while it is held.</summary>
internal sealed class ThingsInHand(ObjectPoolRoot pools)
{
    private readonly List<TemplateInstancePool<Transform>.Releaser> _held = new(2);
    private AnimationOverrideAsset? _motion;
    private CharacterRenderer? _rig;

    /// <param name="motion">Without one, the hands are emptied.</param>
    /// <param name="seconds">Since the motion began.</param>
    /// <param name="duration">Of the state that plays it.</param>
    public void Render(
        AnimationOverrideAsset? motion,
        CharacterRenderer? rig,
        ViewContext view,
        float seconds,
        float duration
    )
    {
        if (motion != _motion || rig != _rig)
        {
            PutDown();
            (_motion, _rig) = (motion, rig);
            PickUp(view);
        }

        for (var i = 0; i < _held.Count; i++)
        {
            var thing = _motion!.HeldThings[i];
            var moment =
                thing.RepeatsAfter > 0 ? Scalars.Repeat(seconds / thing.RepeatsAfter, 1)
                : duration > 0 ? seconds / duration
                : 1;
            _held[i].Instance!.SceneObject.IsActive = moment >= thing.From && moment < thing.Until;
        }
    }

    public void PutDown()
    {
        _held.ForEach(static thing => thing.Release());
        _held.Clear();
        (_motion, _rig) = (null, null);
    }

    private void PickUp(ViewContext view)
    {
        if (_motion is null || _rig is not { Hands.Count: > 0 })
        {
            return;
        }

        foreach (var thing in _motion.HeldThings)
        {
            var held = pools.GetPool(thing.Template.GetView(view)!, inject: false).Acquire();
            held.Instance!.SetParentWithLocalIdentity(_rig.Hands[thing.IsInLeftHand ? 1 : 0]);
            _held.Add(held);
        }
    }
}
