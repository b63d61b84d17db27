using Engine;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>The number of a layer, which can be given by the layer's name.</summary>
public readonly record struct SmartLayer(int LayerIndex)
{
    public static implicit operator SmartLayer(string layerName) =>
        Application.Current.Layers.IndexOf(layerName) is >= 0 and var index
            ? new SmartLayer(index)
            : throw new KeyNotFoundException($"Unknown layer: {layerName}");
}
