using Backend.ClientModels;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class LoadoutBlueprintProvider(
    PlayFabEntityObjectsFacade entityObjects,
    Locator<MatchAuthenticator> authenticatorLocator,
    InventoryInstanceFactory inventoryInstanceFactory,
    AnalyticsFacade analytics,
    MatchInput matchInput,
    AssetLookup assetLookup,
    AILoadoutPresets aiLoadoutPresets,
    Scope scope
) : ILoadoutBlueprintProvider
{
    private int _lastSelectedAILoadout;

    public async Task<LoadoutBlueprint> GetLoadoutBlueprint(EntityKey entityKey)
    {
        var presets = await entityObjects.DeserializeEntityObjectModel<LoadoutPresetsModel>(entityKey.Convert());
        var loadout = presets.EquippedLoadoutModel.Value;
        (await authenticatorLocator.ToTask(scope.Ending)).TryGetUserInventoryResult(entityKey, out var inventory);

        foreach (var firearm in new[] { loadout.PrimaryFirearmLoadout, loadout.SecondaryFirearmLoadout })
        {
            firearm.Level.Value = LevelOf(firearm.FirearmId.Value, inventory);
        }

        loadout.SecondaryAbilityLoadout.Level.Value = LevelOf(
            loadout.SecondaryAbilityLoadout.AbilityId.Value,
            inventory
        );
        loadout.BodyArmourLoadout.Level.Value = LevelOf(loadout.BodyArmourLoadout.BodyArmourId.Value, inventory);
        if (matchInput.GameMode == GameMode.Single)
        {
            analytics.WriteLocalPlayerEventAsync("MatchLoadout", "LoadoutPresets", loadout);
        }

        return loadout.ToLoadoutBlueprint(assetLookup);
    }

    public Task<LoadoutBlueprint> GetRandomLoadoutBlueprint(bool isPvP)
    {
        var (turn, presets) = (_lastSelectedAILoadout++ / (isPvP ? 2 : 1), aiLoadoutPresets.AIPresets);
        return presets.Length > 0
            ? Task.FromResult(presets[turn % presets.Length].ToLoadoutBlueprint(assetLookup))
            : Task.FromException<LoadoutBlueprint>(
                new InvalidOperationException("The title data has no AIPresets, so a bot has nothing to carry.")
            );
    }

    private int LevelOf(ShortId itemId, GetUserInventoryResult? inventory) =>
        inventoryInstanceFactory.TryGetInventoryInstance(
            inventory?.Inventory.Find(item => item.ItemId == itemId.Value),
            out var instance
        ) && instance.TryGetComponent<UpgradableInventoryComponent>(out var upgradable)
            ? upgradable.Level.Value
            : 0;
}
