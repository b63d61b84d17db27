using System.Reflection;
using Game.Tests.SignIn;
using RadazUvodarIderezi.Scripts.Analytics;

namespace Game.Tests.Analytics;

public sealed class MarketingTests : IDisposable
{
    private readonly TestApplication _game = new();
    private readonly RecordingLogger _log = new();
    private readonly List<string> _heard = [];
    private readonly SimpleAnalyticsFacade _facade;

    public MarketingTests() =>
        _facade = new([Endpoint.Doing(_ => throw new InvalidOperationException()), Endpoint.Doing(_heard.Add)], _log);

    [Theory]
    [InlineData("AUTHENTICATE_DeviceId", "BC_THNTCT_Dvcd")]
    [InlineData("ya1234567890123456789012345678901234567890", "BC_y123456789012345678901234567890123456")]
    public void A_breadcrumb_loses_its_vowels_and_passes_an_endpoint_that_fails(string id, string name)
    {
        _facade.WriteBreadcrumbEvent(id);

        _heard.ShouldBe([$"WriteBreadcrumbEvent{name}"]);
        _log.Lines.Count(line => line.Contains("Caught exception writing event to")).ShouldBe(1);
    }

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
        _game.Application.Preferences.SetText(
            "InstallDate",
            $"{_game.Application.Clock.UtcNow.AddHours(-hours).Ticks}"
        );
        Start();
        Start();

        _heard.ShouldBe(counts ? ["WriteInstall", "WriteD2Retention"] : ["WriteInstall"]);
    }

    public void Dispose() => _game.Dispose();

    private void Start()
    {
        _facade.TryWriteInstall();
        _facade.TryWriteD2Retention();
    }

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
            _hear(targetMethod!.Name + string.Concat(args ?? []));
            return null;
        }
    }
}
