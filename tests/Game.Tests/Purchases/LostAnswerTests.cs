/*
 * Checks that a player gets what was paid for, and pays once, when the services do their work but
 * their answer is lost. Each test prepares the account over the direct address and only then sends
 * the game through a LossyLine, which passes the call on and closes the connection when the answer
 * comes. What counts afterwards is the balance and the inventory.
 */
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;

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
        // The price is read here, while the line still works, for the sum at the end.
        shopper.Purchases.TryGetPrice(Mask, out var price).ShouldBeTrue();
        // Loses one answer only, so asking again can succeed.
        using var line = new LossyLine(services.Address, lostFunction);
        shopper.Device.Frames.Application.Backend.Address = line.Address;

        shopper.Buy(Mask).success.ShouldBeTrue();

        (shopper.Gold, inventory.DoesPlayerHave(Mask)).ShouldBe((1000 - (int)price.amount, true));
    }

    [Fact]
    public void A_purchase_that_nobody_ever_confirms_is_told_so_and_paid_once()
    {
        using var services = new TestServices();
        using var folder = new TemporaryFolder();
        using var shopper = new Shopper(services, folder.Path);
        var (device, inventory) = (shopper.Device, shopper.Device.Get<PlayFabInventoryFacade>());
        services.Grant(device.Login.PlayFabId, ("CA", 10_000));
        device.Await(inventory.RefreshInventory);
        var cash = device.Model.PlayerCurrencyModel.GetBalance(CurrencyCode.CA);
        var before = cash.Value;
        // With this many losses no repetition gets an answer either, so the purchase has to be
        // reported as failed.
        using var line = new LossyLine(services.Address, CloudFunctionNames.PurchaseVirtualItem, int.MaxValue);
        device.Frames.Application.Backend.Address = line.Address;

        shopper.Buy("Drover").success.ShouldBeFalse();

        device.Until(() => device.Screen.ShownTexts.Any(text => text.Contains("no answer came")));
        // Charged 1500 once, however often the game asked.
        cash.Value.ShouldBe(before - 1500);
        device.Frames.TakeErrors();
    }

    [Fact]
    public void A_safe_is_drilled_hurried_and_opened_although_no_answer_arrives()
    {
        using var services = new TestServices();
        using var folder = new TemporaryFolder();
        using var shopper = new Shopper(services, folder.Path);
        var (device, inventory) = (shopper.Device, shopper.Device.Get<PlayFabInventoryFacade>());
        services.Grant(device.Login.PlayFabId, ("GO", 1000), ("PvE_WestEnd_Easy", 1));
        device.Await(inventory.RefreshInventory);
        var safes = device.Get<SafeCatalogue>().GetCategoryInstances(SafeCategory.PVE);
        // Both are taken before the drilling, as the safe is gone once it has been opened.
        var (id, before) = (safes.Single().ItemInstance.ItemInstanceId, Owned());

        WithoutAnswer(CloudFunctionNames.DrillSafe, () => inventory.DrillSafe(new() { InstanceId = id }));
        WithoutAnswer(CloudFunctionNames.SkipDrillSafe, () => inventory.SkipDrillSafe(new() { InstanceId = id }));
        // Skipping the drilling costs gold.
        shopper.Gold.ShouldBeLessThan(1000);
        var (_, drops) = WithoutAnswer(
            CloudFunctionNames.OpenSafe,
            () => inventory.OpenSafe(new() { InstanceId = id })
        );

        WithoutAnswer("GetUserInventory", inventory.RefreshInventory);
        safes.ShouldBeEmpty();
        drops.ShouldNotBeEmpty();
        // The opened safe goes and its drops come: with 4 owned and drops of 2 and 1, 4 - 1 + 3
        // makes 6.
        Owned().ShouldBe(before - 1 + drops.Values.Sum());

        // Each call gets a new line that loses its first answer. The direct address is restored
        // before the line is disposed of at the end, and the wait lets calls that are still on the
        // line finish first.
        T WithoutAnswer<T>(string function, Func<Task<T>> call)
        {
            using var line = new LossyLine(services.Address, function);
            device.Frames.Application.Backend.Address = line.Address;
            var result = device.Await(call);
            device.Frames.Application.Backend.Address = services.Address;

            // The stores ask of their own accord, and may still be at it over this line.
            device.Until(() => !device.Frames.IsWaiting());
            return result;
        }

        // An item without remaining uses still counts as one, and a stack of 3 counts as 3. Locked
        // items are left out.
        int Owned() =>
            inventory
                .AllInstances.Where(item => !item.IsLocked.Value)
                .Sum(item => Math.Max(1, item.RemainingUses.Value));
    }
}
