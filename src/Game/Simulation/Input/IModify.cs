namespace RadazUvodarIderezi.Scripts.Simulation;

/// <summary>Adds to a record that somebody else keeps.</summary>
public interface IModify<T>
{
    void Modify(ref T value);
}

/// <summary>Serves the input of the present tick; false, with an empty record, if there is none.</summary>
public interface IInput<T>
{
    bool TryGetInput(out T input);
}
