namespace Engine.Scenes;

/// <summary>The names of the 32 layers. Three are the engine's; a game adds its own, and a layer may have several.</summary>
public sealed class LayerTable
{
    public const int Count = 32;
    public const int Default = 0;
    public const int IgnoreRaycast = 2;
    public const int Ui = 5;

    private readonly Dictionary<string, int> _byName = new()
    {
        ["Default"] = Default,
        ["Ignore Raycast"] = IgnoreRaycast,
        ["UI"] = Ui,
    };

    public void Define(string name, int layer)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)layer, (uint)Count, nameof(layer));
        _byName[name] = layer;
    }

    /// <summary>The layer of that name, or -1.</summary>
    public int IndexOf(string name) => _byName.GetValueOrDefault(name, -1);
}
