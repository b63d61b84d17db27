using System.Reactive.Disposables;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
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

    private float _widest;

    public override IEnumerable<IDisposable> BindInternal(ShortId model)
    {
        Show(_defaultIconSprite);
        if (!model.IsValid)
        {
            return [];
        }

        if (!_scope.Resolve<AssetCache<FirearmAssets>>().TryGetAsset(model, out var firearm))
        {
            if (_scope.Resolve<AssetCache<AbilityConfig>>().TryGetAsset(model, out var ability))
            {
                Show(ability.LoadoutIcon ?? _defaultIconSprite);
            }

            return [];
        }

        var (binding, handle) = (
            new BooleanDisposable(),
            _scope.Resolve<LoadingFacade>().GetLoadHandle(firearm.RenderAssets)
        );
        SetWeaponIconAsync(handle, binding).Forget();
        return [binding, Disposable.Create(() => Show(_defaultIconSprite)), handle];
    }

    private async Task SetWeaponIconAsync(LoadingFacade.Handle handle, BooleanDisposable binding)
    {
        var assets = await handle.LoadAssetAsync<FirearmRenderAssets>();
        if (!binding.IsDisposed)
        {
            Show(assets.IconSprite ?? _defaultIconSprite);
        }
    }

    /// <summary>As wide as the picture is at its height: beside a sign there is no gap.</summary>
    internal void Show(Sprite sprite)
    {
        if (!this.IsAlive())
        {
            return;
        }

        var layout = SceneObject.Require<LayoutElement>();
        _widest = _widest == 0 ? layout.Width.Preferred : _widest;
        var width = Math.Min(_widest, layout.Height.Preferred * sprite.Size.X / sprite.Size.Y);
        (_image.Sprite, layout.Width) = (sprite, new(width, width, 0));
    }
}
