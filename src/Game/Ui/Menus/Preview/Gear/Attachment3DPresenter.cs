using System.Reactive.Disposables;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Mounts fittings on the firearm of another presenter.</summary>
public sealed class Attachment3DPresenter : ComponentPresenter<AttachmentEquipFlags>
{
    [Serialized]
    internal Firearm3DPresenter _firearm3DPresenter = null!;

    [Inject]
    private ObjectPoolRoot _objectPoolRoot = null!;

    [Inject]
    private AssetCache<FirearmStatsAsset> _assetCache = null!;

    [Inject]
    private AssetCache _looks = null!;

    public override IEnumerable<IDisposable> BindInternal(AttachmentEquipFlags model) =>
        _firearm3DPresenter.FirearmAssets.Value is { } firearm ? [SetFirearmAttachments(firearm.ShortId, model)] : [];

    /// <summary>The result takes them off again.</summary>
    private IDisposable SetFirearmAttachments(ShortId firearm, AttachmentEquipFlags fitted)
    {
        if (!_assetCache.TryGetAsset(firearm, out var stats) || stats.AttachmentStats.Length == 0)
        {
            return Disposable.Empty;
        }

        CompositeDisposable mounted = [];
        Mount(stats, fitted, mounted).Forget();
        return mounted;
    }

    private async Task Mount(FirearmStatsAsset stats, AttachmentEquipFlags fitted, CompositeDisposable mounted)
    {
        var chosen = stats.AttachmentStats.Where((each, i) => fitted[i] && each.AttachmentRenderAssets.IsSet).ToList();
        var looks = await Task.WhenAll(
            chosen.Select(each => _looks.LoadAssetAsync<AttachmentRenderAssets>(each.AttachmentRenderAssets))
        );
        if (mounted.IsDisposed)
        {
            return;
        }

        foreach (var (each, look) in chosen.Zip(looks))
        {
            if (look.AttachmentSelector.GetView(ViewContext.FirstPersonView) is not { } template)
            {
                continue;
            }

            var releaser = _objectPoolRoot.GetPool(template, inject: true).Acquire();
            mounted.Add(releaser);
            _firearm3DPresenter.SetFirearmAttachments(each.AttachmentCategory, releaser.Instance);
        }

        _firearm3DPresenter.PostSetupAttachments();
    }
}
