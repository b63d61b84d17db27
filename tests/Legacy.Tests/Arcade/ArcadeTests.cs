using Engine.Audio;
using Engine.Device;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Arcade;
using Legacy.Effects;
using Legacy.Settings;

namespace Legacy.Tests.Arcade;

public sealed class ArcadeTests
{
    [Fact]
    public void Every_room_of_the_arcade_is_closed_but_for_its_doorways()
    {
        using var test = new TestApplication();
        test.Application.Scenes.Active.Add(ArcadeLevel.Build());
        test.Step();
        bool IsBlocked(Vector3 from, Vector3 way) => test.Application.Physics.Linecast(from, from + way, LayerMask.All);

        foreach (var room in ArcadePlan.Rooms)
        {
            var floor = room.Bounds.Center with { Y = room.Bounds.Min.Y };
            (
                IsBlocked(floor + Vector3.UnitY, -Vector3.UnitY * 0.9f),
                IsBlocked(floor + Vector3.UnitY, -Vector3.UnitY * 1.1f)
            ).ShouldBe((false, true), room.Name);
        }

        foreach (var doorway in ArcadePlan.Doorways)
        {
            var (center, size) = (doorway.Bounds.Center, doorway.Bounds.Size);
            var way = size.Y < 1 ? Vector3.UnitY : Vector3.UnitX;
            var beside = center + Vector3.UnitZ * size.Z * 0.6f;
            (IsBlocked(center - way / 2, way), IsBlocked(beside - way, 2 * way)).ShouldBe((false, true), doorway.Name);
        }
    }

    [Fact]
    public void No_exhibit_turns_the_players_own_settings()
    {
        using var folder = new TemporaryFolder();
        using var test = new TestApplication(new() { Device = new DeviceInfo { DataFolder = folder.Path } });
        string Settings()
        {
            SettingsManager.Save();
            return File.ReadAllText(SettingsDataAccess.SettingsFileName!);
        }

        SettingsManager.Init();
        var own = Settings();
        test.Application.Scenes.Active.Add(ArcadeLevel.Build());
        test.Pass(10);
        Settings().ShouldBe(own);
    }

    [Fact]
    public void A_blow_sends_the_needle_up_and_sets_the_sign_swinging()
    {
        using var test = new TestApplication();
        var corner = test.Application.Scenes.Active.Add(Corner.Of(HighStriker.StrengthTester).Build());
        var (needle, sign) = (corner.Find("StrikerNeedle")!.Transform, corner.Find("Hinge")!.Transform);
        test.Step();

        corner.Require<HighStriker>().Strike(1);
        test.Pass(0.3f);
        sign.LocalRotation.ShouldNotBe(Quaternion.Identity);
        test.Pass(1.2f);
        needle.LocalPosition.Y.ShouldBe(2.6f, 1e-3);
    }

    [Fact]
    public void The_door_sign_gives_way_to_what_is_more_important_and_comes_back()
    {
        using var test = new TestApplication();
        var corner = test.Application.Scenes.Active.Add(Corner.Of(OpeningHours.DoorSign).Build());
        var (open, lamp) = (corner.Find("Open")!, corner.Find("DoorLamp")!.Require<MeshRenderer>());
        test.Pass(8);
        (open.IsActive, lamp.Enabled).ShouldBe((true, false));
        test.Pass(5);
        (open.IsActive, lamp.Enabled).ShouldBe((false, true), "somebody sweeps");
        test.Pass(3);
        (open.IsActive, lamp.Enabled).ShouldBe((true, false));
    }

    [Fact]
    public void The_film_begins_anew_between_its_stills()
    {
        using var test = new TestApplication();
        var corner = test.Application.Scenes.Active.Add(Corner.Of(FilmScreen.Matinee).Build());
        var film = corner.GetInChildren<UVTextureAnimator>()!;
        test.Pass(1);
        var pictures = corner
            .GetAllInChildren<MeshRenderer>()
            .Where(renderer => renderer.Name == "Sheet")
            .Select(renderer => renderer.SharedMaterial?.Albedo)
            .ToList();
        pictures.ShouldAllBe(picture => picture != null);
        pictures.Distinct().Count().ShouldBe(3);
        for (var i = 0; i < 120; i++)
        {
            test.Step();
            film.IsPlaying.ShouldBeTrue();
        }
    }

    [Fact]
    public void The_jukebox_fades_in_and_its_bars_go_along()
    {
        using var test = new TestApplication();
        var corner = test.Application.Scenes.Active.Add(Corner.Of(Jukebox.MusicBox).Build());
        test.Pass(2);

        var source = corner.Require<AudioSource>();
        (source.IsPlaying, source.Volume, source.Clip!.Name).ShouldBe((true, 1, "Rainy window"));
        corner.Find("JukeboxBar")!.Transform.LocalScale.Y.ShouldBeGreaterThan(0.15f);
    }
}
