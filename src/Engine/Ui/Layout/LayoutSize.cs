using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// What a rectangle asks for along one axis: the least, what it would like, and its share of what is left over. A
/// negative figure leaves the question to others.
/// </summary>
public readonly record struct LayoutSize(float Min = -1, float Preferred = -1, float Flexible = -1)
{
    public static LayoutSize Open => new(-1);

    internal static LayoutSize Of(SceneObject sceneObject, Axis axis)
    {
        (int Priority, float Value) min = (int.MinValue, 0),
            preferred = min,
            flexible = min;
        foreach (var component in sceneObject.Components)
        {
            if (component is ILayoutElement element && component.Enabled)
            {
                var size = element.Measure(axis);
                Consider(ref min, element.LayoutPriority, size.Min);
                Consider(ref preferred, element.LayoutPriority, size.Preferred);
                Consider(ref flexible, element.LayoutPriority, size.Flexible);
            }
        }

        return new LayoutSize(min.Value, Math.Max(min.Value, preferred.Value), flexible.Value);
    }

    private static void Consider(ref (int Priority, float Value) best, int priority, float value)
    {
        if (value >= 0 && (priority, value).CompareTo(best) > 0)
        {
            best = (priority, value);
        }
    }
}
