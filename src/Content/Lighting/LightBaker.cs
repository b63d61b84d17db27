/*
 * Runs the whole light bake for a plan, or takes the result from a cache. Bake settles the quality
 * and hands Build to the cache as the work to do if it has no match for the inputs. Build first
 * makes what all rooms share, namely geometry, ray trees, samples and light, each step feeding the
 * next. It then bakes the rooms in parallel into arrays by room index, and last of all puts the
 * scene together on one thread and adds openings and halos.
 */
using Content.Baking;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;

namespace Content.Lighting;

/// <summary>Turns a plan into a level that can be drawn: batched, lit, with sky, probes and reflections.</summary>
internal static class LightBaker
{
    /// <summary>Of the code that makes light.</summary>
    public static readonly string[] Sources =
    [
        "src/Content/Lighting",
        "src/Engine/Rendering/Assets",
        "src/Engine/Rendering/Lighting",
    ];

    /// <summary>A sleeping object that belongs at the world's origin. The same plan always gives the same result.</summary>
    /// <param name="plan">What to bake.</param>
    /// <param name="cache">Spares the work if nothing has changed.</param>
    /// <param name="quality">By default, that which the environment chooses.</param>
    public static SceneObject Bake(LightingPlan plan, BakeCache? cache = null, BakeQuality? quality = null)
    {
        // Settled before the cache is asked, so that the quality from the environment is among the
        // inputs too.
        var chosen = quality ?? BakeQuality.Chosen;
        return cache is null
            ? Build(plan, chosen)
            : cache.Get($"Light{plan.Name}", Sources, InputsOf(plan, chosen), () => Build(plan, chosen));
    }

    /// <summary>All that the light of a plan depends on.</summary>
    public static object InputsOf(LightingPlan plan, BakeQuality quality) =>
        (
            quality,
            plan.Atmosphere,
            plan.Openings,
            plan.Lamps.ConvertAll(lamp =>
                (
                    lamp.Position,
                    lamp.Color,
                    lamp.Intensity,
                    lamp.Range,
                    lamp.Radius,
                    lamp.Direction,
                    (lamp.SpotAngle, lamp.Halo, lamp.Beam)
                )
            ),
            plan.Rooms.ConvertAll(room =>
                (
                    room.Name,
                    room.Bounds,
                    room.MirrorHeight ?? float.MinValue,
                    RoomLight.ReflectionPointOf(room),
                    room.TexelsPerMetre
                )
            ),
            plan.Rooms.ConvertAll(room =>
                room.Pieces.ConvertAll(piece =>
                    (piece.Mesh, piece.Materials, piece.Placement, piece.CastsShadows, piece.Detail)
                )
            )
        );

    private static SceneObject Build(LightingPlan plan, BakeQuality quality)
    {
        var geometry = new LevelGeometry(plan, quality);
        // Holds only what casts shadows. The other tree, for reflections, also takes pieces whose
        // shadows are turned off; both leave out see-through and cutout materials.
        var casters = new RayTree(geometry, triangle => triangle.CastsShadows);
        var samples = new SampleSet(geometry, casters);
        var transport = new LightTransport(plan, geometry, samples, casters, quality);
        var visible = new RayTree(
            geometry,
            triangle => !triangle.Material.IsSeeThrough && triangle.Material.Shader != Shaders.Cutout
        );
        var materials = new BatchMaterials(geometry);
        // Still one entry for each sample, in the order of samples.All, since the atlases look
        // light up by sample index.
        var light = Patina.Over(transport.Light, samples.All, plan.Rooms);
        var hasMirrors = plan.Rooms.Any(room => room.MirrorHeight is not null);

        var root = new SceneObject($"{plan.Name} lighting");
        // The arrays have their full size before the loop starts, so each room writes only to its
        // own index and the tasks share no growing list.
        var level = root.Add(
            new LevelLighting
            {
                Atmosphere = plan.Atmosphere,
                Rooms = new Room[plan.Rooms.Count],
                Lightmaps = new Lightmap[plan.Rooms.Count],
            }
        );
        var renderers = new MeshRenderer[plan.Rooms.Count];
        Parallel.For(0, plan.Rooms.Count, BakeRoom);
        // Children are added after the parallel loop and in plan order, so the scene does not
        // depend on which room finished first.
        foreach (var (room, renderer) in plan.Rooms.Zip(renderers))
        {
            root.AddChild(room.Name).Add(renderer);
        }

        // This and the halos ask for the nearest room, so they come after the loop that fills in
        // the rooms. Each opening gives at most one link, and none if its two sides find the same
        // room along all three axes.
        level.Openings = [.. plan.Openings.SelectMany(opening => Join(level, opening))];
        LevelHalos.AddTo(level, plan.Lamps);
        return root;

        void BakeRoom(int index)
        {
            var (room, charts) = (plan.Rooms[index], samples.Charts.FindAll(chart => chart.Room == index));
            // Must come before the batches: building the atlas gives the charts the places that
            // LightOf turns into vertex coordinates.
            var atlas = new LightmapAtlas(room.Name, charts, samples, light);
            var batches = new RoomBatches(room, charts, geometry, samples, atlas, materials);
            var (whole, standIn) = (batches.Whole(), hasMirrors ? batches.StandIn() : default);
            renderers[index] = new MeshRenderer
            {
                Mesh = whole.Mesh,
                SharedMaterials = whole.Materials,
                LightmapIndex = index,
                RoomIndex = index,
            };
            level.Lightmaps[index] = atlas.Lightmap;
            level.Rooms[index] = new Room
            {
                Name = room.Name,
                Bounds = room.Bounds,
                Probes = RoomLight.Probes(room, transport, quality),
                Reflection = RoomLight.Reflection(room, transport, visible, quality),
                ReflectionPoint = RoomLight.ReflectionPointOf(room),
                HasMirror = room.MirrorHeight is not null,
                MirrorHeight = room.MirrorHeight ?? 0,
                StandIn = standIn.Mesh,
                StandInMaterials = standIn.Materials ?? [],
            };
        }
    }

    /// <summary>Looks for two rooms on opposite sides of an opening, first through its thinnest side.</summary>
    private static IEnumerable<Opening> Join(LevelLighting level, Bounds opening) =>
        Enumerable
            .Range(0, 3)
            .OrderBy(axis => opening.Size[axis])
            .Select(axis => Vector3.Zero.WithElement(axis, opening.Extents[axis] + 0.3f))
            .Select(step => new Opening(
                opening,
                level.NearestRoom(opening.Center - step),
                level.NearestRoom(opening.Center + step)
            ))
            .Where(joined => joined.FirstRoom != joined.SecondRoom)
            .Take(1);
}
