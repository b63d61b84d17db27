/*
 * Draws the items of a pass in their given order, as few calls as their neighbours allow. SetView
 * sends the pass's view block and has to come before Draw, which does not send it. Draw lights the
 * subjects, cuts the list into batches from the front and hands each to DrawTogether. There the
 * geometry is prepared first, because its box and slope help to choose the shader features; then
 * the program, its values, textures and blending are set, and the geometry is drawn.
 */
using Engine.Mathematics;
using Engine.Rendering;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Turns draw lists into draw calls: chooses each one's shader variant and hands it its values.</summary>
internal sealed class SurfacePainter(Gpu gpu, RenderWorld world, View view) : IDisposable
{
    /// <summary>A room's mirror floor may lie this far from the mirror that is drawn and still show it.</summary>
    public const float MirrorTolerance = 0.2f;

    /// <summary>
    /// One program for each combination of features that has come up, kept until Dispose.
    /// </summary>
    private readonly Dictionary<SurfaceFeatures, GpuProgram> _programs = [];
    private readonly GeometryPainter _geometry = new(gpu, view);
    private readonly StreamBuffer _viewBlocks = new(gpu.Gl, GLEnum.UniformBuffer);
    private readonly MaterialPainter _materials = new(gpu);

    public void SetView(in PassSetup setup) =>
        _viewBlocks.Fill(UniformBlock.View, new ReadOnlySpan<ViewBlock>(in setup.Block));

    /// <summary>
    /// Outside of warming up, the loop ends when the intake has no time left, and the remaining
    /// items are not drawn by this call.
    /// </summary>
    public void Draw(ReadOnlySpan<DrawItem> items, in PassSetup setup)
    {
        // Lighting comes before everything else, as a subject's probe and room are only known
        // afterwards. Silhouettes use neither.
        if ((setup.Purpose & SurfaceFeatures.Silhouette) == 0)
        {
            foreach (var item in items)
            {
                view.Light(item.Subject);
            }
        }

        // What only warms up for later has a budget of its own.
        while (!items.IsEmpty && (setup.Pretended is not null || gpu.Intake.HasTime()))
        {
            // Only neighbours are joined, so the number of calls depends on how the list was
            // sorted.
            var (count, most) = (1, Math.Min(items.Length, items[0].MostInstances));
            while (count < most && items[0].Joins(items[count]))
            {
                count++;
            }

            // Parts of a figure are only gathered if the first item found no instances, so a batch
            // is never both.
            if (count == 1)
            {
                while (count < items.Length && _geometry.AreWornTogether(items[0], items[count]))
                {
                    count++;
                }
            }

            DrawTogether(items[..count], setup);
            items = items[count..];
        }
    }

    public void Dispose()
    {
        foreach (var program in _programs.Values)
        {
            program.Dispose();
        }

        _geometry.Dispose();
        _materials.Dispose();
        _viewBlocks.Dispose();
    }

    private static SurfaceFeatures If(bool condition, SurfaceFeatures features) =>
        condition ? features : SurfaceFeatures.None;

    private static SurfaceFeatures FeaturesOf(string shader) =>
        shader switch
        {
            Shaders.Cutout => SurfaceFeatures.Cutout,
            Shaders.Glass => SurfaceFeatures.Glass | SurfaceFeatures.Glossy,
            Shaders.Decal => SurfaceFeatures.Faded,
            Shaders.Unlit => SurfaceFeatures.Unlit,
            Shaders.Transparent => SurfaceFeatures.Unlit | SurfaceFeatures.Faded,
            Shaders.Additive => SurfaceFeatures.Unlit | SurfaceFeatures.Additive,
            _ => SurfaceFeatures.None,
        };

