/*
 * Keeps the chunks in step with the scroll position, once per frame in LateUpdate. It works out
 * which depths are in view, adds and drops chunks at the upper end, then at the lower end, and
 * finally places what is left and sizes the content to fit. _startIndex, _top and _chunks, shared
 * with the collection's event handlers, have to change together: _top is the depth at which the
 * item at _startIndex begins.
 */
using Engine.Reactive;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI;

// Places are depths: distances down from the content's top edge.
public abstract partial class ChunkedCollectionPresenter<TModel, TSubCollectionPresenter, TSubPresenter>
{
    private const float BottomMargin = 5;

    /// <summary>How far below the top of the content the first chunk begins.</summary>
    private float _top;

    protected override void LateUpdate()
    {
        if (_model is null)
        {
            return;
        }

        var view = _viewportRect.BoundsIn(_contentRect);
        // Heights grow upwards and depths downwards: with the content's top at 0 and the view's
        // top at -250, the view begins at depth 250.
        var viewTop = _contentRect.Rect.Max.Y - view.Max.Y;
        if (viewTop < 1 && _startIndex > 0 && _top > view.Size.Y)
        {
            // The scroll bar has been pulled to the top: no need to pass all that lies between.
            JumpToStart();
        }

        // The content may have been scrolled by this much, so the view now begins that much
        // deeper.
        viewTop += ExtendUpwards(viewTop, view.Size.Y);
        ExtendDownwards(viewTop, view.Size.Y);
        var depth = _top;
        foreach (var chunk in _chunks)
        {
            chunk.PlaceAt(depth);
            depth += chunk.Height;
        }

        _contentRect.SizeDelta = new Vector2(0, depth + BottomMargin);
    }

    /// <returns>How far the content had to scroll so that what is in view stays there.</returns>
    private float ExtendUpwards(float viewTop, float viewHeight)
    {
        // With _startIndex 40, _top 300, chunks of 16 and the view at depth 250, items 24 to 39
        // are added. If they are 320 high, _top becomes -20, and the shift below moves it and the
        // content by 20.
        while (_startIndex > 0 && _top >= viewTop)
        {
            var start = Math.Max(0, _startIndex - _chunkSize);
            _chunks.Insert(0, CreateChunk(start, _startIndex));
            (_startIndex, _top) = (start, _top - _chunks[0].Height);
            // Dropped at each step, so a long way up does not pile up chunks that have left the
            // view.
            DropChunksBelow(viewTop + viewHeight);
        }

        // Items that came or went above the view have changed how much room there has to be.
        var shift = _startIndex == 0 || _top < 0 ? -_top : 0;
        _top += shift;
        _contentRect.AnchoredPosition += new Vector2(0, shift);
        return shift;
    }

    private void ExtendDownwards(float viewTop, float viewHeight)
    {
        // Makes room first; depth and index then follow the end of the last chunk, which dropping
        // chunks at the top does not move.
        DropChunksBelow(viewTop + viewHeight);
        var (depth, index) = (_top, _startIndex);
        foreach (var chunk in _chunks)
        {
            (depth, index) = (depth + chunk.Height, index + chunk.Count);
        }

        // An empty stack gets a chunk even if _top lies below the view, as long as items remain.
        while (index < _model!.Count && (depth <= viewTop + viewHeight || _chunks.Count == 0))
        {
            var chunk = CreateChunk(index, Math.Min(index + _chunkSize, _model.Count));
            _chunks.Add(chunk);
            (depth, index) = (depth + chunk.Height, index + chunk.Count);
            DropChunksAbove(viewTop);
        }

        DropChunksAbove(viewTop);
    }

    /// <summary>
    /// The pattern asks for two chunks, so the last one stays. _startIndex and _top move on by what
    /// was dropped, which leaves the other chunks at their depth.
    /// </summary>
    private void DropChunksAbove(float viewTop)
    {
        while (_chunks is [var first, _, ..] && _top + first.Height < viewTop)
        {
            (_startIndex, _top) = (_startIndex + first.Count, _top + first.Height);
            Drop(first);
        }
    }

    /// <summary>
    /// The first chunk is kept wherever it lies. With _top 0, three chunks of 300 and the view
    /// ending at 500, the third begins at 600 and goes.
    /// </summary>
    private void DropChunksBelow(float viewBottom)
    {
        var (kept, depth) = (0, _top);
        while (kept < _chunks.Count && (kept == 0 || depth <= viewBottom))
        {
            depth += _chunks[kept++].Height;
        }

        DropChunksFrom(kept);
    }

    private sealed class Chunk : IDisposable
    {
        private readonly TemplateInstancePool<TSubCollectionPresenter>.Releaser _releaser;
        private readonly ReactiveCollection<TModel> _items;
        private readonly RectTransform _rect;
        private readonly IDisposable _binding;
        private bool _hasChanged = true;

        public Chunk(
            TemplateInstancePool<TSubCollectionPresenter>.Releaser releaser,
            ReactiveCollection<TModel> items,
            RectTransform content
        )
        {
            (_releaser, _items, _rect) = (releaser, items, releaser.Instance.SceneObject.RectTransform);
            // Stretched across the content's width and hung from its top edge, so PlaceAt needs
            // only a depth, and a width delta of 0 means full width.
            _rect.SetParentWithLocalIdentity(content);
            (_rect.AnchorMin, _rect.AnchorMax, _rect.Pivot) = (Anchor.TopLeft, Anchor.TopRight, Anchor.Top);
            _binding = releaser.Instance.Bind(items);
        }

        public int Count => _items.Count;

        /// <summary>Wrapped texts know their height only once they have their width, hence the layout after a change.</summary>
        public float Height
        {
            get
            {
                if (_hasChanged)
                {
                    _hasChanged = false;
                    _rect.RebuildLayout();
                }

                return _rect.Measure(Axis.Vertical).Preferred;
            }
        }

        /// <summary>
        /// Edits to the items have to go through here, or Height would measure without a new
        /// layout.
        /// </summary>
        public ReactiveCollection<TModel> Change()
        {
            _hasChanged = true;
            return _items;
        }

        public void PlaceAt(float depth) =>
            (_rect.AnchoredPosition, _rect.SizeDelta) = (new Vector2(0, -depth), new Vector2(0, Height));

        public void Dispose()
        {
            _binding.Dispose();
            _releaser.Release();
        }
    }
}
