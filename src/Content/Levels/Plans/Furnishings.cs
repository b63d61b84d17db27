/*
 * Turns the kind of a planned solid, a plain string, into the surface of its box and the action
 * that draws it. For is the way in: it looks the kind up in ByKind, which is built once from
 * Table, and falls back to Unknown. The draw action runs later, with the builder standing at the
 * foot of the solid and a Fit that gives the size to fill. Pieces that take the Fit are handed it
 * directly, while those with dimensions of their own go through AtBack, Stretched or Vehicle,
 * which move, scale or turn the builder around the call.
 */
using Content.Geometry;
using Content.Materials;

namespace Content.Levels;

/// <summary>The piece for each kind of solid. A kind that is not listed is a panelled block in its room's colours.</summary>
internal static class Furnishings
{
    /// <summary>
    /// Takes the wall paint where a style has no dado: with the styles in Dressing, a public room
    /// gives walnut and a secure one concrete.
    /// </summary>
    private static readonly Furnishing Unknown = new(
        Surface.Wood,
        (level, fit) => level.Counter(fit, fit.Style.Dado ?? fit.Style.Wall, fit.Style.Trim)
    );

    /// <summary>
    /// One row serves every name in its first column. Names are parted by a comma and exactly one
    /// space, since that is what ByKind splits at; without the space, two names would become one
    /// key that no solid matches. A name may stand in one row only. A null surface is for pieces
    /// that bring solids of their own, here the gold stand and the vehicles. Each action has to
    /// fill the Fit it gets, with the front towards -z and the origin in the middle of the base.
    /// </summary>
    private static readonly (string Kinds, Surface? Surface, Action<LevelBuilder, Fit> Draw)[] Table =
    [
        (
            "counter, tellers, gate, bar, sideboard, rostrum, cabinet",
            Surface.Wood,
            (level, fit) => level.Counter(fit, Palette.Walnut, Palette.Walnut.Shaded(0.7f))
        ),
        ("glass case, showcase", Surface.Wood, (level, fit) => level.GlassCase(fit)),
        (
            "shelf",
            Surface.Wood,
            (level, fit) => level.Shelves(fit, Palette.Walnut, width => level.PledgeRow(width, fit.Random))
        ),
        (
            "shelves",
            Surface.Wood,
            (level, fit) => level.Shelves(fit, Palette.Oak, width => level.ParcelRow(width, fit))
        ),
        ("rack, racks", Surface.Metal, (level, fit) => level.ServerRack(fit)),
        (
            "bookcase, bookcases",
            Surface.Wood,
            (level, fit) => AtBack(level, fit, () => level.Bookcase(fit.Width, fit.Height, fit.Random.Range(0, 99)))
        ),
        (
            "desk, guard desk",
            Surface.Wood,
            (level, fit) =>
                Stretched(level, new(1, fit.Height / Tables.DeskHeight, fit.Depth / 0.94f), () => level.Desk(fit.Width))
        ),
        ("table, tables", Surface.Metal, (level, fit) => level.SteelTable(fit.Width, fit.Depth, fit.Height)),
        ("files, cabinets", Surface.Metal, Files),
        ("count table", Surface.Metal, (level, fit) => level.CountingTable(fit)),
        ("cages", Surface.Metal, (level, fit) => level.CashCages(fit)),
        ("gold stand", null, (level, fit) => level.GoldStand(fit)),
        ("safe", Surface.Metal, (level, fit) => level.WallSafe(fit)),
        ("monitors", Surface.Metal, (level, fit) => level.MonitorDesk(fit)),
        ("stalls", Surface.Wood, (level, fit) => level.Stalls(fit)),
        ("basins", Surface.Marble, (level, fit) => level.Basins(fit)),
        ("sofa", Surface.Carpet, Sofa),
        ("seats, chairs", Surface.Carpet, (level, fit) => level.SeatRow(fit, Palette.Velvet)),
        ("bench, saw bench", Surface.Wood, (level, fit) => level.Workbench(fit)),
        ("lockers", Surface.Metal, (level, fit) => level.Lockers(fit)),
        ("crates, pallet", Surface.Wood, (level, fit) => level.Stack(fit, new(0.95f, 0.7f, 0.95f), level.Crate)),
        ("boxes", Surface.Wood, (level, fit) => level.Stack(fit, new(0.6f, 0.42f, 0.6f), level.Carton)),
        ("pallets", Surface.Wood, (level, fit) => level.PalletPile(fit)),
        ("bins, ore bins", Surface.Metal, (level, fit) => level.Stack(fit, new(1.2f, 2, 1.2f), level.WheeledBin)),
        ("skip, tipper, mine cart, cart", Surface.Metal, (level, fit) => level.Skip(fit)),
        ("winch, container", Surface.Metal, (level, fit) => level.Machine(fit)),
        ("pump", Surface.Metal, (level, fit) => level.Pump(fit, 0x3C5A4A)),
        ("switchboard", Surface.Metal, (level, fit) => level.Switchboard(fit)),
        ("transformer", Surface.Metal, (level, fit) => level.Transformer(fit)),
        ("ranges", Surface.Metal, (level, fit) => level.Range(fit)),
        ("units", Surface.Wood, (level, fit) => level.Kitchenette(fit)),
        ("long table", Surface.Wood, (level, fit) => level.BoardTable(fit)),
        ("generator", Surface.Metal, (level, fit) => level.Pump(fit, 0x5A5E48)),
        ("fridge", Surface.Metal, (level, fit) => level.Fridge(fit)),
        ("island", Surface.Metal, (level, fit) => level.Pantry(fit)),
        ("bollards", Surface.Metal, (level, fit) => level.Bollards(fit)),
        ("ropes", Surface.Wood, (level, fit) => level.Coils(fit)),
        ("shelter", Surface.Glass, (level, fit) => level.Shelter(fit)),
        ("lift cage", Surface.Metal, (level, fit) => level.LiftCage(fit)),
        ("boiler", Surface.Metal, (level, fit) => level.Boiler(fit)),
        ("tank", Surface.Metal, (level, fit) => level.Tank(fit)),
        ("pipes", Surface.Metal, (level, fit) => level.Pipes(fit)),
        ("air plant", Surface.Metal, (level, fit) => level.AirPlant(fit)),
        ("skylight", Surface.Metal, (level, fit) => level.Skylight(fit)),
        ("trolley", Surface.Metal, (level, fit) => level.Trolley(fit)),
        ("forklift", Surface.Metal, (level, fit) => level.Forklift(fit)),
        ("lorry", Surface.Metal, (level, fit) => level.Lorry(fit, 0x5A6E62, "Tolliver & Sons")),
        (
            "plant, planter, palm",
            Surface.Marble,
            (level, fit) => level.Palm(fit.Height + 0.3f, (int)(fit.Height * 10) + fit.Random.Range(0, 9))
        ),
        (
            "wall, roof wall, bulkhead, buttress, chimney, pillar, gate tower",
            Surface.Concrete,
            (level, fit) => level.FreeWall(fit)
        ),
        ("column", Surface.Marble, (level, fit) => level.Pier(MathF.Min(fit.Width, fit.Depth), fit.Height)),
        (
            "granite, granite block, blocks, slabs, rubble",
            Surface.Concrete,
            (level, fit) => level.Use(Palette.Concrete).Block(fit.Min, fit.Max, 0.06f)
        ),
        ("landing, slab", Surface.Wood, Landing),
        ("hoarding", Surface.Wood, (level, fit) => level.PosterWall(fit, Palette.Oak.Tinted(0x54706A), isLit: false)),
        ("poster wall", Surface.Wood, (level, fit) => level.PosterWall(fit, Palette.Walnut, isLit: true)),
        ("screen, curtain", Surface.Carpet, (level, fit) => level.Drape(fit, Palette.Velvet)),
        ("organ", Surface.Wood, (level, fit) => level.Organ(fit)),
        ("sweets bar", Surface.Wood, (level, fit) => level.SweetsBar(fit)),
        ("ticket box", Surface.Wood, (level, fit) => level.TicketBox(fit)),
        ("projector", Surface.Metal, (level, fit) => level.Projector(fit)),
        ("reels", Surface.Metal, (level, fit) => level.Shelves(fit, Palette.DarkSteel, width => Reels(level, width))),
        ("flats, backdrop", Surface.Wood, (level, fit) => level.Flats(fit, 0x6A8AB0)),
        (
            "car, taxi, limousine",
            null,
            (level, fit) =>
                Vehicle(level, fit, 4.8f, () => level.Saloon(fit.Random.Pick([0x6A2024u, 0x9AA0A4u, 0x2A4A5Au])))
        ),
        (
            "van",
            null,
            (level, fit) => Vehicle(level, fit, 5.2f, () => level.Van(0xC4C8CC, "Brightwell", "NIGHT CLEANING"))
        ),
    ];

