/*
 * Keeps paid transactions in Unconfirmed until the game confirms them, and brings them again at
 * each Start. InitiatePurchase hands the product to Answer, for which a test picks Defer, Fail,
 * Complete or a mixture. These three report to the listener, so Start must have come first.
 */
using RadazUvodarIderezi.Scripts.Purchases;

namespace Game.Tests.Purchases;

/// <summary>A store that takes real money and outlives the sessions. How it answers a purchase is the test's to say.</summary>
internal sealed class MoneyStore : IAppStore
{
    private readonly List<Product> _products = [];
    private IAppStoreListener _listener = null!;

    public Action<Product> Answer { get; set; } = null!;

    /// <summary>What has been paid for, by its transaction.</summary>
    public Dictionary<string, string> Unconfirmed { get; } = [];
    public IReadOnlyList<Product> Products => _products;

    public void Defer(Product product) => _listener.OnDeferredPurchase(product);

    public void Fail(Product product) => _listener.OnPurchaseFailed(product, PurchaseFailureReason.Unknown);

    public void Complete(Product product)
    {
        // Noted before the listener hears of it, as it may confirm at once; the other way round,
        // the entry would stay behind.
        Unconfirmed[product.Id] = product.Id;
        _listener.OnPurchaseCompleted(product, product.Id);
    }

    public Task Start(IAppStoreListener listener, IEnumerable<ProductDefinition> products)
    {
        _listener = listener;
        // The store outlives sessions, so the products of the last one would otherwise be listed
        // twice.
        _products.Clear();
        FetchAdditionalProducts(products);
        foreach (var (transaction, product) in Unconfirmed)
        {
            // The product is null when its id is not sold any more.
            listener.OnPurchaseCompleted(_products.Find(each => each.Id == product), transaction);
        }

        return Task.CompletedTask;
    }

    public Task FetchAdditionalProducts(IEnumerable<ProductDefinition> products)
    {
        _products.AddRange(products.Select(each => new Product(each, each.Cents / 100m, "5 €", "EUR")));
        return Task.CompletedTask;
    }

    public void InitiatePurchase(string productId) => Answer(_products.Find(product => product.Id == productId)!);

    public void ConfirmPendingPurchase(string transactionId) => Unconfirmed.Remove(transactionId);
}
