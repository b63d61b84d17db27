using System.Reflection;
using Engine.Injection;

namespace Legacy.Online.Signals;

/// <summary>Holds what commands and packages share, one object for each type, and fills properties marked to be injected.</summary>
public sealed class InjectionBinder
{
    private readonly Dictionary<Type, object> _shared = [];

    public void Bind<T>(T inValue)
        where T : class => _shared[typeof(T)] = inValue;

    /// <summary>The shared object of that type, made when it is first asked for.</summary>
    public T GetInstance<T>()
        where T : class, new()
    {
        if (!_shared.TryGetValue(typeof(T), out var value))
        {
            _shared[typeof(T)] = value = new T();
        }

        return (T)value;
    }

    /// <summary>A new object with its properties filled: by what came with a signal, else by what is shared.</summary>
    public T Create<T>(IReadOnlyList<Type>? inPayloadTypes = null, object[]? inPayload = null)
        where T : class, new()
    {
        var created = new T();
        foreach (var property in typeof(T).GetProperties().Where(one => one.IsDefined(typeof(InjectAttribute))))
        {
            var place = inPayloadTypes?.ToList().IndexOf(property.PropertyType) ?? -1;
            property.SetValue(created, place >= 0 ? inPayload![place] : Find(property));
        }

        return created;
    }

    private object Find(PropertyInfo property) =>
        _shared.GetValueOrDefault(property.PropertyType)
        ?? throw new InvalidOperationException(
            $"{property.DeclaringType!.Name} needs a {property.PropertyType.Name}, and none is bound."
        );
}
