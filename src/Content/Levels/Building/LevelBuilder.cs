using Content.Afar;
using Content.Baking;
using Content.Geometry;
using Content.Lighting;
using Content.Materials;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Rendering;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>
/// A mesh builder that also gathers what else a level is made of: rooms, openings, lamps, solids and named places.
/// All of them follow the current placement, but for rooms and openings, which are given in the level's space.
/// </summary>
internal sealed partial class LevelBuilder(string name) : MeshBuilder
{
    private readonly LightingPlan _plan = new(name);
    private readonly List<Opening> _openings = [];
    private RoomPlan? _room;
    private (bool CastsShadows, float Detail, (Vector3 Point, Vector3 Towards)? Cut) _piece = (true, 1, null);

    public SceneObject Root { get; } = new(name);
    public Atmosphere Atmosphere => _plan.Atmosphere;

    /// <summary>Places besides the players' start whose ground is walked on.</summary>
    public List<Vector3> Anchors { get; } = [];

    /// <summary>Keeps the ground that can be reached from the players' start or from an anchor.</summary>
    public NavigationSettings NavigationSettings =>
        new()
        {
            Anchors = Root.Find("PlayerStart") is { } start ? [start.Transform.Position, .. Anchors] : [.. Anchors],
        };

    public override LevelBuilder Use(Paint paint) => (LevelBuilder)base.Use(paint);

    /// <summary>What is drawn from here on belongs to this room or street.</summary>
    public RoomPlan Begin(string roomName, Bounds bounds)
    {
        EndPiece();
        Place($"Ambience/{roomName}", new Pose(bounds.Center)).Transform.LocalScale = bounds.Size;
        return _room = _plan.AddRoom(roomName, bounds);
    }

    /// <summary>What is drawn from here on belongs to a room that was begun before.</summary>
    public void Resume(RoomPlan room)
    {
        EndPiece();
        _room = room;
    }

    /// <summary>Every wall, floor and ceiling that is built later leaves room for this opening.</summary>
    public Opening Open(Opening opening)
    {
        OpenWithin(opening);
        _plan.Openings.Add(opening.Bounds);
        return opening;
    }

    /// <summary>An opening that leads to no other room.</summary>
    public void OpenWithin(Opening opening) => _openings.Add(opening);

    /// <summary>Where one room is seen from the next though nothing opens there, as over a low wall.</summary>
    public void LookThrough(Bounds place) => _plan.Openings.Add(place);

    /// <summary>
    /// Has light baked as if these were shut, for walls that something movable fills until it is blown up. What stops the
    /// light belongs to a room from which no way leads to any other, so it is never drawn.
    /// </summary>
    public void Darken(IEnumerable<Opening> openings)
    {
        const float Thickness = 0.1f;
        EndPiece();
        var room = _room;
        _room = _plan.AddRoom("Never drawn", Bounds.Around(new(0, -1000, 0), Vector3.One));
        Use(Palette.Granite);
        foreach (var opening in openings)
        {
            var reach = (opening.Bounds.Size - opening.Axis * (opening.Depth - Thickness)) / 2;
            this.Block(opening.Bounds.Center - reach, opening.Bounds.Center + reach);
        }

        EndPiece();
        _room = room;
    }

    /// <summary>An area of the plane z = 0, with a hole for each opening that ends in it.</summary>
    public Panel PanelAt(Rect area)
    {
        Matrix4x4.Invert(Matrix, out var toLocal);
        var holes =
            from opening in _openings
            where MathF.Abs(Vector3.TransformNormal(opening.Axis, toLocal).Z) > 0.9f
            let box = opening.Bounds.Transformed(toLocal)
            where box.Min.Z < 0.01f && box.Max.Z > -0.01f
            select Rect.Between(box.Min.AsVector2(), box.Max.AsVector2());
        return new Panel(area, [.. holes]);
    }

    /// <summary>How many pieces the room has by now, for <see cref="DrawnSince"/>.</summary>
    public int CountPieces()
    {
        EndPiece();
        return _room!.Pieces.Count;
    }

