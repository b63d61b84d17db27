/*
 * Flattens the object trees of all canvases into one list of graphics from back to front, and a
 * list of stencils that those graphics refer to by index. Collect empties both, sorts the canvases
 * and lets Visit walk each tree depth first. The Context is passed down by value, so what a mask
 * or group changes reaches its descendants but not its siblings. _root must be the current
 * canvas's root during the walk, since the screen matrices are taken from it. Raycast reads the
 * lists from the end and so answers for the last Collect.
 */
using System.Runtime.InteropServices;
using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>The graphics of all canvases from back to front: what the painter paints and the pointer meets.</summary>
internal sealed class GraphicList
{
    /// <summary>How far, in canvas units, an entry of a masked list may paint outside its own rectangle.</summary>
    private const float Overhang = 100;

    private readonly List<ShownGraphic> _items = [];
    private readonly List<Stencil> _stencils = [];
    private readonly List<Canvas> _sorted = [];
    private Canvas _root = null!;

    /// <summary>
    /// Lies directly over the list's storage, so a span must not be kept across the next Collect.
    /// </summary>
    public ReadOnlySpan<ShownGraphic> Items => CollectionsMarshal.AsSpan(_items);
    public ReadOnlySpan<Stencil> Stencils => CollectionsMarshal.AsSpan(_stencils);

    public void Collect(List<Canvas> canvases, Vector2 screenSize)
    {
        _items.Clear();
        _stencils.Clear();
        Sort(canvases);
        // Index -1 stands for no stencil and ends the chain that PassesStencil follows.
        var screen = new Window(new Rect(Vector2.Zero, screenSize), Stencil: -1);
        foreach (var canvas in _sorted)
        {
            _root = canvas.Root;
            var context = new Context
            {
                Opacity = 1,
                TakesPointer = true,
                Inside = screen,
                Outside = screen,
            };
            // Groups above the canvas still fade it or block its pointer, but masks above do not
            // clip it, since the context starts from the whole screen.
            if (InheritFrom(canvas.SceneObject.Parent, ref context))
            {
                Visit(canvas.SceneObject, context, canvas);
            }
        }
    }

    /// <summary>The foremost hit; or, given a list, all hits in it.</summary>
    public Graphic? Raycast(Vector2 point, List<Graphic>? hits)
    {
        for (var i = _items.Count - 1; i >= 0; i--)
        {
            ref readonly var item = ref Items[i];
            if (
                item.TakesPointer
                && item.Clip.Contains(point)
                && PassesStencil(item.Stencil, point)
                && item.Graphic.RectTransform.Rect.Contains(item.ToScreen.Undo(point))
            )
            {
                if (hits is null)
                {
                    return item.Graphic;
                }

                hits.Add(item.Graphic);
            }
        }

        // Also reached after hits were gathered in the list, front to back, so null then does not
        // mean a miss.
        return null;
    }

    private static bool InheritFrom(SceneObject? ancestor, ref Context context) =>
        ancestor is null
        || (
            ancestor.Get<Canvas>() is not { Enabled: false }
            && context.Enter(ancestor.Get<CanvasGroup>())
            && InheritFrom(ancestor.Parent, ref context)
        );

    /// <summary>
    /// Follows the Outer links, and the point must pass each stencil on the way. A stencil scaled
    /// to nothing contains no point, so only its inverted form lets one through.
    /// </summary>
    private bool PassesStencil(int index, Vector2 point) =>
        index < 0
        || (
            _stencils[index] is var stencil
            && stencil.Area.Contains(stencil.ToScreen.Undo(point)) != stencil.IsInverted
            && PassesStencil(stencil.Outer, point)
        );

    /// <summary>By insertion, which keeps equal canvases in their order.</summary>
    private void Sort(List<Canvas> canvases)
    {
        _sorted.Clear();
        foreach (var canvas in canvases)
        {
            if (!canvas.SortsItself)
            {
                continue;
            }

            var place = _sorted.Count;
            // Only a strictly later canvas is passed: with orders 0 and 5 in place, another 0 goes
            // between them, unless the first 0 lies within it.
            while (place > 0 && IsDrawnAfter(_sorted[place - 1], canvas))
            {
                place--;
            }

            _sorted.Insert(place, canvas);
        }

        // At equal order, a canvas inside another counts as drawn after it, so the outer one stays
        // behind.
        static bool IsDrawnAfter(Canvas earlier, Canvas later) =>
            earlier.SortingOrder > later.SortingOrder
            || (earlier.SortingOrder == later.SortingOrder && earlier.SceneObject.IsWithin(later.SceneObject));
    }

