/*
 * Supplies both ends of an outside sign-in: the provider's endpoints, which the services call, and
 * the device clients, which the game calls. PlayGames hands the game a code that the services
 * exchange at the loopback server for a signed token; Apple hands out the signed token directly.
 * The services check either token with the public key served at /keys. Codes and tokens are noted
 * in Secrets as they are issued, so tests can search logs for them.
 */
using System.Buffers.Text;
using System.Collections.Concurrent;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Web;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.PlayFab;
using Services;
using Services.Accounts;

namespace Game.Tests.SignIn;

/// <summary>Google and Apple as the services see them: OpenID Connect on loopback, with single-use codes and signed tokens.</summary>
internal sealed class OutsideAccounts : IDisposable
{
    private const string Audience = "vornak";
    /// <summary>
    /// Shared by all instances and kept as parameters. IssueToken builds its own RSA object from
    /// them, so concurrent calls share none.
    /// </summary>
    private static readonly RSAParameters Key = RSA.Create(1024).ExportParameters(includePrivateParameters: true);

    /// <summary>
    /// Maps a code to its user until the code is redeemed.
    /// </summary>
    private readonly ConcurrentDictionary<string, string> _codes = [];
    private readonly LoopbackServer _server;

    public OutsideAccounts() => _server = new(Answer);

    /// <summary>Every code and token given out.</summary>
    public ConcurrentBag<string> Secrets { get; } = [];

    /// <summary>
    /// Taken once at construction and then standing still. A test that moves the services' clock
    /// must move this one too, since expiry is counted from it.
    /// </summary>
    public DateTimeOffset Now { get; set; } = DateTimeOffset.UtcNow;

    public ServicesOptions Trusted(ServicesOptions options) =>
        options with
        {
            Google = Provider(new(_server.Address, "token")),
            Apple = Provider(null),
        };

    public string IssueCode(string user)
    {
        var code = Guid.NewGuid().ToString();
        _codes[code] = user;
        Secrets.Add(code);
        return code;
    }

    /// <summary>
    /// Builds a JSON Web Token: header and claims, each in Base64Url and joined by a dot, then the
    /// signature over exactly that text. Issuer, audience and key id must agree with Provider and
    /// the /keys answer, or the services could not match them. Issued at 12:00 by Now, it expires
    /// at 13:00.
    /// </summary>
    public string IssueToken(string user)
    {
        var expiry = Now.AddHours(1).ToUnixTimeSeconds();
        var signed =
            $"{Encode(new { alg = "RS256", kid = "1" })}.{Encode(new { iss = _server.Address, aud = Audience, sub = user, exp = expiry })}";
        using var rsa = RSA.Create(Key);
        var token =
            $"{signed}.{Base64Url.EncodeToString(rsa.SignData(Encoding.ASCII.GetBytes(signed), HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1))}";
        Secrets.Add(token);
        return token;
    }

    public void Dispose() => _server.Dispose();

    private static byte[] Json(object value) => Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(value));

    private static string Encode(object value) => Base64Url.EncodeToString(Json(value));

    private IdentityProvider Provider(Uri? tokenUrl) =>
        new()
        {
            Issuer = _server.Address.ToString(),
            ClientId = Audience,
            KeysUrl = new(_server.Address, "keys"),
            TokenUrl = tokenUrl,
        };

    private void Answer(LoopbackServer.Request request, HttpListenerResponse response)
    {
        if (request.Path == "/keys")
        {
            // Modulus and exponent are the public half of the key, enough to verify a signature
            // but not to make one.
            var key = new
            {
                kid = "1",
                n = Base64Url.EncodeToString(Key.Modulus),
                e = Base64Url.EncodeToString(Key.Exponent),
            };
            response.OutputStream.Write(Json(new { keys = new[] { key } }));
        }
        else if (_codes.TryRemove(HttpUtility.ParseQueryString(request.Body)["code"]!, out var user))
        {
            response.OutputStream.Write(Json(new { id_token = IssueToken(user) }));
        }
        else
        {
            response.StatusCode = 400;
        }
    }

    /// <summary>A device's Play Games client, whose prompt ends as the test says.</summary>
    public sealed class PlayGames(OutsideAccounts accounts, string owner) : IPlayGamesClient
    {
        public string Owner { get; set; } = owner;
        public SignInStatus Outcome { get; set; }
        public int Prompts { get; private set; }
        public PlayGamesUser? User { get; private set; }

        /// <summary>
        /// Fails the test if the game does not request a server code, because the services would
        /// have nothing to redeem.
        /// </summary>
        public void Activate(PlayGamesConfiguration configuration) =>
            configuration.RequestServerAuthCode.ShouldBeTrue();

        public Task<SignInStatus> SignIn()
        {
            Prompts++;
            // An outcome other than success also clears a user from an earlier sign-in.
            User = Outcome == SignInStatus.Success ? new(Owner, $"{Owner} of Google", $"{Owner}@example.com") : null;
            return Task.FromResult(Outcome);
        }

        /// <summary>
        /// Needs a successful SignIn before it, as it reads the user's id. Each call issues a new
        /// code, because a used one is refused.
        /// </summary>
        public Task<string?> GetAnotherServerAuthCode() => Task.FromResult<string?>(accounts.IssueCode(User!.Id));

        public void SignOut() => User = null;
    }

    /// <summary>A device's Apple sign-in, whose sheet ends as the test says.</summary>
    public sealed class Apple(OutsideAccounts accounts, string owner) : IAppleAuthManager
    {
        public event Action? CredentialsRevoked;

        /// <summary>
        /// Null lets the sheet succeed; a value makes it fail with that code.
        /// </summary>
        public int? ErrorCode { get; set; }
        public int Sheets { get; private set; }
        private AppleCredentialState State { get; set; } = AppleCredentialState.Authorized;

        public void Revoke()
        {
            // Set before the event is raised, so a handler that asks for the state already gets
            // the revoked one.
            State = AppleCredentialState.Revoked;
            CredentialsRevoked?.Invoke();
        }

        public Task<AppleCredential> LoginWithAppleId()
        {
            // Counted before the outcome is known, so cancelled and failed sheets count too.
            Sheets++;
            return ErrorCode is { } code
                ? Task.FromException<AppleCredential>(new AppleErrorException(code, "No."))
                : Task.FromResult<AppleCredential>(
                    new AppleIdCredential(
                        owner,
                        Encoding.UTF8.GetBytes(accounts.IssueToken(owner)),
                        $"{owner}@example.com"
                    )
                );
        }

        public Task<AppleCredentialState> GetCredentialState(string userId) => Task.FromResult(State);
    }
}
