using System.Reactive.Disposables;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Purchases;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows the item in view by the template that its store art names, each time its screen opens.</summary>
public sealed class BundleInventoryConfigBinder : Component
{
    [Serialized]
    internal LocaliseText _bundleHeader = null!;

    [Serialized]
    internal RectTransform _bundleContainer = null!;

    [AutoGet]
    internal UiView _view = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private ObjectPoolRoot _objectPoolRoot = null!;

    [Inject]
    private PurchaseManager _purchaseManager = null!;

    [Inject]
    private AssetCache _assetCache = null!;

    [Inject]
    private UiGraphRoot _menus = null!;

    [Inject]
    private ILogger _logger = null!;

    private readonly SerialDisposable _binding = new();
    private TemplateInstancePool<BundleInventoryConfigPresenter>.Releaser _releaser;
    private InventoryInstance? _currentViewedInventoryInstance;

    public void OnShowView()
    {
        if (_globalModel.LoadoutPresetsModel.ViewedInventoryInstance.Value is not { } viewed)
        {
            _logger.LogError("No Currently Viewed Inventory Instance, can't show details.");
            _menus.SafeGoToNode("Store");
        }
        else if (viewed != _currentViewedInventoryInstance)
        {
            _currentViewedInventoryInstance = viewed;
            Show(viewed).Forget();
        }
    }

    protected override void Awake() => _view.VisibilityChanged += OnVisibilityChanged;

    protected override void OnDestroy()
    {
        _binding.Dispose();
        _releaser.Release();
    }

    private void OnVisibilityChanged(Visibility visibility)
    {
        if (visibility == Visibility.Showing)
        {
            OnShowView();
        }
    }

    private async Task Show(InventoryInstance viewed)
    {
        var art = await _assetCache.LazyLoadAssetAsync<StoreAssets>(viewed.Config.Id);
        if (viewed != _currentViewedInventoryInstance)
        {
            return;
        }

        if (art.BundleTemplate?.Get<BundleInventoryConfigPresenter>() is not { } template)
        {
            _logger.LogError("{0} has no template to show its details by", viewed.Config.Id.Value);
            return;
        }

        _binding.Disposable = null;
        _releaser.Release();
        _releaser = _objectPoolRoot.GetPool(template, inject: true).Acquire();
        var presenter = _releaser.Instance;
        presenter.Transform.SetParentWithLocalIdentity(_bundleContainer);
        presenter.SceneObject.RectTransform.Fill();
        presenter.SetBundleHeader(_bundleHeader);
        _binding.Disposable = presenter.Bind(viewed);
        if (
            presenter.ExpiryTimer is { } timer
            && await PurchaseManager.WaitFor(_purchaseManager.Ready)
            && viewed == _currentViewedInventoryInstance
            && _purchaseManager.TryGetStoreInventoryInstance(viewed.Config.Id, out var entry)
        )
        {
            timer.Bind(entry.EndTime);
        }
    }
}