    /// <summary>
    /// Must stay below Table, as static fields are set in the order they are written and Table
    /// would still be null here. "rack, racks" becomes two keys with the same surface and action. A
    /// name that occurs twice makes ToDictionary throw, which fails the first use of the class and
    /// not just that kind. Keys are matched with their case, so "Desk" would not find "desk".
    /// </summary>
    private static readonly Dictionary<string, Furnishing> ByKind = Table
        .SelectMany(row => row.Kinds.Split(", "), (row, kind) => (kind, new Furnishing(row.Surface, row.Draw)))
        .ToDictionary();

    /// <summary>
    /// Kept out of Table because it depends on the room's use as well as the kind. The count is cut
    /// to a whole number: a width of 2.1 gives 5.
    /// </summary>
    private static readonly Furnishing DepositBoxes = new(
        Surface.Metal,
        (level, fit) => AtBack(level, fit, () => level.DepositBoxes((int)(fit.Width / 0.4f), fit.Random.Range(0, 99)))
    );

    /// <summary>
    /// The pair is tested before the table, so "boxes" are deposit boxes in a secure room and
    /// stacked cartons in any other. A kind that is not listed yields Unknown, never null.
    /// </summary>
    public static Furnishing For(string kind, RoomUse use) =>
        (kind, use) is ("boxes", RoomUse.Secure) ? DepositBoxes : ByKind.GetValueOrDefault(kind, Unknown);