    /// <summary>The box of each triangle that was drawn after the room's first pieces, in the level's space.</summary>
    public List<Bounds> DrawnSince(int pieces)
    {
        EndPiece();
        List<Bounds> boxes = [];
        foreach (var mesh in _room!.Pieces.Skip(pieces).Select(piece => piece.Mesh))
            for (var i = 0; i < mesh.Indices.Length; i += 3)
                boxes.Add(
                    Bounds
                        .Empty.Including(mesh.Positions[mesh.Indices[i]])
                        .Including(mesh.Positions[mesh.Indices[i + 1]])
                        .Including(mesh.Positions[mesh.Indices[i + 2]])
                );
        return boxes;
    }

    /// <summary>Baked light; a spot if it shines <paramref name="towards"/> somewhere. See <see cref="Lamp"/> for the units.</summary>
    public void Light(
        Vector3 position,
        uint color,
        float intensity,
        float range,
        float radius = 0.15f,
        Vector3 towards = default,
        float cone = 120,
        float halo = 0,
        float beam = 0
    ) =>
        _plan.Lamps.Add(
            new Lamp(Vector3.Transform(position, Matrix), Color.Hex(color), intensity)
            {
                Range = range,
                Radius = radius,
                Direction = Vector3.TransformNormal(towards, Matrix).Normalized,
                SpotAngle = cone,
                Halo = halo,
                Beam = beam,
            }
        );

    /// <summary>What is drawn within the scope lets light through: the body of a lamp.</summary>
    public IDisposable Shadowless() => BeginPiece(_piece with { CastsShadows = false });

    /// <summary>What is drawn within the scope is lit this much more finely, or coarsely, than its room.</summary>
    public IDisposable Detailed(float factor) => BeginPiece(_piece with { Detail = factor });

    /// <summary>Of what is drawn within the scope, only the part on one side of a plane stays, given in the level's space.</summary>
    public IDisposable CutAt(Vector3 point, Vector3 towards) => BeginPiece(_piece with { Cut = (point, towards) });

    /// <summary>The level as a template, its light and its navigation mesh baked.</summary>
    public SceneObject Bake()
    {
        Root.AddNavigation(NavigationSettings, BakeCache.Shared);
        Root.AddChild(BakeLight());
        return Root;
    }

    /// <summary>
    /// All that is drawn, with its light. A level whose light changes has one of these for each state, and all but one of
    /// them asleep.
    /// </summary>
    /// <param name="relight">Changes lamps and pieces first, also for what is baked afterwards.</param>
    public SceneObject BakeLight(Action<LightingPlan>? relight = null)
    {
        EndPiece();
        relight?.Invoke(_plan);

        // Kept once more when it is finished, so that a bake without changes reads each room only once.
        return BakeCache.Shared.Get(
            $"Finished{_plan.Name}",
            [.. LightBaker.Sources, "src/Content/Afar"],
            LightBaker.InputsOf(_plan, BakeQuality.Chosen),
            () =>
            {
                var lighting = LightBaker.Bake(_plan, BakeCache.Shared);
                RoomForms.AddTo(lighting);
                return lighting;
            }
        );
    }

    /// <summary>A thing that can move, such as a prop or a door's leaf: one mesh with its solids, and no baked light.</summary>
    public static SceneObject Movable(string name, Action<LevelBuilder> draw)
    {
        var builder = new LevelBuilder(name);
        draw(builder);
        builder.Build(name).Shared().AddTo(builder.Root);
        return builder.Root;
    }

    private IDisposable BeginPiece((bool, float, (Vector3, Vector3)?) piece)
    {
        var outer = _piece;
        EndPiece();
        _piece = piece;
        return System.Reactive.Disposables.Disposable.Create(() =>
        {
            EndPiece();
            _piece = outer;
        });
    }

    private void EndPiece()
    {
        if (_room is null || VertexCount == 0)
            return;

        if (_piece.Cut is var (point, towards))
            Cut(point, towards);
        if (TriangleCount == 0)
        {
            Clear();
            return;
        }

        var (mesh, materials) = Build(_room.Name);
        _room.Pieces.Add(
            new StaticPiece(mesh, materials, Matrix4x4.Identity)
            {
                CastsShadows = _piece.CastsShadows,
                Detail = _piece.Detail,
            }
        );
        Clear();
    }
}
