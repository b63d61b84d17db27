using Engine.Content.Serialization;
using Engine.Mathematics;

namespace Engine.Scenes;

public sealed partial class SceneObject
{
    /// <summary>Ends the name of every instance.</summary>
    public const string CloneSuffix = "(Clone)";

    /// <summary>A sleeping object around components that have none yet; the first is its transform.</summary>
    internal SceneObject(string name, int layer, bool isActive, Component[] components)
    {
        (Name, Layer, _isActive, _components) = (name, layer, isActive, components);
        Transform = (Transform)components[0];
        foreach (var component in components)
        {
            component.SceneObject = this;
        }
    }

    /// <summary>
    /// A copy of this and all below it, of the same name, that sleeps in no scene: a variant of a template, or a part
    /// of another. References inside the tree point into the copy, all others stay.
    /// </summary>
    public SceneObject Clone()
    {
        ObjectDisposedException.ThrowIf(IsDestroyed, this);
        using var copier = Copier.Rent();
        var copy = copier.CreateTree(this);
        copier.Finish();
        return copy;
    }

    /// <summary>Makes a copy that is active exactly if this is, and wakes it.</summary>
    /// <param name="parent">Takes it as last child; with none it becomes a root of the active scene.</param>
    /// <param name="pose">In the world; with none the copy has the local pose of this.</param>
    /// <param name="prepare">Sees the copy while it still sleeps and has no parent.</param>
    public SceneObject Instantiate(SceneObject? parent = null, Pose? pose = null, Action<SceneObject>? prepare = null)
    {
        var copy = Clone();
        copy.Name += CloneSuffix;
        if (pose is { } world)
        {
            copy.Transform.LocalPose = parent?.Transform is { } above
                ? new Pose(
                    above.InverseTransformPoint(world.Position),
                    Quaternion.Conjugate(above.Rotation) * world.Rotation
                )
                : world;
        }

        prepare?.Invoke(copy);
        return parent?.AddChild(copy) ?? Application.Current.Scenes.Active.Add(copy);
    }

    /// <summary>
    /// Gives an inactive instance the serialised values, poses, layers and switches of its template again, all but its
    /// own switch. What has been added to it is left alone.
    /// </summary>
    /// <returns>False, with nothing changed, if it has lost or renamed a child or lost a component.</returns>
    public bool TryResetTo(SceneObject template)
    {
        if (IsActiveInHierarchy)
        {
            throw new InvalidOperationException($"'{Path}' is active; switch it off before it is reset.");
        }

        using var copier = Copier.Rent();
        if (!PairWith(template, copier))
        {
            return false;
        }

        copier.Finish();
        TakeSwitchesOf(template);
        return true;
    }

    /// <summary>Takes a last child while both sleep and nobody has looked at them.</summary>
    internal void Adopt(SceneObject child)
    {
        child.Parent = this;
        (_children ??= []).Add(child);
    }

    private bool PairWith(SceneObject template, Copier copier)
    {
        copier.Pair(template, this);
        var next = 0;
        foreach (var original in template._components)
        {
            while (next < _components.Length && _components[next].GetType() != original.GetType())
            {
                next++;
            }

            if (next == _components.Length)
            {
                return false;
            }

            copier.Pair(original, _components[next++]);
        }

        next = 0;
        foreach (var original in template.Children)
        {
            if (NextChildNamed(original.Name, ref next)?.PairWith(original, copier) != true)
            {
                return false;
            }
        }

        return true;
    }

    private void TakeSwitchesOf(SceneObject template)
    {
        Layer = template.Layer;
        Transform.Invalidate();
        var next = 0;
        foreach (var original in template.Children)
        {
            var child = NextChildNamed(original.Name, ref next)!;
            child._isActive = original._isActive;
            child.TakeSwitchesOf(original);
        }
    }

    private SceneObject? NextChildNamed(string name, ref int next)
    {
        while (next < Children.Length)
        {
            if (Children[next++] is var child && child.Name == name)
            {
                return child;
            }
        }

        return null;
    }
}
