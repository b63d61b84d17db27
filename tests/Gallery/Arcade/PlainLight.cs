using Engine.Rendering;
using Engine.Scenes;
using Legacy.Arcade;
using Legacy.Lighting;
using Legacy.Rooms;

namespace Gallery.Arcade;

/// <summary>The arcade's baked light once more, with less detail and without directions, for lower settings.</summary>
internal static class PlainLight
{
    /// <summary>How many texels along an edge become one.</summary>
    private static readonly (LODDefs.LOD Quality, int Grain)[] Bakes =
    [
        (LODDefs.LOD.Low, 4),
        (LODDefs.LOD.Medium, 2),
        (LODDefs.LOD.High, 1),
    ];

    public static void AddTo(SceneObject level)
    {
        var light = level.GetInChildren<LevelLighting>(includeInactive: true)!;
        foreach (var (quality, grain) in Bakes)
        {
            ArcadeBundles.Add($"{ArcadeLevel.SceneName}.{quality}".ToLowerInvariant(), () => Make(light, grain));
        }

        level.Add(new LightMapSwitcher { m_Path = ArcadeLevel.SceneName });
    }

    private static EngineObject[] Make(LevelLighting light, int grain)
    {
        var maps = Array.ConvertAll(light.Lightmaps, map => Reduce(map.Color!, grain));
        var probes = LightProbeManipulator.Read(light);
        return
        [
            new SurfaceNormalLightmapData
            {
                m_ColorLightmaps = maps,
                m_SurfaceNormalLightmaps = new Texture?[maps.Length],
                m_Probes = new() { m_SphericalHarmonics = Array.ConvertAll(probes, Store) },
            },
            .. maps,
        ];
    }

    private static SphericalHarmonicsL2Serializable Store(LightProbe probe) =>
        new()
        {
            m_SphericalHarmonics =
            [
                .. Enumerable
                    .Range(0, 3 * SphericalHarmonicsL2Serializable.HARMONICS)
                    .Select(i =>
                        probe[i % SphericalHarmonicsL2Serializable.HARMONICS][
                            i / SphericalHarmonicsL2Serializable.HARMONICS
                        ]
                    ),
            ],
        };

    private static Texture Reduce(Texture map, int grain)
    {
        var small = new Texture(map.Width / grain, map.Height / grain)
        {
            Repeats = map.Repeats,
            HasMipmaps = map.HasMipmaps,
        };
        for (var i = 0; i < small.Pixels.Length; i++)
        {
            var (sum, lit) = (Vector3.Zero, 0);
            for (var texel = 0; texel < grain * grain; texel++)
            {
                var (x, y) = (i % small.Width * grain + texel % grain, i / small.Width * grain + texel / grain);
                var light = PackedLight.Unpack(map[x, y]);
                sum += light;

                // Between the surfaces there is none.
                lit += light == Vector3.Zero ? 0 : 1;
            }

            small.Pixels[i] = PackedLight.Pack(sum / Math.Max(lit, 1));
        }

        return small;
    }
}
