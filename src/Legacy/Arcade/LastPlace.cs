/*
 * Keeps the position of a panel in the preferences as two viewport coordinates. OnDisable writes
 * them, and Start reads them back and moves the panel there.
 */
using System.Globalization;
using Engine.Content;
using Engine.Scenes;
using Legacy.Ui;

namespace Legacy.Arcade;

/// <summary>Has a panel lie where somebody has pushed it the last time, also on a screen of another size.</summary>
public sealed class LastPlace : Component
{
    /// <summary>Of the preferences.</summary>
    [Serialized]
    internal string _key = "";

    protected override void Start()
    {
        // Anything but two numbers with one space between them, such as a text never saved, leaves
        // the panel where it is.
        var saved = Application.Preferences.GetText(_key).Split(' ');
        if (
            UiTools.CurrentCanvas(Transform) is { } canvas
            && saved is [var left, var up]
            && float.TryParse(left, CultureInfo.InvariantCulture, out var x)
            && float.TryParse(up, CultureInfo.InvariantCulture, out var y)
        )
        {
            Transform.Position = UiTools.ViewportPointToWorld(canvas, new(x, y, 0));
            SceneObject.Get<Draggable>()?.SetScaledPosition();
        }
    }

    protected override void OnDisable()
    {
        if (UiTools.CurrentCanvas(Transform) is { } canvas)
        {
            var place = UiTools.WorldPointToViewportPoint(canvas, Transform.Position);
            // The invariant culture writes 0.5 with a point in every language, which is what Start
            // parses.
            Application.Preferences.SetText(_key, FormattableString.Invariant($"{place.X} {place.Y}"));
        }
    }
}
