using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Lifts its object slowly and drops it, again and again from the moment it is switched on.</summary>
public sealed class Hammer : Component
{
    /// <summary>The share of each blow in which it rises.</summary>
    private const float Rising = 0.9f;

    [Serialized]
    internal float _lift = 0.1f;

    [Serialized]
    internal float _seconds = 1;

    private Vector3 _foot;
    private double _start;

    protected override void Awake() => _foot = Transform.LocalPosition;

    protected override void OnEnable() => _start = Clock.ExactTime;

    protected override void Update()
    {
        var share = (float)((Clock.ExactTime - _start) / _seconds % 1);
        var fallen = (share - Rising) / (1 - Rising);
        var height = share < Rising ? Scalars.SmoothStep(0, 1, share / Rising) : 1 - fallen * fallen;
        Transform.LocalPosition = _foot + new Vector3(0, _lift * height, 0);
    }
}
