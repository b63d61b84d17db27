using System.Reactive.Linq;
using Engine.Content;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>How long the watched character can still wait for help, or how soon he will have given up.</summary>
public sealed class BleedOutPresenter : ComponentPresenter<CharacterModel>
{
    [Serialized]
    internal LocaliseText _bleedOutText = null!;

    [Serialized]
    internal Image _bleedOutProgressBarImage = null!;

    [Serialized]
    internal Image _skipBleedOutProgressBarImage = null!;

    [Serialized]
    internal Image _radialProgressBarBackgroundImage = null!;

    /// <summary>The key that gives up, which is not offered to one who is being helped.</summary>
    [Serialized]
    internal SceneObject _key = null!;

    /// <summary>What else belongs to the text.</summary>
    [Serialized]
    internal CanvasGroup _hint = null!;

    public override IEnumerable<IDisposable> BindInternal(CharacterModel model) =>
        model is { HitPointsModel: { } hitPoints, PlayerBleedOutModel: { } bleedOut }
            ? Follow(hitPoints, bleedOut)
            : [];

    internal IDisposable[] Follow(HitPoints.Model hitPoints, PlayerBleedOut.Model bleedOut) =>
        [
            hitPoints.NormalizedHealth.Subscribe(health => _bleedOutProgressBarImage.FillAmount = health),
            bleedOut.InteractionInProgress.Subscribe(isBeingHelped => _key.IsActive = !isBeingHelped),
            bleedOut
                .InteractionInProgress.CombineLatest(bleedOut.BleedOutSkipInProgress, KeyOf)
                .Subscribe(key => _bleedOutText.SetLocalisationKey(key)),
            bleedOut.NormalizedBleedOutSkipTime.Subscribe(left => _skipBleedOutProgressBarImage.FillAmount = left),
        ];

    public void Render(in CharacterStateMachine.Output output)
    {
        var (isDown, isSkipping) = (
            output.CurrentState == CharacterState.BleedingOut,
            _skipBleedOutProgressBarImage.FillAmount > 0
        );
        _hint.Alpha = isDown ? 1 : 0;
        _bleedOutText.Text.Enabled = isDown;
        _bleedOutProgressBarImage.Enabled = isDown && !isSkipping;
        _skipBleedOutProgressBarImage.Enabled = isSkipping;
        _radialProgressBarBackgroundImage.Enabled = isDown || isSkipping;
    }

    private static string KeyOf(bool isBeingHelped, bool isGivingUp) =>
        (isBeingHelped, isGivingUp) switch
        {
            (true, _) => "BLEEDOUT_REVIVE",
            (_, true) => "BLEEDOUT_SKIP",
            _ => "BLEEDOUT_SKIP_BUTTON",
        };
}
