using System.Net.Sockets;
using System.Text;
using Backend.ClientModels;
using Engine.Files;
using Services.Storage;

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

            Should.Throw<DataFolderException>(Start).Message.ShouldContain("already running");
        }

        var stored = Encoding.Latin1.GetString(File.ReadAllBytes(DatabaseFile));
        stored.ShouldContain(player.EntityId);
        stored.ShouldNotContain(player.Connection.Player.ClientSessionTicket!);
        using var second = Start();
        player.Connection.Address = second.Address;
        player.Call(new GetUserInventoryRequest()).Inventory.ShouldHaveSingleItem();
    }

    [Fact]
    public void A_folder_that_refuses_for_another_reason_is_not_said_to_be_in_use()
    {
        using var socket = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
        socket.Bind(new UnixDomainSocketEndPoint(_folder["in-use.lock"]));

        Should.Throw<DataFolderException>(Start).Message.ShouldContain("cannot be written");
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0, 5000)]
    [InlineData(20_000, 8000)]
    public void Damaged_accounts_are_left_alone_until_somebody_agrees_to_go_on_with_their_copy(int start, int length)
    {
        using (var services = Start())
        {
            services.SignIn("mine").Execute("Buy");
        }

        var damaged = File.ReadAllBytes(DatabaseFile);
        damaged = length == 0 ? [] : damaged;
        damaged.AsSpan(start, length).Fill((byte)'x');
        File.WriteAllBytes(DatabaseFile, damaged);

        Should.Throw<ServicesException>(Start).Message.ShouldContain(DatabaseFile);
        File.ReadAllBytes(DatabaseFile).ShouldBe(damaged);

        using var restored = Start(madeAt => madeAt is not null);
        restored.SignIn("mine").Call(new GetUserInventoryRequest()).Inventory.ShouldHaveSingleItem();
        File.ReadAllBytes($"{DatabaseFile}.damaged").ShouldBe(damaged);
    }

    [Fact]
    public void Without_a_copy_one_can_agree_to_start_anew()
    {
        File.WriteAllText(DatabaseFile, new string('x', 5000));

        using var services = Start(madeAt => madeAt is null);

        services.SignIn().Login.NewlyCreated.ShouldBeTrue();
    }

    [Fact]
    public void Whoever_wants_much_of_the_databases_time_is_served_after_the_others()
    {
        var (turns, served) = (new Turns<string, string>(), new List<string>());
        turns.Add("greedy", "slow");
        turns.Add("greedy", "next");
        turns.TryTake(out var first, waits: true).ShouldBeTrue();
        Thread.Sleep(5);
        turns.Add("modest", "quick");
        turns.Add("another", "quick too");
        turns.Close();

        while (turns.TryTake(out var work, waits: true))
        {
            served.Add(work);
        }

        (first, string.Join(", ", served)).ShouldBe(("slow", "quick, quick too, next"));
    }

    private TestServices Start() => Start(_ => false);

    private TestServices Start(Func<DateTime?, bool> mayRestore) =>
        SmallTitle.Start(options =>
            options with
            {
                DatabaseFile = DatabaseFile,
                MayRestore = madeAt => Task.FromResult(mayRestore(madeAt)),
            }
        );
}
