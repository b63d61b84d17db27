/*
 * Works out by reflection, once per type, which fields, setters and methods carry the inject mark,
 * and uses that to build and fill objects. Scope gets a plan through Of, then passes its own
 * lookup functions to Construct and Inject, so a plan holds no services and can serve different
 * scopes. Construct only calls the constructor; filling the members takes a separate Inject call.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine.Injection;

/// <summary>The members of a type that are marked for injection.</summary>
internal sealed class InjectionPlan
{
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, InjectionPlan> Known = new();

    private readonly Type _type;
    private readonly (FieldInfo Field, bool IsOptional)[] _fields;
    private readonly (MethodInfo Method, ParameterInfo[] Parameters)[] _calls;

    private InjectionPlan(Type type)
    {
        _type = type;
        var members = Marked(type).ToList();
        var setters = members
            .OfType<PropertyInfo>()
            .Select(property =>
                property.SetMethod
                ?? throw new InvalidOperationException($"{type}.{property.Name} is marked [Inject] and has no setter.")
            );
        _fields =
        [
            .. members
                .OfType<FieldInfo>()
                .Select(field => (field, field.GetCustomAttribute<InjectAttribute>()!.Optional)),
        ];
        // Setters run before methods, even a derived setter before a base method. If a virtual
        // method is marked in both base and override, the two share a base definition and only the
        // first stays; invoking it still dispatches to the override, which so runs once.
        _calls =
        [
            .. setters
                .Concat(members.OfType<MethodInfo>())
                .DistinctBy(method => method.GetBaseDefinition().MethodHandle)
                .Select(method => (method, method.GetParameters())),
        ];
        IsEmpty = members.Count == 0;
    }

    public bool IsEmpty { get; }

    public static InjectionPlan Of(Type type) => Known.GetOrAdd(type, static type => new InjectionPlan(type));

    /// <summary>Calls the marked constructor, else the longest, public ones first. An optional parameter may be unknown.</summary>
    public object Construct(Func<Type, object> resolve, Func<Type, bool> isKnown)
    {
        // Tuples compare left to right and true beats false, so an unmarked public constructor
        // with one parameter wins over an unmarked private one with three.
        var constructor =
            _type
                .GetConstructors(Own)
                .MaxBy(each => (each.IsDefined(typeof(InjectAttribute)), each.IsPublic, each.GetParameters().Length))
            ?? throw new InvalidOperationException($"{_type} has no constructor.");
        var arguments = Array.ConvertAll(
            constructor.GetParameters(),
            each =>
                each.HasDefaultValue && !isKnown(each.ParameterType) ? each.DefaultValue : resolve(each.ParameterType)
        );
        return constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }

    public void Inject(object target, Func<Type, object> resolve, Func<Type, bool> isKnown)
    {
        foreach (var (field, isOptional) in _fields)
        {
            if (!isOptional || isKnown(field.FieldType))
            {
                field.SetValue(target, resolve(field.FieldType));
            }
        }

        // Unlike in Construct, a parameter's default value is not consulted here, so an unknown
        // type makes resolve throw.
        foreach (var (method, parameters) in _calls)
        {
            method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, Arguments(parameters, resolve), null);
        }
    }

    private static object[] Arguments(ParameterInfo[] parameters, Func<Type, object> resolve) =>
        Array.ConvertAll(parameters, parameter => resolve(parameter.ParameterType));

    /// <summary>
    /// Recursion puts base members first. DeclaredOnly keeps inherited members from appearing
    /// twice, while visiting each level also finds private base members.
    /// </summary>
    private static IEnumerable<MemberInfo> Marked(Type? type) =>
        type is null || type == typeof(object)
            ? []
            : Marked(type.BaseType)
                .Concat(
                    type.GetMembers(Own)
                        .Where(member => member.IsDefined(typeof(InjectAttribute), inherit: false))
                        .OrderBy(member => member.MetadataToken)
                );
}
