using System.Diagnostics.CodeAnalysis;
using System.Reactive.Disposables;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Ui;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>
/// Shows each model of an array or a reactive collection on a pooled copy of a template, in the order of
/// <see cref="Compare"/>. However much changes in a frame, the list is sorted once.
/// </summary>
public abstract partial class CollectionPresenter<TModel, TSubPresenter>
    : Component,
        IPresenter<TModel[]>,
        IPresenter<IReadOnlyReactiveCollection<TModel>>
    where TModel : notnull
    where TSubPresenter : Component
{
    [Serialized]
    internal Vector2 DefaultSize;

    /// <summary>Whether each element gets <see cref="DefaultSize"/> in place of its template's size.</summary>
    [Serialized]
    internal bool UseDefaultSize;

    [Serialized]
    internal TSubPresenter _subPresenterTemplate = null!;

    [Serialized]
    internal Transform _subPresenterParent = null!;

    private readonly Dictionary<TModel, Element> _elements = [];
    private TemplateInstancePool<TSubPresenter>? _subPresenterPool;
    private long _arrivals;

    public CompositeDisposable? BindingDisposable { get; set; }
    public Transform SubPresenterParent => _subPresenterParent;
    public int SubPresenterCount => _elements.Count;

    /// <summary>All models that are shown, with their elements, in no particular order.</summary>
    public IEnumerable<(TModel Model, TSubPresenter Presenter)> ModelPresenterPairs =>
        _elements.Select(entry => (entry.Key, entry.Value.Instance));

    [Inject]
    protected ILogger Logger { get; private set; } = null!;

    public bool TryGetPresenters(TModel model, [NotNullWhen(true)] out IReadOnlyList<IPresenter<TModel>>? presenters) =>
        (presenters = _elements.GetValueOrDefault(model)?.Presenters) is not null;

    public IEnumerable<IDisposable> BindInternal(TModel[] model)
    {
        yield return Disposable.Create(Reset);
        Array.ForEach(model, Add);
    }

    public IEnumerable<IDisposable> BindInternal(IReadOnlyReactiveCollection<TModel> model)
    {
        yield return model.Bind(added => Add(added.Value), removed => Remove(removed.Value), Replace, Reset);
        foreach (var subscription in OnBind(model))
        {
            yield return subscription;
        }
    }

    /// <summary>Called after every addition, removal, replacement and reset.</summary>
    protected virtual void OnItemsRefreshed() { }

    /// <summary>Further subscriptions for as long as a reactive collection is bound; not asked for an array.</summary>
    protected virtual IEnumerable<IDisposable> OnBind(IReadOnlyReactiveCollection<TModel> collection) => [];

    /// <summary>An element has been bound to a model, also by a replacement. The result ends with that binding.</summary>
    protected virtual IDisposable OnSubPresenterAdded(TSubPresenter subPresenter, TModel model) => Disposable.Empty;

    /// <summary>An element is about to go back to the pool.</summary>
    protected virtual void OnSubPresenterRemoved(TSubPresenter subPresenter, TModel model) { }

    [Inject]
    private void Inject(ObjectPoolRoot objectPoolRoot)
    {
        if (!_subPresenterTemplate.IsAlive())
        {
            Application.Log.Error($"No _subPresenterTemplate: /{SceneObject.Path}", SceneObject);
            return;
        }

        _subPresenterPool = objectPoolRoot.GetPool(_subPresenterTemplate, inject: true);
    }

    private void Add(TModel model)
    {
        if (_subPresenterPool is null || WarnsOfRepeat(model))
        {
            return;
        }

        var element = new Element(_subPresenterPool.Acquire(), _arrivals++);
        element.Instance.Transform.SetParentWithLocalIdentity(_subPresenterParent);
        if (UseDefaultSize)
        {
            element.Instance.SceneObject.RectTransform.SizeDelta = DefaultSize;
        }

        Show(element, model);
        OnItemsRefreshed();
    }

    private void Remove(TModel model)
    {
        ScheduleSort();
        if (_elements.Remove(model, out var element))
        {
            Retire(element);
            element.Release();
        }
        else
        {
            Application.Log.Warning("Model removed but no binding data found.", this);
        }

        OnItemsRefreshed();
    }

    private void Replace(CollectionReplaceEvent<TModel> replaced)
    {
        if (!_elements.Remove(replaced.OldValue, out var element))
        {
            Application.Log.Warning("Attempting to unbind model but no binding data found.", this);
        }
        else if (WarnsOfRepeat(replaced.NewValue))
        {
            Retire(element);
            element.Release();
        }
        else
        {
            element.Unbind();
            Show(element, replaced.NewValue);
        }

        OnItemsRefreshed();
    }

    private void Reset()
    {
        List<Element> leaving = [.. _elements.Values];
        _elements.Clear();
        leaving.ForEach(Retire);

        // A parent gives up its last child cheaply and its first dearly.
        PlaceInOrder(leaving);
        leaving.Reverse();
        leaving.ForEach(static element => element.Release());
        OnItemsRefreshed();
    }

    /// <summary>An element that cannot show its model is left out, and the list goes on without it.</summary>
    private void Show(Element element, TModel model)
    {
        try
        {
            var binding = element.Bind(model);
            binding.Add(OnSubPresenterAdded(element.Instance, model));
            if (model is IHaveSortObservable sortable)
            {
                binding.Add(sortable.GetSortRequiredObservable().Subscribe(_ => ScheduleSort()));
            }

            _elements.Add(model, element);
            ScheduleSort();
        }
        catch (Exception exception)
        {
            Application.Log.Error($"CollectionPresenter {this} failed to Bind {model}", exception, this);
            element.Unbind();
            element.Release();
        }
    }

    private void Retire(Element element)
    {
        OnSubPresenterRemoved(element.Instance, element.Model);
        element.Unbind();
    }

    private bool WarnsOfRepeat(TModel model)
    {
        var isShown = _elements.ContainsKey(model);
        if (isShown)
        {
            Logger.LogWarning("{Model} is already bound", model);
        }

        return isShown;
    }

    private sealed class Element(TemplateInstancePool<TSubPresenter>.Releaser releaser, long arrival)
    {
        private CompositeDisposable? _binding;

        public TSubPresenter Instance => releaser.Instance;
        public long Arrival => arrival;
        public List<IPresenter<TModel>> Presenters { get; } =
            releaser.Instance.SceneObject.GetAll<IPresenter<TModel>>();
        public TModel Model { get; private set; } = default!;

        public CompositeDisposable Bind(TModel model)
        {
            (Model, _binding) = (model, new CompositeDisposable(Presenters.Count + 2));
            foreach (var presenter in Presenters)
            {
                try
                {
                    _binding.Add(presenter.Bind(model));
                }
                catch
                {
                    presenter.BindingDisposable?.Dispose();
                    throw;
                }
            }

            return _binding;
        }

        public void Unbind() => _binding?.Dispose();

        public void Release() => releaser.Release();
    }
}
