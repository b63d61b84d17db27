using Content.Geometry;
using Content.Materials;

namespace Content.Levels;

/// <summary>What every hall of the Norvane Trust has: its vault, the star in its floor and the sun over its strongroom.</summary>
internal static class BankingHall
{
    extension(LevelBuilder level)
    {
        /// <summary>A barrel vault along z, springing at the origin's height, with a rib on each line and lights along its crown.</summary>
        public void Vault(float halfWidth, float rise, float[] ribs)
        {
            var arch = Structure.Arch(2 * halfWidth, rise, 16);
            foreach (var (from, to) in ribs.Zip(ribs[1..]))
                using (level.At(0, 0, (from + to) / 2))
                    Bay(level, arch, (to - from) / 2);
            foreach (var z in ribs)
            {
                level.Use(Palette.Travertine).Sweep(Outlines.Standing(arch, z), _ => Outlines.Rectangle(0.62f, 0.6f));
                level.Use(Palette.Brass).Sweep(Outlines.Standing(arch, z), _ => Outlines.Rectangle(0.14f, 0.66f));
            }
        }

        /// <summary>A compass star of black, red and white marble, 5 m wide, about the origin.</summary>
        public void StarInlay()
        {
            using var _ = level.At(0, 0.003f, 0, pitch: 90);
            level.Use(Palette.BlackMarble).Flat(Outlines.Circle(2.5f, 48));
            level.Use(Palette.RedMarble).Flat(Outlines.Circle(2.36f, 48), -0.002f, Outlines.Circle(2.05f, 48));
            foreach (var radius in (float[])[2.54f, 2.05f])
                level
                    .Use(Palette.Brass)
                    .Flat(Outlines.Circle(radius, 48), -0.004f, Outlines.Circle(radius - 0.05f, 48));
            foreach (var ray in level.Around(16, Vector3.UnitZ))
                level
                    .Use(ray % 2 == 0 ? Palette.WhiteMarble : Palette.Brass)
                    .Flat(Outlines.Of(0, 0, 0.16f, 0.8f, 0, ray % 2 == 0 ? 1.95f : 1.45f, -0.16f, 0.8f), -0.002f);
        }

        /// <summary>A half round of lit glass that fans out from a clock, on a wall at z = 0 above the origin.</summary>
        public void SunWindow()
        {
            using var body = level.Shadowless();
            Sun(level);
            level.Light(new(0, 1.2f, -1.4f), 0xFFC078, 5, range: 10, radius: 0.8f);
        }
    }

    private static void Bay(LevelBuilder level, Vector2[] arch, float half)
    {
        // Flat strips take the light map; one curved sheet would be lit at its corners only.
        foreach (var (i, (from, to)) in arch.Zip(arch[1..]).Index())
        {
            var isLaylight = i is >= 6 and < 10;
            level.Use(isLaylight ? Palette.Glow(0x263C68, 1) : Palette.Plaster.Shaded(0.8f));
            level.Face(-Vector3.UnitY, new(from, -half), new(to, -half), new(to, half), new(from, half));
            if (i % 2 == 0 && i > 0 || isLaylight)
                level
                    .Use(i is >= 6 and <= 10 ? Palette.Bronze : Palette.Plaster)
                    .Beam(new(from, -half), new(from, half), new(i % 2 == 0 ? 0.2f : 0.06f, 0.2f));
        }

        foreach (var at in (float[])[-0.6f, 0.6f])
            level.Use(Palette.Bronze).Tube(Outlines.Standing(arch[6..11], at), 0.04f, 4, caps: false);
    }

    private static void Sun(MeshBuilder mesh)
    {
        const int Rays = 13;
        float[] radii = [0.75f, 1.7f, 2.5f, 3.15f];
        uint[][] colors =
        [
            [0xFFE2A0, 0xFFC468],
            [0xFFB050, 0xE8843C],
            [0x5C88B0, 0xE89848],
        ];
        for (var ray = 0; ray < Rays; ray++)
        {
            var (from, to) = (Outlines.Direction(180f * ray / Rays), Outlines.Direction(180f * (ray + 1) / Rays));
            for (var ring = 0; ring < colors.Length; ring++)
                mesh.Use(Palette.Glow(colors[ring][ray % 2], 1.35f - 0.17f * ring))
                    .Flat([from * radii[ring], from * radii[ring + 1], to * radii[ring + 1], to * radii[ring]]);
            mesh.Use(Palette.Iron).Tube([new(to * radii[0], 0), new(to * radii[^1], 0)], 0.035f, 4, caps: false);
        }

        foreach (var radius in radii[1..3])
            mesh.Tube(Outlines.Standing(Outlines.Arc(default, radius, 0, 180, Rays), 0), 0.03f, 4, caps: false);
        mesh.Use(Palette.Travertine)
            .Moulding(
                Profiles.Casing(0.4f),
                Outlines.Standing(Outlines.Arc(default, radii[^1] - 0.02f, 0, 180, 26), 0),
                -Vector3.UnitZ
            );
        mesh.Box(new(0, -0.1f, -0.05f), new(7.3f, 0.2f, 0.24f), 0.03f);
        using var _ = mesh.At(0, 0.5f, -0.06f);
        mesh.Use(Palette.Bronze).Flat(Outlines.Arc(new(0, -0.5f), 0.8f, 0, 180, 10), 0.02f);
        mesh.Clock(0.55f);
    }
}
