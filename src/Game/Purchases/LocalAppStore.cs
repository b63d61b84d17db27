/*
 * Sells products without a real payment: it asks the player in a popup and, if he accepts, reports
 * the product as paid. Start has to come first, as it sets the listener that Ask calls later. An
 * accepted purchase is written to the preferences under a new transaction id before the listener
 * hears of it, and stays there until ConfirmPendingPurchase removes it. Whatever is still noted at
 * the next Start is delivered again.
 */
using Engine;
using Engine.Async;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.Purchases;

/// <summary>Stands in where no platform's store is there: it asks, says that it charges nothing, and delivers.</summary>
public sealed class LocalAppStore(MenuPopups popups, LocalisationFacade localisation) : IAppStore
{
    private const string PendingKey = "LocalStore.Pending";

    private readonly Application _application = Application.Current;
    private readonly List<ProductDefinition> _products = [];
    private readonly HashSet<string> _asking = [];
    private IAppStoreListener? _listener;

    /// <summary>With their prices as the current language writes them.</summary>
    public IReadOnlyList<Product> Products => _products.ConvertAll(Describe);

    public Task Start(IAppStoreListener listener, IEnumerable<ProductDefinition> products)
    {
        _listener = listener;
        FetchAdditionalProducts(products);
        // The products are in place by now, so Find can match them; an id that isn't among them
        // reaches the listener as null. ReadPending builds a dictionary of its own, so a listener
        // that confirms during the loop doesn't disturb it.
        foreach (var (transaction, product) in ReadPending())
        {
            listener.OnPurchaseCompleted(Find(product), transaction);
        }

        return Task.CompletedTask;
    }

    public Task FetchAdditionalProducts(IEnumerable<ProductDefinition> products)
    {
        _products.AddRange(products);
        return Task.CompletedTask;
    }

    /// <summary>Who asks for the same while the player is being asked waits for that answer.</summary>
    public void InitiatePurchase(string productId)
    {
        if (_asking.Add(productId))
        {
            Ask(Find(productId)!).Forget();
        }
    }

    public void ConfirmPendingPurchase(string transactionId)
    {
        var pending = ReadPending();
        pending.Remove(transactionId);
        WritePending(pending);
    }

    private Product? Find(string productId) => Products.FirstOrDefault(product => product.Id == productId);

    private Product Describe(ProductDefinition definition)
    {
        // 499 cents give 4.99, which a German culture writes as US$ 4,99.
        var price = definition.Cents / 100m;
        return new(definition, price, string.Create(localisation.Culture, $"US$ {price:N2}"), "USD");
    }

    private async Task Ask(Product product)
    {
        // The way out comes first, so that it has the focus.
        var answer = await popups.Ask(menus =>
            new(
                "LOCAL_STORE_TITLE".Localise(),
                "LOCAL_STORE_DESCRIPTION".LocaliseFormat(product.Id.Localise(), product.LocalizedPriceString),
                [menus.ButtonOf(ButtonType.Cancel, "CANCEL"), menus.ButtonOf(ButtonType.Secondary, "LOCAL_STORE_TAKE")]
            )
        );
        // Freed before the listener is called, so that the same product can be asked for again at
        // once.
        _asking.Remove(product.Id);
        // Output is compared with the place of a button in the list: 1 is the one that takes the
        // product. Anything else, or no output, counts as a refusal.
        if (answer is not { HasOutput: true, Output: 1 })
        {
            _listener!.OnPurchaseFailed(product, PurchaseFailureReason.UserCancelled);
            return;
        }

        var transaction = Guid.NewGuid().ToString("N");
        var pending = ReadPending();
        pending[transaction] = product.Id;
        WritePending(pending);
        _listener!.OnPurchaseCompleted(product, transaction);
    }

    /// <summary>
    /// The text reads like id1=itemA id2=itemB, so neither a transaction nor a product id may hold
    /// a space or an equals sign. Guid format N keeps to that with hex digits only.
    /// </summary>
    private Dictionary<string, string> ReadPending() =>
        _application
            .Preferences.GetText(PendingKey)
            .Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(entry => entry.Split('='))
            .ToDictionary(entry => entry[0], entry => entry[1]);

    /// <summary>At once: what is paid for must outlast a crash.</summary>
    private void WritePending(Dictionary<string, string> pending)
    {
        _application.Preferences.SetText(
            PendingKey,
            string.Join(' ', pending.Select(entry => $"{entry.Key}={entry.Value}"))
        );
        _application.Preferences.Save();
    }
}
