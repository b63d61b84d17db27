/*
 * Builds the street before the bank as one room of the level, with its sky, road, parked cars,
 * rain and houses. Draw begins that room first, because what is drawn goes to the room begun last,
 * and then calls the helpers in turn. Z runs from the far houses at -19.6 to the bank's side at 0,
 * and the helpers share the kerb lines between them.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>The wet street before the bank, its neighbours and the city behind them.</summary>
internal static class BankStreet
{
    private const float NearKerb = -4.6f;
    private const float FarKerb = -16.4f;
    private const float FarHouses = -19.6f;
    private const float HalfLength = 62;
    /// <summary>
    /// The street is drawn 62 m to either side, but its bounds, its rain and the walls that stop
    /// people reach only this far.
    /// </summary>
    private const float HalfWalkable = 27;

    public static void Draw(LevelBuilder level)
    {
        var street = level.Begin("Street", new Bounds(new(-HalfWalkable, 0, FarHouses), new(HalfWalkable, 14, 0)));
        (street.MirrorHeight, street.TexelsPerMetre) = (0, 4);
        level.Atmosphere.Stars = 0;
        level.Atmosphere.Clouds = 0.75f;
        level.Atmosphere.SkyLight = 5.5f;
        Road(level);
        Parked(level);
        // The nearest street lamp, helped along so that it picks out the crew before the bank.
        level.Light(
            new(-7, 4, -16.6f),
            0xDCE6FF,
            24,
            range: 16,
            radius: 0.3f,
            towards: new(3.8f, -2.7f, 5.2f),
            cone: 62
        );
        // It keeps clear of the canopy.
        level.Rain(new Bounds(new(-HalfWalkable, 0, FarHouses + 1.4f), new(HalfWalkable, 9, -3.2f)));
        // Opening the scope closes the piece that holds the road and the cars, so only the houses
        // get the coarser light.
        using (level.Detailed(0.4f))
            Neighbours(level);
        level.Skyline(0, 360);
        // The wall is written once, from x = 27 to 28, and the loop's placement sets its twin at
        // the other end. It passes z = 0 by 1 m, so no slit is left at the corner.
        foreach (var side in level.BothSides())
            level.Boundary(new(HalfWalkable, 0, FarHouses), new(HalfWalkable + 1, 10, 1));
    }

    private static void Road(LevelBuilder level)
    {
        const float Middle = (NearKerb + FarKerb) / 2;
        level.Floor(
            Rect.Between(new(-HalfLength, FarKerb), new(HalfLength, NearKerb)),
            0,
            Palette.Asphalt,
            Surface.Concrete
        );
        using (level.At(0, 0, NearKerb))
            level.Pavement(-HalfLength, HalfLength, -NearKerb);
        // The half turn makes this pavement run away from the road, 3.2 m deep (-16.4 + 19.6), up
        // to the far houses.
        using (level.At(0, 0, FarKerb, yaw: 180))
            level.Pavement(-HalfLength, HalfLength, FarKerb - FarHouses);

        // Neither on the crossing nor where the menus look along the road, and a line would hang behind the crew like a bar.
        foreach (var x in Paths.Spread(-HalfLength, HalfLength, 24).Where(x => x is < -3 or (> 0 and < 16) or > 23))
            level.RoadPaint(new Rect(x - 1.3f, Middle - 0.07f, 2.6f, 0.14f));
        // The crossing covers x 18 to 21. A dash above is 2.6 m long, so with its middle below 16
        // or above 23 it keeps out of 17.3 to 21.7.
        foreach (var z in Paths.Spread(FarKerb + 0.3f, NearKerb - 0.3f, 11))
            level.RoadPaint(new Rect(18, z - 0.25f, 3, 0.5f));
        level.RoadPaint(new Rect(-4, NearKerb - 0.42f, 8, 0.12f), 0xC8A040);
        using (level.At(1.5f, 0, -8.2f))
            level.Manhole();

        // Holds until the method ends, so all that follows stands at kerb height; the road and its
        // paint must come before it.
        using var onPavement = level.At(0, StreetFurniture.KerbHeight, 0);
        foreach (
            var (x, z) in (List<(float, float)>)
                [
                    (-30, -3.8f),
                    (-13.5f, -3.8f),
                    (13.5f, -3.8f),
                    (30, -3.8f),
                    (47, -3.8f),
                    (-20, -17.2f),
                    (-7.5f, -17.2f),
                    (5, -17.2f),
                    (18, -17.2f),
                    (36, -17.2f),
                ]
        )
            using (level.At(x, 0, z))
                level.StreetLamp();
        foreach (var x in (float[])[-4.2f, -2.4f, 2.4f, 4.2f])
            using (level.At(x, 0, -4))
                level.Bollard();
        using (level.At(6.6f, 0, -3.9f))
            level.Hydrant();
        using (level.At(12.4f, 0, -3.7f))
            level.LitterBin();
    }

    private static void Parked(LevelBuilder level)
    {
        using (level.At(-8.9f, 0, -6.1f, yaw: 92))
            level.Van(0xC4C8CC, "Brightwell", "NIGHT CLEANING");
        foreach (
            var (x, z, yaw, color) in (List<(float, float, float, uint)>)
                [
                    (10.5f, -5.8f, 90, 0x5A1A1E),
                    (24.5f, -5.8f, 90, 0x9AA0A4),
                    (9, -15.2f, -90, 0x182434),
                    (-22, -5.8f, 90, 0x20382E),
                ]
        )
            using (level.At(x, 0, z, yaw))
                level.Saloon(color);
    }

    private static void Neighbours(LevelBuilder level)
    {
        var (red, brown, grey) = (Palette.Brick, Palette.Brick.Tinted(0x7A6A5C), Palette.Ashlar.Tinted(0x8A8C90));
        ShopFront tailor = new("Tailor", 0x70B8FF, 0x28385A),
            cafe = new("Café Marlowe", 0xFFB050, 0x1E4A3C);
        ShopFront bar = new("Blue Heron Bar", 0x50A0FF, 0x28385A),
            diner = new("Open All Night", 0xFF7040, 0x7A2630);
        // The widths leave x -17.2 to 17.2 free for the bank: -62 + 16 + 14.5 + 14.3 = -17.2, and
        // 17.2 + 12.8 + 13 + 19 = 62. If one width changes, another in its row has to make up for
        // it.
        level.Terrace(-HalfLength, [(16, 5, grey, null), (14.5f, 6, red, null), (14.3f, 4, brown, tailor)], seed: 1);
        level.Terrace(17.2f, [(12.8f, 6, red, cafe), (13, 4, grey, null), (19, 3, brown, null)], seed: 5);
        using (level.At(18.6f, 5.4f, 0))
            level.BladeSign("HOTEL", 0xFF4A78);
        // Turned about, this row runs from x = 62 down to -62. The bar thus lands at x 4 to 20 and
        // the diner at -11 to 4, right across from the bank.
        using (level.At(0, 0, FarHouses, yaw: 180))
            level.Terrace(
                -HalfLength,
                [
                    (22, 3, red, null),
                    (20, 4, brown, null),
                    (16, 3, red, bar),
                    (15, 4, grey, diner),
                    (22, 3, brown, null),
                    (29, 4, red, null),
                ],
                seed: 11
            );

        using (level.At(40, 0, (NearKerb + FarKerb) / 2, yaw: 90))
            level.Viaduct(20);
        // Each end is shut by a house 19.6 m wide and centred on z = -9.8, from the far houses to
        // z = 0.
        foreach (var end in (int[])[1, -1])
            using (level.At(end * HalfLength, 0, FarHouses / 2, yaw: 90 * end))
                level.House(-FarHouses, 6, 3, brown, 20 + end);
    }
}
