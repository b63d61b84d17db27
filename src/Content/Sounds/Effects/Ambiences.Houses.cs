/*
 * Builds the background loops of single places out of synthesised sound. A method for a whole
 * place gets a Take, which makes its noises and draws its chances, and the loop's length in
 * seconds. It gathers what happens there in a Wave, then lays that, often through a Room, over a
 * steady bed, hum or wind on a stereo Track, with a level for each part. Clockwork, Drops and Wind
 * are shared by several places and differ there only in pitch or gaps. Layer changes the Wave it
 * is called on, which is why loops may drop its result.
 */
namespace Content.Sounds;

internal static partial class Ambiences
{
    /// <summary>A night's pianist keeps to D minor, as all music does.</summary>
    private static readonly float[] Piano =
    [
        293.7f,
        440,
        349.2f,
        523.3f,
        440,
        587.3f,
        392,
        349.2f,
        466.2f,
        440,
        293.7f,
    ];

    /// <summary>A banking hall: its clock, somebody who crosses the marble, and rain on the skylight.</summary>
    private static Track Hall(Take take, float period)
    {
        var life = Clockwork(take, period, 620);
        // Seven footfalls, from 4.6 to 8.02 seconds, each a little stronger than the last: 0.35 at
        // first, 0.77 at the end, so somebody comes nearer.
        for (var step = 0; step < 7; step++)
        {
            life.Layer(
                take.Clack(take.Near(1500), 0.05f).Layer(take.Knock(190, 0.08f), 0.8f),
                0.35f + 0.07f * step,
                4.6f + 0.57f * step
            );
        }

        return Track
            .Stereo()
            .AddAt(-35, Bed(take, period, noise => noise.LowPass(300)))
            .AddAt(-42, Rain(take, period, 1100))
            .AddAt(-36, Room.Hall.Answer(life.Layer(take.Rustle(0.5f), 0.25f, 2.3f)));
    }

    /// <summary>A machine that counts notes, and then has none left.</summary>
    private static Track Counting(Take take, float period)
    {
        // The fade comes before the latch is layered on, so it touches the ratchet alone. The
        // ratchet lasts 4.2 seconds and the latch falls at 4.3; as the whole starts 1.2 seconds
        // in, the latch is heard at 5.5.
        var machine = take.Ratchet(4.2f, 26, 1300).Faded(0.1f, 0.2f).Layer(take.Latch(), 0.8f, 4.3f);
        return Track
            .Stereo()
            .AddAt(-34, Bed(take, period, noise => noise.LowPass(240)))
            .AddAt(-40, Hum(period, 500))
            .AddAt(-37, Track.Stereo().Add(Room.Small.Behind(machine.LowPass(2600), 0.4f), at: 1.2, pan: -0.3f));
    }

    /// <summary>People who look at lots and at each other, glasses upstairs, and a piano behind a door.</summary>
    private static Track Sale(Take take, float period)
    {
        // Two waves, since the guests sound in the room itself, while the piano is muffled,
        // quieter and off to one side.
        var (life, piano) = (Wave.Silence(), Wave.Silence());
        for (var at = 0.2f; at < period; at += take.Between(0.5f, 1.2f))
        {
            life.Layer(Speakers.Murmur(take).LowPass(1200), take.Between(0.4f, 1), at);
        }

        foreach (var at in (float[])[3.3f, 3.6f, 9.1f])
        {
            // The two tones stand at about 1 to 1.7, no whole multiple, so they ring as glass and
            // not as a note.
            life.Layer(Wave.Ringing(new Mode(take.Near(3100), 0.5f), new Mode(take.Near(5300), 0.3f, 0.5f)), 0.16f, at);
        }

        foreach (var (i, hertz) in Piano.Index())
        {
            // Whole multiples of the note make one pitch, and the higher ones are weaker and
            // shorter. The eleven notes start 1.15 seconds apart, from 1 to 12.5 seconds whatever
            // the period, so a shorter loop would not hold the tune.
            piano.Layer(
                Wave.Ringing(new Mode(hertz, 2.2f), new Mode(2 * hertz, 1.4f, 0.4f), new Mode(3 * hertz, 0.8f, 0.15f)),
                take.Between(0.6f, 1),
                1 + 1.15f * i
            );
        }

        // The low pass at 620 lies just above the highest note, 587.3: the melody comes through
        // the door, and most of its overtones do not.
        return Track
            .Stereo()
            .AddAt(-36, Bed(take, period, noise => noise.LowPass(320)))
            .AddAt(-35, Room.Lobby.Answer(life))
            .AddAt(-41, Track.Stereo().Add(Room.Lobby.Behind(piano.LowPass(620), 0.5f), pan: 0.5f));
    }

    /// <summary>Brick, a rope that creaks, and drops into black water.</summary>
    private static Track Cellar(Take take, float period) =>
        Track
            .Stereo()
            .AddAt(-34, Bed(take, period, noise => noise.LowPass(150)))
            .AddAt(-38, Room.Hall.Answer(Drops(take, period, 0.7f, 2.2f)))
            .AddAt(-44, Room.Lobby.Answer(take.Creak(0.9f, 210)), at: 5.4);

    /// <summary>Wind in a lattice, and a chain that nobody has tied.</summary>
    private static Track Quarry(Take take, float period)
    {
        var chain = Wave.Silence();
        // These times don't scale with the period: below 12.8 seconds the last clang would lie
        // past the loop's end.
        foreach (var at in (float[])[2.1f, 2.35f, 2.9f, 9.4f, 9.6f, 12.8f])
        {
            chain.Layer(take.Clang(take.Near(1150), 0.35f), take.Between(0.3f, 1), at);
        }

        return Track
            .Stereo()
            .AddAt(-34, Wind(take, period, 380))
            .AddAt(-38, Wind(take, period, 900))
            .AddAt(-43, Room.Hall.Answer(chain));
    }

