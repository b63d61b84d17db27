/*
 * Clones the bank's street scene into a test application, lets time pass and checks that the guard
 * walks, one street loop is audible and the theme reaches the speakers. The scope is built first,
 * because the scene is instantiated with its camera, settings and sound services. Sound is judged
 * by the sources first and by raw samples last.
 */
using Content.Ui;
using Engine.Audio;
using Engine.Content;
using Engine.Injection;
using Game.Tests.Presentation;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Showcase;

namespace Game.Tests.Showcase;

public sealed class TourTests
{
    [Fact]
    public void The_bank_behind_the_menu_lives_and_is_heard_from_the_street()
    {
        using var test = new TestApplication();
        var (content, speakers) = (test.Application.Content, new TestSpeakers(test));
        using var cameras = test.Await(content.LoadAsync<CameraManager>("Boot/Manager"));
        using var mixer = test.Await(content.LoadAsync<AudioMixer>("Boot/Mixer"));
        using var template = test.Await(content.LoadAsync<BankTour>("Tour/Scene"));
        using var scope = Scope.Build(
            "Menu",
            builder =>
            {
                builder.RegisterTemplate(cameras.Value, null);
                builder.RegisterDefaultSettings();
                builder.RegisterSoundServices(mixer.Value);
            }
        );

        // The crew belongs to a party; the street lives without one.
        var street = template.Value.SceneObject.Clone();
        // Must go before the scope instantiates the clone, so that the line-up takes no part in
        // the scene.
        street.GetInChildren<LineUp>()!.SceneObject.DestroyImmediate();
        var tour = scope.Instantiate(street.Require<BankTour>());
        // A bystander without stops has no route, so its position would prove nothing.
        var guard = tour.SceneObject.GetAllInChildren<Bystander>().First(person => person._stops.Length > 0);
        var (firstStop, steps) = (guard.Transform.Position, new Ear(test.Application));

        test.Pass(10);

        Vector3.Distance(guard.Transform.Position, firstStop).ShouldBeGreaterThan(3);
        steps.Count("Walk").ShouldBeGreaterThan(3);
        tour.SceneObject.GetAllInChildren<Ambience>()
            .Single()
            ._places.Where(place => place.Source.Volume > 0)
            .Select(place => place.Source.Clip!.Name)
            .ShouldBe(["StreetLoop 1"]);
        // With these two turned down, what is still heard comes from elsewhere in the mix. Samples
        // recorded earlier are skipped, since they may hold steps and street noise.
        mixer.Value.SetFloat("Environment", -80);
        mixer.Value.SetFloat("Effects", -80);
        var first = speakers.Left.Count;
        test.Pass(2);
        speakers.Left.Skip(first).Max(Math.Abs).ShouldBeGreaterThan(0.05f, "the theme plays");
    }
}
