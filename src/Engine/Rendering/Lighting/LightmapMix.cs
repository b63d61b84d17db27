namespace Engine.Rendering;

/// <summary>
/// One lightmap out of several bakes: a material's "_LightMap0" times its "_Weight0", and so on. It has the size of the
/// first, and is worked out anew only when the material has changed; 512 × 512 texels take some milliseconds.
/// </summary>
internal sealed class LightmapMix
{
    private const int Most = 5;

    private static readonly string[] Maps = [.. Enumerable.Range(0, Most).Select(i => $"_LightMap{i}")];
    private static readonly string[] Weights = [.. Enumerable.Range(0, Most).Select(i => $"_Weight{i}")];

    private readonly Lightmap _mixed = new();
    private Vector3[] _light = [];
    private int _version = -1;

    /// <param name="properties">Those of the material.</param>
    /// <param name="plain">What its surface would show otherwise; where the light comes from stays as it is there.</param>
    public Lightmap Of(PropertyBlock properties, Lightmap plain)
    {
        if (properties.GetTexture(Maps[0]) is not { } first)
        {
            return plain;
        }

        _mixed.Direction = plain.Direction;
        if (_version != properties.Version)
        {
            _version = properties.Version;
            Mix(properties, first.Width, first.Height);
        }

        return _mixed;
    }

    private void Mix(PropertyBlock properties, int width, int height)
    {
        if (_mixed.Color is not { } color || (color.Width, color.Height) != (width, height))
        {
            _light = new Vector3[width * height];
            _mixed.Color = color = new Texture(width, height) { Repeats = false, HasMipmaps = false };
        }

        Array.Clear(_light);
        for (var i = 0; i < Most; i++)
        {
            var weight = properties.GetFloat(Weights[i]);
            if (weight > 0 && properties.GetTexture(Maps[i]) is { Pixels.Length: > 0 } map)
            {
                Add(map, weight, width, height);
            }
        }

        for (var i = 0; i < _light.Length; i++)
        {
            color.Pixels[i] = PackedLight.Pack(_light[i]);
        }

        color.MarkChanged();
    }

    private void Add(Texture map, float weight, int width, int height)
    {
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var texel = map[x * map.Width / width, y * map.Height / height];
                _light[y * width + x] += PackedLight.Unpack(texel) * weight;
            }
        }
    }
}
