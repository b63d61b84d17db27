/*
 * Sets up a scope with the services that fetch and read title data and with the catalogues of
 * ownable items. The catalogues go in both as themselves and under their interfaces, so other code
 * can ask for one by its class while CatalogueLoader receives them in its list of
 * IRequirePlayFabInventoryData. A catalogue registered here without its interfaces would not be
 * filled by that loader.
 */
using Engine.Injection;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Systems;

namespace RadazUvodarIderezi.Scripts.Content;

public static class CatalogueRegistrations
{
    /// <summary>The catalogues of all that can be owned, with what fetches and reads them.</summary>
    public static void RegisterCatalogues(this ScopeBuilder builder)
    {
        // CatalogueLoader takes the requester as IRequestPlayFabData, so registering the class
        // alone would not satisfy it.
        builder.Register<ClientPlayFabDataRequester>().AsSelfAndInterfaces();
        builder.Register<PlayFabDataFacade>();
        builder.Register<CatalogueLoader>();
        builder.Register<InventoryInstanceFactory>();
        builder.Register<TypeLookup>();
        builder.Register<InventoryConfigLookup>();

        // Every merge visits them in this order.
        builder.Register<FirearmCatalogue>().AsSelfAndInterfaces();
        builder.Register<CharacterCatalogue>().AsSelfAndInterfaces();
        builder.Register<BodyArmourCatalogue>().AsSelfAndInterfaces();
        builder.Register<AbilityCatalogue>().AsSelfAndInterfaces();
        builder.Register<MaskCatalogue>().AsSelfAndInterfaces();
        builder.Register<CosmeticCatalogue>().AsSelfAndInterfaces();
        builder.Register<SafeCatalogue>().AsSelfAndInterfaces();
        builder.Register<AttachmentCatalogue>().AsSelfAndInterfaces();
        builder.Register<ProgressionTrackCatalogue>().AsSelfAndInterfaces();
        builder.Register<MessageInboxCatalogue>().AsSelfAndInterfaces();
        builder.Register<SideJobCatalogue>().AsSelfAndInterfaces();
        builder.Register<ProfileCustomisationCatalogue>().AsSelfAndInterfaces();
    }
}
