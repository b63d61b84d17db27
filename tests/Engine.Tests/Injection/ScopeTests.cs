/*
 * Exercises dependency scopes: lifetimes, lookup through parents, the order of endings, failing
 * builds, injection into scene instances and the release of memory. Root builds a scope that knows
 * the shared _story list, and the services and components made by it write there what happens to
 * them, so a test can compare the order of events afterwards. Exceptions that a scope catches and
 * logs are fetched with TakeErrors. GlobalScope and StateScope do the same work as components in
 * the scene.
 */
using System.Runtime.CompilerServices;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;

namespace Engine.Tests.Injection;

public sealed class ScopeTests : IDisposable
{
    private readonly TestApplication _app = new();
    private readonly List<string> _story = [];

    public void Dispose() => _app.Dispose();

    [Theory]
    [InlineData(Lifetime.Single, true, true, "root")]
    [InlineData(Lifetime.PerScope, true, false, "child")]
    [InlineData(Lifetime.Transient, false, false, "child")]
    public void A_lifetime_says_who_shares_a_service_and_who_makes_it(
        Lifetime lifetime,
        bool isKept,
        bool isShared,
        string maker
    )
    {
        // Registered in the root only: a Single is made there even when the child asks, while the
        // other lifetimes make it in the scope that is asked.
        using var root = Root(builder => builder.Register<Service>(lifetime));
        var child = root.BuildChild("child", _ => { });

        var service = child.Resolve<Service>();

        (service == child.Resolve<Service>(), service == root.Resolve<Service>()).ShouldBe((isKept, isShared));
        // Ending the child first shows the owner: the story holds "child ends" only if the child
        // made the service, and a Single outlives it.
        child.Dispose();
        (service.Scope.Name, _story.Contains("child ends")).ShouldBe((maker, maker == "child"));
    }

    [Fact]
    public void Whoever_hears_of_an_end_finds_his_own_scope_and_those_above_ending()
    {
        var root = Root(_ => { });
        var leaf = root.BuildChild("middle", _ => { }).BuildChild("leaf", _ => { });
        var seen = new List<bool>();
        // Each callback looks at the other scope. Both must see true, so all the scopes concerned
        // are marked as ending before the first listener is called.
        root.Ending.Register(() => seen.Add(leaf.Ending.IsCancellationRequested));
        leaf.Ending.Register(() => seen.Add(root.Ending.IsCancellationRequested));

        root.Dispose();

        seen.ShouldBe([true, true]);
        leaf.IsDisposed.ShouldBeTrue();
    }

    [Fact]
    public void A_list_holds_only_what_the_nearest_scope_registers()
    {
        using var root = Root(builder => builder.RegisterInstance("root"));
        // These texts are known by their interfaces only, so a request for string passes them by
        // and finds "root". A single IComparable is the one registered last, "b", while a list
        // holds both in order.
        var middle = root.BuildChild(
            "middle",
            builder => Array.ForEach(["a", "b"], text => builder.RegisterInstance(text).AsInterfaces())
        );
        var leaf = middle.BuildChild("leaf", _ => { });

        leaf.Resolve<IReadOnlyList<IComparable>>().ShouldBe(["a", "b"]);
        // ResolveOwn does not climb to the parents, and the leaf registers nothing.
        leaf.ResolveOwn<IComparable>().ShouldBeEmpty();
        (leaf.Resolve<IComparable>(), leaf.Resolve<string>()).ShouldBe(("b", "root"));
        middle.BuildChild("other", builder => builder.RegisterInstance("c")).ResolveAll<string>().ShouldBe(["c"]);
    }

