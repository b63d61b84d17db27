using Backend.ClientModels;

namespace Services.Tests;

public sealed class EncryptionTests
{
    [Fact]
    public void The_address_pins_a_key_that_outlasts_a_restart_and_nobody_else_can_answer_in_its_place()
    {
        using var folder = new TemporaryFolder();
        TestServices Open() =>
            new(options => options with { Encrypts = true, DatabaseFile = VornakServices.DatabaseIn(folder.Path) });
        string pin;

        // As a disk that was full at an earlier start has left it.
        File.WriteAllText(folder["services.pfx"], "");
        using (var before = Open())
        {
            pin = before.Address.Fragment;
        }

        using var services = Open();
        using var impostor = new TestServices(options => options with { Encrypts = true });
        services.Address.Fragment.ShouldBe(pin);
        Chatterer.Connected(services.SignIn()).Client.Disconnect();

        // He has a valid account there, and his line to it is already open.
        var victim = impostor.SignIn();
        var token = victim
            .Call(new GetChatAuthenticationTokenRequest { ChatApplicationId = "vornak-chat" })
            .ChatAuthenticationToken;
        foreach (var fragment in new[] { pin, "" })
        {
            victim.Connection.Address = new UriBuilder(impostor.Address) { Fragment = fragment }.Uri;
            victim.Try(new GetUserInventoryRequest()).ShouldBe(PlayFabErrorCode.ConnectionError);
            new Chatterer(victim, token).Hears("ConnectFailed");
        }
    }
}
