/*
 * Tests the facade that hands marketing events on to several services. Most tests use a proxy
 * endpoint that notes each call as text in _heard, next to one that always throws. The last test
 * puts the real service implementations on top of a fake of their three libraries, which writes to
 * the same list. Comparing that list as a whole checks names, values, order and the absence of
 * further calls at once.
 */
using System.Reflection;
using Game.Tests.SignIn;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.App;

namespace Game.Tests.Analytics;

public sealed class MarketingTests : IDisposable
{
    private readonly TestApplication _game = new();
    private readonly RecordingLogger _log = new();
    private readonly List<string> _heard = [];
    private readonly SimpleAnalyticsFacade _facade;

    /// <summary>
    /// The failing endpoint stands first, so nothing would be heard if its exception ended the
    /// round.
    /// </summary>
    public MarketingTests() =>
        _facade = new([Endpoint.Doing(_ => throw new InvalidOperationException()), Endpoint.Doing(_heard.Add)], _log);

    /// <summary>
    /// "AUTHENTICATE" becomes "THNTCT" and "DeviceId" becomes "Dvcd"; y is not taken for a vowel.
    /// The second name is cut to 40 characters: "BC_", the y and 36 of the 40 digits.
    /// </summary>
    [Theory]
    [InlineData("AUTHENTICATE_DeviceId", "BC_THNTCT_Dvcd")]
    [InlineData("ya1234567890123456789012345678901234567890", "BC_y123456789012345678901234567890123456")]
    public void A_breadcrumb_loses_its_vowels_and_passes_an_endpoint_that_fails(string id, string name)
    {
        _facade.WriteBreadcrumbEvent(id);

        _heard.ShouldBe([$"WriteBreadcrumbEvent{name}"]);
        _log.Lines.Count(line => line.Contains("Caught exception writing event to")).ShouldBe(1);
    }

    /// <summary>
    /// A return counts from 24 to 48 hours after the install, both ends included. The -30 puts the
    /// install date into the future, as with a clock that was set back.
    /// </summary>
    [Theory]
    [InlineData(-30, false)]
    [InlineData(23.99, false)]
    [InlineData(24, true)]
    [InlineData(48, true)]
    [InlineData(48.001, false)]
    public void The_install_is_told_once_and_so_is_a_return_on_the_second_day(double hours, bool counts)
    {
        Start();
        _game.Application.Preferences.GetText("InstallDate").ShouldBe($"{_game.Application.Clock.UtcNow.Ticks}");
        // Moving the stored date back stands in for the passing of time. The two starts that
        // follow show that neither event is told again.
        _game.Application.Preferences.SetText(
            "InstallDate",
            $"{_game.Application.Clock.UtcNow.AddHours(-hours).Ticks}"
        );
        Start();
        Start();

        _heard.ShouldBe(counts ? ["WriteInstall", "WriteD2Retention"] : ["WriteInstall"]);
    }

    [Fact]
    public void Each_service_hears_an_event_under_its_own_name_once_it_is_ready()
    {
        var services = new Services(_heard);
        var payloads = new GlobalPayloads(new());
        var facade = new SimpleAnalyticsFacade(
            [
                new AppsFlyerImplementation(services, new(_log), payloads, new(new NullATTRequester()), _log),
                new FacebookAnalyticsImplementation(services),
                new FirebaseAnalyticsImplementation(services, _log),
            ],
            _log
        );

        facade.WriteSignUp("p1");
        // The 1999 becomes the 19_99 in the event's name, the spaces around the currency are
        // dropped, and the price is sent as 17.50 to Firebase and AppsFlyer.
        facade.WritePurchase(1999, 17.5m, " EUR ");
        _game.Step();

        _heard.ShouldBe([
            "Facebook fb_mobile_complete_registration [id, p1]",
            "Firebase sign_up (id, p1)",
            "Facebook 17.5 EUR",
            "Facebook PURCHASE_19_99 ",
            "Firebase in_app_purchase ",
            "Firebase purchase (currency, EUR)(value, 17.50)",
            "Firebase PURCHASE_19_99 ",
        ]);

        _heard.Clear();
        // AppsFlyer has kept its events back until now. The conversion data releases them in the
        // order they were written, and its status also ends up among the global tags.
        services.Listener!.HandleConversionSuccess("""{"af_status":"Organic","is_first_launch":false}""");
        _game.Step(2);
        _heard.ShouldBe([
            "AppsFlyer af_complete_registration [id, p1]",
            "AppsFlyer af_purchase [af_revenue, 17.50][af_currency, EUR]",
            "AppsFlyer PURCHASE_19_99 ",
        ]);
        payloads.CustomTags["af_status"].ShouldBe("Organic");
    }

    public void Dispose() => _game.Dispose();

    private void Start()
    {
        _facade.TryWriteInstall();
        _facade.TryWriteD2Retention();
    }

    private sealed class Services(List<string> heard) : IAppsFlyer, IFacebook, IFirebase
    {
        public IAppsFlyerListener? Listener { get; private set; }

        public void Init(IAppsFlyerListener listener) => Listener = listener;

        public void SendEvent(string name, IReadOnlyDictionary<string, string> values) =>
            heard.Add($"AppsFlyer {name} {string.Concat(values)}");

        public Task Init() => Task.CompletedTask;

        /// <summary>
        /// Would show up in the list if it were called, so the expected lines also prove that it is
        /// not.
        /// </summary>
        public void ActivateApp() => heard.Add("Facebook ActivateApp");

        public void LogAppEvent(string name, IReadOnlyDictionary<string, object>? parameters = null) =>
            heard.Add($"Facebook {name} {string.Concat(parameters ?? new Dictionary<string, object>())}");

        public void LogPurchase(decimal price, string currency) => heard.Add($"Facebook {price} {currency}");

        /// <summary>
        /// Null means that nothing is wrong with the dependencies, and lets the Firebase events
        /// through.
        /// </summary>
        public Task<string?> CheckAndFixDependencies() => Task.FromResult<string?>(null);

        public void LogEvent(string name, IReadOnlyList<(string Name, string Value)> parameters) =>
            heard.Add($"Firebase {name} {string.Concat(parameters)}");
    }

    /// <summary>
    /// DispatchProxy derives a class from this one at run time, so it can be neither sealed nor
    /// abstract and needs a constructor without parameters. That is why the action is set after
    /// Create.
    /// </summary>
    public class Endpoint : DispatchProxy
    {
        private Action<string> _hear = null!;

        public static ISimpleAnalyticsEndpoint Doing(Action<string> hear)
        {
            var endpoint = Create<ISimpleAnalyticsEndpoint, Endpoint>();
            ((Endpoint)endpoint)._hear = hear;
            return endpoint;
        }

        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
        {
            // Name and arguments are joined without a separator, which gives texts such as
            // "WriteBreadcrumbEventBC_THNTCT_Dvcd".
            _hear(targetMethod!.Name + string.Concat(args ?? []));
            return null;
        }
    }
}
