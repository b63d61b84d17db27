using System.Net;
using System.Text;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace Game.Tests.App;

/// <summary>Stands between a game and its services, and passes on what the test does not spoil.</summary>
internal sealed class Middleman : IDisposable
{
    private readonly HttpClient _client = new();
    private readonly ManualResetEventSlim _gate = new();
    private readonly LoopbackServer _server;

    public Middleman() => _server = new(Answer);

    public TestServices Services { get; } = new();

    /// <summary>Requests whose path or body holds this text are not passed on.</summary>
    public string? Spoils { get; set; }

    /// <summary>What those get; without it they wait for <see cref="Relent"/>.</summary>
    public (int Status, string Body)? With { get; set; }
    public bool HasSpoilt { get; private set; }

    public TestGame Start(string language = "en") =>
        new(
            new()
            {
                Services = Services,
                Language = language,
                Prepare = application => application.Backend.Address = _server.Address,
            }
        );

    public void Relent()
    {
        Spoils = null;
        _gate.Set();
    }

    public void Dispose()
    {
        Relent();
        _server.Dispose();
        _client.Dispose();
        Services.Dispose();
    }

    private void Answer(LoopbackServer.Request request, HttpListenerResponse response)
    {
        if (Spoils is { } text && (request.Path + request.Body).Contains(text))
        {
            HasSpoilt = true;
            if (With is var (status, body))
            {
                response.StatusCode = status;
                response.OutputStream.Write(Encoding.UTF8.GetBytes(body));
                return;
            }

            _gate.Wait();
        }

        using var message = new HttpRequestMessage(new(request.Method), new Uri(Services.Address, request.Path))
        {
            Content = new StringContent(request.Body, Encoding.UTF8, "application/json"),
        };
        foreach (var (name, value) in request.Headers.Where(header => header.Key.StartsWith("X-")))
        {
            message.Headers.Add(name, value);
        }

        using var answer = _client.Send(message);
        response.StatusCode = (int)answer.StatusCode;
        answer.Content.ReadAsStream().CopyTo(response.OutputStream);
    }
}
