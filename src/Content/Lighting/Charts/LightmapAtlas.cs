/*
 * Packs the charts of one room into two textures, light colour and light direction, and tells
 * vertices where to read them. The constructor works in a fixed order: Arrange gives each chart
 * its Place, then Paint fills the textures from the level-wide array of arrivals, through the
 * sample indices kept in the charts. LightOf relies on those places and on the final size. Charts
 * without texels take no room here; their vertices carry their light themselves.
 */
using Engine.Rendering;

namespace Content.Lighting;

/// <summary>A room's charts side by side in one lightmap.</summary>
internal sealed class LightmapAtlas
{
    /// <summary>Copies of a chart's edge: with several samples to a pixel, a shader reads a little beside its triangle.</summary>
    private const int Border = 1;

    /// <summary>The first corner stays black, for the vertices that carry their own light.</summary>
    private const int BlackTexels = 2;
    private const int LargestSide = 8192;

    private static readonly Color32 NoDirection = PackDirection(Vector3.Zero);

    private readonly SampleSet _samples;
    private readonly Arrival[] _light;
    private readonly Vector2 _size;

    public LightmapAtlas(string name, IEnumerable<Chart> roomCharts, SampleSet samples, Arrival[] light)
    {
        (_samples, _light) = (samples, light);
        var charts = roomCharts.Where(chart => chart.HasTexels).OrderByDescending(chart => chart.Rows).ToList();
        var (width, height) = Arrange(charts);
        if (Math.Max(width, height) > LargestSide)
        {
            throw new InvalidOperationException(
                $"{name} needs a lightmap of {width} by {height} texels; give it fewer for each metre, or its far pieces less detail."
            );
        }

        _size = new Vector2(width, height);
        var (color, direction) = (
            Blank($"{name} light", width, height, default),
            Blank($"{name} light direction", width, height, NoDirection)
        );
        Parallel.ForEach(charts, chart => Paint(chart, color, direction));
        Lightmap = new Lightmap { Color = color, Direction = direction };
    }

    public Lightmap Lightmap { get; }

    public BakedVertex LightOf(Chart chart, int vertex, Vector3 position)
    {
        if (chart.HasTexels)
        {
            // TexelOf counts from the middle of a chart's first texel, so half a texel is added to
            // get there from the corner given by Place.
            return At(
                new Vector2(chart.Place.X + 0.5f, chart.Place.Y + 0.5f) + chart.TexelOf(position),
                default,
                NoDirection
            );
        }

        var arrival = _light[_samples.OfVertex(vertex)];
        // The middle of the black corner, where filtering blends four black texels and the texture
        // adds nothing to the vertex's own light.
        return At(new Vector2(BlackTexels / 2f), PackedLight.Pack(arrival.Light), PackDirection(arrival.Direction));
    }

    /// <summary>
    /// Moves -1, 0 and 1 to 1, 128 and 255 before scaling, so that zero has an exact value of its
    /// own.
    /// </summary>
    private static Color32 PackDirection(Vector3 direction) =>
        Color32.From(new Vector4(direction * 127 + new Vector3(128), 255) / 255);

    private static Texture Blank(string name, int width, int height, Color32 color) =>
        new(width, height, [.. Enumerable.Repeat(color, width * height)])
        {
            Name = name,
            Repeats = false,
            HasMipmaps = false,
        };

    /// <summary>Shelf after shelf, the tallest charts first.</summary>
    private static (int Width, int Height) Arrange(List<Chart> charts)
    {
        var area = charts.Sum(chart => (long)(chart.Columns + 2 * Border) * (chart.Rows + 2 * Border));
        var widest = charts.Select(chart => chart.Columns + 2 * Border).DefaultIfEmpty().Max();
        // Aims at a square, yet wide enough for the widest chart beside the black corner. A lone
        // chart of 4 by 3 texels takes 6 by 5 with its border, so the lightmap is 8 by 5; without
        // charts it is 2 by 2.
        var width = Math.Max((int)Math.Sqrt(area), widest) + BlackTexels;
        var (x, shelf, height) = (BlackTexels, 0, BlackTexels);
        foreach (var chart in charts)
        {
            // Later shelves can start at 0, as the height is at least that of the black corner by
            // then.
            if (x + chart.Columns + 2 * Border > width)
            {
                (x, shelf) = (0, height);
            }

            chart.Place = (x + Border, shelf + Border);
            x += chart.Columns + 2 * Border;
            height = Math.Max(height, shelf + chart.Rows + 2 * Border);
        }

        return (width, height);
    }

    private BakedVertex At(Vector2 texel, Color32 light, Color32 direction)
    {
        // Coordinates are stored as 16-bit fractions of the lightmap: 1 of 8 texels becomes 8192.
        var place = Vector2.Round(texel / _size * ushort.MaxValue);
        return new BakedVertex((ushort)place.X, (ushort)place.Y, light, direction);
    }

    private void Paint(Chart chart, Texture color, Texture direction)
    {
        // A texel that has no sample repeats the last one that had.
        var sample = Math.Max(0, chart.Samples.FirstOrDefault(index => index >= 0));
        for (var row = -Border; row < chart.Rows + Border; row++)
        {
            for (var column = -Border; column < chart.Columns + Border; column++)
            {
                // Clamping lets row -1 read row 0 and the row past the end read the last one,
                // which fills the border.
                var own = chart.Samples[
                    Math.Clamp(row, 0, chart.Rows - 1) * chart.Columns + Math.Clamp(column, 0, chart.Columns - 1)
                ];
                sample = own >= 0 ? own : sample;
                color[chart.Place.X + column, chart.Place.Y + row] = PackedLight.Pack(_light[sample].Light);
                direction[chart.Place.X + column, chart.Place.Y + row] = PackDirection(_light[sample].Direction);
            }
        }
    }
}
