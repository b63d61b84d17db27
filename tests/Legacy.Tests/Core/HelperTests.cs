/*
 * Checks the small shared helpers: object paths and layers, angles, layer masks, singletons,
 * change-reporting values, timers and linked objects. The tests build scene objects in a fresh
 * TestApplication and move its clock with Step or Pass, because lazy singletons, timers and links
 * depend on frames or time.
 */
namespace Legacy.Tests.Core;

public sealed class HelperTests : IDisposable
{
    private readonly TestApplication _test = new();

    public void Dispose() => _test.Dispose();

    [Fact]
    public void Objects_are_named_by_their_way_from_the_root()
    {
        var hinge = _test.Create("Root").AddChild("Door").AddChild("Hinge");

        hinge.Transform.GetPath().ShouldBe("/Root/Door/Hinge");
        hinge.Root.Transform.GetPath().ShouldBe("/Root");
    }

    [Fact]
    public void A_layer_reaches_inactive_descendants_only_if_asked_to()
    {
        var root = _test.Create("Root");
        var hidden = root.AddChild("Door").AddChild("Hinge");
        // Inactive on purpose: a search that skips inactive objects would miss it.
        hidden.IsActive = false;

        root.SetLayer(PhysX.Layers.SectorSystem, inRecursively: false);
        (root.Layer, hidden.Layer).ShouldBe((31, 0));

        root.SetLayer(PhysX.Layers.SectorSystem, inRecursively: true);
        hidden.Layer.ShouldBe(31);
    }

    /// <summary>
    /// Results run from 0 up to a full turn, so west is 3π/2 (4.712389) and not -π/2. Height counts
    /// too: (0, -1, 1) lies 45 degrees off north. A zero vector gives 0 instead of NaN.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, 1.5707964f)]
    [InlineData(-1, 0, 0, 4.712389f)]
    [InlineData(0, 0, -1, 3.1415927f)]
    [InlineData(0, 0, 1, 0)]
    [InlineData(0, 0, 0, 0)]
    [InlineData(0, -1, 1, 0.7853982f)]
    public void Angles_grow_clockwise_from_north(float x, float y, float z, float angle) =>
        Utilities.Math.GetAngle(new(x, y, z), Vector3.UnitZ).ShouldBe(angle, 1e-6);

    /// <summary>
    /// Sorted as signed integers, so the mask of layer 31 comes first as -2147483648. GetValues
    /// repeats a value that two members share, so adding, removing or changing a mask breaks this
    /// list.
    /// </summary>
    [Fact]
    public void Masks_hold_the_layers_that_scenes_were_authored_with() =>
        Enum.GetValues<PhysX.LayerMask>()
            .Select(mask => (int)mask)
            .Order()
            .ShouldBe([
                -2147483648,
                4,
                16,
                256,
                512,
                3072,
                3584,
                3840,
                4096,
                8192,
                16384,
                65536,
                122880,
                393216,
                25165824,
                67108864,
                134217729,
                159383553,
                226890513,
                260444161,
                260444177,
                536870912,
            ]);

    [Fact]
    public void The_last_singleton_to_wake_counts_until_any_is_destroyed()
    {
        var first = _test.Create("First").Add<Manager>();
        var second = _test.Create("Second").Add<Manager>();
        Manager.Instance.ShouldBe(second);
        using (var other = new TestApplication())
        {
            Manager.Instance.ShouldBeNull("applications share nothing");
        }

        // Instance points to the second manager, yet destroying the first one clears it as well.
        first.SceneObject.DestroyImmediate();
        Manager.Instance.ShouldBeNull();
    }

    [Fact]
    public void A_lazy_singleton_comes_back_only_in_a_later_frame()
    {
        // Reading Instance creates the holder object, named after the full type.
        var made = LazyManager.Instance.ShouldNotBeNull();
        made.Name.ShouldBe($"SingletonHolder_{typeof(LazyManager)}");

        _test.Step();
        made.SceneObject.DestroyImmediate();
        // In the frame of the destruction Instance stays null and makes no replacement; after the
        // next step it makes a new one.
        LazyManager.Instance.ShouldBeNull();

        _test.Step();
        LazyManager.Instance.ShouldNotBeNull().ShouldNotBe(made);
    }

    [Fact]
    public void A_value_tells_only_of_real_changes_and_in_order()
    {
        List<string> heard = [];
        var value = new SmartValueStruct<float>(float.NaN);
        value.OnValueChanged += now => heard.Add($"first {now}");
        value.OnValueChanged += now => heard.Add($"second {now}");

        // NaN counts as equal to NaN here, unlike with the == operator, and -0 as equal to 0, so
        // of the three assignments only the middle one is heard.
        value.Value = float.NaN;
        value.Value = 0;
        value.Value = -0f;

        heard.ShouldBe(["first 0", "second 0"]);
    }

    [Fact]
    public void A_timer_compares_like_its_end()
    {
        _test.Pass(10);
        // Made at time 10 with a length of 2, the timer ends at 12, and comparisons use that end:
        // 11 < 12 holds, 12 > 13 does not. Comparing with NaN is false.
        var timer = new TimedObjectNotCompensate(2);
        _test.Pass(1);

        timer.Value.ShouldBe(12, 1e-3);
        timer.Normalized.ShouldBe(0.5f, 1e-3);
        (11 < timer, timer > 13, timer <= 12.01f, float.NaN < timer).ShouldBe((true, false, true, false));
        // At time 13 the plain ratio would be 1.5; Normalized01 stops at 1.
        _test.Pass(2);
        (timer.Normalized01, new TimedObjectInfinite().Normalized01).ShouldBe((1, 0));
    }

    [Fact]
    public void A_linked_object_keeps_its_place_beside_the_other()
    {
        var (leader, follower) = (_test.Create("Leader"), _test.Create("Follower"));
        // Set before linking, because the offset to the leader is taken from where the two stand
        // then.
        follower.Transform.Position = new(0, 0, 2);
        var linker = follower.Add<Legacy.Effects.PseudoObjectLinker>();
        linker.LinkToObject(leader.Transform);

        // A quarter turn about Y carries the offset (0, 0, 2) to (2, 0, 0), which added to the
        // leader's (5, 0, 0) gives (7, 0, 0).
        leader.Transform.Pose = new(new(5, 0, 0), Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI / 2));
        _test.Step();
        Vector3.Distance(follower.Transform.Position, new(7, 0, 0)).ShouldBeLessThan(1e-5f);

        linker.Enabled = false;
        linker.LinkedTransform.ShouldBeNull();
    }

    private sealed class Manager : ComponentSingleton<Manager>;

    private sealed class LazyManager : ComponentLazySingleton<LazyManager>;
}
