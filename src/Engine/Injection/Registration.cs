namespace Engine.Injection;

/// <summary>One service of a scope. It answers for its own type until it is told for what else.</summary>
public sealed class Registration
{
    private readonly List<Type> _services = [];

    internal Registration(Type type, Lifetime lifetime, Func<Scope, object> create, bool isOwned) =>
        (Type, Lifetime, Create, IsOwned) = (type, lifetime, create, isOwned);

    internal Type Type { get; }
    internal Lifetime Lifetime { get; }
    internal Func<Scope, object> Create { get; }

    /// <summary>Names it to the container, whose root keeps every key that it has been asked for: so it is only a number.</summary>
    internal int Key { get; set; }

    /// <summary>Whether the scope disposes it.</summary>
    internal bool IsOwned { get; }

    internal IEnumerable<Type> Services => _services.Count > 0 ? _services.Distinct() : [Type];

    public Registration As<TService>() =>
        Type.IsAssignableTo(typeof(TService))
            ? As(typeof(TService))
            : throw new ArgumentException($"{Type} cannot be registered as {typeof(TService)}, which it is not.");

    public Registration AsSelf() => As(Type);

    public Registration AsInterfaces() => As(Type.GetInterfaces());

    public Registration AsSelfAndInterfaces() => AsSelf().AsInterfaces();

    private Registration As(params Type[] services)
    {
        _services.AddRange(services);
        return this;
    }
}
