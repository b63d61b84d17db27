using Content.Looks;
using Content.Showcase;
using Content.Sounds;
using Content.Ui;
using Engine.Async;
using Engine.Injection;
using Engine.Input;
using Engine.Mathematics;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Abstractions;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Showcase;

namespace Gallery.Showcase;

internal static class TourEntries
{
    [GalleryEntry(At = 2)]
    public static void TourFromTheMenu(Stage stage) => Open(stage);

    /// <summary>In a window it can be played; a picture shows a burst of fire in the lobby.</summary>
    [GalleryEntry(At = 2.5)]
    public static async Task TourOnFoot(Stage stage)
    {
        var tour = Open(stage);
        tour.Visitor._start.Pose = new Pose(new Vector3(-1, 0.44f, 5), Quaternion.Euler(0, 22));
        tour.WalkAsync().Forget();
        await Frame.Delay(TimeSpan.FromSeconds(1.5f));
        stage.Application.Input.Feed.Press(Key.Mouse0);
        await Frame.Delay(TimeSpan.FromSeconds(1.1f));
        stage.Application.Input.Feed.Release(Key.Mouse0);
    }

    private static BankTour Open(Stage stage) =>
        Scope
            .Build(
                "Tour",
                builder =>
                {
                    builder.RegisterTemplate(Cameras.Manager.Value, null);
                    builder.RegisterInstance(Mixing.Mixer.Value);
                    builder.RegisterInstance<ILogger>(NullLogger.Instance);
                    builder.Register<ObjectPoolRoot>();
                    builder.RegisterDefaultSettings();
                }
            )
            .Instantiate(Tour.Scene.Value);
}
