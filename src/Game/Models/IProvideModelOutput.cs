namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A component or service whose state presenters can be bound to.</summary>
public interface IProvideModelOutput<out T>
{
    T GetModel();
}
