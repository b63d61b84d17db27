using System.Reflection;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.App;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

internal static class StatText
{
    /// <summary>A record's fields as indented JSON, for logs.</summary>
    public static string Of(object stats) =>
        JsonConvert.SerializeObject(
            stats
                .GetType()
                .GetFields(BindingFlags.Public | BindingFlags.Instance)
                .ToDictionary(field => field.Name, field => field.GetValue(stats)),
            Formatting.Indented,
            new AxesJsonConverter<Vector2>()
        );
}
