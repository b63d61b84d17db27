namespace Engine.Behaviours;

/// <summary>The words in which trees are written; take them with <c>using static</c>.</summary>
public static class Trees
{
    /// <summary>One after another until one fails.</summary>
    public static Node Sequence(params Node[] steps) => new InTurn { _children = steps, _decidedBy = Status.Failure };

    /// <summary>One after another until one succeeds.</summary>
    public static Node Selector(params Node[] choices) =>
        new InTurn { _children = choices, _decidedBy = Status.Success };

    /// <summary>
    /// The first that does not fail, asked anew in every tick. A branch that takes over has started before the one
    /// that it replaces is stopped, since only starting shows whether it fails.
    /// </summary>
    public static Node Priorities(params Node[] choices) => new Priorities { _children = choices };

    /// <summary>All at once, until all have succeeded or one fails.</summary>
    public static Node Parallel(params Node[] branches) => new Together { _children = branches };

    /// <summary>All at once, until the first ends.</summary>
    public static Node Race(params Node[] branches) => new Together { _children = branches, _isRace = true };

    /// <summary>The branch for as long as the condition holds, which is checked in every tick.</summary>
    public static Node While(Node condition, Node branch) => new Guard { _children = [condition, branch] };

    public static Node Not(Node child) =>
        new Remap
        {
            Child = child,
            _onSuccess = Status.Failure,
            _onFailure = Status.Success,
        };

    /// <summary>Succeeds however the child ends.</summary>
    public static Node Try(Node child) =>
        new Remap
        {
            Child = child,
            _onSuccess = Status.Success,
            _onFailure = Status.Success,
        };

    /// <summary>Again and again: for ever, so many times, or until the child gives that outcome.</summary>
    public static Node Repeat(Node child, int? times = null, Status? until = null) =>
        new Repeat
        {
            Child = child,
            _times = times,
            _until = until,
        };

    /// <summary>Whether the variable has that value now.</summary>
    public static Node Is<T>(Variable<T> variable, T value) =>
        new Comparison<T> { _variable = variable, _value = value };

    public static Node Wait(Parameter<float> seconds) => new Waiting { _seconds = seconds };
}
