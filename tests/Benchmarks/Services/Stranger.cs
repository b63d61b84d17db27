/*
 * Signs in to the services over HTTP and sends them requests from a chosen local address, so that
 * several instances can appear as different callers. SignInAsync is the way in: it builds the
 * instance, has an account created and stores the credentials that later CallAsync requests draw
 * on. CallAsync and UploadAsync share SendAsync, whose connections are opened through
 * ConnectAsync.
 */
using System.Net;
using System.Net.Http.Headers;
using System.Net.Sockets;
using System.Text;
using Backend;
using Backend.ClientModels;
using Newtonsoft.Json.Linq;
using Services.Titles;

namespace Benchmarks;

/// <summary>Somebody who calls the services from an address of his own on this machine, and takes whatever comes back.</summary>
internal sealed class Stranger : IDisposable
{
    private readonly Uri _services;
    private readonly HttpClient _http;

    private Stranger(Uri services, IPAddress address)
    {
        _services = services;
        // The callback takes just the port from the request's URL and ignores its host, so
        // whatever address is given, the connection goes to this machine. The stream owns its
        // socket, so closing the connection also frees the socket.
        _http = new HttpClient(
            new SocketsHttpHandler
            {
                UseProxy = false,
                ConnectCallback = async (context, cancellation) =>
                    new NetworkStream(
                        await ConnectAsync(address, context.DnsEndPoint.Port, cancellation),
                        ownsSocket: true
                    ),
            }
        );
    }

    public string EntityId { get; private set; } = "";
    public string EntityToken { get; private set; } = "";
    public string SessionTicket { get; private set; } = "";

    public static async Task<Stranger> SignInAsync(Uri services, IPAddress address)
    {
        var stranger = new Stranger(services, address);
        // A fresh GUID as device id together with CreateAccount gives each sign-in an account of
        // its own.
        var login = await stranger.CallAsync(
            new LoginWithAndroidDeviceIDRequest
            {
                TitleId = TitleContent.StandardId,
                AndroidDeviceId = $"{Guid.NewGuid()}",
                CreateAccount = true,
            }
        );
        // SendAsync does not check the status, so a refused sign-in shows up here as an answer
        // without a token.
        var token = login["data"]?["EntityToken"] ?? throw new InvalidOperationException($"No sign-in: {login}");
        stranger.EntityId = $"{token["Entity"]!["Id"]}";
        stranger.EntityToken = $"{token["EntityToken"]}";
        stranger.SessionTicket = $"{login["data"]!["SessionTicket"]}";
        return stranger;
    }

    public static async Task<Socket> ConnectAsync(IPAddress from, int port, CancellationToken cancellation = default)
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        // Port 0 lets the system pick a free source port, so many sockets can share one source
        // address.
        socket.Bind(new IPEndPoint(from, 0));
        await socket.ConnectAsync(IPAddress.Loopback, port, cancellation);
        return socket;
    }

    /// <summary>The whole answer, also that of a refusal.</summary>
    public async Task<JObject> CallAsync(object request)
    {
        var operation = OperationAttribute.Of(request.GetType());
        // The request type's attribute decides which of the two credentials goes along, and under
        // which header name.
        var token = operation.Credential == Credential.SessionTicket ? SessionTicket : EntityToken;
        return JObject.Parse(
            await SendAsync(
                HttpMethod.Post,
                $"{_services}{operation.Path}",
                WireJson.Write(request),
                (operation.Header, token)
            )
        );
    }

    public Task<string> UploadAsync(string address, string content) => SendAsync(HttpMethod.Put, address, content);

    public void Dispose() => _http.Dispose();

    private async Task<string> SendAsync(
        HttpMethod method,
        string address,
        string content,
        (string Name, string Value)? header = null
    )
    {
        // Sending bytes keeps the content type at plain application/json, where StringContent
        // would add a charset.
        using var request = new HttpRequestMessage(method, address)
        {
            Content = new ByteArrayContent(Encoding.UTF8.GetBytes(content))
            {
                Headers = { ContentType = new MediaTypeHeaderValue("application/json") },
            },
        };
        // A null header does not match the pattern, so an upload goes out without one.
        if (header is var (name, value) && value is not "")
        {
            request.Headers.Add(name, value);
        }

        using var response = await _http.SendAsync(request);
        return await response.Content.ReadAsStringAsync();
    }
}
