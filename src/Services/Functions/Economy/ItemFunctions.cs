/*
 * Carries out a player's requests about owned gear: granting required items, upgrading, fitting
 * attachments and choosing skills. Each request finds the item, checks the wish against the rules
 * and the item's or player's level, changes the opened instance, and ends in one commit that also
 * yields the answer. The checks for attachments and skills throw a refusal; saving lets it
 * through, while the variants for presets turn it into false, so both keep the same rules.
 */
using BackendData;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Utils;

namespace Services.Functions;

/// <summary>Starter gear, and what a player does to the gear they own.</summary>
public static class ItemFunctions
{
    public static CheckInventoryRequirementsResult CheckInventoryRequirements(this PlayerEconomy player)
    {
        // The filter runs lazily, just before each grant, so an id that is listed twice is looked
        // up again after its first grant.
        foreach (var id in player.Rules.Required.RequiredInventoryItems.Where(id => player.GetItems(id).Count == 0))
        {
            player.Grant(id, 1);
        }

        // This commits as well, so the grants above are stored with the corrected deadlines.
        return new() { InventoryUpdate = player.CorrectDeadlines() };
    }

    /// <summary>Opens whatever has a deadline, which corrects it, and stores what was changed until now.</summary>
    public static InventoryUpdate CorrectDeadlines(this PlayerEconomy player)
    {
        player.GetItems(config => config is SafeInventoryConfig or SideJobInventoryConfig);
        return player.Commit();
    }

    /// <summary>
    /// Takes spare copies and cash, raises the level by one and credits experience. Charge may
    /// still refuse after the checks here, which is harmless before the commit.
    /// </summary>
    public static UpgradeInventoryItemResult UpgradeInventoryItem(
        this PlayerEconomy player,
        UpgradeInventoryInstanceRequest request
    )
    {
        var item = player.GetItem(request.InstanceId);
        var level = item.Require<UpgradableInventoryComponent>().Level;
        Refuse.Unless(
            player.Rules.Upgrades.TryGetUpgradeData(item.Config, level.Value, out var price),
            PlayFabErrorCode.InvalidRequest,
            "The item is at its last level."
        );
        // One copy is the item itself and cannot be spent. With 5 uses left, a price of 4 copies
        // passes and leaves 1; a price of 5 is refused.
        Refuse.If(
            item.RemainingUses.Value - 1 < price.DuplicatesRequired,
            PlayFabErrorCode.NoRemainingUses,
            $"The next level takes {price.DuplicatesRequired} spare copies."
        );

        player.Charge(CurrencyCode.CA, price.CashRequired);
        // At least one copy remains, so Use marks the item as changed and does not remove it. The
        // level raised on the next line is therefore stored without a further call to Change.
        player.Use(item, price.DuplicatesRequired);
        level.Value++;
        player.Credit(player.Reputation.Config.XpCurrencySymbol, price.XpGranted);
        return new() { InventoryUpdate = player.Commit() };
    }

    public static SaveAttachmentsResult SaveAttachments(this PlayerEconomy player, SaveAttachmentsRequest request)
    {
        var item = player.GetItem(request.ItemInstanceId);
        var flags = item.Require<AttachmentFlagsComponent>().Value;
        // Must come before the assignment, which replaces the whole set of flags; the request
        // names all that shall be fitted, not only what is new.
        CheckFitting(item, request.AttachmentEquipFlags);

        flags.Value = request.AttachmentEquipFlags;
        player.Change(item);
        return new() { InventoryUpdate = player.Commit() };
    }

    /// <summary>The points are counted here; what the request says of them is not believed.</summary>
    public static SaveSkillsResult SaveSkills(this PlayerEconomy player, SaveSkillsRequest request)
    {
        var item = player.GetItem(request.ItemInstanceId);
        var skills = item.Require<SkillFlagsComponent>();
        // The price is that of the complete selection, since both sets of flags are replaced below
        // and points spent earlier are not added.
        var points = CheckSkills(player, request.SkillFlags, request.AcedSkillFlags);

        skills.Skills.SetFirstBlockFlagValue(request.SkillFlags);
        skills.AcedSkills.SetFirstBlockFlagValue(request.AcedSkillFlags);
        skills.SkillPointsUsed = points;
        player.Change(item);
        return new() { InventoryUpdate = player.Commit() };
    }

