using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Rendering;

namespace Engine.Desktop;

/// <summary>What a pass draws, in the order that costs least and blends right.</summary>
internal sealed class DrawList
{
    private readonly List<DrawItem> _items = [];
    private readonly List<ulong> _keys = [];
    private readonly List<(SharedLook? Look, SubMeshSet SubMeshes)> _groups = [];
    private int _solidCount;

    private enum Turn : ulong
    {
        Moving,
        OwnRoom,
        OtherRooms,
        Decals,
        SeeThrough,

        /// <summary>The halos of lamps only add light, so they may come in any order, and all at once.</summary>
        Halos,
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

    /// <param name="subject">What is drawn.</param>
    /// <param name="view">Who sees it.</param>
    /// <param name="isToCome">Whether it is drawn as it will look from near by.</param>
    /// <param name="simpler">Takes the place of its mesh, where that cannot be told.</param>
    public void Add(Subject subject, View view, bool isToCome = false, Mesh? simpler = null)
    {
        var mesh = simpler ?? subject.Mesh;
        var share = isToCome ? 1 : view.Sight.ShareOf(subject.FixedRoom);
        for (var i = 0; i < Math.Min(subject.Materials.Length, subject.Mesh?.SubMeshCount ?? 1); i++)
        {
            if (subject.Materials[i] is { IsDestroyed: false })
            {
                Group(i, SharedLook.Of(subject, i, share));
            }
        }

        foreach (var (look, subMeshes) in _groups)
        {
            var item = new DrawItem(subject, mesh, subMeshes, look);
            var (turn, rank) = PlaceOf(item, view);
            _solidCount += turn < Turn.Decals ? 1 : 0;
            _items.Add(item);

            // The last term keeps the order of equals, so that nothing flickers from frame to frame.
            _keys.Add((ulong)turn << 60 | (ulong)rank << 24 | (uint)_keys.Count);
        }

        _groups.Clear();
    }

    public void Sort() => CollectionsMarshal.AsSpan(_keys).Sort(CollectionsMarshal.AsSpan(_items));

    private static (Turn Turn, uint Rank) PlaceOf(in DrawItem item, View view)
    {
        var subject = item.Subject;
        // Parts of one figure stay together, and so do figures of one part each that are alike.
        var likeness = (uint)(
            subject.Renderer is SkinnedMeshRenderer { Skeleton: { } skeleton } && view.HasSeveralParts(skeleton)
                ? RuntimeHelpers.GetHashCode(skeleton)
                : RuntimeHelpers.GetHashCode(item.Mesh)
                    + RuntimeHelpers.GetHashCode(item.Material) * 31
                    + item.SubMeshes.First
        );
        if (item.Material.Shader == Shaders.Decal && subject.Mesh is not null)
        {
            return (Turn.Decals, likeness);
        }

        if (item.Material.Shader == Shaders.Additive && subject is { Mesh: null, FixedRoom: >= 0 })
        {
            return (Turn.Halos, likeness);
        }

        if (item.Material.IsSeeThrough || subject.Mesh is null)
        {
            var center = subject.Mesh is { } mesh
                ? Vector3.Transform(mesh.GetSubMeshBounds(item.SubMeshes.First).Center, subject.ToWorld)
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

    /// <summary>A group takes the turn of its last submesh.</summary>
    private void Group(int subMesh, SharedLook? look)
    {
        var group = new SubMeshSet(subMesh);
        for (var i = 0; look is not null && i < _groups.Count; i++)
        {
            if (_groups[i].Look == look && _groups[i].SubMeshes.HasRoomFor(subMesh))
            {
                group = _groups[i].SubMeshes.With(subMesh);
                _groups.RemoveAt(i);
                break;
            }
        }

        _groups.Add((look, group));
    }
}
