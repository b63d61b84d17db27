/*
 * Lists sounds as timed cues, plays them through the game's mixer in an application without a
 * match, and measures the two channels that come out. Each call of Play starts afresh with the
 * default volumes, so the passes do not influence each other. The fight is played three times,
 * whole, with only the radio and without it, because the loudness of a part cannot be read from
 * the mixture.
 */
using System.Text.Json;
using BackendData;
using Content.Baking;
using Content.Sounds;
using Engine.Audio;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Presentation;
using Support;

namespace Benchmarks;

/// <summary>
/// Half a minute of fighting and a minute of sneaking, through the game's mixer at a new player's volumes: integrated
/// loudness and true peak as broadcasters measure them, and how far the radio stands out. If VORNAK_WAVES names a
/// folder, what was heard is written there.
/// </summary>
internal static class LoudnessBenchmark
{
    /// <summary>
    /// Compared with the name of a cue's bank to part the radio from the rest.
    /// </summary>
    private const string RadioBank = nameof(ObjectiveSounds);
    private const int BlocksPerSecond = 10;
    /// <summary>
    /// Four blocks of a tenth of a second make a window of 0.4 s, and the next window begins one
    /// block later.
    /// </summary>
    private const int BlocksInWindow = 4;

    private static readonly Vector3[] Crew = [new(-4, 0, 3), new(4, 0, 4), new(1, 0, -5)];
    private static readonly Vector3[] Officers =
    [
        new(-9, 0, 12),
        new(-3, 0, 15),
        new(2, 0, 12),
        new(8, 0, 14),
        new(14, 0, 8),
    ];

    /// <summary>
    /// The setting is the property's name in the serialized settings, the group is the mixer's
    /// parameter that it drives.
    /// </summary>
    private static readonly (string Setting, string Group)[] VolumeGroups =
    [
        ("MasterVolume", AudioMixerConstants.MasterAudioMixerGroupName),
        ("SfxVolume", AudioMixerConstants.SFXAudioMixerGroupName),
        ("MusicVolume", AudioMixerConstants.MusicAudioMixerGroupName),
        ("SpeechVolume", AudioMixerConstants.SpeechAudioMixerGroupName),
    ];

    [Benchmark("loudness")]
    public static void Run()
    {
        // Kept as an array, since it is gone through three times and the radio and the rest must
        // be parts of the very same fight.
        Cue[] fight = [.. Fight()];
        var heard = Play("fight", 30, fight);
        Figures.Print("loudness.fight", Of(heard), "LUFS");
        Figures.Print("loudness.fight.peak", TruePeak(heard), "dBTP");
        Figures.Print("loudness.quiet", Of(Play("quiet", 60, Quiet())), "LUFS");
        var radio = Of(Play("radio", 30, fight.Where(cue => cue.Bank.Name == RadioBank)));
        var rest = Of(Play("rest", 30, fight.Where(cue => cue.Bank.Name != RadioBank)));
        // Both are logarithmic, so the difference is a ratio of power: -18 against -24 LUFS gives
        // 6 LU.
        Figures.Print("loudness.fight.radio_over_rest", radio - rest, "LU");
    }

