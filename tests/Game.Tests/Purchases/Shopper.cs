using Engine.Injection;
using Game.Tests.PlayerData;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Purchases;
using RadazUvodarIderezi.Shared.Utils;

namespace Game.Tests.Purchases;

/// <summary>One session of a player before the stores, without the screens.</summary>
internal sealed class Shopper : IDisposable
{
    private readonly Scope _shop;

    /// <param name="money">Takes the place of the store that charges nothing.</param>
    public Shopper(TestServices services, string folder, IAppStore? money = null, DateTimeOffset? clock = null)
    {
        Device = new(services, folder, clock: clock ?? services.Now);
        _shop = Device
            .Get<Scope>()
            .BuildChild(
                "Shop",
                builder =>
                {
                    if (money is null)
                    {
                        builder.Register<LocalAppStore>().AsInterfaces();
                    }
                    else
                    {
                        builder.RegisterInstance(money);
                    }

                    builder.Register<StoreListings>();
                    builder.Register<PurchaseManager>();
                }
            );
        Device.Await(Device.Get<CatalogueLoader>().LoadCatalogData);
        Device.Await(Device.Get<PlayFabInventoryFacade>().LoadInventory);
        Device.LoadSaves();
        Device.Get<PlayFabTimeFacade>().ForceRefreshServerTime();
        Device.Await(Device.Get<PlayFabTimeFacade>().GetCurrentTime);
        Device.Await(() =>
            Device
                .Get<TaskProgressFactory>()
                .CreateTaskProgress("INIT_IAP", Purchases.InitializePurchaseManager, LogLevel.Trace)
                .Task
        );
    }

    public Device Device { get; }
    public PurchaseManager Purchases => _shop.Resolve<PurchaseManager>();
    public int Gold => Device.Model.PlayerCurrencyModel.GetBalance(CurrencyCode.GO).Value;

    public StoreInventoryInstance Offer(string id) =>
        Purchases.Stores.Stores.SelectMany(store => store.ItemsInStore).First(offer => offer.ItemName == id);

    public PurchaseManager.PurchaseResult Buy(string id) =>
        Device.Await(() => Purchases.PurchaseOnClick(Offer(id).item, showPurchaseSuccess: false));

    public void Dispose() => Device.Dispose();
}
