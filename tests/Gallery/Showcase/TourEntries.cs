/*
 * Runs the bank tour without its line-up. It clones the tour's street, removes the line-up from
 * the copy, and has a scope with the services registered here instantiate the tour from it.
 */
using Content.Looks;
using Content.Showcase;
using Content.Sounds;
using Content.Ui;
using Engine.Injection;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Abstractions;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Showcase;

namespace Gallery.Showcase;

internal static class TourEntries
{
    /// <summary>Without a party the street is empty. The menus begin over a picture of it, Ui/Menus/Bank.jpg.</summary>
    [GalleryEntry(At = 2)]
    public static void TourFromTheMenu(Stage stage)
    {
        var street = Tour.Scene.Value.SceneObject.Clone();
        // Taken out of the clone, so the shared scene keeps its line-up, and destroyed at once, so
        // it is gone before the scope instantiates the tour.
        street.GetInChildren<LineUp>()!.SceneObject.DestroyImmediate();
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
            .Instantiate(street.Require<BankTour>());
    }
}
