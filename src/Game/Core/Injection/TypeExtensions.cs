using System.Reflection;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Readable names of types, and searches by reflection.</summary>
public static class TypeExtensions
{
    /// <summary>The name as code writes it, without namespaces: "List&lt;Int32&gt;".</summary>
    public static string NiceName(this Type type) =>
        type.IsGenericType
            ? $"{type.GetNameWithoutGenericArity()}<{string.Join(", ", type.GetGenericArguments().Select(NiceName))}>"
            : type.Name;

    public static string GetNameWithoutGenericArity(this Type type) => type.Name.Split('`')[0];

    /// <summary>Whether the type's method of that name, its own or inherited, overrides another.</summary>
    public static bool OverridesMethod(this Type type, string methodName) =>
        type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Any(method =>
                method.Name == methodName && method.GetBaseDefinition().DeclaringType != method.DeclaringType
            );

    public static Type[] GetSubclassesOf<T>() => GetSubclassesOf<T>(AppDomain.CurrentDomain.GetAssemblies());

    public static Type[] GetSubclassesOf<T>(IEnumerable<Assembly> assemblies) =>
        [.. assemblies.SelectMany(LoadableTypes).Where(type => type.IsSubclassOf(typeof(T)))];

    public static MethodInfo[] GetAllMethodsWithAttribute<T>()
        where T : Attribute => [.. AppDomain.CurrentDomain.GetAssemblies().SelectMany(GetAllMethodsWithAttribute<T>)];

    /// <summary>The public methods, static or not, that carry the attribute themselves.</summary>
    public static MethodInfo[] GetAllMethodsWithAttribute<T>(Assembly assembly)
        where T : Attribute =>
        [
            .. LoadableTypes(assembly)
                .SelectMany(type => type.GetMethods())
                .Where(method => method.IsDefined(typeof(T), inherit: false)),
        ];

    public static bool HasAttribute<T>(this Type type)
        where T : Attribute => type.IsDefined(typeof(T), inherit: true);

    public static bool IsSubTypeOf<T1, T2>() => typeof(T1).IsSubclassOf(typeof(T2));

    /// <summary>Collects the public fields of exactly that type, at any depth, each with its path of field names.</summary>
    /// <param name="target">Where the search begins.</param>
    /// <param name="found">Receives the paths and values.</param>
    /// <param name="visited">The fields on the current path; empty at the start.</param>
    /// <param name="prefix">The path so far.</param>
    public static void FindValuesRecursively<T>(
        this object target,
        List<(string Path, T Value)> found,
        HashSet<FieldInfo> visited,
        string prefix = ""
    )
    {
        foreach (var field in target.GetType().GetFields().Where(field => !visited.Contains(field)))
        {
            if (field.FieldType == typeof(T))
            {
                found.Add((prefix + field.Name, (T)field.GetValue(target)!));
            }
            else if (!IsConstantOfItsOwnType(field) && field.GetValue(target) is { } value)
            {
                visited.Add(field);
                value.FindValuesRecursively(found, visited, $"{prefix}{field.Name}.");
                visited.Remove(field);
            }
        }
    }

    /// <summary>Each of these leads to all the others: the ten of a float alone would make millions of paths.</summary>
    private static bool IsConstantOfItsOwnType(FieldInfo field) =>
        field.IsStatic && field.FieldType == field.DeclaringType;

    private static IEnumerable<Type> LoadableTypes(Assembly assembly)
    {
        try
        {
            return assembly.GetTypes();
        }
        catch (ReflectionTypeLoadException partly)
        {
            return partly.Types.OfType<Type>();
        }
    }
}
