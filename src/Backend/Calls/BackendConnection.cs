using System.Runtime.CompilerServices;
using System.Text;
using Backend.ClientModels;
using Newtonsoft.Json;

namespace Backend;

/// <summary>
/// One client's line to a backend: where it is, which title, who is signed in. Each main thread (each
/// synchronization context) has its own, so that applications in one process never share an account.
/// </summary>
public sealed class BackendConnection
{
    private const int LargestAnswer = 16 << 20;

    /// <summary>A line that hangs is as silent as one that is cut, though it fails only much later.</summary>
    private static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(5);

    private static readonly ConditionalWeakTable<SynchronizationContext, BackendConnection> Connections = [];

    private static readonly HttpClient SharedHttp = NewClient(pinned: null);

    private HttpClient _http = SharedHttp;
    private int _pendingCalls;
    private volatile bool _isSilent;

    /// <summary>The connection of the main thread that is calling.</summary>
    public static BackendConnection Current => Of(CallingThread);

    /// <summary>It may end in a <see cref="PinnedKey"/>.</summary>
    public Uri? Address
    {
        get;
        // A line that was opened under one key must not serve another.
        set => (field, _http) = (value, value is { Fragment: not "" } ? NewClient(value) : SharedHttp);
    }
    public string? TitleId { get; set; }
    public PlayFabAuthenticationContext Player { get; } = new();

    /// <summary>The application id with which chat clients connect.</summary>
    public string? ChatApplicationId { get; set; }

    /// <summary>How many calls wait for their answer.</summary>
    public int PendingCalls => Volatile.Read(ref _pendingCalls);

    /// <summary>Whether the last call brought an answer, be it a refusal. True until one fails, or waits for long.</summary>
    public bool IsAnswering => !_isSilent;

    private static SynchronizationContext CallingThread =>
        SynchronizationContext.Current
        ?? throw new InvalidOperationException("The backend is called from a main thread, and this thread is none.");

    public static BackendConnection Of(SynchronizationContext mainThread) => Connections.GetOrCreateValue(mainThread);

    /// <summary>Sends the request as it is now. Exactly one callback follows, on the calling main thread, after this has returned.</summary>
    /// <exception cref="PlayFabException">The address, the title or the sign-in is missing.</exception>
    public void Call<TResult>(
        IRequest<TResult> request,
        Action<TResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    )
        where TResult : class
    {
        var mainThread = CallingThread;
        var message = Compose(request, extraHeaders);
        Interlocked.Increment(ref _pendingCalls);
        _ = Task.Run(async () =>
        {
            var (result, error) = await ExchangeAsync<TResult>(message);
            error?.CustomData = customData;
            mainThread.Post(_ => Deliver(result, error), null);
            Interlocked.Decrement(ref _pendingCalls);
        });

        void Deliver(TResult? result, PlayFabError? error)
        {
            if (error is null)
            {
                resultCallback?.Invoke(Accept(result!));
            }
            else
            {
                errorCallback?.Invoke(error);
            }
        }
    }

    /// <summary>The same call for code that has no main thread, or prefers a task.</summary>
    /// <exception cref="CallFailedException">The backend refused, or did not answer.</exception>
    public async Task<TResult> CallAsync<TResult>(IRequest<TResult> request)
        where TResult : class
    {
        var message = Compose(request, null);
        Interlocked.Increment(ref _pendingCalls);
        var (result, error) = await ExchangeAsync<TResult>(message).ConfigureAwait(false);
        Interlocked.Decrement(ref _pendingCalls);
        return error is null ? Accept(result!) : throw new CallFailedException(error);
    }

    internal Uri Locate(string path) =>
        Address is null
            ? throw new PlayFabException(PlayFabExceptionCode.AddressNotSet, "The backend's address is not set.")
            : new Uri($"{Address.GetLeftPart(UriPartial.Path).TrimEnd('/')}/{path}");

    private async Task<(TResult?, PlayFabError?)> ExchangeAsync<TResult>(Message message)
        where TResult : class
    {
        var status = 0;
        try
        {
            using var request = message.Request;
            var exchange = _http.SendAsync(request);
            await ((Task)exchange).WaitAsync(LongestSilence).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            _isSilent |= !exchange.IsCompleted;
            using var response = await exchange.ConfigureAwait(false);
            status = (int)response.StatusCode;
            var body = await response.Content.ReadAsByteArrayAsync().ConfigureAwait(false);
            _isSilent = false;
            return WireJson.Read<Envelope<TResult>>(Encoding.UTF8.GetString(body)) switch
            {
                { ErrorCode: { } code } refusal => Failure((PlayFabErrorCode)code, refusal.ErrorMessage),
                { Data: { } data } when response.IsSuccessStatusCode => (data, null),
                _ => Unreadable(),
            };
        }
        catch (JsonException)
        {
            return Unreadable();
        }
        catch (Exception exception)
        {
            _isSilent = true;

            // The call may have been carried out, so this is no code that invites sending it again.
            return Failure(PlayFabErrorCode.ConnectionError, exception.Message);
        }

        (TResult?, PlayFabError?) Unreadable() =>
            Failure(
                status == 503 ? PlayFabErrorCode.ServiceUnavailable : PlayFabErrorCode.JsonParseError,
                $"The answer, with status {status}, is not the backend's."
            );

        (TResult?, PlayFabError?) Failure(PlayFabErrorCode code, string? text) =>
            (
                null,
                new()
                {
                    ApiEndpoint = message.Path,
                    HttpCode = status,
                    Error = code,
                    ErrorMessage = text,
                }
            );
    }

    private TResult Accept<TResult>(TResult result)
    {
        if (result is LoginResult login)
        {
            Player.SignIn(login);
        }

        return result;
    }

    private Message Compose(object request, Dictionary<string, string>? extraHeaders)
    {
        var operation = OperationAttribute.Of(request.GetType());
        if (request is ILoginRequest login)
        {
            login.TitleId ??=
                TitleId ?? throw new PlayFabException(PlayFabExceptionCode.TitleNotSet, "The title id is not set.");
        }

        var message = new HttpRequestMessage(HttpMethod.Post, Locate(operation.Path))
        {
            Content = new StringContent(WireJson.Write(request), Encoding.UTF8, "application/json"),
        };
        if (operation.Credential != Credential.None)
        {
            var token =
                operation.Credential == Credential.SessionTicket ? Player.ClientSessionTicket : Player.EntityToken;
            message.Headers.Add(
                operation.Header,
                token
                    ?? throw new PlayFabException(
                        PlayFabExceptionCode.NotLoggedIn,
                        $"{operation.Path} needs a sign-in."
                    )
            );
        }

        foreach (var (name, value) in extraHeaders ?? [])
        {
            message.Headers.Add(name, value);
        }

        return new(operation.Path, message);
    }

    private readonly record struct Message(string Path, HttpRequestMessage Request);

    private static HttpClient NewClient(Uri? pinned) =>
        new(
            new SocketsHttpHandler
            {
                // A redirection would carry the credentials to wherever it points.
                AllowAutoRedirect = false,
                UseCookies = false,
                Proxy = new ProxyExceptLoopback(),
                SslOptions = { RemoteCertificateValidationCallback = PinnedKey.Check(() => pinned) },
                PooledConnectionLifetime = TimeSpan.FromMinutes(10),
            }
        )
        {
            Timeout = TimeSpan.FromSeconds(30),
            MaxResponseContentBufferSize = LargestAnswer,
        };
}
