/*
 * Sorts the draw list into stacked layers with inserts between them, and damages only what changed
 * since the previous call. Update prepares the lists, then takes the items in drawing order:
 * Distribute picks a level and files the item or its insert, and Compare matches the result with
 * the former list. What remains unmatched there has gone or changed, so its old place is damaged
 * as well. Only then are the layers painted, as damage from any item may fall on any layer.
 */
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Ui;

namespace Engine.Desktop.Painting;

/// <summary>
/// Keeps the layers in step with the draw list. A graphic goes on the lowest layer that lies above every insert it
/// covers, so a screen full of previews still needs only two.
/// </summary>
internal sealed class LayeredPainting : IDisposable
{
    /// <summary>
    /// Levels run from 0 to this, so there are at most eight layers.
    /// </summary>
    private const int TopLevel = 7;

    private readonly Painter _painter = new();
    /// <summary>
    /// Places in this list where later items must start above level 0.
    /// </summary>
    private readonly List<(Rect Bounds, int Level)> _raised = [];
    /// <summary>
    /// The former list; matched entries are struck from it during Update, and the two lists swap
    /// roles at the next call.
    /// </summary>
    private List<Painted> _before = [];
    private List<Painted> _now = [];
    private (int Width, int Height) _size;

    public List<Layer> Layers { get; } = [];

    /// <summary>Vignettes, and glass that shows only the scene: both lie below all layers.</summary>
    public List<Insert> SceneGlass { get; } = [];

    /// <summary>Repaints what differs from the last call, and tells how many pixels that were.</summary>
    public long Update(GraphicList list, int width, int height)
    {
        BeginList(width, height);
        // The highest slot of the former list matched so far. Matches must ascend, or a changed
        // drawing order would go unseen.
        var furthest = -1;
        foreach (ref readonly var item in list.Items)
        {
            if (item.Opacity > 0 && Distribute(item, list.Stencils) is { } level)
            {
                // The stencil index and the pointer flag are levelled out, as they may change
                // without altering a pixel. The masks themselves are compared through their
                // fingerprint.
                Compare(
                    new Painted(
                        item with
                        {
                            Stencil = 0,
                            TakesPointer = false,
                        },
                        item.Graphic.RectTransform.Rect,
                        item.Graphic.Revision,
                        Fingerprint(list.Stencils, item.Stencil),
                        level
                    ),
                    ref furthest
                );
            }
        }

        // These are the old places of items that moved, changed, vanished or turned fully
        // transparent.
        foreach (var gone in _before)
        {
            Layers[gone.Level].Damage.Add(gone.Item.Bounds);
        }

        var area = 0L;
        foreach (var layer in Layers)
        {
            area += layer.Paint(_painter, list);
        }

        return area;
    }

    public void Dispose()
    {
        DropLayers();
        _painter.Dispose();
    }

    /// <summary>
    /// Hashes a mask together with those around it, up to the outermost, whose Outer is negative.
    /// The index of the outer mask is blanked because it may shift while the mask stays the same.
    /// </summary>
    private static int Fingerprint(ReadOnlySpan<Stencil> stencils, int index) =>
        index < 0
            ? 0
            : HashCode.Combine(stencils[index] with { Outer = 0 }, Fingerprint(stencils, stencils[index].Outer));

    /// <summary>
    /// Clearing the current list matters: after the swap nothing matches, so the new, empty layers
    /// are painted in full.
    /// </summary>
    private void DropLayers()
    {
        Layers.ForEach(static layer => layer.Dispose());
        Layers.Clear();
        _now.Clear();
    }

    private void BeginList(int width, int height)
    {
        if (_size != (width, height))
        {
            _size = (width, height);
            DropLayers();
        }

        (_before, _now) = (_now, _before);
        _now.Clear();
        _raised.Clear();
        SceneGlass.Clear();
        // Pixels and damage stay; only the contents are gathered anew.
        foreach (var layer in Layers)
        {
            layer.Items.Clear();
            layer.InsertsAbove.Clear();
        }
    }

    /// <summary>The layer that the item is painted on; null if there is nothing of it to paint.</summary>
    private int? Distribute(in ShownGraphic item, ReadOnlySpan<Stencil> stencils)
    {
        var level = LevelOver(item.Bounds);
        var sprite = (item.Graphic as Image)?.Sprite;
        var outline = new Stencil(sprite, item.Graphic.RectTransform.Rect, item.ToScreen, IsInverted: false, Outer: -1);
        if (sprite is Vignette)
        {
            SceneGlass.Add(new Insert(item, outline, null, default));
            return null;
        }

        if (item.Graphic is RawImage { Texture: RenderTexture texture } image)
        {
            // A mask that is not inverted lends the render texture its outline; otherwise its own
            // rectangle serves.
            outline = item.Stencil >= 0 && !stencils[item.Stencil].IsInverted ? stencils[item.Stencil] : outline;
            LayerAt(level).InsertsAbove.Add(new Insert(item, outline, texture, image.Crop));
            // The insert lies above this layer, so whatever covers it later needs the next one.
            Raise(item.Bounds, level + 1);
            return null;
        }

        if (sprite is Shape { Frost: not Frost.None and var frost })
        {
            var glass = new Insert(item, outline, null, default);
            (frost == Frost.Scene ? SceneGlass : LayerAt(level++).InsertsAbove).Add(glass);
        }

        level = Math.Min(level, TopLevel);
        Raise(item.Bounds, level);
        LayerAt(level).Items.Add(item);
        return level;
    }

    private int LevelOver(Rect bounds)
    {
        var level = 0;
        foreach (var raised in _raised)
        {
            level = raised.Level > level && raised.Bounds.Overlaps(bounds) ? raised.Level : level;
        }

        return Math.Min(level, TopLevel);
    }

    private void Raise(Rect bounds, int level)
    {
        // Skips an entry that the last one already implies, which keeps the list that LevelOver
        // searches short.
        var isCovered = _raised is [.., var last] && last.Level >= level && last.Bounds.Union(bounds) == last.Bounds;
        if (level > 0 && !isCovered)
        {
            _raised.Add((bounds, level));
        }
    }

    private Layer LayerAt(int level)
    {
        // Missing levels below are made too, so that a layer's index is its level.
        while (Layers.Count <= level)
        {
            Layers.Add(new Layer(_size.Width, _size.Height));
        }

        return Layers[level];
    }

    /// <summary>An item that is as it was, and has not been overtaken, is struck from the last list; any other is damage.</summary>
    private void Compare(in Painted painted, ref int furthest)
    {
        // The slot is where the graphic stood in the list it was last recorded in. It may be
        // stale, which the range check and the full comparison catch.
        var slot = painted.Item.Graphic.PaintSlot;
        if (slot > furthest && slot < _before.Count && _before[slot] == painted)
        {
            (_before[slot], furthest) = (default, slot);
        }
        else
        {
            // This covers the new place; the old one stays in the former list and is damaged at
            // the end. If A, B becomes B, A, then B matches slot 1, and A with slot 0 is damaged.
            Layers[painted.Level].Damage.Add(painted.Item.Bounds);
        }

        painted.Item.Graphic.PaintSlot = _now.Count;
        _now.Add(painted);
    }

    private readonly record struct Painted(ShownGraphic Item, Rect Rect, int Revision, int Masks, int Level);
}
