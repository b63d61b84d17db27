/*
 * Hands out the graphics card's copy of a mesh, texture or reflection cube, uploading it when it
 * is first asked for. Each kind has a GpuCache, which compares version numbers to tell whether a
 * copy is still current; render textures and the texture stack are kept apart. Sweep takes over
 * changed quality settings and then frees copies that are out of date, so a handle should be asked
 * for again after it and not stored.
 */
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Silk.NET.OpenGL;
using Texture = Engine.Rendering.Texture;

namespace Engine.Desktop;

/// <summary>Puts meshes and textures on the graphics card when they are first drawn.</summary>
internal sealed class GpuAssets : IDisposable
{
    private readonly PartStore _parts;
    private readonly GpuCache<Mesh, GpuMesh> _meshes;
    private readonly GpuCache<Texture, GpuTexture> _textures;
    private readonly GpuCache<ReflectionCube, GpuTexture> _cubes;
    private readonly RenderTextures _renderTextures;
    private readonly TextureStack _stack;
    private readonly Texture _black = new(1, 1, [default]);
    private readonly Texture _white = new(1, 1, [Color.White]);
    private readonly RenderQuality _quality;
    /// <summary>
    /// Settled once from the driver; when false, anisotropy stays at 1 whatever the quality
    /// settings say.
    /// </summary>
    private readonly bool _canFilter;
    private int _anisotropy = 1;
    private int _textureLimit;

    public GpuAssets(GraphicsContext context, RenderQuality quality)
    {
        var gl = context.Gl;
        (_quality, _stack, _parts) = (quality, new TextureStack(gl), new PartStore(gl));

        // A software driver may spend seconds on one triangle with it.
        _canFilter =
            gl.IsExtensionPresent("EXT_texture_filter_anisotropic")
            && !gl.GetStringS(StringName.Renderer).Contains("pipe");

        _meshes = new(mesh => mesh.Version, mesh => new GpuMesh(gl, mesh, _parts));
        // The two settings are packed below the texture's version, so a change in either makes
        // every copy out of date. Version 2 with anisotropy 4 and limit 1 gives 512 + 32 + 1 =
        // 545. The fields stay apart while the limit is below 8 and the anisotropy below 32.
        _textures = new(
            texture => texture.Version << 8 | _anisotropy << 3 | _textureLimit,
            texture => new GpuTexture(gl, texture, _anisotropy, _textureLimit)
        );
        // The version is constant, so a cube is uploaded once and later changes to it are not
        // followed.
        _cubes = new(_ => 0, cube => new GpuTexture(gl, cube));
        _renderTextures = RenderTextures.Of(context);
    }

    /// <summary>For sprites and strips that bring no texture.</summary>
    public Texture SoftDot { get; } = PaintSoftDot(64);

    /// <summary>For a lightmap that has no directions.</summary>
    public Texture Undirected { get; } = new(1, 1, [new Color32(128, 128, 128)]);

    public int Count =>
        _meshes.Count + _textures.Count + _stack.Layers.Count + _cubes.Count + _renderTextures.Targets.Count;

    public uint StackHandle => _stack.Handle;

    /// <summary>Its place in the <see cref="TextureStack"/>; no texture is white.</summary>
    public int LayerOf(Texture? texture) => _stack.Layers.Of(texture ?? _white).Index;

    public GpuMesh CopyOf(Mesh mesh) => _meshes.Of(mesh);

    public uint HandleOf(ReflectionCube cube) => _cubes.Of(cube).Handle;

    /// <summary>What is missing, or has not been drawn yet, is clear black.</summary>
    public uint HandleOf(Texture? texture) =>
        texture is RenderTexture drawn
            ? _renderTextures.HandleOf(drawn) is > 0 and var handle
                ? handle
                : HandleOf(_black)
            : _textures.Of(texture.OrNull() ?? _black).Handle;

    public GpuTarget TargetOf(RenderTexture texture) => _renderTextures.Targets.Of(texture);

    public void Sweep()
    {
        // Settings are taken over before the caches are swept: the new values change the texture
        // versions, so the same sweep frees the old copies and the next use uploads them anew.
        var anisotropy = _canFilter && _quality.IsAnisotropic ? _quality.Anisotropy : 1;
        if (anisotropy != _anisotropy)
        {
            _stack.SetAnisotropy(_anisotropy = anisotropy);
        }

        if (_quality.TextureLimit != _textureLimit)
        {
            _stack.SetLimit(_textureLimit = _quality.TextureLimit);
        }

        _stack.Layers.Sweep();
        _meshes.Sweep();
        _textures.Sweep();
        _cubes.Sweep();
        _renderTextures.Targets.Sweep();
    }

    public void Dispose()
    {
        // Meshes go before the part store, because a mesh that lives in the store gives its place
        // back to it when disposed.
        _stack.Dispose();
        _meshes.Dispose();
        _parts.Dispose();
        _textures.Dispose();
        _cubes.Dispose();
    }

    /// <summary>
    /// Paints white whose alpha falls smoothly from the middle to the rim. The size must be at
    /// least 2, as it is divided by size - 1.
    /// </summary>
    private static Texture PaintSoftDot(int size)
    {
        var dot = new Texture(size, size) { Repeats = false };
        for (var i = 0; i < dot.Pixels.Length; i++)
        {
            // Maps pixel numbers to -1 to 1 on both axes: with size 64, column 0 gives -1 and
            // column 63 gives 1.
            var offset = new Vector2(i % size, i / size) / (size - 1) * 2 - Vector2.One;
            // Halfway out the squared length is 0.25, so inside is 0.75 and alpha 0.42. In a
            // corner it is 2, and the lower bound keeps alpha at 0.
            var inside = Math.Max(0, 1 - offset.LengthSquared());
            dot.Pixels[i] = Color32.From(new Vector4(Vector3.One, inside * inside * inside));
        }

        return dot;
    }
}
