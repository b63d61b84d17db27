using Engine.Scenes;

namespace Engine.Content.Serialization;

/// <summary>What a unit consists of, found without keeping its stored form.</summary>
/// <param name="Root">The asset or template.</param>
/// <param name="Digest">Of its stored form, which depends on nothing outside the unit.</param>
/// <param name="Links">What it refers to in other units, in the order that the stored form numbers it.</param>
/// <param name="Objects">Its components, asset and plain objects, for whoever checks content.</param>
internal sealed record UnitSurvey(EngineObject Root, string Digest, EngineObject[] Links, object[] Objects)
{
    /// <summary>The unit and all that it reaches, each once, always in the same order.</summary>
    public static List<UnitSurvey> AllFrom(EngineObject root, Func<EngineObject, bool>? follows = null)
    {
        var writer = new UnitWriter();
        List<UnitSurvey> units = [writer.Survey(root)];
        HashSet<EngineObject> seen = [root];
        for (var i = 0; i < units.Count; i++)
        {
            var fresh = units[i]
                .Links.Select(Unit.RootOf)
                .Where(next => follows?.Invoke(next) != false && seen.Add(next));
            units.AddRange(fresh.Select(writer.Survey));
        }

        return units;
    }
}
