/*
 * Builds the part of the match display that shows the ability, the throwable, sprinting, buffs and
 * the white flash. AddTo makes two round buttons with Button, lays two dials over the first with
 * Dial and gives both a key cap with ShowKey. It then adds the row of effects, a sound emitter and
 * the flash, and hands all of these to presenters gathered in one AbilitiesView on the HUD
 * presenter's object. Most parts start hidden or faded out, and the presenters hold the references
 * through which they can be changed.
 */
using Content.Baking;
using Content.Sounds;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;
using static RadazUvodarIderezi.Scripts.Simulation.InputActionId.Action;

namespace Content.Ui;

/// <summary>The class ability and the throwable beside the firearms, what works on him beside his vitals, and flashes.</summary>
[Package("Match")]
internal static class HudAbilities
{
    private static readonly Color Idle = UiColors.Text.WithAlpha(0.25f);

    private static readonly Shape Disc = new()
    {
        Corners = Corners.Round,
        Fill = UiColors.Night.WithAlpha(0.72f),
        Shadow = new(Color.Black.WithAlpha(0.4f), 10),
    };

    /// <summary>
    /// The fill is wholly transparent, so just the border of 5 is seen and a radial fill uncovers
    /// an arc rather than a slice.
    /// </summary>
    private static readonly Shape Ring = new()
    {
        Corners = Corners.Round,
        Fill = Color.White.WithAlpha(0),
        BorderWidth = 5,
    };

    private static readonly VectorSprite Notches = new() { Name = "Notches", Paths = [new(NotchedCircle(), 1.5f)] };

    /// <summary>A leaning runner.</summary>
    private static readonly VectorSprite Runner = new()
    {
        Name = "Runner",
        Paths =
        [
            new("M14 8.5L10.5 14l4 2.5-1.5 5.5M10.5 14L8.5 18H3.5M7 10.5L9 7.5l5 1 2.5 3.5h3.5", 2.2f),
            new("M14.6 4.2a2.1 2.1 0 1 0 4.2 0a2.1 2.1 0 1 0-4.2 0z"),
        ],
    };

    /// <summary>
    /// Template for one buff, given to the collection presenter in AddTo. It is built loose and
    /// detached, since it belongs to no place in the HUD itself.
    /// </summary>
    public static Entry<BuffIconPresenter> Buff { get; } =
        new(() =>
        {
            var root = Containers.Loose().AddRect("Buff").Sized(40, 40);
            root.Add<SmartInjectionRoot>();
            root.Plate("Disc", Disc);
            return root.Add(
                    new BuffIconPresenter
                    {
                        _image = root.Icon(null, 24, UiColors.Accent).Pinned(Anchor.Center, 24, 24),
                    }
                )
                .Detached();
        });

    /// <summary>
    /// The frame must already have its manager and presenter, as the elements are placed under the
    /// manager's panels and the view goes on the presenter's object.
    /// </summary>
    public static void AddTo(HudFrame hud)
    {
        var (ability, abilityGlow, abilityIcon) = Button(hud, nameof(HUDLayout.AbilityButton));
        // Two dials lie on the same button: the notched one becomes _notchedProgress and the plain
        // ring _progress, so each can be filled and coloured apart from the other.
        var (wait, work) = (Dial(ability, Notches), Dial(ability, Ring));
        var (throwable, throwableGlow, throwableIcon) = Button(hud, nameof(HUDLayout.SpecialButton));
        ShowKey(ability, Ability);
        ShowKey(throwable, Special);

        var works = hud.Element(hud.Manager._hitPointPanel, nameof(HUDLayout.EffectPanel))
            .Row(8)
            .Named("Works")
            .Pinned(Anchor.Left, 0, 40);
        // The runner stands in the outer row and the buffs in a row of their own, so icons added
        // under the buffs' transform do not mix with it.
        var runner = works.Icon(Runner, 30, Idle);
        var buffs = works.Row(8).Named("Buffs");

        var ready = hud.Presenter.SceneObject.AddEmitter(Emitters.Own);
        ready.Clip = GadgetSounds.Abilities.Clip("Ready");

        // Not among what the menu hides.
        var flash = hud.Presenter.SceneObject.Plate("Flash", new Vignette { Start = -50 }, Color.White.WithAlpha(0));
        // The flash's curve stays at 1 until 0.45, falls to 0.4 at 0.75 and reaches 0 at 1; at
        // 0.6, for example, it stands at 0.7.
        hud.Presenter.SceneObject.Add(
            new AbilitiesView
            {
                _abilityCasterPresenter = ability.Add(
                    new AbilityCasterPresenter
                    {
                        _abilityIcon = abilityIcon,
                        _glow = abilityGlow,
                        _readySound = ready,
                        _notchedProgress = wait,
                        _progress = work,
                        _chargeColor = UiColors.Muted,
                        _activeColor = UiColors.Gold,
                        _readyColor = UiColors.Accent,
                    }
                ),
                _throwableCasterPresenter = throwable.Add(
                    new ThrowableCasterPresenter
                    {
                        _abilityIcon = throwableIcon,
                        _glow = throwableGlow,
                        _quantityRemainingText = throwable
                            .Words("", HudLook.Figures(34))
                            .OverScene(HudLook.Outlined)
                            .Pinned(Anchor.TopRight, 40, 34, 4, 6)
                            .Aligned(Anchor.Right),
                        _availableColor = UiColors.Accent,
                    }
                ),
                _buffIconCollectionPresenter = buffs.Add(
                    new BuffIconCollectionPresenter
                    {
                        _subPresenterTemplate = Buff.Value,
                        _subPresenterParent = buffs.Transform,
                    }
                ),
                _sprintIconPresenter = runner.SceneObject.Add(
                    new SprintIconPresenter { _activeColor = UiColors.Text, _inactiveColor = Idle }
                ),
                _flashEffect = flash.SceneObject.Add(
                    new FlashEffect { _flashFadeCurve = Curve.Linear((0, 1), (0.45f, 1), (0.75f, 0.4f), (1, 0)) }
                ),
            }
        );
    }

