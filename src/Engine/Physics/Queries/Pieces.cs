using Engine.Scenes;

namespace Engine.Physics;

/// <summary>Goes through what a probe may meet: a piece for each simple collider, and one for each triangle of a mesh.</summary>
internal ref struct Pieces
{
    private readonly Probe _probe;
    private readonly LayerMask _mask;
    private ColliderIndex _index;
    private ColliderIndex? _nextIndex;
    private int _nextLoose;
    private BoundsTree.Walk _still;
    private BoundsTree.Walk _triangles;
    private MeshCollider? _mesh;
    private Probe _meshProbe;

    public Pieces(ColliderIndex index, ColliderIndex? nextIndex, scoped in Probe probe, float reach, LayerMask mask)
    {
        _index = index;
        _nextIndex = nextIndex;
        _probe = probe;
        _mask = mask;
        BeginStill();
        Reach = Math.Min(reach, float.MaxValue);
    }

    /// <summary>How far the probe goes; may be shortened on the way.</summary>
    public float Reach { get; set; }

    public Collider Collider { get; private set; } = null!;

    /// <summary>-1 unless the piece is part of a mesh.</summary>
    public int Triangle { get; private set; }

    public readonly Shape Shape => _mesh?.GetTriangle(Triangle) ?? Collider.PlacedShape;

    public bool MoveNext()
    {
        while (true)
        {
            Triangle = _mesh is null ? -1 : _triangles.Next(_meshProbe, Reach);
            if (Triangle >= 0)
            {
                return true;
            }

            _mesh = null;
            if (NextCollider() is not { } collider)
            {
                return false;
            }

            Collider = collider;
            if (collider is not MeshCollider { IsTrigger: false } mesh)
            {
                return true;
            }

            _mesh = mesh;
            _meshProbe = _probe.SeenFrom(mesh.PlacedPose);
            _triangles.Begin(mesh.Tree);
        }
    }

    /// <summary>Leaves out the remaining triangles of the current collider.</summary>
    public void SkipCollider() => _mesh = null;

    private Collider? NextCollider()
    {
        while (_still.Next(_probe, Reach) is >= 0 and var item)
        {
            if (_index.Still[item] is { } collider && _mask.Contains(collider.Layer))
            {
                return collider;
            }
        }

        var loose = _index.Loose;
        for (var index = _nextLoose; index < loose.Length; index++)
        {
            if ((loose[index].LayerBit & _mask.Bits) != 0 && _probe.DistanceTo(loose[index].Bounds) <= Reach)
            {
                _nextLoose = index + 1;
                return loose[index].Collider;
            }
        }

        _nextLoose = loose.Length;
        if (_nextIndex is null)
        {
            return null;
        }

        (_index, _nextIndex, _nextLoose) = (_nextIndex, null, 0);
        BeginStill();
        return NextCollider();
    }

    /// <summary>Whatever wants only things that move needs no walk through the level.</summary>
    private void BeginStill()
    {
        if ((_index.StillLayers & _mask.Bits) != 0)
        {
            _still.Begin(_index.Tree);
        }
    }
}
