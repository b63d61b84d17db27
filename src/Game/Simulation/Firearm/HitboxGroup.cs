/*
 * Names the head and spine hitboxes beside the whole array, so that code can reach them without a
 * search; all come from serialized data.
 */
using Engine.Content;
using Engine.Net;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>The hitboxes of a character's rig.</summary>
public sealed partial class HitboxGroup : Component
{
    [field: Serialized]
    public Hitbox[] Hitboxes { get; init; } = [];

    [field: Serialized]
    public Hitbox HeadHitbox { get; init; } = null!;

    [field: Serialized]
    public Hitbox SpineHitbox { get; init; } = null!;
}
