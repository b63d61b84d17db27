using System.Text;
using Backend.ClientModels;

namespace Services.Tests;

public sealed class StorageTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();

    private string DatabaseFile => VornakServices.DatabaseIn(_folder.Path);

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void A_data_folder_serves_one_program_at_a_time_and_keeps_everything_but_the_tokens_themselves()
    {
        TestPlayer player;
        using (var first = Start())
        {
            player = first.SignIn();
            player.Execute("Buy");

            Should.Throw<ServicesException>(Start).Message.ShouldContain("already running");
        }

        var stored = Encoding.Latin1.GetString(File.ReadAllBytes(DatabaseFile));
        stored.ShouldContain(player.EntityId);
        stored.ShouldNotContain(player.Connection.Player.ClientSessionTicket!);
        using var second = Start();
        player.Connection.Address = second.Address;
        player.Call(new GetUserInventoryRequest()).Inventory.ShouldHaveSingleItem();
    }

    [Fact]
    public void A_damaged_database_is_reported_and_left_as_it_is()
    {
        var rubbish = new string('x', 5000);
        File.WriteAllText(DatabaseFile, rubbish);

        Should.Throw<ServicesException>(Start).Message.ShouldContain(DatabaseFile);

        File.ReadAllText(DatabaseFile).ShouldBe(rubbish);
    }

    private TestServices Start() => SmallTitle.Start(options => options with { DatabaseFile = DatabaseFile });
}
