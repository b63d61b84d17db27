/*
 * Builds a wall in relief with a neon tube at either side and fades its baked light from one tube
 * to the other and back. The mesh and one light texture per tube are baked once and shared. The
 * static method hands them to a lightmap region, whose versions, light groups and definitions
 * follow the order of the tubes. Start gives the wall its lightmap slot, and Update turns the
 * clock into a share that sets both the region's weights and the glow of the tubes.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Lighting;

namespace Legacy.Arcade;

/// <summary>A wall between two neon tubes that take turns. Each has its own lightmap, and the wall fades between them.</summary>
public sealed class NeonWall : Component
{
    /// <summary>
    /// A full cycle, in which both tubes have had their turn.
    /// </summary>
    private const float SecondsPerTurn = 8;

    /// <summary>Each costs a new lightmap; more than these no eye can tell apart.</summary>
    private const int Steps = 40;
    private const float Glow = 9;

    private static readonly Vector2 Size = new(2.2f, 1.4f);
    /// <summary>
    /// The position here is the index used for textures, light groups, versions and tubes alike.
    /// Update weighs just 0 and 1, so a third tube would need a change there.
    /// </summary>
    private static readonly (uint Color, float Side)[] Tubes = [(0xFF3C9C, -1), (0x38D8FF, 1)];
    private static readonly Lazy<(Mesh Wall, Texture[] Light)> Baked = new(Bake);

    [Serialized]
    internal LightMapRegion _region = null!;

    [Serialized]
    internal MeshRenderer _wall = null!;

    [Serialized]
    internal MeshRenderer[] _tubes = [];

    /// <summary>
    /// Lies outside 0 to 1, so the first Update sets the weights whatever the clock says.
    /// </summary>
    private float _share = -1;

    [Corner(x: 21.38f, z: 10.6f, yaw: 90)]
    public static void NeonStuds(SceneObject corner)
    {
        corner.Add(
            new LightMapManipulator
            {
                m_Shaders =
                [
                    new()
                    {
                        m_SourceShaders = [Shaders.Lit],
                        m_LightVaneShaders = [Shaders.MixedLight, Shaders.MixedLight],
                    },
                ],
            }
        );
        var studs = corner.AddChild("Studs");
        studs.Transform.LocalPosition = new(0, 1.6f, -0.09f);
        corner.AddBox("StudFrame", new(0, 1.6f, -0.04f), new(Size.X + 0.1f, Size.Y + 0.1f, 0.08f), 0x1A1C24);
        var wall = studs.Add(
            new MeshRenderer { Mesh = Baked.Value.Wall, SharedMaterials = [new("Studs") { Roughness = 0.9f }] }
        );
        var region = new LightMapRegion
        {
            m_BuiltLightMapVersions =
            [
                new()
                {
                    m_MeshRenderers = [wall],
                    m_LightMapVersions =
                    [
                        .. Baked.Value.Light.Select(
                            (light, i) =>
                                new LightMapVersionInfo.LightMapTextures { m_BlendingIndex = i, m_LightMapFar = light }
                        ),
                    ],
                },
            ],
        };
        var neon = new NeonWall { _region = region, _wall = wall };
        foreach (var (i, (color, side)) in Tubes.Index())
        {
            // Uses the same helpers as Bake, so the visible tube stands where the baked light
            // comes from. Bake works in the wall's space, hence the added position of the studs.
            var place = new Vector3(PlaceOf(side), 0) + studs.Transform.LocalPosition + OutOfTheWall;
            var tube = corner.AddBox("NeonTube", place, new(0.035f, Size.Y, 0.035f), color, Glow);
            foreach (var end in (float[])[-1, 1])
            {
                // Reaches from z = -0.41 to 0.01, that is from the tube back to the wall.
                var holder = place + new Vector3(0, end * Size.Y / 2, 0.19f);
                corner.AddBox("NeonHolder", holder, new(0.06f, 0.05f, 0.42f), 0x30343A);
            }

            var lamp = tube.SceneObject.Add(new Light { Color = Color.Hex(color), IsBaked = true });
            lamp.SceneObject.Add(
                new HaloRenderer
                {
                    Halos =
                    [
                        .. ((float[])[-0.4f, 0, 0.4f]).Select(y => new Halo(
                            new(0, y, 0),
                            0.35f,
                            Color.Hex(color).WithAlpha(0.25f)
                        )),
                    ],
                    SharedMaterials = [new("NeonHalo", Shaders.Additive)],
                }
            );
            region.m_LightGroups.Add(new() { m_Lights = [lamp] });
            // Definition i names light group i alone, so the two lists must grow in step.
            region.m_LightMapVersionDefinitions.Add(new() { m_WantBlendThis = true, m_LightGroupCombination = [i] });
            neon._tubes = [.. neon._tubes, tube];
        }

        corner.Add(region);
        corner.Add(neon);
    }

    /// <summary>Gives the wall a lightmap of its own in the level's table.</summary>
    protected override void Start()
    {
        if (Application.Rendering.Level is { } level)
        {
            // The old length is the index of the entry appended next, so it has to be read before
            // the table grows.
            _wall.LightmapIndex = level.Lightmaps.Length;
            level.Lightmaps = [.. level.Lightmaps, new Lightmap { Color = Baked.Value.Light[0] }];
        }
    }

    protected override void Update()
    {
        // For a while at either end, one tube is alone.
        var share = Scalars.Clamp01(0.5f + 0.7f * MathF.Cos(Clock.Time * MathF.Tau / SecondsPerTurn));
        // Rounding to fortieths makes the comparison below hold still between steps: 0.512 becomes
        // 20.48, then 20, then 0.5. The share is 1 at 0 seconds, 0.5 at 2 and 0 at 4.
        share = MathF.Round(share * Steps) / Steps;
        if (share != _share)
        {
            _share = share;
            Show(0, share);
            Show(1, 1 - share);
        }
    }

    private static Vector3 OutOfTheWall => new(0, 0, -0.3f);

    /// <summary>
    /// Half the width plus a gap, 1.1 + 0.12, puts the tubes at x = -1.22 and 1.22, just beyond the
    /// wall's edges.
    /// </summary>
    private static Vector2 PlaceOf(float side) => new(side * (Size.X / 2 + 0.12f), 0);

    private static (Mesh Wall, Texture[] Light) Bake()
    {
        var relief = new Relief(Size, columns: 7, rows: 4);
        return (
            relief.BuildMesh(),
            Array.ConvertAll(
                Tubes,
                tube =>
                {
                    var middle = new Vector3(PlaceOf(tube.Side), 0) + OutOfTheWall;
                    var half = new Vector3(0, Size.Y / 2, 0);
                    return relief.Bake(middle - half, middle + half, Color.Hex(tube.Color), strength: 1.4f);
                }
            )
        );
    }

    private void Show(int version, float weight)
    {
        _region.SetWeight(version, weight);
        // The tube's vertices carry 9/16 of the full glow of 16, so weight 1 shines 9 times the
        // colour and weight 0.5 shines 4.5 times.
        _tubes[version].Material.Emission = 16 * weight;
    }
}
