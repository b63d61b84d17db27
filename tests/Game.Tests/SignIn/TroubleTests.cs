/*
 * Confronts the game's backend calls with refusals, silence, nonsense and delay, and checks what
 * is retried, what fails and what the player is told. Two servers take part: _services answers
 * properly, and _troubled answers whatever _answer returns at that moment. A test moves between
 * them by setting the visit's backend address, usually after a genuine sign-in. The requests
 * recorded by _troubled show how often the game really asked.
 */
using System.Text;
using Backend;
using Backend.ClientModels;
using Engine.Device;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Utils;

namespace Game.Tests.SignIn;

/// <summary>A backend that is busy, slow, closed, gone or out of its mind.</summary>
public sealed class TroubleTests : IDisposable
{
    private readonly TestServices _services = new();
    private readonly LoopbackServer _troubled;
    private readonly Visit _visit;
    /// <summary>
    /// Called anew for each request, so a test can change the answer after the server has started,
    /// or block in it.
    /// </summary>
    private Func<(int Status, string Body)> _answer = () => (500, "");

    public TroubleTests()
    {
        _troubled = new(
            (_, response) =>
            {
                (response.StatusCode, var body) = _answer();
                response.OutputStream.Write(Encoding.UTF8.GetBytes(body));
            }
        );
        _visit = new(_services);
    }

    private PlayFabAsync Calls => _visit.Scope.Resolve<PlayFabAsync>();

    /// <summary>
    /// Error code and HTTP status must both speak of a busy backend. Code 1123 is retried with 503
    /// but not with 500, and status 429 is retried with 1199 but not with 1001.
    /// </summary>
    [Theory]
    [InlineData(1123, 503, 5)]
    [InlineData(1199, 429, 5)]
    [InlineData(1342, 507, 5)]
    [InlineData(1123, 500, 1)]
    [InlineData(1123, 505, 1)]
    [InlineData(1001, 429, 1)]
    public void Only_a_busy_backend_is_asked_again_with_a_pause_after_each_of_five_attempts(
        int code,
        int status,
        int attempts
    )
    {
        var clock = _visit.Game.Application.Clock;
        List<DateTime> moments = [];

        var call = Calls.WrapAsync<object, object>(
            (_, _, fail, _, _) =>
            {
                moments.Add(clock.UtcNow);
                fail(new() { Error = (PlayFabErrorCode)code, HttpCode = status });
            },
            new()
        );
        _visit.Game.StepUntil(() => call.IsCompleted);

        moments.Count.ShouldBe(attempts);
        var failure = call.Exception!.InnerException;
        // A failure that is not retried comes as it is; after five attempts the five failures come
        // together in one AggregateException.
        if (attempts == 1)
        {
            failure.ShouldBeOfType<PlayFabErrorException>();
            return;
        }

        failure.ShouldBeOfType<AggregateException>().InnerExceptions.Count.ShouldBe(5);
        // Pairs each attempt with the next and the last with the present, so the pause after the
        // fifth counts too. Attempts at 0, 1.5, 3, 4.5 and 6 seconds that end at 7.5 give five
        // pauses of 1.5.
        moments
            .Zip([.. moments[1..], clock.UtcNow], (from, to) => (to - from).TotalSeconds)
            .ShouldAllBe(pause => pause >= 1 && pause < 2.1);
    }

    [Fact]
    public void A_call_waits_for_the_network_and_each_attempt_bears_the_same_tags()
    {
        SignInThenTrouble();
        // The first request gets a refusal that is worth retrying, the second an answer, so two
        // bodies can be compared.
        _answer = () => _troubled.Requests.Count == 1 ? Refusal(429, 1199) : Data(new { EventId = "e" });
        _visit.Game.Application.Device.Reachability = NetworkReachability.None;

        var call = Calls.WrapAsync<WriteClientPlayerEventRequest, WriteEventResponse>(
            PlayFabClientAPI.WritePlayerEvent,
            new() { CustomTags = new() { ["own"] = "1" } }
        );
        _visit.Game.Pass(2);
        _visit.Screen.ShownTexts.ShouldNotBeEmpty();
        // Being offline must not use up an attempt: the player sees a message, and nothing is sent
        // until the network is back.
        _troubled.Requests.ShouldBeEmpty();
        _visit.Game.Application.Device.Reachability = NetworkReachability.LocalNetwork;

        _visit.Game.Await(call).EventId.ShouldBe("e");
        // The session id is added to the caller's own tags, and the retry must neither add it
        // twice nor lose it.
        var tags = $$$"""{"CustomTags":{"session-id":"{{{GlobalPayloads.SessionId}}}","own":"1"}}""";
        _troubled.Requests.Select(request => request.Body).ShouldBe([tags, tags]);
    }

