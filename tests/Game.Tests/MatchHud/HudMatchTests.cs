using Engine.Input;
using Engine.Ui;
using Game.Tests.Matches;
using Game.Tests.Presentation;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.UI.HUD;
using static RadazUvodarIderezi.Scripts.Simulation.GameControls;
using static RadazUvodarIderezi.Scripts.Simulation.InputActionId.Action;

namespace Game.Tests.MatchHud;

public sealed class HudMatchTests
{
    [Fact]
    public void The_menu_of_a_match_needs_nothing_but_a_gamepad()
    {
        using var match = TestMatch.Start("OrionDeathMatch");
        var (player, screen) = (match.Host, match.Host.Game.Screen);
        var editor = player.Scope.Resolve<HUDCharacterPresenter>().HUDManager._settingsScreen._hudCustomizer;
        match.Pass(2);

        Press(GamepadButton.Start, GamepadButton.DpadDown, GamepadButton.South);
        screen.ShownTexts.ShouldContain("Vertical field of view");
        Press(GamepadButton.RightShoulder);
        screen.ShownTexts.ShouldContain("Voices");

        Press(GamepadButton.East, GamepadButton.DpadDown, GamepadButton.South);
        var first = editor.CurrentlySelectedElement!;
        Press(GamepadButton.RightShoulder);
        var second = editor.CurrentlySelectedElement!;
        Press(GamepadButton.DpadUp, GamepadButton.DpadUp, GamepadButton.DpadRight);
        second.ShouldNotBe(first);
        (first.Scale, second.Scale > 1).ShouldBe((1, true));

        Press(GamepadButton.East);
        screen.ShownTexts.ShouldContain("Apply the changes?");
        Press(GamepadButton.South, GamepadButton.DpadDown);
        Press(GamepadButton.South, GamepadButton.DpadLeft, GamepadButton.South);
        match.Until(() => player.IsInMenus);

        void Press(params GamepadButton[] buttons)
        {
            foreach (var button in buttons)
            {
                screen.Press(button);
                match.Pass(0.6f);
            }
        }
    }

    [Fact]
    public void A_player_alone_fires_reloads_changes_firearms_is_hit_pauses_and_leaves()
    {
        using var match = TestMatch.Start("OrionDeathMatch");
        var (player, screen) = (match.Host, match.Host.Game.Screen);
        var hud = player.Scope.Resolve<HUDCharacterPresenter>();
        match.Pass(6);
        var (magazine, health) = (
            hud._ammoPresenter[0]._ammoInMagazineText,
            hud._healthAndArmourTextPresenter._currentHealthText
        );
        var (full, healthy) = (int.Parse(magazine.Value), int.Parse(health.Value));

        player.Hold(Fire, 0.4f);
        int.Parse(magazine.Value).ShouldBeLessThan(full);
        player.Press(Reload);
        match.Until(() => magazine.Value == $"{full}", seconds: 6);

        var carried = player.Hero.Require<Loadout>();
        foreach (var (key, drawn) in new[] { (SecondFirearm, 1), (SecondFirearm, 1), (FirstFirearm, 0) })
        {
            player.Press(key);
            match.Pass(2);
            carried.EquippedFirearmIndex.ShouldBe((sbyte)drawn);
        }

        player.Hero.Require<DamageReceiver>().TakeFallDamage(390, player.Position, player.Position);
        match.Pass(0.3f);
        int.Parse(health.Value).ShouldBeLessThan(healthy);
        hud._damageBleedEffect._bleedEffectImage.Alpha.ShouldBeGreaterThan(0);

        screen.Press(Key.Escape);
        var pausedAt = player.Runner.Tick;
        Choose("Settings");
        screen.ShownTexts.ShouldContain("Vertical field of view");
        Back();
        Choose("Leave match");
        screen.ShownTexts.ShouldContain("Your progress in this match will be lost.");
        Back();
        screen.ShownTexts.ShouldContain("The match is paused.");
        screen.ShownTexts.ShouldNotContain(health.Value);
        (player.Runner.Tick, player.Application.Input.Mouse.IsLocked).ShouldBe((pausedAt, false));

        Back();
        screen.ShownTexts.ShouldContain(health.Value);
        player.Runner.Tick.ShouldBeGreaterThan(pausedAt);
        player.Application.Input.Mouse.IsLocked.ShouldBeTrue();

        Back();
        screen.Press(Key.Return);
        match.Pass(0.6f);
        screen.ShownTexts.ShouldNotContain("The match is paused.");

        Back();
        screen.Press(GamepadButton.East);
        match.Pass(0.6f);
        screen.ShownTexts.ShouldNotContain("The match is paused.");
        player.Hero.Require<CharacterStance>().IsCrouching.ShouldBeFalse();

        Back();
        Choose("Leave match");
        Choose("Leave match");
        match.Until(() => player.IsInMenus);

        void Back()
        {
            screen.Press(Key.Escape);
            match.Pass(0.6f);
        }

        void Choose(string label)
        {
            match.Pass(0.6f);
            screen.Click(label);
            match.Pass(0.6f);
        }
    }