    private void Visit(SceneObject sceneObject, Context context, Canvas owner)
    {
        Mask? mask = null;
        Graphic? graphic = null;
        foreach (var component in sceneObject.Components)
        {
            switch (component)
            {
                case Graphic { Enabled: true } own:
                    graphic = own;
                    break;
                case Mask { Enabled: true } own:
                    mask = own;
                    break;
                // The guard does the work: Enter folds the group into the context even when it
                // returns true and the case is not taken.
                case CanvasGroup group when !context.Enter(group):
                // Comparing with the owner keeps the walk from stopping at the canvas it started
                // from.
                case Canvas canvas when canvas != owner && (!canvas.Enabled || canvas.OverrideSorting):
                    return;
            }
        }

        // Waits for the end of the loop, since a group may come after the graphic among the
        // components. It comes before Narrow so that a mask does not clip its own graphic, and
        // before the children so that they are painted over it.
        if (graphic is not null)
        {
            Add(graphic, context, isShown: mask is not { ShowsGraphic: false });
        }

        if (mask is not null)
        {
            Narrow(mask, ref context);
        }

        // Long masked lists are thinned out here: the clip is brought into the list's own space
        // once, and entries that miss it are skipped with everything below them.
        var list = context.IsMasked && sceneObject.Transform is RectTransform { Group: not null } rect ? rect : null;
        var sight =
            list is not null && Matrix3x2.Invert(list.ToScreen(_root), out var toList)
                ? toList.Bounds(context.Inside.Clip).Expanded(Overhang)
                : default;
        foreach (var child in sceneObject.Children)
        {
            if (child.IsActiveInHierarchy && (list is null || IsInSight(child, sight)))
            {
                Visit(child, context, owner);
            }
        }
    }

    /// <summary>
    /// The entry's rectangle is measured from its pivot, so adding the local position moves it into
    /// the list's space: a left edge of -50 at position 200 becomes 150.
    /// </summary>
    private static bool IsInSight(SceneObject entry, Rect sight) =>
        entry.Transform is not RectTransform rect
        || new Rect(rect.Rect.Min + rect.LocalPosition.AsVector2(), rect.Size).Expanded(1).Overlaps(sight);

    private void Add(Graphic graphic, in Context context, bool isShown)
    {
        var window = graphic.IsCutOut ? context.Outside : context.Inside;
        var toScreen = graphic.RectTransform.ToScreen(_root);
        var opacity = isShown ? context.Opacity * graphic.Color.A * graphic.RenderedColor.A : 0;
        var takesPointer = context.TakesPointer && graphic.RaycastTarget;
        var bounds = toScreen.Bounds(graphic.Extent).Expanded(1).Intersection(window.Clip);
        // An invisible graphic is kept if it takes the pointer, so it can still be hit. One
        // flattened to a line or point is dropped, as its matrix has no inverse.
        if ((opacity > 0 || takesPointer) && !bounds.IsEmpty && Math.Abs(toScreen.GetDeterminant()) > 0)
        {
            _items.Add(new ShownGraphic(graphic, toScreen, opacity, window.Clip, bounds, window.Stencil, takesPointer));
        }
    }

    private void Narrow(Mask mask, ref Context context)
    {
        var around = context.Inside;
        var stencil = new Stencil(mask.Outline, mask.Area, mask.RectTransform.ToScreen(_root), false, around.Stencil);
        // An upright rectangle without an outline is fully described by the clip, so it needs no
        // stencil.
        var isPlain = stencil is { Outline: null, ToScreen: { M12: 0, M21: 0 } };
        var within = new Window(
            around.Clip.Intersection(stencil.ToScreen.Bounds(stencil.Area)),
            isPlain ? around.Stencil : Keep(stencil)
        );
        // What lies outside a rectangle is no rectangle, so the clip stays as it was and an
        // inverted stencil does the cutting. A plain 100 by 100 mask in a 300 by 300 clip gives an
        // inside clip of 100 by 100, and an outside clip of still 300 by 300.
        var beyond = around with { Stencil = Keep(stencil with { IsInverted = true }) };
        (context.Inside, context.Outside) = mask.IsInverted ? (beyond, within) : (within, beyond);
        context.IsMasked = true;
    }

    private int Keep(in Stencil stencil)
    {
        _stencils.Add(stencil);
        return _stencils.Count - 1;
    }

    private readonly record struct Window(Rect Clip, int Stencil);

    private struct Context
    {
        public float Opacity;
        public bool TakesPointer;
        public bool IsMasked;
        /// <summary>
        /// Inside bounds ordinary graphics and Outside those that are cut out; an inverted mask
        /// swaps the two.
        /// </summary>
        public Window Inside;
        public Window Outside;

        /// <summary>False if nothing below the group can be seen or hit.</summary>
        public bool Enter(CanvasGroup? group)
        {
            if (group is { Enabled: true })
            {
                Opacity *= group.Alpha;
                TakesPointer &= group.BlocksRaycasts;
            }

            // A group with alpha 0 is still walked while it takes the pointer. Neither value can
            // recover further down: opacity 0 stays 0, and TakesPointer is only ever and-ed.
            return Opacity > 0 || TakesPointer;
        }
    }
}
