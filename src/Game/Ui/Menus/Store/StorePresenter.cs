/*
 * Lists the entries of one store and shows a default text when none of them is enabled. The check
 * runs after the entries are bound and again whenever the component is enabled.
 */
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Purchases;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>The page of one store.</summary>
public sealed class StorePresenter : ComponentPresenter<PurchaseManager.StoreModel>
{
    [Serialized]
    internal StoreInventoryInstanceCollectionPresenter _storeInventoryInstanceCollectionPresenter = null!;

    [Serialized]
    internal UiView _view = null!;

    /// <summary>Shown when nothing can be bought.</summary>
    [Serialized]
    internal SceneObject _defaultText = null!;

    private PurchaseManager.StoreModel? _model;

    public UiView View => _view;

    public override IEnumerable<IDisposable> BindInternal(PurchaseManager.StoreModel model)
    {
        _model = model;
        yield return _storeInventoryInstanceCollectionPresenter.Bind(model.ItemsInStore);
        ShowDefaultText();
    }

    /// <summary>
    /// May run before the first bind, when _model is still null and the text is left alone.
    /// </summary>
    protected override void OnEnable() => ShowDefaultText();

    private void ShowDefaultText()
    {
        if (_model is { } store)
        {
            // All is true for an empty list, so a store without entries shows the text too.
            _defaultText.IsActive = store.ItemsInStore.All(entry => !entry.Enabled.Value);
        }
    }
}
