/*
 * Samples the navigation mesh on a grid and judges each point by rays cast from ducked and from
 * standing height. Candidates yields the points that FacingAt can turn to a near upright surface
 * and that Rate finds worth something. Find picks from the best down, drops what is too near to a
 * picked one, and has Survey measure both poses of the rest. The physics world must already hold
 * the level's colliders, since every answer comes from its rays.
 */
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Ai;

namespace Content.Levels;

/// <summary>Looks over all ground of a level for what is waist-high and stands between it and an open view.</summary>
internal sealed class CoverSurvey(NavigationGraph ground, PhysicsWorld physics, Vector3[] keptFree)
{
    /// <summary>Whoever ducks is no higher than this.</summary>
    private const float Ducked = 0.85f;
    private const float StandingEye = 1.55f;

    /// <summary>From the middle of somebody to the cover in front of him.</summary>
    private const float ArmsLength = 0.8f;
    private const float LeastView = 5;
    private const float LongestView = 60;
    private const float Spacing = 1.6f;
    private const float Doorway = 1.3f;
    private const float Step = 0.35f;
    /// <summary>
    /// They are 7.5 degrees apart. FacingAt takes every sixth, which makes 8 directions.
    /// </summary>
    private const int Headings = 48;

    /// <summary>
    /// Rays go through glass and invisible walls, so neither counts as cover nor ends a view.
    /// </summary>
    private static readonly LayerMask Opaque = new(~(1 << GameLayers.InvisibleWall | 1 << GameLayers.Glass));

    /// <summary>The elevation at which each band is measured, in degrees.</summary>
    private static readonly float[] Elevations = [0, -30, -55, -77, 30, 55, 77];

    /// <summary>The best first, and none too near to another.</summary>
    public List<CoverSpot> Find()
    {
        var chosen = new List<(Vector3 Place, Vector3 Facing)>();
        foreach (var (place, facing, _) in Candidates().OrderByDescending(each => each.Worth))
        {
            // Greedy from the best down, which also removes grid points that ClosestPoint moved to
            // one and the same spot.
            if (!chosen.Exists(other => Vector3.Distance(other.Place, place) < Spacing))
            {
                chosen.Add((place, facing));
            }
        }

        // Left until the choice is made, because a spot costs 672 rays: 2 heights, 7 elevations,
        // 48 headings.
        return chosen.ConvertAll(spot => new CoverSpot(
            spot.Place,
            spot.Facing,
            Survey(spot.Place, Ducked),
            Survey(spot.Place, StandingEye)
        ));
    }

    private IEnumerable<(Vector3 Place, Vector3 Facing, float Worth)> Candidates()
    {
        foreach (var node in ground.Nodes.ToArray())
        {
            var (min, max) = (node.Tile.Min, node.Tile.Max);
            for (var x = min.X + Step / 2; x < max.X; x += Step)
            for (var z = min.Y + Step / 2; z < max.Y; z += Step)
            {
                var place = node.ClosestPoint(new(x, 0, z));
                // The cheap tests stand first: FacingAt casts 8 rays, and Rate up to 14 more.
                if (
                    node is { Tag: 0, Penalty: 0 }
                    && !Array.Exists(keptFree, door => Vector3.Distance(door, place) < Doorway)
                    && FacingAt(place) is { } facing
                    && Rate(place, facing) is > 0 and var worth
                )
                {
                    yield return (place, facing, worth);
                }
            }
        }
    }

    /// <summary>Towards the nearest thing within reach.</summary>
    private Vector3? FacingAt(Vector3 place)
    {
        var (facing, nearest) = (default(Vector3?), ArmsLength);
        for (var heading = 0; heading < Headings; heading += 6)
        {
            // The ray is as long as the nearest hit so far, so a later hit wins by being nearer. A
            // normal that isn't almost level is a slope and no cover. The facing comes from the
            // normal and is therefore square to the surface, whatever the ray's angle.
            if (
                physics.Raycast(place + new Vector3(0, Ducked, 0), Way(heading), nearest, Opaque, out var hit)
                && hit.Normal.Flat.Length() > 0.9f
            )
            {
                (facing, nearest) = (-hit.Normal.Flat.Normalized, hit.Distance);
            }
        }

        return facing;
    }

    /// <summary>The share of the headings in front for which it is a cover, and a little for a long view.</summary>
    private float Rate(Vector3 place, Vector3 facing)
    {
        var worth = 0f;
        // Seven ways from -45 to 45 degrees. If all are covered and open for 30, the worth is 7 *
        // (1 + 30 / 60) = 10.5.
        for (var side = -3; side <= 3; side++)
        {
            var way = Vector3.Transform(facing, Quaternion.Euler(0, side * 15));
            var view = ViewFrom(place, StandingEye, way);
            var isCovered = ViewFrom(place, Ducked, way) < 2 * ArmsLength;
            if (side == 0 && !(isCovered && view > LeastView))
            {
                return 0;
            }

            worth += isCovered && view > LeastView ? 1 + view / LongestView : 0;
        }

        return worth;
    }

    private CoverPose Survey(Vector3 place, float height)
    {
        var pose = new CoverPose();
        foreach (var (band, elevation) in Elevations.Index())
        {
            var ranges = pose.ShootRanges[band].RangeList;
            for (var heading = 0; heading < Headings; heading++)
            {
                var way = Vector3.Transform(Vector3.UnitZ, Quaternion.Euler(-elevation, heading * 360f / Headings));
                AddTo(ranges, heading, ViewFrom(place, height, way));
            }
        }

        return pose;
    }

    /// <summary>Goes on with the last range if the view is about as long.</summary>
    private static void AddTo(List<CoverDefs.RangeWithDistance> ranges, int heading, float view)
    {
        const float Alike = 0.7f;
        // A heading stands for the 7.5 degrees around it, so heading 0 begins at -3.75 degrees,
        // here in radians.
        var (from, to) = ((heading - 0.5f) * MathF.Tau / Headings, (heading + 0.5f) * MathF.Tau / Headings);
        // A blocked heading leaves a gap between two ranges.
        if (view < 2 * ArmsLength)
        {
            return;
        }

        // Views of 20 and 15 join to a range of 15, and a 10 after them is 0.67 of that and starts
        // another. Keeping the shorter view means that no heading in a range sees less than its
        // Distance.
        if (
            ranges is [.., var last]
            && MathF.Abs(last.AngleEnd - from) < 1e-3f
            && MathF.Min(view, last.Distance) > Alike * MathF.Max(view, last.Distance)
        )
        {
            (last.AngleEnd, last.Distance) = (to, MathF.Min(view, last.Distance));
            return;
        }

        ranges.Add(
            new()
            {
                AngleStart = from,
                AngleEnd = to,
                Distance = view,
            }
        );
    }

    private static Vector3 Way(int heading) =>
        Vector3.Transform(Vector3.UnitZ, Quaternion.Euler(0, heading * 360f / Headings));

    private float ViewFrom(Vector3 place, float height, Vector3 way) =>
        physics.Raycast(place + new Vector3(0, height, 0), way, LongestView, Opaque, out var hit)
            ? hit.Distance
            : LongestView;
}
