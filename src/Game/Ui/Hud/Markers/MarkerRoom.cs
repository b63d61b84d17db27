using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Knows where markers of what is out of view may stand at the edge of the screen without lying on a panel.</summary>
public sealed class MarkerRoom : Component
{
    /// <summary>More panels than that stand nowhere in a row.</summary>
    private const int MostSteps = 5;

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

    /// <summary>The nearest place on the screen at which a marker lies on no panel.</summary>
    /// <param name="place">From the middle of the canvas.</param>
    /// <param name="margin">What the marker needs around its own middle.</param>
    public Vector2 NearestTo(Vector2 place, float margin)
    {
        var most = Vector2.Max(Vector2.Zero, _screen / 2 - new Vector2(margin));
        place = Vector2.Clamp(place, -most, most);
        var (across, along) = (Slide(place, margin, Axis.Horizontal), Slide(place, margin, Axis.Vertical));
        return Vector2.Distance(place, across) < Vector2.Distance(place, along) ? across : along;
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

    /// <summary>Passes one panel after the other, by the side that lies nearer to the middle.</summary>
    private Vector2 Slide(Vector2 place, float margin, Axis axis)
    {
        for (var step = 0; step < MostSteps; step++)
        {
            foreach (var panel in _taken)
            {
                var room = panel.Expanded(margin);
                if (room.Contains(place))
                {
                    var (low, high) = (room.Min[(int)axis] - 1, room.Max[(int)axis]);
                    place = place.WithElement((int)axis, Math.Abs(low) < Math.Abs(high) ? low : high);
                }
            }
        }

        return place;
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
