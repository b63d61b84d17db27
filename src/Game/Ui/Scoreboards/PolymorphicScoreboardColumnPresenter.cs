/*
 * Shows a column's header and borrows the cells for it from an object pool. The column's
 * localisation key serves twice, as header text and as the key that picks the cell template. The
 * cells are bound to the same model and go back to the pool when the column is unbound.
 */
using System.Reactive.Disposables;
using Engine.Content;
using Engine.Injection;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A column's header, and under it the cells in the look that belongs to that header.</summary>
public sealed class PolymorphicScoreboardColumnPresenter : ComponentPresenter<IScoreboardColumnModel>
{
    [Serialized]
    internal LocaliseText _header = null!;

    [Serialized]
    internal GenericDictionary<
        string,
        ComponentPresenter<IScoreboardColumnModel>
    > _scoreColumnPresenterTemplateLookup = [];

    [Inject]
    private ILogger _logger = null!;

    [Inject]
    private ObjectPoolRoot _objectPoolRoot = null!;

    public override IEnumerable<IDisposable> BindInternal(IScoreboardColumnModel model)
    {
        _header.SetLocalisationKey(model.LocalisationKey);
        if (!_scoreColumnPresenterTemplateLookup.TryGetValue(model.LocalisationKey.Value, out var template))
        {
            _logger.LogError("No scoreboard column has a template for {0}; it stays empty", model.LocalisationKey);
            yield break;
        }

        var cells = _objectPoolRoot.GetPool(template, inject: true).Acquire();
        // Yielded before the cells are attached and bound, so their return is already arranged by
        // then. The binding is disposed first; otherwise the pooled instance would still follow
        // this model when it is next borrowed.
        yield return Disposable.Create(() =>
        {
            cells.Instance.BindingDisposable?.Dispose();
            cells.Release();
        });
        cells.Instance.Transform.SetParentWithLocalIdentity(Transform);
        cells.Instance.Bind(model);
    }
}

public sealed class PolymorphicScoreboardColumnCollectionPresenter
    : CollectionPresenter<IScoreboardColumnModel, PolymorphicScoreboardColumnPresenter>;
