namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>How one save model is stored, under the plain name of its class.</summary>
/// <param name="TargetModel">The live instance that a load fills and a push writes.</param>
/// <param name="Compress">The stored text is a JSON string of the packed document.</param>
/// <param name="IsFile">Stored as an entity file, not as an entity object.</param>
/// <param name="IsCritical">Damage fails the load, instead of being answered with the defaults.</param>
public readonly record struct EntityModelConfig(
    Type Type,
    object? TargetModel,
    object? DefaultModel,
    bool Compress = false,
    bool IsFile = false,
    bool IsCritical = false
)
{
    public string Name => Type.Name;
}
