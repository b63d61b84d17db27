using Content.Geometry;
using Content.Materials;

namespace Content.Levels;

/// <summary>Whose half it is. Stone, light, wood and walls differ at once, so that nobody has to ask.</summary>
internal sealed record LockgateHouse(string Name, Paint Wall, Paint Inside, Paint Wood, uint Lamp)
{
    private static readonly LockgateHouse Ember = new(
        "EMBER & SONS",
        Palette.Brick.Tinted(0xA08478),
        Palette.Plaster.Tinted(0xEADCC8),
        Palette.Oak.Tinted(0x8E6E54),
        0xFFC08A
    );

    private static readonly LockgateHouse Northwater = new(
        "NORTHWATER",
        Palette.Ashlar.Tinted(0x98A2AC),
        Palette.Plaster.Tinted(0xD4DEE8),
        Palette.Oak.Tinted(0x4A6A8A),
        0xBCD8FF
    );

    public static LockgateHouse Of(bool isTurned) => isTurned ? Northwater : Ember;
}
