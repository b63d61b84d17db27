/*
 * Checks how the canvas is combined with what lies beneath it and with textures that change from
 * frame to frame. Each test draws into a window of 480 by 270 pixels, where four canvas units make
 * one pixel, and reads single pixels of the picture. One TestApplication serves the window and
 * canvas of a test and is disposed after it.
 */
using Engine.Desktop.Painting;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Ui;
using Silk.NET.OpenGL;

namespace Engine.Desktop.Tests.Painting;

public sealed class CompositingTests : IDisposable
{
    private static readonly Color32 Red = new(255, 0, 0);

    private readonly TestApplication _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Glass_blurs_the_scene_and_a_backdrop_blurs_the_canvas_too()
    {
        using var window = new TestWindow(
            _game,
            480,
            270,
            [(_, context) => new HalfWhiteScene(context), (app, context) => new CanvasDrawer(app, context)]
        );
        var screen = new TestCanvas(_game);
        // The glass covers the upper half of the picture. The scene turns from white to black at x
        // = 240, so there a blur gives a middle grey under the glass, while row 200 below it stays
        // sharp and black.
        var glass = screen
            .Box("Glass", 0, 0, 1920, 540)
            .Add(
                new Image
                {
                    Sprite = new Shape { Fill = Color.Clear, Frost = Frost.Scene },
                }
            );
        // Units 1400 to 1600 become pixels 350 to 400, so x = 350 is the badge's left edge: pure
        // red when sharp, about half red once blurred.
        screen.Box("Badge", 1400, 100, 200, 200).Add(new Image { Color = new Color(1, 0, 0) });

        var picture = window.TakePicture();
        picture[240, 60].G.ShouldBeInRange((byte)80, (byte)170);
        picture[240, 200].G.ShouldBe((byte)0);
        picture[350, 50].ShouldBe(Red);

        // Moves the glass above the badge, as a backdrop can only blur what is painted before it.
        glass.SceneObject.SiblingIndex = 1;
        glass.Sprite = new Shape { Fill = Color.Clear, Frost = Frost.Everything };
        window.TakePicture()[350, 50].R.ShouldBeInRange((byte)80, (byte)170);
    }

    [Fact]
    public void A_render_texture_is_shown_live_between_its_neighbours_without_repainting()
    {
        using var window = new TestWindow(_game, 480, 270);
        var screen = new TestCanvas(_game);
        var target = new RenderTexture(64, 64);
        var camera = _game
            .Create("Camera")
            .Add(
                new Camera
                {
                    Target = target,
                    Clear = CameraClear.Color,
                    Background = Color.Clear,
                }
            );
        screen.Root.Add(new Image { Color = new Color(1, 0, 0) });
        var frame = screen
            .Box("Frame", 0, 0, 800, 800)
            .Add(new Image { Sprite = new Shape { Corners = Corners.Round } })
            .SceneObject;
        frame.Add(new Mask { ShowsGraphic = false });
        frame.AddRect("Preview").Add(new RawImage { Texture = target });
        screen.Box("Caption", 300, 300, 200, 200).Add<Image>();
        window.TakePicture()[100, 20].ShouldBe(Red);

        // Only the camera's background changes, not the canvas. The blue must therefore arrive
        // through the texture, with no pixel of the canvas painted again.
        camera.Background = new Color(0, 0, 1);
        var picture = window.TakePicture();

        picture[100, 20].B.ShouldBeGreaterThan((byte)240);
        (picture[5, 5], picture[100, 100]).ShouldBe((Red, Color32.White));
        window.Host.Drawer<CanvasDrawer>().PaintedPixels.ShouldBe(0);
    }

    private sealed class HalfWhiteScene(GraphicsContext context) : IFrameDrawer
    {
        public void Draw()
        {
            // Clearing obeys the scissor rectangle, so only the left half turns white.
            context.Gl.Enable(GLEnum.ScissorTest);
            context.Gl.Scissor(0, 0, (uint)context.Width / 2, (uint)context.Height);
            context.Gl.ClearColor(1, 1, 1, 1);
            context.Gl.Clear(ClearBufferMask.ColorBufferBit);
        }

        public void Dispose() { }
    }
}
