using Content.Baking;
using Content.Levels;
using Content.Ui;
using Engine.Input;
using Engine.Net;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Heist;

/// <summary>What a card of the tutorial says: one line, and the controls that it is about.</summary>
/// <param name="Actions">Of <see cref="InputActionId.Action"/>; each is shown as the player has bound it.</param>
internal sealed record Card(LocalisationKey Line, Sprite Icon, params int[] Actions)
{
    /// <summary>Stops the match until the player confirms. Other cards lie at the left and close by themselves.</summary>
    public bool Pauses { get; init; }

    /// <summary>Seconds after which it comes back while its objective is still the current one.</summary>
    public float? RemindsAfter { get; init; }

    /// <summary>It is about staying unseen, and comes no more once the police have been called.</summary>
    public bool IsForUnseen { get; init; }
}

/// <summary>Puts the tutorial's cards into a level.</summary>
[Package("Match")]
internal static class Cards
{
    /// <summary>Of cards that stop the match: over all but the menus.</summary>
    private const int PausingOrder = 90;

    /// <summary>How long a card waits for its controls to be tried.</summary>
    private const float LessonSeconds = 12;

    /// <summary>Beside the reticle and its prompt, also on a small screen, where the HUD takes more room.</summary>
    private const float Width = 570;

    /// <summary>Over what he carries.</summary>
    private const float Height = 264;

    /// <summary>A rim that breathes round the button to be pressed.</summary>
    public static Entry<SceneObject> Highlight { get; } =
        new(() =>
        {
            var rim = Containers.Loose("Highlight").Covering(-10);
            rim.Plate("Rim", Plates.FieldRing, UiColors.Accent).Covering();
            rim.Plate("Glow", Plates.Halo, UiColors.Accent.WithAlpha(0.35f)).Covering(-40);
            rim.Add(new Breathing { _group = rim.Add<CanvasGroup>() });
            return rim;
        });

    /// <summary>On an objective's template: shows it this long after the objective became the current one.</summary>
    public static DisplayInterstitialOnTrigger ShowOnStart(this SceneObject objective, Card card, float delay = 0)
    {
        var shown = objective.AddCard(card);
        shown.SceneObject.Add(new TriggerOnObjectiveStart { _triggerDelay = delay });
        return shown;
    }

    /// <summary>On an objective's template: the card stays until its controls have been tried or the objective is done.</summary>
    public static SceneObject Teach(this SceneObject objective, Card card, float delay = 0)
    {
        var shown = objective.ShowOnStart(card, delay);
        shown._stayPausedDelay = card.Actions is [] ? shown._stayPausedDelay : LessonSeconds;
        shown.SceneObject.Add(new CloseCardWhenLearnt { _lessons = [.. card.Actions.Select(WaysOf)] });
        return objective;

        static int[] WaysOf(int action) =>
            action switch
            {
                InputActionId.Action.MoveY => [action, InputActionId.Action.MoveX],
                InputActionId.Action.LookX => [action, InputActionId.Action.ControllerLookX],
                _ => [action],
            };
    }

    /// <summary>On an objective's template: brings a button to the HUD, and hides the others until the player holds it.</summary>
    public static SceneObject TeachButton(
        this SceneObject objective,
        Card card,
        HUDElementHolder.ButtonType button,
        float delay = 0
    )
    {
        var owner = objective.AddChild(card.Line.Value);
        owner.Add<TriggerBehaviour>();
        var canvas = NewCanvas(card);
        Draw(owner.AddChild(canvas.SceneObject), card);
        owner.Add(
            new HighlightHUDElementOnTrigger
            {
                _buttonType = button,
                _buttonDisableOnStart = [button],
                _buttonEnableOnComplete = [button],
                _panelsToKeep = [HUDElementHolder.PanelType.Objective, HUDElementHolder.PanelType.Heat],
                _interstitial = canvas,
                _highlightEffects = Highlight.Value,
                _levelObjective = objective.Get<LevelObjective>(),
            }
        );
        owner.Add(new TriggerOnObjectiveStart { _triggerDelay = delay });
        return objective;
    }

