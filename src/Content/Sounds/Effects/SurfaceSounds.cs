/*
 * Makes one sound bank for each surface in a table, and one more for flesh, all from the same five
 * recipes. A table row supplies a loudness, an echo and two functions, one for a tread and one for
 * a bullet's hit. The bank's recipes call the tread through the shared step and landing builders,
 * and the hit directly. To add a surface, add a row; the bank follows from it.
 */
using Content.Baking;
using Content.Levels;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Sounds;

/// <summary>What is heard when a surface is walked on or shot at. Steps are played at their character's noise level.</summary>
[Package("SurfaceSounds")]
internal static class SurfaceSounds
{
    /// <summary>
    /// This must stay above the properties that read it, since static initialisers run from top to
    /// bottom and the banks would otherwise be built from null. A surface without a row gets no
    /// bank, and looking it up by index throws.
    /// </summary>
    private static readonly Dictionary<Surface, Ground> Grounds = new()
    {
        [Surface.Concrete] = new(0, 0.1f, ConcreteStep, take => StoneHit(take, 1500)),
        [Surface.Marble] = new(0, 0.3f, MarbleStep, MarbleHit),
        [Surface.Wood] = new(0, 0.12f, WoodStep, WoodHit),
        [Surface.Carpet] = new(-5, 0.03f, CarpetStep, take => SoftHit(take, 900)),
        [Surface.Metal] = new(1, 0.2f, MetalStep, MetalHit),
        [Surface.Glass] = new(-1, 0.15f, GlassStep, GlassHit),
    };

    /// <summary>
    /// The bank's name comes from the enum member, as in ConcreteSounds, so renaming a surface
    /// renames its bank.
    /// </summary>
    public static IReadOnlyDictionary<Surface, Entry<SoundBankAsset>> Of { get; } =
        Grounds.ToDictionary(each => each.Key, each => Bank($"{each.Key}Sounds", each.Value));

    /// <summary>
    /// Steps on flesh are those on carpet, with the same loudness and echo; only the hit differs.
    /// </summary>
    public static Entry<SoundBankAsset> FleshSounds { get; } =
        Bank(nameof(FleshSounds), new Ground(-5, 0.03f, CarpetStep, FleshHit));

    /// <summary>
    /// From crouching to landing the sole follows the heel sooner, from 0.12 s down to 0.02 s, and
    /// the force grows from 0.15 to 1. The ground's loudness shifts the steps and the landing but
    /// not the impact: walking on carpet is at -33, while a bullet is at -32 everywhere.
    /// </summary>
    private static Entry<SoundBankAsset> Bank(string name, Ground ground) =>
        SoundFamily.Effects.Bank(
            name,
            Emitters.Near,
            Recipe.Capped(
                -13,
                new("Crouch", -29 + ground.Louder, take => Step(take, ground, roll: 0.12f, force: 0.15f), Takes: 4),
                new("Walk", -28 + ground.Louder, take => Step(take, ground, roll: 0.075f, force: 0.5f), Takes: 6),
                new("Run", -29 + ground.Louder, take => Step(take, ground, roll: 0.035f, force: 0.85f), Takes: 6),
                new("Land", -28 + ground.Louder, take => Landing(take, ground), Takes: 2),
                new("BulletImpact", -32, take => Room.Small.Behind(ground.Hit(take), 0.3f), Takes: 4)
                {
                    // A hit is heard up to 60 away, where the steps of the same bank end at 25.
                    Emitter = Emitters.Middle,
                }
            )
        );

    /// <summary>The heel, and the sole after <paramref name="roll"/> seconds.</summary>
    private static Wave Step(Take take, Ground ground, float roll, float force)
    {
        // The tread is made twice, so heel and sole are not copies; the second is weaker and has
        // its lows cut. Force adds both weight and brightness: crouching gives a thump of 0.09 and
        // a cutoff of 3150 Hz, running 0.23 and 9450 Hz.
        var step = Wave.Silence()
            .Layer(ground.Tread(take), 1)
            .Layer(Wave.Thump(0.09f, take.Near(130), 62), 0.06f + 0.2f * force)
            .Layer(ground.Tread(take).HighPass(250), take.Between(0.3f, 0.55f), take.Near(roll, 0.18f))
            .Layer(take.Rustle(0.2f), 0.05f, 0.02f)
            .LowPass(1800 + 9000 * force);
        // Echo sets both the length and the share of the reverberation: 0.9 s for marble, 0.36 s
        // for carpet. The with expression makes a copy, so the shared lobby stays as it is.
        return (Room.Lobby with { Seconds = 0.3f + 2 * ground.Echo, Size = 0.5f }).Behind(step, ground.Echo);
    }

    /// <summary>
    /// The extra thump, rustle and scatter are laid over the finished step, so they get neither its
    /// low-pass nor its room.
    /// </summary>
    private static Wave Landing(Take take, Ground ground) =>
        Step(take, ground, roll: 0.02f, force: 1)
            .Layer(Wave.Thump(0.22f, 120, 48), 0.8f)
            .Layer(take.Rustle(0.3f), 0.2f, 0.03f)
            .Layer(take.Scatter(3, 0.12f, 1900, 0.04f), 0.12f, 0.05f);

    /// <summary>The streets are wet.</summary>
    private static Wave ConcreteStep(Take take) =>
        take.Burst(0.06f)
            .BandPass(take.Near(650, 0.2f), 0.8f)
            .Normalised()
            .Layer(take.Crackle(0.13f, 2500).Struck(0.003f).BandPass(take.Near(3400, 0.2f), 0.7f), 0.55f)
            .Layer(take.Burst(0.15f, attack: 0.012f).BandPass(2400, 0.9f), 0.14f);

