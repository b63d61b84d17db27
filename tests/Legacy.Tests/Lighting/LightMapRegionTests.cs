/*
 * Checks how LightMapRegion blends lightmap versions and lets lamps follow them. The constructor
 * builds the level, walls, lamps and shader table first and adds the region last, because the
 * region works on all of them. SetWeight mixes a version in through copied materials with a mixing
 * shader, while SetVersion shows one version alone through the ordinary shader and the level's own
 * lightmaps. The tests switch between the two and read materials, lamps and renderers.
 */
using Engine.Rendering;
using Legacy.Lighting;

namespace Legacy.Tests.Lighting;

/// <summary>A region of two walls, whose second version has a lamp of its own beside the one that both share.</summary>
public sealed class LightMapRegionTests : IDisposable
{
    private readonly TestApplication _test = new();
    private readonly LevelLighting _level;
    private readonly Material _paint = new("Paint");
    private readonly MeshRenderer[] _walls;
    private readonly MeshRenderer _bulb;
    private readonly Light _shared;
    private readonly Light _own;
    private readonly Light _baked;
    private readonly LightMapRegion _region;

    public LightMapRegionTests()
    {
        _level = _test.Create().Add(new LevelLighting { Lightmaps = [new(), new()] });
        // The first two walls share lightmap 0 and the third uses lightmap 1.
        _walls = [Wall(0), Wall(0), Wall(1)];
        // An index of -1 keeps the bulb out of the lightmaps. It belongs to the second light group
        // as a renderer to be switched.
        _bulb = Wall(-1);
        (_shared, _own, _baked) = (Lamp(isBaked: false), Lamp(isBaked: true), Lamp(isBaked: true));
        // Both _own and _baked are baked, and only this halo sets them apart. It makes _own follow
        // the version, while _baked is left alone.
        _own.SceneObject.Add<HaloRenderer>();
        _test
            .Create()
            .Add(
                new LightMapManipulator
                {
                    m_Shaders =
                    [
                        new() { m_SourceShaders = ["Lit"], m_LightVaneShaders = ["One", Shaders.MixedLight, "Three"] },
                    ],
                }
            );
        // The shared lamp is in the combination of both versions, the second group only in that of
        // version 1.
        _region = new()
        {
            m_LightGroups =
            [
                new() { m_Lights = [_shared] },
                new() { m_Lights = [_own, _baked], m_Renderers = [_bulb] },
            ],
            m_LightMapVersionDefinitions =
            [
                new() { m_WantBlendThis = true, m_LightGroupCombination = [0] },
                new() { m_WantBlendThis = true, m_LightGroupCombination = [0, 1] },
            ],
            m_BuiltLightMapVersions = [Built(_walls[..2]), Built(_walls[2..])],
        };
        // Set before the region joins the scene, so the test starts in the mixing state with
        // version 1 at no weight.
        _region.SetWeight(1, 0);
        _test.Create().Add(_region);
    }

    public void Dispose() => _test.Dispose();

    [Fact]
    public void Renderers_share_a_mixing_copy_of_their_material_for_each_lightmap()
    {
        // Walls on one lightmap share a copy, and the original paint is no longer used by any of
        // them.
        var copies = Array.ConvertAll(_walls, wall => wall.SharedMaterial!);
        (copies[0] == copies[1], copies[0] == copies[2], copies.Contains(_paint)).ShouldBe((true, false, false));
        copies[2].Shader.ShouldBe(Shaders.MixedLight);
        // Of the three replacements for "Lit" the region with its two versions uses the second,
        // and version 1 fills the slot _LightMap1.
        copies[2].Properties.GetTexture("_LightMap1").ShouldBe(VersionOf(1, 1).m_LightMapFar);

        // The array still holds the same copies, so the shader is switched on the material in use
        // and no new material is assigned.
        _region.SetVersion(1);
        copies[2].Shader.ShouldBe(Shaders.Lit);
        _level.Lightmaps[1].Color.ShouldBe(VersionOf(1, 1).m_LightMapFar);

        // The version's own place decides, not its index.
        _region.SetWeight(1, 0.4f);
        (copies[2].Shader, copies[2].Properties.GetFloat("_Weight3")).ShouldBe((Shaders.MixedLight, 0.4f));
    }

    [Fact]
    public void Lamps_follow_the_version_unless_their_light_is_in_the_lightmaps_alone()
    {
        // The lamps start at 4, so a weight of 0.5 gives 2. The shared lamp is also at 2, which
        // shows that version 0 adds nothing here.
        _region.SetWeight(1, 0.5f);
        (_shared.Intensity, _own.Intensity, _baked.Intensity).ShouldBe((2, 2, 4));
        // At weight 0 the lamps go off, but the bulb stays on. It changes only with SetVersion
        // below.
        _region.SetWeight(1, 0);
        (_shared.Enabled, _own.Enabled, _baked.Enabled, _bulb.Enabled).ShouldBe((false, false, true, true));

        _region.SetVersion(0);
        (_shared.Enabled, _shared.Intensity, _own.Enabled, _bulb.Enabled).ShouldBe((true, 4, false, false));
        // Version 1 alone counts fully, so _own is back at 4 and its halo and bulb are on.
        _region.SetVersion(1);
        (_own.Intensity, _own.SceneObject.Get<HaloRenderer>()!.Enabled, _bulb.Enabled).ShouldBe((4, true, true));
    }

    /// <summary>
    /// The blending index of the second version is 3 while its list index is 1, so the tests notice
    /// if the two are mixed up. Each call makes new textures, which lets the two maps be told
    /// apart.
    /// </summary>
    private static LightMapVersionInfo Built(MeshRenderer[] walls) =>
        new()
        {
            m_MeshRenderers = [.. walls],
            m_LightMapVersions =
            [
                new() { m_BlendingIndex = 0, m_LightMapFar = new(1, 1) },
                new() { m_BlendingIndex = 3, m_LightMapFar = new(1, 1) },
            ],
        };

    private LightMapVersionInfo.LightMapTextures VersionOf(int map, int version) =>
        _region.m_BuiltLightMapVersions[map].m_LightMapVersions[version];

    /// <summary>
    /// Every wall starts with the same material, so any difference between them later comes from
    /// the region.
    /// </summary>
    private MeshRenderer Wall(int lightmap) =>
        _test.Create().Add(new MeshRenderer { SharedMaterials = [_paint], LightmapIndex = lightmap });

    /// <summary>
    /// The intensity of 4 is the full value from which the expected numbers are worked out.
    /// </summary>
    private Light Lamp(bool isBaked) => _test.Create().Add(new Light { Intensity = 4, IsBaked = isBaked });
}
