using Content.Baking;
using Engine.Navigation;
using Engine.Physics;
using Engine.Scenes;

namespace Content.Tests.Levels;

public sealed class BankNavigationTests
{
    [Fact]
    public void On_the_baked_mesh_a_character_walks_to_every_post_and_round()
    {
        using var game = new TestApplication();
        using var cache = new TemporaryFolder();
        var level = BankTests.Unlit.Value.Clone();
        var start = level.Find("PlayerStart")!.Transform.Position;
        level.AddNavigation(new NavigationSettings { Anchors = [start] }, new BakeCache(cache.Path));
        var bank = level.Instantiate();
        var walker = Blockout.Character(start);
        var funnel = walker.SceneObject.Add<FunnelModifier>();
        var places = ((string[])["Crew", "Posts", "Rounds"]).SelectMany(group =>
            bank.Find(group)!.SelfAndDescendants()
        );

        foreach (var place in places.Where(place => place.Children.IsEmpty))
        {
            var path = game.Application.Navigation.Run(
                new NavigationPath(walker.FixedData.Position, place.Transform.Position, funnel.Apply)
            );
            path.Error.ShouldBeNull(place.Path);
            path.Points.ForEach(point => game.Walk(walker, to: point));

            Vector3.Distance(walker.FixedData.Position, place.Transform.Position).ShouldBeLessThan(1, place.Path);
        }
    }

    [Fact]
    public void A_link_that_ends_in_the_air_fails_the_bake()
    {
        using var cache = new TemporaryFolder();
        var level = new SceneObject("Yard");
        level.Add(new BoxCollider { Size = new Vector3(10, 1, 10) });
        var end = level.AddChild("End").Transform;
        end.Position = new Vector3(0, 5, 0);
        level.AddChild("Ladder").Add(new NavigationLink { End = end });

        Should
            .Throw<InvalidOperationException>(() =>
                level.AddNavigation(new NavigationSettings(), new BakeCache(cache.Path))
            )
            .Message.ShouldContain("Yard/Ladder at <0, 5, 0>");
    }
}
