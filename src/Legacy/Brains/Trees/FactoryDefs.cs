using System.Globalization;
using Legacy.Brains.Nodes;

namespace Legacy.Brains.Trees;

public delegate IBehavior CreateBehaviorDelegate(IReadOnlyDictionary<string, string> inParameters, Memory inMemory);

public delegate IDesire CreateDesireDelegate(IReadOnlyDictionary<string, string> inParameters, Memory inMemory);

/// <summary>Reads the parameters that a definition gives to a node.</summary>
public static class FactoryDefs
{
    /// <summary>An attribute is a parameter if its name has this in it.</summary>
    public const string PARAMETER_WORD = "Parameter";

    public static T GetParameter<T>(string inName, IReadOnlyDictionary<string, string> inParameters) =>
        inParameters.TryGetValue(inName, out var text)
            ? (T)Convert.ChangeType(text, typeof(T), CultureInfo.InvariantCulture)
            : throw new KeyNotFoundException($"Parameter {inName} doesn't exist");

    public static T GetParameterOptional<T>(
        string inName,
        IReadOnlyDictionary<string, string> inParameters,
        T inDefault
    ) => inParameters.ContainsKey(inName) ? GetParameter<T>(inName, inParameters) : inDefault;
}
