/*
 * Checks how a guest account is joined with a Google or Apple account and which account remains
 * when both exist. OutsideAccounts plays the two providers, the services trust them through its
 * Trusted options, and each Visit gets the fake device client registered in its scope. The clients
 * live in the test rather than in a visit, so their prompt counters and signed-in users carry over
 * from run to run. Tests end a visit and start another on the same data folder to see what was
 * stored for good.
 */
using Backend;
using Backend.ClientModels;
using Backend.DataModels;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Authentication;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace Game.Tests.SignIn;

public sealed class LinkingTests : IDisposable
{
    private const string Google = "Google Play Games";

    private readonly OutsideAccounts _outside = new();
    private readonly TemporaryFolder _data = new();
    private readonly TestServices _services;
    private readonly OutsideAccounts.PlayGames _playGames;

    public LinkingTests()
    {
        // The services are built with options that name the loopback providers, so _outside must
        // exist before them.
        _services = new(_outside.Trusted);
        _playGames = new(_outside, "ada");
    }

    [Fact]
    public void A_guest_links_Google_and_finds_the_account_on_another_device()
    {
        string account;
        using (var visit = StartWithGoogle())
        {
            account = visit.SignInAsGuest().PlayFabId;
            visit.ShowAccountPage();
            visit.Press(Google);
            visit.See("Linked");
            visit.StoredMethod.ShouldBe("GooglePlayGames");
            visit.Log.ShouldKeep(_outside.Secrets);
        }

        // Without the first visit's data folder, this one can find the account only through
        // Google.
        using var other = StartWithGoogle();
        var login = other.SignIn(Google);

        (login.PlayFabId, login.DesiredDisplayName, _playGames.Prompts).ShouldBe((account, "ada of Google", 1));
        other.Log.ShouldKeep(_outside.Secrets);
    }

    [Theory]
    [InlineData(SignInStatus.Canceled, typeof(ForceRestartException))]
    [InlineData(SignInStatus.NetworkError, typeof(SocialAuthenticationException))]
    public void A_prompt_that_is_closed_restarts_the_game_and_one_that_fails_is_an_error(
        SignInStatus outcome,
        Type failure
    )
    {
        using var visit = StartWithGoogle();
        _playGames.Outcome = outcome;

        Record.Exception(() => visit.SignIn(Google)).ShouldBeOfType(failure);
        // Neither outcome may store the method, or the next run would try a sign-in that never
        // succeeded.
        visit.StoredMethod.ShouldBe("");
    }

    [Fact]
    public void A_link_that_the_backend_refuses_is_told_and_leaves_the_way_of_signing_in_alone()
    {
        // Built without the Trusted options, these services do not accept the fake Google, though
        // the device offers it.
        using var withoutGoogle = new TestServices();
        using var visit = new Visit(
            withoutGoogle,
            platform: builder => builder.RegisterInstance<IPlayGamesClient>(_playGames)
        );
        visit.SignInAsGuest();
        visit.ShowAccountPage();

        visit.Press(Google);
        visit.See("Not linked");

        visit.StoredMethod.ShouldBe("DeviceId");
    }

    [Fact]
    public void Another_Google_account_replaces_the_linked_one_only_if_the_player_says_so()
    {
        using var visit = StartWithGoogle();
        visit.SignIn(Google);
        // Signing out clears the client's user, so the next link has to prompt again, and the new
        // owner makes that prompt yield bob instead of ada.
        _playGames.SignOut();
        _playGames.Owner = "bob";
        visit.ShowAccountPage();

        visit.Press(Google);
        visit.See("Already linked");
        visit.Press("Log out");
        visit.See("Linked elsewhere");
        visit.Press(Google);
        visit.Press("Replace");
        visit.See("Linked");
    }

