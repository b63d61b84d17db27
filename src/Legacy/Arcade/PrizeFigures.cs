using Engine.Mathematics;
using Engine.Rendering;

namespace Legacy.Arcade;

/// <summary>Little figures of coloured cubes. At a lower quality, four cubes become one.</summary>
internal static class PrizeFigures
{
    private const int Side = 8;
    private const float Cube = 0.045f;

    private static readonly Dictionary<char, uint> Colors = new()
    {
        ['w'] = 0xF0F2F8,
        ['k'] = 0x181A22,
        ['r'] = 0xE83848,
        ['o'] = 0xFF8A2A,
        ['y'] = 0xFFD040,
        ['c'] = 0x38C8F0,
        ['g'] = 0x98A4B4,
    };

    public static IReadOnlyDictionary<string, string> All { get; } =
        new Dictionary<string, string>
        {
            ["Rocket"] =
                "...ww..." + "..wwww.." + "..wccw.." + "..wccw.." + "..wwww.." + ".rwwwwr." + ".r.yy.r." + "...oo...",
            ["Duck"] =
                "..yyy..." + ".ykyy..." + "oyyyy..." + "..yyy..y" + "..yyyyyy" + ".yyyyyyy" + ".yyyyyy." + "..o..o..",
            ["Robot"] =
                "...cc..." + ".gggggg." + ".gkggkg." + ".gggggg." + "..cccc.." + "gggggggg" + "..gggg.." + "..g..g..",
            ["Heart"] =
                ".rr..rr." + "rwrrrrrr" + "rrrrrrrr" + "rrrrrrrr" + ".rrrrrr." + "..rrrr.." + "...rr..." + "...rr...",
        };

    /// <summary>Stands on the origin and looks along -z.</summary>
    /// <param name="figure">One of <see cref="All"/>.</param>
    /// <param name="grain">Cubes of the drawing along an edge of those that are built.</param>
    public static Mesh Build(string figure, int grain)
    {
        var cubes =
            from row in Enumerable.Range(0, Side / grain)
            from column in Enumerable.Range(0, Side / grain)
            let color = All[figure][row * grain * Side + column * grain]
            where color != '.'
            select (
                new Vector3((column + 0.5f) * grain - Side / 2, Side - (row + 0.5f) * grain, 0) * Cube,
                Props.Box(new(Cube * grain, Cube * grain, 2 * Cube), Color.Hex(Colors[color]), glow: 0.25f)
            );
        return Props.Join(figure, cubes);
    }
}
