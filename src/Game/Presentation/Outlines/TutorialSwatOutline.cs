using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Shows a newcomer where an enemy is, through walls too, for as long as that lives.</summary>
public sealed class TutorialSwatOutline : Component
{
    [AutoGet]
    internal OutlineRoot _outlineRoot = null!;

    [AutoGet]
    internal HitPoints _hitPoints = null!;

    protected override void Update() =>
        _outlineRoot.OverrideOutlineType = _hitPoints is { IsAlive: true, TimeOfDeath: < 0 }
            ? OutlineType.SpottedEnemy
            : OutlineType.None;
}
