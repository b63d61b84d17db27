/*
 * Builds the town around a level, from near houses to far towers. Terrace places houses in a row;
 * House makes the solid block, then has Storeys, GroundFloor or Shop and WaterTank dress it.
 * Windows are pictures laid just in front of the wall: FalseWindow, Shop and LitCabin all come
 * down to RoomBehind, which cuts one room out of a shared picture. A seeded random source is
 * handed from step to step, so the order of the steps is part of the result. House's block is the
 * one thing here added as solid.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>Houses that are only seen from outside. Their front is at z = 0, facing -z.</summary>
internal static class Facades
{
    /// <summary>
    /// Height of the ground floor with or without a shop: the lower cornice, the first row of
    /// windows and the total height all depend on it.
    /// </summary>
    private const float ShopHeight = 4.2f;
    private const float StoreyHeight = 3.2f;
    private static readonly uint[] RoomLights = [0xFFC47A, 0xFFD49A, 0xFFB060, 0xFFE2B8, 0x9CC0F0];

    /// <summary>
    /// These place lights, solids or whole buildings and so need a LevelBuilder; what is mere
    /// geometry extends MeshBuilder below.
    /// </summary>
    extension(LevelBuilder level)
    {
        /// <summary>A block of flats, entered by a door unless a shop takes up its ground floor.</summary>
        public void House(float width, float depth, int storeys, Paint wall, int seed, ShopFront? shop = null)
        {
            // Four storeys give 4.2 + 4 * 3.2 + 0.8 = 17.8. All variety comes from the seed, so
            // equal arguments draw the same numbers.
            var (half, height, random) = (
                width / 2,
                ShopHeight + storeys * StoreyHeight + 0.8f,
                new SeededRandom(seed)
            );
            level.Use(wall).SolidBlock(new(-half, 0, 0), new(half, height, depth), Surface.Concrete);
            // Runs from the back along one side, the front and the other side, and stays open at
            // the rear, where no cornice is drawn.
            var outline = Paths.Through(-half, 0, depth, -half, 0, 0, half, 0, 0, half, 0, depth);
            foreach (var (y, size) in (List<(float, float)>)[(ShopHeight - 0.3f, 0.3f), (height - 0.6f, 0.7f)])
                using (level.At(0, y, 0))
                    level.Use(Palette.Limestone.Shaded(0.7f)).Moulding(Profiles.Cornice(size), outline, Vector3.UnitY);

            // Front, ground floor, sides and tank draw from one random source in this order.
            // Putting in a shop skips the ground floor's draws and so also changes the side
            // windows and the tank's place.
            Storeys(level, width, storeys, random);
            if (shop is null)
                GroundFloor(level, width, random);
            else
                level.Shop(width - 3.5f, shop);
            // Draws the wall at +x, turned so that its front faces outwards, and lets BothSides
            // repeat it on the other side. The windows keep 1.5 away from both corners.
            foreach (var side in level.BothSides())
                using (level.At(half, 0, depth / 2, yaw: -90))
                    Storeys(level, depth - 3, storeys, random);
            using (level.At(random.Range(-half, half) * 0.6f, height, 3))
                WaterTank(level);
        }

        /// <summary>Houses side by side, rightwards from a point.</summary>
        public void Terrace(float left, (float Width, int Storeys, Paint Wall, ShopFront? Shop)[] houses, int seed)
        {
            // A house is drawn about its middle, so the row advances by whole widths: from 0,
            // widths of 12 and 9 have their middles at 6 and 16.5. The seed goes up by one per
            // house, so that equal neighbours differ.
            foreach (var (width, storeys, wall, shop) in houses)
            {
                using var _ = level.At(left + width / 2, 0, 0);
                level.House(width, 10, storeys, wall, seed++, shop);
                left += width;
            }
        }

        /// <summary>Far towers between two bearings, in degrees from +x towards +z.</summary>
        /// <param name="height">Of a downtown's.</param>
        public void Skyline(float from, float to, float height = 1)
        {
            using var coarse = level.Detailed(0.05f);
            using var far = level.Shadowless();
            // A fixed seed, so the same bearings give the same skyline.
            var random = new SeededRandom(12);
            // The difference is cut to a whole number before the division, which cuts again: 100
            // degrees give 8 towers, and fewer than 12 give none.
            foreach (var angle in Paths.Spread(from, to, (int)(to - from) / 12))
            {
                var at = Outlines.Direction(angle + random.Range(-3f, 3f)) * random.Range(105f, 170f);
                using var _ = level.At(at.X, 0, at.Y);
                // Height grows with distance, so that a far tower looks as tall as a near one: at
                // 150 away it is between 54 and 105 high, before the factor.
                level.Tower(random.Range(18f, 30f), at.Length() * random.Range(0.36f, 0.7f) * height);
            }
        }

        /// <summary>A lit shop front with an awning and its name in neon.</summary>
        public void Shop(float width, ShopFront shop)
        {
            var (name, neon, awning) = shop;
            var half = width / 2;
            level.Use(Palette.Iron).Block(new(-half - 0.2f, 0, -0.14f), new(half + 0.2f, 0.75f, 0), 0.02f);
            // The panes fill the space from the base at 0.75 to this board at 2.85, and the board
            // ends at 3.85, just under the house's lower cornice.
            level.Block(new(-half - 0.2f, 2.85f, -0.2f), new(half + 0.2f, 3.85f, 0), 0.03f);
            // Panes of about 1.8: a width of 8.5 gives 5. A front too narrow for one pane, about
            // 0.9, would give 0 and break the divisions below; House passes its own width less
            // 3.5.
            var panes = (int)MathF.Round(width / 1.8f);
            using (level.At(0, 0, -0.06f))
                level.GlazingBars(new Rect(-half, 0.75f, width, 2.1f), panes, 1, 0.07f);
            // Rooms lie at -0.02, behind the bars at -0.06. The name's length shifts the choice of
            // pictures, so shops differ without a random source.
            foreach (var (i, x) in Paths.Spread(-half, half, panes).Index())
                level
                    .Use(Palette.LitWindow(0xFFD09A, 1.5f))
                    .RoomBehind(new(x, 1.8f, -0.02f), new(width / panes, 2.1f), i * 5 + name.Length);
            // Five strips to a pane, in turn coloured and pale. Each is as wide as its share of
            // the front, so they join into one cloth that falls 0.36 over 1.1.
            foreach (var (i, x) in Paths.Spread(-half, half, panes * 5).Index())
            {
                using var _ = level.At(x, 2.9f, -0.2f);
                level
                    .Use(Palette.Cloth.Tinted(i % 2 == 0 ? awning : 0xD8D0C0))
                    .ExtrudeAcross(
                        Outlines.Of(0, 0, -1.1f, -0.36f, -1.1f, -0.54f, -1.08f, -0.54f, -1.08f, -0.38f, 0, -0.03f),
                        width / panes / 5
                    );
            }

            using (level.At(0, 3.1f, -0.22f))
                level.Use(Palette.Glow(neon, 5)).Text(name, 0.5f, typeface: Typeface.Italic, spacing: 0.04f);
            // Two lights: this one spreads the neon's colour with a halo, the next throws the warm
            // light of the panes outwards and down onto the pavement.
            level.Light(new(0, 3.6f, -1.2f), neon, 3, range: 9, radius: 0.5f, halo: 1.6f);
            level.Light(
                new(0, 1.9f, -0.7f),
                Palette.WarmLight,
                4,
                range: 9,
                radius: 0.5f,
                towards: new(0, -0.5f, -1),
                cone: 170
            );
        }

        /// <summary>Neon letters one above the other on a board that stands out from the wall, upwards of the origin.</summary>
        public void BladeSign(string word, uint neon)
        {
            using var body = level.Shadowless();
            // Each letter takes 1.15, and 0.5 is left for the ends: three letters make a board
            // 3.95 high. The bracket below is 1.5 shorter than the board, so the word needs at
            // least one letter.
            var height = word.Length * 1.15f + 0.5f;
            // Stands the board at right angles to the wall with its middle 1 away, so that it
            // spans from 0.25 to 1.75 in front of it.
            using var _ = level.At(0, 0, -1, yaw: 90);
            var board = Outlines.Rounded(Outlines.Rectangle(-0.75f, 0, 0.75f, height), 0.35f);
            level.Use(Palette.Iron).Extrude(board, 0.24f, 0.03f);
            // The bracket lies on the wall's side of the board, and its end goes 0.05 into the
            // wall.
            level.Box(new(-0.8f, height / 2, 0), new(0.5f, height - 1.5f, 0.08f));
            foreach (var face in level.Around(2))
            {
                // The second inset cuts the middle out and leaves a glowing band 0.04 wide, just
                // off the board's face at 0.12.
                level
                    .Use(Palette.Glow(0xFFE0B0, 3))
                    .Flat(Outlines.Inset(board, 0.06f), -0.13f, Outlines.Inset(board, 0.1f));
                // Reads downwards: with three letters the baselines are at 2.7, 1.55 and 0.4.
                foreach (var (i, letter) in word.Index())
                    using (level.At(0, height - 1.25f - i * 1.15f, -0.14f))
                        level.Use(Palette.Glow(neon, 7)).Text($"{letter}", 0.82f, typeface: Typeface.Sans);
                level.Light(new(0, height / 2, -1), neon, 7, range: 13, radius: 0.8f, halo: 3);
            }
        }
    }

    extension(MeshBuilder mesh)
    {
        /// <summary>A window that is only painted on, lit or dark, with its sill's middle at the origin.</summary>
        public void FalseWindow(float width, float height, SeededRandom random, float litShare = 0.45f)
        {
            // A lit window draws two numbers more than a dark one, so changing litShare also
            // changes all windows that follow from the same source.
            mesh.Use(
                random.Value() < litShare
                    ? Palette.LitWindow(random.Pick(RoomLights), random.Range(1f, 1.9f))
                    : Palette.DarkGlass
            );
            mesh.RoomBehind(new(0, height / 2, -0.02f), new(width, height), random.Range(0, 16));
            mesh.Use(Palette.Iron).Picture(new(0, height / 2, -0.035f), new(0.06f, height));
            mesh.Picture(new(0, height * 0.62f, -0.035f), new(width, 0.06f));
            var (half, stone) = (width / 2 + 0.12f, Palette.Limestone.Shaded(0.7f));
            mesh.Use(stone).Picture(new(0, height + 0.11f, -0.035f), new(2 * half, 0.22f));
            mesh.Picture(new(0, -0.06f, -0.14f), new(2 * half, 0.12f));
            // The sill's front is the picture above; these two faces add its upper side at 0 and
            // its underside at -0.12, back to the wall.
            foreach (var (y, towards) in (List<(float, float)>)[(0, 1), (-0.12f, -1)])
                mesh.Face(
                    new(0, towards, 0),
                    new(-half, y, 0),
                    new(half, y, 0),
                    new(half, y, -0.14f),
                    new(-half, y, -0.14f)
                );
        }

        /// <summary>The upper half of a boat's or a crane's cabin: lit panes all round, in a wooden frame.</summary>
        public void LitCabin(Vector3 from, Vector3 to)
        {
            // Expects the smaller corner first, as the size would otherwise be negative. The frame
            // then moves to the middle of the floor, about which the four walls are turned.
            var size = to - from;
            using var middle = mesh.At((from.X + to.X) / 2, from.Y, (from.Z + to.Z) / 2);
            foreach (var side in mesh.Around(4))
            {
                // Odd sides swap the measures: a cabin of 3 by 2 has walls 3 wide at a distance of
                // 1 and walls 2 wide at 1.5. Every wall must be wide enough to round to one pane,
                // more than 0.4.
                var (width, depth) = side % 2 == 0 ? (size.X, size.Z) : (size.Z, size.X);
                var panes = (int)MathF.Round(width / 0.8f);
                using var wall = mesh.At(0, 0, -depth / 2);
                foreach (var (i, x) in Paths.Spread(-width / 2, width / 2, panes).Index())
                    mesh.Use(Palette.LitWindow(0xFFD09A, 1.8f))
                        .RoomBehind(new(x, size.Y / 2, 0), new(width / panes, size.Y), 5 * side + i);
                mesh.Use(Palette.Walnut).GlazingBars(new Rect(-width / 2, 0, width, size.Y), panes, 1, 0.03f);
            }
        }

        /// <summary>A far skyscraper that steps back twice and ends in a mast.</summary>
        public void Tower(float width, float height)
        {
            var foot = 0f;
            // Each block starts where the last one ended. A tower 20 wide and 100 high is 20 wide
            // up to 68, 14.4 up to 88 and 8.4 up to 100; the mast adds 14 more.
            foreach (var (share, top) in (List<(float, float)>)[(1, 0.68f), (0.72f, 0.88f), (0.42f, 1)])
            {
                var half = width * share / 2;
                mesh.Use(Palette.Tower).Block(new(-half, foot, -half), new(half, height * top, half));
                foot = height * top;
            }

            mesh.Use(Palette.Glow(0x141A28, 1))
                .Cylinder(new(0, height, 0), new(0, height * 1.14f, 0), width * 0.07f, 4, endRadius: 0.1f);
            mesh.Use(Palette.Glow(Palette.AlarmRed, 8)).Sphere(new(0, height * 1.14f, 0), 0.45f, 6);
        }

        // Uses the paint in force, whose picture is a square grid of rooms, Kinds to a side. The
        // number counts along a row, then on to the next, and wraps round after the last, so any
        // number from 0 up will do. The 4 percent trimmed from each edge keep the neighbouring
        // room from showing.
        private void RoomBehind(Vector3 center, Vector2 size, int which)
        {
            const int Kinds = Pictures.WindowKinds;
            var corner = new Vector2(which % Kinds, which / Kinds % Kinds);
            mesh.Picture(center, size, (corner + new Vector2(0.04f)) / Kinds, (corner + new Vector2(0.96f)) / Kinds);
        }
    }

    /// <summary>
    /// Serves the front as well as the sides. A window goes to each full 2.5 of width, so 12 gives
    /// 4 and less than 2.5 gives none. Sills lie 0.9 above their floor: at 5.1, 8.3 and so on.
    /// </summary>
    private static void Storeys(MeshBuilder mesh, float width, int storeys, SeededRandom random)
    {
        for (var storey = 0; storey < storeys; storey++)
            foreach (var x in Paths.Spread(-width / 2, width / 2, (int)(width / 2.5f)))
                using (mesh.At(x, ShopHeight + 0.9f + storey * StoreyHeight, 0))
                    mesh.FalseWindow(1.2f, 1.8f, random);
    }

    private static void GroundFloor(LevelBuilder level, float width, SeededRandom random)
    {
        // The same division as in Storeys, so door and windows stand under those above. The width
        // must allow at least one bay, or picking the door fails.
        var bays = Paths.Spread(-width / 2, width / 2, (int)(width / 2.5f));
        var door = bays[bays.Length / 2];
        // Comparing floats exactly works here because the door's place is taken from this very
        // array.
        foreach (var x in bays.Where(x => x != door))
            using (level.At(x, 1.3f, 0))
                level.FalseWindow(1.3f, 1.9f, random);

        // Moves the flat pictures off the wall's plane. The door reaches up to 2.5 and the lit
        // pane above it fills the rest of the 3 high frame.
        using var atDoor = level.At(door, 0, -0.02f);
        level.Use(Palette.Limestone).Frame(new Rect(-0.7f, 0, 1.4f, 3), 0.25f, closed: false);
        level.Use(Palette.Glow(0xE0A860, 1.1f)).Picture(new(0, 2.75f, 0), new(1.4f, 0.5f));
        level.Use(Palette.Walnut).Picture(new(0, 1.25f, 0), new(1.4f, 2.5f));
        level.Fields(new Rect(-0.7f, 0.3f, 1.4f, 2.1f), 0.7f, 0.1f);
    }

    /// <summary>
    /// Stands on the origin, which House puts on its roof. The profile goes from the middle of the
    /// floor out, up the side, over an overhanging eave and in to the tip; the four legs lean
    /// inwards to meet the floor at 1.6.
    /// </summary>
    public static void WaterTank(MeshBuilder mesh)
    {
        mesh.Use(Palette.Iron).Lathe(Outlines.Of(0, 1.6f, 1.3f, 1.6f, 1.25f, 4, 1.4f, 4, 0, 4.9f), 10);
        foreach (var leg in mesh.Around(4))
            mesh.Beam(new(1.2f, 0, 0), new(1, 1.6f, 0), new(0.12f, 0.12f));
    }
}
