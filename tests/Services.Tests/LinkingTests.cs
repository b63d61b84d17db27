using Backend.ClientModels;
using static Backend.PlayFabErrorCode;

namespace Services.Tests;

public sealed class LinkingTests : IDisposable
{
    private readonly TestIdentityProvider _provider = new();
    private readonly TestServices _services;

    public LinkingTests() =>
        _services = SmallTitle.Start(options => options with { Google = _provider.ByCode, Apple = _provider.ByToken });

    public void Dispose()
    {
        _provider.Dispose();
        _services.Dispose();
    }

    [Fact]
    public void An_identity_has_one_account_and_moves_only_by_force()
    {
        var (first, second) = (_services.SignIn("the first device"), _services.SignIn());
        LinkGoogleAccountRequest Link(bool force = false) =>
            new() { ServerAuthCode = _provider.IssueCode("ada"), ForceLink = force };
        string? GoogleIdOf(TestPlayer player) =>
            player.Call(new GetAccountInfoRequest()).AccountInfo!.GoogleInfo?.GoogleId;

        first.Call(Link());
        first.Try(Link()).ShouldBe(AccountAlreadyLinked);
        second.Try(Link()).ShouldBe(LinkedAccountAlreadyClaimed);
        second
            .Try(new LinkAndroidDeviceIDRequest { AndroidDeviceId = "the first device" })
            .ShouldBe(LinkedDeviceAlreadyClaimed);
        second.Call(Link(force: true));

        (GoogleIdOf(first), GoogleIdOf(second)).ShouldBe((null, "ada"));
        first
            .Call(new LoginWithGoogleAccountRequest { ServerAuthCode = _provider.IssueCode("ada") })
            .PlayFabId.ShouldBe(second.PlayFabId);
        second.Call(new UnlinkGoogleAccountRequest());
        GoogleIdOf(second).ShouldBeNull();
        second.Try(new UnlinkGoogleAccountRequest()).ShouldBe(AccountNotLinked);
    }

    [Fact]
    public void Only_what_the_provider_signed_for_this_title_signs_in()
    {
        var player = _services.SignIn();
        var (genuine, others) = (_provider.IssueToken("ada").Split('.'), _provider.IssueToken("bob").Split('.'));
        string[] forgeries =
        [
            $"{genuine[0]}.{others[1]}.{genuine[2]}",
            $"eyJhbGciOiJub25lIn0.{genuine[1]}.",
            _provider.IssueToken("ada", audience: "another game"),
            _provider.IssueToken("ada", issuer: "another provider"),
            _provider.IssueToken("ada", hoursValid: -1),
            "a.b.c",
        ];
        PlayFabErrorCode SignIn(string token) =>
            player.Try(new LoginWithAppleRequest { IdentityToken = token, CreateAccount = true });

        forgeries.Select(SignIn).ShouldAllBe(code => code == NotAuthenticated);
        player
            .Try(new LoginWithGoogleAccountRequest { ServerAuthCode = "made up", CreateAccount = true })
            .ShouldBe(NotAuthenticated);
        SignIn(string.Join('.', genuine)).ShouldBe(Success);

        using var unconfigured = SmallTitle.Start();
        unconfigured
            .SignIn()
            .Try(new LinkAppleRequest { IdentityToken = _provider.IssueToken("ada") })
            .ShouldBe(APINotEnabledForGameClientAccess);
    }
}
