using Content.Looks;
using Content.Showcase;
using Content.Sounds;
using Content.Ui;
using Engine.Injection;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Abstractions;
using RadazUvodarIderezi.Scripts.Core;

namespace Gallery.Showcase;

internal static class TourEntries
{
    [GalleryEntry(At = 2)]
    public static void TourFromTheMenu(Stage stage) =>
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
