using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Core;

public static class ComponentExtensions
{
    /// <summary>Its object's name without the mark of an instance; "null" if it is missing.</summary>
    public static string CleanName(this Component? component) =>
        component.IsAlive() ? component.SceneObject.CleanName() : "null";

    public static string CleanName(this SceneObject sceneObject) =>
        sceneObject.Name.Replace(SceneObject.CloneSuffix, "");

    public static T GetOrAddComponent<T>(this SceneObject sceneObject)
        where T : Component, new() => sceneObject.Get<T>() ?? sceneObject.Add<T>();

    /// <summary>The sibling that the component cannot do without.</summary>
    public static T RequireComponent<T>(this Component component)
        where T : class => component.SceneObject.Get<T>() ?? throw Missing<T>(component);

    /// <summary>All such siblings, of which there must be one.</summary>
    public static List<T> RequireComponents<T>(this Component component)
        where T : class => component.SceneObject.GetAll<T>() is { Count: > 0 } all ? all : throw Missing<T>(component);

    private static InvalidOperationException Missing<T>(Component component) =>
        new($"{component.GetType().FullName} is missing {typeof(T).FullName}. It will not function properly.");
}
