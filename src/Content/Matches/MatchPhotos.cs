using Content.Baking;
using Content.Stats;
using Engine.Ui;

namespace Content.Matches;

/// <summary>
/// What it looks like where a queue leads. Each file is the picture of the gallery's Photograph entry for that queue,
/// 960 x 540, saved as a JPEG.
/// </summary>
[Package("MatchPhoto", IsSplit = true)]
internal static class MatchPhotos
{
    public static IReadOnlyDictionary<string, Entry<PictureSprite>> All { get; } =
        Shelf.Named(
            [
                "Tutorial",
                "MarketrowHeist",
                "OrreryHouseHeist",
                "QuarterArchiveHeist",
                "LanternArcadeHeist",
                "GiltStreetHeist",
                "ApronNineHeist",
                "TidewaterHeist",
                "StampWorksHeist",
                "OrionDeathMatch",
                "OrionTeamDeathMatch",
                "OrionCashGrab",
                "LockgateCashGrab",
            ],
            queue => StoredPictures.Read($"src/Content/Matches/Photographs/{queue}.jpg")
        );
}
