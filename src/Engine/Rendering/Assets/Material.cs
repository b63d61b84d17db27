using Engine.Content;
using Engine.Mathematics;

namespace Engine.Rendering;

/// <summary>A shader's name and its properties. Those that the shaders read are also offered by their plain names.</summary>
public sealed class Material : DataAsset
{
    public const string ColorName = "_Color";
    public const string AlbedoName = "_MainTex";
    public const string TilingName = "_Tiling";

    private Surface _surface;
    private int _surfaceVersion = -1;
    private LightmapMix? _mix;

    public Material() { }

    public Material(string name, string shader = Shaders.Lit) => (Name, Shader) = (name, shader);

    [field: Serialized]
    public string Shader { get; set; } = Shaders.Lit;

    [field: Serialized]
    public PropertyBlock Properties { get; private set; } = new();

    [field: Serialized]
    public bool IsDoubleSided { get; set; }

    /// <summary>Multiplies the albedo and the vertex colours; its alpha is the opacity.</summary>
    public Color Color
    {
        get => Properties.GetColor(ColorName);
        set => Properties.SetColor(ColorName, value);
    }

    /// <summary>sRGB colour and opacity.</summary>
    public Texture? Albedo
    {
        get => Properties.GetTexture(AlbedoName);
        set => Properties.SetTexture(AlbedoName, value);
    }

    /// <summary>
    /// Red and green lean the normal towards +u and +v (128 is upright); blue multiplies the roughness, alpha the
    /// metalness. It costs a second read of a texture for each pixel: plain walls do without.
    /// </summary>
    public Texture? SurfaceMap
    {
        get => Properties.GetTexture("_SurfaceMap");
        set => Properties.SetTexture("_SurfaceMap", value);
    }

    /// <summary>0 is a mirror. From 0.7 on, what is no metal reflects nothing and is the cheapest to draw.</summary>
    public float Roughness
    {
        get => Properties.GetFloat("_Roughness", 0.8f);
        set => Properties.SetFloat("_Roughness", value);
    }
    public float Metallic
    {
        get => Properties.GetFloat("_Metallic");
        set => Properties.SetFloat("_Metallic", value);
    }

    /// <summary>Multiplies the lean of the surface map's normals.</summary>
    public float Bumpiness
    {
        get => Properties.GetFloat("_Bumpiness", 1);
        set => Properties.SetFloat("_Bumpiness", value);
    }

    public Color EmissionColor
    {
        get => Properties.GetColor("_EmissionColor");
        set => Properties.SetColor("_EmissionColor", value);
    }

    /// <summary>
    /// The surface gives off this times the emission colour, the albedo texture and the vertex colour. 1 is as bright
    /// as well-lit paper; from 2 on it blooms.
    /// </summary>
    public float Emission
    {
        get => Properties.GetFloat("_Emission");
        set => Properties.SetFloat("_Emission", value);
    }

    /// <summary>Above 0, it shows the room's mirror image where it lies at the height of the room's mirror floor.</summary>
    public float Mirror
    {
        get => Properties.GetFloat("_Mirror");
        set => Properties.SetFloat("_Mirror", value);
    }

    /// <summary>Textures are read at uv × scale + offset.</summary>
    public Vector2 TextureScale
    {
        get => new(Tiling.X, Tiling.Y);
        set => Tiling = Tiling with { X = value.X, Y = value.Y };
    }
    public Vector2 TextureOffset
    {
        get => new(Tiling.Z, Tiling.W);
        set => Tiling = Tiling with { Z = value.X, W = value.Y };
    }

    public Vector4 Tiling
    {
        get => Properties.GetVector(TilingName, new Vector4(1, 1, 0, 0));
        set => Properties.SetVector(TilingName, value);
    }

    /// <summary>Whether what is behind it shows through, so that it is drawn late and casts no shadow.</summary>
    public bool IsSeeThrough => Shader is Shaders.Glass or Shaders.Decal or Shaders.Transparent or Shaders.Additive;

    internal ref readonly Surface Surface
    {
        get
        {
            if (_surfaceVersion != Properties.Version)
            {
                _surface = Surface.Of(this);
                _surfaceVersion = Properties.Version;
            }

            return ref _surface;
        }
    }

    /// <summary>The lightmap that it is drawn under, where the level has one for it.</summary>
    internal Lightmap LightmapFor(Lightmap plain) =>
        Shader == Shaders.MixedLight ? (_mix ??= new LightmapMix()).Of(Properties, plain) : plain;

    public Material Copy()
    {
        var copy = new Material(Name, Shader) { IsDoubleSided = IsDoubleSided };
        copy.Properties.Overlay(Properties);
        return copy;
    }
}