    /// <summary>A large cold hall: wind on the windows, lamps that hum, and iron that settles.</summary>
    private static Track Works(Take take, float period) =>
        Track
            .Stereo()
            .AddAt(-35, Wind(take, period, 260))
            .AddAt(-38, Hum(period, 420))
            .AddAt(-43, Room.Hall.Answer(take.Clang(260, 0.8f).Layer(take.Clang(330, 0.5f), 0.6f, 4.7f)), at: 1.5);

    /// <summary>A slow double beat.</summary>
    private static Track Pumps(Take take, float period)
    {
        var beat = Wave.Silence();
        // Stopping 0.1 short keeps rounding from adding a beat at the seam. With a period of 8 the
        // beats fall at 0, 1.6, 3.2, 4.8 and 6.4, and the next round goes on in step; a period
        // that is no multiple of 1.6 would stumble there.
        for (var at = 0f; at < period - 0.1f; at += 1.6f)
        {
            beat.Layer(Wave.Thump(0.5f, 95, 48).Layer(take.Burst(0.2f).LowPass(500), 0.3f), 1, at);
            beat.Layer(Wave.Thump(0.45f, 80, 42).Layer(take.Burst(0.3f).BandPass(1400), 0.2f), 0.7f, at + 0.42f);
        }

        return Track
            .Stereo()
            .AddAt(-36, Bed(take, period, noise => noise.LowPass(500).Boosted(220, 3, 3)))
            .AddAt(-38, Hum(period, 300))
            .AddAt(-34, Room.Lobby.Answer(beat));
    }

    /// <summary>Almost nothing, and a drop every few seconds.</summary>
    private static Track Deep(Take take, float period) =>
        Track
            .Stereo()
            .AddAt(-36, Bed(take, period, noise => noise.LowPass(90)))
            .AddAt(-40, Room.Hall.Answer(Drops(take, period, 3, 5)));

    /// <summary>Water that falls through a lock's gates, and ropes.</summary>
    private static Track Canal(Take take, float period) =>
        Track
            .Stereo()
            .AddAt(-34, Bed(take, period, noise => noise.BandPass(900, 0.5f).Shaped(take.Wander(0.7f, 1, 1.5f))))
            .AddAt(-37, Bed(take, period, noise => noise.LowPass(180).Shaped(take.Wander(0.6f, 1, 0.4f))))
            .AddAt(-45, Room.Lobby.Answer(take.Creak(1.1f, 170).Add(take.Creak(0.8f, 230), 0.8f, 6.2f)), at: 2);

    /// <summary>Pumps for six seconds, and two in which one can listen.</summary>
    private static Track Sluice(Take take, float period)
    {
        var pumps = Wave.Silence();
        // With a period of 8 the last stroke falls at 5.45, and the next round's first at 0.2,
        // which leaves the quiet between them.
        for (var at = 0.2f; at < period - 2; at += 0.75f)
        {
            pumps.Layer(
                Wave.Thump(0.4f, 90, 50).Layer(take.Burst(0.35f).BandPass(700), 0.5f),
                take.Between(0.8f, 1),
                at
            );
        }

        return Track
            .Stereo()
            .AddAt(-36, Bed(take, period, noise => noise.BandPass(600, 0.6f)))
            .AddAt(-34, Room.Lobby.Answer(pumps));
    }

    /// <summary>A clock, a stove, and the water outside suddenly far away.</summary>
    private static Track Kettle(Take take, float period) =>
        Track
            .Stereo()
            .AddAt(-40, Bed(take, period, noise => noise.LowPass(260)))
            .AddAt(-39, Track.Wide(() => take.Crackle(period + 1, 9).BandPass(1700).Overlapping(period)))
            .AddAt(-37, Track.Stereo().Add(Room.Small.Behind(Clockwork(take, period, 980), 0.4f), pan: -0.4f));

    /// <summary>
    /// The band's middle drifts from 0.7 to 1.4 times the given pitch, 266 to 532 for 380, while
    /// the loudness drifts by itself. The noise is a second longer than the period, to give
    /// Overlapping something to join the ends with.
    /// </summary>
    private static Track Wind(Take take, float period, float hertz) =>
        Track.Wide(() =>
            take.Noise(period + 1)
                .BandPass(take.Wander(0.7f * hertz, 1.4f * hertz, 0.5f), 1.6f)
                .Shaped(take.Wander(0.3f, 1, 0.4f))
                .Overlapping(period)
        );

    private static Wave Clockwork(Take take, float period, float hertz)
    {
        var clock = Wave.Silence();
        // Even seconds tick at the given pitch and odd ones at 0.8 of it, 620 and 496 for
        // instance. Only an even whole period keeps them alternating across the seam.
        for (var second = 0; second < period; second++)
        {
            clock.Layer(take.Clack(second % 2 == 0 ? hertz : 0.8f * hertz, 0.06f), 0.4f, second + 0.2f);
        }

        return clock;
    }

    private static Wave Drops(Take take, float period, float leastGap, float mostGap)
    {
        var drops = Wave.Silence();
        // The least gap must be above zero, or the loop might not end.
        for (var at = 0.4f; at < period; at += take.Between(leastGap, mostGap))
        {
            // Drawn once and kept, as both ends of the sweep depend on it: a drop at 600 rises to
            // 1080.
            var hertz = take.Between(600, 1300);
            drops.Layer(Wave.Sine(0.07f, Wave.Sweep(hertz, 1.8f * hertz, 0.07f)).Struck(), take.Between(0.3f, 1), at);
        }

        return drops;
    }
}
