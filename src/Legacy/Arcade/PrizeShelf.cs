/*
 * Sets out one place per prize figure and supplies the bundles that the figures load from. The
 * static method adds an asset manager with a catalogue, then a loader for each figure. Awake
 * registers the bundles themselves: one for the paint, and a coarse and a fine mesh per figure.
 * Catalogue and bundles meet only by name, so both must go through FileOf and Paint.
 */
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Streaming;
using static Legacy.Streaming.AssetManagerData;

namespace Legacy.Arcade;

/// <summary>Brings the bundles of its prizes along, which arrive one after another. All of them need the shelf's paint.</summary>
public sealed class PrizeShelf : Component
{
    private const string Paint = "Prizes/Props";
    private const float Spacing = 0.46f;

    [Corner(x: 19, z: 19.8f)]
    public static void Prizes(SceneObject corner)
    {
        // Comes before the asset manager, so that the bundles can be registered before they are
        // asked for.
        corner.Add<PrizeShelf>();
        corner.Add(new AssetManager { m_AssetManagerData = new() { m_AllAssetBundlesList = Catalogue() } });
        var width = PrizeFigures.All.Count * Spacing;
        corner.AddBox("ShelfBack", new(0, 1.5f, 0.12f), new(width + 0.1f, 0.9f, 0.04f), 0x2A2450);
        corner.AddBox("ShelfBoard", new(0, 1.2f, -0.05f), new(width + 0.1f, 0.05f, 0.32f), 0x8A5A34);
        corner.AddBox("ShelfLight", new(0, 1.97f, -0.02f), new(width, 0.04f, 0.08f), 0xFFE0B0, glow: 6);
        corner.AddSign("PRIZES", new(0, 1.78f, 0.08f), 0.13f, 0xFFD24A);
        foreach (var (i, name) in PrizeFigures.All.Keys.Index())
        {
            var place = corner.AddChild(name);
            // Four figures make the row 1.84 wide, with x = -0.69, -0.23, 0.23 and 0.69. The
            // height is the top of the board, 1.2 + 0.025.
            place.Transform.LocalPosition = new((i + 0.5f) * Spacing - width / 2, 1.225f, -0.05f);
            // Has no mesh yet; Prize sets it after loading and clears it on unloading.
            place.Add(new MeshRenderer { SharedMaterials = [Props.Paint] });
            place.Add(new Prize { m_AssetType = AssetType.SceneObjects, m_AssetName = name });
        }
    }

    protected override void Awake()
    {
        Add(Paint, Props.Paint);
        foreach (var name in PrizeFigures.All.Keys)
        {
            // Grain 2 reads every second row and column, so at most 16 cubes are built instead of
            // 64.
            Add(FileOf(name, "Low"), PrizeFigures.Build(name, grain: 2));
            Add(FileOf(name, "High"), PrizeFigures.Build(name, grain: 1));
        }
    }

    private static string FileOf(string name, string quality) => $"Prizes/{name}{quality}";

    private static void Add(string file, DataAsset asset)
    {
        // Name and path both derive from the same file, so the asset in the bundle can be found by
        // the name a request works out.
        asset.Name = AssetLoadRequestBase.GetAssetName(file);
        Resources.Current.Add(
            AssetLoadRequestBase.GetFullAssetPath(EngineAssetType.AssetBundle, AssetType.SceneObjects, file),
            new AssetBundle { m_Assets = [asset] }
        );
    }

    private static List<AssetBundleList?> Catalogue()
    {
        List<Dependency> paint = [new() { m_AssetType = AssetType.SceneObjects, m_AssetName = Paint }];
        var shelf = new AssetBundleList { m_AssetType = AssetType.SceneObjects };
        foreach (var name in PrizeFigures.All.Keys)
        {
            shelf.m_AssetHolderList.Add(
                new()
                {
                    m_AssetName = name,
                    m_AssetFiles =
                    [
                        new() { m_AssetFile = FileOf(name, "Low"), m_Dependencies = paint },
                        new(),
                        new() { m_AssetFile = FileOf(name, "High"), m_Dependencies = paint },
                        new(),
                    ],
                }
            );
        }

        // The nulls hold the shelf at index 3.
        return [null, null, null, shelf, null, null];
    }
}
