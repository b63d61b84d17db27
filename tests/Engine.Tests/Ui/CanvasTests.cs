using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;

namespace Engine.Tests.Ui;

public sealed class CanvasTests : CanvasTest
{
    [Theory]
    [InlineData(1280, 720, 1060, 20, 200, 100)]
    [InlineData(3440, 1440, 3000, 40, 400, 200)]
    [InlineData(960, 1080, 795, 15, 150, 75)]
    public void A_pinned_rectangle_keeps_its_corner_on_any_screen(
        int screenX,
        int screenY,
        int x,
        int y,
        int width,
        int height
    )
    {
        var rect = Screen.Root.AddRect("Ammo").RectTransform.Pin(Anchor.BottomRight, new(300, 150), new(-30, 30));

        Game.Application.Device.ScreenSize = new Vector2(screenX, screenY);
        Game.Step();

        rect.PixelRect.ShouldBe(new Rect(x, y, width, height));
        rect.ScreenToLocal(new Vector2(x, y)).X.ShouldBe(-300, 0.01);
    }

    [Fact]
    public void Anchors_can_be_changed_while_the_place_is_restored()
    {
        var rect = Screen.Box("Button", 100, 100, 80, 80).RectTransform;
        var (place, pixels) = (rect.LocalPosition, rect.PixelRect);

        rect.AnchorMin = rect.AnchorMax = Anchor.BottomRight;
        rect.LocalPosition = place;

        rect.PixelRect.ShouldBe(pixels);
        rect.AnchoredPosition.ShouldBe(new Vector2(-1820, 980));
    }

    [Fact]
    public void An_instance_takes_the_size_of_its_new_parent_all_the_way_down()
    {
        var template = new SceneObject("Panel", new RectTransform().Fill(10));
        template.AddRect("Inner").RectTransform.Fill(5);

        var inner = template.Instantiate(Screen.Root).Find("Inner")!;

        inner.RectTransform.PixelRect.ShouldBe(new Rect(15, 15, 1890, 1050));
    }

    [Fact]
    public void A_canvas_stays_on_the_screen_when_it_is_moved_and_fills_another_when_it_is_nested()
    {
        Game.Application.Device.ScreenSize = new Vector2(1280, 720);
        var other = new TestCanvas(Game).Root;
        Game.Step();

        other.Transform.ResetLocal();
        Game.Step();
        other.RectTransform.PixelRect.ShouldBe(Screen.Canvas.PixelRect);

        other.SetParent(Screen.Box("Slot", 0, 0, 300, 150), keepWorldPose: false);
        other.RectTransform.PixelRect.ShouldBe(new Rect(0, 620, 200, 100));
    }

    [Fact]
    public void Sorting_groups_and_disabled_canvases_decide_what_is_seen_and_hit()
    {
        var raised = AddButton("Raised").SceneObject.Add(new Canvas { OverrideSorting = true, SortingOrder = 5 });
        var plain = AddButton("Plain");
        var overlay = new TestCanvas(Game, "Overlay", sortingOrder: 2);
        var group = AddButton("Overlay", parent: overlay.Root).SceneObject.Add<CanvasGroup>();
        Screen.ShownTexts.ShouldBe(["Plain", "Overlay", "Raised"]);
        var hits = new List<Graphic>();
        Screen.Ui.RaycastAll(Screen.CenterOf(plain), hits);
        hits.Select(hit => hit.Name).ShouldBe(["Raised", "Overlay", "Plain"]);

        raised.Enabled = false;
        group.Alpha = 0;
        Screen.Click(plain);
        group.BlocksRaycasts = false;
        Game.Pass(0.4f);
        Screen.Click(plain);

        Screen.ShownTexts.ShouldBe(["Plain"]);
        Clicked.ShouldBe(["Overlay", "Plain"]);
    }

    [Theory]
    [InlineData(false, false, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    public void A_mask_lets_the_pointer_through_where_it_hides(bool isInverted, bool isCutOut, bool isHitInside)
    {
        var mask = Screen.Box("Mask", 0, 0, 100, 50).Add(new Mask { IsInverted = isInverted });
        AddButton("Wide", parent: mask.SceneObject).TargetGraphic!.IsCutOut = isCutOut;

        (Screen.Ui.Raycast(new Vector2(50, 1060)) is not null).ShouldBe(isHitInside);
        (Screen.Ui.Raycast(new Vector2(150, 1060)) is not null).ShouldBe(!isHitInside);
    }

    [Fact]
    public void A_pin_in_the_world_follows_its_camera_and_is_gone_behind_it()
    {
        var camera = Game.Create("Camera").Add<Camera>();
        var map = Game.Create("Map").AddChild("Pin", new RectTransform());
        map.Add(new Canvas { Space = CanvasSpace.World, WorldCamera = camera });
        (map.Transform.Position, map.Transform.LocalScale) = (new Vector3(2, 0, 10), new Vector3(0.01f));
        var pin = AddButton("Pin", -50, 25, map);

        camera.Transform.Position = new Vector3(-3, 1, 0);
        Game.Step();
        Screen.Click(camera.WorldToScreenPoint(map.Transform.Position).AsVector2());
        Clicked.ShouldBe([pin.Name]);

        camera.Transform.Position = new Vector3(2, 0, 20);
        Screen.ShownTexts.ShouldBeEmpty();
    }

    [Fact]
    public void A_cross_fade_leaves_the_colour_alone_and_a_scaled_one_waits_out_a_pause()
    {
        var (scaled, unscaled) = (Screen.Root.AddRect("A").Add<Image>(), Screen.Root.AddRect("B").Add<Image>());
        Game.Application.Clock.TimeScale = 0;

        scaled.CrossFadeAlpha(0, 1, isUnscaled: false);
        unscaled.CrossFadeAlpha(0, 1);
        Game.Pass(0.5f);

        scaled.RenderedAlpha.ShouldBe(1);
        unscaled.RenderedAlpha.ShouldBe(0.5f, 0.01);
        unscaled.Alpha.ShouldBe(1);
    }

    [Fact]
    public void A_screen_at_rest_changes_nothing_and_allocates_nothing()
    {
        Screen.Hover(AddList(20));
        Game.Pass(1);
        var version = Screen.Ui.Version;

        Allocations.Of(() => Game.Step()).ShouldBe(0);
        Screen.Ui.Version.ShouldBe(version);
    }
}
