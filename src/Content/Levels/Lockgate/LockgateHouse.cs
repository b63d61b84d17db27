using Content.Geometry;
using Content.Materials;

namespace Content.Levels;

/// <summary>Whose half it is. Stone, light, wood and walls differ at once, so that nobody has to ask.</summary>
internal sealed record LockgateHouse(
    string Name,
    string Trade,
    Paint Wall,
    Paint Wood,
    Paint Steel,
    uint Lamp,
    uint Banner
)
{
    private static readonly LockgateHouse Ember = new(
        "EMBER & SONS",
        "COAL  IRON",
        Palette.Brick.Tinted(0xA08478),
        Palette.Oak.Tinted(0x8E6E54),
        Palette.Plain(0x54423A, 0.5f),
        0xFFC08A,
        0x4E3624
    );

    private static readonly LockgateHouse Northwater = new(
        "NORTHWATER",
        "ICE  FISH",
        Palette.Ashlar.Tinted(0x98A2AC),
        Palette.Oak.Tinted(0x5A6E84),
        Palette.Plain(0x34485C, 0.5f),
        0xBCD8FF,
        0x1E3A5A
    );

    public static LockgateHouse Of(bool isTurned) => isTurned ? Northwater : Ember;
}
