/*
 * Lines children up along one axis and sizes each on its own across it. WishOf reads what one
 * child wants, and Total combines the wishes: summed with the gaps along the line, the largest
 * across it. Measure reports that total plus padding, and ArrangeAlong divides the real room by
 * the same total, so both must go on counting alike.
 */
using Engine.Content;
using Engine.Mathematics;

namespace Engine.Ui;

/// <summary>How a row or column sizes its children along one axis.</summary>
public enum ChildSizing
{
    /// <summary>As they ask; the flexible ones take what is left.</summary>
    Measured,

    /// <summary>As if all were flexible.</summary>
    Expanded,

    /// <summary>They keep the size that they have.</summary>
    Kept,
}

/// <summary>Children side by side, from the left.</summary>
public sealed class RowLayout() : LineLayout(Axis.Horizontal);

/// <summary>Children below each other, from the top.</summary>
public sealed class ColumnLayout() : LineLayout(Axis.Vertical);

/// <summary>Children in a line. Short of room, all shrink alike from their preferred towards their least size.</summary>
public abstract class LineLayout(Axis direction) : LayoutGroup
{
    [field: Serialized]
    public float Spacing
    {
        get;
        set => SetLayout(ref field, value);
    }

    [field: Serialized]
    public ChildSizing Widths
    {
        get;
        set => SetLayout(ref field, value);
    }

    [field: Serialized]
    public ChildSizing Heights
    {
        get;
        set => SetLayout(ref field, value);
    }

    public override LayoutSize Measure(Axis axis)
    {
        var (total, padding) = (Total(CollectChildren(), axis), Padding.Along(axis));
        // The flexible figure gets no padding, since it is a weight and not a length.
        return new LayoutSize(total.Min + padding, total.Preferred + padding, total.Flexible);
    }

    public override void Arrange(Axis axis)
    {
        if (axis == direction)
        {
            ArrangeAlong(axis);
            return;
        }

        var room = Room(axis);
        foreach (var child in CollectChildren())
        {
            var wish = WishOf(child, axis);
            // The least size wins even over the room, so a child may stick out. Otherwise a
            // flexible child fills the room and the others stop at its limit.
            var size = Math.Max(wish.Min, wish.Flexible > 0 ? room : Math.Min(room, wish.Preferred));
            Place(child, axis, AlignedStart(axis, size), size);
        }
    }

    private void ArrangeAlong(Axis axis)
    {
        var children = CollectChildren();
        var (total, room) = (Total(children, axis), Room(axis));
        // With a least total of 100, a preferred one of 200 and a room of 150 this is 0.5, so a
        // child of 40 to 80 gets 60. Both totals hold the same gaps, so only the children shrink.
        var comfort = Scalars.InverseLerp(total.Min, total.Preferred, room);
        var spare = Math.Max(0, room - total.Preferred);
        // Room for each unit of flexibility: 60 spare over a total of 3 gives 20, and a child with
        // 2 grows by 40.
        var share = total.Flexible > 0 ? spare / total.Flexible : 0;
        // Alignment counts only when there is spare room that no flexible child takes.
        var start = spare > 0 && share == 0 ? AlignedStart(axis, total.Preferred) : Padding.Before(axis);
        foreach (var child in children)
        {
            var wish = WishOf(child, axis);
            var size = float.Lerp(wish.Min, wish.Preferred, comfort) + wish.Flexible * share;
            Place(child, axis, start, size);
            start += size + Spacing;
        }
    }

    private LayoutSize Total(List<RectTransform> children, Axis axis)
    {
        // The floor of 0 keeps an empty line from asking for minus one gap.
        var gaps = axis == direction ? Spacing * Math.Max(0, children.Count - 1) : 0;
        var total = new Vector3(gaps, gaps, 0);
        foreach (var child in children)
        {
            var (min, preferred, flexible) = WishOf(child, axis);
            var wish = new Vector3(min, preferred, flexible);
            total = axis == direction ? total + wish : Vector3.Max(total, wish);
        }

        return new LayoutSize(total.X, total.Y, total.Z);
    }

    private LayoutSize WishOf(RectTransform child, Axis axis)
    {
        var sizing = axis == Axis.Horizontal ? Widths : Heights;
        if (sizing == ChildSizing.Kept)
        {
            // With least and preferred equal, the blend in ArrangeAlong returns the present size
            // however short the room is.
            return new LayoutSize(child.Size[(int)axis], child.Size[(int)axis], 0);
        }

        var wish = child.Measure(axis);
        // A weight above 1 is kept, so such a child still takes a larger part.
        return sizing == ChildSizing.Expanded ? wish with { Flexible = Math.Max(1, wish.Flexible) } : wish;
    }
}
