/*
 * Shows bleeding out from two sides: subscriptions to the model set the fills, the key and the
 * text, while Render, given the character's state, decides what is visible. They meet in two
 * places. Render writes _isLastPlayer, from which the text is chosen, and it reads the skip bar's
 * fill, which a subscription writes, to learn whether he is giving up.
 */
using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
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

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    /// <summary>
    /// A source of its own beside the model's two flags, so the text is chosen again when any of
    /// the three changes.
    /// </summary>
    private readonly ReactiveProperty<bool> _isLastPlayer = new();
    private CharacterModel? _watched;

    public override IEnumerable<IDisposable> BindInternal(CharacterModel model)
    {
        // Kept even if a part is missing and nothing is subscribed, because Render asks about this
        // character.
        _watched = model;
        return model is { HitPointsModel: { } hitPoints, PlayerBleedOutModel: { } bleedOut }
            ? Follow(hitPoints, bleedOut)
            : [];
    }

    internal IDisposable[] Follow(HitPoints.Model hitPoints, PlayerBleedOut.Model bleedOut) =>
        [
            hitPoints.NormalizedHealth.Subscribe(health => _bleedOutProgressBarImage.FillAmount = health),
            bleedOut.InteractionInProgress.Subscribe(isBeingHelped => _key.IsActive = !isBeingHelped),
            bleedOut
                .InteractionInProgress.CombineLatest(bleedOut.BleedOutSkipInProgress, _isLastPlayer, KeyOf)
                .Subscribe(key => _bleedOutText.SetLocalisationKey(key)),
            bleedOut.NormalizedBleedOutSkipTime.Subscribe(left => _skipBleedOutProgressBarImage.FillAmount = left),
        ];

    public void Render(in CharacterStateMachine.Output output)
    {
        // Giving up has no flag here: any fill above 0 on the skip bar counts as such.
        var (isDown, isSkipping) = (
            output.CurrentState == CharacterState.BleedingOut,
            _skipBleedOutProgressBarImage.FillAmount > 0
        );
        // The match is asked only while he is down; otherwise the value goes back to false.
        _isLastPlayer.Value = isDown && _watched is { } fallen && IsHeistLostWithout(fallen);
        _hint.Alpha = isDown ? 1 : 0;
        _bleedOutText.Text.Enabled = isDown;
        // The two bars take turns. Down with a skip fill of 0.4, only the skip bar shows, over the
        // common background; at 0 the health bar is back. A fill left above 0 keeps the skip bar
        // and background up even when he is no longer down.
        _bleedOutProgressBarImage.Enabled = isDown && !isSkipping;
        _skipBleedOutProgressBarImage.Enabled = isSkipping;
        _radialProgressBarBackgroundImage.Enabled = isDown || isSkipping;
    }

    /// <summary>
    /// Without a match mode or this end condition the answer is false, as null == true is false.
    /// </summary>
    private bool IsHeistLostWithout(CharacterModel player) =>
        _matchModeLocator.TryGetInstance(out var mode)
        && mode.SceneObject.Get<NoHeisterRemainingMatchEndCondition>()?.IsLastPlayer(player) == true;

    /// <summary>
    /// The first matching arm wins: being helped hides both other cases, and giving up hides that
    /// he is the last. Only (false, false, true) offers to end the heist.
    /// </summary>
    private static string KeyOf(bool isBeingHelped, bool isGivingUp, bool isLastPlayer) =>
        (isBeingHelped, isGivingUp, isLastPlayer) switch
        {
            (true, _, _) => "BLEEDOUT_REVIVE",
            (_, true, _) => "BLEEDOUT_SKIP",
            (_, _, true) => "BLEEDOUT_END_HEIST_BUTTON",
            _ => "BLEEDOUT_SKIP_BUTTON",
        };
}
