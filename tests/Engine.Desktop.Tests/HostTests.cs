/*
 * Runs the desktop host on a small window with two drawers, each of which paints a band along the
 * lower edge, so that the colours of a picture tell who has drawn, in what order and at what size.
 * The host makes the bands through BandOf, which also keeps them in _bands, where the tests break
 * them or read which frames they drew.
 */
using Engine.Rendering;
using Engine.Time;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Engine.Desktop.Tests;

public sealed class HostTests : IDisposable
{
    private static readonly Color32 Red = new(255, 0, 0, 255);
    private static readonly Color32 Green = new(0, 255, 0, 255);
    private static readonly Color32 Black = new(0, 0, 0, 255);

    private readonly TestApplication _game = new();
    private readonly List<Band> _bands = [];
    private readonly TestWindow _window;

    /// <summary>
    /// Red fills the lowest 20 of 30 rows and green then covers the lowest 10. Counted from the
    /// top, rows 0 to 9 stay black, 10 to 19 are red and 20 to 29 green; in the other order no
    /// green would be left.
    /// </summary>
    public HostTests() => _window = new TestWindow(_game, 40, 30, [BandOf(Red, rows: 20), BandOf(Green, rows: 10)]);

    public void Dispose()
    {
        _window.Dispose();
        _game.Dispose();
    }

    [Fact]
    public void Drawers_paint_in_their_order_at_the_size_of_the_window()
    {
        var picture = _window.TakePicture();
        new[] { picture[0, 5], picture[0, 15], picture[39, 29] }.ShouldBe([Black, Red, Green]);

        _window.Host.Resize(100, 50);
        _window.TakePicture()[99, 49].ShouldBe(Green);
        _game.Application.Device.ScreenSize.ShouldBe(new Vector2(100, 50));
        _game.Application.Device.GraphicsApi.ShouldStartWith("OpenGL ");
    }

    [Fact]
    public void After_a_lost_context_new_drawers_paint_the_same_picture()
    {
        var before = _window.TakePicture();

        _window.Host.Graphics!.IsLost = true;

        _window.TakePicture().Pixels.ShouldBe(before.Pixels);
        // The first two bands belonged to the lost context and are disposed; the last two were
        // made anew by the same factories.
        _bands.Select(band => band.IsDisposed).ShouldBe([true, true, false, false]);
        _game.Log.Count(line => line.Message.Contains("driver was reset")).ShouldBe(1);
    }

    [Fact]
    public void A_drawer_that_fails_is_reported_once_and_the_next_still_draws()
    {
        _bands[0].IsBroken = true;
        _window.Draw();

        _window.TakePicture()[0, 29].ShouldBe(Green);
        // The band stays broken for the picture as well, but only its first failure is reported.
        _game.TakeErrors().Count.ShouldBe(1);
    }

    [Fact]
    public void A_run_takes_its_pictures_in_fixed_steps_and_draws_little_else()
    {
        using var folder = new TemporaryFolder();
        // The later picture is named first, so the run has to go by the moments and not by the
        // order of the options.
        var plan = new CommandLine([
            "--picture",
            folder["late/b.png"],
            "--at",
            "2",
            "--picture",
            folder["a.png"],
            "--at",
            "1",
        ]).Plan(0);

        _window.Host.Run(plan with { KeepsToRealTime = false }).ShouldBe(0);

        // Two seconds in steps of a sixtieth.
        _game.Application.Clock.FrameCount.ShouldBe(120);
        // The game runs through all 120 frames, but only the frame of each picture and the one
        // before it are drawn.
        _bands[0].FramesDrawn.ShouldBe([59, 60, 119, 120]);
        using var saved = SKBitmap.Decode(folder["late/b.png"]);
        (saved.Width, saved.GetPixel(0, 15)).ShouldBe((40, SKColors.Red));
    }

    /// <summary>
    /// The game's own exit code is kept, but a 0 becomes 1, since a missing picture must not pass
    /// for success.
    /// </summary>
    [Theory]
    [InlineData(7, 7)]
    [InlineData(0, 1)]
    public void A_run_that_quits_before_its_picture_fails(int quitCode, int exitCode)
    {
        _game.Application.Loop.On(FramePhase.Update, () => _game.Application.Quit(quitCode));

        _window.Host.Run(new RunPlan { Pictures = [new("never.png", 5)] }).ShouldBe(exitCode);

        _game.TakeErrors().ShouldHaveSingleItem().ShouldContain("never.png was not taken");
    }

    [Fact]
    public void Frames_come_no_faster_than_the_game_wants()
    {
        _game.Application.Device.TargetFrameRate = 20;

        _window.Host.Run(new RunPlan { Seconds = 0.25 });

        // A twentieth of a second for each frame allows 5 in a quarter; a slow machine may manage
        // fewer.
        _game.Application.Clock.FrameCount.ShouldBeInRange(1, 5);
    }

    private DrawerFactory BandOf(Color32 color, uint rows) =>
        (application, context) =>
        {
            _bands.Add(new Band(application, context, color, rows));
            return _bands[^1];
        };

    private sealed class Band(Application application, GraphicsContext context, Color32 color, uint rows) : IFrameDrawer
    {
        public List<int> FramesDrawn { get; } = [];
        public bool IsBroken { get; set; }
        public bool IsDisposed { get; private set; }

        public void Draw()
        {
            // Throws when broken, before the frame is noted or anything painted.
            IsBroken.ShouldBeFalse();
            FramesDrawn.Add(application.Clock.FrameCount);
            // Clear would fill the whole window; the scissor keeps it to the band, whose rows
            // OpenGL counts from the bottom.
            context.Gl.Enable(EnableCap.ScissorTest);
            context.Gl.Scissor(0, 0, (uint)context.Width, rows);
            // OpenGL clamps these to 1, so 255 gives the full colour, but any value between 0 and
            // 255 would too. The alpha is 0, while the pictures are expected to be opaque.
            context.Gl.ClearColor(color.R, color.G, color.B, 0);
            context.Gl.Clear(ClearBufferMask.ColorBufferBit);
        }

        public void Dispose() => IsDisposed = true;
    }
}
