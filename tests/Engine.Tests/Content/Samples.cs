/*
 * Supplies the components, assets and plain objects that content tests copy and store. Drill.Build
 * makes a tree full of references into itself, and ShouldBeAsBuilt checks a copy or loaded version
 * of it. It is not meant for the built tree itself: it expects _notStored to be 0 and the load
 * hook to have run. The two methods must be changed together, as the values of one are repeated in
 * the other.
 */
using Engine.Content;
using Engine.Scenes;

namespace Engine.Tests.Content;

internal interface IPowered;

internal sealed class Battery : Component, IPowered
{
    [Serialized]
    internal float _charge = 1;
}

internal sealed class Tuning : DataAsset
{
    [Serialized]
    internal float[] _values = [];

    [Serialized]
    internal EngineObject? _next;
}

internal sealed class WideTransform : Transform
{
    [Serialized]
    internal float _width;
}

internal abstract class Step
{
    [Serialized]
    internal Step? _then;
}

internal sealed class Pause : Step, ISerializationHooks
{
    [Serialized]
    internal int _frames;

    /// <summary>
    /// Set only by the load hook, so a 7 here shows that the hook ran and that _frames had already
    /// been filled in.
    /// </summary>
    public int FramesAtLoad { get; private set; }

    public void OnAfterLoad() => FramesAtLoad = _frames;
}

/// <summary>Has a field of every kind that can be stored.</summary>
internal sealed class Drill : Component
{
    /// <summary>
    /// Build does not assign this; it is found among the children, where the battery of the pack is
    /// expected.
    /// </summary>
    [AutoGet(AutoGetStrategy.Children)]
    internal IPowered? _power;

    /// <summary>
    /// Of the two children whose names begin with "Spare", only "Spare one" is expected: a disabled
    /// component still counts, one on an inactive object does not.
    /// </summary>
    [AutoGet(AutoGetStrategy.Children, "Spare")]
    internal Battery[] _spares = [];

    [Serialized]
    internal Tuning? _tuning;

    [Serialized]
    internal List<(string Name, SceneObject Place, DayOfWeek? Day)> _stops = [];

    [Serialized]
    internal Dictionary<string, Vector3[]> _paths = [];

    [Serialized]
    internal Step? _program;

    [Serialized]
    internal (int Count, string Text)? _label;

    [Serialized]
    internal object? _anything;

    /// <summary>
    /// Carries no attribute, so the 1 that Build sets does not reach a copy, which has 0.
    /// </summary>
    internal int _notStored;

    public Vector3? PositionAtWake { get; private set; }

    public static Drill Build(Tuning tuning)
    {
        // The layer is set on the root alone, but the check expects 9 on the pack as well, so
        // children take it over when they are added.
        var root = new SceneObject("Drill") { Layer = 9 };
        root.AddChild("Pack", new WideTransform { _width = 3 }).Add(new Battery { _charge = 0.5f });
        root.AddChild("Spare one").Add(new Battery { Enabled = false });
        var hidden = root.AddChild("Spare hidden");
        hidden.Add<Battery>();
        hidden.IsActive = false;
        var loop = new Pause { _frames = 7 };
        // A step that follows itself makes a cycle; copying has to recognise objects it has
        // already met, or it would not end.
        loop._then = loop;
        var drill = root.Add(
            new Drill
            {
                _tuning = tuning,
                _stops = [("home", hidden, DayOfWeek.Friday)],
                _paths = { ["in"] = [Vector3.UnitX] },
                _program = loop,
                _label = (2, "two"),
                _anything = 1.5,
                _notStored = 1,
            }
        );
        root.FinishEditing();
        return drill;
    }

    /// <summary>Fails unless this is what <see cref="Build"/> makes, with every inner reference in its own tree.</summary>
    public void ShouldBeAsBuilt()
    {
        var (pack, spare, hidden) = (SceneObject.Children[0], SceneObject.Children[1], SceneObject.Children[2]);
        _power.ShouldBeSameAs(pack.Get<Battery>());
        (pack.Require<Battery>()._charge, ((WideTransform)pack.Transform)._width, pack.Layer).ShouldBe((0.5f, 3f, 9));
        _spares.ShouldBe([spare.Require<Battery>()]);
        (_spares[0].Enabled, hidden.IsActive).ShouldBe((false, false));
        // Compares with this tree's own child, so a reference still pointing at the template's
        // child fails.
        _stops.ShouldBe([("home", hidden, DayOfWeek.Friday)]);
        _paths["in"].ShouldBe([Vector3.UnitX]);
        _program.ShouldBeOfType<Pause>().FramesAtLoad.ShouldBe(7);
        _program._then.ShouldBeSameAs(_program);
        (_label, _anything, _notStored).ShouldBe(((2, "two"), 1.5, 0));
    }

    /// <summary>
    /// Keeps the position as it was at waking, so a test can tell whether the object was placed
    /// before or after; it stays null on a drill that never woke.
    /// </summary>
    protected override void Awake() => PositionAtWake = Transform.Position;
}
