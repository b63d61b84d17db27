/*
 * Plays purchases for real money through several sessions of the game. Services, folder and
 * MoneyStore belong to the test and outlive each Shopper, so what one session leaves unconfirmed
 * meets the next. The store's Answer decides how a purchase goes, and Press answers the popups
 * that follow.
 */
namespace Game.Tests.Purchases;

public sealed class DeferredPurchaseTests : IDisposable
{
    private const string Pack = "Gold500";

    private readonly TestServices _services = new();
    private readonly TemporaryFolder _folder = new();
    private readonly MoneyStore _store = new();

    public void Dispose()
    {
        _services.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void What_is_approved_of_overnight_arrives_in_a_later_session_and_only_once()
    {
        _store.Answer = _store.Defer;
        using (var shopper = Enter())
        {
            StartBuying(shopper);
            Press(shopper, "Waiting for approval", "OK");
            shopper.Gold.ShouldBe(0);
        }

        // The second time, the machine went dark between the delivery and its confirmation.
        foreach (var _ in Enumerable.Range(0, 2))
        {
            // The second round puts the same transaction back after it was confirmed. The player
            // is told again, but the gold must stay at 500 and not grow to 1000.
            _store.Unconfirmed["overnight"] = Pack;
            using var shopper = Enter();
            shopper.Device.Until(() => _store.Unconfirmed.Count == 0);
            Press(shopper, "It is yours", "OK");
            shopper.Gold.ShouldBe(500);
        }
    }

    [Fact]
    public void What_is_not_sold_any_more_is_brought_once_and_not_at_every_start()
    {
        _store.Unconfirmed["old"] = "Withdrawn";
        using var shopper = Enter();
        Press(shopper, "Not bought", "OK");
        // Confirmed although nothing could be delivered; otherwise the store would bring it again
        // at the next start.
        _store.Unconfirmed.ShouldBeEmpty();
        shopper.Device.Frames.TakeErrors();
    }

    [Fact]
    public void Whoever_tries_again_after_a_failure_pays_once()
    {
        var attempts = 0;
        // Attempts 1 and 2 fail and the third completes.
        _store.Answer = product =>
            (++attempts < 3 ? _store.Fail : (Action<RadazUvodarIderezi.Scripts.Purchases.Product>)_store.Complete)(
                product
            );
        using var shopper = Enter();
        StartBuying(shopper);
        Press(shopper, "Not delivered yet", "Try again");
        Press(shopper, "Not delivered yet", "Try again");
        Press(shopper, "It is yours", "OK");
        (attempts, shopper.Gold, _store.Unconfirmed.Count).ShouldBe((3, 500, 0));
        shopper.Device.Frames.TakeErrors();
    }

    private static void StartBuying(Shopper shopper)
    {
        using var visit = shopper.Device.Frames.Application.Enter();
        // Not awaited, since the purchase goes on through popups that the test has yet to press.
        _ = shopper.Purchases.PurchaseOnClick(shopper.Offer(Pack).item, showPurchaseSuccess: true);
    }

    /// <summary>
    /// Waits for the title to go as well as to come. Without that, a second "Try again" could take
    /// the old popup for the new one. The 0.6 seconds let the popup settle before the click.
    /// </summary>
    private static void Press(Shopper shopper, string title, string button)
    {
        var screen = shopper.Device.Screen;
        shopper.Device.Until(() => screen.ShownTexts.Contains(title));
        shopper.Device.Frames.Pass(0.6f);
        screen.Click(button);
        shopper.Device.Until(() => !screen.ShownTexts.Contains(title));
    }

    private Shopper Enter() => new(_services, _folder.Path, _store);
}
