using Backend.SessionModels;
using Engine.Net;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace Game.Tests.PlayFab;

public sealed class SessionDirectoryTests
{
    [Fact]
    public void A_client_finds_its_host_by_name_through_the_services_until_the_session_ends()
    {
        using var services = new TestServices();
        using var host = new TestApplication();
        using var client = new TestApplication();
        var (joiner, joining) = Start(services, client, GameMode.Client);
        var (_, hosting) = Start(services, host, GameMode.Host);

        host.Await(hosting).Ok.ShouldBeTrue();
        SpinWait.SpinUntil(() =>
        {
            host.Step();
            client.Step();
            Thread.Sleep(1);
            return joining.IsCompleted;
        });

        client.Await(joining).Ok.ShouldBeTrue();
        joiner.LocalPlayer.ShouldNotBe(PlayerRef.None);
        host.Application.Dispose();
        var asker = services.SignIn();
        var find = new FindSessionRequest { Name = "Heist", Region = "local" };
        SpinWait.SpinUntil(() => asker.Call(find).Host is null, Machine.Patience).ShouldBeTrue();
    }

    private static (NetworkRunner, Task<StartResult>) Start(TestServices services, TestApplication game, GameMode mode)
    {
        using var visit = game.Application.Enter();
        services.Serve(game.Application).Player.CopyFrom(services.SignIn().Connection.Player);
        var runner = game.Create().Add(new NetworkRunner());
        var session = new SessionArgs
        {
            Mode = mode,
            SessionName = "Heist",
            Region = "local",
            Directory = new BackendSessionDirectory(game.Application),
        };
        return (runner, runner.StartAsync(session));
    }
}
