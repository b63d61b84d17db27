/*
 * Checks that pooled objects are made, handed out, taken back and used again. Pool is tested alone
 * for its order, then SceneObjectPool with copies of a shared template below a container, then
 * DecalSystemManager and PooledAudioSource. The scene pools need at least one step after
 * construction before Acquire can be relied on. An object returns either through Release or by
 * itself when its time or its sound is over.
 */
using Engine.Audio;
using Engine.Scenes;
using Legacy.Effects;
using Legacy.Effects.Pools;

namespace Legacy.Tests.Effects;

public sealed class PoolTests : IDisposable
{
    private readonly TestApplication _test = new();
    private readonly SceneObject _template = new("Mark");
    private readonly SceneObject _container;

    /// <summary>
    /// xUnit builds a new instance for each test, so components added to the template in one test
    /// do not reach another.
    /// </summary>
    public PoolTests()
    {
        _template.Add<PooledSceneObject>();
        _container = _test.Create();
    }

    public void Dispose() => _test.Dispose();

    /// <summary>
    /// The fourth letter is A in every mode, since A is the only object given back. The modes
    /// differ in the first three: LIFO starts with C, which was released last.
    /// </summary>
    [Theory]
    [InlineData(Pool<PooledSceneObject>.AccessMode.FIFO, "ABCA")]
    [InlineData(Pool<PooledSceneObject>.AccessMode.LIFO, "CBAA")]
    [InlineData(Pool<PooledSceneObject>.AccessMode.Circular, "ABCA")]
    public void What_comes_back_is_used_again(Pool<PooledSceneObject>.AccessMode mode, string expected)
    {
        // The factory returns null, so the pool can hand out only what was released into it.
        var pool = new Pool<PooledSceneObject>(3, () => null, Pool<PooledSceneObject>.LoadingMode.Lazy, mode, null);
        foreach (var name in (string[])["A", "B", "C"])
        {
            pool.Release(_test.Create(name).Add<PooledSceneObject>());
        }

        var taken = Enumerable.Range(0, 3).Select(_ => pool.Acquire()!).ToList();
        pool.Release(taken.Find(item => item.Name == "A"));
        string.Concat(taken.Append(pool.Acquire()!).Select(item => item.Name)).ShouldBe(expected);
        // An empty pool answers with null.
        pool.Acquire().ShouldBeNull();
    }

    [Fact]
    public void With_an_owner_the_first_objects_come_one_by_one_and_are_off()
    {
        var made = 0;
        var owner = _container.Add<AudioSource>();
        // With an owner the pool makes its objects over several steps, so none exists when the
        // constructor returns and all three do after ten steps.
        _ = new SceneObjectPool<PooledSceneObject>(3, [_template], _container.Transform, owner, _ => made++);
        made.ShouldBe(0);
        _test.Step(2);
        made.ShouldBeInRange(1, 2);
        _test.Step(8);
        made.ShouldBe(3);
        // Finished objects wait switched off until they are acquired.
        _container.GetAllInChildren<PooledSceneObject>(includeInactive: false).ShouldBeEmpty();
    }

    [Fact]
    public void An_object_goes_back_after_its_time()
    {
        var pool = new SceneObjectPool<PooledSceneObject>(1, [_template], _container.Transform);
        _test.Step();
        var (mark, ended) = (pool.Acquire()!, 0);
        mark.OnDeactivated += _ => ended++;
        mark.Activate();
        _test.Pass(2);
        // A second Activate does not restart the time. Counted from the first one, the object is
        // still on after 2 seconds and off after 3.1, and OnDeactivated is raised once.
        mark.Activate();
        mark.SceneObject.IsActive.ShouldBeTrue();
        _test.Pass(1.1f);
        (mark.SceneObject.IsActive, ended, pool.Acquire()).ShouldBe((false, 1, mark));

        // The object is out when its pool is destroyed. Giving it back afterwards destroys it
        // instead of storing it, which is seen after the next steps.
        mark.Activate();
        pool.DestroyPool();
        pool.Acquire().ShouldBeNull();
        pool.Release(mark);
        _test.Step(2);
        mark.IsAlive().ShouldBeFalse();
    }

    [Fact]
    public void Flames_are_used_again()
    {
        // The copies now carry two pooled components, and this pool works with the
        // PooledMeshParticle one.
        _template.Add<PooledMeshParticle>();
        var pool = new SceneObjectPool<PooledMeshParticle>(1, [_template], _container.Transform);
        _test.Step();
        var flames = pool.Acquire()!;
        flames.Activate();
        pool.Release(flames);
        pool.Acquire().ShouldBe(flames);
    }

    [Fact]
    public void Two_marks_never_share_a_place()
    {
        // The steps give the manager time to get its decals ready before the first one is asked
        // for.
        _test.Create().Add(new DecalSystemManager { m_Decals = [new() { m_DecalTemplates = [_template] }] });
        _test.Step(12);
        int Marks() => _test.Application.Scenes.FindAll<PooledSceneObject>().Count;

        void Leave(float x) =>
            DecalSystemManager.CreateDecal(SoundParticleTable.Material.Default, new(x, 0, 0), Quaternion.Identity, 2);

        // The second mark is only 0.05 from the first and is dropped, while the one 0.2 away is
        // accepted.
        Leave(0);
        Leave(0.05f);
        Marks().ShouldBe(1);
        Leave(0.2f);
        Marks().ShouldBe(2);
        // The last argument of 2 leads to a local scale of 0.2, not 2.
        _test.Application.Scenes.FindFirst<PooledSceneObject>()!.Transform.LocalScale.X.ShouldBe(0.2f, 1e-5);
    }

    [Fact]
    public void A_sound_goes_back_when_it_is_over()
    {
        var sound = _test.Create();
        var source = sound.Add(new AudioSource { Clip = AudioClip.Mono("Beep", new float[48_000]) });
        var pooled = sound.Add(new PooledAudioSource { m_AudioSource = source });
        _test.Step(2);
        pooled.Activate();
        // The pooled object is still out after one second and back after 1.2, so the length of the
        // clip decides and not a fixed time.
        _test.Pass(1);
        pooled.IsActivated.ShouldBeTrue();
        _test.Pass(0.2f);
        pooled.IsActivated.ShouldBeFalse();
    }
}
