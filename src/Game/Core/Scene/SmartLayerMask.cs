/*
 * Wraps the bits of a layer mask, in which bit n stands for layer n. Include and Exclude leave the
 * mask as it is and return a new one, so calls can be chained, and the result must be used.
 */
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>A mask that is put together from <see cref="SmartLayer"/>s and goes wherever the engine wants one.</summary>
public readonly struct SmartLayerMask(int mask)
{
    private readonly LayerMask _mask = mask;

    /// <summary>
    /// All 32 bits of -1 are set.
    /// </summary>
    public static SmartLayerMask AllLayers => new(-1);

    public static implicit operator int(SmartLayerMask mask) => mask._mask.Bits;

    public static implicit operator LayerMask(SmartLayerMask mask) => mask._mask;

    public static SmartLayerMask FromLayer(SmartLayer layer) => default(SmartLayerMask).Include(layer);

    public SmartLayerMask Include(params ReadOnlySpan<SmartLayer> layers) => new(_mask.Bits | BitsOf(layers));

    /// <summary>
    /// Layers that are not in the mask may be named too; clearing their bits changes nothing.
    /// </summary>
    public SmartLayerMask Exclude(params ReadOnlySpan<SmartLayer> layers) => new(_mask.Bits & ~BitsOf(layers));

    public bool Contains(int layerIndex) => _mask.Contains(layerIndex);

    private static int BitsOf(ReadOnlySpan<SmartLayer> layers)
    {
        var bits = 0;
        foreach (var layer in layers)
        {
            // Layers 9 and 16 give 512 and 65536, together 66048. An index has to lie from 0 to
            // 31: the shift uses only its low five bits, so 32 would set bit 0.
            bits |= 1 << layer.LayerIndex;
        }

        return bits;
    }
}
