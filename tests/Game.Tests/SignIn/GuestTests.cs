/*
 * Plays the life of a guest account through the game's own dialogs: creating it, finding it again,
 * renewing its token, logging out and removing it. A Visit is one run of the game, and two visits
 * with the same services and data folder are two runs on the same device. SignIn without arguments
 * presses nothing, so it succeeds only if the stored way of signing in is enough. State that must
 * persist is therefore checked by ending one visit and beginning another, and the backend's view
 * is asked directly through _services.
 */
using Backend;
using Backend.ClientModels;
using Engine.Device;
using Game.Tests.Purchases;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace Game.Tests.SignIn;

public sealed class GuestTests : IDisposable
{
    private readonly TestServices _services = new();
    private readonly TemporaryFolder _data = new();

    [Fact]
    public void A_guest_is_asked_once_and_finds_the_same_account_in_the_next_run()
    {
        AuthenticationOutput first;
        // The first run is disposed before the second opens the same folder, so what the second
        // knows was read from disk.
        using (var visit = new Visit(_services, _data.Path))
        {
            var login = visit.Auth.EnsureAuthenticated(passive: false);
            visit.See("Play as guest");
            visit.Screen.ShownTexts.ShouldNotContain(text => text.Contains("Google") || text.Contains("Apple"));
            visit.Press("Play as guest");
            first = visit.Game.Await(login);

            // Puts the printed result into the log as well, so the check below also fails if
            // ToString reveals the token, the device's id or the session ticket.
            visit.Log.Lines.Enqueue(first.ToString());
            visit.Log.ShouldKeep(first.EntityToken, first.LocalAuthId, visit.Backend.Player.ClientSessionTicket!);
        }

        using var next = new Visit(_services, _data.Path);
        var second = next.SignIn();

        (first.NewlyCreated, second.NewlyCreated).ShouldBe((true, false));
        second.PlayFabId.ShouldBe(first.PlayFabId);
        next.Auth.GetLastLoginTime().ShouldNotBeNull();
        foreach (var file in Directory.GetFiles(_data.Path, "*", SearchOption.AllDirectories))
        {
            // Windows has no Unix file modes and the call would throw there. Elsewhere the owner
            // alone may read and write, mode 600, for each file in the folder.
            if (!OperatingSystem.IsWindows())
            {
                File.GetUnixFileMode(file).ShouldBe(UnixFileMode.UserRead | UnixFileMode.UserWrite, file);
            }
        }
    }

    /// <summary>
    /// The rows show what counts as one host. Loopback names are equal at different ports, and the
    /// case of a name is ignored. With https and a key in the fragment, the key decides whatever
    /// the address, yet the same key over http is another host. Otherwise both name and port count.
    /// </summary>
    [Theory]
    [InlineData("http://127.0.0.1:4001/", "http://localhost:4002/", true)]
    [InlineData("http://Den.example:5080", "http://den.example:5080/", true)]
    [InlineData("https://192.168.0.5:5080/#key", "https://den.example:5081/#key", true)]
    [InlineData("https://192.168.0.5:5080/#key", "https://127.0.0.1:5080/#key", true)]
    [InlineData("https://192.168.0.5:5080/#key", "https://192.168.0.5:5080/#another", false)]
    [InlineData("https://192.168.0.5:5080/#key", "http://192.168.0.5:5080/#key", false)]
    [InlineData("http://den.example:5080/", "http://127.0.0.1:5080/", false)]
    [InlineData("http://den.example:5080/", "http://lair.example:5080/", false)]
    [InlineData("http://den.example:5080/", "http://den.example:5081/", false)]
    public void The_id_that_one_host_is_shown_opens_no_account_at_another(string one, string other, bool isOneHost)
    {
        using var visit = new Visit(_services, _data.Path);

        string[] ids = [IdAt(one), IdAt(other)];

        (ids[0] == ids[1]).ShouldBe(isOneHost);
        // The stored id is never shown as it is; what a host gets differs from it and depends on
        // the host.
        ids.ShouldNotContain(visit.Game.Application.Credentials.Read("DeviceId"));

        string IdAt(string address)
        {
            // The address must be set before the id is read, because the id follows the current
            // address.
            visit.Backend.Address = new Uri(address);
            return visit.Scope.Resolve<DeviceIdProvider>().DeviceId;
        }
    }

    [Fact]
    public void The_baked_game_asks_a_new_player_how_to_sign_in()
    {
        using var game = new TestGame(
            new()
            {
                Services = _services,
                Prepare = application => application.Preferences.Delete("AuthenticationMethod"),
            }
        );
        var login = game.Global.Resolve<AuthFacade>().EnsureAuthenticated(passive: false);

        game.AwaitText("Play as guest");
        game.Frames.Pass(0.5f);
        game.Screen.Click("Play as guest");

        game.Await(login).NewlyCreated.ShouldBeTrue();
    }

