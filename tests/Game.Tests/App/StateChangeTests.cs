using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace Game.Tests.App;

public sealed class StateChangeTests : IDisposable
{
    // The client's own loop waits at the terms, but a state's version check has to sign in.
    private readonly TestGame _game = new(
        new()
        {
            AsksFirstQuestions = true,
            Prepare = application => application.Preferences.SetText("AuthenticationMethod", "DeviceId"),
        }
    );
    private readonly List<string> _story = [];

    public StateChangeTests() => _game.Await(_game.Global.Resolve<AuthFacade>().EnsureAuthenticated(passive: false));

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_old_state_has_ended_in_order_before_the_next_one_loads()
    {
        var first = Change(null, "A");
        var scene = _game.Application.Scenes.Active;

        var second = Change(first, "B");

        _story.ShouldBe(["A load", "A service", "A dispose", "A scope", "B load"]);
        _game.Application.Scenes.Loaded.ShouldNotContain(scene);
        _game.AwaitState<Launcher>().ShouldBe(second.Container);
        _game.Application.Content.ReferenceCount("DedicatedServer").ShouldBe(1);
    }

    [Theory]
    [InlineData("A service", "A dispose", "A scope")]
    [InlineData("A dispose", "A dispose", "A scope")]
    [InlineData("B load", "B dispose", "B scope")]
    public void Whichever_step_fails_the_state_is_ended_and_the_first_failure_is_passed_on(
        string failing,
        params string[] ending
    )
    {
        var scenes = _game.Application.Scenes.Loaded.ToList();
        var first = Change(null, "A", failing);

        Should.Throw<IOException>(() => Change(first, "B", failing, "B dispose")).Message.ShouldBe(failing);

        _story.Where(line => !line.EndsWith("service")).TakeLast(2).ShouldBe(ending);
        first.IsAlive().ShouldBeFalse();
        _game.Application.Scenes.Loaded.ShouldBe(scenes);
        _game.Application.Content.ReferenceCount("DedicatedServer").ShouldBe(0);
        _game.Global.Resolve<LazyResolver>().TryResolve<Launcher, Scope>(out _).ShouldBeFalse();
        _game.Frames.TakeErrors().Count.ShouldBe(failing == "B load" ? 2 : 0);
    }

    private LifetimeScope Change(LifetimeScope? previous, string name, params string[] failing) =>
        _game
            .Await(
                _game
                    .Global.Resolve<GlobalStateMachine>()
                    .ContinueWithScopeState<Launcher, int, Launcher, int>(
                        previous,
                        _game.Global.Resolve<GlobalAssetReferences>().DedicatedServerScope,
                        builder => builder.Register(_ => new Launcher(name, _story, failing)).AsSelfAndInterfaces()
                    )
            )
            .Scope;

    private sealed class Launcher(string name, List<string> story, string[] failing)
        : IGlobalStateLauncher<int>,
            IAsyncDisposable,
            IDisposable
    {
        public Task LoadAsync(TaskProgress taskProgress) => Tell("load");

        public Task<int> AwaitCompletionAsync() => Task.FromResult(0);

        public Task DisposeAsync(TaskProgress taskProgress) => Tell("dispose");

        public ValueTask DisposeAsync() => new(Tell("service"));

        public void Dispose() => story.Add($"{name} scope");

        private async Task Tell(string step)
        {
            await Task.Yield();
            story.Add($"{name} {step}");
            if (failing.Contains(story[^1]))
            {
                throw new IOException(story[^1]);
            }
        }
    }
}
