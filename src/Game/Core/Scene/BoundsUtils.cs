using Engine.Mathematics;
using Engine.Rendering;

namespace RadazUvodarIderezi.Scripts.Core;

public static class BoundsUtils
{
    /// <summary>The box around all that the renderers show; null if they show nothing.</summary>
    public static Bounds? CalculateBounds(IEnumerable<Renderer> renderers) =>
        renderers.Where(IsValid).Aggregate((Bounds?)null, (all, next) => all?.Including(next.Bounds) ?? next.Bounds);

    public static bool IsValid(Renderer renderer) =>
        renderer is { Enabled: true } and not SkinnedMeshRenderer { SharedMesh: null };
}
