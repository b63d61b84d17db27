using Content.Ui;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Game.Tests.MatchHud;

public sealed class HudMarkerTests : HudTest
{
    private List<ScreenTracker> Markers => Hud.HUDMarkerParent.GetAllInChildren<ScreenTracker>();

    [Fact]
    public void A_marker_stands_over_its_target_tells_its_distance_and_comes_and_goes_with_it()
    {
        var thing = Stage.Mark(HudMarkers.Objective.Value, new(3, 1, 12));
        Game.Step(2);
        thing.GetInChildren<HUDMarkerSpawner>()!.SpawnHudMarker();

        var seen = Stage.Camera.WorldToScreenPoint(thing.Transform.Position).AsVector2();
        Vector2.Distance(seen, Screen.CenterOf(Markers.ShouldHaveSingleItem())).ShouldBeLessThan(0.5f);
        Screen.ShownTexts.ShouldContain("12 m");

        thing.IsActive = false;
        Game.Step(2);
        Markers.ShouldBeEmpty();

        thing.IsActive = true;
        Game.Step(2);
        Markers.ShouldHaveSingleItem();
    }

    [Fact]
    public void What_is_asked_to_be_marked_after_it_was_taken_is_marked_once_it_is_back()
    {
        var thing = Stage.Mark(HudMarkers.Objective.Value, new(3, 1, 12));
        var spawner = thing.GetInChildren<HUDMarkerSpawner>()!;
        Game.Step(2);
        thing.IsActive = false;
        spawner.DestroyHudMarker();

        spawner.SpawnHudMarker();
        Game.Step(2);
        Markers.ShouldBeEmpty();

        thing.IsActive = true;
        Game.Step(2);
        Markers.ShouldHaveSingleItem();
    }

    [Fact]
    public void Of_several_ways_out_the_nearest_shines()
    {
        var (near, far) = (
            Stage.Mark(HudMarkers.Escape.Value, new(0, 0, 10)),
            Stage.Mark(HudMarkers.Escape.Value, new(4, 0, 30))
        );
        Game.Pass(0.5f);
        Brightness().ShouldBe([1, NearestMarker.Faint]);

        (near.Transform.Position, far.Transform.Position) = (new(0, 0, 40), new(4, 0, 20));
        Game.Pass(0.5f);
        Brightness().ShouldBe([NearestMarker.Faint, 1]);

        IEnumerable<float> Brightness() => Markers.Select(marker => marker.SceneObject.Get<CanvasGroup>()!.Alpha);
    }

    [Theory]
    [InlineData(30, 0, 2, true, 894, 0)]
    [InlineData(-3, 0, -10, true, -894, 0)]
    [InlineData(0, -3, -10, true, 0, -474)]
    [InlineData(30, 0, 2, false, 932, 0)]
    [InlineData(0, 30, 2, false, 0, 512)]
    public void A_target_out_of_sight_is_shown_on_its_side(
        float x,
        float y,
        float z,
        bool onCircle,
        float shownX,
        float shownY
    )
    {
        var thing = Stage.Mark(HudMarkers.Objective.Value, new(0, 0, 10));
        Game.Step(2);
        var marker = Markers[0];
        (marker._clampToUnitCircle, thing.Transform.Position) = (onCircle, new(x, y, z));

        Game.Step();
        var glides = marker._rectTransform.AnchoredPosition.Length() < 100;
        Game.Pass(0.5f);

        glides.ShouldBe(onCircle);
        Vector2.Distance(new(shownX, shownY), marker._rectTransform.AnchoredPosition).ShouldBeLessThan(1);
        Screen.ShownTexts.ShouldNotContain(text => text.EndsWith(" m"));
    }

    [Fact]
    public void Whatever_way_its_target_lies_a_marker_out_of_sight_keeps_clear_of_the_panels()
    {
        var thing = Stage.Mark(HudMarkers.Objective.Value, new(0, 0, 10));
        Game.Step(2);
        var panels = Hud
            .SceneObject.Require<HudArrangement>()
            ._elements.Where(element =>
                element.Opacity > 0 && element.SceneObject.Children.ToArray().Any(child => child.IsActiveInHierarchy)
            )
            .Select(element => element.RectTransform)
            .Where(panel => panel.AnchorMin != Anchor.Center)
            .ToList();
        for (var angle = 0f; angle < MathF.Tau; angle += 0.2f)
        {
            thing.Transform.Position = new(30 * MathF.Cos(angle), 30 * MathF.Sin(angle), 1);
            Game.Pass(0.7f);

            var marker = Markers[0]._rectTransform;
            marker.AnchoredPosition.Length().ShouldBeGreaterThan(250);
            panels.Where(panel => panel.ScreenRect.Overlaps(marker.ScreenRect)).ShouldBeEmpty($"at {angle}");
        }
    }

    [Fact]
    public void A_marker_that_has_to_stay_on_the_screen_from_now_on_is_there_at_once()
    {
        // Just before the camera's own plane, from where it is projected far away.
        Stage.Mark(HudMarkers.Objective.Value, new(10, 0, 0.01f));
        Game.Step(2);
        var marker = Markers[0];
        marker.SetScreenClamp(false);
        Game.Step();
        marker._rectTransform.AnchoredPosition.Length().ShouldBeGreaterThan(10_000);

        marker.SetScreenClamp(true);
        Game.Step();

        marker._rectTransform.Canvas!.Root.PixelRect.Contains(Screen.CenterOf(marker)).ShouldBeTrue();
    }

    [Fact]
    public void A_marker_is_gone_while_a_notice_would_cover_half_of_it()
    {
        var alerts = Hud.SceneObject.GetInChildren<AlertView>()!;
        var line = alerts._alertRectTransform.SceneObject.Parent!.RectTransform.ScreenRect.Center;
        var (eye, way) = Stage.Camera.ScreenPointToRay(line);
        Stage.Mark(HudMarkers.Objective.Value, eye + way * 12);
        Game.Step(2);
        Markers[0]._canvas.Enabled.ShouldBeTrue();

        alerts.CreateAlert("MRS MARLINSPIKE HAS LEFT", toUpperCase: false);
        Game.Pass(1);
        Markers[0]._canvas.Enabled.ShouldBeFalse();

        Game.Pass(3);
        Markers[0]._canvas.Enabled.ShouldBeTrue();
    }

    [Fact]
    public void The_line_about_the_police_which_is_always_there_hides_no_marker()
    {
        var police = Hud.SceneObject.GetInChildren<AssaultPresenter>()!;
        police.SetMissionPhase(AssaultPresenter.MissionPhase.Stealth);
        Game.Pass(2);
        var line = police._messagePanelRectTransform.ScreenRect;
        line.Width.ShouldBeGreaterThan(200);
        var (eye, way) = Stage.Camera.ScreenPointToRay(line.Center);
        Stage.Mark(HudMarkers.Objective.Value, eye + way * 12);
        Game.Step(2);

        Markers[0]._canvas.Enabled.ShouldBeTrue();
    }

    [Fact]
    public void A_marker_that_is_not_held_on_the_screen_hides_behind_the_camera()
    {
        Stage.Mark(HudMarkers.Objective.Value, new(0, 0, -10));
        Game.Step(2);

        Markers[0].SetScreenClamp(false);
        Game.Step();

        Markers[0]._canvas.Enabled.ShouldBeFalse();
    }
}
