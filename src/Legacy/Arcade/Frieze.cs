/*
 * Builds a band of studs whose light comes from a baked texture delivered as a bundle. Baked makes
 * the mesh and the light together, Bundles offers the textures by name, and Add hangs the band and
 * puts the same names on the data manager's list. Start, once there is a level, reserves a
 * lightmap for the band and tells both the renderer and the manager's records its index.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Streaming;

namespace Legacy.Arcade;

/// <summary>A band of studs under a tube, dark until the bundles with its light have come.</summary>
public sealed class Frieze : Component
{
    private const string LightBundle = "frieze_light.asset";
    private const string DirectionBundle = "frieze_direction.asset";
    private const uint Violet = 0xB060FF;

    private static readonly Vector2 Size = new(3.7f, 0.5f);
    /// <summary>
    /// Offset from the band's centre. The visible tube and the bake both use it, so the light stays
    /// true to the tube if it is moved.
    /// </summary>
    private static readonly Vector3 Tube = new(0, 0.36f, -0.3f);

    /// <summary>
    /// Baked on first use, by Bundles or by Add, and then shared: further bands reuse the same mesh
    /// and light.
    /// </summary>
    private static readonly Lazy<(Mesh Studs, Texture Light)> Baked = new(static () =>
    {
        var relief = new Relief(Size, columns: 14, rows: 2);
        var half = new Vector3(Size.X / 2, 0, 0);
        return (relief.BuildMesh(), relief.Bake(Tube - half, Tube + half, Color.Hex(Violet), strength: 0.9f));
    });

    [Serialized]
    internal MeshRenderer _studs = null!;

    [Serialized]
    internal AssetBundlesSceneDataManager _data = null!;

    /// <summary>
    /// The direction texture needs a single pixel, as its value is the same over the whole band. It
    /// is made anew on each read, while the light comes from Baked.
    /// </summary>
    internal static IEnumerable<(string Name, Texture Content)> Bundles =>
        [
            (LightBundle, Baked.Value.Light),
            (
                DirectionBundle,
                new Texture(1, 1, [new Color32(128, byte.MaxValue, 128)]) { Repeats = false, HasMipmaps = false }
            ),
        ];

    /// <param name="corner">Where it hangs.</param>
    /// <param name="center">In the corner's space.</param>
    /// <param name="data">Brings it its light.</param>
    internal static void Add(SceneObject corner, Vector3 center, AssetBundlesSceneDataManager data)
    {
        corner.AddBox(
            "FriezeBoard",
            center + new Vector3(0, 0, 0.03f),
            new(Size.X + 0.1f, Size.Y + 0.1f, 0.05f),
            0x16181E
        );
        corner.AddBox("NeonTube", center + Tube, new(Size.X, 0.035f, 0.035f), Violet, glow: 9);
        foreach (var end in (float[])[-1, 1])
        {
            // The holders sit at the tube's ends, 1.85 to either side. In depth they run from
            // -0.32 to 0.04, from just before the tube into the board behind the studs.
            var holder = center + Tube + new Vector3(end * Size.X / 2, 0, 0.16f);
            corner.AddBox("NeonHolder", holder, new(0.05f, 0.06f, 0.36f), 0x30343A);
        }

        var studs = corner.AddChild("Frieze");
        studs.Transform.LocalPosition = center;
        var renderer = studs.Add(
            new MeshRenderer { Mesh = Baked.Value.Studs, SharedMaterials = [new("Frieze") { Roughness = 0.6f }] }
        );
        // The records get no index yet, because the place in the level's table is not known until
        // Start.
        data.m_LightmapBundles.Add(new() { m_BundleName = LightBundle });
        data.m_LightmapBundles.Add(new() { m_BundleName = DirectionBundle, m_IsDirectional = true });
        studs.Add(new Frieze { _studs = renderer, _data = data });
    }

    /// <summary>Takes a place in the level's table, for the light to come.</summary>
    protected override void Start()
    {
        if (Application.Rendering.Level is { } level)
        {
            // Read before the table grows: with three lightmaps in it, the new one gets index 3.
            // Appending leaves the indices of all earlier ones as they were.
            _studs.LightmapIndex = level.Lightmaps.Length;
            // Light and direction must name the same place, so the index goes to all records of
            // the manager.
            _data.m_LightmapBundles.ForEach(record => record.m_LightmapIndex = _studs.LightmapIndex);
            level.Lightmaps = [.. level.Lightmaps, new Lightmap()];
        }
    }
}
