using System.Runtime.CompilerServices;
using Engine.Mathematics;

namespace Engine.Rendering;

/// <summary>Everything of an application that can be seen or that sees. Whoever draws finds it here.</summary>
public sealed class RenderWorld
{
    private readonly ConditionalWeakTable<RenderTexture, Camera> _drawnBy = [];
    private StudioSurroundings? _studio;
    private bool _areStillsAside;

    public Roster<Renderer> Renderers { get; } = new();
    public Roster<Light> Lights { get; } = new();
    public Roster<Camera> Cameras { get; } = new();
    public Roster<VirtualCamera> VirtualCameras { get; } = new();
    public Roster<Outline> Outlines { get; } = new();
    public Roster<Projector> Projectors { get; } = new();
    public Roster<OcclusionPortal> OcclusionPortals { get; } = new();
    public Roster<Still> Stills { get; } = new();
    public RenderQuality Quality { get; } = new();
    public RenderStatistics Statistics { get; } = new();

    /// <summary>
    /// While something opaque covers the whole screen, its cameras do not draw. Of a level that has arrived they bring onto
    /// the graphics card what they are going to show, a little in each frame.
    /// </summary>
    public bool IsScreenCovered { get; set; }

    /// <summary>Whether they are not done with that, and there is no <see cref="Still"/> to show meanwhile.</summary>
    public bool IsPictureDue { get; internal set; }

    /// <summary>In pixels; kept up to date by whoever draws.</summary>
    public Vector2 ScreenSize { get; set; } = new(1920, 1080);

    /// <summary>The level that lights everything outside a <see cref="LightRig"/>: the one enabled last.</summary>
    public LevelLighting? Level => Levels.Count > 0 ? Levels[^1] : null;

    /// <summary>The best first; whoever draws takes out those that the driver refuses.</summary>
    internal List<TextureFormat> DrawableFormats { get; } =
    [TextureFormat.RgbaHalf, TextureFormat.Rgb111110Float, TextureFormat.Rgba8];

    internal List<LevelLighting> Levels { get; } = [];

    /// <summary>What stands in for the cameras of the screen now.</summary>
    internal Still? Still => !_areStillsAside && Stills.All is [.., var last] ? last : null;

    /// <summary>Cameras that are to draw once, although they are disabled.</summary>
    internal List<Camera> RequestedCameras { get; } = [];

    /// <summary>Changes when a rig comes or goes.</summary>
    internal int RigVersion { get; set; } = 1;

    /// <summary>For looks only, so that sparks never change the dice of the simulation.</summary>
    public SeededRandom Random { get; } = new(1);

    internal StudioSurroundings Studio => _studio ??= new StudioSurroundings();

    /// <summary>The format itself if it can be drawn into, else the best that can, else none.</summary>
    public TextureFormat CompatibleFormat(TextureFormat wanted) =>
        DrawableFormats.Contains(wanted) ? wanted : DrawableFormats.FirstOrDefault();

    /// <summary>For whoever puts something before the cameras that the stills do not show, as long as it is there.</summary>
    public void SetStillsAside(bool areAside)
    {
        if (_areStillsAside && !areAside)
        {
            foreach (var still in Stills.All)
            {
                still.Return();
            }
        }

        _areStillsAside = areAside;
    }

    internal void NoteDrawn(RenderTexture texture, Camera camera)
    {
        texture.MarkDrawn();
        _drawnBy.AddOrUpdate(texture, camera);
    }

    /// <summary>After the graphics card has lost them. A camera that still has its texture draws it once more.</summary>
    internal void ForgetDrawnTextures()
    {
        foreach (var (texture, camera) in _drawnBy.Where(drawn => drawn.Key.IsCreated))
        {
            texture.Release();
            if (camera.Target == texture)
            {
                RequestedCameras.Add(camera);
            }
        }
    }
}

public static class RenderWorldAccess
{
    extension(Application application)
    {
        public RenderWorld Rendering => application.Facility<RenderWorld>();
    }
}
