/*
 * Checks that networked spawns draw on a pool filled in advance, on the host and on a client
 * alike. The session is given a warmed pool as its object provider, the host spawns and despawns
 * one template again and again, and the client's copy is found by its network id. The bags counted
 * before the first spawn must be the same ones that are there at the end.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Abstractions;
using RadazUvodarIderezi.Scripts.Core;

namespace Game.Tests.Core;

public sealed class NetworkObjectPoolTests
{
    [Fact]
    public void Every_peer_spawns_from_its_warmed_pool_and_gets_the_same_instance_again()
    {
        var template = new SceneObject("Bag").Add<NetworkObject>();
        template.SceneObject.AddChild("Handle").Add<NetworkObject>();
        template.SceneObject.FinishEditing();
        using var session = TestSession.Start(
            new TestSessionOptions
            {
                Clients = 1,
                Templates = [template],
                Prepare = (_, args) => args with { ObjectProvider = WarmedPool(template.SceneObject) },
            }
        );
        var (host, client) = (session.Host, session.Client());
        var warmed = Bags(client);
        NetworkObject bag = null!;

        // Three rounds are more than the two warmed bags, so at least one instance has to serve
        // twice.
        for (var round = 0; round < 3; round++)
        {
            host.Do(() => bag = host.Runner.Spawn(template)!);
            session.StepUntil(() => client.Runner.FindObject(bag.Id) is not null);
            var twin = client.Runner.FindObject(bag.Id)!;
            (twin.IsActiveAndEnabled, twin.Nested[0].Id).ShouldBe((true, bag.Nested[0].Id));

            host.Do(() => host.Runner.Despawn(bag));
            session.StepUntil(() => !twin.IsActiveAndEnabled);
            twin.Nested[0].IsValid.ShouldBeFalse();
        }

        Bags(client).ShouldBe(warmed, ignoreOrder: true);
        (warmed.Count, Bags(host).Count).ShouldBe((2, 2));
    }

    /// <summary>
    /// Bags at rest are inactive and have to be included. The name keeps out the nested Handle,
    /// which is a NetworkObject too.
    /// </summary>
    private static List<NetworkObject> Bags(TestPeer peer) =>
        peer
            .Application.Scenes.FindAll<NetworkObject>(includeInactive: true)
            .FindAll(each => each.CleanName() == "Bag");

    private static NetworkObjectPool WarmedPool(SceneObject template)
    {
        var scope = Scope.Build(
            "match",
            builder =>
            {
                builder.RegisterInstance<ILogger>(NullLogger.Instance);
                builder.Register<ObjectPoolRoot>(Lifetime.PerScope);
                builder.Register<NetworkObjectPool>();
            }
        );
        // This injection does the warming, so it comes before the pool is handed out. Entries of 2
        // and 1 for the same template leave two bags, not three: the larger count holds.
        scope.Inject(new PreWarmTemplatePools { _entries = [new(template, 2), new(template, 1)] });
        return scope.Resolve<NetworkObjectPool>();
    }
}
