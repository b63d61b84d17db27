/*
 * Draws barrels and their fittings in millimetres, with z growing towards the muzzle, onto
 * whichever bone and piece the shared work state names. The methods put shapes together from Rod,
 * Row, Body, Block and Wire, or draw on Mesh directly. Barrel, Brake and Silencer finish with
 * Bore, while Octagon leaves that to its caller. The distant view thins out the hoops and drops
 * holes and slots.
 */
using Content.Geometry;

namespace Content.Firearms;

// All that lies about the bore, at its height.
internal sealed partial class Gunsmith
{
    /// <summary>
    /// Only Y and Z of the muzzle count. The dark rod stands 0.3 proud, because flush with the end
    /// of the barrel it would not show reliably.
    /// </summary>
    public void Bore(Vector3 muzzle, float radius) => Rod(Recess, muzzle.Y, muzzle.Z - 2, muzzle.Z + 0.3f, radius);

    /// <summary>With its crown and its bore.</summary>
    public void Barrel(Paint paint, float y, float from, float to, float radius, float bore = 5)
    {
        Rod(paint, y, from, to - 4, radius);
        Rod(paint.Shaded(0.75f), y, to - 4, to, 0.85f * radius);
        Bore(new(0, y, to), bore);
    }

    /// <summary>An eight-sided barrel, flat on top.</summary>
    public void Octagon(Paint paint, float y, float from, float to, float radius)
    {
        // Turned by 22.5 degrees, half of one side's 45, and only then moved: the turn is about
        // the origin and would otherwise swing the outline off its height.
        var sides = Outlines.Moved(Array.ConvertAll(Outlines.Circle(radius, 8), Turned), 0, y);
        Mesh.Use(paint).Loft([Outlines.Standing(sides, from), Outlines.Standing(sides, to)], crease: 20);

        static Vector2 Turned(Vector2 point) => Vector2.Transform(point, Matrix3x2.CreateRotation(MathF.PI / 8));
    }

    /// <summary>So many rings about a barrel: hoops, fins, bands.</summary>
    public void Hoops(Paint paint, int count, float y, float from, float to, float radius, float width)
    {
        foreach (var z in Paths.Spread(from, to, _isClose ? count : Math.Min(count, 3)))
        {
            Rod(paint, y, z - width / 2, z + width / 2, radius);
        }
    }

    /// <summary>A tube with rows of holes all round.</summary>
    public void Jacket(Paint paint, float y, float from, float to, float radius, int holes)
    {
        Rod(paint, y, from, to, radius);
        foreach (var z in _isClose ? Paths.Spread(from + 4, to - 4, holes) : [])
        foreach (var turn in (float[])[0, 60, 120])
        {
            // Each cylinder runs right through the tube, so three turns make six holes in a ring.
            using var _ = Mesh.At(new Vector3(0, y, z), roll: turn);
            Mesh.Use(Recess).Cylinder(new(-radius - 0.2f, 0, 0), new(radius + 0.2f, 0, 0), 0.3f * radius, 8);
        }
    }

    /// <summary>A muzzle brake with slots to the sides, and its bore.</summary>
    public void Brake(Paint paint, float y, float from, float to, float radius, int slots, float bore = 5)
    {
        Body(
            paint,
            3.4f,
            from,
            y,
            1.7f * radius,
            1.7f * radius,
            from + 5,
            y,
            2 * radius,
            2 * radius,
            to,
            y,
            2 * radius,
            2 * radius
        );
        // Each slot fills half its share of the run: from 0 to 50 with 4 slots, the run is 40, a
        // share 10 and a slot 5 long. The brake must be longer than 10, or that length is not
        // positive.
        Row(Recess, slots, y, from + 7, to - 3, new(2 * radius + 0.6f, 0.9f * radius, 0.5f * (to - from - 10) / slots));
        Bore(new(0, y, to), bore);
    }

    /// <summary>A long silencer with a band.</summary>
    public void Silencer(Paint paint, Paint band, float y, float from, float to, float radius)
    {
        Rod(paint.Shaded(0.7f), y, from - 6, from + 4, 0.8f * radius);
        Rod(paint, y, from, to - 5, radius);
        Rod(band, y, to - 14, to - 9, radius + 0.6f);
        Rod(paint.Shaded(0.8f), y, to - 5, to, radius - 1.5f);
        // The grooves keep to a fixed stretch behind the band, whatever the length.
        Row(paint.Shaded(0.5f), 5, y, from + 4, from + 26, new(2 * radius + 0.8f, 4, 2));
        Bore(new(0, y, to), 5);
    }

    /// <summary>Two legs folded forward under the barrel.</summary>
    public void Bipod(Paint paint, float y, float from, float to)
    {
        Block(paint, new(0, y, from), new(30, 12, 16));
        foreach (var side in (int[])[-1, 1])
        {
            Wire(paint, 4, 13 * side, y - 2, from, 12 * side, y - 5, to);
            // Starts at the very point where the leg ends, so the foot joins on.
            Wire(Polymer, 6, 12 * side, y - 5, to, 12 * side, y - 6, to + 14);
        }
    }
}
