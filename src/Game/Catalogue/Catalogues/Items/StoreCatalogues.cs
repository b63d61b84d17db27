/*
 * Catalogues by category that keep the default placeholders, so items not owned are listed as
 * locked instances.
 */
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class ContainerCatalogue : CategorisedCatalogue<ContainerCategory, ContainerInventoryConfig>;

public sealed class TimedBoostCatalogue : CategorisedCatalogue<TimedBoostCategory, TimedBoostInventoryConfig>;

public sealed class BundleCatalogue : CategorisedCatalogue<BundleCategory, BundleInventoryConfig>;
