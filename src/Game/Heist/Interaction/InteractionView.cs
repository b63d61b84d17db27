/*
 * Draws one character's interaction state from two sources. Initialize subscribes to the model for
 * what changes now and then: the prompt, the refusal mark and the completion flourish. Render is
 * handed the progress and the character's state, and sets the ring from them. The refusal mark
 * looks at the up button alone, which is enough because the Interactor fills its buttons from up
 * onwards: if up has no action, neither has another.
 */
using System.Reactive.Disposables;
using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Tweening;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>The prompt, the ring that fills during a hold, and the flourish at its end.</summary>
public sealed class InteractionView : Component
{
    [Serialized]
    internal Text _interactionText = null!;

    /// <summary>Behind the prompt, as long as there is one.</summary>
    [Serialized]
    internal SceneObject _plate = null!;

    [Serialized]
    internal Image _radialProgressBarImage = null!;

    [Serialized]
    internal Image _radialProgressBarBackgroundImage = null!;

    [Serialized]
    internal Image _animatedProgressBarImage = null!;

    /// <summary>Stands in for the key beside a prompt that no button answers.</summary>
    [Serialized]
    internal SceneObject _refusal = null!;

    [Serialized]
    internal float _progressBarFadeSeconds = 0.35f;

    [Serialized]
    internal float _progressBarExpansionSeconds = 0.4f;

    [Serialized]
    internal float _progressBarExpansionFactor = 1.4f;

    [Inject]
    private LocalisationFacade _localisation = null!;

    /// <summary>
    /// Colour and scale of the flourish ring at rest, taken once before the first tween changes
    /// them.
    /// </summary>
    private (Color Color, Vector3 Scale)? _original;
    private CompositeDisposable? _binding;
    private Tween? _expansion;
    private Tween? _fade;

    /// <summary>Follows this character from now on, instead of any other.</summary>
    public void Initialize(Interactor.Model model)
    {
        SetProgressBarEnabled(false);
        SetAnimatedProgressBarEnabled(false);
        // The former subscriptions must go first, or two characters would write to the same text.
        _binding?.Dispose();
        _binding =
        [
            model.InteractionText.Subscribe(ShowPrompt),
            model
                .InteractionText.CombineLatest(
                    model.InteractUpActionType,
                    static (text, action) => text.IsValid && action == InteractActionType.None
                )
                .Subscribe(ShowRefusal),
            model.Completed.Subscribe(_ => TweenInteractionCompleteAnimation()),
        ];
    }

    public void Render(Interactor.RenderOutput interactor, CharacterStateMachine.Output state)
    {
        var isDown = state.CurrentState is CharacterState.BleedingOut or CharacterState.Dying;
        // Both bounds are exclusive. At 0 there is no progress to show; from 1 on the hold is only
        // waiting to be completed, so a hold from 10 to 12 seconds hides its ring at 12.1, where
        // the fraction is 1.05.
        SetProgressBarEnabled(!isDown && interactor.InteractionProgressFraction is > 0 and < 1);
        _radialProgressBarImage.FillAmount = interactor.InteractionProgressFraction;
    }

    public void TweenInteractionCompleteAnimation()
    {
        var ring = _animatedProgressBarImage;
        // Reading these afresh each time would go wrong when a second hold completes during the
        // flourish: the ring would start half faded and grow from a scale that is already
        // enlarged.
        var (color, scale) = _original ??= (ring.Color, ring.Transform.LocalScale);
        // Tweens still running would go on writing over the values that are put back below.
        _expansion?.Kill();
        _fade?.Kill();
        SetAnimatedProgressBarEnabled(true);
        (ring.Color, ring.Transform.LocalScale) = (color, scale);
        _expansion = ring.Transform.TweenScale(
            scale * _progressBarExpansionFactor,
            _progressBarExpansionSeconds,
            Ease.OutSine
        );
        // With the default times the fade ends at 0.35 seconds and the growth at 0.4, so the ring
        // is invisible before it stops growing. The image stays enabled at alpha 0.
        _fade = ring.TweenColor(color.WithAlpha(0), _progressBarFadeSeconds);
    }

    public void SetProgressBarEnabled(bool enabled) =>
        _radialProgressBarImage.Enabled = _radialProgressBarBackgroundImage.Enabled = enabled;

    public void SetAnimatedProgressBarEnabled(bool enabled) => _animatedProgressBarImage.Enabled = enabled;

    public void SetInteractionTextEnabled(bool enabled) => _interactionText.Enabled = enabled;

    protected override void OnDestroy() => _binding?.Dispose();

    /// <summary>Only what can be held has a second line, which says so.</summary>
    private void ShowRefusal(bool isRefused) =>
        (_refusal.IsActive, _interactionText.Alignment) = (isRefused, isRefused ? Anchor.Left : Anchor.TopLeft);

    private void ShowPrompt(LocalisationKey key)
    {
        _plate.IsActive = key.IsValid;
        _localisation.Localise(_interactionText, key.IsValid ? key.Localise() : Localiser.Empty);
    }
}
