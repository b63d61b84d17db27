using System.Collections.Concurrent;
using System.Reflection;
using Engine.Content.Serialization;
using Engine.Scenes;

namespace Engine.Content;

public enum AutoGetStrategy
{
    SceneObject = 0,

    /// <summary>The object and the active ones below it.</summary>
    Children = 1,

    /// <summary>The object and the active ones above it.</summary>
    Parents = 2,
}

/// <summary>
/// A serialised field that is filled with components nearby when content is authored: an array with all that match,
/// any other with the first, unless the author has set it.
/// </summary>
/// <param name="strategy">Where to look.</param>
/// <param name="nameFilter">Only objects whose name contains this count.</param>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AutoGetAttribute(AutoGetStrategy strategy = AutoGetStrategy.SceneObject, string nameFilter = "")
    : SerializedAttribute
{
    private static readonly ConcurrentDictionary<Type, (FieldInfo, AutoGetAttribute)[]> FieldsByType = new();

    public AutoGetStrategy Strategy { get; } = strategy;
    public string NameFilter { get; } = nameFilter;

    /// <summary>Fills all marked fields of a component.</summary>
    public static void Run(Component component)
    {
        foreach (var (field, marker) in GetFieldTuples(component.GetType()))
        {
            try
            {
                RunField(component, field, marker);
            }
            catch (ArgumentException exception)
            {
                throw new ContentException(
                    $"Caught exception during AutoGet for field: {field.Name} on declaring type: {field.DeclaringType}",
                    exception
                );
            }
        }
    }

    private static (FieldInfo Field, AutoGetAttribute Marker)[] GetFieldTuples(Type type) =>
        FieldsByType.GetOrAdd(
            type,
            static type =>
                [
                    .. from field in FieldLayout.AllFields(type)
                    from marker in field.GetCustomAttributes<AutoGetAttribute>()
                    select (field, marker),
                ]
        );

    private static void RunField(Component component, FieldInfo field, AutoGetAttribute marker)
    {
        var wanted = field.FieldType.GetElementType() ?? field.FieldType;
        var found = marker
            .Candidates(component.SceneObject)
            .Where(other => wanted.IsInstanceOfType(other) && other.Name.Contains(marker.NameFilter))
            .ToArray();
        if (field.FieldType.IsArray)
        {
            var all = Array.CreateInstance(wanted, found.Length);
            Array.Copy(found, all, found.Length);
            field.SetValue(component, all);
        }
        else if (!field.GetValue(component).IsAlive())
        {
            field.SetValue(component, found.FirstOrDefault());
        }
    }

    private List<Component> Candidates(SceneObject own) =>
        Strategy switch
        {
            AutoGetStrategy.SceneObject => own.GetAll<Component>(),
            AutoGetStrategy.Children => own.GetAllInChildren<Component>(),
            AutoGetStrategy.Parents => own.GetAllInParents<Component>()
                .FindAll(other => other.SceneObject == own || other.SceneObject.IsActive),
            _ => throw new ArgumentOutOfRangeException(nameof(Strategy), Strategy, null),
        };
}
