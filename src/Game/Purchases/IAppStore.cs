namespace RadazUvodarIderezi.Scripts.Purchases;

public enum ProductType
{
    Consumable,
    NonConsumable,
}

public enum PurchaseFailureReason
{
    PurchasingUnavailable = 0,
    ExistingPurchasePending = 1,
    ProductUnavailable = 2,
    SignatureInvalid = 3,
    UserCancelled = 4,
    PaymentDeclined = 5,
    DuplicateTransaction = 6,
    Unknown = 7,
}

/// <param name="Cents">The base price.</param>
public readonly record struct ProductDefinition(string Id, ProductType Type, long Cents);

/// <summary>What a store sells for money, with its price as the buyer pays it.</summary>
public sealed record Product(
    ProductDefinition Definition,
    decimal LocalizedPrice,
    string LocalizedPriceString,
    string IsoCurrencyCode
)
{
    public string Id => Definition.Id;
}

/// <summary>A store that takes real money. It keeps each transaction until that is confirmed, also across restarts.</summary>
public interface IAppStore
{
    /// <summary>Empty until the store has started.</summary>
    IReadOnlyList<Product> Products { get; }

    /// <summary>Starts the store, which then also delivers what earlier runs have left unconfirmed.</summary>
    Task Start(IAppStoreListener listener, IEnumerable<ProductDefinition> products);

    Task FetchAdditionalProducts(IEnumerable<ProductDefinition> products);

    /// <summary>Asks the player to pay. The listener hears how that ends.</summary>
    void InitiatePurchase(string productId);

    void ConfirmPendingPurchase(string transactionId);
}

/// <summary>Hears of purchases, wanted or not, on the main thread.</summary>
public interface IAppStoreListener
{
    /// <summary>The product is paid for. The store waits for its confirmation.</summary>
    void OnPurchaseCompleted(Product? product, string transactionId);

    void OnPurchaseFailed(Product product, PurchaseFailureReason reason);

    /// <summary>Somebody else has to approve of the purchase first.</summary>
    void OnDeferredPurchase(Product product);
}
