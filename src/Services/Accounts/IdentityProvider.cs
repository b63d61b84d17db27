using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using Backend.ClientModels;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Services.Accounts;

/// <summary>An OpenID Connect provider whose word the services take for who a player is.</summary>
public sealed record IdentityProvider
{
    private static readonly HttpClient Http = new()
    {
        Timeout = TimeSpan.FromSeconds(10),
        MaxResponseContentBufferSize = 1 << 18,
    };

    public required string Issuer { get; init; }

    /// <summary>The title's id at the provider; tokens that were issued for another are refused.</summary>
    public required string ClientId { get; init; }

    /// <summary>Where the provider publishes its signing keys.</summary>
    public required Uri KeysUrl { get; init; }

    /// <summary>Where an authorisation code is exchanged; null if clients send the identity token itself.</summary>
    public Uri? TokenUrl { get; init; }
    public string? ClientSecret { get; init; }

    /// <summary>Leaves the secret out.</summary>
    public override string ToString() => Issuer;

    /// <summary>Whom the request's proof is about; null for a request that carries none.</summary>
    internal static async ValueTask<string?> VerifyAsync(object request, ServicesOptions options) =>
        request switch
        {
            LoginWithGoogleAccountRequest login => await AskAsync(options.Google, login.ServerAuthCode, options),
            LinkGoogleAccountRequest link => await AskAsync(options.Google, link.ServerAuthCode, options),
            LoginWithAppleRequest login => await AskAsync(options.Apple, login.IdentityToken, options),
            LinkAppleRequest link => await AskAsync(options.Apple, link.IdentityToken, options),
            _ => null,
        };

    private static async Task<string> AskAsync(IdentityProvider? provider, string? proof, ServicesOptions options)
    {
        if (provider is null)
        {
            throw new Refusal(
                PlayFabErrorCode.APINotEnabledForGameClientAccess,
                "These services do not offer this way of signing in."
            );
        }

        proof = Refusal.UnlessText(proof, "The provider's proof", 8192);
        try
        {
            var token = provider.TokenUrl is null ? proof : await provider.ExchangeAsync(proof);
            return await provider.FindSubjectAsync(token, options.Time.GetUtcNow()) ?? throw NotVouchedFor();
        }
        catch (Exception problem) when (problem is HttpRequestException or TaskCanceledException)
        {
            options.LogFailure($"The identity provider {provider.Issuer} does not answer.", problem);
            throw new Refusal(PlayFabErrorCode.DownstreamServiceUnavailable, "The identity provider does not answer.");
        }
        catch (Exception problem) when (problem is JsonException or FormatException or CryptographicException)
        {
            throw NotVouchedFor();
        }
    }

    private static Refusal NotVouchedFor() =>
        new(PlayFabErrorCode.NotAuthenticated, "The identity provider does not vouch for this proof.");

    private static T? Decode<T>(string section) =>
        WireJson.Read<T>(Encoding.UTF8.GetString(Base64Url.DecodeFromChars(section)));

    private async Task<string?> ExchangeAsync(string code)
    {
        using var form = new FormUrlEncodedContent([
            new("grant_type", "authorization_code"),
            new("code", code),
            new("client_id", ClientId),
            new("client_secret", ClientSecret),
        ]);
        using var response = await Http.PostAsync(TokenUrl, form);
        return (int)response.StatusCode is >= 400 and < 500
            ? null
            : WireJson.Read<Grant>(await response.EnsureSuccessStatusCode().Content.ReadAsStringAsync())?.IdToken;
    }

    private async Task<string?> FindSubjectAsync(string? token, DateTimeOffset now)
    {
        if (
            token?.Split('.') is not [var header, var body, var signature]
            || Decode<Header>(header) is not { Alg: "RS256", Kid: var keyId }
            || Decode<Claims>(body) is not { Sub.Length: > 0 } claims
            || claims.Iss != Issuer
            || claims.Exp <= now.ToUnixTimeSeconds()
            || !JToken.DeepEquals(claims.Aud is JArray and [var only] ? only : claims.Aud, ClientId)
        )
        {
            return null;
        }

        var keys = WireJson.Read<KeySet>(await Http.GetStringAsync(KeysUrl))?.Keys;
        if (keys?.Find(key => key.Kid == keyId) is not { N: { } modulus, E: { } exponent })
        {
            return null;
        }

        using var rsa = RSA.Create(
            new RSAParameters
            {
                Modulus = Base64Url.DecodeFromChars(modulus),
                Exponent = Base64Url.DecodeFromChars(exponent),
            }
        );
        var signed = Encoding.ASCII.GetBytes($"{header}.{body}");
        return rsa.VerifyData(
            signed,
            Base64Url.DecodeFromChars(signature),
            HashAlgorithmName.SHA256,
            RSASignaturePadding.Pkcs1
        )
            ? claims.Sub
            : null;
    }

    private sealed record Grant([JsonProperty("id_token")] string? IdToken);

    private sealed record Header(string? Alg, string? Kid);

    private sealed record Claims(string? Iss, string? Sub, JToken? Aud, long Exp);

    private sealed record KeySet(List<Key>? Keys);

    private sealed record Key(string? Kid, string? N, string? E);
}
