using System.Net;
using System.Text;

namespace Legacy.Tests.Online;

/// <summary>The matchmaking service, as far as one lobby and one rematch. It answers from within the process.</summary>
internal sealed class MatchmakingStandIn : HttpMessageHandler
{
    private readonly Queue<(int Code, string Body)> _answers = [];

    public List<string> Requests { get; } = [];

    /// <summary>Answers the next request like this; a code of 0 breaks the connection.</summary>
    public MatchmakingStandIn Answer(int code, string body = "")
    {
        _answers.Enqueue((code, body));
        return this;
    }

    protected override async Task<HttpResponseMessage> SendAsync(
        HttpRequestMessage request,
        CancellationToken cancellationToken
    )
    {
        var key = request
            .Headers.Where(header => header.Key.StartsWith("X-Auth"))
            .Select(header => header.Value.Single())
            .Single();
        var body = request.Content is null ? "" : await request.Content.ReadAsStringAsync(cancellationToken);
        Requests.Add($"{request.Method} {request.RequestUri!.AbsolutePath} {key} {body}".TrimEnd());
        var (code, text) = _answers.Dequeue();
        return code == 0
            ? throw new HttpRequestException("The line is dead.")
            : new HttpResponseMessage((HttpStatusCode)code) { Content = new StringContent(text, Encoding.UTF8) };
    }
}
