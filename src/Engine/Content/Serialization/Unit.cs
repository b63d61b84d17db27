using Engine.Scenes;

namespace Engine.Content.Serialization;

/// <summary>What is stored and loaded as a whole: one data asset, or one template with all below it.</summary>
internal static class Unit
{
    /// <summary>The asset itself, or the root of the template that it is a part of.</summary>
    public static EngineObject RootOf(EngineObject member) =>
        member switch
        {
            Component component => component.SceneObject.Root,
            SceneObject sceneObject => sceneObject.Root,
            _ => member,
        };

    /// <summary>All that can be referred to in a unit, in the order that numbers it.</summary>
    public static List<EngineObject> MembersOf(EngineObject root) =>
        root is SceneObject tree
            ? [.. tree.SelfAndDescendants().SelectMany(IEnumerable<EngineObject> (each) => [each, .. each.Components])]
            : [root];
}
