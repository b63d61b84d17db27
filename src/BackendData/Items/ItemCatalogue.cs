namespace BackendData;

/// <summary>Everything that can be owned or bought. An item's id is the key of its name; with _DESCRIPTION, of its text.</summary>
public static class ItemCatalogue
{
    public static IReadOnlyList<InventoryConfig> All { get; } =
    [
        .. Gear.All,
        .. Attachments.All,
        .. Heisters.All,
        .. Heisters.ClassAbilities,
        .. Looks.All,
        .. Safes.All,
        .. Offers.All,
        Tracks.Reputation,
        Tracks.Pass,
        SideJobs.Item,
        new MessageInboxInventoryConfig { Id = PlayFabStoreConfig.MessageInboxAsset, MinimumDistrict = District.None },
    ];

    internal static CatalogItem ToCatalogItem(InventoryConfig config)
    {
        // Copies of gear pay for its levels and copies of the trophy safe open it, so they pile up in one instance.
        var pilesUp =
            config is CharacterInventoryConfig
            || config.DefaultComponents.Keys.Any(tag => tag is "Upgradable" or "MinimumUses");
        return new()
        {
            ItemId = config.Id.Value!,
            ItemClass = config.GetType().FullName,
            CatalogVersion = PlayFabStoreConfig.PlayFabDefaultCatalog,
            DisplayName = config.Id.Value,
            Description = $"{config.Id.Value}_DESCRIPTION",
            CustomData =
                config is ProgressionTrackInventoryConfig
                    ? null
                    : JsonSerializerFactory.Default.SerializeToString(config),
            IsStackable = pilesUp,
            Consumable = pilesUp ? new() { UsageCount = 1 } : null,
            Bundle = config.CatalogItem?.Bundle,
        };
    }
}
