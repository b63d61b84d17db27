using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Where several markers lead to the same end, the nearest shines and the others are faint.</summary>
[FrameOrder(ScreenTracker.Order + 1)]
public sealed class NearestMarker : Component
{
    public const float Faint = 0.4f;

    private const float Period = 0.2f;

    [AutoGet]
    internal ScreenTracker _screenTracker = null!;

    [AutoGet]
    internal CanvasGroup _group = null!;

    private Throttler _throttler = new(Period, offset: Period);

    protected override void LateUpdate()
    {
        if (!_throttler.TryTick(Clock.DeltaTime))
        {
            return;
        }

        var isNearest = true;
        foreach (var other in SceneObject.Parent!.Children)
        {
            isNearest &= other.Get<NearestMarker>() is not { } marker || !marker.IsNearerThan(this);
        }

        _group.Alpha = isNearest ? 1 : Faint;
    }

    private bool IsNearerThan(NearestMarker other) =>
        _screenTracker.CurrentDistanceFromCamera < other._screenTracker.CurrentDistanceFromCamera;
}
