using Engine.Content;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Keeps a group from giving a text less room than it would like.</summary>
public sealed class EnforceTextMinDimensions : UiComponent, ILayoutElement
{
    [AutoGet]
    internal Text _measuredText = null!;

    public LayoutSize Measure(Axis axis)
    {
        var size = _measuredText.Measure(axis);
        return size with { Min = size.Preferred };
    }
}
