/*
 * Mixes the sounds of working machines and of what guards a house, one static bank for each kind.
 * A recipe's lambda takes a Take and layers motors, knocks and noise; the private methods hold the
 * mixes that are long or used more than once. Motors come as start, loop and end: the start glides
 * up to the pitch the loop runs at, and the end glides down from it. A looped recipe gives Looping
 * the same length, 4 s or 2 s, that its wave was mixed for.
 */
using Content.Baking;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Sounds;

/// <summary>Drills, computers, alarms and cameras.</summary>
[Package("HeistSounds")]
internal static class MachineSounds
{
    /// <summary>
    /// SpinUp ends its glide here, Drilling hovers around it and SpinDown leaves from it, so one
    /// change moves all three and the joins still fit.
    /// </summary>
    private const float DrillHertz = 142;
    private const float PumpHertz = 44;
    private const float PressHertz = 36;
    /// <summary>
    /// The wobbles of the looped motors fit into it a whole number of times: those of the drill
    /// take 4 s and 4/3 s, that of the pump 1 s. Another length has to keep this, or the pitch
    /// jumps at the seam.
    /// </summary>
    private const float LoopSeconds = 4;
    /// <summary>
    /// A looped bed is drawn 0.25 s longer than the loop, which gives Overlapping something to join
    /// the end to the start with.
    /// </summary>
    private const float BedSeconds = LoopSeconds + 0.25f;

    /// <summary>
    /// Where a recipe sets Seconds, it repeats the length handed to SpinUp, 1.3 and 0.8; change
    /// both together. Looped recipes spell out the type, since a bare new(...) cannot have Looping
    /// called on it.
    /// </summary>
    public static Entry<SoundBankAsset> Drill { get; } =
        SoundFamily.Effects.Bank(
            "DrillSounds",
            Emitters.Middle,
            new("DrillStart", -25, take => SpinUp(take, 1.3f)) { Seconds = 1.3 },
            new Recipe("DrillLoop", -25, take => Drilling(take)).Looping(LoopSeconds),
            new(
                "DrillEnd",
                -24,
                take =>
                    SpinDown(take, 1.4f)
                        .Layer(take.Clang(150, 1), 1, 0.1f)
                        .Layer(Foley.Chimes("A5 D6", 0.12f, 0.5f), 0.4f, 0.8f)
            ),
            new(
                "DrillJamStart",
                -23,
                take =>
                    SpinDown(take, 0.7f)
                        .Layer(take.Scrape(0.45f, 3400, 1500), 1)
                        .Layer(take.Scatter(7, 0.5f, 480, 0.14f), 1.1f)
            ),
            new Recipe("DrillJamLoop", -26, take => Jammed(take)).Looping(2),
            new("DrillRestart", -25, take => SpinUp(take, 0.8f).Layer(take.Knock(190, 0.2f), 1)) { Seconds = 0.8 }
        );

    /// <summary>
    /// Pump and Press use the same three names, so a rename here has to be made there too if one
    /// bank is to stand in for another.
    /// </summary>
    public static Entry<SoundBankAsset> Hack { get; } =
        SoundFamily.Effects.Bank(
            "HackSounds",
            Emitters.Near,
            new("HackStart", -29, take => Typing(take, 0.6f).Layer(Foley.Chimes("D5 A5 D6", 0.07f, 0.2f), 0.7f, 0.6f)),
            new Recipe("HackLoop", -35, take => Computing(take)).Looping(LoopSeconds),
            new("HackEnd", -27, _ => Foley.Chimes("A5 D6 F#6 A6", 0.08f, 0.5f))
        );