    /// <summary>One's own rifle, three others of the crew, five officers, and all that goes on meanwhile.</summary>
    private static IEnumerable<Cue> Fight()
    {
        yield return new(0, HeistMusic.Bank, "AssaultLoop", default);
        yield return new(0, MachineSounds.Alarm, "LoudModeAlarm", new(10, 2, 12));
        yield return new(0, MachineSounds.Drill, "DrillLoop", new(-6, 0, 2));
        yield return new(11, PropSounds.Explosion, "Explosion", new(5, 0, 8));
        // Bursts begin at 0.5, 3.6 and so on up to 28.4 s, which is ten bursts of seven rounds.
        // The default place is the listener's own.
        foreach (var cue in Bursts(0.5f, 3.1f, 7, 0.1f, FirearmSounds.Own["Drover"], default))
        {
            yield return cue;
            yield return new(cue.At + 0.03f, SurfaceSounds.Of[default], "BulletImpact", new(2, 1, 11));
        }

        string[] carried = ["Tinker", "Porter", "Stoker"];
        foreach (var (i, place) in Crew.Index())
        {
            // The three differ in pace: five rounds 0.09 s apart, four 0.29 s apart and three 0.49
            // s apart, starting at 0, 1 and 2 s.
            foreach (var cue in Bursts(i, 3.7f, 5 - i, 0.09f + 0.2f * i, FirearmSounds.Others[carried[i]], place))
            {
                yield return cue;
            }
        }

        foreach (var (i, place) in Officers.Index())
        {
            // Officers 0, 2 and 4 carry the first firearm, 1 and 3 the second.
            var firearm = FirearmSounds.Others[i % 2 == 0 ? "Drover" : "Clerk"];
            foreach (var cue in Bursts(1 + 0.7f * i, 4.3f, 4, 0.14f, firearm, place))
            {
                yield return cue;
                yield return new(cue.At + 0.02f, SurfaceSounds.Of[default], "BulletImpact", new(-2 + i, 1, -3));
            }
        }

        for (var at = 0.2f; at < 30; at += 0.36f)
        {
            yield return new(at, SurfaceSounds.Of[default], "Run", default, 0.7f);
        }

        string[] calls = ["Reloading", "Spotted", "GetDown", "DrillJammed"];
        string[] names = ["Tavrin", "Benvar", "Ithel"];
        for (var i = 0; i < 6; i++)
        {
            // The crew calls at 1.3, 6.1 and so on up to 25.3 s, and an officer follows 2.2 s
            // after each call. Name and place use the same remainder, so a voice stays with its
            // position.
            yield return new(1.3f + 4.8f * i, VoiceSounds.Crew[names[i % 3]], calls[i % 4], Crew[i % 3]);
            yield return new(3.5f + 4.8f * i, VoiceSounds.Riot, i % 2 == 0 ? "Spotted" : "Reloading", Officers[i % 5]);
        }

        yield return new(5, ObjectiveSounds.Bank, "PoliceInbound", default);
        yield return new(15, ObjectiveSounds.Bank, "VaultIsOpen", default);
        yield return new(24, ObjectiveSounds.Bank, "VanIsReady", default);
    }

    /// <summary>
    /// Ends after a minute, to fit the 60 seconds it is played for. Footsteps make up most of it,
    /// one's own every 0.6 s and somebody else's 0.2 s after each.
    /// </summary>
    private static IEnumerable<Cue> Quiet()
    {
        yield return new(0, HeistMusic.Bank, "StealthLoop", default);
        yield return new(0, Ambiences.Bank, "LobbyLoop", default);
        yield return new(12, PropSounds.Doors, "DoorOpen", new(1, 0, 1));
        yield return new(20, VoiceSounds.Crew["Benvar"], "Spotted_Stealth", Crew[1]);
        yield return new(33, ObjectiveSounds.Bank, "OpenTheVault", default);
        yield return new(45, VoiceSounds.Crew["Tavrin"], "GetDown_Stealth", Crew[0]);
        for (var at = 0.3f; at < 60; at += 0.6f)
        {
            yield return new(at, SurfaceSounds.Of[default], "Walk", default, 0.35f);
            yield return new(at + 0.2f, SurfaceSounds.Of[default], "Walk", new(5, 0, 6), 0.5f);
        }
    }

    private static IEnumerable<Cue> Bursts(
        float first,
        float every,
        int rounds,
        float cycle,
        Entry<SoundBankAsset> firearm,
        Vector3 place
    )
    {
        // No burst begins in the last second, so that the end of the recording does not cut one
        // off at its start.
        for (var at = first; at < 29; at += every)
        {
            for (var round = 0; round < rounds; round++)
            {
                yield return new(at + round * cycle, firearm, "Fire", place);
            }
        }
    }

    private static float[][] Play(string name, int seconds, IEnumerable<Cue> cues)
    {
        using var game = new TestApplication();
        var speakers = new TestSpeakers(game);
        var volumes = JsonSerializer.SerializeToNode(DefaultSettings.Model)!["VolumeControlSettings"]!;
        foreach (var (setting, group) in VolumeGroups)
        {
            // The settings hold gains from which the mixer's decibels are worked out: a gain of 1
            // is 0 dB, and one of 0.5 is about -6 dB.
            Mixing.Mixer.Value.SetFloat(group, Decibels.FromGain((float)volumes[setting]!));
        }

        // The cues come grouped by who makes them, and the loop below looks only at the first in
        // the queue, so they must be in order of time.
        var waiting = new Queue<Cue>(cues.OrderBy(cue => cue.At));
        for (var frame = 0; frame < seconds * TickLoop.Rate; frame++)
        {
            // A cue starts in the first frame that is not before its time. Several can be due at
            // once, as the music, alarm and drill are at 0, hence a loop.
            while (waiting.TryPeek(out var next) && next.At * TickLoop.Rate <= frame)
            {
                waiting.Dequeue().Play();
            }

            game.Step();
        }

        float[][] heard =
        [
            [.. speakers.Left],
            [.. speakers.Right],
        ];
        if (Environment.GetEnvironmentVariable("VORNAK_WAVES") is { Length: > 0 } folder)
        {
            WaveFile.Write(Path.Combine(folder, $"{name}.wav"), AudioClip.Stereo(name, heard[0], heard[1]));
        }

        return heard;
    }

