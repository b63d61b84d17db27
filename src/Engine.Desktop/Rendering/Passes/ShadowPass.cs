/*
 * Renders casters into two maps and notes in the scene's setup how to read them. DrawKeyShadow
 * looks along the key light and fits its map to the casters near the eye, while DrawGroundShade
 * looks straight up and covers a fixed square around Focus. Both aim the shared sight, fill the
 * shared caster list and leave the drawing to DrawCasters, which empties the list for the next
 * user. If there is nothing to cast, they return and leave the setup as it was.
 */
using Engine.Mathematics;
using Engine.Rendering;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>The two kinds of live shadow: that of the key light, and the soft shade of moving things on baked ground.</summary>
internal sealed class ShadowPass(Gpu gpu, SurfacePainter painter, View view, RenderQuality quality)
{
    /// <summary>
    /// Metres from the middle of the ground shade's square to its edge.
    /// </summary>
    private const float Reach = 14;
    private const int ShadeSize = 512;

    /// <summary>Metres from the lowest shaded ground to the highest caster; the surface shader knows it, too.</summary>
    private const float ShadeDepth = 8;

    /// <summary>Metres by which the shade of something a metre up falls beside it.</summary>
    private static readonly Vector2 Slant = new(0.14f, 0.1f);

    private readonly DrawList _casters = new();
    private readonly Sight _sight = new();

    /// <summary>The middle of the part of the world that has shadows.</summary>
    private Vector3 Focus => view.Pose.Position + view.Pose.Forward.Flat * (Reach * 0.7f);

    public void DrawKeyShadow(ref PassSetup scene)
    {
        if (view.Lights.Key is not { } key || MeasureCasters() is not { IsEmpty: false } casters)
        {
            return;
        }

        // The map's size and place change in steps, or the edges of shadows would crawl.
        var size = quality.Level == QualityLevel.High && view.Rig is null ? 2048 : 1024;
        // Rounds up to a power of 1.25: a length of 10 gives 10.21 and so 1.25 to the 11th, about
        // 11.64, which at 2048 texels makes a texel of 11 mm. The added 0.01 keeps the logarithm
        // finite for casters without any extent.
        var radius = MathF.Pow(1.25f, MathF.Ceiling(MathF.Log(casters.Extents.Length() * 1.02f + 0.01f, 1.25f)));
        var texel = 2 * radius / size;
        // Rounding happens in the light's space, where the map's axes lie, so the map moves by
        // whole texels only.
        var toLight = new Pose(Vector3.Zero, key.Transform.Rotation).Inverse().ToMatrix();
        var center = Vector3.Round(Vector3.Transform(casters.Center, toLight) / texel) * texel;
        // Sideways the map ends one radius from the centre, but in depth four, so that casters
        // well towards the light still fall within it.
        var worldToClip =
            toLight
            * Matrix4x4.CreateTranslation(-center)
            * Matrix4x4.CreateScale(1 / radius, 1 / radius, 0.25f / radius);

        _sight.Look(worldToClip, Vector3.Zero, null);
        foreach (var subject in view.Subjects)
        {
            if (subject.CastsShadows && _sight.Sees(subject.Bounds))
            {
                _casters.Add(subject, view);
            }
        }

        gpu.Bind(Sampler.Shadow, DrawCasters(worldToClip, new TargetShape(size, size, GLEnum.None)).Texture);
        (scene.HasShadow, scene.Block.WorldToShadow, scene.Block.ShadowTexel) = (true, worldToClip, texel);
    }

    /// <summary>Looks up from under the floor, so that each texel holds the lowest thing above it.</summary>
    public void DrawGroundShade(ref PassSetup scene)
    {
        if (view.Level is null || view.IsStacked)
        {
            return;
        }

        // 28 m over 512 texels, about 5.5 cm each.
        const float Texel = 2 * Reach / ShadeSize;
        var center = Vector3.Round(Focus / Texel) * Texel;
        // Height moves in whole metres: an eye at 1.7 puts the centre at 1, and the depth range of
        // 4 m to either side runs from -3 to 5.
        center.Y = MathF.Round(view.Pose.Position.Y) - 1;
        var worldToClip =
            Matrix4x4.CreateTranslation(-center)
            * new Matrix4x4
            {
                // Vectors are rows here, so M21 and M22 shift a point by its height: 1 m above the
                // centre moves it 0.14 m along X and 0.1 m along Z. M23 makes depth grow with
                // height, by which the lowest thing wins the depth test.
                M11 = 1 / Reach,
                M21 = Slant.X / Reach,
                M32 = -1 / Reach,
                M22 = -Slant.Y / Reach,
                M23 = 2 / ShadeDepth,
                M44 = 1,
            };

        _sight.Look(worldToClip, Vector3.Zero, null);
        var ground = Bounds.Empty;
        foreach (var subject in view.Subjects)
        {
            // Shade spreads beyond its caster, so one just out of view still counts if this wider
            // box is seen.
            var around = subject.Bounds.Expanded(0.7f);
            if (
                subject is { CastsShadows: true, Lightmap: null, Renderer: not ParticleSystem }
                && _sight.Sees(subject.Bounds)
                && view.Sight.Sees(around)
            )
            {
                _casters.Add(subject, view, simpler: subject.Simplest);
                // Reaches 2 m further down, so that the floor under something in the air is part
                // of the shaded ground.
                ground = ground.Including(around).Including(around.Min - Vector3.UnitY * 2);
            }
        }

        // Each caster added has also widened the ground, so the list is empty here, too.
        if (ground.IsEmpty)
        {
            return;
        }

        var shape = new TargetShape(ShadeSize, ShadeSize, GLEnum.RG16);
        var sharp = DrawCasters(worldToClip, shape with { HasDepth = true });
        var soft = gpu.Blur(sharp, gpu.Targets.Borrow(shape.Reduced(2)), ScreenFeatures.Centered, new Vector2(1.4f));
        gpu.Bind(Sampler.Shade, soft.Texture);
        (scene.ShadedGround, scene.Block.WorldToShade) = (ground, worldToClip);
    }

    private Bounds MeasureCasters()
    {
        var bounds = Bounds.Empty;
        var region = Bounds.Around(Focus, new Vector3(2 * Reach));
        foreach (var subject in view.Subjects)
        {
            if (subject.CastsShadows && subject.Bounds.Intersects(region))
            {
                // Corners are clamped to the region, or one huge caster would stretch the map and
                // coarsen every shadow.
                bounds = bounds
                    .Including(region.ClosestPoint(subject.Bounds.Min))
                    .Including(region.ClosestPoint(subject.Bounds.Max));
            }
        }

        return bounds;
    }

    /// <summary>
    /// Draws the gathered casters' solid parts from the matrix given and clears the list. The sight
    /// must already be aimed with the same matrix, as it goes into the setup.
    /// </summary>
    private GpuTarget DrawCasters(in Matrix4x4 worldToClip, TargetShape shape)
    {
        var setup = new PassSetup
        {
            Purpose = SurfaceFeatures.Silhouette,
            Sight = _sight,
            Block = { WorldToClip = worldToClip },
        };
        var target = gpu.Targets.Borrow(shape);
        target.BindCleared(Vector4.Zero);
        gpu.Gl.Enable(GLEnum.DepthTest);
        gpu.Gl.Disable(GLEnum.Blend);
        gpu.Gl.Disable(GLEnum.PolygonOffsetFill);
        _casters.Sort();
        painter.SetView(setup);
        painter.Draw(_casters.Solid, setup);
        _casters.Clear();
        return target;
    }
}
