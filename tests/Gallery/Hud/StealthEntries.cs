using Content.Levels;
using Content.Ui;
using Engine.Animation;
using Engine.Async;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI.HUD;
using Support;

namespace Gallery.Hud;

/// <summary>What the HUD tells of those who may find the crew out.</summary>
internal static class StealthEntries
{
    private static readonly (string Name, float Aside, HeistAlertnessIndicator.RenderOutput Mind)[] People =
    [
        ("Doubts", -2.6f, new(false, false, 0.4f, false, false)),
        ("Looks", -1.3f, new(false, true, 0.7f, false, false)),
        ("Sure", 0, new(true, false, 1, false, false)),
        ("Calls", 1.3f, new(true, false, 1, true, false)),
        ("Behind a post", 2.6f, new(false, false, 0.85f, false, false)),
    ];

    [GalleryEntry(At = 0.4)]
    public static async Task StealthMarkers(Stage stage)
    {
        var (hud, ahead) = await Enter(stage, CharacterState.Ready);
        var side = Vector3.Cross(Vector3.UnitY, ahead);
        var floor = (hud.Camera.Transform.Position + ahead * 6) with { Y = Bank.Floor };
        foreach (var (name, aside, mind) in People)
        {
            var place = new Pose(floor + side * aside, Quaternion.LookRotation(-ahead));
            var person = stage.Add(
                (aside > 1 ? Content.Characters.People.Teller : Content.Characters.People.Guard).Value.Clone()
            );
            person.Transform.Pose = place;
            person.Require<Animator>().Play(aside > 1 ? "Wait" : "Watch");
            Mark(stage, hud, name, place.Position, mind);
        }

        Mark(stage, hud, "Elsewhere", hud.Camera.Transform.Position - ahead * 4, People[2].Mind);
        hud.Hud.HUDManager._stealthIndicatorPanel.IsActive = true;
        await Frame.Next();
        hud.Hud._stealthIndicatorView.Render(new(0.7f, false, floor + side * -2.6f));
    }

    [GalleryEntry(At = 0.4)]
    public static async Task StealthCasing(Stage stage)
    {
        var (hud, _) = await Enter(stage, CharacterState.Casing);
        var prompt = hud.Hud.SceneObject.GetAllInChildren<MaskEquipPresenter>(includeInactive: true)[0];
        prompt._reminder.IsActive = true;
        Alerts(hud).CreateCasingModeAlert();
    }

    [GalleryEntry(At = 1.2)]
    public static async Task StealthMasking(Stage stage)
    {
        var (hud, _) = await Enter(stage, CharacterState.Casing);
        var prompt = hud.Hud.SceneObject.GetAllInChildren<MaskEquipPresenter>(includeInactive: true)[0];
        prompt._reminder.IsActive = true;
        prompt.UpdateProgressBar(0.6f);
        hud.Hud.SceneObject.GetAllInChildren<NotificationView>(includeInactive: true)[0]
            .Show(NotificationType.PoliceAlerted, GlobalHeistAlertness.SightGuardAlertMessage.Localise());
    }

    private static AlertView Alerts(HudStage hud) =>
        hud.Hud.SceneObject.GetAllInChildren<AlertView>(includeInactive: true)[0];

    private static void Mark(
        Stage stage,
        HudStage hud,
        string name,
        Vector3 place,
        HeistAlertnessIndicator.RenderOutput mind
    )
    {
        var head = new SceneObject(name);
        head.Transform.Position = place;
        stage.Add(head);
        var marker = hud.Services.Instantiate(HudStealth.Alertness.Value, hud.Hud.HUDMarkerParent);
        var look = marker.Require<StealthAlertnessMarker>();
        look.Enabled = false;
        (look._screenTracker.TargetTransform, look._screenTracker.Offset) = (head.Transform, new(0, 2.05f, 0));
        look.Show(mind, isAlive: true);
    }

    private static async Task<(HudStage Hud, Vector3 Ahead)> Enter(Stage stage, CharacterState state)
    {
        var hud = new HudStage(stage.Application.Ui.Language = stage.Application.Device.ForcedLanguage ?? "en");
        var place = stage.Add(Bank.Level.Value.Clone()).Find("Views")!.Find("Lobby")!.Transform;
        var ahead = place.Forward.Flat.Normalized;
        hud.Camera.Transform.Pose = new Pose(place.Position, Quaternion.LookRotation(ahead));
        await Frame.Next();
        await Frame.Next();
        hud.Enter(state);
        return (hud, ahead);
    }
}