    [Fact]
    public void Calls_wait_for_the_sign_in_share_its_renewal_and_fail_after_logging_out()
    {
        using var visit = new Visit(_services);
        // Asked before anybody has signed in, the call neither fails nor brings up a dialog. It
        // waits and is answered once the guest is in.
        var early = AskWhoIAm(visit);
        visit.Game.Pass(1);
        visit.Screen.ShownTexts.ShouldBeEmpty();
        var login = visit.SignInAsGuest();
        visit.Game.Await(early).AccountInfo!.PlayFabId.ShouldBe(login.PlayFabId);

        // One day more than the token has left: with 24 hours left, the clocks move by 48.
        // Services and game keep separate clocks, so both are moved.
        var lifetime = login.TokenExpiration!.Value - _services.Now + TimeSpan.FromDays(1);
        _services.Pass(lifetime);
        visit.Game.Application.Step((float)lifetime.TotalSeconds);
        visit.Game.Await(Task.WhenAll(AskWhoIAm(visit), AskWhoIAm(visit)));
        // One line stems from the first sign-in and one from the renewal. A third would mean that
        // the two calls had each renewed the token.
        visit.Log.Lines.Count(line => line.Contains("Authenticated successfully")).ShouldBe(2);

        visit.Game.Await(visit.Auth.ClearAuthentication());
        // After logging out a call fails at once instead of waiting like the early one, since no
        // sign-in is under way that could answer it.
        Should.Throw<InvalidOperationException>(() => visit.Game.Await(AskWhoIAm(visit)));
        (visit.StoredMethod, visit.Backend.Player.EntityToken).ShouldBe(("", null));
    }

    [Fact]
    public void Another_account_than_last_time_can_be_refused_or_accepted_for_good()
    {
        using (var visit = new Visit(_services, _data.Path))
        {
            visit.SignInAsGuest();
        }

        // A second backend with the same data folder: the stored guest is unknown there, so
        // signing in yields a different account from last time.
        using var elsewhere = new TestServices();
        using (var visit = new Visit(elsewhere, _data.Path))
        {
            Should.Throw<ForceRestartException>(() => visit.SignIn("Log out")).Message.ShouldBe("LOGOUT");
            // Logging out forgot the method, so the guest is asked again, but the earlier account
            // is still remembered and needs the player's "Continue".
            visit.SignIn("Play as guest", "Continue");
        }

        using var again = new Visit(elsewhere, _data.Path);
        // No button is pressed here, so the accepted account has replaced the remembered one.
        again.SignIn().NewlyCreated.ShouldBeFalse();
    }

    [Fact]
    public void Only_the_right_code_removes_the_player_and_the_next_run_has_a_new_account()
    {
        string removed;
        using (var visit = new Visit(_services, _data.Path))
        {
            removed = visit.SignInAsGuest().PlayFabId;
            visit.ShowAccountPage();
            visit.See(removed);
            // Differs from the accepted code by the case of its first letter and a trailing space,
            // so neither is forgiven.
            TypeCode(visit, "hhrilr ");
            visit.Press("OK");
            TypeCode(visit, "Hhrilr");
            visit.Press("Close the game");
            visit.Game.Application.ExitCode.ShouldBe(4);
        }

        using var next = new Visit(_services, _data.Path);
        // The guest button has to be pressed again, and it leads to a new account rather than back
        // to the removed one.
        next.SignInAsGuest().PlayFabId.ShouldNotBe(removed);
        IsGone(removed).ShouldBeTrue();
    }

    [Fact]
    public void A_removal_that_fails_leaves_the_guest_the_way_into_the_account()
    {
        // With these functions RemovePlayer reports false, and the account stays.
        using var unable = new TestServices(options => options with { Functions = _ => new() });
        string kept;
        using (var visit = new Visit(unable, _data.Path))
        {
            kept = visit.SignInAsGuest().PlayFabId;
            visit.Game.Await(visit.Auth.RemovePlayer()).ShouldBeFalse();
        }

        using var next = new Visit(unable, _data.Path);
        // Signing in without a dialog shows that the failed removal kept both the stored method
        // and the device's id.
        next.SignIn().PlayFabId.ShouldBe(kept);
    }

    [Fact]
    public void A_removal_of_which_no_answer_tells_has_removed_the_account_and_nothing_makes_another()
    {
        using var visit = new Visit(_services, _data.Path);
        var removed = visit.SignInAsGuest().PlayFabId;
        // Put in between only after the sign-in, so that just the removal loses its answer.
        using var line = new LossyLine(_services.Address, "DeleteTitlePlayer");
        visit.Backend.Address = line.Address;

        var removal = visit.Auth.RemovePlayer();
        // Asks the services, not the game, and so waits until the deletion has really arrived.
        visit.Until(() => IsGone(removed));
        // Begun while the removal is still unanswered. If it signed in with the device's id, it
        // would create a new account, so it has to fail.
        var somebodyElses = AskWhoIAm(visit);

        visit.Game.Await(removal).ShouldBeTrue();
        Should.Throw<InvalidOperationException>(() => visit.Game.Await(somebodyElses));
    }

    [Fact]
    public void Logging_out_restarts_the_game_which_then_asks_again()
    {
        using var visit = new Visit(_services);
        visit.SignInAsGuest();
        visit.ShowAccountPage();

        visit.Press("Log out");

        (visit.Restart, visit.StoredMethod).ShouldBe(("Logout Button", ""));
    }

    public void Dispose()
    {
        _services.Dispose();
        _data.Dispose();
    }

    /// <summary>
    /// Looks the account up as another player, directly at the services. That works even when the
    /// visit's own line loses answers or its account no longer exists.
    /// </summary>
    private bool IsGone(string account) =>
        _services.SignIn("Onlooker").Try(new GetAccountInfoRequest { PlayFabId = account })
        == PlayFabErrorCode.AccountNotFound;

    private static Task<GetAccountInfoResult> AskWhoIAm(Visit visit) =>
        visit.Auth.WrapAPICall<GetAccountInfoRequest, GetAccountInfoResult>(PlayFabClientAPI.GetAccountInfo, new());

    /// <summary>
    /// Stops after pressing "Delete"; the caller handles the dialog that follows, which depends on
    /// the code.
    /// </summary>
    private static void TypeCode(Visit visit, string code)
    {
        visit.Press("Delete account");
        visit.Press("Code");
        visit.Screen.Type(code);
        visit.Press("Delete");
    }
}
