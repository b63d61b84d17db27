/*
 * Checks the pools that hand out instances of a template and take them back. Each test gets its
 * own application, template and scope, and reaches the pools through the ObjectPoolRoot of that
 * scope, so disposing the scope ends them. Instances go back through a releaser, directly or after
 * a delay in game time, and the tests follow what becomes of those that were destroyed or moved
 * under another parent meanwhile.
 */
using System.Text;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace Game.Tests.Core;

public sealed class PoolTests : IDisposable
{
    private readonly TestApplication _app = new();
    private readonly Spark _template = new SceneObject("Spark").Add<Spark>();
    private readonly Scope _scope;
    private readonly ObjectPoolRoot _pools;

    public PoolTests()
    {
        _template.SceneObject.FinishEditing();
        _scope = Scope.Build("match", builder => builder.Register<ObjectPoolRoot>(Lifetime.PerScope));
        _pools = _scope.Resolve<ObjectPoolRoot>();
    }

    public void Dispose() => _app.Dispose();

    [Fact]
    public void The_last_one_released_comes_back_first_injected_once_and_for_free()
    {
        var pool = _pools.GetAutoReleasingPool(_template, inject: true);
        var (first, second) = (pool.Acquire().Instance, pool.Acquire().Instance);
        var holder = _app.Create();
        // The instance now hangs under an object of the scene. Its release has to bring it back
        // under the pool's parent before the scenes are unloaded, or it would be destroyed with
        // the holder.
        holder.AddChild(second.SceneObject);

        first.Releaser.Release();
        second.Releaser.Release();
        _app.Application.Scenes.UnloadAll();

        (second.IsActiveAndEnabled, second.SceneObject.Parent!.Name).ShouldBe(
            (false, $"[InstantiatingPool] {typeof(Spark).FullName}")
        );
        pool.Acquire().Instance.ShouldBeSameAs(second);
        (second.IsActiveAndEnabled, second.Injections).ShouldBe((true, 1));
        // The flag is part of what selects a pool: the injecting one still has the released first,
        // whose count is 1, and it must not turn up here.
        _pools.GetPool(_template, inject: false).Acquire().Instance.Injections.ShouldBe(0);
        // Looking up the pool is measured too, so the lookup, the acquisition and the release must
        // together allocate nothing.
        Allocations.Of(() => _pools.GetPool(_template, inject: true).Acquire().Release()).ShouldBe(0);
    }

    [Theory]
    [InlineData(1, 49)]
    [InlineData(4, 12)]
    [InlineData(20, 2)]
    [InlineData(100, 1)]
    public void A_pool_parent_holds_about_fifty_objects(int size, int instances)
    {
        // The template's own object counts towards the size, hence one piece fewer; for size 1 the
        // range is empty.
        Enumerable.Range(1, size - 1).ToList().ForEach(_ => _template.SceneObject.AddChild("Piece"));
        var pool = _pools.GetPool(_template, inject: false);

        var parents = Enumerable.Range(0, instances + 1).Select(_ => pool.Acquire().Instance.SceneObject.Parent);

        // The numbers fit a limit of fifty objects with the parent counted: 1+49, 1+4*12=49 and
        // 1+20*2=41. A template of 100 exceeds it alone and still gets a parent to itself. One
        // instance more than fits has to open a second parent.
        parents.CountBy(parent => parent!).Select(group => group.Value).ShouldBe([instances, 1]);
    }

    [Fact]
    public void Delayed_releases_wait_for_game_time_and_run_backwards()
    {
        var pool = _pools.GetPool(_template, inject: false);
        var (first, second) = (pool.Acquire(), pool.Acquire());
        pool.ScheduleRelease(first, 0);
        pool.ScheduleRelease(second, 0);

        // A delay of 0 still needs game time to move, so with the clock halted three frames
        // release nothing.
        _app.Application.Clock.TimeScale = 0;
        _app.Step(3);
        first.Instance.IsActiveAndEnabled.ShouldBeTrue();

        _app.Application.Clock.TimeScale = 1;
        _app.Step();
        // The last one released is handed out first. Getting first back therefore shows that
        // second, though scheduled later, was released before it.
        pool.Acquire().Instance.ShouldBeSameAs(first.Instance);
    }

    [Fact]
    public void Destroyed_instances_are_never_handed_out_and_none_outlives_its_pool()
    {
        var pool = _pools.GetAutoReleasingPool(_template, inject: false);
        var (held, free) = (pool.Acquire().Instance, pool.Acquire().Instance);
        free.Releaser.Release();
        // With this set, OnDestroy releases the instance while it is being destroyed, so the pool
        // is offered something that is already going. The other one is destroyed while it lies in
        // the pool.
        held.ReleasesWhenDestroyed = true;
        held.SceneObject.DestroyImmediate();
        free.SceneObject.DestroyImmediate();

        // Neither destroyed instance can serve, so both of these are newly made. Just one error is
        // logged for the two that were lost.
        var (stayed, moved) = (pool.Acquire(), pool.Acquire());

        _app.TakeErrors().ShouldHaveSingleItem().ShouldEndWith("contained a null or destroyed instance.");
        var text = new StringBuilder();
        pool.WriteDebugInfo(text);
        text.ToString().Trim().ShouldBe("Spark : 0/(4-1)");
        // Under another parent this instance escapes the destruction of the pool's own objects.
        // Releasing it later finds no pool to return to and destroys it.
        _app.Create().AddChild(moved.Instance.SceneObject);
        _scope.Dispose();
        (stayed.Instance.IsAlive(), moved.Instance.IsAlive()).ShouldBe((false, true));
        moved.Release();
        moved.Instance.IsAlive().ShouldBeFalse();
    }

    [Fact]
    public void What_was_moved_elsewhere_goes_at_its_time_though_its_pool_is_gone()
    {
        var pool = _pools.GetPool(_template, inject: false);
        var moved = pool.Acquire();
        _app.Create().AddChild(moved.Instance.SceneObject);
        pool.ScheduleRelease(moved, 1);
        // The scheduled release outlives the scope: the instance is there after one frame and gone
        // once its second has passed.
        _scope.Dispose();

        _app.Step();
        moved.Instance.IsAlive().ShouldBeTrue();
        _app.Pass(1.1f);
        moved.Instance.IsAlive().ShouldBeFalse();
    }

    [Fact]
    public void A_borrowed_collection_comes_back_empty()
    {
        // Declared outside the block so that the list can be recognised after the scope has given
        // it back.
        List<int> borrowed;
        using (var scope = new AutoPoolScope<List<int>>(_pools.GetCollectionPool<List<int>, int>()))
        {
            (borrowed = scope.Instance).Add(1);
        }

        _pools.GetCollectionPool<List<int>, int>().Acquire().ShouldBeSameAs(borrowed);
        borrowed.ShouldBeEmpty();
    }

    private sealed class Spark : Component, IAutoReleaser<Spark>
    {
        public TemplateInstancePool<Spark>.Releaser Releaser { get; set; }
        public int Injections { get; private set; }
        public bool ReleasesWhenDestroyed { get; set; }

        /// <summary>
        /// When the flag is off, a default Releaser is released instead, which has to do nothing.
        /// </summary>
        protected override void OnDestroy() => (ReleasesWhenDestroyed ? Releaser : default).Release();

        [Inject]
        private void Inject() => Injections++;
    }
}
