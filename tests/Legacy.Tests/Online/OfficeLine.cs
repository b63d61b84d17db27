using System.Net;
using System.Text;
using Legacy.Server;

namespace Legacy.Tests.Online;

/// <summary>Leads to a matchmaking office within the process.</summary>
internal sealed class OfficeLine(Office office) : HttpMessageHandler
{
    protected override async Task<HttpResponseMessage> SendAsync(
        HttpRequestMessage request,
        CancellationToken cancellationToken
    )
    {
        string? Key(string name) => request.Headers.TryGetValues(name, out var values) ? values.Single() : null;
        var answer = office.Ask(
            request.Method.Method,
            request.RequestUri!.AbsolutePath,
            Key("X-Authentication-Client"),
            Key("X-Authentication-Server"),
            request.Content is null ? "" : await request.Content.ReadAsStringAsync(cancellationToken)
        );
        return new HttpResponseMessage((HttpStatusCode)answer.Code)
        {
            Content = new StringContent(answer.Body, Encoding.UTF8),
        };
    }
}
