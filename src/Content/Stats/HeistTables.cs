/*
 * Holds the lookup tables of a heist: what loot is worth and weighs, how objective items are named
 * and pictured, which icon goes with an interaction, and the colours of friend, enemy and neutral.
 * Each is an entry that builds one asset, and the four do not depend on each other. The lookups
 * are keyed by enum values, and the three that hold icons have a fallback sprite beside them. Loot
 * builds the rows of the first table.
 */
using Content.Baking;
using Content.Ui;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Progression;

namespace Content.Stats;

/// <summary>What is carried in a heist, and the marks by which the player tells things apart.</summary>
[Package("HeistTables")]
internal static class HeistTables
{
    /// <summary>
    /// The two numbers are value in thousands and weight, and their ratio sets how well a load
    /// pays: the tiara gives 150 / 20 = 7.5 for each unit of weight, the painting 60 / 45, about
    /// 1.3. Cash and CashGrabPayload share a name and an icon but not their numbers. The
    /// multipliers stay at 1 through Easy, then rise by 0.25 with each difficulty up to 2.75.
    /// </summary>
    public static Entry<LootItemAsset> LootItems { get; } =
        new(() =>
            new()
            {
                _defaultSprite = Icons.Bag,
                _lootItemLookup = new()
                {
                    [LootItemType.None] = Loot("NONE", 0, 0, Icons.Bag),
                    [LootItemType.Cash] = Loot("CASH", 10, 10, Icons.Cash),
                    [LootItemType.Jewelery] = Loot("JEWELLERY", 15, 8, Icons.Gem),
                    [LootItemType.Gold] = Loot("GOLD", 45, 30, Icons.Gold),
                    [LootItemType.Painting] = Loot("PAINTING", 60, 45, Icons.Bag),
                    [LootItemType.Server] = Loot("SERVER", 50, 50, Icons.Display),
                    [LootItemType.FileBox] = Loot("FILE_BOX", 20, 20, Icons.Document),
                    [LootItemType.CashGrabPayload] = Loot("CASH", 50, 20, Icons.Cash),
                    [LootItemType.TestPayload] = Loot("TEST", 1, 0, Icons.Bag),
                    [LootItemType.Tiara] = Loot("TIARA", 150, 20, Icons.Crown),
                    [LootItemType.Sculpture] = Loot("SCULPTURE", 110, 60, Icons.Trophy),
                },
                _lootMultiplierLookup = new()
                {
                    [Difficulty.Tutorial] = 1,
                    [Difficulty.Easy] = 1,
                    [Difficulty.Normal] = 1.25f,
                    [Difficulty.Hard] = 1.5f,
                    [Difficulty.VeryHard] = 1.75f,
                    [Difficulty.Vexholm] = 2,
                    [Difficulty.Grimvale] = 2.25f,
                    [Difficulty.Ashmark] = 2.5f,
                    [Difficulty.Dreadfall] = 2.75f,
                },
            }
        );

    /// <summary>
    /// The two keycards have the same sprite, so only their names tell them apart. C4 has the same
    /// icon here as in InteractActions; change both to keep them alike.
    /// </summary>
    public static Entry<ObjectiveItemAsset> ObjectiveItems { get; } =
        new(() =>
            new()
            {
                _defaultSprite = Icons.Briefcase,
                _objectiveItemLookup = new()
                {
                    [ObjectiveItemType.Keycard] = new() { Name = "ITEM_KEYCARD", Sprite = Icons.KeyCard },
                    [ObjectiveItemType.KeycardVip] = new() { Name = "ITEM_KEYCARD_VIP", Sprite = Icons.KeyCard },
                    [ObjectiveItemType.C4] = new() { Name = "ITEM_CHARGE", Sprite = Icons.Grenade },
                    [ObjectiveItemType.File] = new() { Name = "ITEM_FILE", Sprite = Icons.Document },
                },
            }
        );

    /// <summary>
    /// None has a row whose sprite is null, which differs from having no row: the key is found, and
    /// its value is no picture.
    /// </summary>
    public static Entry<InteractActionAsset> InteractActions { get; } =
        new(() =>
            new()
            {
                _notFoundSprite = Icons.Question,
                _spriteLookup = new()
                {
                    [InteractActionType.Default] = Icons.Forward,
                    [InteractActionType.None] = null,
                    [InteractActionType.PlaceDrill] = Icons.Drill,
                    [InteractActionType.Lockpick] = Icons.Key,
                    [InteractActionType.C4] = Icons.Grenade,
                    [InteractActionType.Revive] = Icons.Health,
                    [InteractActionType.Loot] = Icons.Bag,
                    [InteractActionType.Hack] = Icons.Keyboard,
                    [InteractActionType.UseKeycard] = Icons.KeyCard,
                    [InteractActionType.OpenDoor] = Icons.Unlocked,
                    [InteractActionType.Repair] = Icons.Wrench,
                    [InteractActionType.Ziptie] = Icons.Handcuffs,
                },
            }
        );

    /// <summary>
    /// Each secondary colour is its main colour at 0.45 alpha, taken from the same UiColors member,
    /// so a change in the palette moves both. Changing the member for one side here means changing
    /// it in two places.
    /// </summary>
    public static Entry<FriendAndEnemyDescriptionAsset> Sides { get; } =
        new(() =>
            new()
            {
                FriendColor = UiColors.Info,
                FriendSecondaryColor = UiColors.Info.WithAlpha(0.45f),
                EnemyColor = UiColors.Danger,
                EnemySecondaryColor = UiColors.Danger.WithAlpha(0.45f),
                NeutralColor = UiColors.Text,
                NeutralSecondaryColor = UiColors.Text.WithAlpha(0.45f),
            }
        );

    /// <summary>
    /// The name gets its prefix here, so callers pass GOLD and not LOOT_GOLD. Thousands and weight
    /// are both plain integers: swapped, they still compile. Gold is 45 and 30, worth 45,000 at a
    /// weight of 30.
    /// </summary>
    private static LootItemInfo Loot(string name, int thousands, int weight, Sprite icon) =>
        new()
        {
            Name = $"LOOT_{name}",
            CashValueInThousands = thousands,
            Encumbrance = weight,
            Sprite = icon,
        };
}
