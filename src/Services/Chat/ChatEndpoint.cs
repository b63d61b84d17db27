using System.Diagnostics;
using System.Security.Claims;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Services.Chat;

/// <summary>SignalR's pipeline, built when the first player comes to chat so that the start need not wait for it.</summary>
internal sealed class ChatEndpoint : IHostApplicationLifetime, IDisposable
{
    private readonly CancellationTokenSource _closing = new();
    private readonly Lazy<(ServiceProvider Services, RequestDelegate Pipeline)> _signalR;

    public ChatEndpoint(ServicesOptions options) => (Rooms, _signalR) = (new(options), new(Build));

    public ChatRooms Rooms { get; }

    CancellationToken IHostApplicationLifetime.ApplicationStarted => new(canceled: true);
    CancellationToken IHostApplicationLifetime.ApplicationStopping => _closing.Token;
    CancellationToken IHostApplicationLifetime.ApplicationStopped => CancellationToken.None;

    /// <summary>Serves the connection of a user whose token has been checked, until it ends.</summary>
    public Task ServeAsync(HttpContext context, string user)
    {
        context.User = new ClaimsPrincipal(
            new ClaimsIdentity([new Claim(ClaimTypes.NameIdentifier, user)], "ChatToken")
        );
        context.RequestServices = _signalR.Value.Services;
        return _signalR.Value.Pipeline(context);
    }

    /// <summary>Ends all connections.</summary>
    public void Close() => _closing.Cancel();

    public void Dispose()
    {
        if (_signalR.IsValueCreated)
        {
            _signalR.Value.Services.Dispose();
        }
    }

    void IHostApplicationLifetime.StopApplication() => Close();

    private (ServiceProvider, RequestDelegate) Build()
    {
        var registrations = new ServiceCollection()
            .AddLogging()
            .AddMetrics()
            .AddSingleton<IHostApplicationLifetime>(this)
            .AddSingleton(_ => new DiagnosticListener("Chat"))
            .AddSingleton(Rooms);
        registrations.AddSignalR(hub => hub.MaximumReceiveMessageSize = 64 << 10);
        var services = registrations.BuildServiceProvider();
        var pipeline = new ApplicationBuilder(services)
            .UseRouting()
            .UseEndpoints(routes =>
                routes.MapHub<ChatHub>("/chat", connection => connection.Transports = HttpTransportType.WebSockets)
            );
        return (services, pipeline.Build());
    }
}
