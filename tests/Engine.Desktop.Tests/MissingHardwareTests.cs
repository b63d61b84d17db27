/*
 * Starts the desktop host under SDL hints that mimic a machine without a display, graphics driver
 * or sound device, and checks what is reported. The window test sets its hint inside the options
 * callback, so that it is in force before the window opens. The sound tests set theirs between
 * creating the window and the Loudspeakers. The TestApplication is declared before both, so it is
 * disposed after them, and its log and errors are what the tests read.
 */
using Engine.Audio;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop.Tests;

public sealed class MissingHardwareTests
{
    [Theory]
    [InlineData("SDL_VIDEO_DRIVER", "dummy", false, "There is no display")]
    [InlineData("SDL_VIDEO_DRIVER", "absent", false, "There is no display")]
    [InlineData("SDL_EGL_LIBRARY", "absent.so", true, "No graphics driver offers OpenGL 3.3")]
    public void Without_a_way_to_draw_the_player_is_told_why(
        string hint,
        string value,
        bool isOffscreen,
        string message
    )
    {
        using var game = new TestApplication();

        var failure = Should.Throw<HostException>(() =>
            new TestWindow(
                game,
                () =>
                {
                    Hint(hint, value);
                    return new HostOptions { IsOffscreen = isOffscreen };
                }
            ).Dispose()
        );

        failure.Message.ShouldStartWith(message);
    }

    [Fact]
    public void A_driver_that_comes_back_unusable_ends_the_game_with_one_message()
    {
        using var game = new TestApplication();
        // Counts the calls of the drawer factory: the first yields an Idle drawer, while the
        // second, made when the drawers are rebuilt after the loss, throws.
        var contexts = 0;
        using var window = new TestWindow(
            game,
            drawers: [(_, _) => ++contexts == 1 ? new Idle() : throw new InvalidOperationException("No shaders.")]
        );

        window.Host.Graphics!.IsLost = true;

        window.Host.Run(new RunPlan { Seconds = 60 }).ShouldBe(1);
        game.TakeErrors().ShouldHaveSingleItem().ShouldContain("No shaders.");
    }

    [Theory]
    [InlineData("absent", 1)]
    [InlineData("dummy", 0)]
    public void Sounds_run_their_course_with_or_without_a_sound_card(string driver, int warnings)
    {
        using var game = new TestApplication();
        using var window = new TestWindow(game, drawers: []);
        Hint("SDL_AUDIO_DRIVER", driver);
        using var speakers = new Loudspeakers(game.Application);
        var source = game.Create()
            .Add(new AudioSource { Clip = AudioClip.Mono("Short", new float[2400]), PlayOnAwake = true });

        source.IsPlaying.ShouldBeTrue();
        game.Await(Async.Frame.Until(() => !source.IsPlaying));

        game.Log.Count(line => line.Message.StartsWith("There is no sound device")).ShouldBe(warnings);
    }

    [Fact]
    public void A_headset_plugged_in_later_is_heard()
    {
        using var folder = new TemporaryFolder();
        using var game = new TestApplication();
        using var window = new TestWindow(game, drawers: []);
        Hint("SDL_AUDIO_DRIVER", "disk");
        // The folder does not exist yet, so the disk driver cannot open its output file. Creating
        // it below, before the event is sent, plays the part of plugging in the headset.
        Hint("SDL_AUDIO_DISK_OUTPUT_FILE", folder["absent/sound.raw"]);
        using var speakers = new Loudspeakers(game.Application);
        Directory.CreateDirectory(folder["absent"]);

        speakers.Handle(new() { type = (uint)SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED });
        game.PassUnanswered(1);

        // The samples reach the file outside the frame loop, so the check polls for up to ten
        // seconds; SpinUntil returns false when the time runs out.
        SpinWait
            .SpinUntil(() => new FileInfo(folder["absent/sound.raw"]) is { Exists: true, Length: > 0 }, 10_000)
            .ShouldBeTrue();
    }

    /// <summary>
    /// Override priority also beats an environment variable of the same name, so settings of the
    /// machine cannot change the outcome.
    /// </summary>
    private static void Hint(string name, string value) =>
        SDL_SetHintWithPriority(name, value, SDL_HintPriority.SDL_HINT_OVERRIDE);

    private sealed class Idle : IFrameDrawer
    {
        public void Draw() { }

        public void Dispose() { }
    }
}
