/*
 * Checks when offers open and close, and how often they can be bought, as the services' clock
 * moves. Each test sets or advances that clock between sessions and enters anew with the same
 * services and folder, so purchases and personal times carry over. Enter can also set the
 * machine's own clock wrong, which must make no difference.
 */
using RadazUvodarIderezi.Shared.Inventory;

namespace Game.Tests.Purchases;

public sealed class OfferWindowTests : IDisposable
{
    private static readonly DateTime Spring = new(2027, 3, 1, 0, 0, 0, DateTimeKind.Utc);

    private readonly TestServices _services = new();
    private readonly TemporaryFolder _folder = new();

    public void Dispose()
    {
        _services.Dispose();
        _folder.Dispose();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-100)]
    [InlineData(100)]
    public void Offers_keep_to_the_services_clock_and_to_their_limit_whatever_the_machine_takes_for_the_time(
        int daysOff
    )
    {
        // WetPavement opens at Spring, 20 seconds from now; the 25 seconds passed below take the
        // session beyond it.
        _services.Now = Spring.AddSeconds(-20);
        using (var shopper = Enter(daysOff))
        {
            _services.Grant(shopper.Device.Login.PlayFabId, ("GO", 1000));
            shopper.Device.Await(
                shopper.Device.Get<RadazUvodarIderezi.Scripts.PlayFab.PlayFabInventoryFacade>().RefreshInventory
            );
            (shopper.Offer("FirstFrost").Enabled.Value, shopper.Offer("WetPavement").Enabled.Value).ShouldBe(
                (true, false)
            );
            shopper.Buy("FirstFrost").success.ShouldBeTrue();
            // FirstFrost costs 430 of the 1000 gold.
            shopper.Gold.ShouldBe(570);
            shopper.Offer("FirstFrost").PurchasesAvailable.Value.ShouldBe(0);
            shopper.Device.Frames.Pass(25);
            shopper.Device.Until(() => shopper.Offer("WetPavement").Enabled.Value);
        }

        // Neither is on offer: FirstFrost has been bought up to its limit, and WetPavement has not
        // begun.
        _services.Now = Spring.AddDays(-1);
        using (var shopper = Enter(daysOff))
        {
            (shopper.Offer("FirstFrost").Enabled.Value, shopper.Offer("WetPavement").Enabled.Value).ShouldBe(
                (false, false)
            );
        }

        // By 1 December FirstFrost can be had again, so the purchase from before no longer counts
        // against it.
        _services.Now = Spring.AddMonths(9);
        using (var shopper = Enter(daysOff))
        {
            (shopper.Offer("FirstFrost").Enabled.Value, shopper.Offer("WetPavement").Enabled.Value).ShouldBe(
                (true, false)
            );
        }
    }

    [Fact]
    public void A_personal_day_begins_at_the_first_look_and_goes_on_while_the_player_is_away()
    {
        using (var shopper = Enter())
        {
            GiveADay(shopper);
            shopper.Offer("LeafFall").EndTime.Value.ShouldBe(_services.Now.AddDays(1), TimeSpan.FromMinutes(1));
            shopper.Device.Push();
        }

        // 23 of the 24 hours are gone, so one is left; a day that began anew would have 24.
        _services.Pass(TimeSpan.FromHours(23));
        using (var shopper = Enter())
        {
            GiveADay(shopper);
            shopper.Offer("LeafFall").EndTime.Value.ShouldBe(_services.Now.AddHours(1), TimeSpan.FromMinutes(1));
        }

        // 25 hours since the first look, one more than the day has.
        _services.Pass(TimeSpan.FromHours(2));
        using (var shopper = Enter())
        {
            GiveADay(shopper);
            shopper.Offer("LeafFall").Enabled.Value.ShouldBeFalse();
        }
    }

    /// <summary>
    /// The machine's clock is set from the services' time at the moment of entering, shifted by
    /// whole days.
    /// </summary>
    private Shopper Enter(int daysOff = 0) => new(_services, _folder.Path, clock: _services.Now.AddDays(daysOff));

    /// <summary>The game's own offers have no personal time, so one gets it here.</summary>
    private void GiveADay(Shopper shopper)
    {
        ((BundleInventoryConfig)shopper.Offer("LeafFall").item.Config).Timing =
        [
            new()
            {
                // A window of two years around Spring, in which each player has 24 hours.
                StartDateTime = Spring.AddYears(-1),
                EndDateTime = Spring.AddYears(1),
                Duration = 24,
            },
        ];
        // The store view is filled again so that it takes up the new timing. Each session needs
        // this, as the timing is set on that shopper's offer.
        shopper.Device.Await(shopper.Purchases.PopulateStoreView);
    }
}
