/*
 * Blends each projector's picture over solid items that the scene has already drawn. For every
 * projector with an albedo picture, the projector's matrix goes into the pass's block, and the
 * items that its own sight takes in are drawn again, one by one, unless their layer is ignored.
 */
using Engine.Rendering;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Draws what stands before a projector once more, as dark as its picture is opaque there.</summary>
internal sealed class ProjectorPass(Gpu gpu, SurfacePainter painter, View view, RenderWorld world)
{
    private readonly Sight _sight = new();

    public void Draw(ReadOnlySpan<DrawItem> solid, in PassSetup scene)
    {
        if (view.Rig is not null || view.IsStacked || world.Projectors.All.IsEmpty)
        {
            return;
        }

        var setup = scene with { Purpose = SurfaceFeatures.Silhouette | SurfaceFeatures.Projected };
        foreach (var projector in world.Projectors.All)
        {
            if (projector.Material is not { Albedo: { } picture } material)
            {
                continue;
            }

            // The block must be filled before SetView hands it to the painter.
            setup.Block.WorldToShade = projector.WorldToClip;
            setup.Block.ShadeStrength = material.Properties.GetFloat("_ShadowStrength", 1);
            painter.SetView(setup);
            gpu.Bind(Sampler.Source, gpu.Assets.HandleOf(picture));
            gpu.Gl.Enable(GLEnum.DepthTest);
            gpu.Gl.Enable(GLEnum.Blend);
            gpu.Gl.Enable(GLEnum.PolygonOffsetFill);
            // The second drawing only tints; the depth stays as the solid items left it.
            gpu.Gl.DepthMask(false);
            _sight.Look(setup.Block.WorldToShade, projector.Transform.Position, null);
            foreach (ref readonly var item in solid)
            {
                if (!projector.IgnoredLayers.Contains(item.Subject.Layer) && _sight.Sees(item.Subject.Bounds))
                {
                    painter.Draw(new(in item), setup);
                }
            }
        }

        // The painter still holds the last projector's block, so later draws need the scene's
        // back.
        painter.SetView(scene);
    }
}
