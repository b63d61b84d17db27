namespace Engine.Rendering;

/// <summary>The ways in which a material is drawn. A name that is not among them is drawn as <see cref="Lit"/>.</summary>
public static class Shaders
{
    /// <summary>Solid and physically based.</summary>
    public const string Lit = "Lit";

    /// <summary>
    /// Lit, but where a lightmap would light it, by a mix of the material's own: "_LightMap0" to "_LightMap4", each as
    /// strong as "_Weight0" to "_Weight4" say.
    /// </summary>
    public const string MixedLight = "MixedLight";

    /// <summary>Lit, with holes where the opacity is under a half: leaves, grilles, lettering.</summary>
    public const string Cutout = "Cutout";

    /// <summary>Lit and seen through by its opacity, while its reflections keep their strength.</summary>
    public const string Glass = "Glass";

    /// <summary>Lit and faded as a whole by its opacity; lies on a surface without flicker.</summary>
    public const string Decal = "Decal";

    /// <summary>Solid; shows its colour plus its emission, whatever the light.</summary>
    public const string Unlit = "Unlit";

    /// <summary>Unlit and faded by its opacity.</summary>
    public const string Transparent = "Transparent";

    /// <summary>Unlit; adds its light to what is behind it.</summary>
    public const string Additive = "Additive";

    /// <summary>For <see cref="IBlitter.Blit"/> only. Its passes: 0 composite, 1 bright parts, 2 down, 3 up.</summary>
    public const string ImageEffect = "Hidden/Ostrivo/PostProcess";
}
