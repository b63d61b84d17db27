/*
 * Looks up a template by the model's polymorphic type, takes an instance of it from the pool, and
 * binds the model to the presenters on that instance. The binding owns the instance: what
 * BindInternal yields gives it back, unbinds its presenters and announces the release. Meanwhile
 * _shown points to the instance, and Measure answers the layout with that one's size.
 * AssignLocalIdentityToSubPresenters and other listeners follow the instances through the two
 * observables.
 */
using System.Reactive.Disposables;
using System.Reactive.Subjects;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows a model on a pooled instance of the template for its type, and asks for as much room as that does.</summary>
/// <remarks>Where the instance changes its size later, put a layout group beside this: only groups pass that on.</remarks>
public sealed class DelegatingPolymorphicPresenter
    : ComponentPresenter<IPolymorphicModel>,
        ILayoutElement,
        ISubPresenterLifecycle
{
    [Serialized]
    internal PolymorphicPresenterLookup _lookup = null!;

    [Serialized]
    internal bool _logMissingPresenters = true;

    [Inject]
    private ObjectPoolRoot _objectPoolRoot = null!;

    [Inject]
    private ILogger _logger = null!;

    /// <summary>
    /// Subjects replay nothing, so whoever subscribes after a binding does not hear of the instance
    /// that it acquired.
    /// </summary>
    private readonly Subject<Transform> _acquired = new();
    private readonly Subject<Transform> _released = new();
    private RectTransform? _shown;

    public IObservable<Transform> OnSubPresenterAcquired => _acquired;
    public IObservable<Transform> OnSubPresenterReleased => _released;

    /// <summary>
    /// With nothing shown, or an instance that is no RectTransform, this is the default size.
    /// </summary>
    public LayoutSize Measure(Axis axis) => _shown?.Measure(axis) ?? default;

    public override IEnumerable<IDisposable> BindInternal(IPolymorphicModel model)
    {
        var type = model.GetPolymorphicType();
        if (!_lookup.TryGetPresenterTemplate(type, out var template))
        {
            if (_logMissingPresenters)
            {
                _logger.LogError("Missing type: {0}", type.NiceName());
            }

            // An unknown type yields an empty binding: nothing is acquired, and no event is
            // raised.
            yield break;
        }

        var releaser = _objectPoolRoot.GetPool(template.Transform, inject: true).Acquire();
        yield return releaser;

        var instance = releaser.Instance;
        instance.SetParentWithLocalIdentity(Transform);
        MeasureBy(instance as RectTransform);
        // A template may carry several presenters, and all that are found get the same model.
        foreach (var presenter in instance.SceneObject.GetAll<IPresenter<IPolymorphicModel>>())
        {
            yield return presenter.Bind(model);
        }

        // Comes after the binding of the presenters, so listeners receive an instance that already
        // has its parent and its model.
        _acquired.OnNext(instance);
        yield return Disposable.Create(() =>
        {
            // Drops the reference first, so that the layout no longer measures an instance that
            // goes back to the pool.
            MeasureBy(null);
            _released.OnNext(instance);
        });
    }

    /// <summary>
    /// A change of instance changes what Measure returns, so the layout has to be told each time.
    /// </summary>
    private void MeasureBy(RectTransform? shown)
    {
        _shown = shown;
        (Transform as RectTransform)?.InvalidateLayout();
    }
}

/// <summary>A list of models of mixed types.</summary>
public sealed class DelegatingPolymorphicCollectionPresenter
    : CollectionPresenter<IPolymorphicModel, DelegatingPolymorphicPresenter>;
