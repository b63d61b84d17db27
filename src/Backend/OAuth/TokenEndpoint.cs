namespace Backend.OAuth;

public static class TokenEndpoint
{
    /// <summary>Redeems an authorisation code (RFC 6749, with the verifier of RFC 7636) and gives the answer's text.</summary>
    /// <exception cref="HttpRequestException">The service refused, or could not be reached.</exception>
    public static async Task<string> RedeemAsync(
        string url,
        string clientId,
        string code,
        string verifier,
        CancellationToken cancellation
    )
    {
        // A redirection would carry the code and its verifier to wherever it points.
        using var http = new HttpClient(
            new SocketsHttpHandler { AllowAutoRedirect = false, Proxy = new ProxyExceptLoopback() }
        )
        {
            Timeout = TimeSpan.FromSeconds(30),
            MaxResponseContentBufferSize = 1 << 20,
        };
        using var form = new FormUrlEncodedContent([
            new("grant_type", "authorization_code"),
            new("code", code),
            new("code_verifier", verifier),
            new("client_id", clientId),
        ]);
        using var response = await http.PostAsync(url, form, cancellation).ConfigureAwait(false);
        return await response.EnsureSuccessStatusCode().Content.ReadAsStringAsync(cancellation).ConfigureAwait(false);
    }
}