    [Fact]
    public void Children_end_first_one_failure_stops_nothing_and_what_was_given_is_left_alone()
    {
        var root = Root(builder =>
        {
            builder.Register<Service>(Lifetime.PerScope);
            builder.Register<Faulty>();
            // A given instance stays its giver's to dispose. Only the Faulty that the scope made
            // is disposed, hence a single logged error although both would throw.
            builder.RegisterInstance<IDisposable>(new Faulty());
        });
        var child = root.BuildChild(
            "child",
            builder => builder.RegisterBuildCallback(scope => scope.Resolve<Service>())
        );
        _ = (root.Resolve<Service>(), root.Resolve<Faulty>(), root.Resolve<IDisposable>());

        root.Dispose();

        _story.ShouldBe(["child ends", "root ends"]);
        _app.TakeErrors().ShouldHaveSingleItem().ShouldContain("Stuck");
        Should.Throw<ObjectDisposedException>(child.Resolve<Service>);
    }

    [Fact]
    public void A_state_ends_its_own_asynchronous_services_once_and_not_its_parents()
    {
        using var root = Root(builder => builder.Register<Upload>().AsSelfAndInterfaces());
        var state = root.BuildChild("state", builder => builder.Register<Upload>().AsSelfAndInterfaces());
        // The root's upload exists but must stay untouched when the state ends.
        root.Resolve<Upload>();

        _app.Await(state.DisposeServicesAsync());
        // The services have already ended in the call before, so this one must not upload a second
        // time.
        _app.Await(state.DisposeAsync().AsTask());
        // An upload writes its line a frame after it begins; these steps give a wrong second one
        // time to show up.
        _app.Step(2);

        _story.ShouldBe(["state uploaded"]);
        state.IsDisposed.ShouldBeTrue();
    }

    [Fact]
    public void A_build_that_fails_names_the_cause_and_disposes_what_it_has_made()
    {
        string Failure(Action<ScopeBuilder> more) =>
            Should
                .Throw<InvalidOperationException>(() =>
                    Root(builder =>
                    {
                        builder.Register<Service>();
                        builder.Register<Hen>();
                        // Callbacks run in order, so the Service already exists when the Hen
                        // fails, and the broken build has something to dispose.
                        builder.RegisterBuildCallback(scope => scope.Resolve<Service>());
                        builder.RegisterBuildCallback(scope => scope.Resolve<Hen>());
                        more(builder);
                    })
                )
                .Message;

        Failure(_ => { }).ShouldBe($"The scope 'root' has no {typeof(Egg)}, which Hen needs.");
        // With Egg registered the missing service is found, but it needs the Hen being made, so
        // the message shows the circle.
        Failure(builder => builder.Register<Egg>()).ShouldBe("Services need each other: Hen → Egg → Hen.");
        _story.ShouldBe(["root ends", "root ends"]);
    }

    [Fact]
    public void An_instance_wakes_is_injected_whole_and_is_hooked_whatever_one_component_throws()
    {
        using var root = Root(_ => { });
        var template = new SceneObject("Hud");
        // Nothing registers a Hen, so injecting this component fails and its hook fails after it.
        // Both errors are logged, and the widgets below are still served.
        template.Add<Needy>();
        template.AddChild("Hidden").Add<Widget>().SceneObject.IsActive = false;
        template.AddChild("Shown").Add<Widget>();

        root.Instantiate(template.FinishEditing());

        // Every injection comes before the first hook, so PostInject may rely on the rest of the
        // tree. The inactive child is injected too, though it has not woken.
        _story.ShouldBe([
            "Hidden injected, awake False",
            "Shown injected, awake True",
            "Hidden hooked",
            "Shown hooked",
        ]);
        _app.TakeErrors()
            .ShouldBe([
                "Caught exception while injecting Hud(Clone)",
                $"Caught exception while post-injecting {typeof(Needy)}",
            ]);
    }

    [Fact]
    public void A_tree_built_and_torn_down_a_thousand_times_leaves_nothing_alive()
    {
        var global = _app.Create("Global").Add(new GlobalScope(_story));
        global.Build();
        var template = new SceneObject("State").Add<StateScope>();

        // ToList makes all the rounds run here; without it they would run only during the count,
        // after the collection.
        var remains = Enumerable.Range(0, 1000).SelectMany(round => PlayOneState(global, template, round)).ToList();
        _app.Step();
        GC.Collect();

        remains.Count(weak => weak.IsAlive).ShouldBe(0);
        // Each of the 1000 rounds makes two services, one in the state's scope and one in the
        // inner scope.
        _story.Count(line => line.EndsWith("ends")).ShouldBe(2000);
        _app.Application.Scenes.FindAll<Transform>().ShouldBe([global.Transform]);
    }

