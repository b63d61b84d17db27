/*
 * Checks authored content as the running game sees it, and the rules by which skills and
 * throwables describe themselves. The first test starts a game, waits for the main menu and takes
 * each catalogue item through its caches and asset lookup, with demands that depend on the kind of
 * item. The other two work on the content directly and need no game.
 */
using BackendData;
using Content.Stats;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace Game.Tests.Stats;

public sealed class ItemAssetTests
{
    [Fact]
    public void In_the_main_menu_every_item_of_the_catalogue_has_its_stats_loaded_and_its_assets_listed()
    {
        using var game = new TestGame();
        var menus = game.AwaitState<MainMenusLauncher>();
        var lookup = menus.Resolve<AssetLookup>();

        foreach (var item in ItemCatalogue.All)
        {
            switch (item)
            {
                case FirearmInventoryConfig firearm:
                    var (loaded, authored) = (
                        Loaded<FirearmStatsAsset>(item.Id),
                        FirearmSheets.All[item.Id.Value!].Value
                    );
                    // The loaded and authored sheets are separate objects, so they are compared by
                    // the text of their stats at the highest level, which brings in the gains of
                    // the levels as well.
                    AtItsBest(loaded).ShouldBe(AtItsBest(authored));
                    loaded.AttachmentStats.ShouldBe(
                        Attachments.KitOf(firearm).Select(part => Loaded<AttachmentStatsAsset>(part.Id))
                    );
                    Listed<FirearmAssets>(item.Id);
                    Listed<FirearmSkin>([.. firearm.SkinIds]);
                    break;
                case CharacterInventoryConfig heister:
                    // Follows the character's stats to the id of its skill tree and then to the
                    // tree, which must fill each tier of each branch with one skill's worth of
                    // places.
                    Loaded<SkillTreeAsset>(Loaded<CharacterStatsAsset>(item.Id).SkillTreeID)
                        .GetSkillList()
                        .Count.ShouldBe(SkillPrices.Branches * SkillPrices.Tiers.Count);
                    Listed<CharacterAssets>(item.Id);
                    Listed<CharacterSkin>([.. heister.SkinIds]);
                    break;
                case BodyArmourInventoryConfig armour:
                    Loaded<BodyArmourStatsAsset>(item.Id)
                        .BuildBodyArmourStats(0)
                        .HitPointStatsModifiers.ShouldNotBeEmpty();
                    Listed<BodyArmourAssets>(item.Id);
                    Listed<BodyArmourSkin>([.. armour.SkinIds]);
                    break;
                case AttachmentInventoryConfig:
                    Loaded<AttachmentStatsAsset>(item.Id).FirearmStatsModifiers.StatModifiers.ShouldNotBeEmpty();
                    break;
                case AbilityInventoryConfig ability:
                    Loaded<AbilityConfig>(item.Id).Category.ShouldBe(ability.Category);
                    break;
                case CosmeticInventoryConfig look:
                    // Indexed by the number of the category, so the order here must be that of the
                    // enum. A category beyond the fourth would throw.
                    Action<ShortId[]>[] byCategory =
                    [
                        Listed<MaskAssets>,
                        Listed<SuitAssets>,
                        Listed<GloveAssets>,
                        Listed<BagAssets>,
                    ];
                    byCategory[(int)look.Category]([item.Id]);
                    break;
            }
        }

        T Loaded<T>(ShortId id)
            where T : EngineObject => menus.Resolve<AssetCache<T>>().GetAsset(id);

        // The ids found are dropped: only an exception from the lookup can make this fail.
        void Listed<T>(params ShortId[] ids) => Array.ForEach(ids, id => lookup.GetNetworkAssetId<T>(id));
    }

    [Fact]
    public void A_skill_knows_its_place_price_neighbours_and_words()
    {
        var tree = SkillTrees.All["Ghost"].Value;
        var skills = tree.GetSkillList();

        // The list runs branch by branch with four tiers each, so 6 is tier 2 of the branch that
        // holds 4 to 7. Hence 4 has nothing before it and 7 nothing after it.
        tree.GetSkillLocationInfo(skills[6]).ShouldBe(new("BRANCH_QUICKSTEP", 2, 0));
        tree.GetSkillCostInfo(skills[6]).ShouldBe(new(5, 4, 8));
        tree.GetPreviousTierSkills(skills[6]).ShouldBe([skills[5]]);
        tree.GetNextTierSkills(skills[6]).ShouldBe([skills[7]]);
        tree.GetPreviousTierSkills(skills[4]).ShouldBeEmpty();
        tree.GetNextTierSkills(skills[7]).ShouldBeEmpty();
        // A skill that is not in the tree has no price there, and asking for one throws.
        Should.Throw<InvalidOperationException>(() => tree.GetSkillCostInfo(new SkillAsset()));

        // Both tables go into one dictionary, so a key that occurs twice, even across the two,
        // throws here.
        var english = new Content.Texts.SkillNameTexts()
            .Rows.Concat(new Content.Texts.SkillEffectTexts().Rows)
            .ToDictionary(row => row.Key, row => row.Texts[0]);
        english["Duck_DESCRIPTION"].ShouldBe("Time to crouch −10%. Aced: −20%.");
        // Branch keys and skill names serve as text keys, so a new one needs a row in the tables.
        SkillTrees
            .All.Values.SelectMany(each =>
                each.Value.Branches.Keys.Concat(each.Value.GetSkillList().Select(skill => skill.Name))
            )
            .ShouldBeSubsetOf(english.Keys);
    }

    [Fact]
    public void A_throwable_describes_what_it_does_at_its_level_and_nothing_else()
    {
        // The calls append to one list, so the rows below follow their order: two, two and three.
        // The flash has no row for damage and the blast none for stunning, which is the "nothing
        // else" of the name.
        List<StatModel> rows = [];

        ExplosionSheets.FlashBurst.Value.PopulateSimplifiedStats(rows, level: 1);
        ExplosionSheets.ShrapnelBlast.Value.PopulateSimplifiedStats(rows, level: 2);
        DeployableSheets.All["MedicSatchel"].Value.PopulateSimplifiedStats(rows, level: 3);

        rows.Select(row => $"{row.NameKey.Value} {row.CompareValue:0.##}")
            .ShouldBe([
                "STAT_EXPLOSION_RADIUS 9",
                "STAT_EXPLOSION_STUN_DURATION 4.3",
                "STAT_EXPLOSION_RADIUS 6.25",
                "STAT_EXPLOSION_DAMAGE 304.5",
                "STAT_THROWABLE_RADIUS 4.2",
                "STAT_THROWABLE_DURATION 16.2",
                "STAT_HEALTH_PER_SECOND 14",
            ]);
    }

    /// <summary>
    /// Applies the gains of the levels up to the highest and gives the result as text, so that two
    /// sheets can be compared field by field.
    /// </summary>
    private static string AtItsBest(FirearmStatsAsset firearm)
    {
        LevelStatsUtil.ApplyLevelStatModifiers(
            firearm.FirearmStats,
            firearm.GetLevelStats(Upgrades.MaxLevel),
            Upgrades.MaxLevel,
            out var stats
        );
        return stats.ToString();
    }
}
