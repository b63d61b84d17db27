using Content.Levels;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Ai;
using NavigationGraph = Engine.Navigation.NavigationGraph;

namespace Gallery.World;

/// <summary>
/// One storey of a level as those see it whom the computer plays, north up: ground in grey, covers in green with the side
/// they face, rounds in gold with a ring at each stop, links in red.
/// </summary>
internal sealed class MindMap(LevelPlan plan, SceneObject level, float low, float high)
{
    private static readonly Color Ground = Color.Hex(0x3A4654);
    private static readonly Color Wall = Color.Hex(0x0B0F16);
    private static readonly Color Solid = Color.Hex(0x8A97A6);
    private static readonly Color Shelter = Color.Hex(0x3FE08A);
    private static readonly Color Round = Color.Hex(0xFFC257);
    private static readonly Color Link = Color.Hex(0xFF5A50);

    private readonly Vector3 _least = plan.Rooms.Select(room => room.Bounds.Min).Aggregate(Vector3.Min);
    private readonly Vector3 _most = plan.Rooms.Select(room => room.Bounds.Max).Aggregate(Vector3.Max);

    public VectorSprite Draw()
    {
        var covers = Within<Cover>();
        var stops = Within<Waypoint>();
        var links = Within<NavigationLink>();
        return new()
        {
            Name = $"{plan.Name}{low}",
            Grid = new(_most.X - _least.X, _most.Z - _least.Z),
            Paths =
            [
                new(Box(new(_least, _most))) { Color = Wall },
                new(
                    string.Concat(
                        new NavigationGraph(level.Require<NavigationSurface>().Mesh)
                            .Nodes.ToArray()
                            .Where(node => IsHere(node.Position))
                            .Select(node =>
                                Box(
                                    new(
                                        new(node.Tile.Min.X, 0, node.Tile.Min.Y),
                                        new(node.Tile.Max.X, 0, node.Tile.Max.Y)
                                    )
                                )
                            )
                    )
                )
                {
                    Color = Ground,
                },
                new(
                    string.Concat(
                        plan.Rooms.Where(room => IsHere(room.Bounds.Min))
                            .SelectMany(room => room.Solids)
                            .Select(solid => Box(solid.Bounds))
                    )
                )
                {
                    Color = Solid with { A = 0.5f },
                },
                new(
                    string.Concat(
                        stops.SelectMany(
                            stop => stop._neighbours,
                            (stop, next) => Line(stop.Transform.Position, next.Transform.Position)
                        )
                    ),
                    0.08f
                )
                {
                    Color = Round with { A = 0.6f },
                },
                new(
                    string.Concat(
                        stops.Select(stop =>
                            Ring(stop.Transform.Position, stop.WaypointType.HasFlag(Waypoint.Type.Stop) ? 0.4f : 0.15f)
                        )
                    ),
                    0.12f
                )
                {
                    Color = Round,
                },
                new(
                    string.Concat(
                        links.Select(link => Line(link.StartPosition, link.EndPosition) + Ring(link.EndPosition, 0.1f))
                    ),
                    0.12f
                )
                {
                    Color = Link,
                },
                new(
                    string.Concat(
                        covers.Select(cover =>
                            Ring(cover.Position, 0.18f)
                            + Line(cover.Position, cover.Position + cover.CoverDirection * 0.7f)
                        )
                    ),
                    0.12f
                )
                {
                    Color = Shelter,
                },
            ],
        };
    }

    private List<T> Within<T>()
        where T : Component =>
        level.GetAllInChildren<T>(includeInactive: true).FindAll(each => IsHere(each.Transform.Position));

    private bool IsHere(Vector3 place) => place.Y >= low && place.Y < high;

    private string Box(Bounds box) =>
        FormattableString.Invariant(
            $"M{box.Min.X - _least.X:F2} {_most.Z - box.Max.Z:F2}h{box.Size.X:F2}v{box.Size.Z:F2}h{-box.Size.X:F2}z"
        );

    private string Line(Vector3 from, Vector3 to) =>
        FormattableString.Invariant(
            $"M{from.X - _least.X:F2} {_most.Z - from.Z:F2}L{to.X - _least.X:F2} {_most.Z - to.Z:F2}"
        );

    private string Ring(Vector3 middle, float radius) =>
        FormattableString.Invariant(
            $"M{middle.X - _least.X - radius:F2} {_most.Z - middle.Z:F2}a{radius:F2} {radius:F2} 0 0 1 {2 * radius:F2} 0a{radius:F2} {radius:F2} 0 0 1 {-2 * radius:F2} 0z"
        );
}
