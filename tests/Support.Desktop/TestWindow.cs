using Engine.Desktop;
using Engine.Desktop.Painting;
using Engine.Time;

namespace Support;

/// <summary>
/// An offscreen window for a test's application; dispose it before that. Frames that the test application steps are
/// not drawn, so they stay quick. A process has one window at a time: tests take turns.
/// </summary>
public sealed class TestWindow : IDisposable
{
    private static readonly SemaphoreSlim Turn = new(1);

    /// <param name="game">Whose scenes and canvases are drawn.</param>
    /// <param name="width">Pixels.</param>
    /// <param name="height">Pixels.</param>
    /// <param name="drawers">In place of the standard ones.</param>
    public TestWindow(TestApplication game, int width = 320, int height = 180, DrawerFactory[]? drawers = null)
        : this(
            game,
            () =>
                new HostOptions
                {
                    IsOffscreen = true,
                    Size = (width, height),
                    Drawers = drawers ?? Drawers.Standard,
                }
        ) { }

    /// <param name="game">Whose scenes and canvases are drawn.</param>
    /// <param name="prepare">Called when it is this test's turn, so it may change SDL's hints.</param>
    public TestWindow(TestApplication game, Func<HostOptions> prepare)
    {
        Turn.Wait();
        try
        {
            Host = new DesktopHost(game.Application, prepare());
        }
        catch
        {
            Turn.Release();
            throw;
        }
    }

    public DesktopHost Host { get; }

    /// <summary>How much of the canvases the last drawn frame had to paint.</summary>
    public long PaintedPixels => Host.Drawer<CanvasDrawer>().PaintedPixels;

    /// <summary>Steps one frame, with the devices' events, and draws it.</summary>
    public void Draw() => Host.Step(TickLoop.Seconds);

    /// <summary>Draws one frame and hands it over.</summary>
    public Picture TakePicture()
    {
        Draw();
        return Host.TakePicture();
    }

    public void Dispose()
    {
        Host.Dispose();
        Turn.Release();
    }
}
