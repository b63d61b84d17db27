using BackendData;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Systems;
using RadazUvodarIderezi.Shared.Utils;

namespace Services.Functions;

/// <summary>Drilling safes and opening them.</summary>
public static class SafeFunctions
{
    public static DrillSafeResult DrillSafe(this PlayerEconomy player, DrillSafeRequest request)
    {
        var safe = player.GetItem(request.InstanceId);
        var drill = safe.Require<DrillableComponent>();
        Refuse.If(
            drill.DrillEndTime.Value is not null,
            PlayFabErrorCode.InvalidRequest,
            "The drill has been started already."
        );
        Refuse.If(
            !player.MayDrillSeveral(request.ProgressionTrackId) && player.IsDrilling(),
            PlayFabErrorCode.NotAuthorized,
            "Another safe is being drilled."
        );

        drill.DrillEndTime.Value = player.Now + ConfigOf(safe).DrillTime;
        player.Change(safe);
        return new() { InventoryUpdate = player.Commit() };
    }

    /// <summary>A drill that finished while the request was on its way costs nothing.</summary>
    public static SkipDrillSafeResult SkipDrillSafe(this PlayerEconomy player, SkipDrillSafeRequest request)
    {
        var safe = player.GetItem(request.InstanceId);
        Refuse.If(
            safe.Require<DrillableComponent>().DrillEndTime.Value is null,
            PlayFabErrorCode.InvalidRequest,
            "The safe is not being drilled."
        );

        player.FinishDrill(safe, request);
        return new() { InventoryUpdate = player.Commit() };
    }

    public static SkipDrillAndOpenSafeResult SkipDrillAndOpenSafe(
        this PlayerEconomy player,
        SkipDrillAndOpenSafeRequest request
    )
    {
        var safe = player.GetItem(request.InstanceId);
        player.FinishDrill(safe, request);
        return new() { SafeDropResults = player.Open(safe), InventoryUpdate = player.Commit() };
    }

    public static OpenSafeResult OpenSafe(this PlayerEconomy player, OpenSafeRequest request) =>
        new() { SafeDropResults = player.Open(player.GetItem(request.InstanceId)), InventoryUpdate = player.Commit() };

    private static bool MayDrillSeveral(this PlayerEconomy player, string? trackId) =>
        !string.IsNullOrEmpty(trackId)
        && player.GetTrack(trackId) is var track
        && track.Config.IsSeasonActive(player.Now)
        && track.CanDrillMultipleSafes();

    private static bool IsDrilling(this PlayerEconomy player) =>
        player
            .GetItems(config => config is SafeInventoryConfig)
            .Exists(safe => safe.Find<DrillableComponent>()?.IsDrilling(player.Now) == true);

    private static void FinishDrill(this PlayerEconomy player, InventoryInstance safe, SkipDrillSafeRequest request)
    {
        var end = safe.Require<DrillableComponent>().DrillEndTime;
        var left = end.Value - player.Now ?? ConfigOf(safe).DrillTime;
        if (string.IsNullOrEmpty(request.PlacementName))
        {
            player.Charge(CurrencyCode.GO, ConfigOf(safe).GetSkipDrillGoldCost(left.TotalSeconds));
        }
        else
        {
            player.CountAdvert(request, IronSourcePlacementConfig.kPlacementName_SafeTimerReductionVideo);
        }

        end.Value = player.Now;
        player.Change(safe);
    }

    private static Dictionary<string, int> Open(this PlayerEconomy player, InventoryInstance safe)
    {
        var config = ConfigOf(safe);
        var pile = safe.Find<MinimumUsesToOpenComponent>();
        Refuse.If(
            safe.Find<DrillableComponent>()?.IsFinishedDrilling(player.Now) == false,
            PlayFabErrorCode.InvalidRequest,
            "The safe has not been drilled yet."
        );
        Refuse.If(pile?.CanOpen() == false, PlayFabErrorCode.NoRemainingUses, "The safe needs more shares.");
        if (safe.Find<ProxySafeComponent>() is { } proxy)
        {
            config = (SafeInventoryConfig)player.Configure(proxy.Evaluate(player.Reputation));
        }

        Dictionary<string, int> drops = [];
        new DropTableRoutines(player.Rules.DropTables, player.Random).EvaluateDropTableCommands(
            config.Commands,
            config.NumDrops,
            drops
        );
        if (drops.Count == 0)
        {
            throw new InvalidDataException($"The safe {config.Id.Value} drops nothing; the player keeps it.");
        }

        player.Use(safe, pile?.MinimumUses.Value ?? 1);
        foreach (var (id, count) in drops)
        {
            player.GrantCopies(id, count);
        }

        return drops;
    }

    /// <summary>
    /// What the levels of the player's gear can no longer take is paid for. The gear changes all the same, so that the game
    /// shows the card.
    /// </summary>
    private static void GrantCopies(this PlayerEconomy player, string id, int count)
    {
        var owned = player.GetItems(id).FirstOrDefault();
        var used = owned is null ? count : Math.Min(count, player.Rules.Upgrades.CopiesOfUse(owned) ?? count);
        player.Grant(id, used);
        if (used < count)
        {
            player.Credit(nameof(CurrencyCode.CA), (count - used) * Stores.SparePrice(owned!.Config.Rarity));
        }
    }

    private static SafeInventoryConfig ConfigOf(InventoryInstance item) =>
        item.Config as SafeInventoryConfig ?? throw new Refusal(PlayFabErrorCode.InvalidParams, "The item is no safe.");
}
