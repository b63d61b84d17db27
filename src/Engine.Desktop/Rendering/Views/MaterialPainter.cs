/*
 * Fills the uniform block of materials for one draw item and binds its albedo. SurfaceOf works out
 * the surface of the first submesh, overrides included, and Send expects that result as its first
 * surface. Send then either binds the shared texture stack, with a layer noted in each slot, or a
 * single texture, and answers which of them the shader must read.
 */
using Engine.Rendering;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Hands the card the materials of a draw call, each in the slot of its submesh, and their albedo.</summary>
internal sealed class MaterialPainter(Gpu gpu) : IDisposable
{
    private readonly StreamBuffer _blocks = new(gpu.Gl, GLEnum.UniformBuffer);
    private readonly Slot[] _slots = new Slot[MaterialSlots.Count];
    /// <summary>
    /// Scratch material, empty between calls, so that one renderer's overrides never reach the
    /// next.
    /// </summary>
    private readonly Material _overridden = new();

    public Surface SurfaceOf(Subject subject, Material material)
    {
        var surface = material.Surface;
        if (subject.Renderer?.OverridesIfAny is { } overrides)
        {
            // The overrides go on last, so that they win over the material's own properties.
            _overridden.Properties.Overlay(material.Properties);
            _overridden.Properties.Overlay(overrides);
            surface = Surface.Of(_overridden);
            _overridden.Properties.Clear();
        }

        // Quads without a texture become soft dots, while meshes without one stay plain.
        return surface with
        {
            Albedo = surface.Albedo ?? (subject.Mesh is null ? gpu.Assets.SoftDot : null),
        };
    }

    /// <summary>Answers how the shader has to read the albedo.</summary>
    /// <param name="item">What is drawn.</param>
    /// <param name="first">The surface of its first submesh.</param>
    public SurfaceFeatures Send(in DrawItem item, in Surface first)
    {
        var isStacked = IsStacked(item);
        foreach (var subMesh in item.SubMeshes)
        {
            var surface = subMesh == item.SubMeshes.First ? first : item.Subject.Materials[subMesh].Surface;
            // Submeshes of one item lie less than a full round apart, so no two share a slot. With
            // 8 slots, submeshes 6 to 9 would take 6, 7, 0 and 1. In the stack, tiling shrinks
            // with the texture's width against that of a layer.
            _slots[subMesh % _slots.Length] = new Slot(
                surface.Color,
                new Vector4(surface.Emission, isStacked ? gpu.Assets.LayerOf(surface.Albedo) : 0),
                surface.Tiling * (isStacked ? (surface.Albedo?.Width ?? 0f) / TextureStack.Size : 1),
                new Vector4(
                    surface.Roughness,
                    surface.Metallic,
                    isStacked && surface.SurfaceMap is { } map ? gpu.Assets.LayerOf(map) : 0,
                    0
                )
            );
        }

        // Once the numbers wrap round, all slots are sent.
        _blocks.Fill<Slot>(UniformBlock.Materials, _slots.AsSpan(0, Math.Min(item.SubMeshes.Last + 1, _slots.Length)));
        if (isStacked)
        {
            gpu.Bind(Sampler.Stack, gpu.Assets.StackHandle);
            return SurfaceFeatures.Stacked;
        }

        if (first.Albedo is null)
        {
            return SurfaceFeatures.None;
        }

        gpu.Bind(Sampler.Albedo, gpu.Assets.HandleOf(first.Albedo));
        return SurfaceFeatures.Textured;
    }

    public void Dispose() => _blocks.Dispose();

    /// <summary>
    /// One textured submesh is enough, but an item without a shared look, or whose look stands
    /// alone, binds its texture directly.
    /// </summary>
    private static bool IsStacked(in DrawItem item)
    {
        var hasAlbedo = false;
        foreach (var subMesh in item.SubMeshes)
        {
            hasAlbedo |= item.Subject.Materials[subMesh].Surface.Albedo is not null;
        }

        return hasAlbedo && item.Look is { Alone: null };
    }

    /// <summary>As the vertex shader reads it.</summary>
    private readonly record struct Slot(Vector4 Color, Vector4 EmissionAndLayer, Vector4 Tiling, Vector4 Finish);
}