    [Theory]
    [InlineData("{}", null)]
    [InlineData("""{"FunctionResult":{},"FunctionResultTooLarge":true}""", typeof(Exception))]
    [InlineData("""{"Error":{"Error":"Crashed"}}""", typeof(CloudFunctionException))]
    [InlineData("""{"FunctionResult":[1]}""", typeof(JsonSerializationException))]
    public void A_function_that_says_nothing_succeeds_and_one_that_fails_does_not(string result, Type? failure)
    {
        SignInThenTrouble();
        _answer = () => Data(JObject.Parse(result));

        // The null check is inside the recorded action, so an unexpected result shows up as an
        // exception too and fails the comparison of types.
        var thrown = Record.Exception(() =>
            _visit.Game.Await(_visit.Auth.WrapCloudScript<object, object>("Function", new())).ShouldBeNull()
        );

        (thrown?.GetType()).ShouldBe(failure);
        // None of these failures is retried, as the function may already have done its work.
        _troubled.Requests.Count.ShouldBe(1);
    }

    [Theory]
    [InlineData(null, typeof(PlayFabErrorException))]
    [InlineData("<html>", typeof(PlayFabErrorException))]
    [InlineData("""{"code":200,"data":{}}""", typeof(InvalidDataException))]
    public void A_sign_in_that_gets_no_answer_or_nonsense_fails_and_those_who_wait_get_the_next(
        string? body,
        Type failure
    )
    {
        // Without a body the address points to a port where no answer is expected, so the null
        // never reaches the server.
        _visit.Backend.Address = body is null ? new("http://127.0.0.1:1/") : _troubled.Address;
        _answer = () => (200, body!);
        var waiting = _visit.Auth.EnsureAuthenticated();

        Record.Exception(() => _visit.SignInAsGuest()).ShouldBeOfType(failure);
        (_visit.StoredMethod, waiting.IsCompleted).ShouldBe(("", false));

        _visit.Backend.Address = _services.Address;
        var login = _visit.SignInAsGuest();
        _visit.Game.Await(waiting).PlayFabId.ShouldBe(login.PlayFabId);
        _visit.Log.ShouldKeep(login.LocalAuthId);
    }

    [Fact]
    public void A_slow_answer_is_waited_for_and_not_asked_for_twice()
    {
        SignInThenTrouble();
        var release = new TaskCompletionSource<(int, string)>();
        // Blocks the server's answer until the test releases it, so the request has arrived but
        // stays open.
        _answer = () => release.Task.Result;

        var call = _visit.Auth.WrapCloudScript<object, object>("Purchase", new());
        _visit.Game.Pass(20);
        release.SetResult(Data(new { FunctionResult = new { } }));

        _visit.Game.Await(call).ShouldNotBeNull();
        // A second request would run the function twice, which for a purchase could mean paying
        // twice.
        _troubled.Requests.Count.ShouldBe(1);
    }

    [Fact]
    public void Maintenance_is_told_and_ends_the_running_stage_and_every_later_one()
    {
        _visit.Backend.Address = _troubled.Address;
        _answer = () => Refusal(403, 1191);
        var maintenance = _visit.Scope.Resolve<PlayFabMaintenanceMode>();

        var stage = maintenance.WrapWithMaintenanceModeCheck(_visit.Auth.EnsureAuthenticated(passive: false));
        _visit.Press("Play as guest");
        _visit.Press("OK");
        var first = Should.Throw<MaintenanceModeException>(() => _visit.Game.Await(stage));

        // The task is already complete, yet the stage fails with the very same exception, because
        // the maintenance found earlier is remembered. The player has to confirm the message
        // again.
        var later = maintenance.WrapWithMaintenanceModeCheck(Task.CompletedTask);
        _visit.Press("OK");
        Should.Throw<MaintenanceModeException>(() => _visit.Game.Await(later)).ShouldBeSameAs(first);
    }

    public void Dispose()
    {
        // The visit goes first, since it may still be talking to either server.
        _visit.Dispose();
        _troubled.Dispose();
        _services.Dispose();
    }

    private static (int, string) Refusal(int status, int errorCode) =>
        (status, JsonConvert.SerializeObject(new { errorCode }));

    private static (int, string) Data(object data) => (200, JsonConvert.SerializeObject(new { data }));

    /// <summary>
    /// The sign-in needs proper answers, so the address changes only afterwards. Later requests
    /// then come from a signed-in player, and _troubled has recorded none of the sign-in.
    /// </summary>
    private void SignInThenTrouble()
    {
        _visit.SignInAsGuest();
        _visit.Backend.Address = _troubled.Address;
    }
}
