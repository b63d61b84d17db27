/*
 * Drives the browser sign-in of one OAuth client from the opened page to the redeemed code,
 * against a loopback server that plays the account service. Start builds a game, client and login
 * facade, and pages the game opens are collected in _pages; WayBack turns such a page into the
 * address the browser would return to. That address is either visited over HTTP or handed over as
 * a deep link, after which the client asks Redeem for a token. Stop and Start on the same data
 * folder imitate a restart, so the attempt has to survive on disk.
 */
using System.Buffers.Text;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Web;
using Content.Texts;
using Engine;
using Engine.Device;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace Game.Tests.SignIn;

public sealed class AccountServiceTests : IDisposable
{
    /// <summary>
    /// The slash, plus and equals sign have a meaning in queries and forms. If either side forgot
    /// to escape, the code would arrive changed, a plus as a space for instance, and Redeem would
    /// refuse it.
    /// </summary>
    private const string Code = "4/one+time=code";
    private const LoginFacade.LoginSource Feldquist = LoginFacade.LoginSource.Feldquist;

    private readonly TemporaryFolder _data = new();
    private readonly RecordingLogger _log = new();
    private readonly HttpClient _browser = new(new SocketsHttpHandler { UseProxy = false });
    private readonly LoopbackServer _service;
    /// <summary>
    /// Outlives a restart, because Redeem and the tests still need the pages of the earlier run.
    /// </summary>
    private readonly List<Uri> _pages = [];
    private string _grant = """{"access_token":"secret-token","user_id":"u-7","more":1}""";
    private TestApplication _game = null!;
    private OAuthClient<FeldquistTokenResponse> _client = null!;
    private LoginFacade _logins = null!;

    public AccountServiceTests()
    {
        // The server comes first, since Start writes its address into the settings.
        _service = new(Redeem);
        Start();
    }

    private LoginFacade.LoginResult Result => _logins.GetLoginResult(Feldquist);

    [Fact]
    public void The_browser_returns_to_this_machine_and_the_code_is_redeemed_with_its_verifier()
    {
        _logins.Login(Feldquist);
        // A wrong state must neither be redeemed nor use up the attempt: the genuine return on the
        // next line still succeeds, and the service sees one request in all.
        Visit(WayBack(_pages[0], state: "forged"));
        Visit(WayBack(_pages[0])).ShouldContain("return to the game");
        AwaitUntil(() => Result.Success.Value);

        Result.Id.ShouldBe("u-7");
        _service.Requests.Count.ShouldBe(1);
        Should.Throw<HttpRequestException>(() => Visit(WayBack(_pages[0])), "the port is closed again");
        var verifier = HttpUtility.ParseQueryString(_service.Requests.Single().Body)["code_verifier"]!;
        // The code is looked for both raw and escaped, as a logged URL would hold the escaped
        // form.
        _log.ShouldKeep(Code, Uri.EscapeDataString(Code), verifier, "secret-token", Parameter(_pages[0], "state"));

        // Somebody already signed in is not sent to the browser again, so the page count stays at
        // one.
        _logins.Login(Feldquist);
        _pages.Count.ShouldBe(1);
    }

    [Fact]
    public void Only_the_latest_attempts_deep_link_counts_and_only_once_also_after_a_restart()
    {
        // With the scheme registered, the way back is a deep link instead of a loopback address.
        _game.Application.DeepLinks.RegisteredSchemes.Add("com.ostrivo.vkts");
        _logins.Login(Feldquist);
        _logins.Login(Feldquist);
        var link = WayBack(_pages[1]);
        link.ShouldStartWith("com.ostrivo.vkts:/oauth-authorized?");
        // The first link bears the state of the older attempt, the second has an extra slash in
        // its path, and the third has the right state but a changed code. None may lead to a
        // redemption, or the request count at the end would exceed one.
        foreach (
            var wrong in new[]
            {
                WayBack(_pages[0]),
                link.Replace("authorized?", "authorized/?"),
                link.Replace("code=", "code=a="),
            }
        )
        {
            _game.Application.DeepLinks.Activate(wrong);
        }

        Stop();
        // The right link arrives on the command line of the new run, which must still know the
        // state and verifier of the attempt begun before.
        Start(link);
        AwaitUntil(() => Result.Success.Value);
        _game.Application.DeepLinks.Activate(link);

        _log.Lines.Count(line => line.Contains("State mismatch")).ShouldBe(2);
        _service.Requests.Count.ShouldBe(1);
        _log.ShouldKeep(Uri.EscapeDataString(Code));
    }

