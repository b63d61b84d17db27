using Engine.Content;

namespace Engine.Behaviours;

/// <summary>What every <see cref="Parameter{T}"/> is, whatever it holds.</summary>
public abstract class Parameter
{
    [Serialized]
    private protected string? _variable;

    [Serialized]
    private protected bool _hasConstant;

    /// <summary>True if it stands for a variable, even an empty one.</summary>
    public bool IsBound => _variable is not null;

    /// <summary>False if the tree gave it neither a variable nor a constant.</summary>
    public bool IsDefined => IsBound || _hasConstant;

    internal abstract void Bind(Blackboard blackboard);
}

/// <summary>An input or output of a task: a constant, a blackboard variable, or, as made by <c>new()</c>, not given.</summary>
public sealed class Parameter<T> : Parameter
{
    [Serialized]
    private T? _constant;

    private Blackboard.Cell<T>? _cell;

    public T? Value
    {
        get => _cell is null ? _constant : _cell.Value;
        set
        {
            if (_cell is null)
            {
                _constant = value;
            }
            else
            {
                _cell.Value = value;
            }
        }
    }

    public static implicit operator Parameter<T>(T constant) => new() { _constant = constant, _hasConstant = true };

    public static implicit operator Parameter<T>(Variable<T> variable) => new() { _variable = variable.Name };

    public override string ToString() => IsBound ? $"${_variable}" : $"{_constant}";

    internal override void Bind(Blackboard blackboard) =>
        _cell = _variable is null ? null : blackboard.CellOf(new Variable<T>(_variable));
}
