/*
 * Tries out a connection by starting a NetworkRunner on an object of its own in the persistent
 * scene. A start that fails, is refused or takes too long goes through one catch, which logs it,
 * shuts the runner down and passes the exception on. After a good start the caller either gets the
 * running session to dispose of, or has it shut down before the method returns.
 */
using System.Reactive.Disposables;
using Engine;
using Engine.Async;
using Engine.Net;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Starts a session without a match in it, and logs all that happens to it.</summary>
public sealed class ConnectionTester(ILogger logger)
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    /// <summary>
    /// Counts from 0 and sets the tests of this tester apart, in the log and in the names of their
    /// objects.
    /// </summary>
    private int _connectionTestIndex;

    /// <summary>Fails, and leaves nothing, unless the session runs within ten seconds. Disposing the result ends it.</summary>
    public async Task<IDisposable> RunConnectionTest(SessionArgs args, bool autoShutdown)
    {
        var (index, application) = (_connectionTestIndex++, Application.Current);
        var runner = application.Scenes.Persistent.Create($"ConnectionTest{index}").Add<NetworkRunner>();
        // Added before the start, so that what happens during it is logged too.
        runner.AddCallbacks(new TestNetSessionCallbacks(logger, index));
        using var timeOut = new CancellationTokenSource(Patience, application.Clock);
        try
        {
            var result = await runner.StartAsync(args).SynchronizeWithCancellationToken(100, timeOut.Token);
            if (!result.Ok)
            {
                // Thrown inside the try, so that a refused start is cleaned up like any other
                // failure.
                throw new InvalidOperationException(
                    $"The session '{args.SessionName}' did not start: {result.ShutdownReason}."
                );
            }
        }
        catch (Exception exception)
        {
            logger.LogError(exception, "[{Index}] ConnectionTest failed!", index);
            await runner.ShutdownAsync();
            throw;
        }

        logger.LogInformation("[{Index}] ConnectionTest - StartGame complete!", index);
        if (!autoShutdown)
        {
            // Disposing starts the shutdown but does not wait for its end.
            return Disposable.Create(() => runner.ShutdownAsync().Forget());
        }

        await runner.ShutdownAsync();
        return Disposable.Empty;
    }
}
