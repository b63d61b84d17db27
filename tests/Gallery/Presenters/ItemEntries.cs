using BackendData;
using Content.Ui;
using Engine.Scenes;
using Engine.Ui;
using Gallery.Kit;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace Gallery.Presenters;

internal static class ItemEntries
{
    /// <summary>Two categories of a catalogue, named by short id and by suffix; the right one opens at its last item.</summary>
    [GalleryEntry(At = 1)]
    public static void PresenterItems(Stage stage)
    {
        var services = stage.Services(builder =>
        {
            builder.RegisterInstance(JsonSerializerFactory.Default);
            builder.Register<TypeLookup>();
            builder.Register<AnimatedReactivePropertyFactory>();
            builder.RegisterGlobalModel();
            builder.Register<FirearmCatalogue>();
        });
        var firearms = services.Resolve<FirearmCatalogue>();
        firearms.LoadCatalogItems(ItemCatalogue.All);
        firearms.LoadAllInventoryInstances([]);
        services.Resolve<GlobalModel>().LoadoutPresetsModel.ViewedInventoryInstance.Value =
            firearms.GetCategoryInstances(FirearmCategory.Pistol)[^1];

        stage.ShowScreen(
            screen =>
            {
                var columns = screen.Frame("Items").Body.Columns().Tall(380);
                AddList(columns.Panel().Grow(), FirearmCategory.Shotgun);
                AddList(columns.Panel().Grow(), FirearmCategory.Pistol);
            },
            services
        );
    }

    private static void AddList(SceneObject panel, FirearmCategory category)
    {
        panel.Section(category.ToString());
        var scroll = panel.ScrollList();
        panel.Add(new Firearms { _category = category });
        panel.Add(new Tiles { _subPresenterTemplate = TileTemplate(), _subPresenterParent = scroll.Content! });
        panel.Add(new SnapScrollToViewedItem { _scrollRect = scroll, _contentPanel = scroll.Content! });
    }

    private static Tile TileTemplate()
    {
        var row = Containers.Loose().Row().Tall(88).Padded(new Insets(Space.Apart, 0));
        row.Plate("Plate", Plates.Field).Covering();
        row.Add(new ShortIdLocalisationPresenter { _nameText = row.Label(default, TextStyle.Lead).Grow() });
        row.Label(default, TextStyle.Small)
            .SceneObject.Add(new LocalisationSuffixPresenter<InventoryRarity> { _prefix = "Rarity: " });
        return row.Add<Tile>().AsTemplate();
    }

    private sealed class Tile : InventoryInstancePresenter
    {
        public override IEnumerable<IDisposable> BindInternal(InventoryInstance model) =>
            [
                .. base.BindInternal(model),
                GetComponentsBinder<ShortId>.BindComponents(SceneObject, model.Config.Id),
                GetComponentsBinder<InventoryRarity>.BindComponents(SceneObject, model.Config.Rarity),
            ];
    }

    private sealed class Tiles : CollectionPresenter<InventoryInstance, Tile>;

    private sealed class Firearms
        : StaticCategoryCollectionBinder<FirearmCategory, FirearmCatalogue, FirearmInventoryConfig>;
}
