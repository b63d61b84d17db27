/*
 * Checks how services, states and assets are found and handed out: waiting for a state that is not
 * loaded yet, a holder that is filled once, a scope with its own copies, and a search for values
 * through nested objects. The tests use small private types and, where scene objects or waiting
 * are involved, a TestApplication that is disposed after each test. The type InjectionTests also
 * serves as the key of a state.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Microsoft.Extensions.Logging.Abstractions;
using RadazUvodarIderezi.Scripts.Core;

namespace Game.Tests.Core;

public sealed class InjectionTests : IDisposable
{
    private readonly TestApplication _app = new();

    public void Dispose() => _app.Dispose();

    [Fact]
    public void All_who_wait_for_a_state_resume_when_it_loads_even_after_a_load_has_failed()
    {
        var lazy = new LazyResolver(NullLogger.Instance);
        List<int> seen = [];
        lazy.ResolveAsync<InjectionTests, int>(seen.Add);
        lazy.ResolveAsync<InjectionTests, int>(seen.Add);
        // A state that goes away before it has loaded must leave both waiters in place, so the
        // next load can still answer them.
        lazy.NotifyStateDisposed<InjectionTests>();

        lazy.NotifyStateLoaded<InjectionTests>(ActionConfigurableScope.Build(builder => builder.RegisterInstance(7)));

        seen.ShouldBe([7, 7]);
        lazy.ResolveAsync<InjectionTests, int>().IsCompletedSuccessfully.ShouldBeTrue();
        // Once the state is gone, the old value is no longer given out and a new request waits
        // again.
        lazy.NotifyStateDisposed<InjectionTests>();
        (lazy.TryResolve<InjectionTests, int>(out _), lazy.ResolveAsync<InjectionTests, int>().IsCompleted).ShouldBe(
            (false, false)
        );
    }

    [Fact]
    public void A_locator_is_set_once_and_one_who_gives_up_does_not_take_the_others_along()
    {
        var locator = new Locator<string>(NullLogger.Instance);
        using var givenUp = new CancellationTokenSource();
        var (patient, impatient) = (locator.ToTask(), locator.ToTask(givenUp.Token));

        // Has to come before SetInstance, as afterwards there would be nothing left to give up.
        // Only the task with this token is cancelled.
        givenUp.Cancel();
        locator.SetInstance("Heist");

        (_app.Await(patient), impatient.IsCanceled).ShouldBe(("Heist", true));
        Should
            .Throw<InvalidOperationException>(() => locator.SetInstance("Other"))
            .Message.ShouldBe("Only one instance of System.String may be used in a Locator");
    }

    [Fact]
    public void A_scope_works_on_its_own_copies_of_assets_and_templates_and_destroys_them()
    {
        var (shipped, template, parent) = (new Constants(), new SceneObject("Hud").Add<Hud>(), _app.Create());
        // An offset on the template, so that the zero position of the resolved copy shows that it
        // does not inherit it.
        template.Transform.LocalPosition = Vector3.One;
        template.SceneObject.FinishEditing();
        var scope = ActionConfigurableScope.Build(builder =>
        {
            builder.RegisterDataAsset(shipped);
            builder.RegisterSmartInjectedTemplate(template, parent.Transform);
        });

        // The resolved hud holds a copy of the constants with the scope injected, while the
        // shipped asset keeps a null scope.
        var hud = scope.Resolve<Hud>();

        (hud._constants._scope, shipped._scope, hud.Transform.LocalPosition).ShouldBe((scope, null, Vector3.Zero));
        Should
            .Throw<NullReferenceException>(() => scope.SmartInject(parent))
            .Message.ShouldBe("Expected an InjectionRoot component to exist on Object");
        hud.CleanName().ShouldBe("Hud");
        // Destroys the copies that belong to the scope. The shipped asset stays alive and can
        // serve another scope.
        scope.Dispose();
        (hud.CleanName(), hud._constants.IsAlive(), shipped.IsAlive()).ShouldBe(("null", false, true));
    }

    [Fact]
    public void Values_are_found_with_their_paths_past_numbers_gaps_and_circles()
    {
        var model = new Model
        {
            Name = "outer",
            Inner = new Model { Name = "inner" },
        };
        // Closes a circle: the search would never end if it entered an object twice.
        model.Inner.Inner = model;
        List<(string, string)> found = [];

        model.FindValuesRecursively(found, []);

        // Only the strings are found, each with the path of field names from the outer object. The
        // number and the empty field are passed over.
        found.ShouldBe([("Name", "outer"), ("Inner.Name", "inner")]);
        typeof(Dictionary<string, List<int>>).NiceName().ShouldBe("Dictionary<String, List<Int32>>");
    }

    private sealed class Model
    {
        public string? Name;
        public float Volume;
        public object? Nothing;
        public Model? Inner;
    }

    /// <summary>
    /// Asks for the scope itself, which shows which copy was injected and by whom.
    /// </summary>
    private sealed class Constants : DataAsset
    {
        [Inject]
        internal Scope? _scope;
    }

    private sealed class Hud : Component
    {
        [Inject]
        internal Constants _constants = null!;
    }
}
