/*
 * Shows on the HUD how far a drill is and whether it is jammed. HUDMarkerSpawner calls Initialize,
 * which finds the drill at the root, sets the place to track and binds the model. From then on the
 * two subscriptions set colours, clamping, progress and visibility, while Update only pulses the
 * flash and removes the marker once the drill is disabled.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A drill's progress. During a jam it flashes, and stays on the screen wherever the player looks.</summary>
public sealed class DrillHudMarker : ComponentPresenter<Drill.Model>, IHUDMarker
{
    [AutoGet]
    internal ScreenTracker _screenTracker = null!;

    [Serialized]
    internal Color _defaultColor;

    [Serialized]
    internal Color _jammedColor;

    [Serialized]
    internal Image _drillImage = null!;

    [Serialized]
    internal Image _drillProgressBarImage = null!;

    [Serialized]
    internal Image _flash = null!;

    [Serialized]
    internal HudMarkerArrow _hudMarkerArrow = null!;

    private Drill? _drill;

    /// <summary>
    /// Hidden until the first progress arrives, and again once it reaches 1.
    /// </summary>
    public bool ShouldHideCanvas { get; private set; } = true;

    public void Initialize(Transform target, Transform root, Vector3 offset)
    {
        _drill = root.SceneObject.Require<Drill>();
        // Computed once, so the marker does not follow a target that moves later.
        _screenTracker.TargetPosition = target.Position + offset;
        this.Bind(_drill.GetModel());
        _screenTracker.Track();
    }

    public override IEnumerable<IDisposable> BindInternal(Drill.Model model) =>
        [
            model.Jammed.Subscribe(OnDrillJammedChanged),
            model.ProgressFraction.Subscribe(OnDrillProgressFractionChanged),
        ];

    protected override void Update()
    {
        // Does not match while _drill is null, so a marker not yet initialized stays.
        if (_drill is { IsActiveAndEnabled: false })
        {
            SceneObject.Destroy();
        }
        else if (_flash.Enabled)
        {
            // The absolute sine swings the alpha between 0 and 0.9, once in every pi/4, or about
            // 0.79, of clock time.
            _flash.Color = _jammedColor.WithAlpha(0.9f * MathF.Abs(MathF.Sin(4 * (float)Clock.Time)));
        }
    }

    private void OnDrillJammedChanged(bool jammed)
    {
        var color = jammed ? _jammedColor : _defaultColor;
        _drillImage.Color = _drillProgressBarImage.Color = color;
        _hudMarkerArrow.SetColor(color);
        // This also starts and stops the pulse, since Update animates the flash only while it is
        // enabled.
        _flash.Enabled = jammed;
        _screenTracker.SetScreenClamp(jammed);
    }

    private void OnDrillProgressFractionChanged(float progressFraction) =>
        (ShouldHideCanvas, _drillProgressBarImage.FillAmount) = (progressFraction >= 1, progressFraction);
}
