using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Https;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.Logging.Abstractions;
using Microsoft.Extensions.Options;

namespace Services.Http;

/// <summary>
/// Kestrel without the generic host, which would take longer to start than all the rest, read settings from the
/// environment and take Ctrl+C away from the game. It logs nothing, since addresses of files are secrets.
/// </summary>
internal sealed class WebServer : IHttpApplication<HttpContext>
{
    public const int LargestBody = 1 << 20;

    /// <summary>A household's games share an address, and each keeps a dozen open.</summary>
    public const int MostConnectionsOfAnAddress = 256;

    private const int MostConnections = 4096;

    private static readonly TimeSpan LastCalls = TimeSpan.FromSeconds(2);

    private readonly KestrelServer _kestrel;
    private readonly RequestDelegate _answer;
    private readonly Visitors _visitors = new(MostConnections, MostConnectionsOfAnAddress);

    /// <summary>To agree on a key takes as long as many calls, so nobody may do it without end.</summary>
    private readonly RateLimit _arrivals = new(TimeProvider.System, MostConnectionsOfAnAddress, perSecond: 50);

    /// <param name="limitsAddresses">Whether one address may have only its share of the connections.</param>
    public WebServer(
        Socket listener,
        RequestDelegate answer,
        X509Certificate2? certificate = null,
        bool limitsAddresses = false
    )
    {
        _answer = answer;
        var options = new KestrelServerOptions { AddServerHeader = false };
        options.Limits.MaxRequestBodySize = LargestBody;
        options.Limits.MaxConcurrentConnections = limitsAddresses ? null : MostConnections;
        options.Limits.MaxConcurrentUpgradedConnections = MostConnections;
        options.Listen(
            (IPEndPoint)listener.LocalEndPoint!,
            listening =>
            {
                listening.Protocols = HttpProtocols.Http1;
                if (limitsAddresses)
                {
                    listening.Use(next => connection => AdmitAsync(connection, next));
                }

                if (certificate is not null)
                {
                    options.ApplicationServices = KestrelsOwnServices();

                    // Both ends may be one busy machine, which the usual ten seconds have been too short for.
                    listening.UseHttps(
                        new HttpsConnectionAdapterOptions
                        {
                            ServerCertificate = certificate,
                            HandshakeTimeout = TimeSpan.FromSeconds(30),
                        }
                    );
                }
            }
        );
        var sockets = Options.Create(
            new SocketTransportOptions { CreateBoundListenSocket = _ => listener, Backlog = 2048 }
        );
        var silence = NullLoggerFactory.Instance;
        _kestrel = new KestrelServer(Options.Create(options), new SocketTransportFactory(sockets, silence), silence);
    }

    public static Socket Listen(IPEndPoint endPoint)
    {
        var listener = new Socket(endPoint.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
        try
        {
            listener.Bind(endPoint);
            listener.Listen();
            return listener;
        }
        catch (SocketException cause)
        {
            listener.Dispose();
            throw new ServicesException($"The services cannot listen at {endPoint}. {cause.Message}.", cause);
        }
    }

    public Task StartAsync() => _kestrel.StartAsync(this, CancellationToken.None);

    public async Task StopAsync()
    {
        using var patience = new CancellationTokenSource(LastCalls);
        await _kestrel.StopAsync(patience.Token).ConfigureAwait(false);
        _kestrel.Dispose();
    }

    private async Task AdmitAsync(ConnectionContext connection, ConnectionDelegate next)
    {
        var address = ((IPEndPoint)connection.RemoteEndPoint!).Address;
        if (!_arrivals.TryTake(address) || _visitors.Admit(connection) is not { } visit)
        {
            return;
        }

        try
        {
            connection.Features.Set(visit);
            await next(connection);
        }
        finally
        {
            _visitors.Dismiss(visit);
        }
    }

    private async Task AnswerAsync(HttpContext context)
    {
        var visit = context.Features.Get<Visit>();
        visit?.IsBusy = true;
        await _answer(context);
        visit?.IsBusy = false;
    }

    /// <summary>Its encryption asks for services that only a host can register. That host is never started.</summary>
    private static IServiceProvider KestrelsOwnServices()
    {
        var host = WebApplication.CreateEmptyBuilder(new());
        host.WebHost.UseKestrelCore();
        return host.Build().Services;
    }

    HttpContext IHttpApplication<HttpContext>.CreateContext(IFeatureCollection features) =>
        new DefaultHttpContext(features);

    Task IHttpApplication<HttpContext>.ProcessRequestAsync(HttpContext context) => AnswerAsync(context);

    void IHttpApplication<HttpContext>.DisposeContext(HttpContext context, Exception? exception) { }
}
