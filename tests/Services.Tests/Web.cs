/*
 * Sends blocking requests through one shared HttpClient and returns status and text, so error
 * statuses come back as values and not as exceptions.
 */
using System.Net;

namespace Services.Tests;

/// <summary>Plain HTTP, without the client layer.</summary>
internal static class Web
{
    /// <summary>
    /// A request with an Expect: 100-continue header holds its body back until the server answers.
    /// The long timeout keeps the client from sending the body unasked after the short default
    /// wait.
    /// </summary>
    private static readonly HttpClient Http = new(
        new SocketsHttpHandler { UseProxy = false, Expect100ContinueTimeout = TimeSpan.FromMinutes(1) }
    );

    public static (HttpStatusCode Status, string Text) Get(string address) => Send(HttpMethod.Get, address, null);

    public static HttpStatusCode Put(string address, string body) => Send(HttpMethod.Put, address, body).Status;

    public static (HttpStatusCode Status, string Text) Send(
        HttpMethod method,
        string address,
        string? body,
        params (string Name, string Value)[] headers
    )
    {
        using var request = new HttpRequestMessage(method, address)
        {
            Content = body is null ? null : new StringContent(body),
        };
        foreach (var (name, value) in headers)
        {
            // Takes request headers only: a content header such as Content-Type throws here.
            request.Headers.Add(name, value);
        }

        using var response = Http.SendAsync(request).GetAwaiter().GetResult();
        return (response.StatusCode, response.Content.ReadAsStringAsync().GetAwaiter().GetResult());
    }
}