    /// <summary>Slow and heavy, with the names of what a computer does.</summary>
    public static Entry<SoundBankAsset> Pump { get; } =
        SoundFamily.Effects.Bank(
            "PumpSounds",
            Emitters.Middle,
            new(
                "HackStart",
                -26,
                take =>
                    Foley
                        .Motor(1.6f, Wave.Glide(9, PumpHertz, 1.3f))
                        .Faded(0.2f, 0)
                        .Normalised(0.6f)
                        .Layer(take.Scrape(0.7f, 900, 500), 0.7f)
            ),
            new Recipe(
                "HackLoop",
                -29,
                _ =>
                    Foley
                        .Motor(BedSeconds, time => PumpHertz + 2 * float.SinPi(2 * time))
                        .Overlapping(LoopSeconds, isTone: true)
                        .Normalised(0.7f)
            ).Looping(LoopSeconds),
            new(
                "HackEnd",
                -25,
                take =>
                    Foley
                        .Motor(1.8f, Wave.Glide(PumpHertz, 7, 1.8f))
                        .Faded(0.002f, 1.8f)
                        .Normalised(0.6f)
                        .Layer(take.Clang(110, 1.4f), 1, 1.2f)
            )
        );

    /// <summary>A blow every two seconds, with the names of what a computer does.</summary>
    public static Entry<SoundBankAsset> Press { get; } =
        SoundFamily.Effects.Bank(
            "PressSounds",
            Emitters.Middle,
            new(
                "HackStart",
                -27,
                take =>
                    Foley
                        .Motor(2, Wave.Glide(7, PressHertz, 1.6f))
                        .Faded(0.3f, 0)
                        .Normalised(0.4f)
                        .Layer(take.Clack(420, 0.12f), 1)
                        .Layer(take.Scrape(1.2f, 500, 1100), 0.5f, 0.5f)
            )
            {
                // The length of the motor above. The scrape fits inside: it starts at 0.5 s, lasts
                // 1.2 s and is over at 1.7 s.
                Seconds = 2,
            },
            new Recipe("HackLoop", -25, take => Stamping(take)).Looping(LoopSeconds),
            new(
                "HackEnd",
                -25,
                take =>
                    Blow(take)
                        .Layer(
                            Foley.Motor(1.8f, Wave.Glide(PressHertz, 6, 1.8f)).Faded(0.002f, 1.8f).Normalised(0.4f),
                            1
                        )
                        .Layer(take.Clang(740, 1.2f), 0.4f, 1.3f)
            )
        );

    /// <summary>
    /// LoudModeAlarm leaves the bank's Emitters.Far for one of its own, set before Looping is
    /// called on the recipe. Its 2 s are the span that Bell fills with strokes.
    /// </summary>
    public static Entry<SoundBankAsset> Alarm { get; } =
        SoundFamily.Effects.Bank(
            "AlarmSounds",
            Emitters.Far,
            new Recipe("LoudModeAlarm", -32, take => Room.Lobby.Behind(Bell(take), 0.5f))
            {
                // It rings in the whole house.
                Emitter = Emitters.Room,
            }.Looping(2),
            new("AlarmButton", -27, take => take.Knock(260, 0.08f).Normalised().Layer(take.Latch(), 0.8f, 0.02f))
            {
                Peak = -12,
            },
            new(
                "HeldNote",
                -30,
                _ =>
                    Room.Hall.Behind(
                        Wave.Sine(5, 146.8f)
                            .Add(Wave.Sine(5, 293.7f), 0.7f)
                            .Add(Wave.Sine(5, 440), 0.4f)
                            .Faded(0.01f, 4.6f),
                        0.6f
                    )
            )
            {
                // The highest of the three sines is 440 Hz, so the note has little to lose at a
                // low rate.
                Rate = Recipe.LowRate,
            },
            new("KeepersBell", -27, take => Room.Small.Behind(take.Clang(740, 1.6f), 0.3f)) { Peak = -12 }
        );

