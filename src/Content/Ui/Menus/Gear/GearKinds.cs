using Content.Baking;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.UI;

namespace Content.Ui;

/// <summary>The kinds of gear that have an item screen.</summary>
[Package("MainMenus")]
internal static class GearKinds
{
    private static Entry<FirearmCategoryPresenter> FirearmTab { get; } = new(() => Tab(new FirearmCategoryPresenter()));
    private static Entry<BodyArmourCategoryPresenter> BodyArmourTab { get; } =
        new(() => Tab(new BodyArmourCategoryPresenter()));
    private static Entry<AbilityCategoryPresenter> AbilityTab { get; } = new(() => Tab(new AbilityCategoryPresenter()));
    private static Entry<CharacterCategoryPresenter> CharacterTab { get; } =
        new(() => Tab(new CharacterCategoryPresenter()));

    public static GearKind Primary { get; } = Firearms(isPrimary: true);
    public static GearKind Secondary { get; } = Firearms(isPrimary: false);

    public static GearKind Armour { get; } =
        new(
            GearTiles.BodyArmourTile,
            row =>
            {
                row.AddTabs(new BodyArmourCategoryCollectionPresenter(), BodyArmourTab);
                row.Add<BodyArmourCategoryCollectionBinder>();
            },
            items => items.Add<BodyArmourCollectionBinder>(),
            viewed => viewed.Add<CurrentlyViewedBodyArmourInstanceBinder>(),
            (sheet, rows) => sheet.Add(new BodyArmourStatsGenericCollectionBinder { _collectionPresenter = rows }),
            button => button.Add<BodyArmourEquipButtonPresenter>(),
            stand => stand.ItemPicture()
        );

    public static GearKind Throwable { get; } =
        new(
            GearTiles.ThrowableTile,
            row =>
            {
                row.AddTabs(new AbilityCategoryCollectionPresenter(), AbilityTab);
                row.Add<ThrowableAbilityCategoryCollectionBinder>();
            },
            items => items.Add<AbilityCollectionBinder>(),
            viewed => viewed.Add<CurrentlyViewedAbilityInstanceBinder>(),
            (sheet, rows) => sheet.Add(new AbilityStatsGenericCollectionBinder { _collectionPresenter = rows }),
            button => button.Add<SecondaryAbilityEquipButtonPresenter>(),
            stand => stand.ItemPicture()
        );

    public static GearKind Heister { get; } =
        new(
            GearTiles.HeisterTile,
            row =>
            {
                row.AddTabs(new CharacterCategoryCollectionPresenter(), CharacterTab);
                row.Add<CharacterCategoryCollectionBinder>();
            },
            items => items.Add<CharacterCollectionBinder>(),
            viewed => viewed.Add<CurrentlyViewedCharacterInstanceBinder>(),
            null,
            button => button.Add<CharacterEquipButtonPresenter>(),
            stand => stand.ItemPicture()
        )
        {
            TileSize = (170, 240),
        };

    private static T Tab<T>(T presenter)
        where T : Component
    {
        var tab = Containers.Loose().Row().Tab(default).SceneObject;
        tab.Padded(new Engine.Ui.Insets(14, 0));
        tab.Pips(hasUpgrades: false);
        tab.Add<SmartInjectionRoot>();
        return tab.Add(presenter).Detached();
    }

    private static void AddTabs<TCategory, TPresenter>(
        this SceneObject row,
        CategoryCollectionPresenter<TCategory, TPresenter> strip,
        Entry<TPresenter> tab
    )
        where TCategory : struct, Enum
        where TPresenter : Component, IPresenter<TCategory>
    {
        (strip._subPresenterTemplate, strip._subPresenterParent) = (tab.Value, row.RectTransform);
        row.Add(strip);
    }

    private static GearKind Firearms(bool isPrimary) =>
        new(
            GearTiles.FirearmTile,
            row =>
            {
                row.AddTabs(new FirearmCategoryCollectionPresenter(), FirearmTab);
                row.Add(new FirearmCategoryCollectionBinder { IsPrimary = isPrimary });
            },
            items => items.Add(new FirearmCollectionBinder { IsPrimary = isPrimary }),
            viewed => viewed.Add<CurrentlyViewedFirearmInstanceBinder>(),
            (sheet, rows) =>
                sheet.Add(new FirearmStatsCollectionBinder { _collectionPresenter = rows, isPrimary = isPrimary }),
            button => button.Add<FirearmEquipButtonPresenter>(),
            stand => stand.ItemPicture()
        );
}
