/*
 * Checks that LayeredPainting, which keeps its layers between updates, ends up with the same
 * pixels as painting from nothing, and that it paints no more than it must. Paint steps the game
 * and then hands the canvas's draw list to a painting, which returns the number of pixels painted.
 * The tests share one kept painting and one canvas; the comparison also makes a fresh painting in
 * each round and compares the two layer by layer through Shown and Differences.
 */
using Engine.Desktop.Painting;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;

namespace Engine.Desktop.Tests.Painting;

public sealed class RepaintTests : IDisposable
{
    private const int Width = 640;
    private const int Height = 360;

    /// <summary>
    /// Uneven corners, a translucent gradient, a border and an offset shadow make mistakes at the
    /// rim of a repaint visible, since the shadow reaches beyond the card's own rectangle.
    /// </summary>
    private static readonly Shape Plate = new()
    {
        Corners = new Corners(20, -40, 0, 60),
        Fill = Brush.Vertical(new Color(1, 0, 0, 0.7f), new Color(0, 1, 0)),
        BorderWidth = 6,
        Shadow = new Shadow(new Color(0, 0, 1), 30, new Vector2(10, -20)),
    };

    private readonly TestApplication _game = new();
    private readonly LayeredPainting _painting = new();
    private readonly TestCanvas _screen;

    /// <summary>
    /// The screen size is set before the canvas is created and matches the size that Paint passes
    /// on.
    /// </summary>
    public RepaintTests()
    {
        _game.Application.Device.ScreenSize = new Vector2(Width, Height);
        _screen = new TestCanvas(_game);
    }

    public void Dispose()
    {
        _painting.Dispose();
        _game.Dispose();
    }

    [Fact]
    public void After_any_change_the_repainted_layers_look_like_freshly_painted_ones()
    {
        // The fixed seed repeats the same sequence of changes, so a round named in a failure can
        // be reached again.
        var random = new Random(7);
        var cards = Enumerable.Range(0, 6).Select(i => AddCard(300 + 170 * i, 200 + 60 * i)).ToList();
        Action<SceneObject>[] changes =
        [
            card => card.RectTransform.AnchoredPosition += new Vector2(random.Next(-90, 90), random.Next(-90, 90)),
            card => card.RectTransform.Size = new Vector2(random.Next(150, 600), random.Next(150, 400)),
            card => card.Transform.LocalRotation = Quaternion.Euler(0, 0, random.Next(2) * 20),
            card => card.SiblingIndex = random.Next(6),
            card => card.IsActive = !card.IsActive,
            card => card.Require<CanvasGroup>().Alpha = random.Next(3) / 2f,
            card => card.Require<Mask>().Enabled ^= true,
            card => card.Require<Mask>().IsInverted ^= true,
            card => card.Require<Image>().FillAmount = random.NextSingle(),
            card => card.GetInChildren<Text>()!.Value = new string('W', random.Next(30)),
            card => card.GetInChildren<RawImage>()!.Enabled ^= true,
        ];

        for (var round = 0; round < 80; round++)
        {
            // The changes take turns while the card is random: 80 rounds over 11 changes give
            // seven turns each and an eighth for the first three.
            changes[round % changes.Length](cards[random.Next(cards.Count)]);
            Paint(_painting);
            using var fresh = new LayeredPainting();
            Paint(fresh);

            // A level that the fresh painting lacks comes back as null and counts as blank, so a
            // surplus kept layer passes only if it shows next to nothing.
            foreach (var (level, layer) in _painting.Layers.Index())
            {
                Differences(layer, fresh.Layers.ElementAtOrDefault(level))
                    .ShouldBeLessThan(12, $"round {round}, layer {level}");
            }
        }
    }

    [Fact]
    public void A_running_number_repaints_only_itself_and_allocates_nothing()
    {
        // A card across the whole canvas lies under the number, so repainting more than the
        // number's surroundings would exceed the limit of 2304 pixels, a hundredth of 640 by 360.
        AddCard(0, 0).RectTransform.Fill();
        var (number, count, painted) = (_screen.Box("Ammo", 900, 500, 200, 60).Add<Text>(), 0, 0L);

        Allocations
            .Of(() =>
            {
                // Slides a window of three digits, "012", "123" up to "678", so that successive
                // calls differ and force a repaint, while the span spares a new string.
                number.SetCharacters("0123456789".AsSpan(count++ % 7, 3));
                painted = Paint(_painting);
            })
            .ShouldBe(0);

        painted.ShouldBeInRange(1, Width * Height / 100);
        Paint(_painting).ShouldBe(0);
    }

