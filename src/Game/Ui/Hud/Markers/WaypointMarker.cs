using Engine.Content;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A marker that tells its distance while its target is in view, and goes when the target is switched off.</summary>
public sealed class WaypointMarker : Component, IHUDMarker
{
    /// <summary>Metres by which the distance has to leave the one that is written, or a breath would have it flicker.</summary>
    private const float Slack = 0.15f;

    private readonly ReactiveProperty<int> _distanceToCamera = new();

    [AutoGet]
    internal ScreenTracker _screenTracker = null!;

    [Serialized]
    internal LocaliseText _distanceText = null!;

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
        _distanceToCamera.Value = (int)_screenTracker.CurrentDistanceFromCamera;
        _distanceText.SetLocaliser("HUD_MARKER_DISTANCE".LocaliseFormatReactive(_distanceToCamera));
    }

    protected override void Update()
    {
        _distanceText.Text.Enabled = !_screenTracker.GetRenderOutput().CurrentlyClamped;
        UpdateDistanceText();
    }

    private void UpdateDistanceText()
    {
        var beyond = _screenTracker.CurrentDistanceFromCamera - _distanceToCamera.Value;
        if (beyond is < -Slack or >= 1 + Slack)
        {
            _distanceToCamera.Value = (int)_screenTracker.CurrentDistanceFromCamera;
        }
    }

    private void OnTargetDisabled() => SceneObject.Destroy();

    private void OnRenderDistanceChanged(bool isShown) =>
        (_distanceText.Text.Enabled, ShouldHideCanvas) = (isShown, !isShown);
}
