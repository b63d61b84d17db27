using System.Runtime.CompilerServices;
using Engine.Content;
using Engine.Content.Serialization;
using Engine.Scenes;

namespace Content.Baking;

/// <summary>Does the editing-time work on an entry and on all that it refers to, once for each, whichever thread asks.</summary>
internal static class Editing
{
    private static readonly ConditionalWeakTable<EngineObject, Lazy<EngineObject[]>> Finished = [];

    public static void FinishAll(EngineObject root)
    {
        HashSet<EngineObject> seen = [root];
        Stack<EngineObject> pending = new([root]);
        while (pending.TryPop(out var next))
        {
            foreach (var linked in LinkedTo(next))
            {
                if (seen.Add(linked))
                {
                    pending.Push(linked);
                }
            }
        }
    }

    /// <summary>The roots of the other units that one refers to.</summary>
    public static EngineObject[] LinkedTo(EngineObject root) =>
        Finished.GetValue(root, static unit => new(() => Finish(unit))).Value;

    private static EngineObject[] Finish(EngineObject root)
    {
        (root as SceneObject)?.FinishEditing();
        (root as IValidated)?.OnValidate();
        return [.. UnitWriter.LinksOf(root).Select(Unit.RootOf)];
    }
}
