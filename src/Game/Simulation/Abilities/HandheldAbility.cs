using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>
/// Shows in the caster's hand what he is about to use. What he puts down flies from there to its place; what he throws is
/// gone at once, since it flies by itself.
/// </summary>
public sealed partial class HandheldAbility : SimulationBehaviour, IAbility
{
    /// <summary>The thing, lying in the hand as a firearm would.</summary>
    [Serialized]
    internal ViewSelector<Transform> _rendererTemplate;

    /// <summary>Metres by which it rises on its way, from 0 to 1.</summary>
    [Serialized]
    internal Curve? _castingYOffsetCurve;

    [AutoGet]
    internal ICanBeFollowed? _target;

    [Inject]
    private ObjectPoolRoot _objectPoolRoot = null!;

    private TemplateInstancePool<Transform>.Releaser _thing;
    private ViewContext _view;

    public AbilityCaster AbilityCaster { get; set; } = null!;

    protected override void Despawned() => PutAway();

    protected override void Render()
    {
        if (
            Runner.Mode == GameMode.Server
            || AbilityCaster is not { IsInHand: true }
            || AbilityCaster.SceneObject.Get<CharacterRenderRoot>()?.CurrentCharacterRenderer?.FirearmParent
                is not { } hand
        )
        {
            PutAway();
            return;
        }

        var view =
            AbilityCaster.SceneObject.Get<Spectatable>()?.GetRenderOutput().ViewContext ?? ViewContext.ThirdPersonView;
        if (view != _view)
        {
            PutAway();
        }

        if (_thing.Instance is null && _rendererTemplate.GetView(view) is { } template)
        {
            (_thing, _view) = (_objectPoolRoot.GetPool(template, inject: false).Acquire(), view);
        }

        if (_thing.Instance is { } thing)
        {
            Place(thing, hand, AbilityCaster.CastProgress);
        }
    }

    private void Place(Transform thing, Transform hand, float progress)
    {
        thing.SceneObject.IsActive = progress == 0 || _target is not null;
        if (progress > 0 && _target?.TryGetFollowTransform(out var target) == true)
        {
            var rise = new Vector3(0, _castingYOffsetCurve?.Evaluate(progress) ?? 0, 0);
            thing.Pose = Pose.Lerp(hand.Pose, target.Pose, progress) * Pose.Identity;
            thing.Position += rise;
            return;
        }

        thing.Pose = hand.Pose;
    }

    private void PutAway()
    {
        _thing.Release();
        _thing = default;
    }
}
