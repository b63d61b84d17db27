using System.Net;
using Engine;
using Engine.Injection;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using RadazUvodarIderezi.Scripts.App;

namespace Game.Tests.App;

public sealed class LoggingTests : IDisposable
{
    private readonly TestApplication _test = new(
        new ApplicationOptions { StartTime = DateTimeOffset.FromUnixTimeSeconds(1700000000) }
    );
    private readonly LoopbackServer _ingest;
    private readonly Queue<(HttpStatusCode Status, string? RetryAfter)> _answers = [];
    private readonly Scope _scope;
    private readonly ILogger _logger;

    public LoggingTests()
    {
        _ingest = new LoopbackServer(
            (_, response) =>
            {
                if (_answers.TryDequeue(out var answer))
                {
                    response.StatusCode = (int)answer.Status;
                    response.Headers["Retry-After"] = answer.RetryAfter;
                }
            }
        );
        _scope = Scope.Build(
            "Root",
            builder => builder.RegisterLoggingAndQuitting(new() { Host = _ingest.Address, ApiKey = "key" })
        );
        _logger = _scope.Resolve<ILogger>();
    }

    [Fact]
    public void A_record_has_its_exact_form_and_waits_for_the_title_data()
    {
        var attributes = _scope.Resolve<LogAttributesSource>();
        attributes.UpsertPayload("os", "Android");
        attributes.UpsertPayload("session-id", "0F8FAD5B-D9CB-469F-A165-70867728950E");
        _logger.LogDebug("Too quiet to ship");
        _logger.LogInformation("Booting as {0}", "Client");

        ReadTitleData();
        Drain();

        var request = _ingest.Requests.ShouldHaveSingleItem();
        (request.Method, request.Path, request.Headers["Api-Key"], request.Headers["Content-Type"]).ShouldBe(
            ("POST", "/log/v1", "key", "application/json")
        );
        request.Body.ShouldBe(
            """{"service":"vkts-client","message":"Booting as Client","attributes": {"log-level":"Information","os":"Android","session-id":"0F8FAD5B-D9CB-469F-A165-70867728950E","timestamp":1700000000000,"count":1,"hash":4729344044395269598}}"""
        );
    }

    [Fact]
    public void Repeats_are_shipped_ever_more_rarely_with_their_count()
    {
        var drill = _test.Create("The \"big\" drill");
        ReadTitleData();

        for (var i = 0; i < 9; i++)
        {
            _logger.LogWithPayload(LogLevel.Warning, drill, "Jammed");
        }

        var records = Drain();
        records.Select(record => (int)record["attributes"]!["count"]!).ShouldBe([1, 1, 2, 4]);
        ((string?)records[0]["attributes"]!["payload"]).ShouldBe("The \"big\" drill");
    }

    [Theory]
    [InlineData(0, 0, "warning error console")]
    [InlineData(1, 0, "error console")]
    [InlineData(1, 1, "")]
    public void The_title_data_decides_what_a_session_ships(float errorsOnlyChance, float disableChance, string shipped)
    {
        _logger.LogWarning("warning");
        _logger.LogError("error");
        _test.Application.Log.Error("console");
        _test.Application.Log.Error("!> the game's own line");

        ReadTitleData(errorsOnlyChance, disableChance);

        Messages(Drain()).ShouldBe(shipped);
        _test.TakeErrors().Count.ShouldBe(3);
    }

    [Theory]
    [InlineData(HttpStatusCode.TooManyRequests, "0.25", "a a b")]
    [InlineData(HttpStatusCode.Accepted, "0.25", "a b a")]
    [InlineData(HttpStatusCode.InternalServerError, null, "a b")]
    [InlineData(HttpStatusCode.ServiceUnavailable, "NaN", "a b")]
    public void A_refusal_is_honoured_and_never_ends_the_shipping(
        HttpStatusCode status,
        string? retryAfter,
        string sent
    )
    {
        _answers.Enqueue((status, retryAfter));
        _logger.LogInformation("a");
        _logger.LogInformation("b");

        ReadTitleData();
        SpinWait.SpinUntil(() => _ingest.Requests.Count == sent.Split(' ').Length, Machine.Patience);

        Messages(Drain()).ShouldBe(sent);
        var times = _ingest.Requests.Select(request => request.Time).ToList();
        (times[1] - times[0]).TotalSeconds.ShouldBeGreaterThan(retryAfter == "0.25" ? 0.2 : 0);
    }

    [Fact]
    public void Quitting_before_the_title_data_ships_the_errors_and_does_not_wait_out_its_limit()
    {
        var quit = _scope.Resolve<ForceQuit>();
        quit.ObserveQuitCommand().Subscribe(_ => _scope.Dispose());
        Parallel.For(0, 100, i => _logger.LogError("Failure {0}", i));

        quit.Quit(ExitCode.TermsNotAccepted);
        SpinWait.SpinUntil(
            () =>
            {
                _test.Application.Step(0);
                return _test.Application.ExitCode is not null;
            },
            Machine.Patience
        );

        (_test.Application.ExitCode, _ingest.Requests.Count, _test.TakeErrors().Count).ShouldBe((6, 100, 100));
    }

    [Fact]
    public void Payloads_reach_records_and_models_until_they_are_removed()
    {
        var payloads = _scope.Resolve<GlobalPayloads>();
        var shown = payloads.GetPayloadModel(GlobalPayloads.MatchIdName);

        payloads.Upsert(GlobalPayloads.MatchIdName, "M1");
        shown.Value.ShouldBe("M1");
        payloads.Remove(GlobalPayloads.MatchIdName);

        shown.Value.ShouldBe("");
        _scope
            .Resolve<LogAttributesSource>()
            .GetSerializedLogAttributes()
            .Select(pair => pair.Key)
            .ShouldBe(["os", "session-id"]);
        payloads.CustomTags["session-id"].ShouldMatch("^[0-9A-F]{16}-[0-9A-F]{16}$");
    }

    public void Dispose()
    {
        _scope.Dispose();
        _ingest.Dispose();
        _test.Dispose();
    }

    private static string Messages(List<JObject> records) =>
        string.Join(' ', records.Select(record => record["message"]));

    private void ReadTitleData(float errorsOnlyChance = 0, float disableChance = 0) =>
        JsonConvert.PopulateObject(
            $$"""{ "ClientLoggerConfig": { "RemoteErrorsOnlyChance": {{errorsOnlyChance}}, "RemoteDisableLogsChance": {{disableChance}} } }""",
            _scope.Resolve<LoggerConfigTitleData>()
        );

    private List<JObject> Drain()
    {
        var sink = _scope.Resolve<IPreventQuitting>();
        _scope.Dispose();
        SpinWait.SpinUntil(() => !sink.PreventingQuit, Machine.Patience).ShouldBeTrue();
        return [.. _ingest.Requests.Select(request => JObject.Parse(request.Body))];
    }
}
