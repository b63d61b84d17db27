/*
 * Runs one signed-in game of a match with several machines. The constructor waits for the main
 * menu and the login, and Launch then leaves the menus, builds the match scope and starts the
 * network session. Scope, Runner and whatever uses them need Launch to have got as far as setting
 * _scope. The machine passes itself to the session as its network and to the scope as its source
 * of inventories, so connections go over the match's in-memory lines and items come from the
 * match's services.
 */
using System.Diagnostics.CodeAnalysis;
using System.Net;
using Backend.ClientModels;
using Engine;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using Game.Tests.App;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Progression;

namespace Game.Tests.Teams;

/// <summary>One game of a <see cref="Proving"/>. It stands in for the launcher and the authenticator of its match scope.</summary>
internal sealed class Machine : INetwork, IPlayerInventories
{
    public const string SessionName = "Marketrow";

    private readonly Proving _match;
    private readonly Launcher _launcher = new();
    /// <summary>
    /// Null until Launch has reached the match scope. IsInSession and IsWaiting test it first and
    /// can be asked earlier; Scope and Runner cannot.
    /// </summary>
    private Scope? _scope;

    public Machine(Proving match, TestGame game)
    {
        (_match, Game, Line) = (match, game, match.Network.AddLine(TestSessionOptions.PoorLine));
        // Added to the scope's template before Launch builds a scope from it, so that _launcher is
        // registered there and AwaitState can find it.
        game.Application.Content.Load<MatchScope>("Match/Scope").Value._installers.Add(_launcher);
        Menus = game.AwaitMainMenu();
        Login = game.Await(Menus.Resolve<AuthFacade>().EnsureAuthenticated());
    }

    public TestGame Game { get; }
    public MemoryLine Line { get; }
    public Scope Menus { get; }
    public AuthenticationOutput Login { get; }
    public EntityKey Entity => new() { Id = Login.Entity.Id, Type = Login.Entity.Type };
    public Application Application => Game.Application;
    public Scope Scope => _scope!;
    public NetworkRunner Runner => Scope.Resolve<NetworkRunner>();
    public bool IsInSession => _scope is not null && Runner.HasAnyConnection;
    /// <summary>
    /// True while backend calls are pending or, once there is a match scope, while the runner still
    /// loads templates.
    /// </summary>
    public bool IsWaiting => Application.Backend.PendingCalls > 0 || (_scope is not null && Runner.Templates.IsLoading);

    public List<T> All<T>()
        where T : class => Runner.GetAllBehaviours(new List<T>());

    /// <summary>
    /// Finds this machine's copy of another machine's object by the network id they share, and
    /// fails the test if there is none.
    /// </summary>
    public T Twin<T>(T other)
        where T : SimulationBehaviour => Runner.FindBehaviour<T>(other.Object.Id).ShouldNotBeNull();

    public T Template<T>(string name)
        where T : Component => Application.Content.Load<T>($"Characters/{name}").Value;

    public T Do<T>(Func<T> act)
    {
        // The application stays entered until act has returned; a task that act returns may still
        // be running then.
        using var visit = Application.Enter();
        return act();
    }

    public Task Progress(Func<TaskProgress, Task> run) =>
        Scope.Resolve<TaskProgressFactory>().CreateTaskProgress("Test", run, LogLevel.Trace).Task;

    /// <summary>
    /// Creation starts inside the application and Game.Await sees it through; then the network is
    /// replaced by this machine and the session limited to three players.
    /// </summary>
    public SessionArgs ArgsFor(GameMode mode) =>
        Game.Await(Do(() => Game.Global.Resolve<SessionArgsFactory>().Create(mode, SessionName, "Local"))) with
        {
            Network = this,
            PlayerCount = 3,
        };

    /// <summary>Leaves the menus for the match scope, and starts its session.</summary>
    public Task<StartResult> Launch(GameMode mode, Component[] moreTemplates)
    {
        using var visit = Application.Enter();
        var input = Game.Await(
            Menus.Resolve<MatchInputFactory>().GetSinglePlayerMatchInput(Entity, "Tutorial", Difficulty.Easy)
        );
        Menus.Resolve<MainMenusLauncher>().LaunchMatch(input);
        _scope = Game.AwaitState<IGlobalStateLauncher<MatchOutput>>();
        Blockout.Block(-100, -1, -100, 100, 0, 100);
        // Set ahead of the pre-launch steps, so that from then on the locator answers with this
        // machine's inventories.
        Scope.Resolve<Locator<IPlayerInventories>>().SetInstance(this);
        // The pre-launch steps run side by side, and all of them must be done before the runner
        // starts.
        Game.Await(
            Task.WhenAll(Scope.ResolveAll<IRequirePreLaunchInit>().Select(init => Progress(init.PreLaunchInitAsync)))
        );
        // These go behind the scope's own templates in the session's configuration, so the runner
        // knows both.
        var more = moreTemplates.Select(template => ResidentTemplate.Of(template.SceneObject.Require<NetworkObject>()));
        return Runner.StartAsync(
            ArgsFor(mode) with
            {
                Config = new() { Templates = [.. Scope.Resolve<NetworkConfig>().Templates, .. more] },
                ObjectProvider = Scope.Resolve<NetworkObjectPool>(),
            }
        );
    }

    ITransport INetwork.Listen(int port)
    {
        var transport = Line.Listen(port);
        // The first machine to listen becomes the host; a later Listen leaves the stored address
        // as it is.
        _match.HostAddress ??= transport.LocalAddress;
        return transport;
    }

    /// <summary>
    /// The dialled address is ignored in favour of the stored one, so some machine must have
    /// listened before.
    /// </summary>
    ITransport INetwork.Connect(IPEndPoint host) => Line.Connect(_match.HostAddress!);

    bool IPlayerInventories.TryGetUserInventoryResult(
        EntityKey entityKey,
        [NotNullWhen(true)] out GetUserInventoryResult? inventory
    )
    {
        // Read from the services on each call, so a change to the player's items shows at once;
        // the answer is true for whoever is asked about.
        inventory = new() { Inventory = _match.Services.Inside(entityKey.Id!, call => call.Player.Items.All()) };
        return true;
    }

    private sealed class Launcher : ScopeInstaller, IGlobalStateLauncher<MatchOutput>
    {
        public override void Install(ScopeBuilder builder, Transform scopeTransform) =>
            builder.RegisterInstance<IGlobalStateLauncher<MatchOutput>>(this);

        public Task LoadAsync(TaskProgress taskProgress) => Task.CompletedTask;

        /// <summary>
        /// Nobody completes this source, so the match state never reports an end of its own accord.
        /// </summary>
        public Task<MatchOutput> AwaitCompletionAsync() => new TaskCompletionSource<MatchOutput>().Task;

        public Task DisposeAsync(TaskProgress taskProgress) => Task.CompletedTask;
    }
}
