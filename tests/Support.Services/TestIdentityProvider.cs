/*
 * Lets tests sign in through a local web server with either a signed token or a one-time code. A
 * test hands ByToken or ByCode to the services' options, then obtains a credential from IssueToken
 * or IssueCode. Tokens are built without a request, while a code waits in a shared dictionary
 * until a request to the server trades it for a token. Both kinds of token can be checked against
 * the key served under "keys".
 */
using System.Buffers.Text;
using System.Collections.Concurrent;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using Backend;
using Microsoft.AspNetCore.Http;
using Services.Accounts;
using Services.Http;

namespace Support;

/// <summary>An OpenID Connect provider on loopback: it publishes a key, signs tokens and exchanges each code once.</summary>
public sealed class TestIdentityProvider : IDisposable
{
    private const string ClientId = "vornak";
    private const string ClientSecret = "secret";

    /// <summary>
    /// Shared by all instances, so their tokens differ by issuer and not by signing key.
    /// </summary>
    private static readonly RSA Key = RSA.Create(2048);

    private readonly ConcurrentDictionary<string, string> _codes = [];
    private readonly WebServer _server;
    private readonly Uri _address;

    public TestIdentityProvider()
    {
        // Port 0 lets the system pick a free one, so the address can only be read once the
        // listener is bound.
        var listener = WebServer.Listen(new IPEndPoint(IPAddress.Loopback, 0));
        _address = new Uri($"http://{listener.LocalEndPoint}/");
        _server = new WebServer(listener, AnswerAsync);
        _server.StartAsync().GetAwaiter().GetResult();
    }

    /// <summary>For the services' options, as a provider whose clients send an identity token.</summary>
    public IdentityProvider ByToken =>
        new()
        {
            Issuer = _address.AbsoluteUri,
            ClientId = ClientId,
            KeysUrl = new(_address, "keys"),
        };

    /// <summary>For the services' options, as a provider whose clients send a code.</summary>
    public IdentityProvider ByCode => ByToken with { TokenUrl = new(_address, "token"), ClientSecret = ClientSecret };

    public string IssueCode(string subject)
    {
        var code = Guid.NewGuid().ToString();
        _codes[code] = subject;
        return code;
    }

    /// <summary>
    /// Other arguments make tokens that a check should refuse: hoursValid of -1 puts exp 3600
    /// seconds in the past.
    /// </summary>
    public string IssueToken(string subject, string audience = ClientId, int hoursValid = 1, string? issuer = null)
    {
        var expires = DateTimeOffset.UtcNow.AddHours(hoursValid).ToUnixTimeSeconds();
        // The signature covers exactly this text, header and claims joined by a dot.
        var signed =
            $"{Encode(new { alg = "RS256", kid = "1" })}.{Encode(new { iss = issuer ?? _address.AbsoluteUri, sub = subject, aud = audience, exp = expires })}";
        return $"{signed}.{Base64Url.EncodeToString(Key.SignData(Encoding.ASCII.GetBytes(signed), HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1))}";
    }

    public void Dispose() => _server.StopAsync().GetAwaiter().GetResult();

    private static string Encode(object section) =>
        Base64Url.EncodeToString(Encoding.UTF8.GetBytes(WireJson.Write(section)));

    private async Task AnswerAsync(HttpContext context)
    {
        if (context.Request.Path == "/keys")
        {
            var key = Key.ExportParameters(includePrivateParameters: false);
            // The kid equals the one in the token header, which links a token to this key.
            var published = new
            {
                kid = "1",
                n = Base64Url.EncodeToString(key.Modulus),
                e = Base64Url.EncodeToString(key.Exponent),
            };
            await context.SendAsync(WireJson.Write(new { keys = new[] { published } }));
        }
        else if (
            await context.Request.ReadFormAsync() is var form
            && form["client_secret"] == ClientSecret
            && _codes.TryRemove(form["code"].ToString(), out var subject)
        )
        {
            await context.SendAsync(WireJson.Write(new { id_token = IssueToken(subject) }));
        }
        else
        {
            // A wrong client secret ends here before TryRemove runs, so the code stays usable; an
            // unknown or spent code ends here too.
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
        }
    }
}
