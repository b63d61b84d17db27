using System.Net;
using Engine;
using Header = (string Name, string Value);

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>
/// Plain HTTP, answered with the body as text. A request is tried three times, and fails with a
/// <see cref="WebException"/> for each attempt.
/// </summary>
public static class WebRequestUtils
{
    public static Task<string> Get(IConnectionPopups? popups, string url, params Header[] headers) =>
        SendRequest(() => new(HttpMethod.Get, url), headers, popups);

    public static Task<string> Post(
        IConnectionPopups? popups,
        string url,
        IEnumerable<KeyValuePair<string, string>> form,
        params Header[] headers
    ) => SendRequest(() => new(HttpMethod.Post, url) { Content = new FormUrlEncodedContent(form) }, headers, popups);

    public static Task<string> Put(IConnectionPopups? popups, string url, string body, params Header[] headers) =>
        SendRequest(() => new(HttpMethod.Put, url) { Content = new StringContent(body) }, headers, popups);

    public static Task<string> Put(IConnectionPopups? popups, string url, byte[] body, params Header[] headers) =>
        SendRequest(() => new(HttpMethod.Put, url) { Content = new ByteArrayContent(body) }, headers, popups);

    /// <summary>Sends a new request from <paramref name="createRequest"/> at each attempt.</summary>
    public static Task<string> SendRequest(
        Func<HttpRequestMessage> createRequest,
        Header[] headers,
        IConnectionPopups? popups = null,
        CancellationToken cancellation = default
    ) =>
        RequestUtils.RetryTask(
            () => SendOnce(createRequest, headers, cancellation),
            popups,
            cancellation: cancellation
        );

    private static async Task<string> SendOnce(
        Func<HttpRequestMessage> createRequest,
        Header[] headers,
        CancellationToken cancellation
    )
    {
        using var request = createRequest();
        Array.ForEach(headers, header => Set(request, header));
        try
        {
            using var response = await Application.Current.Facility<WebConnections>().SendAsync(request, cancellation);
            return response.IsSuccessStatusCode
                ? await response.Content.ReadAsStringAsync(cancellation)
                : throw Failure("ProtocolError", (int)response.StatusCode, response.ReasonPhrase);
        }
        catch (Exception fault) when (fault is HttpRequestException or TaskCanceledException)
        {
            throw Failure("ConnectionError", 0, fault.Message, fault);
        }

        // The query is left out: that of a file's address is the key to the file.
        WebException Failure(string result, int status, string? error, Exception? cause = null) =>
            new(
                $"Request to {request.RequestUri!.GetLeftPart(UriPartial.Path)} failed with result: {result} responseCode: {status}, error: {error}",
                cause
            );
    }

    private static void Set(HttpRequestMessage request, Header header)
    {
        // What a request refuses describes its body, as Content-Type does.
        if (!request.Headers.TryAddWithoutValidation(header.Name, header.Value) && request.Content is { } body)
        {
            body.Headers.Remove(header.Name);
            body.Headers.Add(header.Name, header.Value);
        }
    }
}
