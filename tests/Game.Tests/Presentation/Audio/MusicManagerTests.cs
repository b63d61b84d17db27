/*
 * Plays clips through the music manager and examines the sound that comes out of the test
 * speakers. Each clip holds one steady level, so the level heard tells which clip is playing, and
 * Stretches gives the runs of equal level with their first frame and length. Time moves only when
 * a test steps the application, which lets cuts and joins be checked by sample.
 */
using Engine.Audio;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;
using static Game.Tests.Presentation.SoundScope;

namespace Game.Tests.Presentation;

public sealed class MusicManagerTests : IDisposable
{
    private readonly TestApplication _test = new();
    private readonly TestSpeakers _speakers;
    private readonly MusicManager _music;

    public MusicManagerTests()
    {
        _speakers = new TestSpeakers(_test);
        var template = new SceneObject("Music").Add(
            new MusicManager { _audioSourceTemplate = new SceneObject("Source").Add<AudioSource>() }
        );
        _music = Scope
            .Build(
                "Match",
                builder =>
                {
                    builder.RegisterSoundServices(new AudioMixer());
                    builder.RegisterTemplate(template, null);
                }
            )
            .Resolve<MusicManager>();
        _test.Step();
    }

    public void Dispose() => _test.Dispose();

    [Fact]
    public void A_loop_follows_its_intro_and_then_itself_without_missing_a_sample()
    {
        _music.EnqueueMusicClip(Steady(0.1f, 70_001), interrupt: true);
        // An empty clip in the queue must leave no gap between its neighbours.
        _music.EnqueueMusicClip(default, interrupt: false);
        _music.EnqueueMusicClip(Steady(0.2f, 60_007), interrupt: false);
        _music.PlayMusic();
        _test.Pass(7);

        var heard = _speakers.Stretches();
        heard.Select(stretch => stretch.Value).ShouldBe([0.1f, 0.2f]);
        // The second stretch begins on the very frame where the first ends. Its length, more than
        // four times the clip, shows that the last clip repeats, and being a single stretch it has
        // no silence at the joins.
        heard[1].First.ShouldBe(heard[0].First + heard[0].Frames);
        heard[0].Frames.ShouldBeInRange(69_000, 70_001);
        heard[1].Frames.ShouldBeGreaterThan(4 * 60_007);
    }

    /// <summary>
    /// The clip lasts three seconds. Interrupted at 0.5 it is cut at 1.0; at 2.8 the half second
    /// would reach 3.3, so the cut falls on the end at 3.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 1)]
    [InlineData(2.2f, 1)]
    [InlineData(2.8f, 1)]
    [InlineData(0.5f, 2)]
    [InlineData(2.2f, 3)]
    public void An_interruption_cuts_over_half_a_second_later_or_where_the_clip_ends(float at, int times)
    {
        _music.EnqueueMusicClip(Steady(0.1f, 3 * AudioWorld.SampleRate), interrupt: false);
        _music.PlayMusic();
        var began = _test.Application.Audio.Time;
        _test.Pass(at);
        var cut = 0.0;
        for (var i = 0; i < times; i++)
        {
            // Overwritten in each round, so the last interruption decides when the cut is due.
            // Times are in seconds until the multiplication turns them into samples.
            cut = Math.Min(_test.Application.Audio.Time + 0.5, 3 + began) * AudioWorld.SampleRate;
            _music.EnqueueMusicClip(Steady(0.3f, 2 * AudioWorld.SampleRate), interrupt: true);
            _test.Step();
        }

        _test.Pass(4);

        var heard = _speakers.Stretches();
        heard.Select(stretch => stretch.Value).ShouldBe([0.1f, 0.3f]);
        ((double)heard[1].First).ShouldBe(cut, tolerance: 200);
        (heard[1].First - heard[0].First - heard[0].Frames).ShouldBeLessThan(100);
    }

    [Fact]
    public void Stopped_music_is_silent_and_resumes_with_its_last_clip()
    {
        _music.EnqueueMusicClip(Steady(0.1f, 90_000), interrupt: false);
        _music.EnqueueMusicClip(Steady(0.2f, 90_000), interrupt: false);
        _music.PlayMusic();
        _test.Pass(0.3f);

        _music.StopMusic();
        _test.Pass(0.2f);
        _speakers.Level.Left.ShouldBe(0);

        _music.PlayMusic();
        _test.Pass(3);
        // 0.1 and not 0.2: the clip that was sounding comes back, and the one still waiting when
        // the music stopped is not heard.
        _speakers.Level.Left.ShouldBe(0.1f, tolerance: 0.001f);
    }
}
