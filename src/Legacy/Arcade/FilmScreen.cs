/*
 * Hangs a looping film between two posters, with pictures that are computed instead of stored.
 * Matinee builds the sheets and gives the loaders nothing but bundle names. Awake draws the
 * pictures and adds them to Resources under matching paths, which is how names and pictures meet.
 * LateUpdate then sets the animator going whenever it is not playing.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Effects;
using Legacy.Streaming;

namespace Legacy.Arcade;

/// <summary>Shows a short film over and over, between two stills. The scene only names the pictures.</summary>
public sealed class FilmScreen : Component
{
    /// <summary>
    /// Used in two spellings: with slashes as the resource's name in Awake, with dashes as the
    /// bundle's name in Matinee, so materials/matinee is asked for as materials-matinee. The stills
    /// follow the same rule.
    /// </summary>
    private const string Film = "materials/matinee";
    private const string Still = "textures/matinee/still_";
    private const int Rows = 4;
    private const int Columns = 4;

    private static readonly Vector2 Size = new(2.4f, 1.6f);
    /// <summary>
    /// Pixels of one picture. Its 3 to 2 shape equals that of Size, so the film is not stretched;
    /// the whole texture is 384 by 256.
    /// </summary>
    private static readonly (int Width, int Height) Picture = (96, 64);

    [Serialized]
    internal UVTextureAnimator _film = null!;

    [Corner(x: 14.7f, z: 0.3f, yaw: 180)]
    public static void Matinee(SceneObject corner)
    {
        var center = new Vector3(0, 1.9f, 0.2f);
        corner.AddBox("FilmFrame", center, new(Size.X + 0.14f, Size.Y + 0.14f, 0.06f), 0x16181E);
        corner.AddSign("MATINEE", new(0, 2.95f, 0.16f), 0.2f, 0xFFD24A);
        var renderer = AddSheet(corner, center, Size);
        renderer.SceneObject.Add(
            new ResourceLoader_Material
            {
                m_MeshRenderer = renderer,
                m_ResourcesToLoad = [new() { m_AssetBundle = Film.Replace('/', '-') }],
            }
        );
        // Rows and Columns must agree with the layout that Draw paints. Sixteen pictures at 12 a
        // second make a round of about 1.3 seconds.
        var film = renderer.SceneObject.Add(
            new UVTextureAnimator
            {
                Rows = Rows,
                Columns = Columns,
                Fps = 12,
                IsInterpolateFrames = false,
            }
        );
        corner.Add(new FilmScreen { _film = film });

        var stills = new ResourceLoader_Texture();
        // The index becomes the end of the name: still 0 hangs at -1.9 and still 1 at 1.9, and
        // Awake has to add both.
        foreach (var (still, x) in ((float[])[-1.9f, 1.9f]).Index())
        {
            var (place, size) = (center + new Vector3(x, 0, 0), new Vector2(0.9f, 1.35f));
            corner.AddBox("PosterFrame", place, new(size.X + 0.1f, size.Y + 0.1f, 0.06f), 0x16181E);
            // Each poster needs a material of its own, because the loader is told to fill the
            // albedo of that material; a shared one could not show two pictures.
            var print = new Material("Still") { Roughness = 0.4f, EmissionColor = Color.White };
            AddSheet(corner, place, size).SharedMaterial = print;
            stills.AddResource(
                print,
                Material.AlbedoName,
                $"{Still}{still}".Replace('/', '-'),
                AssetBundlePriority.SceneTexture
            );
        }

        corner.Add(stills);
    }

    protected override void Awake()
    {
        var resources = Resources.Current;
        resources.Add(Film, new Material("Matinee", Shaders.Unlit) { Albedo = Draw() });
        resources.Add($"{Still}0", ArcadeBundles.Draw(1));
        resources.Add($"{Still}1", ArcadeBundles.Draw(2));
    }

    /// <summary>Late, so that no frame is without a picture.</summary>
    protected override void LateUpdate()
    {
        // Asked each frame, so it covers the first start as well as a film that has stopped.
        if (!_film.IsPlaying)
        {
            _film.Activate();
        }
    }

    private static MeshRenderer AddSheet(SceneObject corner, Vector3 frame, Vector2 size)
    {
        var sheet = corner.AddChild("Sheet");
        // The frame is 0.06 thick, so its face lies 0.03 in front of its centre. At 0.04 the sheet
        // is just clear of it and the two surfaces don't fight for the same depth.
        sheet.Transform.LocalPosition = frame - new Vector3(0, 0, 0.04f);
        return sheet.Add(new MeshRenderer { Mesh = Props.Sheet(size, edge: 0.01f), CastsShadows = false });
    }

    /// <summary>A flight towards the sun. The first row of pictures is the lowest.</summary>
    private static Texture Draw()
    {
        var (width, height) = Picture;
        var film = new Texture(Columns * width, Rows * height) { Repeats = false, HasMipmaps = false };
        for (var i = 0; i < film.Pixels.Length; i++)
        {
            var (x, y) = (i % film.Width, i / film.Width);
            // Both axes are divided by the width, which keeps round things round. Across, a
            // picture spans about -1.34 to 1.34; down, it runs from about 1.3 at its first pixel
            // row to -0.48 at its last, with zero at 72 percent of the height.
            var place = new Vector2((x % width + 0.5f) / width - 0.5f, (height * 0.72f - y % height) / width) * 2.7f;
            // Rows of pictures are counted from the far end: the first 64 pixel rows hold pictures
            // 12 to 15, the last 64 hold 0 to 3.
            var picture = (Rows - 1 - y / height) * Columns + x / width;
            // The cast comes before the division, as whole numbers would give 0 for all pictures.
            // The share runs from 0 to 15/16.
            film.Pixels[i] = ArcadeBundles.ColorAt(0, place, (float)picture / (Rows * Columns));
        }

        return film;
    }
}
