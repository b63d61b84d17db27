using Engine.Input;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Game.Tests.MatchHud;

public sealed class HudLayoutTests : HudTest
{
    private const int HitPoints = 14;

    private RectTransform Vitals =>
        Hud.SceneObject.Require<HudArrangement>()._elements[HitPoints].SceneObject.RectTransform;

    private LayoutSettingsModel Layouts => Stage.Services.Resolve<SettingsModel>().LayoutSettings;

    [Fact]
    public void What_is_dragged_and_applied_stands_there_in_the_match_and_in_that_layout_alone()
    {
        var home = Vitals.ScreenRect.Center;
        Open();

        var corner = Game.Application.Device.ScreenSize - new Vector2(20);
        Screen.Drag(Screen.CenterOf(Frame), corner);
        Vitals.ScreenRect.Center.ShouldBe(home);
        Screen.Click("Apply");
        Vitals.AnchorMin.ShouldBe(Vector2.One);
        Vitals.ScreenRect.Max.X.ShouldBe(Game.Application.Device.ScreenSize.X, 1);

        Screen.Click("2");
        Vitals.ScreenRect.Center.ShouldBe(home);

        Screen.Drag(Screen.CenterOf(Frame), corner);
        Screen.Press(Key.Escape);
        Layouts.HUDLayout2.Value.Value.HitPointPanel.Anchors.ShouldBe(Vector2.Zero);
        Hud.HUDManager.IsSettingsScreenOpen.ShouldBeTrue();
    }

    [Fact]
    public void An_account_that_never_arranged_anything_keeps_the_hud_as_it_was_made()
    {
        var home = Vitals.ScreenRect.Center;

        Layouts.HUDLayout1.Value.Value = default;
        Open();

        Vitals.ScreenRect.Center.ShouldBe(home);
        Screen.CenterOf(Frame).ShouldBe(home);
    }

    [Fact]
    public void Whoever_was_shown_something_else_has_his_elements_back()
    {
        var cameras = Stage.Services.Resolve<CameraManager>();
        cameras.IsCutAway = true;
        Stage.Enter(CharacterState.Ready);
        Hud.HUDManager._hitPointPanel.IsActive.ShouldBeFalse();

        cameras.IsCutAway = false;
        Stage.Enter(CharacterState.Ready);
        Hud.HUDManager._hitPointPanel.IsActive.ShouldBeTrue();
    }

    private CustomizableElement Frame => Hud.HUDManager._settingsScreen._hudCustomizer._customizableElements[HitPoints];

    private void Open()
    {
        Hud.HUDManager.ToggleSettingsScreenActive();
        Game.Step(2);
        Screen.Click("Arrange the HUD");
    }
}
