using Engine.Content;
using Engine.Content.Serialization;
using Engine.Scenes;

namespace Legacy.Streaming;

/// <summary>A few assets in one file. Each is whole in itself and refers to nothing outside.</summary>
public static class BundleFile
{
    public static byte[] Write(params EngineObject[] assets)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(assets.Length);
        foreach (var asset in assets)
        {
            if (UnitWriter.LinksOf(asset) is [var link, ..])
            {
                throw new ContentException($"{asset} refers to {link}, which its bundle cannot hold.");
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
        List<EngineObject> assets = [];
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var unit = new UnitReader(reader.ReadBytes(reader.ReadInt32()));
            unit.Fill([]);
            unit.RunHooks();
            assets.Add(unit.Members[0]);
        }

        return assets;
    }
}