    /// <summary>Whether one of the player's firearms of this kind has unlocked these attachments.</summary>
    internal static bool MayFit(this PlayerEconomy player, ShortId firearmId, ushort attachments) =>
        player.GetItems(firearmId).Exists(item => IsAllowed(() => CheckFitting(item, attachments)));

    /// <summary>More or fewer bits than a heister's skills have are nobody's.</summary>
    internal static bool MayLearn(this PlayerEconomy player, ReactiveBitArray skills, ReactiveBitArray? aced) =>
        skills.GetCapacity() == ReactiveBitArray.BitsPerBlock
        && aced?.GetCapacity() is null or ReactiveBitArray.BitsPerBlock
        && IsAllowed(() => CheckSkills(player, skills.GetFirstBlock(), aced?.GetFirstBlock() ?? 0));

    /// <summary>
    /// Only a refusal becomes false; any other exception passes through to the caller.
    /// </summary>
    private static bool IsAllowed(Action check)
    {
        try
        {
            check();
            return true;
        }
        catch (Refusal)
        {
            return false;
        }
    }

    /// <summary>
    /// Bit n of the flags stands for place n in the firearm's kit, and a firearm of level L has
    /// unlocked places 0 to L. At level 2, flags of binary 1001 ask for places 0 and 3; only place
    /// 0 is found, so one match against two set bits is refused.
    /// </summary>
    private static void CheckFitting(InventoryInstance item, ushort attachments)
    {
        var level = item.Require<UpgradableInventoryComponent>().Level.Value;
        var fitted = Attachments
            .KitOf((FirearmInventoryConfig)item.Config)
            .Take(level + 1)
            .Where((_, place) => IsSet(attachments, place))
            .ToList();
        Refuse.If(
            fitted.Count != BitOperations.PopCount(attachments),
            PlayFabErrorCode.NotAuthorized,
            "The firearm's level has not unlocked all of these attachments."
        );
        // Two attachments of one category leave fewer distinct categories than attachments.
        Refuse.If(
            fitted.DistinctBy(attachment => attachment.Category).Count() != fitted.Count,
            PlayFabErrorCode.InvalidParams,
            "Two of these attachments go in the same place."
        );
    }

    /// <summary>What they cost, which the player can pay.</summary>
    private static int CheckSkills(PlayerEconomy player, ulong skills, ulong aced)
    {
        // The level of the reputation track is the whole budget: at level 10, skills for 10 points
        // pass and for 11 do not.
        var (points, budget) = (PriceOf(skills, aced), player.Reputation.ProgressionState.Value.Level);
        Refuse.If(
            points > budget,
            PlayFabErrorCode.InsufficientFunds,
            $"These skills take {points} points; the player has {budget}."
        );
        return points;
    }

    /// <summary>
    /// The bits run branch by branch, one for each tier, so the remainder of bit by tiers.Count is
    /// the tier. Were there 4 tiers, bit 5 would be the second tier of the second branch and need
    /// bit 4, while bit 4 would open its branch and need none.
    /// </summary>
    private static int PriceOf(ulong skills, ulong aced)
    {
        var tiers = SkillPrices.Tiers;
        var count = SkillPrices.Branches * tiers.Count;
        var chosen = Enumerable.Range(0, count).Where(bit => IsSet(skills, bit)).ToList();
        // A shift of a ulong takes its count modulo 64, so this test needs fewer than 64 skills in
        // the tree. The second half finds aced bits that are not chosen: skills 01 with aced 11
        // leaves 10.
        Refuse.If(
            skills >> count != 0 || (aced & ~skills) != 0,
            PlayFabErrorCode.InvalidParams,
            "A skill is not in the tree, or is aced without being chosen."
        );
        Refuse.If(
            chosen.Exists(bit => bit % tiers.Count > 0 && !IsSet(skills, bit - 1)),
            PlayFabErrorCode.InvalidParams,
            "A skill needs the one before it in its branch."
        );
        // The aced cost replaces the plain cost of that tier; it is not added to it.
        return chosen.Sum(bit => IsSet(aced, bit) ? tiers[bit % tiers.Count].AcedCost : tiers[bit % tiers.Count].Cost);
    }

    private static bool IsSet(ulong flags, int bit) => (flags >> bit & 1) != 0;
}
