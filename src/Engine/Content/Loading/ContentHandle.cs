namespace Engine.Content;

/// <summary>Keeps loaded content alive. What no handle keeps any longer is destroyed, a whole package at a time.</summary>
public sealed class ContentHandle<T> : IDisposable
    where T : class
{
    private T? _value;
    private Action? _release;

    internal ContentHandle(T value, Action release) => (_value, _release) = (value, release);

    public T Value => _value ?? throw new ObjectDisposedException($"The handle of a {typeof(T).Name}");

    public void Dispose()
    {
        var release = _release;
        (_value, _release) = (null, null);
        release?.Invoke();
    }
}
