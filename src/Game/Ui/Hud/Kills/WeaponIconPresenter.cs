using System.Reactive.Disposables;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>The outline of the firearm that did some damage, the icon of the ability, or a sign for whatever else did.</summary>
public sealed class WeaponIconPresenter : ComponentPresenter<ShortId>
{
    [AutoGet]
    internal Image _image = null!;

    [Serialized]
    internal Sprite _defaultIconSprite = null!;

    [Inject]
    private Scope _scope = null!;

    public override IEnumerable<IDisposable> BindInternal(ShortId model)
    {
        _image.Sprite = _defaultIconSprite;
        if (!model.IsValid)
        {
            return [];
        }

        if (!_scope.Resolve<AssetCache<FirearmAssets>>().TryGetAsset(model, out var firearm))
        {
            if (_scope.Resolve<AssetCache<AbilityConfig>>().TryGetAsset(model, out var ability))
            {
                _image.Sprite = ability.LoadoutIcon ?? _defaultIconSprite;
            }

            return [];
        }

        var (binding, handle) = (
            new BooleanDisposable(),
            _scope.Resolve<LoadingFacade>().GetLoadHandle(firearm.RenderAssets)
        );
        SetWeaponIconAsync(handle, binding).Forget();
        return [binding, Disposable.Create(() => _image.Sprite = _defaultIconSprite), handle];
    }

    private async Task SetWeaponIconAsync(LoadingFacade.Handle handle, BooleanDisposable binding)
    {
        var assets = await handle.LoadAssetAsync<FirearmRenderAssets>();
        if (!binding.IsDisposed)
        {
            _image.Sprite = assets.IconSprite ?? _defaultIconSprite;
        }
    }
}
