/*
 * Packs assets that refer to each other into bytes and restores them. The bytes hold the number of
 * assets and then, for each, the count of its links, the links, the length of its unit and the
 * unit itself. Read expects this very order, so both methods have to change together.
 */
using Engine.Content;
using Engine.Content.Serialization;
using Engine.Scenes;

namespace Legacy.Streaming;

/// <summary>A few assets in one file. They may refer to each other, and to nothing outside.</summary>
public static class BundleFile
{
    public static byte[] Write(params EngineObject[] assets)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(assets.Length);
        foreach (var asset in assets)
        {
            var links = UnitWriter.LinksOf(asset);
            writer.Write(links.Count);
            foreach (var link in links)
            {
                // A link is stored as a place in the array: if A refers to B in [A, B], A's link
                // is 1. One that points outside throws, and no bytes are returned.
                var place = Array.IndexOf(assets, link);
                writer.Write(
                    place >= 0
                        ? place
                        : throw new ContentException($"{asset} refers to {link}, which its bundle doesn't hold.")
                );
            }

            var unit = new UnitWriter().Write(asset);
            writer.Write(unit.Length);
            writer.Write(unit);
        }

        return stream.ToArray();
    }

    public static List<EngineObject> Read(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        List<(UnitReader Unit, List<int> Links)> units = [];
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            List<int> links = [];
            for (var more = reader.ReadInt32(); more > 0; more--)
            {
                links.Add(reader.ReadInt32());
            }

            units.Add((new UnitReader(reader.ReadBytes(reader.ReadInt32())), links));
        }

        // Units are filled only after all have been read, because a link may point to a later
        // asset or back in a circle. Member 0 of a unit is its asset.
        units.ForEach(one => one.Unit.Fill([.. one.Links.Select(link => units[link].Unit.Members[0])]));
        // A pass of its own, so that a hook finds the linked assets filled as well.
        units.ForEach(one => one.Unit.RunHooks());
        return units.ConvertAll(one => one.Unit.Members[0]);
    }
}
