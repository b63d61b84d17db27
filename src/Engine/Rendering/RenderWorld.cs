namespace Engine.Rendering;

/// <summary>Everything of an application that can be seen or that sees. Whoever draws finds it here.</summary>
public sealed class RenderWorld
{
    public Roster<Renderer> Renderers { get; } = new();
    public Roster<Light> Lights { get; } = new();
    public Roster<Camera> Cameras { get; } = new();

    /// <summary>In pixels; kept up to date by whoever draws.</summary>
    public Vector2 ScreenSize { get; set; } = new(1920, 1080);
}

public static class RenderWorldAccess
{
    extension(Application application)
    {
        public RenderWorld Rendering => application.Facility<RenderWorld>();
    }
}
