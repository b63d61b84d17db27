using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>How far markers of what is out of view may go towards the edge of the screen before they lie on a panel.</summary>
public sealed class MarkerRoom : Component
{
    /// <summary>What lies nearer to the reticle comes and goes, and markers pass it.</summary>
    private const float Nearest = 120;

    [AutoGet]
    internal Canvas _canvas = null!;

    [AutoGet]
    internal HudArrangement _arrangement = null!;

    /// <summary>Further panels, which players cannot move.</summary>
    [Serialized]
    internal RectTransform[] _panels = [];

    /// <summary>In units from the middle of the canvas.</summary>
    private readonly List<Rect> _taken = [];

    private Throttler _measuresThrottler = new(0.25f);
    private Vector2 _screen;

    /// <param name="direction">From the middle of the canvas, of length 1.</param>
    /// <param name="margin">What the marker needs around its own middle.</param>
    /// <returns>Units from the middle.</returns>
    public float Towards(Vector2 direction, float margin)
    {
        var toEdge = (_screen / 2 - new Vector2(margin)) / Vector2.Abs(direction);
        var room = Math.Min(toEdge.X, toEdge.Y);
        foreach (var panel in _taken)
        {
            var (one, other) = (
                (panel.Min - new Vector2(margin)) / direction,
                (panel.Max + new Vector2(margin)) / direction
            );
            var (enters, leaves) = (Vector2.Min(one, other), Vector2.Max(one, other));
            var near = Math.Max(enters.X, enters.Y);
            if (near >= Nearest && near < Math.Min(leaves.X, leaves.Y))
            {
                room = Math.Min(room, near);
            }
        }

        return Math.Max(room, Nearest);
    }

    protected override void LateUpdate()
    {
        if (_measuresThrottler.TryTick(Clock.DeltaTime) || _screen != _canvas.RectTransform.Size)
        {
            Measure();
        }
    }

    private void Measure()
    {
        _screen = _canvas.RectTransform.Size;
        _taken.Clear();
        foreach (var element in _arrangement._elements)
        {
            // Buttons for fingers are empty where there is no touch screen.
            if (element.Opacity > 0 && HasContent(element.SceneObject))
            {
                Take(element.RectTransform);
            }
        }

        foreach (var panel in _panels)
        {
            Take(panel);
        }

        foreach (var panel in Application.Facility<PassingPanel.Shown>().Panels)
        {
            Take(panel);
        }
    }

    private static bool HasContent(SceneObject element)
    {
        foreach (var child in element.Children)
        {
            if (child.IsActive)
            {
                return true;
            }
        }

        return false;
    }

    private void Take(RectTransform panel)
    {
        if (panel.SceneObject.IsActiveInHierarchy)
        {
            var (seen, pixels) = (panel.ScreenRect, _canvas.ScaleFactor);
            _taken.Add(new Rect(seen.Min / pixels - _screen / 2, seen.Size / pixels));
        }
    }
}
