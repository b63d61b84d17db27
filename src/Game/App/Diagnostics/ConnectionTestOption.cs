using Engine.Async;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>
/// Lets players see whether their machines reach each other: of all who start the game with <c>--test-session NAME</c>
/// the first hosts that session once he is signed in, and the others join it. The terminal tells who comes and goes.
/// </summary>
internal static class ConnectionTestOption
{
    private const string Region = "Local";

    public static void RegisterConnectionTest(this ScopeBuilder builder)
    {
        builder.Register<ConnectionTester>();
        builder.RegisterBuildCallback(StartIfAsked);
    }

    private static void StartIfAsked(Scope scope)
    {
        if (scope.Resolve<CommandLineArgs>().TryGetPairValue<string>("--test-session", out var name))
        {
            RunAsync(scope, name!).Forget();
        }
    }

    private static async Task RunAsync(Scope scope, string name)
    {
        var args = await scope.Resolve<SessionArgsFactory>().Create(GameMode.AutoHostOrClient, name, Region);
        scope.Own(await scope.Resolve<ConnectionTester>().RunConnectionTest(args, autoShutdown: false));
    }
}
