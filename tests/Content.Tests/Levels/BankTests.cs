using Content.Levels;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;

namespace Content.Tests.Levels;

public sealed class BankTests : IDisposable
{
    internal static readonly Lazy<SceneObject> Unlit = new(() => Bank.Draw().Root);

    private readonly TestApplication _game = new();
    private readonly SceneObject _bank;

    public BankTests() => _bank = _game.Application.Scenes.Active.Add(Unlit.Value.Clone());

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("the vault", Bank.Floor, new[] { 0f, -5, 0, 34 })]
    [InlineData("the study", Bank.Floor, new[] { 0f, -5, 0, 3.5f, 4.6f, 3.5f, 4.6f, 6.3f, 11.5f, 6.3f })]
    [InlineData(
        "the far gallery",
        Bank.Floor + 4,
        new[] { 0f, -5, 0, 2.8f, -6, 2.8f, -6.6f, 1.3f, -8.1f, 1.3f, -8.1f, 9, -7, 9, -7, 18.4f, 7, 18.4f, 7, 2 }
    )]
    public void One_can_walk_from_the_street_to(string goal, float height, float[] way)
    {
        var walker = Blockout.Character(_bank.Find("PlayerStart")!.Transform.Position);

        foreach (var stop in way.Chunk(2).Select(pair => new Vector3(pair[0], 0, pair[1])))
        {
            _game.StepUntil(
                () =>
                {
                    var ahead = (stop - walker.FixedData.Position).Flat;
                    walker.SetInputDirection(ahead.Normalized);
                    return ahead.Length() < 0.25f;
                },
                seconds: 20
            );
        }

        walker.FixedData.Position.Y.ShouldBe(height, 0.05f, goal);
    }

    [Fact]
    public void Everybody_has_room_to_stand_at_his_place_and_ground_below_it()
    {
        var places = ((string[])["PlayerStart", "Crew", "Posts", "Rounds"])
            .SelectMany(group => _bank.Find(group)!.SelfAndDescendants())
            .Where(place => place.Children.IsEmpty);

        foreach (var place in places)
        {
            var (feet, physics) = (place.Transform.Position, _game.Application.Physics);
            physics
                .Check(
                    Shape.Capsule(feet + new Vector3(0, 0.4f, 0), feet + new Vector3(0, 1.5f, 0), 0.3f),
                    LayerMask.All
                )
                .ShouldBeFalse(place.Path);
            physics
                .Linecast(feet + Vector3.UnitY, feet - Vector3.UnitY * 0.02f, LayerMask.All)
                .ShouldBeTrue(place.Path);
        }
    }

    [Fact]
    public void Nobody_can_leave_the_world_sideways_or_downwards()
    {
        var random = new SeededRandom(1);

        foreach (var view in _bank.Find("Views")!.Children)
        {
            for (var i = 0; i < 500; i++)
            {
                var way = random.OnUnitSphere();
                way.Y = -MathF.Abs(way.Y) / 8;
                var eye = view.Transform.Position;
                _game
                    .Application.Physics.Linecast(eye, eye + way.Normalized * 70, LayerMask.All)
                    .ShouldBeTrue($"from {view.Name} along {way}");
            }
        }
    }
}
