using BackendData;
using Content.Baking;
using Content.Stats;
using RadazUvodarIderezi.Scripts.Content;

namespace Content.Ui;

/// <summary>The marks of the two tracks. All else about them comes from the services.</summary>
[Package("MainMenus")]
internal static class TrackIcons
{
    public static IReadOnlyDictionary<string, Entry<ProgressionTrackInventoryConfigAsset>> All { get; } =
        Shelf.Of(
            [Tracks.Pass, Tracks.Reputation],
            track => new ProgressionTrackInventoryConfigAsset
            {
                _icon = track == Tracks.Pass ? Icons.Ticket : Icons.Star,
            }
        );
}
