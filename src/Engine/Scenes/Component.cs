using Engine.Async;
using Engine.Content;
using Engine.Time;

namespace Engine.Scenes;

/// <summary>
/// A piece of behaviour or data on a scene object. Its life: <see cref="Awake"/>, <see cref="OnEnable"/>, injection,
/// <see cref="Start"/>, updates, <see cref="OnDisable"/>, <see cref="OnDestroy"/>. What a callback throws is logged.
/// </summary>
public abstract partial class Component : EngineObject
{
    [Serialized]
    internal bool _enabled = true;

    private bool _hasRoutines;

    public SceneObject SceneObject { get; internal set; } = null!;

    public Transform Transform => SceneObject.Transform;

    public override string Name
    {
        get => SceneObject.Name;
        set => SceneObject.Name = value;
    }

    public bool Enabled
    {
        get => _enabled;
        set
        {
            _enabled = value;
            if (SceneObject is not null)
            {
                Refresh();
            }
        }
    }

    /// <summary>True between <see cref="OnEnable"/> and <see cref="OnDisable"/>.</summary>
    public bool IsActiveAndEnabled { get; private set; }

    /// <summary>The application in whose scene this lives.</summary>
    public Application Application => SceneObject.Scene?.World.Application ?? Application.Current;

    protected Clock Clock => Application.Clock;

    /// <summary>Runs <paramref name="steps"/> up to their first wait now, and on from there in later frames.</summary>
    public Routine StartRoutine(IEnumerable<Wait> steps)
    {
        _hasRoutines = true;
        return Application.Routines.Start(this, steps.GetEnumerator());
    }

    public void StopRoutines()
    {
        if (_hasRoutines)
        {
            _hasRoutines = false;
            Application.Routines.StopAll(this);
        }
    }

    public override string ToString() => $"{SceneObject?.Path} ({GetType().Name})";

    /// <summary>Once, when its object is first active in a scene, enabled or not. Nothing is injected yet.</summary>
    protected virtual void Awake() { }

    protected virtual void OnEnable() { }

    /// <summary>Once, before the first tick or update that finds it enabled.</summary>
    protected virtual void Start() { }

    protected virtual void Update() { }

    /// <summary>Each frame, after all updates and network rendering.</summary>
    protected virtual void LateUpdate() { }

    protected virtual void OnDisable() { }

    /// <summary>Once, if it has been awake.</summary>
    protected virtual void OnDestroy() { }

    /// <summary>Its object, or one above it, has been given another parent.</summary>
    protected virtual void OnParentChanged() { }

    /// <summary>Its object has gained or lost a child, or their order has changed.</summary>
    protected virtual void OnChildrenChanged() { }
}
