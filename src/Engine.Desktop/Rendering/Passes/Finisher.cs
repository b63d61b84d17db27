/*
 * Takes a drawn picture to its destination: resolves its samples if it has several, applies the
 * image effect or a plain composite, and otherwise smooths the edges in a last pass. An effect
 * calls back through the blitter methods and knows targets only as RenderTexture handles, which a
 * dictionary maps to pooled targets while the effect runs. The targets themselves stay borrowed
 * until the pool takes them all back.
 */
using Engine.Rendering;
using Engine.Time;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Where a finished picture goes.</summary>
/// <param name="Framebuffer">Its name in OpenGL.</param>
/// <param name="Width">Pixels.</param>
/// <param name="Height">Pixels.</param>
/// <param name="Features">What the last shader has to do for it.</param>
internal readonly record struct Destination(
    uint Framebuffer,
    int Width,
    int Height,
    ScreenFeatures Features = ScreenFeatures.None
);

/// <summary>Turns a picture's light into the colours that are shown, through its image effect if it has one.</summary>
internal sealed class Finisher(Gpu gpu, Clock clock) : IBlitter
{
    /// <summary>
    /// Stands in for a missing lift and is also what the lift is compared with, so a missing one
    /// never asks for grading.
    /// </summary>
    private static readonly Vector3 NeutralLift = new(0.5f);

    private readonly Dictionary<RenderTexture, GpuTarget> _lent = [];
    private readonly Stack<RenderTexture> _spareHandles = [];
    /// <summary>
    /// Stands for the real destination, which has no pooled target. It is never in the dictionary,
    /// so only pass 0 of Blit can draw to it.
    /// </summary>
    private readonly RenderTexture _destinationHandle = new();
    private Destination _destination;

    public void Finish(GpuTarget picture, IImageEffect? effect, Destination destination)
    {
        var isSmooth = picture.Shape.Samples > 0;
        if (isSmooth)
        {
            gpu.BeginPass(RenderPass.Resolve);
            var resolved = gpu.Targets.Borrow(picture.Shape.Reduced(1));
            picture.CopyTo(resolved, ClearBufferMask.ColorBufferBit);
            picture = resolved;
        }

        gpu.BeginPass(RenderPass.ImageEffect);
        if (isSmooth)
        {
            Develop(picture, effect, destination);
            return;
        }

        // Smoothing reads finished colours, so they go to a target in between. The destination's
        // features are applied on the way there, and the last pass therefore runs with none.
        var jagged = gpu.Targets.Borrow(picture.Shape.Reduced(1) with { Format = GLEnum.Rgba8 });
        Develop(
            picture,
            effect,
            new Destination(jagged.Framebuffer, jagged.Shape.Width, jagged.Shape.Height, destination.Features)
        );
        gpu.BeginPass(RenderPass.Resolve);
        Bind(destination);
        gpu.Bind(Sampler.Source, jagged.Texture);
        gpu.Cover("Smooth.frag", ScreenFeatures.None, new Vector4(jagged.Shape.Pixel, 0, 0));
    }

    /// <summary>
    /// Tries it out with a target of one pixel, which stays borrowed like any other.
    /// </summary>
    public bool CanDrawInto(TextureFormat format) =>
        gpu.Targets.Borrow(new TargetShape(1, 1, GlFormat(format))).IsComplete;

    public RenderTexture GetTemporary(TextureDescription description) =>
        Lend(
            gpu.Targets.Borrow(
                new TargetShape(
                    Math.Max(1, description.Width),
                    Math.Max(1, description.Height),
                    GlFormat(description.Format)
                )
            )
        );

    /// <summary>
    /// Frees the handle alone; its target can't be borrowed again before the pool takes all back. A
    /// handle that isn't lent is ignored, so releasing twice doesn't put it on the stack twice.
    /// </summary>
    public void ReleaseTemporary(RenderTexture texture)
    {
        if (_lent.Remove(texture))
        {
            _spareHandles.Push(texture);
        }
    }

    /// <summary>
    /// The pass number picks the shader work, and the material only supplies values. The source has
    /// to be a lent handle, or the lookup throws.
    /// </summary>
    public void Blit(RenderTexture source, RenderTexture destination, Material material, int pass)
    {
        var (from, values) = (_lent[source], material.Properties);
        switch (pass)
        {
            case 0:
                Composite(
                    from,
                    destination == _destinationHandle ? _destination : DestinationOf(_lent[destination]),
                    values
                );
                break;
            case 1:
                gpu.Blur(from, _lent[destination], ScreenFeatures.Bright, Vector2.One);
                break;
            case 2:
                gpu.Blur(from, _lent[destination], ScreenFeatures.Centered, Vector2.One);
                break;
            case 3:
                // Has to be bound before the blur draws, which reads it along with the source.
                gpu.Bind(Sampler.Second, HandleOf(values.GetTexture("_DownTex")));
                gpu.Blur(from, _lent[destination], ScreenFeatures.Summed, new Vector2(0.75f));
                break;
            default:
                throw new ArgumentOutOfRangeException(
                    nameof(pass),
                    pass,
                    "The image effect's shader has the passes 0 to 3."
                );
        }
    }