    private static Wave MarbleStep(Take take) =>
        take.Burst(0.03f)
            .BandPass(take.Near(2100, 0.15f), 1.3f)
            .Normalised()
            .Layer(take.Knock(take.Near(560), 0.045f), 0.9f);

    private static Wave WoodStep(Take take) =>
        take.Knock(take.Near(165, 0.14f), 0.16f)
            .Normalised()
            .Layer(take.Burst(0.03f).BandPass(take.Near(1300), 1.2f), 0.55f);

    /// <summary>
    /// The slow attacks and the low cutoff take away the click that the hard floors have.
    /// </summary>
    private static Wave CarpetStep(Take take) =>
        take.Burst(0.11f, attack: 0.005f)
            .LowPass(take.Near(380, 0.2f))
            .Normalised()
            .Layer(take.Burst(0.14f, attack: 0.015f).BandPass(1700, 0.6f), 0.12f);

    private static Wave MetalStep(Take take) =>
        take.Clang(take.Near(270, 0.12f), 0.3f).Layer(take.Clack(take.Near(1100), 0.09f), 0.9f);

    /// <summary>
    /// A step calls its tread twice, so the splinters are heard under the heel and again under the
    /// sole.
    /// </summary>
    private static Wave GlassStep(Take take) => MarbleStep(take).Layer(take.Scatter(5, 0.06f, 3000, 0.05f), 0.6f);

    /// <summary>
    /// The common start of the hits. It is normalised so that the gains of the layers after it are
    /// measured against a known peak.
    /// </summary>
    private static Wave Snap(Take take) => take.Burst(0.02f, attack: 0.0001f).HighPass(1800).Normalised();

    /// <summary>
    /// The debris sits an octave above the hit, at 3000 Hz for concrete, and joins after the drive
    /// so that the distortion does not smear it into the blow.
    /// </summary>
    private static Wave StoneHit(Take take, float hertz) =>
        Snap(take)
            .Layer(take.Burst(0.11f).BandPass(take.Near(hertz, 0.2f), 0.7f), 1)
            .Layer(Wave.Thump(0.07f, 320, 120), 0.5f)
            .Driven(2)
            .Layer(take.Crackle(0.6f, 260).Struck().BandPass(2 * hertz, 0.8f), 0.25f, 0.04f);

    private static Wave MarbleHit(Take take) =>
        StoneHit(take, 2600).Layer(take.Clang(take.Near(3400, 0.1f), 0.45f), 0.7f);

    /// <summary>
    /// Unlike stone, the splinters go through the drive together with the blow and fuse with it.
    /// </summary>
    private static Wave WoodHit(Take take) =>
        Snap(take)
            .Layer(take.Knock(take.Near(290, 0.2f), 0.15f), 1.4f)
            .Layer(take.Crackle(0.2f, 900).Struck().BandPass(2000, 1.2f), 0.6f, 0.008f)
            .Driven(2);

    /// <summary>
    /// The snap is cut to a quarter, which leaves the dull burst and the thump in front.
    /// </summary>
    private static Wave SoftHit(Take take, float hertz) =>
        Snap(take)
            .Gain(0.25f)
            .Layer(take.Burst(0.12f).LowPass(take.Near(hertz, 0.2f)), 1)
            .Layer(Wave.Thump(0.12f, take.Near(210), 75), 0.8f)
            .Driven(1.8f);

    /// <summary>A wet slap over a thud, so that it is not taken for a hit on a carpet.</summary>
    private static Wave FleshHit(Take take) =>
        Snap(take)
            .Gain(0.15f)
            .Layer(take.Burst(0.09f, attack: 0.002f).BandPass(Wave.Glide(2100, 1000, 0.05f), 2.5f), 1)
            .Layer(take.Crackle(0.09f, 1600).Struck(0.004f).BandPass(1500, 1.2f), 0.5f, 0.012f)
            .Layer(Wave.Thump(0.16f, take.Near(230), 90), 0.9f)
            .Driven(1.8f);

    /// <summary>One bullet in four glances off.</summary>
    private static Wave MetalHit(Take take)
    {
        // The clang is driven along with the snap, but the whistle below is added afterwards and
        // stays thin.
        var hit = Snap(take).Layer(take.Clang(take.Near(820, 0.3f), 0.4f), 0.9f).Driven(1.8f);
        // Only take 0 glances off, so the ratio depends on the four takes of the impact recipe.
        // The very narrow band turns noise into a whistle that falls from 4600 to 1700 Hz.
        return take.Number > 0
            ? hit
            : hit.Layer(take.Burst(0.6f, 0.02f).BandPass(Wave.Glide(4600, 1700, 0.5f), 30), 0.4f, 0.02f);
    }

    /// <summary>
    /// The shards start 0.03 s late, so the blow itself is heard first.
    /// </summary>
    private static Wave GlassHit(Take take) =>
        Snap(take)
            .Layer(take.Clang(take.Near(1900, 0.2f), 0.2f), 0.7f)
            .Layer(take.Scatter(14, 0.45f, 3600, 0.1f), 0.4f, 0.03f);

    /// <summary>How many decibels louder than usual its steps are, how much of them a room throws back, and its two noises.</summary>
    private sealed record Ground(float Louder, float Echo, Func<Take, Wave> Tread, Func<Take, Wave> Hit);
}
