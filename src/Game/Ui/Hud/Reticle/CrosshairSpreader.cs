using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Four arms whose inner ends mark the spread.</summary>
public sealed class CrosshairSpreader : Component, IReticleSpreader
{
    [Serialized]
    internal RectTransform _top = null!;

    [Serialized]
    internal RectTransform _bottom = null!;

    [Serialized]
    internal RectTransform _left = null!;

    [Serialized]
    internal RectTransform _right = null!;

    [Serialized]
    internal Image[] _colouredSegments = [];

    /// <summary>So that the arms of an exact firearm do not cover what it is aimed at.</summary>
    [Serialized]
    internal float _minimumOffset = 5;

    public void UpdateCrosshairSpread(float offset)
    {
        offset = Math.Max(offset, _minimumOffset);
        (_top.AnchoredPosition, _bottom.AnchoredPosition) = (new(0, offset), new(0, -offset));
        (_right.AnchoredPosition, _left.AnchoredPosition) = (new(offset, 0), new(-offset, 0));
    }

    public void SetColour(Color colour) => Array.ForEach(_colouredSegments, segment => segment.Color = colour);
}