    /// <summary>
    /// The beeps share one pitch: suspicion climbs from 1175 to 1568 Hz, the repeat is a short
    /// 1568, and the alert holds that same tone for half a second.
    /// </summary>
    public static Entry<SoundBankAsset> Camera { get; } =
        SoundFamily.Effects.Bank(
            "CameraSounds",
            Emitters.Middle,
            new Recipe(
                "Destroyed",
                -24,
                take =>
                    take.Clack(700, 0.15f)
                        .Normalised()
                        .Layer(take.Scatter(10, 0.4f, 3200, 0.09f), 0.5f)
                        .Layer(
                            Wave.Saw(0.7f, 100).HighPass(1500).Shaped(take.Wander(-0.3f, 1, 40)).Struck(),
                            0.9f,
                            0.03f
                        )
                        .Layer(Wave.Sine(0.8f, Wave.Sweep(2400, 160, 0.6f)).Struck(), 0.3f),
                Takes: 2
            )
            {
                Peak = -8,
            },
            new("SuspicionStart", -29, _ => Foley.Beep(1175, 0.05f).Add(Foley.Beep(1568, 0.08f), at: 0.08f)),
            new("SuspicionRepeat", -31, _ => Foley.Beep(1568, 0.06f)),
            new("AlertedStart", -25, _ => Foley.Beep(1568, 0.5f)),
            new(
                "CameraBlind",
                -30,
                take => Foley.Chimes("A5 D5", 0.08f, 0.2f).Layer(take.Clack(900, 0.05f), 0.6f, 0.2f)
            )
        );

    /// <summary>
    /// The glide takes seconds / 1.6, so a start of 1.3 s is at full pitch after about 0.81 s.
    /// Motor and grinding fade in but not out, so that the loop can take over at full level.
    /// </summary>
    private static Wave SpinUp(Take take, float seconds) =>
        Foley
            .Motor(seconds, Wave.Glide(25, DrillHertz, seconds / 1.6f))
            .Faded(0.15f, 0)
            .Normalised(0.6f)
            .Layer(Grinding(take, seconds).Faded(seconds, 0), 0.6f)
            .Layer(take.Clack(800), 0.8f);

    /// <summary>
    /// The motor slows and fades over the whole length, while the grinding lasts half as long, as
    /// if the bit came free first.
    /// </summary>
    private static Wave SpinDown(Take take, float seconds) =>
        Foley
            .Motor(seconds, Wave.Glide(DrillHertz, 18, seconds))
            .Faded(0.002f, seconds)
            .Normalised(0.6f)
            .Layer(Grinding(take, seconds / 2).Struck(), 0.6f);

    /// <summary>
    /// The sine beats 12 times a second and swings the level between 0.6 and 1.4. Near picks the
    /// two resonances anew on each call, so no two grindings ring quite alike.
    /// </summary>
    private static Wave Grinding(Take take, float seconds) =>
        take.Noise(seconds)
            .Shaped(take.Wander(0.4f, 1, 30))
            .Shaped(time => 1 + 0.4f * float.SinPi(2 * 12 * time))
            .BandPass(2300, 0.8f)
            .Boosted(take.Near(3100), 4, 14)
            .Boosted(take.Near(1350), 4, 10);

    /// <summary>
    /// Both sines are zero at 0 s and at 4 s, so the pitch starts and ends the loop at DrillHertz
    /// and strays about 3.2 Hz between. Motor and grinding are overlapped apart, because only the
    /// motor is to be joined as a tone.
    /// </summary>
    private static Wave Drilling(Take take) =>
        Foley
            .Motor(BedSeconds, time => DrillHertz + 3 * float.SinPi(time / 2) + 1.5f * float.SinPi(1.5f * time))
            .Overlapping(LoopSeconds, isTone: true)
            .Normalised(0.6f)
            .Layer(Grinding(take, BedSeconds).Overlapping(LoopSeconds), 0.7f);

    private static Wave Jammed(Take take)
    {
        // Drawn 0.2 s longer than the 2 s loop, for the overlap. The 2 is the one given to Looping
        // in DrillJamLoop.
        var wave = Wave.Saw(2.2f, 50).LowPass(420).Overlapping(2, isTone: true).Normalised(0.2f);
        for (var i = 0; i < 8; i++)
        {
            // Eight clacks, 0.25 s apart and by turns low and high, run from 0.03 s to 1.78 s and
            // so fill the loop evenly. The result is dropped: Layer has to write into wave itself.
            wave.Layer(take.Clack(i % 2 == 0 ? 420 : 560, 0.12f), take.Between(0.5f, 0.9f), 0.03f + i * 0.25f);
        }

        return wave.Layer(Foley.Beep(1175, 0.16f), 0.3f, 0.1f).Layer(Foley.Beep(831, 0.24f), 0.3f, 0.32f);
    }