    /// <summary>
    /// Kept out of the caller's frame, since a leftover local there could hold the last objects
    /// alive through the collection.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference[] PlayOneState(LifetimeScope global, StateScope template, int round)
    {
        var state = global.CreateChild(template, builder => builder.RegisterInstance(round));
        state.Build();
        var inner = state.Container.BuildChild("inner", _ => { });
        (inner.Resolve<int>(), inner.Resolve<LifetimeScope>()).ShouldBe((round, state));
        object[] made =
        [
            state,
            state.Container,
            state.Container.Resolve<Service>(),
            inner,
            inner.Resolve<Service>(),
            .. inner.ResolveAll<Widget>(),
        ];
        // The rounds take turns at three ways to end a state, by component, container or scene
        // object, and each has to release everything; round 4, for example, disposes the
        // container.
        Action[] endings = [state.Dispose, state.Container.Dispose, state.SceneObject.DestroyImmediate];
        endings[round % endings.Length]();
        return Array.ConvertAll(made, each => new WeakReference(each));
    }

    private Scope Root(Action<ScopeBuilder> configure) =>
        Scope.Build(
            "root",
            builder =>
            {
                // Registered first in every root, because the services here take the story in
                // their constructors.
                builder.RegisterInstance(_story);
                configure(builder);
            }
        );

    private sealed class Service(Scope scope, List<string> story) : IDisposable
    {
        /// <summary>
        /// The scope that made this service, which need not be the one that was asked for it.
        /// </summary>
        public Scope Scope => scope;

        public void Dispose() => story.Add($"{scope} ends");
    }

    private sealed class Faulty : IDisposable
    {
        public void Dispose() => throw new IOException("Stuck");
    }

    private sealed class Upload(Scope scope, List<string> story) : IAsyncDisposable
    {
        public async ValueTask DisposeAsync()
        {
            // Finishes a frame later, so the application has to be stepped for the line to appear.
            await Frame.Next();
            story.Add($"{scope} uploaded");
        }
    }

    private sealed record Hen(Egg Egg);

    private sealed record Egg(Hen Hen);

    private abstract class Narrator : Component
    {
        /// <summary>
        /// Private and declared in a base class, so injection has to search the whole chain of
        /// types and not just the component's own.
        /// </summary>
        [Inject]
        private readonly List<string> _story = null!;

        protected void Tell(string what) => _story.Add($"{Name} {what}");
    }

    private sealed class Widget : Narrator, IPostInject
    {
        public void PostInject() => Tell("hooked");

        /// <summary>
        /// Tell uses the base class's story, so inherited fields must be injected before this
        /// method is called.
        /// </summary>
        [Inject]
        private void Inject() => Tell($"injected, awake {IsAwake}");
    }

    private sealed class Needy : Component, IPostInject
    {
        [Inject]
        private Hen? Hen { get; set; }

        public void PostInject() => Hen.ShouldNotBeNull();
    }

    private sealed class GlobalScope(List<string> story) : LifetimeScope
    {
        protected override void Configure(ScopeBuilder builder)
        {
            builder.RegisterInstance(story);
            builder.Register<Service>(Lifetime.PerScope);
        }
    }

    private sealed class StateScope : LifetimeScope
    {
        protected override void Configure(ScopeBuilder builder)
        {
            // Gives the state two widgets, a copy of a template under its own transform and one on
            // a new object; both must vanish with the state.
            builder.RegisterTemplate(new SceneObject("Blocker").Add<Widget>(), Transform);
            builder.RegisterOnNewObject<Widget>("Notifications");
        }
    }
}
