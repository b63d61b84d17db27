using Content.Baking;
using Content.Geometry;
using Content.Lighting;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;

namespace Content.Tests.Lighting;

public sealed class LightBakerTests
{
    private static readonly BakeQuality Quick = BakeQuality.Draft with { Density = 1, ReflectionSize = 32 };

    [Fact]
    public void Light_falls_off_with_distance_and_angle_and_a_table_casts_a_shadow()
    {
        var plan = Plan(out var room);
        Add(room, 0xFFFFFF, new Vector3(-5, -1, -5), new Vector3(5, 0, 5));
        Add(room, 0x000000, new Vector3(-1.5f, 1, -0.5f), new Vector3(-0.5f, 1.1f, 0.5f));
        plan.Lamps.Add(new Lamp(new Vector3(0, 2, 0), Color.White, 4) { Range = 100, Radius = 0.05f });

        var level = LightBaker.Bake(plan, quality: Quick);

        OnFloor(level, 0.3f, 0).Y.ShouldBe(0.97f, 0.05);
        OnFloor(level, 2, 0).Y.ShouldBe(0.354f, 0.02);
        OnFloor(level, -2, 0).Y.ShouldBeLessThan(0.01f);
        level.Require<LevelLighting>().ProbeAt(new Vector3(3, 2, 0)).MainDirection.X.ShouldBeLessThan(-0.4f);
    }

    [Fact]
    public void A_red_wall_tints_the_floor_before_it_and_lets_nothing_through()
    {
        var level = LightBaker.Bake(TwoRooms(), quality: Quick);

        var lighting = level.Require<LevelLighting>();
        var (before, behind) = (OnFloor(level, -0.4f, 0), OnFloor(level, 0.2f, 0, room: 1));
        before.X.ShouldBeGreaterThan(before.Y * 1.2f);
        behind.X.ShouldBeLessThan(0.01f);
        lighting.ProbeAt(new Vector3(0.2f, 1, -3)).Evaluate(-Vector3.UnitX).X.ShouldBeLessThan(0.01f);
        lighting.Openings.Select(opening => (opening.FirstRoom, opening.SecondRoom)).ShouldBe([(0, 1)]);
    }

    [Fact]
    public void The_bevel_at_a_pillars_foot_is_measured_above_the_floor_that_it_touches()
    {
        var plan = Plan(out var room);
        var shapes = new MeshBuilder().Use(new Material());
        shapes.Face(Vector3.UnitY, new(-5, 0, -5), new(5, 0, -5), new(5, 0, 5), new(-5, 0, 5));
        shapes.Block(new Vector3(-1, 0, -1), new Vector3(1, 2, 1), 0.06f);
        var (mesh, materials) = shapes.Build("Pillar");
        room.Add(mesh, materials);
        var geometry = new LevelGeometry(plan, Quick);

        var samples = new SampleSet(geometry, new RayTree(geometry, _ => true));

        var feet = samples
            .Charts.Where(chart =>
                chart.HasTexels && geometry.Triangles[chart.Triangles[0]].Normal.Y is > -0.9f and < -0.1f
            )
            .SelectMany(chart => chart.Samples)
            .Where(sample => sample >= 0)
            .ToList();
        feet.ShouldNotBeEmpty();
        feet.Min(sample => samples.All[sample].Position.Y).ShouldBePositive();
    }

    [Fact]
    public void The_cache_answers_for_the_same_plan_only_and_keeps_its_materials()
    {
        using var folder = new TemporaryFolder();
        var cache = new BakeCache(folder.Path);
        var plan = TwoRooms();

        LightBaker.Bake(TwoRooms(), cache, Quick);
        var again = LightBaker.Bake(plan, cache, Quick);
        Directory.GetFiles(folder.Path).Length.ShouldBe(1);
        plan.Lamps[0] = plan.Lamps[0] with { Intensity = 8 };
        var brighter = LightBaker.Bake(plan, cache, Quick);

        again.Find("West")!.Require<MeshRenderer>().SharedMaterials.ShouldContain(plan.Rooms[0].Pieces[0].Materials[0]);
        OnFloor(brighter, -2, 0).Y.ShouldBe(2 * OnFloor(again, -2, 0).Y, 0.05);
    }

