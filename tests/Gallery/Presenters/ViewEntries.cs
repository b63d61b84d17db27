/*
 * Shows store tabs, a toggled view and some layout helpers on one screen, and the watermark
 * overlay on another. The first entry builds its panels in the screen callback, then finishes the
 * tab setup and works the controls from code, so that it ends with a tab chosen and the view
 * toggled. The second fills a service container and creates the overlay through it.
 */
using Content.Ui;
using Engine.Async;
using Engine.Scenes;
using Engine.Ui;
using Gallery.Kit;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Gallery.Presenters;

internal static class ViewEntries
{
    /// <summary>Tabs that are added late, a view that is toggled, and the helpers of layout.</summary>
    [GalleryEntry(At = 1)]
    public static async Task PresenterViews(Stage stage)
    {
        var root = stage.ShowScreen(screen =>
        {
            var columns = screen.Frame("Views").Body.Columns().GrowTall();
            AddTabs(columns.Panel().Grow());
            AddToggle(columns.Panel().Grow());
            AddHelpers(columns.Panel().Grow());
        });

        // Setup is completed only after AddTabs has added all the tabs, and a frame passes before
        // one is selected.
        root.GetInChildren<StoreTabViewButtons>()!.SetupComplete();
        await Frame.Next();
        // Tabs count from zero in the order of the array in AddTabs, so index 1 is "Gold".
        root.GetAllInChildren<TabButton>()[1].Select();
        root.GetInChildren<ToggleViewButton>()!._button.Click();
    }

    /// <summary>In the lower right corner, as during a match.</summary>
    [GalleryEntry]
    public static void PresenterWatermark(Stage stage)
    {
        var services = stage.Services(builder =>
        {
            builder.RegisterInstance(new VersionAsset { AlphaNumericVersion = "1a2b3" });
            builder.Register<GlobalPayloads>();
            builder.Register<LogAttributesSource>();
        });
        stage.ShowScreen(_ => { }, services);
        services.Instantiate(Overlays.Watermark.Value);
        // The match id arrives after the overlay was created, so the overlay meets a value that
        // comes late.
        services.Resolve<GlobalPayloads>().Upsert(GlobalPayloads.MatchIdName, "7C41E0B2");
    }

    private static void AddTabs(SceneObject panel)
    {
        panel.Section("Store tabs");
        var (headers, pages) = (panel.Row(Space.Hair), panel.AddRect("Pages").GrowTall());
        var tabs = headers.Add<StoreTabViewButtons>();
        foreach (
            var (name, icon) in ((string, Sprite)[])[("Cash", Icons.Cash), ("Gold", Icons.Gold), ("Safes", Icons.Safe)]
        )
        {
            // The three views cover the same rectangle, so they would lie on top of each other if
            // more than one were shown.
            var view = pages.View(name).Covering();
            view.Body!.SceneObject.Icon(icon, 160, UiColors.Gold).Pinned(Anchor.Center, 160, 160);
            tabs.Add(headers.Tab(name), view);
        }
    }

    private static void AddToggle(SceneObject panel)
    {
        panel.Section("Toggled view");
        var button = panel.Button("Details").SceneObject;
        // The holder has a fixed height of 120 and the view merely covers it, so toggling the view
        // needs no room from the panel.
        var view = panel.AddRect("Holder").Tall(120).View("Details").Covering();
        view.Body!.SceneObject.Words("The guard changes at midnight, and takes the keys along.", TextStyle.Body)
            .Covering();
        button.Add(new ToggleViewButton { _uiView = view });
    }

    private static void AddHelpers(SceneObject panel)
    {
        panel.Section("A price keeps its room");
        var row = panel.Row();
        row.Words("The complete collection of masks for a long winter evening", TextStyle.Lead);
        // The long words compete with the price for the width of the row; only the price gets the
        // component that holds its minimum size.
        row.Words("$1,250,000", TextStyle.Lead).Colored(UiColors.Gold).SceneObject.Add<EnforceTextMinDimensions>();

        panel.Gap(Space.Near);
        panel.Section("The first badge hides the second");
        var badges = panel.Row();
        // The order of the array decides which badge wins: "Offer" comes first, so "New" is the
        // one to give way.
        badges.Add(
            new MutuallyExclusiveTransforms
            {
                _transforms =
                [
                    badges.Row().Chip("Offer", UiColors.Gold).Transform,
                    badges.Row().Chip("New", UiColors.Info).Transform,
                ],
            }
        );

        panel.Gap(Space.Near);
        panel.Section("A ring copies a plate");
        var holder = panel.AddRect("Holder").Tall(120);
        var plate = holder.Plate("Plate", Plates.Field).Pinned(Anchor.Center, 240, 90);
        // The ring gets no place of its own. It takes the plate's 240 by 90, and both share one
        // holder, so the copied rectangle means the same spot.
        holder
            .Plate("Ring", Plates.Outline, UiColors.Accent)
            .SceneObject.Add(new CopyRectTransform { _rectTransformToCopy = plate.RectTransform });
    }
}
