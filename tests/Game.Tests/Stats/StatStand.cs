/*
 * Builds a small session around one template for the stat tests: the constructor prepares the
 * template and starts the session, Spawn creates an object on the host, and Dispose ends the
 * session.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Abstractions;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Game.Tests.Stats;

/// <summary>A session whose objects come from pools and are injected, as in a match.</summary>
internal sealed class StatStand : IDisposable
{
    private readonly StatRegistry _template;

    public StatStand(params Component[] beside)
    {
        // The components under test sit on the same object as the registry, together with the
        // injection root. Editing is finished before the session receives the template.
        _template = Networked.Template("Subject", new StatRegistry(), [.. beside, new SmartInjectionRoot()]);
        _template.SceneObject.FinishEditing();
        Session = TestSession.Start(new() { Templates = [_template], Prepare = Prepare });
    }

    public TestSession Session { get; }
    public Locator<MatchInstanceData> Match { get; } = new(NullLogger.Instance);

    public StatRegistry Spawn() => Session.Host.Runner.Spawn(_template)!;

    public void Dispose() => Session.Dispose();

    /// <summary>
    /// Runs for a starting peer and gives it a scope and pool of its own. The Match locator is one
    /// shared instance, so a test that sets it reaches the objects injected from these scopes, even
    /// after they have spawned.
    /// </summary>
    private SessionArgs Prepare(TestPeer peer, SessionArgs args)
    {
        var scope = Scope
            .Build(
                "Match",
                builder =>
                {
                    builder.RegisterInstance(Match);
                    builder.RegisterInstance<ILogger>(NullLogger.Instance);
                    builder.Register<ObjectPoolRoot>();
                    builder.Register<NetworkObjectPool>();
                }
            )
            .AddTo(peer.Runner);
        return args with { ObjectProvider = scope.Resolve<NetworkObjectPool>() };
    }
}