    private static Destination DestinationOf(GpuTarget target) =>
        new(target.Framebuffer, target.Shape.Width, target.Shape.Height);

    private static GLEnum GlFormat(TextureFormat format) =>
        format switch
        {
            TextureFormat.Rgb111110Float => GLEnum.R11fG11fB10f,
            TextureFormat.RgbaHalf => GLEnum.Rgba16f,
            _ => GLEnum.Rgba8,
        };

    private void Develop(GpuTarget picture, IImageEffect? effect, Destination destination)
    {
        if (effect is null)
        {
            Bind(destination);
            gpu.Bind(Sampler.Source, picture.Texture);
            gpu.Cover("Composite.frag", destination.Features);
            return;
        }

        // Pass 0 of Blit reads this when the effect names the destination's handle, so it has to
        // be set before the effect runs.
        _destination = destination;
        _destinationHandle.Resize(destination.Width, destination.Height);
        var source = Lend(picture);
        try
        {
            effect.RenderImage(this, source, _destinationHandle);
        }
        finally
        {
            // Runs even if the effect throws. The source's handle is kept for reuse; temporaries
            // that the effect forgot are dropped from the dictionary, so their handles no longer
            // lead to a target that the pool may lend to others.
            ReleaseTemporary(source);
            _lent.Clear();
        }
    }

    private void Composite(GpuTarget source, Destination destination, PropertyBlock values)
    {
        var lift = values.GetVector("_Lift", NeutralLift.AsVector4()).AsVector3();
        var gamma = values.GetVector("_Gamma", Vector4.One).AsVector3();
        var table = values.GetTexture("_LUTTexture");
        // Picks the cheapest variant that will do: grading only if lift or gamma differs from
        // neutral, the table only if there is one. Gain and saturation don't count here, as they
        // are passed in either case.
        var features =
            destination.Features
            | ScreenFeatures.Effect
            | (lift != NeutralLift || gamma != Vector3.One ? ScreenFeatures.Graded : 0)
            | (table is null ? 0 : ScreenFeatures.Table);

        gpu.Bind(Sampler.Source, source.Texture);
        gpu.Bind(Sampler.Second, HandleOf(values.GetTexture("_BloomTex")));
        gpu.Bind(Sampler.Table, HandleOf(table));
        Bind(destination);
        var grain = values.GetFloat("_FilmGrainStrength");
        // Single numbers travel in the unused W of the vectors: saturation with gain, grain with
        // bloom, the vignette's limits with lift and gamma. The last vector changes with each
        // frame while there is grain: frame 10 gives 370 % 251 = 119 and 590 % 241 = 108.
        gpu.Cover(
            "Composite.frag",
            features,
            values.GetVector("_Gain", Vector4.One) with
            {
                W = values.GetFloat("_SaturationAmount", 1),
            },
            values.GetVector("_BloomAmount") with
            {
                W = grain,
            },
            new Vector4(lift, values.GetFloat("_VignetteMin", 0.5f)),
            new Vector4(gamma, values.GetFloat("_VignetteMax", 0.5f)),
            values.GetVector("_VignetteColor"),
            grain > 0 ? new Vector4(clock.FrameCount * 37 % 251, clock.FrameCount * 59 % 241, 0, 0) : Vector4.Zero
        );
    }

    /// <summary>
    /// Lent handles are looked up first, because their pixels lie in a pooled target; all other
    /// textures, and null, go to the assets.
    /// </summary>
    private uint HandleOf(Engine.Rendering.Texture? texture) =>
        texture is RenderTexture handle && _lent.TryGetValue(handle, out var target)
            ? target.Texture
            : gpu.Assets.HandleOf(texture);

    /// <summary>
    /// Takes a released handle if there is one, and gives it the target's size, since it may still
    /// have that of an earlier target.
    /// </summary>
    private RenderTexture Lend(GpuTarget target)
    {
        var handle = _spareHandles.TryPop(out var spare) ? spare : new RenderTexture();
        handle.Resize(target.Shape.Width, target.Shape.Height);
        _lent[handle] = target;
        return handle;
    }

    private void Bind(Destination destination)
    {
        gpu.Gl.BindFramebuffer(GLEnum.Framebuffer, destination.Framebuffer);
        // Targets differ in size from one pass to the next, so the viewport has to follow each
        // framebuffer.
        gpu.Gl.Viewport(0, 0, (uint)destination.Width, (uint)destination.Height);
    }
}