    [Fact]
    public void Whoever_is_in_the_menu_when_the_match_ends_sees_how_it_has_ended()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 2);
        var guest = match.Player(2);
        match.Rule<PlayerHasEnoughKillsMatchEndCondition>()._minimumKills = 1;
        match.Players.ToList().ForEach(player => player.Application.Input.Feed.Tap(Key.Escape));
        match.Pass(0.6f);
        guest.Do(() =>
        {
            guest.Game.Screen.Click("Leave match");
            return true;
        });
        match.Until(() => guest.Game.Screen.ShownTexts.Contains("Leave the match?"), seconds: 1);

        match.Kill(match.Host, guest);
        match.Pass(2);

        match.Host.Game.Screen.ShownTexts.ShouldContain("Victory");
        match.Host.Game.Screen.ShownTexts.ShouldNotContain("Resume");
        guest.Game.Screen.ShownTexts.ShouldContain("Defeat");
        guest.Game.Screen.ShownTexts.ShouldNotContain("Leave the match?");
    }

    [Fact]
    public void A_client_sees_and_hears_what_he_deals_and_feels_what_he_takes()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 2, new() { Line = new(Delay: 0.05) });
        var (victim, shooter) = (match.Host, match.Player(2));
        var (own, other) = (
            shooter.Scope.Resolve<HUDCharacterPresenter>(),
            victim.Scope.Resolve<HUDCharacterPresenter>()
        );
        match.Pass(6);
        var ear = new Ear(shooter.Application);
        shooter.WalkTo(victim).LookAt(victim).Hold(Fire, 0.05f);

        match.Until(() => own._hitMarkerView._hitImage.Alpha > 0.5f, seconds: 0.3f);
        match.Pass(0.1f);
        own._damagePopupsView.SceneObject.GetAllInChildren<Text>().ShouldNotBeEmpty();
        ear.Count("HitMarkerArmour").ShouldBe(1);
        match.Pass(0.5f);
        other._receivedDamageIndicatorsView.SceneObject.GetAllInChildren<Image>().ShouldNotBeEmpty();
        (own._hitMarkerView._hitImage.Alpha, own._hitMarkerView._killImage.RenderedAlpha).ShouldBe((0, 0));

        shooter.TakeDamage(10, from: victim);
        match.Until(() => own._damageTintView.SceneObject.GetInChildren<DamageTint>() is not null, seconds: 0.5f);

        victim.TakeDamage(5000, from: shooter);
        match.Pass(0.3f);
        own._hitMarkerView._killImage.RenderedAlpha.ShouldBeGreaterThan(0);
        other.HUDManager._hitPointPanel.IsActive.ShouldBeFalse();
    }

    [Fact]
    public void The_marker_moves_on_with_the_objective()
    {
        using var match = TestMatch.Start("TutorialMatch");
        var markers = match.Host.Scope.Resolve<HUDCharacterPresenter>().HUDMarkerParent;
        match.Pass(1);
        var first = Marked();

        match.Host.Scope.Resolve<LevelObjectiveDirector>().ActivateNextObjective();
        match.Step(2);

        Marked().ShouldNotBe(first);

        Vector3 Marked() =>
            markers
                .GetAllInChildren<WaypointMarker>()
                .ShouldHaveSingleItem()
                .SceneObject.Require<ScreenTracker>()
                .TargetPosition;
    }
}
