/*
 * Starts TestServices on a temporary folder of title files and watches, through client calls and
 * plain HTTP, how files rewritten at run time take effect. The first files are written before the
 * services start. Later changes are awaited by polling up to Machine.Patience, because the test
 * gets no signal when a file has been read.
 */
using Backend.ClientModels;
using static Backend.PlayFabErrorCode;

namespace Services.Tests;

/// <summary>An operator's files in place of the title's own.</summary>
public sealed class TitleFolderTests : IDisposable
{
    private const string Maintenance = "TitleData/MaintenanceTitleData.json";

    private readonly TemporaryFolder _folder = new();

    /// <summary>
    /// File.WriteAllText creates no directories, so Write needs this one before it can place a file
    /// under TitleData.
    /// </summary>
    public TitleFolderTests() => Directory.CreateDirectory(_folder["TitleData"]);

    public void Dispose() => _folder.Dispose();

    [Fact]
    public async Task Maintenance_is_announced_and_begun_while_the_services_run()
    {
        Write("RuntimeConfig.json", """{"SupportHost":"help.example"}""");
        Write(Maintenance, """{"State":"Upcoming"}""");
        using var services = new TestServices(options => options with { TitleFolder = _folder.Path });
        var player = services.SignIn();
        using var web = new HttpClient();
        (await web.GetStringAsync(new Uri(services.Address, "runtime-config.json"))).ShouldContain("help.example");
        State().ShouldBe("""{"State":"Upcoming"}""");

        // The text stops after the colon, like a file caught half written. The failure must be
        // reported while the last good state, Upcoming, is still served.
        Write(Maintenance, """{"State":""");
        SpinWait.SpinUntil(() => State() is "" || HasFailed(), Machine.Patience).ShouldBeTrue();
        State().ShouldBe("""{"State":"Upcoming"}""");

        Write(Maintenance, """{"State":"Active"}""");
        // Active blocks the inventory call, yet title data and GetServerTime must still answer.
        SpinWait
            .SpinUntil(() => player.Try(new GetUserInventoryRequest()) == NotAuthorizedByTitle, Machine.Patience)
            .ShouldBeTrue();
        State().ShouldBe("""{"State":"Active"}""");
        player.TryExecute("GetServerTime").ShouldBe(Success);

        string State() => player.Call(new GetTitleDataRequest()).Data["MaintenanceTitleData"];
        bool HasFailed() => services.TakeFailures().Exists(failure => failure.Contains("cannot be read as JSON"));
    }

    [Fact]
    public void A_file_that_the_title_does_not_have_is_no_silent_mistake()
    {
        // The name is right but the folder is wrong, so the start must fail and name the full path
        // under TitleData.
        Write("MaintenanceTitleData.json", "{}");

        Should
            .Throw<ServicesException>(() => new TestServices(options => options with { TitleFolder = _folder.Path }))
            .Message.ShouldContain(Maintenance);
    }

    private void Write(string file, string text) => File.WriteAllText(_folder[file], text);
}