    /// <summary>Adds cards to a level that are there, in place of any other, while somebody or a camera calls the police.</summary>
    public static void WarnOfReports(this LevelWiring wiring, Card ofPeople, Card ofCameras)
    {
        var owner = wiring.Root.AddChild(ofPeople.Line.Value);
        owner.Add<NetworkObject>();
        owner.Add(new ShowDuringReport { _shown = Hang(ofPeople), _shownOfCameras = Hang(ofCameras) });

        SceneObject Hang(Card card)
        {
            var canvas = NewCanvas(card).SceneObject;
            Draw(canvas, card);
            return owner.AddChild(canvas);
        }
    }

    /// <summary>Adds a child with the card and a trigger of its own, below a networked object.</summary>
    public static DisplayInterstitialOnTrigger AddCard(this SceneObject parent, Card card)
    {
        var owner = parent.AddChild(card.Line.Value);
        var trigger = owner.Add<TriggerBehaviour>();
        var canvas = NewCanvas(card);
        if (card.IsForUnseen)
        {
            owner.Add<UsableUntilAlarm>();
        }

        return owner.Add(
            new DisplayInterstitialOnTrigger
            {
                _canvas = canvas,
                _text = Draw(owner.AddChild(canvas.SceneObject), card),
                _pause = card.Pauses,
                _stayPausedDelay = card.Pauses ? 0.8f : 6,
                _triggerBehaviour = card.RemindsAfter is null ? null : trigger,
                _timeUntilTrigger = card.RemindsAfter ?? 10,
            }
        );
    }

    private static Canvas NewCanvas(Card card)
    {
        var canvas = Canvas.Create("Card", card.Pauses ? PausingOrder : HudFrame.UnderMarkers + 1);
        canvas.SceneObject.Add<SmallScreenCanvas>();
        return canvas;
    }

    /// <summary>Answers the close button, if it has one.</summary>
    private static SceneObject? Draw(SceneObject screen, Card card)
    {
        if (card.Pauses)
        {
            screen.Plate("Shade", null, UiColors.Night.WithAlpha(0.45f)).Entering(y: 0);
        }

        var panel = screen.Panel("Card", card.Pauses ? 36 : 18).Entering();
        panel = card.Pauses
            ? panel.Pinned(Anchor.Center, 820, 0, 0, 170)
            : panel.Pinned(Anchor.BottomLeft, Width, 0, 48, Height);
        panel.Add<PassingPanel>();
        panel.Require<Image>().RaycastTarget = false;
        panel
            .Plate("Edge", null, UiColors.Accent)
            .Spanning(Anchor.BottomLeft, Anchor.TopLeft, new Insets(0, 18, -4, 18));
        var row = panel.Row(Space.Apart);
        row.Icon(card.Icon, card.Pauses ? 72 : 52, UiColors.Accent);
        var words = row.Column(4).Grow();
        words.Label("CARD_CAPTION", TextStyle.Caption).Colored(UiColors.Accent);
        words.Label(card.Line, TextStyle.Lead with { Size = card.Pauses ? 30 : 26, Wraps = true });
        var keys = card.Actions is [] ? null : words.Row(Space.Tight).Named("Keys").Padded(new Insets(0, 6, 0, 0));
        foreach (var action in card.Actions)
        {
            var cap = keys!.KeyCap(Key.None).Tall(40).Padded(new Insets(15, 0));
            (cap.Enabled, cap._text.FontSize) = (false, 22);
            cap.SceneObject.Add(new ActionKeyCap { _cap = cap, _action = action });
        }

        return card.Pauses
            ? panel
                .Row()
                .Aligned(Anchor.Right)
                .Tall(44)
                .Hint("CARD_CONTINUE", Key.Return, GamepadButton.South)
                .SceneObject
            : null;
    }
}
