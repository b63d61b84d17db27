using Engine.Content;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A marker that tells its distance while its target is in view, and goes when the target is switched off.</summary>
public sealed class WaypointMarker : Component, IHUDMarker
{
    /// <summary>Seconds for which a distance has to last before it is written, so that nothing flickers.</summary>
    private const double QuietSeconds = 0.2;

    private readonly ReactiveProperty<int> _distanceToCamera = new();

    [AutoGet]
    internal ScreenTracker _screenTracker = null!;

    [Serialized]
    internal LocaliseText _distanceText = null!;

    private int _measured;
    private double _settledAt;

    /// <summary>Whether the marker is to be seen at all.</summary>
    public ReactiveProperty<bool> RenderDistance { get; } = new();

    public bool ShouldHideCanvas { get; private set; } = true;

    public void Initialize(Transform target, Transform root, Vector3 offset)
    {
        (_screenTracker.Offset, _screenTracker.TargetTransform) = (offset, target);
        RenderDistance.Value = true;
        root.SceneObject.OnDisabled.Subscribe(_ => OnTargetDisabled()).AddTo(this);
        RenderDistance.Subscribe(OnRenderDistanceChanged).AddTo(this);
        _screenTracker.Track();
        _distanceToCamera.Value = _measured = (int)_screenTracker.CurrentDistanceFromCamera;
        _distanceText.SetLocaliser("HUD_MARKER_DISTANCE".LocaliseFormatReactive(_distanceToCamera));
    }

    protected override void Update()
    {
        _distanceText.Text.Enabled = !_screenTracker.GetRenderOutput().CurrentlyClamped;
        UpdateDistanceText();
    }

    private void UpdateDistanceText()
    {
        var distance = (int)_screenTracker.CurrentDistanceFromCamera;
        if (distance != _measured)
        {
            (_measured, _settledAt) = (distance, Clock.Time + QuietSeconds);
        }
        else if (Clock.Time >= _settledAt)
        {
            _distanceToCamera.Value = distance;
        }
    }

    private void OnTargetDisabled() => SceneObject.Destroy();

    private void OnRenderDistanceChanged(bool isShown) =>
        (_distanceText.Text.Enabled, ShouldHideCanvas) = (isShown, !isShown);
}
