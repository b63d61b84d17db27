using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using Support;

namespace Game.Tests.Purchases;

public sealed class LostAnswerTests
{
    [Theory]
    [InlineData(CloudFunctionNames.PurchaseVirtualItem)]
    [InlineData(CloudFunctionNames.UpdatePlayerStatistics)]
    public void What_has_been_paid_is_the_players_and_no_failure_whichever_answer_is_lost(string lostFunction)
    {
        const string Mask = "HollowMoon";
        using var services = new TestServices();
        using var folder = new TemporaryFolder();
        using var shopper = new Shopper(services, folder.Path);
        var inventory = shopper.Device.Get<PlayFabInventoryFacade>();
        services.Grant(shopper.Device.Login.PlayFabId, ("GO", 1000));
        shopper.Device.Await(inventory.RefreshInventory);
        shopper.Purchases.TryGetPrice(Mask, out var price).ShouldBeTrue();
        using var line = new LossyLine(services.Address, lostFunction);
        shopper.Device.Frames.Application.Backend.Address = line.Address;

        shopper.Buy(Mask).success.ShouldBeTrue();

        (shopper.Gold, inventory.DoesPlayerHave(Mask)).ShouldBe((1000 - (int)price.amount, true));
    }
}