    [Fact]
    public void A_row_of_previews_with_captions_needs_two_layers()
    {
        for (var i = 0; i < 6; i++)
        {
            var card = _screen.Box("Card", 310 * i, 0, 300, 300).Add<Image>().SceneObject;
            card.AddRect("Preview").Add(new RawImage { Texture = new RenderTexture() });
            card.AddRect("Caption").Add(new Text { Value = "Rifle", Alignment = Anchor.Center });
        }

        Paint(_painting);

        // The first layer holds the six card images with the six previews inserted above it; the
        // captions must cover the previews and so need a second layer. The cards stand 310 apart
        // and are 300 wide, so they do not overlap and can share both.
        _painting.Layers.Select(layer => (layer.Items.Count, layer.InsertsAbove.Count)).ShouldBe([(6, 6), (6, 0)]);
    }

    [Fact]
    public void A_broken_icon_is_reported_once_and_the_rest_is_painted()
    {
        // The first path cannot be parsed; the second is a full square, so an opaque centre proves
        // that painting went on after the error.
        _screen.Root.Add(
            new Image { Sprite = new VectorSprite { Paths = [new("M 1 nonsense"), new("M0 0h24v24H0z")] } }
        );

        Paint(_painting);

        _painting.Layers[0].Pixels!.GetPixel(Width / 2, Height / 2).Alpha.ShouldBe(byte.MaxValue);
        _game.TakeErrors().ShouldHaveSingleItem().ShouldContain("nonsense");
    }

    /// <summary>Pixels that differ visibly; smoothed edges may come out a little otherwise at the rim of a repaint.</summary>
    private static int Differences(Layer kept, Layer? fresh)
    {
        var (left, right) = (Shown(kept), Shown(fresh));
        var count = 0;
        for (var i = 0; i < left.Length; i++)
        {
            // Counts colour channels rather than pixels; the division by four below turns them
            // into whole pixels, so 47 differing channels give 11 and pass, while 48 give 12 and
            // fail.
            count += Math.Abs(left[i] - right[i]) > 60 ? 1 : 0;
        }

        return count / 4;
    }

    /// <summary>
    /// Copies only the covered areas into an empty picture, so stale pixels outside them do not
    /// count. A null layer gives all zeros.
    /// </summary>
    private static byte[] Shown(Layer? layer)
    {
        var bytes = new byte[Width * Height * 4];
        foreach (var area in layer?.Covered ?? [])
        {
            for (var y = area.Top; y < area.Bottom; y++)
            {
                // The same offset serves source and copy, which requires rows of exactly Width
                // pixels of four bytes: y = 2 and Left = 10 give 4 * (2 * 640 + 10) = 5160.
                var start = 4 * (y * Width + area.Left);
                layer!.Pixels!.GetPixelSpan().Slice(start, 4 * area.Width).CopyTo(bytes.AsSpan(start));
            }
        }

        return bytes;
    }

    private SceneObject AddCard(float x, float y)
    {
        var card = _screen.Box("Card", x, y, 400, 260).Add(new Image { Sprite = Plate }).SceneObject;
        card.Add<CanvasGroup>();
        // The mask and the preview start disabled, so that the random changes can switch them on
        // as well as off.
        card.Add(new Mask { Enabled = false });
        card.AddRect("Preview").Add(new RawImage { Texture = new RenderTexture(), Enabled = false });
        card.AddRect("Label")
            .Add(
                new Text
                {
                    Value = "Vault door, jammed",
                    FontSize = 70,
                    Wraps = false,
                }
            );
        return card;
    }

    private long Paint(LayeredPainting painting)
    {
        // The step comes first so that changes to the scene have reached the draw list when the
        // painting reads it.
        _game.Step();
        return painting.Update(_screen.Ui.DrawList, Width, Height);
    }
}
