/*
 * Answers each shot of the visitor with one raycast; on a hit it passes the hit on for its sound,
 * moves a hole there and plays the debris. Holes and debris are fixed sets that are moved about,
 * so no shot creates new ones.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Showcase;

/// <summary>Shows where the visitor's shots go: sparks, dust, and holes of which the oldest is used again.</summary>
public sealed class ShotMarks : Component
{
    private const float Range = 150;

    [Serialized]
    internal Visitor _visitor = null!;

    [Serialized]
    internal TourSounds _sounds = null!;

    [Serialized]
    internal Transform[] _holes = [];

    [Serialized]
    internal ParticleSystem[] _debris = [];

    private int _next;

    protected override void Awake() => _visitor.Fired += OnFired;

    private void OnFired(Ray shot)
    {
        if (
            !Application.Physics.Raycast(
                shot.Origin,
                shot.Direction,
                Range,
                LayerMaskCache.BulletRaycastLayerMask,
                out var hit
            )
        )
        {
            return;
        }

        _sounds.PlayImpact(hit);
        // Four millimetres off the surface keeps the hole from flickering against it.
        var place = new Pose(hit.Point + 0.004f * hit.Normal, Quaternion.LookRotation(hit.Normal));
        // With 20 holes, the 21st hit takes hole 0 again. At least one hole is needed, or the
        // remainder throws.
        var hole = _holes[_next++ % _holes.Length];
        (hole.Pose, hole.SceneObject.IsActive) = (place, true);
        foreach (var debris in _debris)
        {
            debris.Transform.Pose = place;
            debris.Play();
        }
    }
}
