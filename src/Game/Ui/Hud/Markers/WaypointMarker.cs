using Engine.Content;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A marker that tells its distance while its target is in view, and goes when the target is switched off.</summary>
public sealed class WaypointMarker : Component, IHUDMarker
{
    private readonly ReactiveProperty<int> _distanceToCamera = new();

    [AutoGet]
    internal ScreenTracker _screenTracker = null!;

    [Serialized]
    internal LocaliseText _distanceText = null!;

    private Transform? _root;

    /// <summary>Whether the marker is to be seen at all.</summary>
    public bool RenderDistance { get; set; }

    public bool ShouldHideCanvas => !RenderDistance;

    public void Initialize(Transform target, Transform root, Vector3 offset)
    {
        (_screenTracker.Offset, _screenTracker.TargetTransform, _root) = (offset, target, root);
        RenderDistance = true;
        _screenTracker.Track();
        _distanceText.SetLocaliser("HUD_MARKER_DISTANCE".LocaliseFormatReactive(_distanceToCamera));
        ShowDistance();
    }

    protected override void Update()
    {
        if (_root is { SceneObject.IsActiveInHierarchy: false })
        {
            SceneObject.Destroy();
        }

        ShowDistance();
    }

    private void ShowDistance()
    {
        _distanceText.Text.Enabled = !_screenTracker.GetRenderOutput().CurrentlyClamped;
        _distanceToCamera.Value = (int)_screenTracker.CurrentDistanceFromCamera;
    }
}
