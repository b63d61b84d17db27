/*
 * Builds one bank of background loops, in which beds of noise, rain, hums and small single noises
 * are mixed by level on a stereo track. Bank gives each loop its name, level and length, and
 * Indoors hands that one length both to the generator and to the loop point, so that the two
 * agree. Beds, rain and hums are made a second longer than the loop, and Overlapping folds the
 * surplus back to hide the seam. Single noises are placed by their time within the period instead.
 */
using Content.Baking;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Sounds;

/// <summary>The air of each place, as loops that are named after it.</summary>
[Package("Ambiences")]
internal static partial class Ambiences
{
    /// <summary>A D, so that machines hum in tune with the music.</summary>
    private const float HumHertz = 73.5f;

    /// <summary>
    /// The street does not go through Indoors, so it keeps the default rate for its brighter rain,
    /// and its 18 seconds must be changed in both places at once.
    /// </summary>
    public static Entry<SoundBankAsset> Bank { get; } =
        SoundFamily.Effects.Bank(
            "AmbienceSounds",
            Emitters.Room,
            new Recipe("StreetLoop", -33, take => Street(take, 18)).Looping(18),
            Indoors("LobbyLoop", -39, 14, Lobby),
            Indoors("StudyLoop", -41, 8, Study),
            Indoors("CorridorLoop", -42, 8, Corridor),
            Indoors("VaultLoop", -40, 10, Vault),
            Indoors("HallLoop", -40, 12, Hall),
            Indoors("CountingLoop", -40, 10, Counting),
            Indoors("SaleLoop", -38, 15, Sale),
            Indoors("CellarLoop", -41, 12, Cellar),
            Indoors("QuarryLoop", -36, 16, Quarry),
            Indoors("WorksLoop", -40, 10, Works),
            Indoors("PumpsLoop", -36, 8, Pumps),
            Indoors("DeepLoop", -42, 14, Deep),
            Indoors("CanalLoop", -35, 14, Canal),
            Indoors("TransformerLoop", -38, 4, (_, period) => Hum(period, 700)),
            Indoors("SluiceLoop", -37, 8, Sluice),
            Indoors("KettleLoop", -40, 8, Kettle)
        );

    private static Recipe Indoors(string name, float level, float seconds, Func<Take, float, Track> make) =>
        new Recipe(name, level, take => make(take, seconds)) { Rate = 16_000 }.Looping(seconds);

    /// <summary>Noise for each ear, coloured by a filter and without a seam.</summary>
    private static Track Bed(Take take, float period, Func<Wave, Wave> colour) =>
        Track.Wide(() => colour(take.Noise(period + 1)).Overlapping(period));

    /// <summary>
    /// Even periods hold whole cycles of the hum: 4 s at 73.5 Hz make 294. An odd number of seconds
    /// would end on half a cycle.
    /// </summary>
    private static Wave Hum(float period, float brightness) =>
        Wave.Saw(period + 1, HumHertz).LowPass(brightness).Overlapping(period, isTone: true);

    /// <summary>
    /// Brightness cuts the finished mix, so 7000 is rain in the open and 1100 is rain through
    /// walls. The slow wander comes before the overlap, so that its two ends are blended as well.
    /// </summary>
    private static Track Rain(Take take, float period, float brightness) =>
        Track.Wide(() =>
            take.Noise(period + 1)
                .Gain(0.035f)
                .LowPass(3500)
                .Add(take.Crackle(period + 1, 2600), 0.4f)
                .Add(take.Crackle(period + 1, 45).Boosted(take.Near(2100), 4, 3), 0.8f)
                .HighPass(450)
                .LowPass(brightness)
                .Shaped(take.Wander(0.75f, 1, 0.35f))
                .Overlapping(period)
        );