    private void DrawTogether(ReadOnlySpan<DrawItem> items, in PassSetup setup)
    {
        var (subject, material) = (items[0].Subject, items[0].Material);
        // Leaves before any state is touched or a program is built if, say, no cluster of a room
        // is in sight.
        if (_geometry.Prepare(items, setup) is not { IsEmpty: false } bounds)
        {
            return;
        }

        var features = setup.Purpose | If(subject.Skin is not null, SurfaceFeatures.Skinned);
        gpu.Switch(GLEnum.CullFace, !material.IsDoubleSided && subject.Mesh is not null);
        // Turning a mesh inside out reverses its winding, and so does a mirror image. If both
        // apply, they cancel out and the front is clockwise again.
        gpu.Gl.FrontFace(
            subject.IsTurnedInsideOut != (setup.Purpose == SurfaceFeatures.Reflected) ? GLEnum.Ccw : GLEnum.CW
        );
        if ((setup.Purpose & SurfaceFeatures.Silhouette) != 0)
        {
            // A silhouette sets only its program. Depth and blending stay as they were found.
            Use(features);
        }
        else
        {
            PrepareColor(items[0], features, bounds, setup);
        }

        _geometry.Draw(items);
    }

    /// <summary>
    /// Gathers the features from material, textures, light and room, and only then picks the
    /// program, since each combination is a program of its own.
    /// </summary>
    private void PrepareColor(in DrawItem item, SurfaceFeatures features, Bounds bounds, in PassSetup setup)
    {
        var (subject, material) = (item.Subject, item.Material);
        var surface = _materials.SurfaceOf(subject, material);
        var room = subject.Room >= 0 ? view.Level!.Rooms[subject.Room] : null;
        features |= FeaturesOf(material.Shader) | _materials.Send(item, surface);
        // Quads blend even if their material does not ask for it.
        features |= If(subject.Mesh is null && !material.IsSeeThrough, SurfaceFeatures.Faded);

        // Three vectors for each light, of which only those filled in are sent.
        Span<Vector4> lights = stackalloc Vector4[ViewLights.PerDraw * 3];
        var lightCount = 0;
        if ((features & SurfaceFeatures.Unlit) == 0)
        {
            features |= If(subject.Lightmap is not null, SurfaceFeatures.Baked);
            // Lamps and the finer features are for the picture itself. A mirror image keeps the
            // baked light but goes without these.
            if (setup.Purpose == SurfaceFeatures.None)
            {
                lightCount = view.Lights.Choose(bounds, subject.Layer, lights);
                // While warming up, the wanted variant counts and not the lamps that happen to be
                // near.
                var isLamplit = setup.Pretended is { } pretended
                    ? (pretended & SurfaceFeatures.Lamplit) != 0
                    : lightCount > 0;
                features |= If(isLamplit, SurfaceFeatures.Lamplit) | FinerFeatures(item, surface, room, bounds, setup);
            }
        }

        // The program must be in use before its values are set, because OpenGL gives uniforms to
        // the current one.
        var program = Use(features);
        program.Set(program.Values, new Vector4(surface.Bumpiness, surface.Mirror, 0, 0));
        if (lightCount > 0)
        {
            program.Set(program.Lights, lights[..(lightCount * 3)]);
            gpu.Gl.Uniform1(program.LightCount, lightCount);
        }

        BindTextures(features, surface, subject.Lightmap);
        if ((features & SurfaceFeatures.Glossy) != 0)
        {
            BindReflection(program, room);
        }

        // What blends is tested against depth but does not write it, so that it never hides what
        // is drawn after it.
        var blends = (features & (SurfaceFeatures.Glass | SurfaceFeatures.Faded | SurfaceFeatures.Additive)) != 0;
        gpu.Gl.Enable(GLEnum.DepthTest);
        gpu.Gl.DepthMask(!blends);
        gpu.Switch(GLEnum.Blend, blends);
        // Decals lie in the plane of the surface below them and would flicker against it without
        // an offset.
        gpu.Switch(GLEnum.PolygonOffsetFill, material.Shader == Shaders.Decal);
    }