    /// <summary>A ton of iron on soft metal, and what stands on the bench.</summary>
    private static Wave Blow(Take take) =>
        take.Knock(62, 0.45f)
            .Normalised()
            .Layer(take.Clang(take.Near(170, 0.02f), 0.9f), 0.5f)
            .Layer(take.Scatter(5, 0.3f, 2100, 0.05f), 0.25f, 0.03f);

    private static Wave Stamping(Take take)
    {
        var wave = Foley.Motor(BedSeconds, _ => PressHertz).Overlapping(LoopSeconds, isTone: true).Normalised(0.3f);
        // The blows fall at 0 and 2 s, so the gap across the seam is the same as the one inside.
        // The cast gives the list a type, which foreach needs.
        foreach (var at in (float[])[0, LoopSeconds / 2])
        {
            // Blow is called anew for each stroke, so the two differ. The second scrape runs from
            // 2.7 s to 3.7 s and ends before the loop does.
            wave.Layer(Blow(take), 1, at).Layer(take.Scrape(1, 600, 900), 0.15f, at + 0.7f);
        }

        return wave;
    }

    private static Wave Typing(Take take, float seconds)
    {
        var wave = Wave.Silence();
        // The step is drawn again after each key and is at least 0.05 s, so the loop must end: 0.6
        // s holds some 5 to 12 keys. With zero seconds the wave stays silent.
        for (var at = 0f; at < seconds; at += take.Between(0.05f, 0.12f))
        {
            wave.Layer(take.Clack(take.Near(1000, 0.25f), 0.025f), take.Between(0.5f, 1), at);
        }

        return wave;
    }

    private static Wave Computing(Take take)
    {
        var notes = Notation.Chord("D6 F6 G6 A6 C7 D7");
        var wave = take.Noise(BedSeconds)
            .BandPass(420, 0.8f)
            .Overlapping(LoopSeconds)
            .Normalised(0.25f)
            .Layer(take.Crackle(LoopSeconds, 40).BandPass(2600, 3), 0.5f);
        // Steps are 0.125 s or three times that, so the beeps keep to a grid. The last possible
        // one starts at 3.9375 s and is over at about 3.97 s, before the seam.
        for (var at = 0.0625f; at < LoopSeconds; at += take.Between(0, 1) < 0.7f ? 0.125f : 0.375f)
        {
            // The cast cuts off the fraction, so 5.99 gives indices 0 to 5, one for each of the
            // six notes. Change it along with the chord.
            wave.Layer(
                Foley.Beep(Notation.Hertz(notes[(int)take.Between(0, 5.99f)]), 0.035f),
                take.Between(0.1f, 0.3f),
                at
            );
        }

        return wave;
    }

    /// <summary>A clapper on a steel gong.</summary>
    private static Wave Bell(Take take)
    {
        const int Strokes = 36;
        // Drawn once and added 36 times: the strokes differ in strength and timing, not in timbre.
        var stroke = take.Clang(880, 0.8f).LowPass(5000);
        var wave = Wave.Silence();
        for (var i = 0; i < Strokes; i++)
        {
            // Strokes come about 0.056 s apart, each a little off the beat. The first falls near
            // 0.02 s and the last near 1.96 s, inside the 2 s loop. The sum is a float, so the
            // division keeps its fraction.
            var at = (i + take.Between(0.3f, 0.36f)) * 2 / Strokes;
            wave.Add(stroke, take.Near(1, 0.2f), at).Layer(take.Clack(1400, 0.02f), 0.4f, at);
        }

        return wave;
    }
}
