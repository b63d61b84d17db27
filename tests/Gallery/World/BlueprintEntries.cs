using Content.Levels;
using Content.Matches;
using Content.Ui;
using Gallery.Kit;

namespace Gallery.World;

internal static class BlueprintEntries
{
    [GalleryEntry]
    public static void Blueprints(Stage stage) =>
        stage.ShowScreen(root =>
        {
            var row = root.Columns().Covering(48);
            row.Icon(Blueprint.Of(Tutorial.Plan), 860);
            row.Icon(Blueprint.Of(Orion.Plan), 860);
        });
}