    [Fact]
    public void The_ray_tree_finds_the_nearest_of_many_balls_and_no_cluster_hides_a_face_that_shows()
    {
        var (plan, random, shapes) = (Plan(out var room), new SeededRandom(3), new MeshBuilder().Use(new Material()));
        var centers = Enumerable.Range(0, 40).Select(_ => random.InsideUnitSphere() * 4).ToList();
        centers.ForEach(center => shapes.Sphere(center, 0.4f, sides: 10));
        var (mesh, materials) = shapes.Build("Balls");
        room.Add(mesh, materials);
        var geometry = new LevelGeometry(plan, Quick);
        var tree = new RayTree(geometry, _ => true);
        var runs = Clustering.Runs(geometry.FaceOf, [.. Enumerable.Range(0, geometry.Triangles.Length)]).ToList();

        foreach (var target in centers)
        {
            var eye = random.OnUnitSphere() * 9;
            var ray = new Ray(eye, (target - eye).Normalized);
            var hit = tree.Trace(ray.Origin, ray.Direction);
            centers.Min(center => Vector3.Distance(center, ray.At(hit.Distance))).ShouldBe(0.38f, 0.04);
            hit.Distance.ShouldBeLessThan(Vector3.Distance(eye, target));
            tree.IsBlocked(ray.Origin, ray.Direction, hit.Distance - 0.001f).ShouldBeFalse();

            var hidden = runs.Where(run =>
                    Clustering.Describe(geometry.FaceOf, run, 0, ViewRange.Anywhere).FacesAwayFrom(eye)
                )
                .SelectMany(run => run)
                .ToList();
            hidden.ShouldNotBeEmpty();
            hidden
                .Min(triangle => Vector3.Dot(geometry.Triangles[triangle].Normal, geometry.CenterOf(triangle) - eye))
                .ShouldBePositive();
        }
    }

    private static LightingPlan Plan(out RoomPlan room, float eastEnd = 5)
    {
        var plan = new LightingPlan("Test") { Atmosphere = { SkyLight = 0, MoonIntensity = 0 } };
        room = plan.AddRoom("West", new Bounds(new Vector3(-5, 0, -5), new Vector3(eastEnd, 3, 5)));
        room.TexelsPerMetre = 4;
        return plan;
    }

    /// <summary>One floor runs on under a wall that is thinner than a texel.</summary>
    private static LightingPlan TwoRooms()
    {
        var plan = Plan(out var west, eastEnd: -0.1f);
        var east = plan.AddRoom("East", new Bounds(new Vector3(0.1f, 0, -5), new Vector3(5, 3, 5)));
        east.TexelsPerMetre = 4;
        Add(west, 0xFFFFFF, new Vector3(-5, -1, -5), new Vector3(0, 0, 5));
        Add(east, 0xFFFFFF, new Vector3(0, -1, -5), new Vector3(5, 0, 5));
        Add(west, 0xFF0000, new Vector3(-0.1f, 0, -5), new Vector3(0.1f, 3, 5));
        plan.Lamps.Add(new Lamp(new Vector3(-2, 1.5f, 0), Color.White, 4));
        plan.Openings.Add(Bounds.Around(new Vector3(0, 1, 4), new Vector3(0.2f, 2, 1)));
        return plan;
    }

    private static void Add(RoomPlan room, uint color, Vector3 from, Vector3 to)
    {
        var block = new MeshBuilder().Use(new Material { Color = Color.Hex(color) });
        block.Block(from, to);
        var (mesh, materials) = block.Build("Block");
        room.Add(mesh, materials);
    }

    /// <summary>Reads the lightmap where the shader would, on a floor that is one rectangle.</summary>
    private static Vector3 OnFloor(SceneObject level, float x, float z, int room = 0)
    {
        var mesh = level.GetAllInChildren<MeshRenderer>(includeInactive: true)[room].Mesh!;
        var corners = Enumerable
            .Range(0, mesh.Positions.Length)
            .Where(i => Math.Abs(mesh.Positions[i].Y) < 1e-4f && mesh.Normals[i].Y > 0.9f)
            .OrderBy(i => (mesh.Positions[i].X, mesh.Positions[i].Z))
            .ToList();
        var uvs = corners.ConvertAll(i => new Vector2(mesh.BakedLight[i].U, mesh.BakedLight[i].V) / ushort.MaxValue);
        var (min, max) = (mesh.Positions[corners[0]], mesh.Positions[corners[3]]);
        var uv =
            uvs[0]
            + (uvs[2] - uvs[0]) * Scalars.InverseLerp(min.X, max.X, x)
            + (uvs[1] - uvs[0]) * Scalars.InverseLerp(min.Z, max.Z, z);
        var texture = level.Require<LevelLighting>().Lightmaps[room].Color!;
        return PackedLight.Unpack(texture[(int)(uv.X * texture.Width), (int)(uv.Y * texture.Height)]);
    }
}
