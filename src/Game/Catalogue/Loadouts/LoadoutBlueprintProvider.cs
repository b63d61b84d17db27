/*
 * Builds the loadout blueprints of a match. For a player it reads the saved presets, waits for the
 * authenticator that knows his inventory, corrects the equipped loadout in place through
 * OwnedGear, and only then converts it. For a bot it picks one of the AI presets by a running
 * counter.
 */
using Backend.ClientModels;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class LoadoutBlueprintProvider(
    PlayFabEntityObjectsFacade entityObjects,
    Locator<MatchAuthenticator> authenticatorLocator,
    Locator<MatchInstanceData> matchInstanceLocator,
    InventoryInstanceFactory inventoryInstanceFactory,
    AnalyticsFacade analytics,
    MatchInput matchInput,
    AssetLookup assetLookup,
    AILoadoutPresets aiLoadoutPresets,
    DefaultPlayerData defaultPlayerData,
    Scope scope
) : ILoadoutBlueprintProvider
{
    /// <summary>
    /// Counts the bot loadouts asked for. Where players fight players it is halved, so calls 0, 1,
    /// 2, 3 give turns 0, 0, 1, 1; with three presets, turn 3 begins again at the first.
    /// </summary>
    private int _lastSelectedAILoadout;

    public async Task<LoadoutBlueprint> GetLoadoutBlueprint(EntityKey entityKey)
    {
        var presets = await entityObjects.DeserializeEntityObjectModel<LoadoutPresetsModel>(entityKey.Convert());
        var loadout = presets.EquippedLoadoutModel.Value;
        (await authenticatorLocator.ToTask(scope.Ending)).TryGetUserInventoryResult(entityKey, out var inventory);

        // The starter is taken from the slot with the same index as the equipped one.
        var starter = defaultPlayerData.DefaultLoadoutPresetsModel.LoadoutModels[
            presets.EquippedLoadoutModelIndex.Value
        ];
        // Without a known inventory the player counts as owning nothing, and the slots checked
        // there fall back to the starter.
        new OwnedGear(inventoryInstanceFactory, inventory?.Inventory ?? []).Settle(loadout, starter);
        if (matchInput.GameMode == GameMode.Single)
        {
            analytics.WriteLocalPlayerEventAsync("MatchLoadout", "LoadoutPresets", loadout);
        }

        return loadout.ToLoadoutBlueprint(assetLookup);
    }

    public Task<LoadoutBlueprint> GetRandomLoadoutBlueprint(bool isPvP)
    {
        // The seats of a contest are weighed for the first crew.
        var turn = _lastSelectedAILoadout++ / (isPvP ? 2 : 1);
        var seed = !isPvP && matchInstanceLocator.TryGetInstance(out var match) ? match.RandomSeed : 0;
        var presets = aiLoadoutPresets.ForEvening(seed);
        return presets.Length > 0
            ? Task.FromResult(presets[turn % presets.Length].ToLoadoutBlueprint(assetLookup))
            : Task.FromException<LoadoutBlueprint>(
                new InvalidOperationException("The title data has no AIPresets, so a bot has nothing to carry.")
            );
    }
}
