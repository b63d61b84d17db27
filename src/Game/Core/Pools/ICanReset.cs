namespace RadazUvodarIderezi.Scripts.Core;

public interface ICanReset
{
    /// <summary>Returns to the state of a new one.</summary>
    void Reset();
}
