using Content.Baking;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace Content.Ui;

/// <summary>The kinds of gear that have an item screen.</summary>
[Package("MainMenus")]
internal static class GearKinds
{
    private static Entry<FirearmCategoryPresenter> FirearmTab { get; } =
        new(() =>
            IconTab(
                new FirearmCategoryPresenter
                {
                    _icons = new()
                    {
                        [FirearmCategory.Assault] = Icons.Rifle,
                        [FirearmCategory.Smg] = Icons.MachinePistol,
                        [FirearmCategory.Shotgun] = Icons.Shotgun,
                        [FirearmCategory.Lmg] = Icons.MachineGun,
                        [FirearmCategory.Sniper] = Icons.ScopedRifle,
                        [FirearmCategory.Pistol] = Icons.Pistol,
                    },
                },
                (presenter, icon) => presenter._image = icon.Sized(56, 56),
                padding: 8
            )
        );
    private static Entry<AttachmentCategoryPresenter> FittingTab { get; } =
        new(() =>
        {
            var presenter = new AttachmentCategoryPresenter { _icons = [] };
            foreach (var (category, icon) in FittingIcons.All)
            {
                presenter._icons[category] = icon;
            }

            return IconTab(presenter, (it, icon) => it._image = icon);
        });
    private static Entry<BodyArmourCategoryPresenter> BodyArmourTab { get; } =
        new(() => Tab(new BodyArmourCategoryPresenter()));
    private static Entry<AbilityCategoryPresenter> AbilityTab { get; } = new(() => Tab(new AbilityCategoryPresenter()));
    private static Entry<CharacterCategoryPresenter> CharacterTab { get; } =
        new(() =>
            IconTab(
                new CharacterCategoryPresenter
                {
                    _icons = new()
                    {
                        [CharacterCategory.All] = Icons.More,
                        [CharacterCategory.Enforcer] = Icons.Shield,
                        [CharacterCategory.Ghost] = Icons.Unseen,
                        [CharacterCategory.Mastermind] = Icons.Briefcase,
                        [CharacterCategory.Technician] = Icons.Wrench,
                    },
                },
                (presenter, icon) => presenter._image = icon.Sized(38, 38)
            )
        );
    private static Entry<CosmeticCategoryPresenter> CosmeticTab { get; } =
        new(() => Tab(new CosmeticCategoryPresenter()));

    private static GearKind Fittings { get; } =
        new(
            GearTiles.FittingTile,
            row =>
            {
                row.AddTabs(new AttachmentCategoryCollectionPresenter(), FittingTab);
                row.Add<AttachmentCategoryCollectionBinder>();
            },
            items => items.Add<AttachmentCollectionBinder>(),
            viewed => viewed.Add<CurrentlyViewedAttachmentInstanceBinder>(),
            button => button.Add<AttachmentEquipButtonPresenter>()
        )
        {
            AddNumbers = (sheet, rows) =>
                sheet.Add(new AttachmentStatsCollectionBinder { _collectionPresenter = rows }),
            AddNote = GearParts.Unheard,
            AddDetails = GearParts.Fitting,
            HasLevels = false,
            IsPart = true,
        };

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
            button => button.Add<BodyArmourEquipButtonPresenter>()
        )
        {
            AddNumbers = (sheet, rows) =>
                sheet.Add(new BodyArmourStatsGenericCollectionBinder { _collectionPresenter = rows }),
            AddCategoryName = text => text.Add<BodyArmourCategoryLocalisationPresenter>(),
        };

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
            button => button.Add<SecondaryAbilityEquipButtonPresenter>()
        )
        {
            AddNumbers = (sheet, rows) =>
                sheet.Add(new AbilityStatsGenericCollectionBinder { _collectionPresenter = rows }),
            AddCategoryName = text => text.Add<AbilityCategoryLocalisationPresenter>(),
        };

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
            button => button.Add<CharacterEquipButtonPresenter>()
        )
        {
            AddPreview = stand =>
                stand.Loadout(isOfItem: true).Covering().SceneObject.Add<ViewedCharacterLoadoutBinder>(),
            AddCategoryName = text => text.Add<CharacterCategoryLocalisationPresenter>(),
            AddDetails = GearParts.OwnAbility,
            HasLevels = false,
            TileSize = (170, 240),
        };

    public static GearKind Looks { get; } =
        new(
            GearTiles.CosmeticTile,
            row =>
            {
                row.AddTabs(new CosmeticCategoryCollectionPresenter(), CosmeticTab);
                row.Add<CosmeticCategoryCollectionBinder>();
            },
            items => items.Add<CosmeticCollectionBinder>(),
            viewed => viewed.Add<CurrentlyViewedCosmeticItemInstanceBinder>(),
            button =>
            {
                button.Add<CosmeticEquipButtonPresenter>();
                button.Parent!.Add(new CosmeticEquipButtonEnabler { _equipButton = button });
            }
        )
        {
            AddPreview = stand =>
                stand.Loadout(isOfItem: true).Covering().SceneObject.Add<ViewedCosmeticLoadoutBinder>(),
            AddDetails = GearParts.Source,
            HasLevels = false,
            ShelfWidth = 760,
            TileSize = (170, 220),
        };

    public static T Tab<T>(T presenter, Sprite? icon = null, Action<SceneObject>? prepare = null, bool hasPips = true)
        where T : Component
    {
        var tab = Containers.Loose().Row().Tab(default, icon).SceneObject;
        prepare?.Invoke(tab);

        // Less would put its badge on the end of its name.
        tab.Padded(new Insets(8, 0, 14, 0));
        tab.GetInChildren<Text>()!.FontSize = 25;
        if (hasPips)
        {
            tab.Pips();
        }

        tab.Add<SmartInjectionRoot>();
        return tab.Add(presenter).Detached();
    }

    /// <summary>A tab whose name needs room only while it is chosen, and on small screens never.</summary>
    private static T IconTab<T>(T presenter, Action<T, Image> setIcon, float padding = 12)
        where T : Component =>
        Tab(
            presenter,
            Icons.More,
            tab =>
            {
                // Eight of them and the longest word share one line.
                tab.Padded(new Insets(padding, 0));
                var face = tab.Find("Face")!;
                face.Require<RowLayout>().Spacing = 0;
                setIcon(presenter, face.GetInChildren<Image>()!);

                // The space before the name comes and goes with it.
                var name = face.Row(8).OnlyLarge();
                name.AddRect("Space");
                face.Find("Label")!.SetParent(name);
            }
        );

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
            button => button.Add<FirearmEquipButtonPresenter>()
        )
        {
            AddPreview = stand => stand.Firearm().SceneObject.Add<ViewedFirearmLoadoutBinder>(),
            AddBelow = GearParts.Fitted,
            AddNumbers = (sheet, rows) =>
                sheet.Add(new FirearmStatsCollectionBinder { _collectionPresenter = rows, isPrimary = isPrimary }),
            AddCategoryName = text => text.Add<FirearmCategoryLocalisationPresenter>(),
            AddNote = GearParts.Unheard,
            Fittings = Fittings,
        };
}