    /// <summary>All that a mirror image does without.</summary>
    private SurfaceFeatures FinerFeatures(
        in DrawItem item,
        in Surface surface,
        Room? room,
        Bounds bounds,
        in PassSetup setup
    )
    {
        var subject = item.Subject;
        var isBaked = subject.Lightmap is not null;

        // Of what moves, only a film of water lies as flat as the floor below it.
        var mirrors =
            setup.HasMirror
            && (isBaked || item.Material.IsSeeThrough)
            && (item.Look?.Mirror ?? surface.Mirror) > 0
            && room is { HasMirror: true }
            && Math.Abs(room.MirrorHeight - setup.Block.MirrorHeight) <= MirrorTolerance;
        // Without shaded ground the comparison gives null, which counts as not shaded.
        var isShaded = setup.Pretended is { } pretended
            ? (pretended & SurfaceFeatures.Shaded) != 0
            : setup.ShadedGround?.Intersects(bounds) == true;
        // Where submeshes share a look, the look decides instead of the first surface, as one
        // program has to serve them all. A look without relief drops the surface map even if the
        // first submesh has one. Shade from above falls only on baked ground, or on what its look
        // treats as ground.
        return If(item.Look?.IsGlossy ?? subject.IsGlossy(surface), SurfaceFeatures.Glossy)
            | If(mirrors, SurfaceFeatures.Mirror)
            | If(surface.SurfaceMap is not null && item.Look is not { Relief: null }, SurfaceFeatures.Mapped)
            | If(item.Material.IsDoubleSided, SurfaceFeatures.TwoSided)
            | If(setup.HasShadow && view.Lights.Key!.CullingMask.Contains(subject.Layer), SurfaceFeatures.Shadowed)
            | If(isBaked && (_geometry.FacesUp || item.Look is { IsGround: true }) && isShaded, SurfaceFeatures.Shaded);
    }

    private void BindTextures(SurfaceFeatures features, in Surface surface, Lightmap? lightmap)
    {
        // A stacked map is read from the stack, by the layer in its material slot, and needs no
        // binding here.
        if ((features & (SurfaceFeatures.Mapped | SurfaceFeatures.Stacked)) == SurfaceFeatures.Mapped)
        {
            gpu.Bind(Sampler.SurfaceMap, gpu.Assets.HandleOf(surface.SurfaceMap));
        }

        if (lightmap is not null)
        {
            gpu.Bind(Sampler.Lightmap, gpu.Assets.HandleOf(lightmap.Color));
            // A lightmap without directions gets a neutral texture, so that the sampler does not
            // keep that of an earlier draw.
            gpu.Bind(Sampler.LightDirection, gpu.Assets.HandleOf(lightmap.Direction ?? gpu.Assets.Undirected));
        }
    }

    /// <summary>
    /// Without a reflection of the room's own, the studio's is used, in a vast box around the eye.
    /// The lower limit on illumination keeps the factor finite: 0 gives 10000.
    /// </summary>
    private void BindReflection(GpuProgram program, Room? room)
    {
        var (cube, walls, point) = room?.Reflection is { } own
            ? (own, room.Bounds, room.ReflectionPoint)
            : (world.Studio.Reflection, Bounds.Around(view.Pose.Position, new Vector3(1000)), view.Pose.Position);
        gpu.Bind(Sampler.Reflection, gpu.Assets.HandleOf(cube));
        program.Set(
            program.Room,
            new Vector4(walls.Min, 1 / Math.Max(cube.Illumination, 1e-4f)),
            walls.Max.AsVector4(),
            point.AsVector4()
        );
    }

    /// <summary>
    /// Builds the program when its combination first comes up, which is what warming up brings
    /// forward. Projected is asked before Silhouette, because a projected silhouette may carry both
    /// flags.
    /// </summary>
    private GpuProgram Use(SurfaceFeatures features)
    {
        if (!_programs.TryGetValue(features, out var program))
        {
            var fragments =
                (features & SurfaceFeatures.Projected) != 0 ? "Projected.frag"
                : (features & SurfaceFeatures.Silhouette) != 0 ? "Silhouette.frag"
                : "Surface.frag";
            program = _programs[features] = new GpuProgram(gpu.Gl, "Surface.vert", fragments, features);
            world.Statistics.ShaderVariants++;
        }

        program.Use();
        return program;
    }
}
