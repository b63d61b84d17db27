/*
 * Copies a component's whole object through SceneObject.Instantiate and finds the twin by its
 * index among the components, which relies on the copy keeping their order.
 */
using Engine.Mathematics;

namespace Engine.Scenes;

public static class ComponentCopying
{
    /// <summary>Instantiates the component's whole object and returns the same component of the copy.</summary>
    /// <inheritdoc cref="SceneObject.Instantiate"/>
    public static T Instantiate<T>(
        this T template,
        SceneObject? parent = null,
        Pose? pose = null,
        Action<T>? prepare = null
    )
        where T : Component
    {
        var index = template.SceneObject.Components.IndexOf(template, ReferenceEqualityComparer.Instance);
        T twin = null!;
        template.SceneObject.Instantiate(
            parent,
            pose,
            copy =>
            {
                // Runs while the copy still sleeps, so prepare can set up the twin before its
                // Awake.
                twin = (T)copy.Components[index];
                prepare?.Invoke(twin);
            }
        );
        return twin;
    }
}
