using Backend.AuthenticationModels;
using Backend.ClientModels;
using Backend.DataModels;
using Backend.ProfilesModels;
using static Backend.PlayFabErrorCode;

namespace Services.Tests;

public sealed class AccountTests : IDisposable
{
    private readonly TestServices _services = SmallTitle.Start();

    public void Dispose() => _services.Dispose();

    [Fact]
    public void A_guest_is_welcomed_once_and_comes_back_to_the_same_account()
    {
        var firstVisit = _services.Now;
        var first = _services.SignIn("laptop");
        first.Execute("Buy");
        _services.Pass(TimeSpan.FromDays(2));

        var again = _services.SignIn("laptop");

        (first.Login.NewlyCreated, first.Login.LastLoginTime).ShouldBe((true, null));
        (again.Login.NewlyCreated, again.Login.LastLoginTime, again.EntityId).ShouldBe(
            (false, firstVisit, first.EntityId)
        );
        again
            .Call(new GetUserInventoryRequest())
            .VirtualCurrency["CA"]
            .ShouldBe(SmallTitle.StartingCash - SmallTitle.Price);
        first.Try(new GetUserInventoryRequest()).ShouldBe(InvalidSessionTicket);
        first.Try(new GetObjectsRequest()).ShouldBe(EntityTokenInvalid);
    }

    [Theory]
    [InlineData("VORNAK", "guessable", true, InvalidParams)]
    [InlineData("OTHER", "0123456789abcdef", true, InvalidTitleId)]
    [InlineData("VORNAK", "0123456789abcdef", false, AccountNotFound)]
    public void A_sign_in_is_refused(string title, string device, bool create, PlayFabErrorCode expected) =>
        _services
            .SignIn()
            .Try(
                new LoginWithAndroidDeviceIDRequest
                {
                    TitleId = title,
                    AndroidDeviceId = device,
                    CreateAccount = create,
                }
            )
            .ShouldBe(expected);

    [Fact]
    public void A_proof_tells_one_host_who_a_player_is_and_opens_nothing()
    {
        var (player, host) = (_services.SignIn(), _services.SignIn());
        var proof = player.Call(new GetProofTokenRequest { Audience = "match" }).ProofToken;
        var thief = new TestPlayer(_services, _services.Connect(), player.Login);
        thief.Connection.Player.CopyFrom(new() { EntityToken = proof, ClientSessionTicket = proof });
        ValidateEntityTokenRequest Check(string? token, string? audience) =>
            new() { EntityToken = token, Audience = audience };

        host.Call(Check(proof, "match")).Entity!.Id.ShouldBe(player.EntityId);

        host.Try(Check(proof, "another match")).ShouldBe(EntityTokenInvalid);
        host.Try(Check(player.Connection.Player.EntityToken, null)).ShouldBe(EntityTokenInvalid);
        thief.Try(new GetUserInventoryRequest()).ShouldBe(InvalidSessionTicket);
        thief.TryExecute("Buy").ShouldBe(EntityTokenInvalid);
        _services.Pass(TimeSpan.FromMinutes(10));
        host.Try(Check(proof, "match")).ShouldBe(EntityTokenInvalid);
    }

    [Fact]
    public void Others_find_a_player_by_name_but_never_see_the_device()
    {
        var (ada, other) = (_services.SignIn("ada's own laptop"), _services.SignIn());
        ada.Call(new UpdateUserTitleDisplayNameRequest { DisplayName = "Ada" });

        var seen = other.Call(new GetAccountInfoRequest { TitleDisplayName = "aDA" }).AccountInfo!;

        seen.TitleInfo!.TitlePlayerAccount!.Id.ShouldBe(ada.EntityId);
        seen.AndroidDeviceInfo.ShouldBeNull();
        ada.Call(new GetAccountInfoRequest { PlayFabId = ada.PlayFabId })
            .AccountInfo!.AndroidDeviceInfo!.AndroidDeviceId.ShouldBe("ada's own laptop");
        other.Try(new GetAccountInfoRequest { TitleDisplayName = "Ad" }).ShouldBe(AccountNotFound);
    }

    [Fact]
    public void A_name_is_one_players_and_decent()
    {
        var (first, second) = (_services.SignIn(), _services.SignIn());
        (TestPlayer, string, PlayFabErrorCode)[] wishes =
        [
            (first, "Änne", Success),
            (first, "ÄNNE", Success),
            (second, "änne", NameNotAvailable),
            (second, "Än\u200Bne", InvalidParams),
            (second, "A\u0308nne", InvalidParams),
            (second, "An\u00A0ne", InvalidParams),
            (second, "Al", InvalidParams),
            (second, "Big 5h1t", ProfaneDisplayName),
            (second, "xFuCkx", ProfaneDisplayName),
            (second, "Hancock", Success),
        ];

        foreach (var (player, name, expected) in wishes)
        {
            player.Try(new UpdateUserTitleDisplayNameRequest { DisplayName = name }).ShouldBe(expected, name);
        }
    }

    [Fact]
    public void Statistics_combine_as_the_title_says_and_those_of_a_week_end_with_it()
    {
        _services.Now = new DateTime(2027, 1, 3, 23, 59, 0, DateTimeKind.Utc);
        var player = _services.SignIn();
        Report(5);
        Report(3);
        Values().ShouldBe([8, 5, 8, 3]);

        _services.Pass(TimeSpan.FromMinutes(1));

        Values().ShouldBe([8, 5, 3]);
        Report(1);
        Values().ShouldBe([9, 5, 1, 1]);

        void Report(int value) =>
            player.Call(
                new UpdatePlayerStatisticsRequest
                {
                    Statistics =
                    [
                        .. new[] { "Bags", "Best", "Seen", "Lately" }.Select(name => new StatisticUpdate
                        {
                            StatisticName = name,
                            Value = value,
                        }),
                    ],
                }
            );
        IEnumerable<int> Values() =>
            player.Call(new GetPlayerStatisticsRequest()).Statistics.Select(statistic => statistic.Value);
    }

    [Fact]
    public void A_removed_account_is_gone_for_everybody_and_its_device_starts_anew()
    {
        var (player, friend) = (_services.SignIn("laptop"), _services.SignIn());
        player.Execute("Buy");
        player.Call(new UpdateUserTitleDisplayNameRequest { DisplayName = "Ada" });
        player
            .Call(
                new WriteClientPlayerEventRequest
                {
                    EventName = "Quit",
                    Body = new() { ["Reason"] = 1 },
                }
            )
            .EventId.ShouldNotBeNull();
        friend.Call(new AddFriendRequest { FriendPlayFabId = player.PlayFabId });

        player.Inside(call => call.Player.Delete());

        player.Try(new GetUserInventoryRequest()).ShouldBe(InvalidSessionTicket);
        friend.Call(new GetFriendsListRequest()).Friends.ShouldBeEmpty();
        friend
            .Try(new GetEntityProfileRequest { Entity = new() { Id = player.EntityId } })
            .ShouldBe(ProfileDoesNotExist);
        friend.Try(new UpdateUserTitleDisplayNameRequest { DisplayName = "Ada" }).ShouldBe(Success);
        var anew = _services.SignIn("laptop");
        anew.Login.NewlyCreated.ShouldBeTrue();
        anew.Call(new GetUserInventoryRequest()).Inventory.ShouldBeEmpty();
    }
}
