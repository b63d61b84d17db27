/*
 * Helps to move transforms between parents, find them by name, remember their parents and trace
 * faults in a hierarchy. The overloads for RectTransform also fill the parent. The compiler picks
 * them by the declared type, so a rectangle held in a Transform variable is reset but not filled.
 * RecordTransformHierarchy has to fill a dictionary before TryGetParent can climb it, and the
 * climb reads that dictionary alone, not the live hierarchy.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text;
using Engine;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.Core;

public static class TransformExtensions
{
    /// <summary>Keeps the size that it has in the world.</summary>
    public static void SetParentWithLocalIdentityPositionRotation(this Transform transform, Transform? parent)
    {
        // Only position and rotation are reset afterwards; the local scale stays as the move to
        // the parent left it.
        transform.SceneObject.SetParent(parent?.SceneObject);
        (transform.LocalPosition, transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
    }

    public static void SetParentWithLocalIdentity(this Transform transform, Transform? parent)
    {
        // The world pose need not be kept, since the whole local pose is reset next.
        transform.SceneObject.SetParent(parent?.SceneObject, keepWorldPose: false);
        transform.ResetLocal();
    }

    /// <summary>Moves it to a parent, which it then fills.</summary>
    public static void SetParentWithLocalIdentity(this RectTransform rect, Transform? parent)
    {
        rect.SceneObject.SetParent(parent?.SceneObject, keepWorldPose: false);
        rect.SetLocalIdentity();
    }

    public static void SetLocalIdentity(this Transform transform) => transform.ResetLocal();

    /// <summary>Resets its pose, and makes it fill its parent.</summary>
    public static void SetLocalIdentity(this RectTransform rect)
    {
        rect.ResetLocal();
        rect.Fill();
    }

    /// <summary>Depth first; the transform itself is no candidate.</summary>
    public static Transform? FindInChildren(this Transform transform, string name) =>
        transform.SceneObject.Find(name)?.Transform;

    /// <summary>
    /// For children that must exist: a missing one throws here, with both names, instead of giving
    /// null to the caller.
    /// </summary>
    public static Transform AssertFindInChildren(this Transform transform, string name) =>
        transform.FindInChildren(name)
        ?? throw new InvalidOperationException(
            $"Expected to find transform with name: {name}, in parent: {transform.Name}"
        );

    /// <summary>Notes the parent of this transform and of all below it, for <see cref="TryGetParent"/>.</summary>
    public static void RecordTransformHierarchy(this Transform transform, Dictionary<Transform, Transform> lookup)
    {
        foreach (var member in transform.SceneObject.SelfAndDescendants())
        {
            // The starting transform's own parent is recorded too, although it lies outside the
            // subtree. A root has no parent and gets no entry, which is where a later climb ends.
            if (member.Parent is { } parent)
            {
                // If A lies under P and B under A, this notes A to P and B to A; once A is
                // destroyed, TryGetParent leads from B to P. Add throws on a key that is present,
                // so one dictionary cannot take the same transform twice.
                lookup.Add(member.Transform, parent.Transform);
            }
        }
    }

    /// <summary>The nearest recorded ancestor that has not been destroyed.</summary>
    public static bool TryGetParent(
        this Transform transform,
        Dictionary<Transform, Transform> lookup,
        [NotNullWhen(true)] out Transform? parent
    ) => lookup.TryGetValue(transform, out parent) && (!parent.IsDestroyed || parent.TryGetParent(lookup, out parent));

    public static void PrintHierarchy(this Transform transform)
    {
        var text = new StringBuilder("--- Transform Hiearchy ---\n");
        // The whole tree is gathered into one text first, so that it reaches the log as a single
        // message.
        Describe(transform, "", text);
        Application.Current.Log.Info(text.Append("--------------------------").ToString(), transform);
    }

    /// <summary>If the world pose is not finite, logs which transform is to blame.</summary>
    public static void FindNaNInHierarchy(this Transform transform)
    {
        if (transform.IsWorldValid())
        {
            return;
        }

        var culprit = transform.SceneObject;
        // A world pose is built from the local poses up to the root, so the search climbs from the
        // transform itself to the nearest local pose that is not valid. Faults further up are not
        // reported in the same run.
        while (culprit is not null && culprit.Transform.IsLocalValid())
        {
            culprit = culprit.Parent;
        }

        // Null means that the climb passed the root and found every local pose valid.
        var finding = culprit is null ? "but nothing in hierarchy IsLocalNan()!" : $"{culprit.Name}.IsLocalNan()!";
        Application.Current.Log.Error($"{transform.Name}.IsWorldNan() == true, {finding}", transform);
    }

    /// <summary>
    /// Writes a line for the transform and then calls itself for each child with two more spaces,
    /// so a grandchild is indented by four.
    /// </summary>
    private static void Describe(Transform transform, string indentation, StringBuilder text)
    {
        var (position, angles) = (transform.LocalPosition, transform.LocalRotation.EulerAngles);
        text.Append(
            $"{indentation}{transform.Name} - pos: {position.ToStringPrecise()} - rot: {angles.ToStringPrecise()}\n"
        );
        foreach (var child in transform.SceneObject.Children)
        {
            Describe(child.Transform, indentation + "  ", text);
        }
    }
}
