/*
 * Runs the post-processing effect on a 100 by 60 picture with a recorder in place of the graphics
 * card. The recorder lends the temporary textures, notes each blit with its sizes and keeps the
 * material's inputs, so the tests can check the order of passes, the values handed to the shader
 * and that every texture comes back.
 */
using Engine.Mathematics;
using Engine.Rendering;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Game.Tests.Presentation;

public sealed class PostProcessTests : IDisposable
{
    private readonly TestApplication _game = new();
    private readonly Recorder _card = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_small_picture_goes_down_the_pyramid_and_up_again_with_no_level_of_no_size()
    {
        Render(new PostProcess());

        // The first level is a quarter of the picture, and each further one is halved and rounded
        // down: 25x15, 12x7, 6x3, 3x1. The next height would be 0 and is held at 1. On the way up,
        // the texture after the plus sign is the stored level of the same size as the target.
        _card.Blits.ShouldBe([
            "1: 100x60 > 25x15",
            "2: 25x15 > 25x15",
            "2: 25x15 > 12x7",
            "2: 12x7 > 6x3",
            "2: 6x3 > 3x1",
            "2: 3x1 > 1x1",
            "3: 1x1 > 3x1 + 3x1",
            "3: 3x1 > 6x3 + 6x3",
            "3: 6x3 > 12x7 + 12x7",
            "3: 12x7 > 25x15 + 25x15",
            "0: 100x60 > 100x60",
        ]);
        _card.Lent.ShouldBeEmpty();
    }

    [Fact]
    public void A_copied_look_reaches_the_shader()
    {
        var look = new PostProcess();
        look.SetValuesFromTemplate(
            new PostProcess
            {
                exposure = 1,
                tintColor = new Color(1, 0.5f, 1),
                highlightsB = 3,
                shadowsR = 2,
                midtonesG = 2,
                midtonesM = 2,
                vignetteAmount = 0.2f,
                vignetteSoftness = 0.3f,
                bloomBlend = 250,
            }
        );

        Render(look);

        // Exposure 1 doubles the tint (1, 0.5, 1), and blue is tripled by its highlights: 2, 1 and
        // 6.
        _card.Inputs.GetVector("_Gain").ShouldBe(new Vector4(2, 1, 6, 0));
        _card.Inputs.GetVector("_Lift").ShouldBe(new Vector4(1, 0.5f, 0.5f, 0));
        // Each is one over the channel's midtone times the master's: 1 / 2, and for green 1 / (2 *
        // 2).
        _card.Inputs.GetVector("_Gamma").ShouldBe(new Vector4(0.5f, 0.25f, 0.5f, 0));
        _card.Inputs.GetVector("_BloomAmount").ShouldBe(Vector4.One);
        _card.Inputs.GetFloat("_VignetteMax").ShouldBe(0.4f, 1e-6);
        _card.Inputs.GetFloat("_VignetteMin").ShouldBe(0.1f, 1e-6);
    }

    [Fact]
    public void A_card_without_the_small_float_format_gets_another_and_a_failed_blit_loses_no_texture()
    {
        _game.Application.Rendering.DrawableFormats.Remove(TextureFormat.Rgb111110Float);
        // Pass 3 begins once the way down is complete, so the failure comes while the whole
        // pyramid is on loan.
        _card.FailingPass = 3;
        var look = new PostProcess();

        Should.Throw<InvalidOperationException>(() => Render(look));

        look.GetRtDescriptor(8, 8).Format.ShouldBe(TextureFormat.RgbaHalf);
        _game.Log.ShouldHaveSingleItem().Message.ShouldEndWith("Using RgbaHalf as fallback");
        _card.Lent.ShouldBeEmpty();
    }

    private void Render(PostProcess look) =>
        ((IImageEffect)_game.Create().Add(look)).RenderImage(
            _card,
            new RenderTexture(100, 60),
            new RenderTexture(100, 60)
        );

    private sealed class Recorder : IBlitter
    {
        public List<string> Blits { get; } = [];
        public List<RenderTexture> Lent { get; } = [];
        public PropertyBlock Inputs { get; private set; } = new();
        public int? FailingPass { get; set; }

        public RenderTexture GetTemporary(TextureDescription description)
        {
            Lent.Add(new RenderTexture(description.Width, description.Height));
            return Lent[^1];
        }

        /// <summary>
        /// Fails for a texture that was never lent or has already been returned, so a double
        /// release is caught as well.
        /// </summary>
        public void ReleaseTemporary(RenderTexture texture) => Lent.Remove(texture).ShouldBeTrue();

        public void Blit(RenderTexture source, RenderTexture destination, Material material, int pass)
        {
            // A failing pass throws before it is noted. After a full render, Inputs holds those of
            // the last blit, which the test of the copied look reads.
            Inputs = pass == FailingPass ? throw new InvalidOperationException() : material.Properties;
            Blits.Add(
                $"{pass}: {Size(source)} > {Size(destination)}{(pass == 3 ? $" + {Size(Inputs.GetTexture("_DownTex")!)}" : "")}"
            );
        }

        private static string Size(Texture texture) => $"{texture.Width}x{texture.Height}";
    }
}
