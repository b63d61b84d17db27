using Content.Baking;
using Content.Stats;
using Engine.Ui;

namespace Content.Matches;

/// <summary>
/// What it looks like where a queue leads. Each file is the picture of the gallery's entry of that name, 960 x 540, saved
/// as a JPEG.
/// </summary>
[Package("MatchPhotos")]
internal static class MatchPhotos
{
    private static readonly Dictionary<string, string> Files = new()
    {
        ["Tutorial"] = "TutorialStreet",
        ["MarketrowHeist"] = "MarketrowHall",
        ["OrreryHouseHeist"] = "MarketrowBeforeTheVault",
        ["QuarterArchiveHeist"] = "MarketrowArchive",
        ["LanternArcadeHeist"] = "CornerholdFront",
        ["GiltStreetHeist"] = "CornerholdSale",
        ["ApronNineHeist"] = "CornerholdQuay",
        ["TidewaterHeist"] = "GranitevaultYard",
        ["StampWorksHeist"] = "GranitevaultNave",
        ["OrionDeathMatch"] = "OrionHall",
        ["OrionTeamDeathMatch"] = "OrionFoyer",
        ["OrionCashGrab"] = "OrionStage",
        ["LockgateCashGrab"] = "LockgateLock",
    };

    public static IReadOnlyDictionary<string, Entry<PictureSprite>> All { get; } =
        Shelf.Named(Files.Keys, queue => StoredPictures.Read($"src/Content/Matches/Photographs/{Files[queue]}.jpg"));
}
