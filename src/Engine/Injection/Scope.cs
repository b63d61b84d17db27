using System.Diagnostics.CodeAnalysis;
using System.Runtime.ExceptionServices;
using Autofac;
using Autofac.Core;

namespace Engine.Injection;

/// <summary>
/// Services that live and end together, in a tree: a scope sees its own and those above it. Asked for
/// <see cref="Scope"/>, it answers with itself. Main thread only.
/// </summary>
public sealed partial class Scope
{
    private readonly Application _application;
    private readonly Scope? _parent;
    private readonly ILookup<Type, Registration> _registrations;
    private readonly ILifetimeScope _instances;
    private readonly int _nextKey;

    // What is being made right now, outermost first; the whole tree has one.
    private readonly List<(Scope Scope, Registration Registration)> _underway;

    private Scope(string name, Scope? parent, List<Registration> registrations)
    {
        (Name, _parent) = (name, parent);
        _application = parent?._application ?? Application.Current;
        _underway = parent?._underway ?? [];
        _registrations = registrations
            .SelectMany(each => each.Services, (each, service) => (each, service))
            .ToLookup(pair => pair.service, pair => pair.each);
        _nextKey = parent?._nextKey ?? 0;
        foreach (var registration in registrations)
        {
            registration.Key = _nextKey++;
        }

        if (parent is null)
        {
            var builder = new ContainerBuilder();
            Configure(builder);
            _instances = builder.Build();
        }
        else
        {
            _instances = parent._instances.BeginLifetimeScope(Configure);
            parent._children.Add(this);
        }

        void Configure(ContainerBuilder builder)
        {
            builder.RegisterInstance(this).ExternallyOwned();
            registrations.ForEach(registration => Enter(registration, builder));
        }
    }

    public string Name { get; }

    /// <summary>Builds a root. If a build callback fails, what has been made is disposed.</summary>
    public static Scope Build(string name, Action<ScopeBuilder> configure) => Build(name, null, configure);

    /// <summary>Builds a scope that ends, at the latest, just before this one.</summary>
    public Scope BuildChild(string name, Action<ScopeBuilder> configure) => Build(name, this, configure);

    public T Resolve<T>() => (T)Resolve(typeof(T));

    /// <summary>The nearest scope's last registration of a type; for an array or a read-only list, <see cref="ResolveAll{T}"/>.</summary>
    public object Resolve(Type type)
    {
        ObjectDisposedException.ThrowIf(IsDisposed, this);
        if (type == typeof(Scope))
        {
            return this;
        }

        if (Nearest(type).LastOrDefault() is { } registration)
        {
            return Resolve(registration);
        }

        return ItemTypeOf(type) is { } item
            ? ResolveAll(item, Nearest(item))
            : throw new InvalidOperationException(
                $"The scope '{Name}' has no {type}{(_underway.Count > 0 ? $", which {Chain()} needs" : "")}."
            );
    }

    /// <summary>False if the type is not registered; one that is and cannot be made still throws.</summary>
    public bool TryResolve<T>([MaybeNullWhen(false)] out T service)
    {
        var isKnown = Nearest(typeof(T)).Any();
        service = isKnown ? Resolve<T>() : default;
        return isKnown;
    }

    /// <summary>All of the nearest scope that has any, in the order of registration; none of the scopes above that.</summary>
    public T[] ResolveAll<T>() => (T[])ResolveAll(typeof(T), Nearest(typeof(T)));

    /// <summary>Only those that this very scope registers.</summary>
    public T[] ResolveOwn<T>() => (T[])ResolveAll(typeof(T), _registrations[typeof(T)]);

    public override string ToString() => Name;

    internal static Scope Build(string name, Scope? parent, Action<ScopeBuilder> configure)
    {
        ObjectDisposedException.ThrowIf(parent is { IsDisposed: true }, parent!);
        var builder = new ScopeBuilder();
        configure(builder);
        var scope = new Scope(name, parent, builder.Registrations);
        try
        {
            builder.BuildCallbacks.ForEach(callback => callback(scope));
            return scope;
        }
        catch
        {
            scope.Dispose();
            throw;
        }
    }

    /// <summary>The container shares instances by their lifetime. It disposes none: it would stop at the first that throws.</summary>
    private static void Enter(Registration registration, ContainerBuilder builder)
    {
        var entry = builder
            .Register(context => context.Resolve<Scope>().Make(registration))
            .Keyed<object>(registration.Key)
            .ExternallyOwned();
        _ = registration.Lifetime switch
        {
            Lifetime.Single => entry.SingleInstance(),
            Lifetime.PerScope => entry.InstancePerLifetimeScope(),
            _ => entry.InstancePerDependency(),
        };
    }

    private static Type? ItemTypeOf(Type list) =>
        list.IsArray ? list.GetElementType()
        : list is { IsInterface: true, GenericTypeArguments: [var item] } && item.MakeArrayType().IsAssignableTo(list)
            ? item
        : null;

    private IEnumerable<Registration> Nearest(Type type) =>
        _registrations.Contains(type) || _parent is null ? _registrations[type] : _parent.Nearest(type);

    private Array ResolveAll(Type item, IEnumerable<Registration> registrations)
    {
        ObjectDisposedException.ThrowIf(IsDisposed, this);
        var services = registrations.Select(Resolve).ToArray();
        var typed = Array.CreateInstance(item, services.Length);
        Array.Copy(services, typed, services.Length);
        return typed;
    }

    private object Resolve(Registration registration)
    {
        try
        {
            return _instances.ResolveKeyed<object>(registration.Key);
        }
        catch (DependencyResolutionException wrapper) when (wrapper.InnerException is { } cause)
        {
            ExceptionDispatchInfo.Throw(cause);
            throw;
        }
    }

    private object Make(Registration registration)
    {
        if (_underway.Contains((this, registration)))
        {
            throw new InvalidOperationException($"Services need each other: {Chain()} → {registration.Type.Name}.");
        }

        _underway.Add((this, registration));
        try
        {
            var service = registration.Create(this);
            if (registration.IsOwned && service is IDisposable or IAsyncDisposable)
            {
                _owned.Add(service);
            }

            return service;
        }
        finally
        {
            _underway.RemoveAt(_underway.Count - 1);
        }
    }

    private string Chain() => string.Join(" → ", _underway.Select(each => each.Registration.Type.Name));
}
