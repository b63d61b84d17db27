/*
 * Turns one character's alertness into a sprite, a colour, a fill and an arrow every frame, and
 * removes itself some time after the heist turns loud. Initialize has to run before the first
 * LateUpdate, which reads the indicator fetched there. Start waits for the match mode and binds to
 * the house's model, whose subscription only sets _loudMode; Update acts on that flag. LateUpdate
 * lets Show decide what the marker looks like, then now and then hides it through the group's
 * alpha if a more urgent sibling is too close at the edge of the view.
 */
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>What somebody in the house makes of the crew, over his head, until the heist is loud.</summary>
public sealed class StealthAlertnessMarker : ComponentPresenter<GlobalHeistAlertness.Model>, IHUDMarker
{
    private const float SecondsAfterLoudMode = 2;

    private const float SecondsBetweenLooksAtCrowd = 0.2f;

    /// <summary>Canvas units between two markers at the edge of the view, below which only one can be read.</summary>
    private const float Elbowroom = 44;

    [AutoGet]
    internal ScreenTracker _screenTracker = null!;

    [AutoGet]
    internal CanvasGroup _group = null!;

    [Serialized]
    internal Image _backgroundImage = null!;

    [Serialized]
    internal Image _fillImage = null!;

    [Serialized]
    internal HudMarkerArrow _hudMarkerArrow = null!;

    [Serialized]
    internal Sprite _questioningSprite = null!;

    [Serialized]
    internal Sprite _investigatingSprite = null!;

    [Serialized]
    internal Sprite _alertSprite = null!;

    [Serialized]
    internal Sprite _alertingOthersSprite = null!;

    [Serialized]
    internal Color _doubtColor;

    [Serialized]
    internal Color _alertColor;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    private HeistAlertnessIndicator _heistAlertnessIndicator = null!;
    private HitPoints? _hitPoints;
    private NPCTieDown? _tieDown;
    private Throttler _crowdThrottler = new(SecondsBetweenLooksAtCrowd);
    private Throttler _delayBeforeDestroyingAfterLoudMode = new(SecondsAfterLoudMode);
    /// <summary>
    /// Written only by the subscription in BindInternal, so it stays false until FollowHouseAsync
    /// has bound the model.
    /// </summary>
    private bool _loudMode;

    public bool ShouldHideCanvas { get; private set; } = true;

    /// <summary>
    /// Tuples compare item by item and false sorts before true, so the phone outranks being sure,
    /// and distance only breaks ties. It is negated to make the nearer one greater: (false, true,
    /// -30) beats (false, false, -5). The sprites are those Show set last.
    /// </summary>
    private (bool IsOnThePhone, bool IsSure, float Nearness) Urgency =>
        (
            _fillImage.Sprite == _alertingOthersSprite,
            _fillImage.Sprite == _alertSprite,
            -_screenTracker.CurrentDistanceFromCamera
        );

    /// <summary>
    /// A marker with nothing to show does not count, so it neither gives way to others nor pushes
    /// them out.
    /// </summary>
    private bool IsAtTheEdge => !ShouldHideCanvas && _screenTracker.GetRenderOutput().CurrentlyClamped;

    public void Initialize(Transform target, Transform root, Vector3 offset)
    {
        // The indicator is required, while hit points and tie-down may be missing; LateUpdate then
        // takes the character for alive and not tied.
        _heistAlertnessIndicator = root.SceneObject.Require<HeistAlertnessIndicator>();
        (_hitPoints, _tieDown) = (root.SceneObject.Get<HitPoints>(), root.SceneObject.Get<NPCTieDown>());
        (_screenTracker.Offset, _screenTracker.TargetTransform, _fillImage.FillAmount) = (offset, target, 0);
        _delayBeforeDestroyingAfterLoudMode.Reset();
    }

    public override IEnumerable<IDisposable> BindInternal(GlobalHeistAlertness.Model model) =>
        [model.LoudMode.Subscribe(loudMode => _loudMode = loudMode)];

