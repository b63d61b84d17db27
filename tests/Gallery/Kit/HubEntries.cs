using Content.Rigs;
using Content.Ui;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Gallery.Kit;

internal static class HubEntries
{
    /// <summary>The parts of a screen below the top bar. Try it with <c>--size 640x360</c> too.</summary>
    [GalleryEntry(At = 1)]
    public static void KitHub(Stage stage)
    {
        List<StatPresenter> stats = [];
        stage.ShowScreen(root =>
        {
            root.Add<SmallScreenCanvas>();
            var hub = root.Hub();
            hub.Hints.BackHint();
            var columns = hub.Body.Columns(Space.Wide);
            Tiles(columns.ScrollGrid(262, 178).Wide(560, small: 400).Items);
            columns.Spring();
            var sheet = columns.Sheet();
            var place = sheet.Head.Place(Portraits.Of("Tavrin"));
            place.District.SetLocalisationKey("RARITY_Rare");
            place.Name.SetLocalisationKey("CONTINUE");
            stats.AddRange(Enumerable.Range(0, 4).Select(_ => sheet.Middle.Stat()));
            sheet.Buttons.Button("BACK", Icons.Upgrade);
            sheet.Buttons.PrimaryButton("CONFIRM", Icons.Check).Tall(76).Default();
        });
        stats[0].Bind(Row("STAT_DAMAGE", before: 58, after: 34, best: 66));
        stats[1].Bind(Row("STAT_FIRE_RATE", before: 20, after: 70, best: 75));
        stats[2].Bind(Row("STAT_RANGE", before: 57, after: 57, best: 70));
        stats[3].Bind(new StatModel { NameKey = "TRY_AGAIN", descriptionOnly = true });
    }

    private static void Tiles(SceneObject grid)
    {
        foreach (
            var (index, (key, color)) in new[]
            {
                ("RARITY_Common", UiColors.Common),
                ("RARITY_Rare", UiColors.Rare),
                ("RARITY_Epic", UiColors.Epic),
                ("RARITY_Legendary", UiColors.Legendary),
                ("RARITY_Mythic", UiColors.Mythic),
            }.Index()
        )
        {
            var tile = grid.Item(key, color);
            tile.Name.SetLocalisationKey(key);
            tile.Art.Picture(Icons.Rifle).Covering();
            tile.Foot.Words("Lv 6", TextStyle.Number with { Size = 18 });
            tile.Foot.Bar(0.2f * index, UiColors.Muted, height: 5).Grow();
            tile.Chosen.IsActive = index == 0;
            if (index % 2 == 1)
            {
                tile.Root.Badge("2");
            }
            else
            {
                tile.Root.UpgradeBadge();
            }
        }
    }

    private static StatModel Row(string key, float before, float after, float best) =>
        new()
        {
            NameKey = key,
            BaseValue = before,
            CompareValue = after,
            BasePercentage = before / 100,
            ComparePercentage = after / 100,
            MaxPotentialPercentage = best / 100,
        };
}
