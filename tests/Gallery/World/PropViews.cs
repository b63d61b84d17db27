/*
 * Shows each listed piece of loot or device in the studio at one fixed angle, always as a clone,
 * so that the shared prop itself stays off the stage.
 */
using Content.Props;

namespace Gallery.World;

internal static class PropViews
{
    [GalleryEntry]
    public static IEnumerable<Entry> Props() =>
        new[]
        {
            Loot.Cash,
            Loot.GoldBars,
            Loot.Jewellery,
            Loot.Bag,
            Devices.Drill,
            Devices.Safe,
            Devices.Keypad,
            Devices.SecurityCamera,
            Devices.Laptop,
        }.Select(prop => new Entry(
            $"Prop{prop.Name}",
            stage => stage.ShowInStudio(prop.Value.Clone(), yaw: -35, pitch: 22)
        ));
}
