using Engine;
using Engine.Injection;
using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.App;

public static class LoggingRegistrations
{
    /// <summary>Registers the logger with its sinks, the payloads that go with every record, and the quit that waits for them.</summary>
    public static void RegisterLoggingAndQuitting(this ScopeBuilder builder, RemoteLogSettings? remote = null)
    {
        builder.RegisterInstance(remote ?? new RemoteLogSettings());
        builder.Register<LoggerConfigTitleData>();
        builder.Register<LogAttributesSource>();
        builder.Register<GlobalPayloads>();
        builder.Register<NewRelicLogProcessor>().AsSelfAndInterfaces();
        builder.RegisterInstance<IAsyncLogProcessor>(ConsoleSink());
        builder.Register<ProxyLoggerFactory>().AsSelfAndInterfaces();
        builder.Register<ProxyLogger>().AsSelfAndInterfaces();
        builder.Register<EngineLogForwarder>();
        builder.Register<ForceQuit>();
        builder.RegisterBuildCallback(scope =>
        {
            scope.Resolve<EngineLogForwarder>();
            scope.Resolve<ForceQuit>();
        });
    }

    /// <summary>Most players ship nothing, so what goes wrong has to be seen on the machine itself.</summary>
    private static FPSDebugLogProcessor ConsoleSink()
    {
        var minimum = Application.Current.Device.IsDevelopmentBuild ? LogLevel.Information : LogLevel.Warning;
        return new FPSDebugLogProcessor(Application.Current.Log)
        {
            Filter = entry => entry.Level >= minimum && entry.Category != nameof(EngineLogForwarder),
            Prefix = ProxyLoggerFactory.PrefixOf,
        };
    }
}
