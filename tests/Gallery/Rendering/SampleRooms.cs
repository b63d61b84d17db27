/*
 * Builds a hall and a yard from plain shapes and lamps, and has them baked into one scene object.
 * Bake creates the plan and the two room methods fill it: they shape solids and glowing bulbs in
 * separate mesh builders, register lamps, and pass the meshes to Add. Both rooms use the same
 * coordinates, so walls, doorway, opening and room bounds have to agree with one another.
 * LightBaker runs last because it takes the finished plan.
 */
using Content.Geometry;
using Content.Lighting;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;

namespace Gallery;

/// <summary>A warm hall with a mirror floor, and through its door a yard under the night sky.</summary>
internal static class SampleRooms
{
    public static SceneObject Bake()
    {
        var plan = new LightingPlan("Samples");
        AddHall(plan);
        AddYard(plan);
        // Fills the doorway through the wall: the hall's bounds end at z 6 and the yard's begin at
        // 6.3. Its width of 2.4 and height of 3 match the gap that the wall pieces in AddHall
        // leave, so change them together.
        plan.Openings.Add(new Bounds(new Vector3(-1.2f, 0, 6), new Vector3(1.2f, 3, 6.3f)));
        return LightBaker.Bake(plan);
    }

    public static Material Matte(uint color, float roughness = 0.9f, float metallic = 0) =>
        new("Sample")
        {
            Color = Color.Hex(color),
            Roughness = roughness,
            Metallic = metallic,
        };

    private static void AddHall(LightingPlan plan)
    {
        var hall = plan.AddRoom("Hall", new Bounds(new Vector3(-5, 0, -6), new Vector3(5, 4.5f, 6)));
        // Matches the top face of the mirroring floor block, at y 0.
        hall.MirrorHeight = 0;
        var solid = new MeshBuilder().Use(
            new Material("Floor")
            {
                Color = Color.Hex(0x6A645C),
                Roughness = 0.12f,
                Mirror = 1,
            }
        );
        solid.Block(new Vector3(-5.3f, -0.3f, -6.3f), new Vector3(5.3f, 0, 6.3f));
        solid.Use(Matte(0xC8BFAE)).Block(new Vector3(-5.3f, 4.5f, -6.3f), new Vector3(5.3f, 4.8f, 6.3f));
        solid.Block(new Vector3(-5, 0, -6.3f), new Vector3(5, 4.5f, -6));
        solid.Block(new Vector3(-1.2f, 3, 6), new Vector3(1.2f, 4.5f, 6.3f));
        var bulbs = new MeshBuilder().Use(new Material("Bulb") { EmissionColor = Color.Hex(0xFFD9A0), Emission = 9 });
        // The sign flips x for the walls and pillars but z for the lamps, which hang on the middle
        // line at z -2.5 and 2.5.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            solid
                .Use(Matte(side < 0 ? 0x8A3028u : 0x2F5E48u))
                .Box(new Vector3(5.15f * side, 2.25f, 0), new Vector3(0.3f, 4.5f, 12.6f));
            solid.Use(Matte(0xC8BFAE)).Box(new Vector3(3.1f * side, 2.25f, 6.15f), new Vector3(3.8f, 4.5f, 0.3f));
            for (var z = -3; z <= 4; z += 3)
            {
                solid
                    .Use(Matte(0xD8D2C4, 0.35f))
                    .Cylinder(new Vector3(3 * side, 0, z), new Vector3(3 * side, 4.5f, z), 0.3f);
                solid.Use(Matte(0xE0B060, 0.3f, 1)).Torus(new Vector3(3 * side, 0.1f, z), 0.33f, 0.1f);
            }

            var lamp = new Vector3(0, 3.5f, 2.5f * side);
            bulbs.Sphere(lamp, 0.14f);
            plan.Lamps.Add(new Lamp(lamp, Color.Hex(0xFFE2B8), 6) { Radius = 0.25f, Halo = 0.8f });
        }

        solid.Use(Matte(0x5A3420, 0.4f)).Box(new Vector3(-1.6f, 0.8f, 1), new Vector3(1, 0.08f, 1.8f), 0.015f);
        // Without a new Use the leg keeps the table top's material. It reaches 0.38 + 0.38 = 0.76,
        // the underside of the top.
        solid.Box(new Vector3(-1.6f, 0.38f, 1), new Vector3(0.3f, 0.76f, 1), 0.015f);
        Add(hall, solid);
        Add(hall, bulbs, castsShadows: false);
    }

    private static void AddYard(LightingPlan plan)
    {
        var yard = plan.AddRoom("Yard", new Bounds(new Vector3(-15, 0, 6.3f), new Vector3(15, 20, 36)));
        (yard.MirrorHeight, yard.TexelsPerMetre) = (0, 4);
        var solid = new MeshBuilder().Use(
            new Material("Wet ground")
            {
                Color = Color.Hex(0x383A40),
                Roughness = 0.25f,
                Mirror = 1,
            }
        );
        solid.Block(new Vector3(-15, -0.3f, 6.3f), new Vector3(15, 0, 36));
        var bulbs = new MeshBuilder().Use(
            new Material("Street bulb") { EmissionColor = Color.Hex(0xC0D8FF), Emission = 12 }
        );
        for (var i = 0; i < 5; i++)
        {
            // The boxes are centred on the ground, so half of each height shows. i * 7 % 5 gives
            // 0, 2, 4, 1, 3, hence heights of 8, 12, 16, 10, 14, of which 4, 6, 8, 5, 7 stand
            // above ground.
            solid
                .Use(Matte(0x707684))
                .Box(new Vector3(i * 6 - 12, 0, 33), new Vector3(5.5f, 8 + i * 7 % 5 * 2, 6), 0.05f);
            var lamp = new Vector3(i * 6 - 12.5f, 4, 16 + i % 2 * 8);
            solid.Use(Matte(0x202428, 0.4f)).Cylinder(lamp with { Y = 0 }, lamp with { Y = 3.85f }, 0.05f);
            bulbs.Sphere(lamp, 0.18f);
            plan.Lamps.Add(new Lamp(lamp, Color.Hex(0xC0D8FF), 10) { Radius = 0.4f, Halo = 1.6f });
        }

        Add(yard, solid);
        Add(yard, bulbs, castsShadows: false);
    }

    private static void Add(RoomPlan room, MeshBuilder shapes, bool castsShadows = true)
    {
        var (mesh, materials) = shapes.Build(room.Name);
        // The vertices are already in plan coordinates, hence the identity matrix. Bulbs come with
        // castsShadows false, since each one encloses its lamp and would block the light.
        room.Pieces.Add(new StaticPiece(mesh, materials, Matrix4x4.Identity) { CastsShadows = castsShadows });
    }
}
