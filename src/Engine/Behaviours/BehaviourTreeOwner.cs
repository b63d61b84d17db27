using System.Text;
using Engine.Content;
using Engine.Scenes;

namespace Engine.Behaviours;

/// <summary>
/// Runs a behaviour tree for the character on its object. It has no update of its own: the character's agent calls
/// <see cref="Tick"/> as often as it has to think. A tree that has finished begins again with the next tick.
/// </summary>
public sealed class BehaviourTreeOwner : Component
{
    [Serialized]
    internal BehaviourTree? _tree;

    private readonly Queue<Action> _deferred = [];
    private Node? _root;
    private bool _isTicking;

    /// <summary>Raised when the tree is stopped, with the outcome that was given.</summary>
    public event Action<bool>? Stopped;

    public BehaviourTree? Tree => _tree;
    public Blackboard Blackboard { get; } = new();
    public bool IsRunning { get; private set; }
    public bool IsPaused { get; private set; }

    /// <summary>Seconds that the tick under way stands for.</summary>
    public float DeltaTime { get; private set; }

    /// <summary>The sum of all ticks, which stands still while the tree does.</summary>
    public double Time { get; private set; }

    public void StartTree() =>
        BetweenTicks(() =>
        {
            _root ??= _tree?.CreateInstance(this);
            IsRunning = _root is not null;
        });

    /// <summary>Interrupts whatever runs. Asked for by a task, it happens when the tick is over, as all changes do.</summary>
    public void StopTree(bool success = true) =>
        BetweenTicks(() =>
        {
            if (IsRunning)
            {
                (IsRunning, IsPaused) = (false, false);
                _root!.Reset();
                Stopped?.Invoke(success);
            }
        });

    public void Pause() => BetweenTicks(() => SetPaused(true));

    public void Resume() => BetweenTicks(() => SetPaused(false));

    /// <summary>Takes another tree, which runs if the old one did. The blackboard stays.</summary>
    public void Switch(BehaviourTree tree, Action? onDone = null) =>
        BetweenTicks(() =>
        {
            var wasRunning = IsRunning;
            StopTree();
            (_tree, _root) = (tree, null);
            if (wasRunning)
            {
                StartTree();
            }

            onDone?.Invoke();
        });

    /// <summary>Runs the tree as far as it gets without waiting.</summary>
    public void Tick(float seconds)
    {
        if (!IsRunning || IsPaused || !IsActiveAndEnabled || _isTicking)
        {
            return;
        }

        DeltaTime = seconds;
        Time += seconds;
        _isTicking = true;
        try
        {
            if (_root!.Execute() != Status.Running)
            {
                _root.Reset();
            }
        }
        finally
        {
            _isTicking = false;
        }

        while (_deferred.TryDequeue(out var change))
        {
            change();
        }
    }

    /// <summary>The tree as indented lines, each node with its status: for a log or a failing test.</summary>
    public string Describe() => _root?.Describe(new StringBuilder(), 0).ToString() ?? "";

    protected override void OnDestroy() => StopTree(success: false);

    private void SetPaused(bool isPaused)
    {
        if (IsRunning && IsPaused != isPaused)
        {
            IsPaused = isPaused;
            _root!.SetPaused(isPaused);
        }
    }

    private void BetweenTicks(Action change)
    {
        if (_isTicking)
        {
            _deferred.Enqueue(change);
        }
        else
        {
            change();
        }
    }
}