    protected override void Start() => FollowHouseAsync().Forget();

    protected override void Update()
    {
        // The throttler is given time only while the heist is loud, because && skips TryTick
        // before that.
        if (_loudMode && _delayBeforeDestroyingAfterLoudMode.TryTick(Clock.DeltaTime))
        {
            SceneObject.Destroy();
        }
    }

    protected override void LateUpdate()
    {
        // The indicator is not read once its object is invalid or the character is tied; Show gets
        // a default output instead.
        Show(
            _heistAlertnessIndicator.HasValidObject() && _tieDown is not { Tied: true }
                ? _heistAlertnessIndicator.GetRenderOutput()
                : default,
            _hitPoints?.IsAliveAndNotDowned ?? true
        );
        // Comes after Show, since IsCrowdedOut relies on the visibility and the sprite set there.
        // Between two looks the alpha stays as it was.
        if (_crowdThrottler.TryTick(Clock.DeltaTime))
        {
            _group.Alpha = IsCrowdedOut() ? 0 : 1;
        }
    }

    internal void Show(in HeistAlertnessIndicator.RenderOutput output, bool isAlive)
    {
        var isShown = isAlive && (output.HasNoticed || output.AlertedByOthers || output.IsInvestigating);
        (ShouldHideCanvas, _fillImage.Enabled, _backgroundImage.Enabled) = (!isShown, isShown, isShown);
        _hudMarkerArrow.Visible = isShown;
        // Sprite, fill and colour keep their last values while hidden. Urgency still reads that
        // sprite, but IsAtTheEdge rules out a hidden marker first.
        if (!isShown)
        {
            return;
        }

        var isSure = output.AlertingOthers || output.Alerted;
        // The first match wins, so one who alerts others shows that even if he is also alerted or
        // investigating. Being sure also overrides the level: alerted at 0.4 fills the whole
        // sprite in the alert colour, while investigating at 0.4 fills 0.4 of it in the colour of
        // doubt.
        _fillImage.Sprite = _backgroundImage.Sprite =
            output.AlertingOthers ? _alertingOthersSprite
            : output.Alerted ? _alertSprite
            : output.IsInvestigating ? _investigatingSprite
            : _questioningSprite;
        _fillImage.FillAmount = isSure ? 1 : output.AlertnessLevel;
        _fillImage.Color = isSure ? _alertColor : _doubtColor;
        _hudMarkerArrow.SetColor(_fillImage.Color);
    }

    /// <summary>Of those behind the player one in each direction is marked: who is on the phone, who is sure, or the nearest.</summary>
    private bool IsCrowdedOut()
    {
        if (!IsAtTheEdge)
        {
            return false;
        }

        foreach (var sibling in SceneObject.Parent!.Children)
        {
            // Only a visible sibling can crowd this one out. With markers at 0, 30 and 60 units in
            // falling urgency, the first hides the second, and the third then stays, being 60 from
            // the first. Equal urgency hides neither, as the comparison is strict.
            if (
                sibling.Get<StealthAlertnessMarker>() is { IsAtTheEdge: true, _group.Alpha: > 0 } other
                && other != this
                && other.Urgency.CompareTo(Urgency) > 0
                && Vector2.Distance(
                    other._screenTracker._rectTransform.AnchoredPosition,
                    _screenTracker._rectTransform.AnchoredPosition
                ) < Elbowroom
            )
            {
                return true;
            }
        }

        return false;
    }

    private async Task FollowHouseAsync()
    {
        // The wait is tied to DestroyToken, so it does not outlive the marker.
        var mode = await _matchModeLocator.ToTask(DestroyToken);
        var house = mode.SceneObject.Require<GlobalHeistAlertness>();
        // A marker that arrives when the heist is already loud goes at once, without the delay in
        // Update, and binds nothing.
        if (house.LoudMode)
        {
            SceneObject.Destroy();
            return;
        }

        this.Bind(house.GetModel());
    }
}