    private static (SceneObject Button, Image Glow, Image Icon) Button(HudFrame hud, string name)
    {
        // The element is hidden and shown by lessons, and this by whether there is anything to cast.
        var button = hud.Element(hud.Manager._defaultButtonsParent, name).AddRect("Button");
        // The inner rectangle fills the element, so either of the two can be switched without
        // touching the other's state.
        button.Covering();
        // The negative inset lets the halo reach 22 beyond the button on each side. It starts at
        // alpha 0 and is returned so that a presenter can light it.
        var glow = button.Plate("Glow", Plates.Halo).Covering(-22);
        glow.RenderedAlpha = 0;
        button.Plate("Disc", Disc);
        return (button, glow, button.Icon(null).Pinned(Anchor.Center, 42, 42));
    }

    /// <summary>
    /// The cap starts without a key and disabled; ActionKeyCap is given it together with the action
    /// whose key it stands for.
    /// </summary>
    private static void ShowKey(SceneObject button, int action)
    {
        var cap = button.KeyCap(Engine.Input.Key.None);
        cap.Enabled = false;
        cap.SceneObject.Pinned(Anchor.Bottom, 0, 26, 0, -12);
        button.Add(new ActionKeyCap { _cap = cap, _action = action });
    }

    /// <summary>
    /// Radial filling is set here because both dials need it, and the dial starts disabled, so a
    /// button at rest shows none.
    /// </summary>
    private static Image Dial(SceneObject button, Sprite sprite)
    {
        var dial = button.Plate("Dial", sprite);
        (dial.FillMethod, dial.Enabled) = (FillMethod.Radial, false);
        return dial;
    }

    /// <summary>
    /// Path data for a circle broken into as many arcs as the presenter has notches, a count taken
    /// from its constant so that drawing and logic agree. Each arc runs from 0.22 to 0.78 of its
    /// notch, which leaves a gap of 0.44 of a notch between neighbours. Invariant formatting keeps
    /// a decimal comma out of the path.
    /// </summary>
    private static string NotchedCircle()
    {
        const int Count = AbilityCasterPresenter.Notches;
        const double Radius = 11.2;
        return string.Concat(
            Enumerable
                .Range(0, Count)
                .Select(notch =>
                    FormattableString.Invariant($"M{At(notch + 0.22)}A{Radius} {Radius} 0 0 1 {At(notch + 0.78)}")
                )
        );

        // A point on the circle about (12, 12), counted in notches clockwise from the top: 0 gives
        // "12 0.8", and a quarter of Count gives "23.2 12". The parameter is a double, so the
        // division keeps its fraction.
        string At(double notch)
        {
            var (sin, cos) = Math.SinCos(notch / Count * Math.Tau);
            return FormattableString.Invariant($"{12 + Radius * sin:0.##} {12 - Radius * cos:0.##}");
        }
    }
}
