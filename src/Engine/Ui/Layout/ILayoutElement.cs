namespace Engine.Ui;

/// <summary>A component that has a say in its rectangle's size.</summary>
public interface ILayoutElement
{
    /// <summary>Of several on one object, the highest decides.</summary>
    int LayoutPriority => 0;

    /// <summary>The height is asked for once the width is settled.</summary>
    LayoutSize Measure(Axis axis);
}
