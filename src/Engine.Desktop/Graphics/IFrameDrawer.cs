namespace Engine.Desktop;

public delegate IFrameDrawer DrawerFactory(Application application, GraphicsContext context);

/// <summary>
/// Draws its part of each frame. It lives as long as one <see cref="GraphicsContext"/>: after a lost context it is
/// disposed and another is made, so it keeps all that it has put on the graphics card to itself.
/// </summary>
public interface IFrameDrawer : IDisposable
{
    /// <summary>Draws into <see cref="GraphicsContext.Framebuffer"/>, which is bound. No other state is promised.</summary>
    void Draw();

    /// <summary>In place of <see cref="Draw"/> for a frame that nobody will see; render textures are still due.</summary>
    void DrawUnseen() { }
}
