/*
 * Checks web requests and the retrying beneath them. RetryTask is tried alone with failures made
 * to order; the request helpers then talk to a server on the local machine whose answers the test
 * sets. Pauses and waiting for a connection run on the game's clock, so the tests drive its frames
 * until a request ends.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Engine.Device;
using RadazUvodarIderezi.Scripts.Core;

namespace Game.Tests.Core;

public sealed class WebRequestTests : IDisposable
{
    private readonly TestApplication _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// A pause follows the last permitted attempt too, so three failures cost three pauses. Several
    /// failures arrive bundled in an AggregateException, a lone one as it is. A failure that
    /// shouldRetry turns down ends the task at once without a pause, and zero attempts is an error
    /// in itself.
    /// </summary>
    [Theory]
    [InlineData(2, 3, true, 3, 2, null)]
    [InlineData(9, 3, true, 3, 3, typeof(AggregateException))]
    [InlineData(9, 1, true, 1, 1, typeof(IOException))]
    [InlineData(9, 3, false, 1, 0, typeof(IOException))]
    [InlineData(9, 0, true, 0, 0, typeof(InvalidOperationException))]
    public void Each_failure_is_followed_by_a_pause_of_one_to_two_seconds(
        int failures,
        int maxAttempts,
        bool retries,
        int attempts,
        int pauses,
        Type? error
    )
    {
        var made = 0;
        // The failure is thrown before any task exists, so the retry has to catch errors from the
        // call as well as from the task.
        var task = RequestUtils.RetryTask(
            () => ++made <= failures ? throw new IOException() : Task.FromResult(made),
            shouldRetry: _ => retries,
            maxAttempts: maxAttempts
        );

        _game.StepUntil(() => task.IsCompleted);

        (made, task.Exception?.InnerException?.GetType()).ShouldBe((attempts, error));
        // The extra 0.05 for each pause leaves room for the length of a frame. Without pauses the
        // range is 0 to 0, so no game time may pass.
        _game.Application.Clock.Time.ShouldBeInRange(pauses, pauses * 2.05f);
    }

    [Fact]
    public void A_request_waits_for_a_connection_and_is_sent_anew_with_its_body_and_headers()
    {
        // The 503 forces a second try. A third request would find the queue empty and fail in the
        // handler.
        var answers = new Queue<int>([503, 200]);
        using var server = new LoopbackServer(
            (_, response) =>
            {
                response.StatusCode = answers.Dequeue();
                response.OutputStream.Write("Grüße"u8);
            }
        );
        _game.Application.Device.Reachability = NetworkReachability.None;
        var request = WebRequestUtils.Put(
            null,
            $"{server.Address}save",
            "data",
            ("X-Key", "1"),
            ("Content-Type", "application/json")
        );

        // Half a minute without a connection must neither send anything nor use up the attempts.
        _game.Pass(30);
        server.Requests.ShouldBeEmpty();
        _game.Application.Device.Reachability = NetworkReachability.Carrier;

        _game.Await(request).ShouldBe("Grüße");
        // Both tries have to carry the same body and headers, so the request must be built again
        // from its parts.
        server
            .Requests.Select(sent =>
                $"{sent.Method} {sent.Body} {sent.Headers["X-Key"]} {sent.Headers["Content-Type"]}"
            )
            .ShouldBe(Enumerable.Repeat("PUT data 1 application/json", 2));
    }

    [Fact]
    public void A_missing_page_ends_in_three_errors_that_name_it_without_its_query()
    {
        using var server = new LoopbackServer((_, response) => response.StatusCode = 404);

        var failure = Should.Throw<AggregateException>(() =>
            _game.Await(WebRequestUtils.Get(null, $"{server.Address}gone?link=secret"))
        );

        // The query is missing from the expected text, so what it carries does not end up in the
        // message.
        var message =
            $"Request to {server.Address}gone failed with result: ProtocolError responseCode: 404, error: Not Found";
        failure
            .InnerExceptions.Cast<WebException>()
            .Select(error => error.Message)
            .ShouldBe([message, message, message]);
        // The check accepts the bundle itself, and counts a 404 from a server that did answer.
        RequestUtils.IsInternetReachabilityException(failure).ShouldBeTrue();
    }

    [Fact]
    public void A_server_that_keeps_silent_is_given_up_on()
    {
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        // The listener never accepts: the system still completes the connection, but no answer
        // follows, so the timeout alone can end the request.
        silent.Start();
        var connections = _game.Application.Facility<WebConnections>();
        // The preset timeout has to be checked before the next line shortens it to keep the test
        // quick.
        connections.Timeout.ShouldBeInRange(TimeSpan.FromSeconds(10), TimeSpan.FromMinutes(1));
        connections.Timeout = TimeSpan.FromMilliseconds(20);

        var failure = Should.Throw<AggregateException>(() =>
            _game.Await(WebRequestUtils.Get(null, $"http://{silent.LocalEndpoint}/"))
        );

        // A timeout is reported as a ConnectionError and is retried like other failures, which
        // makes three.
        failure.InnerExceptions.Count(error => error.Message.Contains("ConnectionError")).ShouldBe(3);
    }

    /// <summary>
    /// A part is split at its first equals sign, so b keeps the second one in its value. A part
    /// without the sign has a null name, and the trailing ampersand yields one that is empty as
    /// well.
    /// </summary>
    [Fact]
    public void A_query_keeps_its_order_its_repeats_and_its_nameless_parts() =>
        HttpUtils
            .ParseQueryString("?a=1&b=%C3%A4=&a=3&x&", Encoding.UTF8)
            .ShouldBe([("a", "1"), ("b", "ä="), ("a", "3"), (null, "x"), (null, "")]);
}
