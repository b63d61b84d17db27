using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Lets a list fade out at its lower edge as long as there is more, which would else end in the midst of a line.</summary>
public sealed class MoreBelow : Component
{
    [Serialized]
    internal ScrollView _list = null!;

    /// <summary>Lies over that edge.</summary>
    [Serialized]
    internal Graphic _veil = null!;

    protected override void LateUpdate()
    {
        var hidden = _list.Range.Y - _list.Offset.Y;
        _veil.Alpha = Scalars.Clamp01(hidden / _veil.RectTransform.Rect.Height);
    }
}
