namespace Engine.Scenes;

public abstract partial class Component
{
    private ComponentType? _type;
    private bool _isAwaitingStart;
    private bool _areUpdatesPaused;

    internal enum Callback
    {
        Awake,
        Enable,
        Start,
        Disable,
        Destroy,
        ParentChanged,
        ChildrenChanged,
    }

    public bool IsAwake { get; private set; }
    public bool HasStarted { get; private set; }

    /// <summary>Its places in the world's lists of updates and late updates.</summary>
    internal UpdateSlots _updateSlots;

    /// <summary>Null until it wakes.</summary>
    internal ComponentType Type => _type!;

    /// <summary>Brings the component in line with its own switch and with its object's.</summary>
    internal void Refresh()
    {
        if (!IsAwake && SceneObject.IsActiveInHierarchy && !IsBeingDestroyed)
        {
            IsAwake = true;
            _type = ComponentType.Of(GetType());
            Woken();
            Call(Callback.Awake);
        }

        var shouldRun = _enabled && SceneObject.IsActiveInHierarchy && !IsBeingDestroyed;
        if (shouldRun == IsActiveAndEnabled)
        {
            return;
        }

        IsActiveAndEnabled = shouldRun;
        var world = SceneObject.Scene!.World;
        if (!shouldRun)
        {
            if (!_areUpdatesPaused)
            {
                world.StopUpdating(this);
            }

            _areUpdatesPaused = false;
            Call(Callback.Disable);
            return;
        }

        if (HasStarted || !Type.HasStart)
        {
            HasStarted = true;
            world.BeginUpdating(this);
        }
        else if (!_isAwaitingStart)
        {
            _isAwaitingStart = true;
            world.QueueStart(this);
        }

        Call(Callback.Enable);
    }

    internal void StartIfEnabled()
    {
        _isAwaitingStart = false;
        if (IsActiveAndEnabled)
        {
            HasStarted = true;
            SceneObject.Scene!.World.BeginUpdating(this);
            Call(Callback.Start);
        }
    }

    /// <summary>
    /// Spares it its updates and late updates for as long as it has nothing to do: until <see cref="ResumeUpdates"/>, or
    /// until it is enabled again. Either puts it behind its equals in the order of a frame.
    /// </summary>
    protected void PauseUpdates()
    {
        if (!_areUpdatesPaused && HasStarted && IsActiveAndEnabled)
        {
            _areUpdatesPaused = true;
            SceneObject.Scene!.World.StopUpdating(this);
        }
    }

    protected void ResumeUpdates()
    {
        if (_areUpdatesPaused)
        {
            _areUpdatesPaused = false;
            SceneObject.Scene!.World.BeginUpdating(this);
        }
    }

    internal void RunUpdate() => Update();

    internal void RunLateUpdate() => LateUpdate();

    internal void Call(Callback callback)
    {
        try
        {
            switch (callback)
            {
                case Callback.Awake:
                    Awake();
                    break;
                case Callback.Enable:
                    OnEnable();
                    break;
                case Callback.Start:
                    Start();
                    break;
                case Callback.Disable:
                    OnDisable();
                    break;
                case Callback.Destroy:
                    OnDestroy();
                    break;
                case Callback.ParentChanged:
                    OnParentChanged();
                    break;
                case Callback.ChildrenChanged:
                    OnChildrenChanged();
                    break;
            }
        }
        catch (Exception exception)
        {
            Application.Log.Exception(exception, this);
        }
    }

    /// <summary>For the engine's own base classes, which cannot count on an override of Awake to call theirs.</summary>
    private protected virtual void Woken() { }

    private protected override void TearDown()
    {
        Refresh();
        if (IsAwake)
        {
            Call(Callback.Destroy);
        }

        StopRoutines();
        SceneObject.Detach(this);
    }
}
