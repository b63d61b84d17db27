/*
 * Builds the menu's map of the city as one scene under a scaled root, and returns the controller
 * that moves its camera. Each heist district gets a cell of land, cut from one rectangle by its
 * neighbours and by the river, and on it an open and a shut version that presenters choose
 * between. Land is passed about as a list of (x, z) corners that must stay convex and run
 * counter-clockwise, for the ground, its side normals and the placing of houses rely on both.
 */
using BackendData;
using Content.Baking;
using Content.Geometry;
using Content.Looks;
using Content.Materials;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace Content.Levels;

/// <summary>The city as an architect's model at night: a raised plate for each district, around its heist.</summary>
[Package("MainMenus")]
internal static class CityModel
{
    private const float Scale = 0.1f;
    /// <summary>
    /// Houses divides its coordinates by this and scales the mesh by it, so the two cancel; only
    /// sizes given undivided shrink, as the roof's 2 does to 0.2.
    /// </summary>
    private const float Metres = 0.1f;
    private const float FieldOfView = 45;
    /// <summary>
    /// Opposite corners of the land before it is cut, as (x, z): a Vector2's Y is the scene's z
    /// throughout.
    /// </summary>
    private static readonly Vector2 Low = new(-108, -86);
    private static readonly Vector2 High = new(92, 72);

    /// <summary>Far from the bank, whose lamps do not reach it.</summary>
    private static readonly Vector3 Place = new(4000, 0, 0);

    private static readonly (District District, Vector2 Place)[] Districts =
    [
        .. Queues
            .All.Where(queue => queue.IsHeist && queue.District != District.None)
            .Select(queue => (queue.District, queue.Location)),
    ];

    public static Entry<CameraMapController> Map { get; } =
        new(() =>
        {
            var root = new SceneObject("City");
            root.Transform.Position = Place;

            // As small as a model on a table, so that the street's haze leaves it clear.
            root.Transform.LocalScale = new(Scale);
            root.Add<SmartInjectionRoot>();
            var ground = new MeshBuilder();
            // The water's top lies at -1.6 and the sides of the plates reach down to -2, so no gap
            // shows beneath them.
            ground
                .Use(Palette.Plain(0x0A1A2A, 0.75f))
                .Block(new(Low.X - 300, -3, Low.Y - 200), new(High.X + 300, -1.6f, High.Y + 400));
            ground.Build("Water").AddTo(root);
            foreach (var (district, place) in Districts)
            {
                AddDistrict(root.AddChild(district.ToString()), district, place);
            }

            Light(root);
            var eye = root.AddChild("Eye");
            eye.Transform.LocalPosition = new(-8, 126, -124);
            // A world rotation worked out from local positions, which holds only while the root is
            // moved and evenly scaled but never turned.
            eye.Transform.Rotation = Quaternion.LookRotation(new Vector3(-8, 0, 14) - eye.Transform.LocalPosition);
            var camera = eye.AddVirtualCamera(FieldOfView);
            (camera.Priority, camera.FarClip) = (100, 900);
            return root.Add(
                new CameraMapController
                {
                    _camera = camera,
                    MovementTime = 5,
                    BoundsX = new(-60, 70),
                    // No further south: the northern pins would come to lie under the screen's title.
                    BoundsZ = new(-126, -80),
                    InitialFOV = FieldOfView,
                    MinFOV = 22,
                    MaxFOV = 46,
                }
            );
        });

