/*
 * Checks the audio world by listening to its output: tests play sources, step the game and compare
 * the samples or levels that TestSpeakers collects with values worked out by hand. Steady clips
 * make gains readable as plain numbers, and sine tones show up distortion and filtering. Two tests
 * leave the speakers aside: one renders into its own buffer to measure allocations, the other
 * passes orders between two threads.
 */
using Engine.Audio;
using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Tests.Audio;

public sealed class AudioTests : IDisposable
{
    private const int Rate = AudioWorld.SampleRate;

    private readonly TestApplication _game = new();
    private readonly TestSpeakers _speakers;

    public AudioTests() => _speakers = new TestSpeakers(_game);

    private AudioWorld Audio => _game.Application.Audio;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Scheduled_clips_join_without_a_gap_and_end_to_the_sample()
    {
        // The intro covers samples 1234 to 2234, and the loop takes over at 2235. The loop is cut
        // at 5003, partway through its 333 frames, so the end comes from the schedule and not from
        // the clip.
        var (intro, loop) = (Source(Steady(0.5f, frames: 1001)), Source(Steady(0.25f, frames: 333), loops: true));
        intro.PlayScheduled(1234.0 / Rate);
        intro.SetScheduledEndTime(2235.0 / Rate);
        loop.PlayScheduled(1234.0 / Rate + intro.Clip!.ExactLength);
        loop.SetScheduledEndTime(5003.0 / Rate);

        _game.Step(8);

        var heard = _speakers.Left.ConvertAll(sample => MathF.Round(sample, 4));
        heard[..1234].ShouldAllBe(sample => sample == 0);
        heard[1234..2235].ShouldAllBe(sample => sample == 0.5f);
        // Stops short of 5003 to leave room for the fade before the cut.
        heard[2235..4950].ShouldAllBe(sample => sample == 0.25f);
        // The last sample before the end is still audible but nearly silent, so the fade finishes
        // on the scheduled end instead of starting there.
        heard.FindLastIndex(sample => sample != 0).ShouldBe(5002);
        heard[5002].ShouldBeLessThan(0.01f, "a cut must not click");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_source_is_playing_from_its_scheduling_to_its_end_with_or_without_loudspeakers(bool isHeadless)
    {
        // Without loudspeakers nothing asks for samples, yet the clock and the end of playing must
        // come out the same.
        if (isHeadless)
        {
            Audio.Disconnect();
        }

        var source = Source(Steady(0.5f));
        // Pitch 2 plays the one-second clip in half a second, so a start at 1 ends at 1.5.
        source.Pitch = 2;
        source.Play();
        // This end belongs to the first play. If it carried over, the scheduled play would already
        // be past its end when it starts.
        source.SetScheduledEndTime(0.1);
        source.PlayScheduled(Audio.Time + 1);
        source.IsPlaying.ShouldBeTrue();

        _game.StepUntil(() => !source.IsPlaying);

        Audio.Time.ShouldBe(1.5, 0.02, "the second play has forgotten the end of the first");
    }

    [Theory]
    [InlineData(48_000, 1.13f)]
    [InlineData(22_050, 1)]
    public void A_looped_tone_stays_pure_at_another_pitch_or_rate(int clipRate, float pitch)
    {
        // The clip holds 100 whole cycles, so its loop point adds no jump and an error can only
        // come from resampling or looping.
        var source = Source(Tone(1000, clipRate), loops: true);
        source.Pitch = pitch;
        source.Play();

        _game.Pass(0.3f);

        // The ideal sine starts at phase 0 on the first sample, so a late start would fail as
        // surely as a bent wave.
        var errors = _speakers.Right.Select(
            (sample, i) => Math.Abs(sample - 0.5 * Math.Sin(Math.Tau * 1000 * pitch * i / Rate))
        );
        errors.Max().ShouldBeLessThan(0.001);
    }

    [Fact]
    public void Stereo_stays_apart_and_stopping_fades_all_that_a_source_plays()
    {
        var source = Source(AudioClip.Stereo("Wide", [0.2f, 0.2f], [0, 0]), loops: true);
        source.Play();
        // The mono clip adds 0.4 * 0.5 = 0.2 to both sides: left 0.2 + 0.2, right 0 + 0.2.
        source.PlayOneShot(Steady(0.4f), volumeScale: 0.5f);
        _game.Step();
        Heard().ShouldBe((0.4f, 0.2f));

        source.SceneObject.IsActive = false;
        _game.Step();

        (source.IsPlaying, Heard()).ShouldBe((false, (0, 0)));
        // Falling from 0.4 to 0 in steps below 0.002 takes more than 200 samples, so neither the
        // loop nor the one-shot may stop at once.
        _speakers.Left.Zip(_speakers.Left.Skip(1), (a, b) => Math.Abs(a - b)).Max().ShouldBeLessThan(0.002f);
    }

    [Fact]
    public void Groups_parameters_and_snapshots_add_up_in_decibels()
    {
        var mixer = new AudioMixer().AddGroup("Effects", decibels: -2).AddGroup("Steps", parent: "Effects");
        var deafened = new AudioSnapshot { Mixer = mixer }.With("Effects", decibels: -20);
        var source = Source(Steady(0.5f), loops: true);
        source.Output = mixer.FindGroup("Steps");
        source.Play();
        // Dividing by the clip's own level makes an unchanged sound read 0 decibels.
        float DecibelsAfter(float seconds)
        {
            _game.Pass(seconds);
            return Decibels.FromGain(_speakers.Level.Left / 0.5f);
        }

        (mixer.SetFloat("Master", -4), mixer.SetFloat("Nothing", -4)).ShouldBe((true, false));
        // Master -4, Effects -2 and Steps 0 add up to -6.
        DecibelsAfter(0.1f).ShouldBe(-6, 0.01);
        deafened.TransitionTo(1);
        // The snapshot is added to the group's own level: half of -20 on top of -6 is -16.
        // Replacing the -2 would give -15.
        DecibelsAfter(0.5f).ShouldBe(-16, 0.01);
        mixer.TransitionTo(null, 1);
        // The way back starts from the -10 reached so far, and half of it leaves -5 on top of -6.
        DecibelsAfter(0.5f).ShouldBe(-11, 0.01);
        mixer.SetFloat("Steps", -80);
        DecibelsAfter(0.1f).ShouldBe(Decibels.Silent);

        source.Output = new AudioMixer().Master;
        DecibelsAfter(0.1f).ShouldBe(0, 0.01);
    }

    [Fact]
    public void The_same_mixer_out_of_newer_content_is_as_loud_as_the_player_has_set_the_old_one()
    {
        var (known, newer) = (new AudioMixer { Name = "Game" }, new AudioMixer { Name = "Game" });
        // Only the old mixer is set, and only the new one is played; their equal names make them
        // share the setting.
        known.SetFloat("Master", -6);
        var source = Source(Steady(0.5f), loops: true);
        source.Output = newer.Master;
        source.Play();

        _game.Pass(0.1f);

        Decibels.FromGain(_speakers.Level.Left / 0.5f).ShouldBe(-6, 0.01);
    }

    /// <summary>
    /// The range is 2 to 102 metres. Logarithmic gives 2 / 4 of 0.5 at 4 metres, full level inside
    /// 2 and silence at 102. Linear at 77 has 25 of 100 metres left, a quarter. Custom reads the
    /// curve at 51 / 102 = 0.5, which gives 0.6.
    /// </summary>
    [Theory]
    [InlineData(AudioRolloff.Logarithmic, 1, 0.5f)]
    [InlineData(AudioRolloff.Logarithmic, 4, 0.25f)]
    [InlineData(AudioRolloff.Logarithmic, 102, 0)]
    [InlineData(AudioRolloff.Linear, 77, 0.125f)]
    [InlineData(AudioRolloff.Custom, 51, 0.3f)]
    public void A_sound_fades_with_distance(AudioRolloff rolloff, float metres, float level)
    {
        // The source lies straight ahead, so both sides get the same level.
        var source = Source(Steady(0.5f), at: new Vector3(0, 0, metres));
        (source.Rolloff, source.MinDistance, source.MaxDistance) = (rolloff, 2, 102);
        source.RolloffCurve = Curve.Linear((0, 1), (1, 0.2f));
        source.Play();

        _game.Step();

        Heard().ShouldBe((level, level));
    }

    [Fact]
    public void The_listener_hears_the_side_that_a_sound_is_on_and_no_treble_through_a_wall()
    {
        var ears = _game.Create().Add<AudioListener>();
        var source = Source(Tone(6000), loops: true, at: new Vector3(0, 0, 1));
        // Facing along x puts the source, which lies along z, on the left.
        ears.Transform.Rotation = Quaternion.Euler(0, 90);
        source.Play();
        _game.Step();
        var open = _speakers.Level;
        open.Left.ShouldBeGreaterThan(3 * open.Right);

        source.Muffling = 0.6f;
        _game.Step();
        _speakers.Level.Left.ShouldBeLessThan(open.Left / 10);
        // The muffling stays on: a low tone of the same strength must come through as loud as the
        // open one did.
        source.Clip = Tone(100);
        source.Play();
        _game.Step(2);
        _speakers.Level.Left.ShouldBe(open.Left, 0.01);
    }

    [Fact]
    public void A_sound_that_lost_its_voice_comes_back_where_it_has_got_to()
    {
        Audio.VoiceLimit = 1;
        // A ramp makes the playing position readable from a sample's value.
        var ramp = Source(AudioClip.Mono("Ramp", [.. Enumerable.Range(0, Rate).Select(i => 0.4f * i / Rate)]));
        var (loud, important) = (Source(Steady(0.7f)), Source(Steady(0.01f)));
        // Priority outranks loudness: this source takes the only voice although it is far quieter
        // than 0.7.
        important.Priority = 1;
        ramp.Play();
        loud.Play();
        _game.Pass(0.25f);
        Heard().Left.ShouldBe(0.7f);
        important.Play();
        _game.Pass(0.25f);
        Heard().Left.ShouldBe(0.01f);

        loud.Stop();
        important.Stop();
        _game.Pass(0.25f);

        // After 0.75 seconds in all the ramp stands at 0.4 * 0.75 = 0.3, so its position moved on
        // while it had no voice.
        _speakers.Left[^1].ShouldBe(0.3f, 0.0001);
    }

    [Fact]
    public void Too_much_is_turned_down_unbent_and_nonsense_silences_only_itself()
    {
        // Nine sound sources in phase would peak at 9 * 0.5 = 4.5, far beyond full scale.
        List<AudioSource> sources = [.. Enumerable.Range(0, 12).Select(_ => Source(Tone(1000), loops: true))];
        (sources[0].Volume, sources[1].Pitch, sources[2].Muffling) = (float.NaN, float.NaN, float.NaN);
        sources.ForEach(source => source.Play());
        _game.Pass(0.2f);
        _speakers.Left.Max(Math.Abs).ShouldBeInRange(0.73f, 0.7601f);
        // The level of a pure sine is its peak over the square root of two, so this shows that the
        // wave was scaled down and not cut flat.
        _speakers.Level.Left.ShouldBe(0.76f / MathF.Sqrt(2), 0.01, "a clipped sine would be louder");

        // Of the four sources left, three have a NaN setting and are silent, so one tone remains.
        // It must be back at its full 0.5 within a second.
        sources[4..].ForEach(source => source.Stop());
        _game.Pass(1);

        _speakers.Level.Left.ShouldBe(0.5f / MathF.Sqrt(2), 0.01);
    }

    [Fact]
    public void A_copy_of_a_template_plays_on_waking_in_the_template_s_group()
    {
        var mixer = new AudioMixer().AddGroup("Effects", decibels: -20);
        // The template is not put into the scene here; its copy is what wakes and plays.
        var template = new SceneObject("Hum");
        template.Add(
            new AudioSource
            {
                Clip = Steady(0.5f).Clone(),
                PlayOnAwake = true,
                Output = mixer.Clone().FindGroup("Effects"),
            }
        );

        template.Instantiate();
        _game.Step();

        // -20 decibels is a factor of 0.1, so 0.5 becomes 0.05. The group must survive the cloning
        // of mixer and source.
        Heard().Left.ShouldBe(0.05f);
    }

    [Fact]
    public void Playing_allocates_nothing()
    {
        // Uses its own application, as the speakers on the shared one collect samples in growing
        // lists, which would count as allocations.
        using var game = new TestApplication();
        var renderer = game.Application.Audio.Connect();
        game.Application.Audio.VoiceLimit = 2;
        // A clip of 4000 frames outlasts one rendered buffer, so the one-shots pile up beyond the
        // limit of two voices.
        var source = game.Create().Add(new AudioSource { Clip = Steady(0.1f, 4000), Output = new AudioMixer().Master });
        var buffer = new float[1600];

        Allocations
            .Of(() =>
            {
                source.Play();
                source.PlayOneShot(source.Clip);
                game.Step();
                renderer.Render(buffer);
            })
            .ShouldBe(0);
    }

    [Fact]
    public void The_audio_thread_never_sees_half_of_a_frame_s_orders()
    {
        var orders = new VoiceOrders();
        var (newest, torn) = (0L, 0);
        var reader = new Thread(() =>
        {
            while (newest < 20_000)
            {
                if (orders.TryTake(out var list))
                {
                    // A good batch has two orders with the same Id, newer than the last one.
                    // Batches may be skipped, so the Id need not be the next number. The length is
                    // tested first, which keeps an empty list from being indexed.
                    torn += list.Length == 2 && list[0].Id == list[1].Id && list[0].Id > newest ? 0 : 1;
                    newest = list.IsEmpty ? newest : list[0].Id;
                }
            }
        })
        {
            IsBackground = true,
        };
        reader.Start();

        // The last batch has to arrive even if others are skipped, because the reader only stops
        // at 20,000.
        for (var id = 1; id <= 20_000; id++)
        {
            orders.Add(new VoiceOrder { Id = id });
            orders.Add(new VoiceOrder { Id = id });
            orders.Publish();
        }

        (reader.Join(TimeSpan.FromMinutes(1)), torn).ShouldBe((true, 0));
    }

    private static AudioClip Steady(float level, int frames = Rate) =>
        AudioClip.Mono("Steady", [.. Enumerable.Repeat(level, frames)]);

    /// <summary>
    /// A tenth of a second holds a whole number of cycles when hertz is a multiple of 10, so the
    /// tone can loop without a step.
    /// </summary>
    private static AudioClip Tone(int hertz, int rate = Rate) =>
        AudioClip.Mono(
            "Tone",
            [.. Enumerable.Range(0, rate / 10).Select(i => (float)(0.5 * Math.Sin(Math.Tau * hertz * i / rate)))],
            rate
        );

    /// <summary>
    /// Levels are rounded to three places so that tuples can be compared exactly.
    /// </summary>
    private (float Left, float Right) Heard() =>
        (MathF.Round(_speakers.Level.Left, 3), MathF.Round(_speakers.Level.Right, 3));

    /// <summary>
    /// Without a position the source is not spatial, so distance and direction leave its level
    /// alone.
    /// </summary>
    private AudioSource Source(AudioClip clip, bool loops = false, Vector3? at = null)
    {
        var source = _game
            .Create()
            .Add(
                new AudioSource
                {
                    Clip = clip,
                    Loop = loops,
                    SpatialBlend = at is null ? 0 : 1,
                }
            );
        source.Transform.Position = at ?? default;
        return source;
    }
}
