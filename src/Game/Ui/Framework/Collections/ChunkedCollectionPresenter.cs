using System.Reactive.Disposables;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>
/// Shows a long collection in a vertical scroll view as a stack of short lists, of which only those in view exist. The
/// content ends with the last of them, so it grows as the player scrolls on.
/// </summary>
public abstract partial class ChunkedCollectionPresenter<TModel, TSubCollectionPresenter, TSubPresenter>
    : ComponentPresenter<IReadOnlyReactiveCollection<TModel>>
    where TSubCollectionPresenter : Component, IPresenter<ReactiveCollection<TModel>>
{
    [Serialized]
    internal RectTransform _viewportRect = null!;

    /// <summary>Has its pivot at its top. A group or a fitter on it is switched off: this places the chunks.</summary>
    [Serialized]
    internal RectTransform _contentRect = null!;

    /// <summary>A list whose layout group asks for the height of its elements.</summary>
    [Serialized]
    internal TSubCollectionPresenter _subCollectionPresenterTemplate = null!;

    [Serialized]
    internal int _chunkSize = 16;

    private readonly List<Chunk> _chunks = [];
    private TemplateInstancePool<TSubCollectionPresenter> _subCollectionPresenterPool = null!;
    private IReadOnlyReactiveCollection<TModel>? _model;

    /// <summary>The index of the first chunk's first item; the chunks follow each other without a gap.</summary>
    private int _startIndex;

    public override IEnumerable<IDisposable> BindInternal(IReadOnlyReactiveCollection<TModel> model)
    {
        _model = model;
        yield return Disposable.Create(Unbind);
        yield return model.ObserveAdd().Subscribe(OnAdded);
        yield return model.ObserveRemove().Subscribe(OnRemoved);
        yield return model.ObserveReplace().Subscribe(OnReplaced);
        yield return model.ObserveReset().Subscribe(_ => JumpToStart());
        JumpToStart();
    }

    /// <summary>Scrolls to the top and shows the first items anew.</summary>
    public void JumpToStart()
    {
        DropChunksFrom(0);
        (_startIndex, _top) = (0, 0);
        _contentRect.AnchoredPosition = _contentRect.AnchoredPosition with { Y = 0 };
        if (_model is { Count: > 0 })
        {
            _chunks.Add(CreateChunk(0, Math.Min(_chunkSize, _model.Count)));
        }
    }

    [Inject]
    private void Inject(ObjectPoolRoot objectPoolRoot)
    {
        _subCollectionPresenterPool = objectPoolRoot.GetPool(_subCollectionPresenterTemplate, inject: true);
        foreach (var controller in _contentRect.SceneObject.GetAll<ILayoutController>().Cast<Component>())
        {
            controller.Enabled = false;
        }
    }

    private void Unbind()
    {
        _model = null;
        DropChunksFrom(0);
    }

    private void OnAdded(CollectionAddEvent<TModel> added)
    {
        if (added.Index < _startIndex)
        {
            _startIndex++;
        }
        else if (Find(added.Index, isInsertion: true) is var (chunk, offset))
        {
            chunk.Change().Insert(offset, added.Value);
            TrimIfOvergrown(chunk);
        }
    }

    private void OnRemoved(CollectionRemoveEvent<TModel> removed)
    {
        if (removed.Index < _startIndex)
        {
            _startIndex--;
        }
        else if (Find(removed.Index, isInsertion: false) is var (chunk, offset))
        {
            chunk.Change().RemoveAt(offset);
            if (chunk.Count == 0)
            {
                Drop(chunk);
            }
        }
    }

    private void OnReplaced(CollectionReplaceEvent<TModel> replaced)
    {
        if (replaced.Index >= _startIndex && Find(replaced.Index, isInsertion: false) is var (chunk, offset))
        {
            chunk.Change()[offset] = replaced.NewValue;
        }
    }

    /// <summary>An insertion may also go at the end of a chunk that has room.</summary>
    private (Chunk Chunk, int Offset)? Find(int index, bool isInsertion)
    {
        var offset = index - _startIndex;
        foreach (var chunk in _chunks)
        {
            if (offset < chunk.Count || (isInsertion && offset == chunk.Count && chunk.Count < _chunkSize))
            {
                return (chunk, offset);
            }

            offset -= chunk.Count;
        }

        return null;
    }

    /// <summary>What is cut off comes back in chunks of its own, as far as it is in view.</summary>
    private void TrimIfOvergrown(Chunk chunk)
    {
        if (chunk.Count <= 2 * _chunkSize)
        {
            return;
        }

        DropChunksFrom(_chunks.IndexOf(chunk) + 1);
        while (chunk.Count > _chunkSize)
        {
            chunk.Change().RemoveAt(chunk.Count - 1);
        }
    }

    private Chunk CreateChunk(int start, int end)
    {
        ReactiveCollection<TModel> items = [];
        for (var index = start; index < end; index++)
        {
            items.Add(_model![index]);
        }

        return new Chunk(_subCollectionPresenterPool.Acquire(), items, _contentRect);
    }

    private void DropChunksFrom(int first)
    {
        while (_chunks.Count > first)
        {
            Drop(_chunks[^1]);
        }
    }

    private void Drop(Chunk chunk)
    {
        _chunks.Remove(chunk);
        chunk.Dispose();
    }
}
