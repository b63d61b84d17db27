using Content.Heist;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Gallery.Heist;

internal static class ComputerEntries
{
    /// <summary>Before and during the hack.</summary>
    [GalleryEntry]
    public static IEnumerable<Entry> All() =>
        new[] { false, true }.Select(isHacked => new Entry(
            isHacked ? "ComputerHacked" : "Computer",
            stage =>
            {
                var computer = Computers.Build(90, Signal.Interacted(1));
                computer.Require<OutlineRoot>()._outlines.Clear();
                stage.ShowInStudio(computer, yaw: -25, pitch: 22);
                computer.Find("Tool")!.IsActive = computer.Find("Hack")!.IsActive = isHacked;
                computer.Find("Login")!.IsActive = computer.Find("Indicator")!.IsActive = !isHacked;
            }
        ));

    [GalleryEntry]
    public static IEnumerable<Entry> Wireless() =>
        [
            new(
                nameof(Wireless),
                static stage =>
                {
                    var set = WirelessSets.Build();
                    set.Require<OutlineRoot>()._outlines.Clear();
                    stage.ShowInStudio(set, yaw: -25, pitch: 15);
                }
            ),
        ];
}
