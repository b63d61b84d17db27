/*
 * Tests which analytics events leave the game, what they contain and how often a refused one is
 * tried. The constructor signs a guest in, fetches the server's time and then turns the backend's
 * address to a loopback server, which records the requests and replies with the text in _answer.
 * Tests write events through the facade and read the recorded requests back with Sent, which waits
 * for them. The sampling test asks the configuration directly and sends nothing.
 */
using System.Text;
using Game.Tests.SignIn;
using Newtonsoft.Json.Linq;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Systems;

namespace Game.Tests.Analytics;

public sealed class AnalyticsTests : IDisposable
{
    private readonly TestServices _services = new();
    private readonly LoopbackServer _backend;
    private readonly Visit _visit;
    private readonly AnalyticsFacade _analytics;
    private readonly string _player;
    /// <summary>
    /// Read anew for each request, so a test can change the reply before it writes an event.
    /// </summary>
    private string _answer = """{"data":{}}""";

    public AnalyticsTests()
    {
        _backend = new((_, response) => response.OutputStream.Write(Encoding.UTF8.GetBytes(_answer)));
        _services.Pass(TimeSpan.FromHours(5));
        _visit = new(
            _services,
            platform: builder =>
            {
                builder.Register<AsyncPollFactory>();
                builder.Register<PlayFabTimeFacade>();

                builder.Register<AnalyticsConfigTitleData>();
                builder.Register<PlayFabAnalyticsEndpoint>().AsInterfaces();
                builder.Register<AnalyticsFacade>();
            }
        );
        _player = _visit.SignInAsGuest().PlayFabId;
        _analytics = _visit.Scope.Resolve<AnalyticsFacade>();
        _visit.Scope.Resolve<PlayFabTimeFacade>().ForceRefreshServerTime();
        _visit.Game.Await(_visit.Scope.Resolve<PlayFabTimeFacade>().GetCurrentTime());
        // Has to come last: sign-in and server time are settled by now, so the requests counted by
        // the tests are those of the events.
        _visit.Backend.Address = _backend.Address;
    }

    [Fact]
    public void An_event_bears_the_servers_time_and_its_values_but_for_one_that_cannot_be_written()
    {
        // A list that holds itself cannot be written as JSON. The event must still go out, without
        // this one value and with a line in the log.
        var circle = new List<object>();
        circle.Add(circle);
        // Taken from the game's clock but compared below with the services' clock less ten
        // seconds, so the timestamp sent has to be in the server's time.
        var earlier = _visit.Game.Application.Clock.UtcNow.AddSeconds(-10);

        _analytics.WriteLocalPlayerEventAsync(
            "Shot",
            "Circle",
            circle,
            "Count",
            3,
            "Method",
            AuthMethod.DeviceId,
            "Input",
            new { Template = _visit.Screen.Root, Id = new ShortId("a") },
            earlier
        );

        var sent = Sent(1)[0];
        // The number stays a number, whereas the enum and the object arrive as strings that hold
        // JSON, hence the quotes within "DeviceId".
        sent["Body"]!
            .ToString()
            .ShouldBe(
                JObject
                    .FromObject(
                        new
                        {
                            Count = 3,
                            Method = "\"DeviceId\"",
                            Input = """{"Template":"SceneObject","Id":"a"}""",
                        }
                    )
                    .ToString()
            );
        ((DateTime)sent["Timestamp"]!).ShouldBe(_services.Now.AddSeconds(-10), TimeSpan.FromSeconds(0.1));
        _visit.Log.Lines.ShouldContain(line => line.Contains("Caught exception serializing payload: Circle"));
    }

    [Fact]
    public void Events_of_others_of_a_title_that_is_not_ours_and_those_switched_off_stay_here()
    {
        // An interleave of 1 switches the event off. Names are matched by case, so "off" still
        // goes out below.
        Configure(_visit.Scope.Resolve<AnalyticsConfigTitleData>(), "Off", 1);

        // Dropped, as title events are not enabled until further down. "Alarm" is written after
        // that and arrives.
        _analytics.WriteTitleEventAsync("NoAuthority");
        _analytics.WritePlayerEventAsync("Somebody", "Theirs");
        _analytics.WriteLocalPlayerEventAsync("Off");
        _analytics.WriteLocalPlayerEventAsync("off");
        _analytics.WritePlayerEventAsync(_player, "Mine");
        _analytics.EnableSendingTitleEvents();
        _analytics.WriteTitleEventAsync("Alarm");

        // Sent returns whatever has arrived, not just three, so a fourth event would fail the
        // comparison. The order is left open because the calls are asynchronous.
        Sent(3).Select(sent => (string?)sent["EventName"]).ShouldBe(["off", "Mine", "Alarm"], ignoreOrder: true);
        Sent(3).ShouldAllBe(sent => sent["Body"] == null);
    }

    [Fact]
    public void A_refused_event_is_tried_three_times_and_then_only_logged()
    {
        _answer = """{"errorCode":1000}""";

        _analytics.WriteLocalPlayerEventAsync("Refused");

        // The error is logged after the last try, so the count is final once it appears.
        _visit.Until(() => _visit.Game.TakeErrors().Count > 0);
        _backend.Requests.Count.ShouldBe(3);
    }

    // The magnitude of the hash of "abc" is 1099313834, which is 2 · 549656917.
    [Theory]
    [InlineData(549656917, true)]
    [InlineData(2, true)]
    [InlineData(4, false)]
    [InlineData(1, false)]
    public void The_session_decides_whether_a_sampled_event_is_written(int interleave, bool isWritten)
    {
        // An event is written when the interleave divides the hash: 2 leaves no remainder, while 4
        // leaves 2. 1 would divide it too but counts as switched off.
        var config = Configure(new(), "Sampled", interleave);
        config.CanFireEvent("Sampled", new Dictionary<string, string> { ["session-id"] = "abc" }).ShouldBe(isWritten);
    }

    public void Dispose()
    {
        _visit.Dispose();
        _backend.Dispose();
        _services.Dispose();
    }

    private static AnalyticsConfigTitleData Configure(AnalyticsConfigTitleData config, string name, int interleave)
    {
        // The empty entry in front shows that one without a name does no harm.
        var text = $$"""{"Entries":[{},{"EventName":"{{name}}","WriteInterleave":{{interleave}}}]}""";
        // Populate fills the given object instead of making a new one, so the instance that the
        // facade already holds changes as well.
        JsonSerializerFactory.Default.Populate(new StringReader(text), config);
        return config;
    }

    private List<JObject> Sent(int count)
    {
        // Waiting for pending calls too lets surplus events arrive before the list is read.
        _visit.Until(() => _backend.Requests.Count >= count && _visit.Backend.PendingCalls == 0);
        return [.. _backend.Requests.Select(request => JObject.Parse(request.Body))];
    }
}
