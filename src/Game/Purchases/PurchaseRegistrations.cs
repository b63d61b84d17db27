/*
 * Registers what purchases and adverts need in one call on the scope builder; PurchaseManager
 * takes the StoreListings registered here in its constructor.
 */
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Adverts;

namespace RadazUvodarIderezi.Scripts.Purchases;

public static class PurchaseRegistrations
{
    public static void RegisterPurchases(this ScopeBuilder builder)
    {
        builder.Register<LocalAppStore>().AsInterfaces();
        builder.Register<StoreListings>();
        builder.Register<PurchaseManager>();
        builder.Register<HouseAdverts>().AsInterfaces();
        builder.Register<AdManager>();
    }
}
