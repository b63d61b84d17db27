/*
 * Draws the spread as one image, resized and tinted on call.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A ring around all the pellets.</summary>
public sealed class CircleSpreader : Component, IReticleSpreader
{
    [Serialized]
    internal Image _crosshair = null!;

    /// <summary>
    /// The offset is a radius: 30 makes the ring 60 across.
    /// </summary>
    public void UpdateCrosshairSpread(float offset) => _crosshair.RectTransform.SizeDelta = new Vector2(2 * offset);

    public void SetColour(Color colour) => _crosshair.Color = colour;
}
