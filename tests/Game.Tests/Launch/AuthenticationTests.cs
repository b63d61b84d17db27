using Backend;
using Backend.AuthenticationModels;
using Engine.Net;
using MessagePack;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace Game.Tests.Launch;

public sealed class AuthenticationTests
{
    [Theory]
    [InlineData("Longer", null)]
    [InlineData("Garbage", "Failed to authenticate player after 120s")]
    [InlineData("ForTheLog", "Failed to authenticate player after 120s")]
    [InlineData("Shorter", "RemoteVersion")]
    [InlineData("SignInToken", "no proof token")]
    [InlineData("OtherSession", "no proof token")]
    [InlineData("OtherPlayer", "not this player's")]
    [InlineData("NoMember", "Player is not a member of the current matchmaking ticket")]
    [InlineData("HostAgain", "already in the match")]
    [InlineData("Twice", "already sent")]
    public void Only_a_member_who_proves_himself_for_this_session_keeps_his_seat(string payload, string? refusal)
    {
        using var match = TestMatch.Gather("OrionDeathMatch", players: 2);
        var (host, guest, session) = (match.Host, match.Player(2), match.Host.Input.RoomName!);
        host.BeginLaunch();
        match.Until(() => host.IsLaunched);
        host.Input.GetMatchResult!.Members.RemoveRange(1, payload == "NoMember" ? 1 : 0);
        var (id, proof, version) = (
            guest.Login.Entity.Id!,
            ProofOf(guest, session),
            host.Global.Resolve<VersionAsset>().FullVersionString
        );
        string[] fields = payload switch
        {
            "Longer" => [id, proof, version, "More"],
            "ForTheLog" => [$"{id}\nAll is lost", proof, version],
            "Shorter" => [id, proof],
            "SignInToken" => [id, guest.Login.EntityToken, version],
            "OtherSession" => [id, ProofOf(guest, "Elsewhere"), version],
            "OtherPlayer" => [host.Login.Entity.Id!, proof, version],
            "HostAgain" => [host.Login.Entity.Id!, ProofOf(host, session), version],
            _ => [id, proof, version],
        };
        var args = match.Await(
            guest.Do(() => guest.Global.Resolve<SessionArgsFactory>().Create(GameMode.Client, session, "Local"))
        );
        var runner = guest.Game.Frames.Create().Add<NetworkRunner>();
        match.Await(guest.Do(() => runner.StartAsync(args with { SceneManager = new NeverReady() })));

        for (var sent = 0; sent < (payload == "Twice" ? 2 : 1); sent++)
        {
            runner.SendReliableDataToServer(
                payload == "Garbage"
                    ? [0xC1, 7]
                    : MessagePackSerializer.Serialize(
                        fields,
                        MessagePackOptions.SafeOptions,
                        TestContext.Current.CancellationToken
                    )
            );
        }

        match.Until(() => !runner.HasAnyConnection || host.Runner.SimulationTime > 140);
        (runner.HasAnyConnection, host.All<PlayFabDataBehaviour>().Count).ShouldBe(
            refusal is null ? (true, 2) : (false, 1)
        );
        var log = string.Join('\n', host.Game.Frames.Log);
        log.ShouldContain(refusal ?? "");
        log.ShouldNotContain(fields[1]);
        log.ShouldNotContain("All is lost");
        (host.Game.Frames.TakeErrors().Count > 0).ShouldBe(refusal is not null);

        string ProofOf(MatchPlayer player, string audience) =>
            match
                .Await(
                    player.Do(() =>
                        player
                            .Global.Resolve<AuthFacade>()
                            .WrapAPICall<GetProofTokenRequest, GetProofTokenResponse>(
                                PlayFabAuthenticationAPI.GetProofToken,
                                new() { Audience = audience }
                            )
                    )
                )
                .ProofToken!;
    }

    [Fact]
    public void A_guest_who_comes_under_other_names_takes_nobodys_seat()
    {
        using var match = TestMatch.Gather("OrionDeathMatch", players: 3);
        var (host, honest, mallory) = (match.Host, match.Player(2), match.Player(3));
        match.Launch(host);
        var args = match.Await(
            mallory.Do(() =>
                mallory
                    .Global.Resolve<SessionArgsFactory>()
                    .Create(GameMode.Client, host.Input.RoomName!, host.Runner.Region)
            )
        );
        for (var name = 0; name < 4; name++)
        {
            var runner = mallory.Game.Frames.Create().Add<NetworkRunner>();
            var other = args with { Directory = new OtherName(args.Directory!), SceneManager = new NeverReady() };
            match
                .Await(mallory.Do(() => runner.StartAsync(other)))
                .ShutdownReason.ShouldBe(ShutdownReason.ConnectionRefused);
        }

        match.Launch(honest, mallory);

        host.Runner.ActivePlayers.Length.ShouldBe(3);
    }

    private sealed class OtherName(ISessionDirectory directory) : ISessionDirectory
    {
        public Task<IDisposable> PublishAsync(SessionListing listing, CancellationToken cancellation) =>
            directory.PublishAsync(listing, cancellation);

        public async Task<SessionListing?> FindAsync(string name, string region, CancellationToken cancellation) =>
            await directory.FindAsync(name, region, cancellation) is { } listing
                ? listing with
                {
                    PlayerKey = Guid.NewGuid().ToByteArray(),
                }
                : null;
    }
}