    /// <summary>
    /// Redeem answers 200 in these cases, because code and verifier are right. What fails is the
    /// body alone: empty, JSON without a token, and no JSON.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{}")]
    [InlineData("<html>")]
    public void An_answer_without_a_token_signs_nobody_in(string grant)
    {
        _grant = grant;
        _logins.Login(Feldquist);
        Visit(WayBack(_pages[0]));

        AwaitUntil(() => _log.Lines.Any(line => line.Contains("token request failed")));
        Result.Success.Value.ShouldBeFalse();
    }

    [Fact]
    public void It_is_offered_only_when_it_is_configured()
    {
        _logins.IsAvailable(Feldquist).ShouldBeTrue();
        // Start assigns the address again for the next test, so the null does not outlast this
        // one.
        OAuthClientSettings.FeldquistOAuthSettings.GetTokenUrl = null;
        _logins.IsAvailable(Feldquist).ShouldBeFalse();
    }

    /// <summary>
    /// The first row matches the version given to HandleLaunchUrl; each other row changes one part,
    /// namely the version, the case of two letters or the host.
    /// </summary>
    [Theory]
    [InlineData("vornakdl://playfab?version=1.2&action=nlttzdcdmqpwvfojv", true)]
    [InlineData("vornakdl://playfab?version=1.3&action=nlttzdcdmqpwvfojv", false)]
    [InlineData("vornakdl://playfab?version=1.2&action=NlttzdCdmqpwvfojv", false)]
    [InlineData("vornakdl://other?version=1.2&action=nlttzdcdmqpwvfojv", false)]
    public void Only_the_exact_launch_link_passes_maintenance(string link, bool passes)
    {
        Stop();
        Start(link);
        PlayFabDeepLinks.HandleLaunchUrl("1.2", _log);
        PlayFabDeepLinks.BypassEnabled.ShouldBe(passes);
    }

    public void Dispose()
    {
        Stop();
        _service.Dispose();
        _browser.Dispose();
        _data.Dispose();
    }

    private static string Parameter(Uri page, string name) => HttpUtility.ParseQueryString(page.Query)[name]!;

    /// <summary>
    /// Takes the return address and state from the page itself, so it fits loopback and deep link
    /// alike. The code becomes 4%2Fone%2Btime%3Dcode.
    /// </summary>
    private static string WayBack(Uri page, string? state = null) =>
        $"{Parameter(page, "redirect_url")}?code={Uri.EscapeDataString(Code)}&state={state ?? Parameter(page, "state")}";

    private void Start(params string[] commandLine)
    {
        _game = new(
            new ApplicationOptions
            {
                Device = new() { DataFolder = _data.Path, CommandLine = commandLine },
            }
        );
        _game.Application.Window.UrlOpened += _pages.Add;
        // The ampersand in the client ID is a trap for missing escaping: unescaped, the query
        // would end the value at "a", and Redeem would compare unequal values.
        var settings = OAuthClientSettings.FeldquistOAuthSettings;
        (settings.GetAuthUrl, settings.GetTokenUrl, settings.ClientId) = (
            $"{_service.Address}authorize",
            $"{_service.Address}token",
            "a&b"
        );
        _client = new(settings, _log, LanguageFiles.Facade("en"));
        _client.StartReceivingAuthentication();
        _logins = new(_client);
    }

    private void Stop()
    {
        // The client goes before the game in which it was started.
        _client.Dispose();
        _game.Dispose();
    }

    private string Visit(string url) => _game.Await(_browser.GetStringAsync(url));

    private void AwaitUntil(Func<bool> condition) => _game.Await(Engine.Async.Frame.Until(condition));

    private void Redeem(LoopbackServer.Request request, HttpListenerResponse response)
    {
        var form = HttpUtility.ParseQueryString(request.Body);
        // This is the S256 method of PKCE: the hash of the verifier sent now must equal the
        // challenge shown on the page, which proves that both come from the same client.
        var challenge = Base64Url.EncodeToString(SHA256.HashData(Encoding.ASCII.GetBytes(form["code_verifier"]!)));
        var isRight =
            (form["grant_type"], form["code"], form["client_id"], challenge)
            == (
                "authorization_code",
                Code,
                Parameter(_pages[^1], "client_id"),
                Parameter(_pages[^1], "code_challenge")
            );
        response.StatusCode = isRight ? 200 : 400;
        response.OutputStream.Write(Encoding.UTF8.GetBytes(_grant));
    }
}
