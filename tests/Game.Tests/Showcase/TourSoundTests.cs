/*
 * Walks through the tour and listens to what really comes out of the speakers, from the street in
 * the rain to the fight in the lobby. The mixer and tour are loaded from content and joined in one
 * scope. Key presses drive the tour, while peaks of the output, the ambient loops and the music's
 * mood show what is heard.
 */
using Content.Ui;
using Engine.Async;
using Engine.Audio;
using Engine.Content;
using Engine.Injection;
using Engine.Input;
using Engine.Scenes;
using Game.Tests.Presentation;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Showcase;

namespace Game.Tests.Showcase;

public sealed class TourSoundTests
{
    [Fact]
    public void The_tour_is_heard_from_the_theme_in_the_rain_to_the_cries_in_the_lobby()
    {
        using var test = new TestApplication();
        var (content, feed, speakers) = (test.Application.Content, test.Application.Input.Feed, new TestSpeakers(test));
        using var cameras = test.Await(content.LoadAsync<CameraManager>("Boot/Manager"));
        using var loaded = test.Await(content.LoadAsync<AudioMixer>("Boot/Mixer"));
        using var template = test.Await(content.LoadAsync<BankTour>("Tour/Scene"));
        using var scope = Scope.Build(
            "Menu",
            builder =>
            {
                builder.RegisterTemplate(cameras.Value, null);
                builder.RegisterDefaultSettings();
                builder.RegisterSoundServices(loaded.Value);
            }
        );
        var (mixer, tour) = (loaded.Value, scope.Instantiate(template.Value));
        var (music, places) = (
            tour.SceneObject.Require<TourMusic>(),
            tour.SceneObject.GetAllInChildren<Ambience>().Single()._places
        );
        // Names of the ambient clips now audible, in the order of their places.
        string[] Airs() => [.. places.Where(place => place.Source.Volume > 0).Select(place => place.Source.Clip!.Name)];

        // Mutes the other two groups, waits a moment for the levels to take hold, and returns the
        // highest sample of the left speaker from then on. The levels stay set afterwards.
        float PeakOf(string group, float seconds)
        {
            foreach (var other in new[] { "Effects", "Speech", "Music" })
            {
                mixer.SetFloat(other, other == group ? 0 : -80);
            }

            test.Pass(0.05f);
            var first = speakers.Left.Count;
            test.Pass(seconds);
            return speakers.Left.Skip(first).Max(Math.Abs);
        }

        PeakOf("Music", 2).ShouldBeGreaterThan(0.05f);
        Airs().ShouldBe(["StreetLoop 1"]);

        tour.WalkAsync().Forget();
        test.StepUntil(() => music.Mood == "Stealth");
        // PeakOf leaves this group alone, so it is muted by hand to keep the surroundings out of
        // the measurements.
        mixer.SetFloat("Environment", -80);
        test.Pass(2);
        // The level while standing still is the base that the footsteps must exceed by 0.03.
        var standing = PeakOf("Effects", 0.3f);
        feed.Press(Key.W);
        PeakOf("Effects", 1).ShouldBeGreaterThan(0.03f + standing);
        // Both loops must sound together on the way in before the street's falls silent.
        test.StepUntil(() => Airs() is ["LobbyLoop 1", "StreetLoop 1"], seconds: 8);
        test.StepUntil(() => Airs() is ["LobbyLoop 1"], seconds: 2);
        feed.Release(Key.W);
        PeakOf("Speech", 0.3f).ShouldBeLessThan(0.001f);

        feed.Press(Key.Mouse0);
        PeakOf("Speech", 2).ShouldBeGreaterThan(0.02f);
        // Loud, but not beyond full scale.
        PeakOf("Effects", 0.4f).ShouldBeInRange(0.4f, 1);
        music.Mood.ShouldBe("Assault");
        PeakOf("Music", 2).ShouldBeGreaterThan(0.15f);
    }
}
