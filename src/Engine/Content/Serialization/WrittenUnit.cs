using Engine.Scenes;

namespace Engine.Content.Serialization;

/// <summary>A unit in its stored form.</summary>
/// <param name="Root">The asset or template that was written.</param>
/// <param name="Bytes">Depends on nothing outside the unit.</param>
/// <param name="Links">What it refers to in other units, in the order that the bytes number it.</param>
/// <param name="Objects">Its components, asset and plain objects, for whoever checks content.</param>
internal sealed record WrittenUnit(
    EngineObject Root,
    ReadOnlyMemory<byte> Bytes,
    EngineObject[] Links,
    object[] Objects
)
{
    /// <summary>The unit and all that it reaches, each once, always in the same order.</summary>
    public static List<WrittenUnit> AllFrom(EngineObject root, Func<EngineObject, bool>? follows = null)
    {
        var writer = new UnitWriter();
        List<WrittenUnit> units = [writer.Write(root)];
        HashSet<EngineObject> seen = [root];
        for (var i = 0; i < units.Count; i++)
        {
            var fresh = units[i]
                .Links.Select(Unit.RootOf)
                .Where(next => follows?.Invoke(next) != false && seen.Add(next));
            units.AddRange(fresh.Select(writer.Write));
        }

        return units;
    }
}
