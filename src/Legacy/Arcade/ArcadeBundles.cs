using Engine;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Streaming;

namespace Legacy.Arcade;

/// <summary>The arcade's packaged content: posters, the hum behind them, light, and the pictures of hints.</summary>
public sealed class ArcadeBundles
{
    private const int Width = 96;
    private const int Height = 144;

    /// <summary>Of each poster: its sky, above and below, its sun and the lines of its ground.</summary>
    private static readonly (uint High, uint Low, uint Sun, uint Lines)[] Palettes =
    [
        (0x120A3C, 0xE03C9C, 0xFFD050, 0x40E0FF),
        (0x04222C, 0x1E9A8A, 0xFF6A4A, 0xFFE8A0),
        (0x2A0612, 0xF07828, 0xFFF0C0, 0xFF3060),
    ];

    /// <summary>Of all its bundles. Another one has players copy them anew.</summary>
    private const int Version = 2;

    private readonly Dictionary<string, byte[]> _files = [];
    private readonly Dictionary<string, Func<EngineObject[]>> _made = [];

    public ArcadeBundles()
    {
        var list = new AssetBundlesList
        {
            m_PlayFabTitleID = "Arcade",
            m_BuildType = "Desktop",
            m_Version = Version,
        };
        for (var poster = 0; poster < Palettes.Length; poster++)
        {
            Pack(PosterAt(poster), Draw(poster));
        }

        Pack(ArcadeMusic.HumBundle, ArcadeMusic.Hum());
        foreach (var (name, light) in Frieze.Bundles)
        {
            Pack(name, light);
        }

        _files[AssetBundlesList.AssetbundleslistFile] = System.Text.Encoding.UTF8.GetBytes(list.ToJson());
        Resources.Current.Add(nameof(AssetBundlesList), list);

        void Pack(string name, EngineObject asset)
        {
            _files[name] = BundleFile.Write(asset);
            list.m_AssetBundleHolders.Add(new() { m_Name = name, m_Version = Version });
        }
    }

    public static int Posters => Palettes.Length;

    /// <summary>Of all kinds, but for the pictures of the hints.</summary>
    internal static int Count => Posters + 1 + Frieze.Bundles.Count();

    public static string PosterAt(int index) => $"poster_{index}.asset";

    /// <summary>Has the application find its packaged content here.</summary>
    public static void Install() =>
        PackagedContent.Current.Read = Application.Current.Facility<ArcadeBundles>().ReadAsync;

    /// <summary>Adds a file that is made each time that somebody reads it, and is in no list.</summary>
    public static void Add(string name, Func<EngineObject[]> make) =>
        Application.Current.Facility<ArcadeBundles>()._made[name] = make;

    private Task<byte[]> ReadAsync(string path)
    {
        var name = Path.GetFileName(path);
        return _files.TryGetValue(name, out var bytes) ? Task.FromResult(bytes)
            : _made.TryGetValue(name, out var make) ? Task.FromResult(BundleFile.Write(make()))
            : name.StartsWith("textures-ui-menus-tutorial-", StringComparison.Ordinal)
                ? Task.FromResult(_files[name] = BundleFile.Write(new Texture(1, 1, [Color.White])))
            : Task.FromException<byte[]>(new FileNotFoundException($"The arcade has no {name}."));
    }

    /// <summary>A sun with bars, low over a plain of lines.</summary>
    public static Texture Draw(int poster)
    {
        var pixels = new Color32[Width * Height];
        for (var y = 0; y < Height; y++)
        {
            for (var x = 0; x < Width; x++)
            {
                // From the middle of the horizon, in halves of the width.
                var place = new Vector2((x + 0.5f) / Width - 0.5f, (Height * 0.66f - y) / Width) * 2;
                pixels[y * Width + x] = ColorAt(poster, place);
            }
        }

        return new Texture(Width, Height, pixels) { Name = "Poster", Repeats = false };
    }

    /// <param name="poster">Whose colours it has.</param>
    /// <param name="place">From the middle of the horizon, in halves of the width.</param>
    /// <param name="way">How far the ground has come nearer, from one of its lines to the next.</param>
    internal static Color ColorAt(int poster, Vector2 place, float way = 0)
    {
        var palette = Palettes[poster];
        var (high, low) = (Color.Hex(palette.High), Color.Hex(palette.Low));
        return place.Y < 0 ? Ground(place, way, high, Color.Hex(palette.Lines))
            : IsSun(place) ? Color.Lerp(low, Color.Hex(palette.Sun), 0.4f + place.Y * 0.5f)
            : Color.Lerp(low, high, MathF.Sqrt(place.Y / 2));
    }

    private static bool IsSun(Vector2 place) =>
        Vector2.Distance(place, new(0, 0.55f)) < 0.6f && (place.Y > 0.75f || place.Y * 8 % 1 > 0.3f);

    private static Color Ground(Vector2 place, float way, Color dark, Color lines)
    {
        var depth = 0.12f / (0.05f - place.Y);
        var isLine = (depth * 5 + way) % 1 < 0.12f || MathF.Abs(place.X * depth * 6 % 1) < 0.1f;

        // Far away the lines are finer than any picture.
        var haze = Scalars.Clamp01((depth - 0.4f) / 0.3f);
        return Color.Lerp(isLine ? lines : dark, Color.Lerp(dark, lines, 0.3f), haze);
    }
}