    /// <summary>
    /// A name stands for an account with a profile. If only one account has a profile, that one
    /// stays without a question. If both have one, the player chooses: side 0 is the left button
    /// and keeps the guest, side 1 is the right and keeps the Google account.
    /// </summary>
    [Theory]
    [InlineData("Guest", null, null, true)]
    [InlineData(null, "Veteran", null, false)]
    [InlineData("Guest", "Veteran", 0, true)]
    [InlineData("Guest", "Veteran", 1, false)]
    public void Of_two_accounts_one_stays_and_no_call_ever_runs_as_the_other(
        string? guestName,
        string? otherName,
        int? side,
        bool guestStays
    )
    {
        string other;
        using (var earlier = StartWithGoogle())
        {
            // Creates the Google account in a run of its own, away from _data, so the guest below
            // starts on a device that does not know it.
            other = Name(earlier, earlier.SignIn(Google), otherName);
        }

        string stays;
        using (var visit = StartWithGoogle(_data.Path))
        {
            var guest = Name(visit, visit.SignInAsGuest(), guestName);
            stays = guestStays ? guest : other;
            List<Task<GetAccountInfoResult>> background = [];
            visit.ShowAccountPage();
            visit.Press(Google);
            if (side is { } index)
            {
                visit.Until(Meanwhile(() => visit.Screen.ShownTexts.Contains(otherName!)));
                visit.See("Keep this one");
                var popup = visit.Game.Application.Popups.Current!.SceneObject.Require<AccountChoicePopup>();
                visit.Screen.Click(index == 0 ? popup._leftButton : popup._rightButton);
            }

            visit.Until(Meanwhile(() => visit.StoredMethod == "GooglePlayGames"));

            visit.Restart.ShouldBe(guestStays ? null : "Linked with different user");
            // Even where the Google account stays, the calls made meanwhile were answered as the
            // guest. The change takes effect through the restart, not under running calls.
            visit.Game.Await(Task.WhenAll(background)).ShouldAllBe(answer => answer.AccountInfo!.PlayFabId == guest);

            // Wraps a condition so that each check first starts another call unless four are
            // unfinished: with three pending it adds one, with four none. Calls are thus in flight
            // at whatever moment the accounts are joined.
            Func<bool> Meanwhile(Func<bool> condition) =>
                () =>
                {
                    if (background.Count(call => !call.IsCompleted) < 4)
                    {
                        background.Add(
                            visit.Auth.WrapAPICall<GetAccountInfoRequest, GetAccountInfoResult>(
                                PlayFabClientAPI.GetAccountInfo,
                                new()
                            )
                        );
                    }

                    return condition();
                };
        }

        using var next = StartWithGoogle(_data.Path);
        next.SignIn().PlayFabId.ShouldBe(stays);
        // The device's id has to lead to the remaining account too, not just the Google sign-in.
        _services.SignIn(next.Scope.Resolve<DeviceIdProvider>().DeviceId).PlayFabId.ShouldBe(stays);
    }

    [Fact]
    public void Apples_sheet_is_spared_until_the_credential_expires_or_is_revoked_and_logging_out_forgets_it()
    {
        var apple = new OutsideAccounts.Apple(_outside, "ada") { ErrorCode = AppleErrorException.Canceled };
        void Platform(ScopeBuilder builder) => builder.RegisterInstance<IAppleAuthManager>(apple);
        string account;
        using (var visit = new Visit(_services, _data.Path, Platform))
        {
            Should.Throw<ForceRestartException>(() => visit.SignIn("Apple account"));
            // Not the code for cancelling, so the same button now gives an error instead of a
            // restart.
            apple.ErrorCode = 1000;
            Should
                .Throw<SocialAuthenticationException>(() => visit.SignIn("Apple account"))
                .Message.ShouldBe("Apple Sign In failed.");
            apple.ErrorCode = null;
            account = visit.SignIn("Apple account").PlayFabId;
            visit.Log.ShouldKeep(_outside.Secrets);
        }

        using (var visit = new Visit(_services, _data.Path, Platform))
        {
            (visit.SignIn().PlayFabId, apple.Sheets).ShouldBe((account, 3));
        }

        // The token lasts one hour, so two hours expire it. The providers' clock has to follow, or
        // a new token would be expired as soon as it was issued.
        _services.Pass(TimeSpan.FromHours(2));
        _outside.Now = _services.Now;
        using (var visit = new Visit(_services, _data.Path, Platform))
        {
            (visit.SignIn().PlayFabId, apple.Sheets).ShouldBe((account, 4));
        }

        // The visit before has just renewed the token, so only the revocation can cause the fifth
        // sheet. It happens between two runs, and the next one has to learn of it from the
        // credential state.
        apple.Revoke();
        using var last = new Visit(_services, _data.Path, Platform);
        (last.SignIn().PlayFabId, apple.Sheets).ShouldBe((account, 5));
        last.Game.Await(last.Auth.ClearAuthentication());
        Directory.GetFiles(_data.Path, "Apple*", SearchOption.AllDirectories).ShouldBeEmpty();
    }

    public void Dispose()
    {
        _services.Dispose();
        _outside.Dispose();
        _data.Dispose();
    }

    /// <summary>
    /// Gives the account a display name and a profile, which is what the choice between two
    /// accounts looks at. A null name leaves it bare. The name goes into the JSON unescaped, so it
    /// must not contain quotes or backslashes.
    /// </summary>
    private static string Name(Visit visit, AuthenticationOutput login, string? name)
    {
        if (name is not null)
        {
            visit.Game.Await(visit.Backend.CallAsync(new UpdateUserTitleDisplayNameRequest { DisplayName = name }));
            var profile = new SetObject
            {
                ObjectName = "ProfileData",
                EscapedDataObject = $$"""{"Name":"{{name}}","Level":3}""",
            };
            visit.Game.Await(
                visit.Backend.CallAsync(new SetObjectsRequest { Entity = login.Entity.Convert(), Objects = [profile] })
            );
        }

        return login.PlayFabId;
    }

    private Visit StartWithGoogle(string? dataFolder = null) =>
        new(_services, dataFolder, builder => builder.RegisterInstance<IPlayGamesClient>(_playGames));
}
