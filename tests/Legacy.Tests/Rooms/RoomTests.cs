using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Arcade;
using Legacy.Rooms;
using Legacy.Settings;
using static Legacy.Rooms.LODDefs;

namespace Legacy.Tests.Rooms;

/// <summary>Three rooms in a row along x, 10 m each, with a door between the second and the third.</summary>
public sealed class RoomTests : IDisposable
{
    private readonly TestApplication _test = new();
    private readonly SceneObject _viewer;
    private readonly Portal _door;
    private readonly Sector[] _rooms;
    private readonly Renderer _window;

    public RoomTests()
    {
        _window = Box();
        _door = _test.Create("Door").Add<Portal>();
        _door.Transform.Position = new(15, 0, 30);
        _rooms = [.. Enumerable.Range(0, 3).Select(AddRoom)];
        _rooms[0].AddConnection(_rooms[1], null).ShouldBeTrue();
        _rooms[1].AddConnection(_rooms[0], null);
        _rooms[1].AddConnection(_rooms[2], _door);
        _rooms[2].AddConnection(_rooms[1], _door);
        foreach (var room in _rooms[1..])
        {
            room.m_MeshRenderers[(int)LOD.Always].m_SharedMeshRenderers.Add(_window);
        }

        _viewer = _test.Create("Viewer");
        _viewer.SetLayer(PhysX.Layers.PlayerTriggerCollider, true);
        _viewer.Add(new SphereCollider { Radius = 0.3f, IsTrigger = true });
        _viewer.Add(new RigidBody { UseGravity = false, IsKinematic = true });
        GoTo(-100);
    }

    private string Shown => string.Join(' ', Enumerable.Range(0, 3).Where(room => _rooms[room].IsShown));

    public void Dispose() => _test.Dispose();

    [Fact]
    public void Rooms_are_seen_through_open_doors_only()
    {
        (Shown, _window.Enabled).ShouldBe(("", false));
        GoTo(0);
        (Shown, _window.Enabled).ShouldBe(("0 1", true));
        _door.Open();
        Shown.ShouldBe("0 1 2");
        _door.Close();
        GoTo(20);
        (Shown, _window.Enabled).ShouldBe(("2", true));
        GoTo(-100);
        (Shown, _window.Enabled).ShouldBe(("", false));
    }

    [Fact]
    public void What_two_rooms_share_goes_only_with_the_last_of_them()
    {
        _door.Open();
        GoTo(0);
        _rooms[2].SceneObject.Destroy();
        _test.Step(2);
        (Shown, _window.Enabled).ShouldBe(("0 1", true));
        _rooms[1].SceneObject.Destroy();
        _test.Step(2);
        (Shown, _window.Enabled).ShouldBe(("0", false));
    }

    [Fact]
    public void A_room_whose_own_script_opens_a_door_lets_go_of_what_it_shares()
    {
        var opener = _test.Create("Opener").Add(new Opener { Door = _door, Enabled = false });
        _rooms[1].m_Scripts[(int)LOD.Always].m_Objects.Add(opener);
        GoTo(0);
        (Shown, _window.Enabled).ShouldBe(("0 1 2", true));
        GoTo(-100);
        (Shown, _window.Enabled).ShouldBe(("", false));
    }

    [Fact]
    public void A_room_that_comes_later_leaves_on_what_the_viewer_sees()
    {
        GoTo(0);
        var late = AddRoom(5);
        late.m_MeshRenderers[(int)LOD.Always].m_SharedMeshRenderers.Add(_window);
        _test.Step(2);
        _window.Enabled.ShouldBeTrue();
        GoTo(-100);
        _window.Enabled.ShouldBeFalse();
    }

    [Fact]
    public void A_doorway_forgets_who_stood_in_it_while_it_is_off()
    {
        _door.SceneObject.Add(new BoxCollider { Size = new(2), IsTrigger = true });
        _door.Transform.Position = new(30, 0, 0);
        var watcher = _door.SceneObject.Add<PortalOpenCloseBasedOnOCC>();
        GoTo(30);
        _door.InOpened().ShouldBeTrue();
        watcher.Enabled = false;
        GoTo(80);
        watcher.Enabled = true;
        _test.Step(2);
        _door.InOpened().ShouldBeFalse();
        GoTo(30);
        _door.InOpened().ShouldBeTrue();
    }

    [Fact]
    public void A_door_that_rooms_hold_open_shuts_with_the_last_viewer()
    {
        var gate = _test.Create("Gate").Add<Portal>();
        gate.m_IsOpened = 1;
        gate.GroupClose();
        gate.GroupClose();
        gate.InOpened().ShouldBeFalse();
        gate.GroupOpen();
        gate.InOpened().ShouldBeTrue();
        gate.GroupOpen();
        gate.GroupClose();
        gate.InOpened().ShouldBeTrue();
        gate.GroupClose();
        gate.InOpened().ShouldBeFalse();
    }

    [Fact]
    public void The_players_choice_of_models_brings_other_things()
    {
        var (rich, plain) = (Box(), Box());
        var room = AddRoom(5);
        room.m_MeshRenderers[(int)LOD.High].m_MeshRenderers.Add(rich);
        room.m_MeshRenderers[(int)LOD.Low].m_ExclusiveMeshRenderers.Add(plain);
        GoTo(50);
        (rich.Enabled, plain.Enabled).ShouldBe((true, false));
        _test.Create().Add<ArcadeQuality>();
        VideoSettings.Current.m_Models.Value = VideoQuality.Low;
        (rich.Enabled, plain.Enabled).ShouldBe((false, true));
        GoTo(-100);
        (rich.Enabled, plain.Enabled).ShouldBe((false, false));
    }

    [Theory]
    [InlineData("Crate", "Always")]
    [InlineData("Crate###[G:LM]", "Low Medium")]
    [InlineData("Crate###[a:U][g:hu]", "High Ultra")]
    [InlineData("Crate###[A:U]", "Always")]
    public void A_name_says_at_which_levels_of_detail_a_thing_is_there(string name, string expected) =>
        string.Join(' ', GetLODs(name)).ShouldBe(expected);

    private MeshRenderer Box() => _test.Create("Box").Add<MeshRenderer>();

    private Sector AddRoom(int index)
    {
        var room = _test.Create($"Room {index}");
        room.Transform.Position = new(index * 10, 0, 0);
        room.Add(new BoxCollider { Size = new(10), IsTrigger = true });
        return room.Add<Sector>();
    }

    private void GoTo(float x)
    {
        _viewer.Transform.Position = new(x, 0, 0);
        _test.Step(4);
    }

    private sealed class Opener : Component
    {
        public required Portal Door { get; init; }

        protected override void OnEnable() => Door.Open();
    }
}
