using Engine.Physics;
using Engine.Scenes;
using Legacy.Arcade;
using Legacy.Rooms;

namespace Legacy.Tests.Arcade;

public sealed class ArcadeRoomsTests
{
    [Fact]
    public void Whoever_walks_through_the_arcade_has_only_the_rooms_in_sight_shown()
    {
        using var test = new TestApplication();
        var level = ArcadeLevel.Build();
        ArcadeRooms.Wire(level);
        var viewer = new SceneObject("Viewer");
        viewer.SetLayer(PhysX.Layers.SectorSystem, true);
        viewer.Add(new SphereCollider { Radius = 0.3f, IsTrigger = true });
        viewer.Add(new RigidBody { UseGravity = false, IsKinematic = true });
        viewer.Transform.Position = ArcadePlan.Start + Vector3.UnitY;
        test.Application.Scenes.Active.Add(level);
        test.Application.Scenes.Active.Add(viewer);

        string ShownAt(Vector3 place)
        {
            viewer.Transform.Position = place;
            test.Pass(2);
            var shown = ArcadePlan.Rooms.Where(room =>
                level.Find(room.Name)!.Find("Sector")!.Require<Sector>().IsShown
            );
            return string.Join(' ', shown.Select(room => room.Name));
        }

        ShownAt(new(2, 1, 10)).ShouldBe("Foyer");
        ShownAt(new(6.8f, 1, 10)).ShouldBe("Foyer Hall");
        ShownAt(new(14, 1, 10)).ShouldBe("Hall");
        ShownAt(new(21.6f, 1, 3.6f)).ShouldBe("Hall Office");
        ShownAt(new(29, 3.5f, 14)).ShouldBe("Workshop Roof");
    }
}
