namespace Engine.Behaviours;

/// <summary>What the tasks of one character tell each other. A variable exists from its first mention, empty.</summary>
public sealed class Blackboard
{
    private readonly Dictionary<string, Cell> _cells = [];

    public T? Get<T>(Variable<T> variable) => CellOf(variable).Value;

    public void Set<T>(Variable<T> variable, T? value) => CellOf(variable).Value = value;

    /// <summary>The values as they are now. References are kept, not copied.</summary>
    public IReadOnlyDictionary<string, object?> Save() =>
        _cells.ToDictionary(cell => cell.Key, cell => cell.Value.Boxed);

    /// <summary>Goes back to saved values and empties the variables that were not among them.</summary>
    public void Restore(IReadOnlyDictionary<string, object?> saved)
    {
        foreach (var (name, cell) in _cells)
        {
            cell.Boxed = saved.GetValueOrDefault(name);
        }
    }

    internal Cell<T> CellOf<T>(Variable<T> variable)
    {
        if (!_cells.TryGetValue(variable.Name, out var cell))
        {
            _cells[variable.Name] = cell = new Cell<T>();
        }

        return cell as Cell<T>
            ?? throw new InvalidOperationException(
                $"The variable '{variable.Name}' holds a {cell.GetType().GenericTypeArguments[0].Name}, not a {typeof(T).Name}."
            );
    }

    internal abstract class Cell
    {
        public abstract object? Boxed { get; set; }
    }

    internal sealed class Cell<T> : Cell
    {
        public T? Value { get; set; }

        public override object? Boxed
        {
            get => Value;
            set => Value = value is T typed ? typed : default;
        }
    }
}