    private static void AddDistrict(SceneObject owner, District district, Vector2 place)
    {
        var (land, open) = (Cell(place), owner.AddChild("Open"));
        var shut = owner.AddChild("Shut");
        Ground(open, land, 0x1B2A3D);
        Ground(shut, land, 0x14181F);
        // Both versions use the same seed, place and land, so the same houses stand in each and
        // only the paints differ.
        Houses(open, place, land, new Random(7 + (int)district), Palette.Tower, roof: 0x2C3E56);
        Houses(shut, place, land, new Random(7 + (int)district), Palette.Plain(0x20262F), roof: 0x2A313C);
        owner.Add(
            new DistrictOpenPresenter
            {
                _openPresenter = owner.Add(
                    new BoolActivateSceneObjectPresenter { _trueParent = open, _falseParent = shut }
                ),
            }
        );

        // Both strips follow the same edge; the border's is 0.9 wide against the rim's 0.4, so it
        // juts out 0.25 on either side. It has a child of its own, apart from the rim, and its
        // renderer goes to the presenter.
        var (rim, light) = (new MeshBuilder(), new MeshBuilder());
        Outline(rim, land, Palette.Glow(0x3E5A78, 1), 0.4f);
        Outline(light, land, Palette.Glow(0x2EE6C5, 2.4f), 0.9f);
        rim.Build("Rim").AddTo(owner);
        owner.Add(
            new DistrictBorderPresenter { _borderRenderer = light.Build("Border").AddTo(owner.AddChild("Border")) }
        );
        owner.Add(new StaticDistrictBinder { _district = district });
    }

    private static void Light(SceneObject root)
    {
        var moon = root.AddChild("Moon");
        moon.Transform.Rotation = Quaternion.Euler(48, 35);
        moon.Add(
            new Light
            {
                Kind = LightKind.Directional,
                Color = Color.Hex(0x9DBBE8),
                Intensity = 0.9f,
                CastsShadows = true,
            }
        );
    }

    /// <summary>All that lies nearer to this place than to any other.</summary>
    private static List<Vector2> Cell(Vector2 place)
    {
        List<Vector2> land = [Low, new(High.X, Low.Y), High, new(Low.X, High.Y)];
        // Places are compared rather than districts: an equal place would give a zero vector to
        // normalize.
        foreach (var (_, other) in Districts.Where(each => each.Place != place))
        {
            var normal = Vector2.Normalize(other - place);
            // Stops 1.6 short of the halfway line. With places at x 0 and x 20 the limits are 8.4
            // and 11.6, which leaves a channel 3.2 wide.
            land = Cut(land, normal, Vector2.Dot((place + other) / 2, normal) - 1.6f);
        }

        // The river.
        var along = Vector2.Normalize(new Vector2(-0.1f, 1));
        // South of z -50 the land keeps what measures at most -49 along this direction, elsewhere
        // what measures at least -40, so the river is 9 wide.
        return place.Y < -50 ? Cut(land, along, -49) : Cut(land, -along, 40);
    }

    /// <summary>
    /// Clips a convex outline to the half-plane where the dot product with the normal is at most
    /// the limit, keeping the corners' order. Nothing is left if all corners lie beyond it.
    /// </summary>
    private static List<Vector2> Cut(List<Vector2> land, Vector2 normal, float limit)
    {
        List<Vector2> kept = [];
        foreach (var (from, to) in Sides(land))
        {
            var (a, b) = (Vector2.Dot(from, normal) - limit, Vector2.Dot(to, normal) - limit);
            if (a <= 0)
            {
                kept.Add(from);
            }

            // The side crosses the line. With a = -2 and b = 6 the crossing lies at 2/8, a quarter
            // of the way; as just one of them is negative, a - b cannot be zero.
            if (a < 0 != b < 0)
            {
                kept.Add(Vector2.Lerp(from, to, a / (a - b)));
            }
        }

        return kept;
    }

