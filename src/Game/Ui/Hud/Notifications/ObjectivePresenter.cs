/*
 * Shows a LevelObjective.Model: its text, icon and progress. In most modes OnLocated binds the
 * level's current objective, while in a cash contest CashGrabTask binds its own model. A new
 * description only closes the panel and is remembered in _objectiveString; the text appears when
 * StartOpenPanelTweener is called, by NotificationView or CashGrabTask. Opening and closing share
 * _swing, so that each stops the other.
 */
using System.Reactive.Disposables;
using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Tweening;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>The current objective. A new one closes the panel, and the banner that announces it opens the panel again.</summary>
public sealed class ObjectivePresenter : MatchWidget, IPresenter<LevelObjective.Model>
{
    private const float SwingSeconds = 0.15f;
    private const float GlowSeconds = 1.2f;

    [Serialized]
    internal CanvasGroup _panel = null!;

    [Serialized]
    internal LocaliseText _descriptionText = null!;

    [Serialized]
    internal Image _icon = null!;

    [Serialized]
    internal SceneObject _progress = null!;

    [Serialized]
    internal FillBar _progressBar = null!;

    [Serialized]
    internal LocaliseText _progressText = null!;

    /// <summary>
    /// The key of the newest description, which the panel may not show yet.
    /// </summary>
    private string _objectiveString = "";
    private Tween? _swing;
    private Tween? _iconJump;

    public CompositeDisposable? BindingDisposable { get; set; }

    /// <summary>
    /// The unit has no subscription of its own; it is read whenever one of the two amounts changes.
    /// </summary>
    public IEnumerable<IDisposable> BindInternal(LevelObjective.Model model) =>
        [
            model.Description.Subscribe(OnDescriptionChanged),
            model.Icon.Subscribe(icon => (_icon.Sprite, _icon.Enabled) = (icon, icon is not null)),
            model
                .CurrentAmount.CombineLatest(model.AmountToComplete)
                .Subscribe(count => UpdateProgressFill(count.First, count.Second, model.Unit.Value)),
        ];

    public void StartOpenPanelTweener()
    {
        _descriptionText.SetLocalisationKey(_objectiveString);
        _descriptionText.Text.Color = UiColors.Accent;
        // A closing still under way would pull the alpha back to 0 against this opening.
        _swing?.Kill();
        _swing = Tween
            .Sequence()
            .Append(_panel.TweenAlpha(1, SwingSeconds))
            .Join(_descriptionText.Text.TweenColor(UiColors.Text, GlowSeconds, Ease.InQuad))
            .SetTarget(this);
    }

    public void StartIconJumpTweener()
    {
        // A jump under way is stopped, so that the new one starts from 1.8 alone.
        _iconJump?.Kill();
        _icon.Transform.LocalScale = new Vector3(1.8f);
        _iconJump = _icon.Transform.TweenScale(Vector3.One, 0.6f, Ease.OutBounce).SetTarget(this);
    }

    protected override void OnLocated(MatchMode mode, Scope match)
    {
        // There it shows the CashGrabTask instead.
        if (mode.MatchModeCategory != MatchModeCategory.CashGrab)
        {
            this.Bind(match.Resolve<LevelObjectiveDirector>().GetModel().CurrentLevelObjective).AddTo(this);
        }
    }

    private void OnDescriptionChanged(string description)
    {
        // The old words stay in place while the panel fades; changing them here would show the new
        // ones too early.
        _objectiveString = description;
        _swing?.Kill();
        _swing = _panel.TweenAlpha(0, SwingSeconds);
    }

    /// <summary>What is to be done grows, and what time is left for it runs out.</summary>
    private void UpdateProgressFill(int current, int needed, LevelObjective.Unit unit)
    {
        // Both are clamped: 150 of 100 gives 100 done and 0 left.
        var (done, left) = (Math.Min(current, needed), Math.Max(0, needed - current));
        // A task done in a single step needs no bar.
        _progress.IsActive = needed > 1;
        _progressText.SetLocaliser(
            unit switch
            {
                LevelObjective.Unit.Dollars => "OBJECTIVE_MONEY".LocaliseFormat(done, needed),
                LevelObjective.Unit.Seconds => Localiser.Verbatim(
                    MatchTimeRemainingView.GetTimeStringFromSeconds(left)
                ),
                _ => Localiser.Verbatim($"{done} / {needed}"),
            }
        );
        // Time runs backwards: at 40 of 100 seconds the bar stands at 60 / 100 = 0.6, while 40 of
        // 100 dollars gives 0.4. Nothing needed gives 0 and avoids dividing by zero.
        var shown = unit == LevelObjective.Unit.Seconds ? left : done;
        _progressBar.GlideTo(needed > 0 ? (float)shown / needed : 0);
    }
}
