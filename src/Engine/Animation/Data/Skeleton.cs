using Engine.Content;
using Engine.Mathematics;

namespace Engine.Animation;

/// <summary>A tree of bones in the pose in which meshes are bound to it.</summary>
public sealed class Skeleton : DataAsset
{
    public const int NoParent = -1;

    [Serialized]
    internal string[] _names = [];

    [Serialized]
    internal int[] _parents = [];

    /// <summary>All bones, each after its parent.</summary>
    [Serialized]
    internal int[] _order = [];

    [Serialized]
    internal Pose[] _rest = [];

    [Serialized]
    internal Pose[] _inverseBind = [];

    public Skeleton() { }

    /// <summary>From bones in any order, each with its bind pose in the space of the model.</summary>
    public Skeleton(string name, params IReadOnlyList<(string Name, int Parent, Pose Bind)> bones)
    {
        Name = name;
        _names = [.. bones.Select(bone => bone.Name)];
        _parents = [.. bones.Select(bone => bone.Parent)];
        _order = [.. Enumerable.Range(0, Count).OrderBy(DepthOf)];
        _inverseBind = [.. bones.Select(bone => bone.Bind.Inverse())];
        _rest = new Pose[Count];
        ToLocal([.. bones.Select(bone => bone.Bind)], _rest);
    }

    public int Count => _names.Length;

    /// <summary>The bind pose of each bone as its parent sees it.</summary>
    public ReadOnlySpan<Pose> Rest => _rest;

    /// <summary>What a mesh that is skinned to it takes as its bind poses.</summary>
    public Matrix4x4[] BindPoses() => [.. _inverseBind.Select(pose => pose.ToMatrix())];

    public int ParentOf(int bone) => _parents[bone];

    public int IndexOf(string bone) =>
        Array.IndexOf(_names, bone) is >= 0 and var index
            ? index
            : throw new ArgumentException($"The skeleton {Name} has no bone named {bone}.", nameof(bone));

    public bool IsWithin(int bone, int ancestor) =>
        bone != NoParent && (bone == ancestor || IsWithin(_parents[bone], ancestor));

    /// <param name="bones">Each after its parent, which has to be among them.</param>
    /// <param name="local">The pose of every bone in its parent.</param>
    /// <param name="model">Takes that of each of the bones in the model.</param>
    internal void ToModel(ReadOnlySpan<int> bones, ReadOnlySpan<Pose> local, Span<Pose> model)
    {
        foreach (var bone in bones)
        {
            var parent = _parents[bone];
            model[bone] = parent == NoParent ? local[bone] : model[parent] * local[bone];
        }
    }

    public void ToLocal(ReadOnlySpan<Pose> model, Span<Pose> local)
    {
        foreach (var bone in _order)
        {
            var parent = _parents[bone];
            local[bone] = parent == NoParent ? model[bone] : model[parent].Inverse() * model[bone];
        }
    }

    private int DepthOf(int bone)
    {
        var depth = 0;
        for (var above = _parents[bone]; above != NoParent; above = _parents[above])
        {
            if (++depth > Count)
            {
                throw new ArgumentException($"The parents of {_names[bone]} in the skeleton {Name} form a ring.");
            }
        }

        return depth;
    }
}