    /// <summary>
    /// Moves the origin from the middle of the solid to its back, for pieces that are built
    /// outwards from a wall: with a depth of 0.6 it goes to z = 0.3. Nothing is scaled, so the
    /// piece itself has to suit the size.
    /// </summary>
    private static void AtBack(LevelBuilder level, Fit fit, Action draw)
    {
        using var _ = level.At(0, 0, fit.Max.Z);
        draw();
    }

    /// <summary>
    /// Each factor is the wanted size divided by the size the piece has by itself, and 1 leaves
    /// that axis alone. The scale holds until the method returns, so draw has to do all its work
    /// before it ends.
    /// </summary>
    private static void Stretched(LevelBuilder level, Vector3 factors, Action draw)
    {
        using var _ = level.Scaled(factors);
        draw();
    }

    /// <summary>
    /// The length of a vehicle lies along the width of the solid, hence the quarter turn. One
    /// factor serves all three axes and keeps the proportions: a car of length 4.8 in a width of
    /// 5.04 grows by 1.05 all round. The height and depth of the Fit have no say, so the plan's box
    /// should have a vehicle's shape.
    /// </summary>
    private static void Vehicle(LevelBuilder level, Fit fit, float length, Action draw)
    {
        using var _ = level.At(0, 0, 0, yaw: 90);
        Stretched(level, new(fit.Width / length), draw);
    }

    private static void Files(LevelBuilder level, Fit fit)
    {
        // Cutting to a whole number leaves each cabinet at least 0.5 wide once the solid is that
        // wide itself. A width of 1.8 gives 3 cabinets of 0.6, each stretched by 0.6 / 0.49, about
        // 1.22; a narrower solid still gets one, squeezed to fit.
        var count = Math.Max(1, (int)(fit.Width / 0.5f));
        // Each cabinet is placed at the back before it is scaled, so a change of depth moves its
        // front and not its back.
        foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, count))
            using (level.At(x, 0, fit.Max.Z))
                Stretched(
                    level,
                    new(fit.Width / count / 0.49f, fit.Height / 1.34f, fit.Depth / 0.6f),
                    level.FilingCabinet
                );
    }

    private static void Sofa(LevelBuilder level, Fit fit)
    {
        // A sofa is 0.6 for each place and 0.38 besides. A width of 2 gives 2.7, rounded to 3
        // places; those would measure 2.18, so the sofa is then squeezed to about 0.92 of its
        // width. Rounding to the nearest keeps that distortion small, and the height is not
        // stretched at all.
        var places = Math.Max(1, (int)MathF.Round((fit.Width - 0.38f) / 0.6f));
        Stretched(
            level,
            new(fit.Width / (places * 0.6f + 0.38f), 1, fit.Depth / 0.9f),
            () => level.Sofa(places, Palette.Leather)
        );
    }

    private static void Landing(LevelBuilder level, Fit fit)
    {
        // The top 0.06 takes the room's floor paint and the rest below it the dado or wall paint.
        // At a height of 1 they meet at 0.94; at 0.04 the limit of 0 keeps the lower block from
        // reaching below the ground, and the floor paint takes the whole height.
        var underside = MathF.Max(0, fit.Height - 0.06f);
        level.Use(fit.Style.Dado ?? fit.Style.Wall).Block(fit.Min, fit.Max with { Y = underside });
        level.Use(fit.Style.Floor).Block(fit.Min with { Y = underside }, fit.Max);
    }

    private static void Reels(LevelBuilder level, float width)
    {
        // Here 0.38 is twice the 0.19 that sizes and lifts a reel, so the three change together.
        // The count is cut to a whole number: a shelf of width 1 carries 2.
        foreach (var x in Paths.Spread(-width / 2, width / 2, (int)(width / 0.38f)))
            using (level.At(x, 0.19f, 0, yaw: 15))
                level.Reel(0.19f);
    }
}
