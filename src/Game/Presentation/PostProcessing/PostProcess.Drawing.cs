using System.Diagnostics.CodeAnalysis;
using Engine.Mathematics;
using Engine.Rendering;

namespace RadazUvodarIderezi.Scripts.Presentation;

public sealed partial class PostProcess
{
    private const int CompositePass = 0;
    private const int BrightPass = 1;
    private const int DownPass = 2;
    private const int UpPass = 3;
    private const int PyramidLevels = 5;

    private readonly List<RenderTexture> _temporaries = [];
    private Material? postProcessMaterial;
    private TextureFormat _compatibleFormat;
    private IBlitter? _blitter;

    [MemberNotNull(nameof(postProcessMaterial))]
    public void AttemptInitializePostProcessMaterial() =>
        postProcessMaterial ??= new Material(nameof(PostProcess), Shaders.ImageEffect);

    public TextureFormat GetCompatibleFormat(TextureFormat format)
    {
        var compatible = Application.Rendering.CompatibleFormat(format);
        if (compatible == TextureFormat.None)
        {
            Application.Log.Error(
                $"'{format}' is not supported. There are no compatible graphic formats to fallback onto.",
                this
            );
            return format;
        }

        if (compatible != format)
        {
            Application.Log.Warning(
                $"'{format}' render texture format is not supported by the current platform or GPU. Using {compatible} as fallback",
                this
            );
        }

        return compatible;
    }

    /// <summary>A picture under 64 pixels would give levels of no size; they keep one pixel.</summary>
    public TextureDescription GetRtDescriptor(int width, int height)
    {
        if (_compatibleFormat == TextureFormat.None)
        {
            _compatibleFormat = GetCompatibleFormat(TextureFormat.Rgb111110Float);
        }

        return new TextureDescription(Math.Max(1, width), Math.Max(1, height), _compatibleFormat);
    }

    void IImageEffect.RenderImage(IBlitter blitter, RenderTexture source, RenderTexture destination)
    {
        AttemptInitializePostProcessMaterial();
        _blitter = blitter;
        try
        {
            SetCompositeInputs(postProcessMaterial.Properties, BuildBloom(source));
            blitter.Blit(source, destination, postProcessMaterial, CompositePass);
        }
        finally
        {
            foreach (var temporary in _temporaries)
            {
                blitter.ReleaseTemporary(temporary);
            }

            _temporaries.Clear();
            _blitter = null;
        }
    }

    protected override void Awake()
    {
        AttemptInitializePostProcessMaterial();
        _compatibleFormat = GetCompatibleFormat(TextureFormat.Rgb111110Float);
    }

    private RenderTexture GetTemporary(int width, int height)
    {
        _temporaries.Add(_blitter!.GetTemporary(GetRtDescriptor(width, height)));
        return _temporaries[^1];
    }

    private RenderTexture BuildBloom(RenderTexture source)
    {
        var latest = source;
        Step(level: 0, BrightPass);
        for (var level = 0; level < PyramidLevels; level++)
        {
            Step(level, DownPass);
        }

        for (var level = PyramidLevels - 2; level >= 0; level--)
        {
            postProcessMaterial!.Properties.SetTexture("_DownTex", _temporaries[1 + level]);
            Step(level, UpPass);
        }

        return latest;

        void Step(int level, int pass)
        {
            var next = GetTemporary(source.Width / (4 << level), source.Height / (4 << level));
            _blitter!.Blit(latest, next, postProcessMaterial!, pass);
            latest = next;
        }
    }

    private void SetCompositeInputs(PropertyBlock inputs, RenderTexture bloom)
    {
        // A midtone of 0 would be divided by.
        var midtones = Vector3.Max(new Vector3(midtonesR, midtonesG, midtonesB) * midtonesM, new Vector3(1e-3f));
        var highlights = new Vector3(highlightsR, highlightsG, highlightsB) * highlightsM;
        inputs.SetFloat("_FilmGrainStrength", filmGrainStrength);
        inputs.SetTexture("_LUTTexture", LUTTexture);
        inputs.SetTexture("_BloomTex", bloom);
        inputs.SetVector("_Lift", new Vector4(shadowsR, shadowsG, shadowsB, 0) * shadowsM * 0.5f);
        inputs.SetVector("_Gamma", new Vector4(Vector3.One / midtones, 0));
        inputs.SetVector("_Gain", MathF.Pow(2, exposure) * tintColor.ToVector() * new Vector4(highlights, 0));
        inputs.SetFloat("_VignetteMax", 0.5f - 0.5f * vignetteAmount);
        inputs.SetFloat("_VignetteMin", 0.5f - 0.5f * vignetteAmount - vignetteSoftness);
        inputs.SetColor("_VignetteColor", vignetteColor);
        inputs.SetFloat("_SaturationAmount", saturation);
        inputs.SetVector("_BloomAmount", Scalars.Clamp01(bloomBlend / 100) * bloomTint.ToVector());
    }
}
