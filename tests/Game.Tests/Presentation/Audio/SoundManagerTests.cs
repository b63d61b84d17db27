/*
 * Plays sounds through the real sound manager into test speakers and reads the recorded samples
 * back as stretches of one constant value. Every clip here holds a single value, so the height of
 * a stretch tells clip and gain, and its start and length tell the timing. The constructor
 * attaches the speakers before it resolves the manager from a scope. The timing tests start
 * sounds, let the application's time pass and only then read the recording.
 */
using Content.Sounds;
using Engine.Audio;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.UI.Kit;
using static Game.Tests.Presentation.SoundScope;

namespace Game.Tests.Presentation;

public sealed class SoundManagerTests : IDisposable
{
    private const int Second = AudioWorld.SampleRate;
    private const int AFewFrames = 2500;

    private readonly TestApplication _test = new();
    private readonly TestSpeakers _speakers;
    private readonly SoundManager _sounds;
    /// <summary>
    /// "Broken" is there twice, first without an emitter and then complete, so a lookup that
    /// skipped the bad entry and went on to the next would be caught.
    /// </summary>
    private readonly SoundBankAsset _bank = new()
    {
        Name = "Alarms",
        SoundConfigs =
        [
            new("Bell", Emitters.Own.Value, Steady(0.2f, Second / 2)),
            new("Broken", null, Steady(0.2f, Second)),
            new("Broken", Emitters.Own.Value, Steady(0.2f, Second)),
        ],
    };

    public SoundManagerTests()
    {
        _speakers = new TestSpeakers(_test);
        _sounds = Scope
            .Build(
                "Match",
                builder =>
                {
                    builder.RegisterSoundServices(Mixing.Mixer.Value);
                    builder.RegisterOnNewObject<SoundManager>("Sounds");
                }
            )
            .Resolve<SoundManager>();
    }

    public void Dispose() => _test.Dispose();

    [Fact]
    public void Only_the_first_sound_of_exactly_that_name_counts()
    {
        _sounds.TryGetSoundPlayer(_bank, "Broken", out _).ShouldBeFalse();
        Should
            .Throw<KeyNotFoundException>(() => _sounds.GetSoundPlayer(_bank, "bell"))
            .Message.ShouldBe("No sound with name bell found on soundBankAsset Alarms");
    }

    [Fact]
    public void A_sound_loops_as_often_as_asked_and_its_source_does_not_loop_for_the_next()
    {
        var bell = _sounds.GetSoundPlayer(_bank, "Bell");
        // The stretch expected from this is 0.2 * 0.5 = 0.1 high, starts a quarter second in and
        // lasts three half seconds. It ends at 1.75 seconds, inside the two that pass.
        bell.Play3D(Vector3.Zero, delay: 0.25f, volumeMultiplier: 0.5f, loopCount: 3);
        _test.Pass(2);
        bell.Play3D(Vector3.Zero);
        _test.Pass(1);

        var heard = _speakers.Stretches();
        heard.Select(stretch => stretch.Value).ShouldBe([0.1f, 0.2f]);
        heard[0].First.ShouldBeInRange(Second / 4, Second / 4 + AFewFrames);
        heard[0].Frames.ShouldBeInRange(3 * Second / 2 - AFewFrames, 3 * Second / 2 + AFewFrames);
        // There is no slack upwards here: a source still looping from the first call would run
        // past the clip's half second.
        heard[1].Frames.ShouldBeInRange(Second / 2 - AFewFrames, Second / 2);
    }

    [Fact]
    public void Queued_speech_takes_turns_in_its_group_until_all_is_released()
    {
        Mixing.Mixer.Value.SetFloat("Speech", Decibels.FromGain(0.5f));
        _sounds.EnqueueClipToGlobalAudioQueue(Steady(0.2f, Second), "Speech");
        _sounds.EnqueueClipToGlobalAudioQueue(Steady(0.4f, Second), "No such group");
        // The second clip is expected two seconds in, so it is still playing when the sources are
        // released after 2.5 seconds, and the silence checked below comes from the release.
        _test.Pass(2.5f);
        _sounds.ReleaseAllAudioSources();
        _test.Pass(0.1f);

        var heard = _speakers.Stretches();
        heard.Select(stretch => stretch.Value).ShouldBe([0.1f, 0.4f]);
        heard[1].First.ShouldBeInRange(2 * Second, 2 * Second + AFewFrames);
        _speakers.Level.Left.ShouldBe(0);
    }

    [Theory]
    [InlineData("Effects", true)]
    [InlineData("Menu", false)]
    public void Widgets_are_heard_at_the_menus_volume(string muted, bool isHeard)
    {
        Mixing.GlobalAudio.Value.Instantiate();
        Mixing.Mixer.Value.SetFloat(muted, AudioMixerConstants.MutedVolumeInDecibels);

        _test.Application.UiSounds.Play(UiSound.Press);
        _test.Pass(0.2f);

        (_speakers.Left.Max() > 0.01f).ShouldBe(isHeard);
    }
}