    /// <summary>Over all windows of 0.4 s that are no pauses, which are those 10 LU below the rest.</summary>
    private static double Of(float[][] channels)
    {
        // Whole tenths of a second only; what is left over at the end is not measured.
        var blocks = new double[channels[0].Length * BlocksPerSecond / AudioWorld.SampleRate];
        foreach (var channel in channels)
        {
            var weighted = Loudness.Weighted(new Wave(channel)).Samples;
            for (var i = 0; i < blocks.Length; i++)
            {
                // The mean square of each channel is added up, so the channels sum as powers and
                // cannot cancel each other out. The slices fit the blocks because both sample
                // rates are taken to be the same.
                blocks[i] += weighted
                    .AsSpan(i * Wave.Rate / BlocksPerSecond, Wave.Rate / BlocksPerSecond)
                    .ToArray()
                    .Average(sample => (double)sample * sample);
            }
        }

        // Windows at or below a power of 1e-7, about -70.7 LUFS, are silence and go first, so that
        // they do not pull down the mean that the second threshold rests on.
        double[] windows =
        [
            .. Enumerable
                .Range(0, blocks.Length - BlocksInWindow + 1)
                .Select(first => blocks.AsSpan(first, BlocksInWindow).ToArray().Average())
                .Where(power => power > 1e-7),
        ];
        // Powers of 0.01, 0.01 and 0.0001 have a mean of 0.0067. The last is below a tenth of that
        // and drops out, which leaves 0.01, or -20.7 LUFS. At least one window must have passed
        // the first threshold, as an empty average throws.
        return 10 * Math.Log10(windows.Where(power => power > windows.Average() / 10).Average()) - 0.691;
    }

    /// <summary>Also between the samples, at four times their rate.</summary>
    private static double TruePeak(float[][] channels)
    {
        // Samples taken into account on either side. The outer loop keeps this far from both ends,
        // so that no tap reaches outside the channel.
        const int Reach = 12;
        var peak = 0.0;
        foreach (var channel in channels)
        {
            for (var i = Reach; i < channel.Length - Reach; i++)
            {
                // Only beside a high sample can there be a higher peak.
                if (Math.Abs(channel[i]) < peak / 2)
                {
                    continue;
                }

                for (var offset = 0.0; offset < 1; offset += 0.25)
                {
                    var sum = 0.0;
                    // Rebuilds the wave between samples i and i + 1 from 24 neighbours, each
                    // weighted by a sinc that a cosine window fades out. At offset 0 the sinc
                    // vanishes for all taps but one, which gives back the sample itself.
                    for (var tap = 1 - Reach; tap <= Reach; tap++)
                    {
                        var x = tap - offset;
                        // At 0 the quotient would be 0 / 0, which is NaN; its limit is 1.
                        var kernel = x == 0 ? 1 : Math.Sin(Math.PI * x) / (Math.PI * x);
                        sum += channel[i + tap] * kernel * (0.5 + 0.5 * Math.Cos(Math.PI * x / (Reach + 1)));
                    }

                    peak = Math.Max(peak, Math.Abs(sum));
                }
            }
        }

        // A peak of 1 is 0 dBTP, one of 0.5 about -6, and silence gives negative infinity.
        return 20 * Math.Log10(peak);
    }

    /// <param name="At">Seconds.</param>
    /// <param name="Bank">Where its source comes from too.</param>
    /// <param name="Sound">Its name there.</param>
    /// <param name="Place">Seen from the listener.</param>
    /// <param name="Volume">Times its own.</param>
    private readonly record struct Cue(
        float At,
        Entry<SoundBankAsset> Bank,
        string Sound,
        Vector3 Place,
        float Volume = 1
    )
    {
        public void Play()
        {
            Bank.Value.TryFind(Sound, out var config);
            config.RuntimeSoundConfig.TryGetRandomVariation(out var clip);
            var source = config.AudioSourceTemplate!.SceneObject.Instantiate().Require<AudioSource>();
            source.Transform.Position = Place;
            config.RuntimeSoundConfig.ApplyTo(source, clip!, Volume);
            // Whether a sound repeats is read from its name, so a new continuous sound needs the
            // ending or a place in this condition.
            source.Loop = Sound.EndsWith("Loop") || Sound == "LoudModeAlarm";
            source.Play();
        }
    }
}
