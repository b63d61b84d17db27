using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Rendering;

namespace Engine.Desktop;

/// <summary>One submesh of a subject.</summary>
internal readonly record struct DrawItem(Subject Subject, int SubMesh, Material Material)
{
    /// <summary>Whether the two can be instances in one draw call.</summary>
    public bool Joins(in DrawItem other) =>
        (Subject.Mesh, SubMesh, Material, Subject.Layer)
            == (other.Subject.Mesh, other.SubMesh, other.Material, other.Subject.Layer)
        && IsPlain
        && other.IsPlain
        && Subject.Room == other.Subject.Room
        && Subject.IsTurnedInsideOut == other.Subject.IsTurnedInsideOut;

    private bool IsPlain =>
        Subject
            is {
                Mesh.Clusters.Length: 0,
                Lightmap: null,
                Renderer: MeshRenderer or ParticleSystem,
                Renderer.OverridesIfAny: null
            };
}

/// <summary>What a pass draws, in the order that costs least and blends right.</summary>
internal sealed class DrawList
{
    private readonly List<DrawItem> _items = [];
    private readonly List<ulong> _keys = [];
    private int _solidCount;

    private enum Turn : ulong
    {
        Moving,
        OwnRoom,
        OtherRooms,
        Decals,
        SeeThrough,
    }

    public ReadOnlySpan<DrawItem> All => CollectionsMarshal.AsSpan(_items);
    public ReadOnlySpan<DrawItem> Solid => All[.._solidCount];
    public ReadOnlySpan<DrawItem> SeeThrough => All[_solidCount..];

    public void Clear()
    {
        _items.Clear();
        _keys.Clear();
        _solidCount = 0;
    }

    public void Add(Subject subject, View view)
    {
        for (var i = 0; i < Math.Min(subject.Materials.Length, subject.Mesh?.SubMeshCount ?? 1); i++)
        {
            if (subject.Materials[i] is not { IsDestroyed: false } material)
            {
                continue;
            }

            var item = new DrawItem(subject, i, material);
            var (turn, rank) = PlaceOf(item, view);
            _solidCount += turn < Turn.Decals ? 1 : 0;
            _items.Add(item);

            // The last term keeps the order of equals, so that nothing flickers from frame to frame.
            _keys.Add((ulong)turn << 60 | (ulong)rank << 24 | (uint)_keys.Count);
        }
    }

    public void Sort() => CollectionsMarshal.AsSpan(_keys).Sort(CollectionsMarshal.AsSpan(_items));

    private static (Turn Turn, uint Rank) PlaceOf(in DrawItem item, View view)
    {
        var subject = item.Subject;
        var likeness = (uint)(
            RuntimeHelpers.GetHashCode(subject.Mesh) + RuntimeHelpers.GetHashCode(item.Material) * 31 + item.SubMesh
        );
        if (item.Material.Shader == Shaders.Decal && subject.Mesh is not null)
        {
            return (Turn.Decals, likeness);
        }

        if (item.Material.IsSeeThrough || subject.Mesh is null)
        {
            var center = subject.Mesh is { } mesh
                ? Vector3.Transform(mesh.GetSubMeshBounds(item.SubMesh).Center, subject.ToWorld)
                : subject.Bounds.Center;
            var distance = Vector3.Distance(center, view.Pose.Position);

            // The middle of a room's panes or halos says little; what belongs to another room is behind what is in this one.
            var isBeyond = subject.FixedRoom >= 0 && subject.FixedRoom != view.Sight.EyeRoom;
            return (Turn.SeeThrough, ~BitConverter.SingleToUInt32Bits(distance + (isBeyond ? 1000 : 0)));
        }

        if (subject.FixedRoom < 0)
        {
            return (Turn.Moving, likeness);
        }

        // The baker puts furniture before walls and floors, which it hides in part.
        return (subject.FixedRoom == view.Sight.EyeRoom ? Turn.OwnRoom : Turn.OtherRooms, 0);
    }
}