    private static void Ground(SceneObject owner, List<Vector2> land, uint color)
    {
        var mesh = new MeshBuilder();
        mesh.Use(Palette.Plain(color, 0.7f));
        var top = land.ConvertAll(point => mesh.Vertex(new(point.X, 0, point.Y), Vector3.UnitY, point));
        // A fan from the first corner covers the land only because it is convex.
        for (var i = 2; i < top.Count; i++)
        {
            mesh.Triangle(top[0], top[i], top[i - 1]);
        }

        foreach (var (from, to) in Sides(land))
        {
            // The outward side of a counter-clockwise outline: a side running towards +x gives a
            // normal of -z. Each side has vertices of its own, so its edge with the top stays
            // sharp.
            var normal = Vector3.Normalize(new((to - from).Y, 0, -(to - from).X));
            mesh.Quad(
                mesh.Vertex(new(from.X, 0, from.Y), normal, from),
                mesh.Vertex(new(to.X, 0, to.Y), normal, to),
                mesh.Vertex(new(to.X, -2, to.Y), normal, to),
                mesh.Vertex(new(from.X, -2, from.Y), normal, from)
            );
        }

        mesh.Build("Land").AddTo(owner);
    }

    /// <summary>
    /// The remainder joins the last corner to the first.
    /// </summary>
    private static IEnumerable<(Vector2 From, Vector2 To)> Sides(List<Vector2> land) =>
        land.Select((point, i) => (point, land[(i + 1) % land.Count]));

    private static void Outline(MeshBuilder mesh, List<Vector2> land, Paint paint, float width)
    {
        mesh.Use(paint);
        foreach (var (from, to) in Sides(land))
        {
            var way = to - from;
            // The angle is taken from the z axis, along which the box is long, hence x before y: a
            // side towards +x gives 90 degrees.
            var yaw = float.RadiansToDegrees(MathF.Atan2(way.X, way.Y));
            using var _ = mesh.At((from.X + to.X) / 2, 0.15f, (from.Y + to.Y) / 2, yaw);
            mesh.Box(Vector3.Zero, new(width, 0.3f, way.Length()));
        }
    }

    private static void Houses(
        SceneObject owner,
        Vector2 place,
        List<Vector2> land,
        Random random,
        Paint walls,
        uint roof
    )
    {
        const float Lot = 5.2f;
        var mesh = new MeshBuilder();
        using var _ = mesh.Scaled(Metres);
        for (var x = Low.X; x < High.X; x += Lot)
        {
            for (var z = Low.Y; z < High.Y; z += Lot)
            {
                // Four random numbers are drawn for each lot before any lot is skipped, so a
                // change of border does not reshuffle the houses that remain.
                var (middle, size) = (new Vector2(x, z), 3.1f + random.NextSingle() * 0.9f);
                var nearness = MathF.Exp(-Vector2.Distance(middle, place) / 15);
                // Far away a house is 1.6 to 3.8 high; the rest fades with distance, to about 0.37
                // of its strength at 15 units from the place.
                var height = 1.6f + random.NextSingle() * 2.2f + nearness * (3 + random.NextSingle() * 13);
                var isPark = random.NextSingle() < 0.1f;
                // The widest house is 4 across, so its corners lie 2.83 from its middle and the
                // margin of 3.4 keeps them off the edge.
                if (
                    isPark
                    || Vector2.Distance(middle, place) < 4.4f
                    || !Sides(land).All(side => IsInside(middle, side, 3.4f))
                )
                {
                    continue;
                }

                var (low, high) = (
                    new Vector3(x - size / 2, 0, z - size / 2) / Metres,
                    new Vector3(x + size / 2, height, z + size / 2) / Metres
                );
                mesh.Use(walls).Block(low, high);
                mesh.Use(Palette.Plain(roof, 0.6f)).Block(low with { Y = high.Y }, high + new Vector3(0, 2, 0));
            }
        }

        mesh.Build("Houses").AddTo(owner);
    }

    /// <summary>
    /// Measures how far the point lies to the left of the side, which is inwards for a
    /// counter-clockwise outline; it must pass for every side to lie within the land.
    /// </summary>
    private static bool IsInside(Vector2 point, (Vector2 From, Vector2 To) side, float margin)
    {
        var way = Vector2.Normalize(side.To - side.From);
        return Vector2.Dot(point - side.From, new(-way.Y, way.X)) > margin;
    }
}
