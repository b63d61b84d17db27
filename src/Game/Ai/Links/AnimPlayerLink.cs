using Engine.Animation;
using Engine.Content;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// A climb, a vault or a drop, which one at a time makes with an animation. Its trigger tells those who come near which
/// animation that will be.
/// </summary>
public sealed class AnimPlayerLink : NavigationLink
{
    [Serialized]
    internal AnimationClip _linkClip = null!;

    /// <summary>Added to every place that the curves give.</summary>
    [Serialized]
    internal Vector3 _startOffset;

    [Serialized]
    internal AnimationCurveData _animationCurveData = new();

    /// <summary>On top of its own: what the way costs the others, in thousandths of a metre.</summary>
    [Serialized]
    internal uint _penaltyWhileInUse = 3000;

    private TriggerBehaviour? _triggerBehaviour;
    private bool _inUse;

    public AnimationClip AnimationData => _linkClip;

    /// <summary>False while another is on it. Opens what is in the way.</summary>
    public bool TryReserve()
    {
        if (_inUse)
        {
            return false;
        }

        SetInUse(true);
        _triggerBehaviour?.Trigger();
        return true;
    }

    public void Free() => SetInUse(false);

    public void SetupOnTraversalTrigger(TriggerBehaviour? trigger) => _triggerBehaviour = trigger;

    /// <summary>How far from its start somebody is after so many seconds.</summary>
    public Vector3 GetAnimationPositionDelta(float time) =>
        Vector3.Transform(_animationCurveData.Evaluate(time), Transform.Rotation) + _startOffset;

    protected override void OnConnected() => ApplyPenalty();

    protected override void OnTriggerEnter(Collider other) =>
        other.SceneObject.GetInParents<AnimPlayerLinkTraverser>()?.SetLinkClip(_linkClip);

    private void SetInUse(bool isInUse)
    {
        _inUse = isInUse;
        Application.Navigation.QueueEdit(ApplyPenalty);
    }

    private void ApplyPenalty() => StartNode?.Penalty = _inUse ? _penaltyWhileInUse : 0;

    /// <summary>Metres to the right, up and ahead of the link, over seconds.</summary>
    [Serializable]
    public sealed class AnimationCurveData
    {
        public Curve XData = new();
        public Curve YData = new();
        public Curve ZData = new();

        public Vector3 Evaluate(float time) => new(XData.Evaluate(time), YData.Evaluate(time), ZData.Evaluate(time));
    }
}