    private static Track Street(Take take, float period)
    {
        var drips = Track.Stereo();
        // Gaps of 0.15 to 0.9 s put between 20 and 120 drips into 18 seconds.
        for (var at = 0.1f; at < period; at += take.Between(0.15f, 0.9f))
        {
            var hertz = take.Between(700, 1700);
            drips.Add(
                Wave.Sine(0.05f, Wave.Sweep(hertz, 1.7f * hertz, 0.05f)).Struck(),
                take.Between(0.2f, 1),
                at,
                take.Between(-0.9f, 0.9f)
            );
        }

        // Left peaks at 0.4 of the six seconds and right at 0.6, so at 2.4 s and 3.6 s, and the
        // car seems to cross. Swelling twice makes it come and go more steeply. Added at 7 s it is
        // over by 13 s, clear of the seam.
        Wave Car(float peakAt) =>
            take.Noise(6).BandPass(Wave.Sweep(1500, 600, 6), 0.6f).Swelling(peakAt).Swelling(peakAt);
        return Track
            .Stereo()
            .AddAt(-30, Rain(take, period, 7000))
            .AddAt(-36, Bed(take, period, noise => noise.LowPass(150).Shaped(take.Wander(0.6f, 1, 0.25f))))
            .AddAt(-44, drips)
            .AddAt(-36, new Track(Car(0.4f), Car(0.6f)), at: 7);
    }

    private static Track Lobby(Take take, float period)
    {
        var life = Wave.Silence();
        for (var at = 0.2f; at < period; at += take.Between(0.6f, 1.4f))
        {
            life.Layer(Speakers.Murmur(take).LowPass(1100), take.Between(0.4f, 1), at);
        }

        // These two times are fixed, and a loop cut below about ten seconds would lose the rustle.
        life.Layer(take.Knock(240, 0.1f), 1.5f, 4.2f).Layer(take.Rustle(0.5f), 0.5f, 9);
        return Track
            .Stereo()
            .AddAt(-33, Bed(take, period, noise => noise.LowPass(320)))
            .AddAt(-40, Rain(take, period, 1100))
            .AddAt(-33, Room.Hall.Answer(life));
    }

    private static Track Study(Take take, float period)
    {
        var clock = Wave.Silence();
        // Eight ticks fall at 0.3 to 7.3 s, so the seam also lasts one second. An even, whole
        // period keeps high and low alternating across it.
        for (var second = 0; second < period; second++)
        {
            clock.Layer(
                take.Clack(second % 2 == 0 ? 1150 : 880, 0.05f).Layer(take.Knock(380, 0.08f), 1),
                1,
                second + 0.3f
            );
        }

        return Track
            .Stereo()
            .AddAt(-34, Bed(take, period, noise => noise.LowPass(170)))
            .AddAt(-41, Rain(take, period, 1600))
            .AddAt(-36, Track.Stereo().Add(Room.Small.Behind(clock, 0.4f), pan: 0.4f));
    }

    private static Track Corridor(Take take, float period) =>
        Track
            .Stereo()
            .AddAt(-31, Bed(take, period, noise => noise.LowPass(600).Boosted(220, 3, 3)))
            .AddAt(-38, Hum(period, 500))
            .AddAt(
                -47,
                Wave.Saw(period + 1, 2 * HumHertz)
                    .BandPass(3200, 2)
                    .Shaped(take.Wander(0.5f, 1, 6))
                    .Overlapping(period, isTone: true)
            );

    /// <summary>
    /// The clang at 2 s and the clack at 6.6 s leave the hall over three seconds to fade before the
    /// loop returns.
    /// </summary>
    private static Track Vault(Take take, float period) =>
        Track
            .Stereo()
            .AddAt(-31, Bed(take, period, noise => noise.LowPass(120).Boosted(147, 5, 12).Boosted(440, 14, 40)))
            .AddAt(-36, Hum(period, 160))
            .AddAt(-42, Room.Hall.Answer(take.Clang(310, 0.6f).Layer(take.Clack(900), 0.8f, 4.6f)), at: 2);
}
