using Engine.Animation;
using Engine.Rendering;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>What characters' rigs and firearms' models both do with their parts.</summary>
internal static class RigParts
{
    /// <summary>No material leaves them as they are.</summary>
    public static void SetSharedMaterial(this IEnumerable<Renderer> renderers, Material? material)
    {
        foreach (var renderer in material is null ? [] : renderers)
        {
            renderer.SharedMaterial = material;
        }
    }

    /// <summary>Clears a mixer from a pool, which still holds the pose of whoever had it last.</summary>
    public static void ForgetPose(this AnimationMixer mixer)
    {
        mixer.DestroyStates();
        for (var layer = 0; layer < mixer.LayerCount; layer++)
        {
            mixer.Layer(layer).Weight = layer == 0 ? 1 : 0;
        }
    }
}
