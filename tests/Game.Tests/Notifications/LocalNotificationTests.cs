using Engine.Device;
using Game.Tests.PlayerData;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Notifications;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace Game.Tests.Notifications;

public sealed class LocalNotificationTests : IDisposable
{
    private const string NothingDrilled = "The drill stands still. A safe waits for it.";
    private const string LeftOpen = "The crew waits. The game is still running.";

    private readonly TestServices _services = new();
    private readonly TemporaryFolder _folder = new();

    public void Dispose()
    {
        _folder.Dispose();
        _services.Dispose();
    }

    [Fact]
    public void A_player_who_is_away_is_reminded_once_a_day_also_over_a_restart()
    {
        using (var device = Start(DateTimeOffset.UtcNow))
        {
            Leave(device, minutes: 5).ShouldBeNull();
            Return(device);
            Leave(device, minutes: 11).ShouldBe(NothingDrilled);
            Leave(device, minutes: 90).ShouldBe(LeftOpen);
            Return(device);
            Leave(device, minutes: 300).ShouldBeNull();
        }

        using (var device = Start(DateTimeOffset.UtcNow.AddHours(10)))
        {
            Leave(device, minutes: 60).ShouldBeNull();
            Leave(device, minutes: 14 * 60).ShouldBe(NothingDrilled);
        }

        using (var device = Start(DateTimeOffset.UtcNow.AddDays(9)))
        {
            device.Model.SettingsModel.GeneralSettings.NotificationsEnabled.Value.Value = false;
            Leave(device, minutes: 300).ShouldBeNull();
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_was_told_and_then_quits_is_not_told_again_on_the_same_day(bool comesBackFirst)
    {
        using (var device = Start(DateTimeOffset.UtcNow))
        {
            Leave(device, minutes: 11).ShouldBe(NothingDrilled);
            if (comesBackFirst)
            {
                Return(device);
            }
        }

        using var later = Start(DateTimeOffset.UtcNow.AddHours(10));
        Leave(later, minutes: 60).ShouldBeNull();
    }

    private static string? Leave(Device device, int minutes)
    {
        var application = device.Frames.Application;
        application.Window.HasFocus = false;
        application.Step(minutes * 60);
        device.Frames.Step(2);
        return application.Window.Notice;
    }

    private static void Return(Device device)
    {
        device.Frames.Application.Window.HasFocus = true;
        device.Frames.Application.Window.Notice.ShouldBeNull();
    }

    private Device Start(DateTimeOffset clock)
    {
        var device = new Device(_services, _folder.Path, clock: clock);
        device.Await(device.Get<CatalogueLoader>().LoadCatalogData);
        device.LoadSaves();
        _services.Grant(device.Entity.Id!, ("PvE_WestEnd_Easy", 1));
        device.Await(device.Get<PlayFabInventoryFacade>().LoadInventory);
        device.Get<PlayFabTimeFacade>().ForceRefreshServerTime();
        device.Await(device.Get<PlayFabTimeFacade>().GetCurrentTime);
        device.Get<LocalNotificationManager>().Init();
        return device;
    }
}
