using System.Reactive.Disposables;
using Engine.Content;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A firearm, on a turntable of its own or in the hand that its object has been put into.</summary>
public sealed class Firearm3DPresenter : ComponentPresenter<FirearmLoadoutAssets>
{
    private readonly ReactiveProperty<FirearmAssets?> _firearmAssets = new();

    [Serialized]
    internal RenderToTexture? _renderToTexture;

    private FirearmRenderer? _firearmRenderer;

    /// <summary>Null while none is shown.</summary>
    public IReadOnlyReactiveProperty<FirearmAssets?> FirearmAssets => _firearmAssets;

    public override IEnumerable<IDisposable> BindInternal(FirearmLoadoutAssets model)
    {
        var rig = _renderToTexture.OrNull()?.RenderToTextureRig;
        rig?.MarkDirty();
        var template = model.FirearmRendererAssets.RendererSelector.GetView(ViewContext.FirstPersonView)!;
        var firearm = _firearmRenderer = template.Instantiate(SceneObject);
        firearm.Transform.ResetLocal();
        firearm.SetSkin(model.FirearmSkin, ViewContext.FirstPersonView);
        _firearmAssets.Value = model.FirearmAssets;
        yield return Disposable.Create(() => _firearmAssets.Value = null);
        yield return Disposable.Create(() => firearm.OrNull()?.SceneObject.Destroy());
        if (rig is not null)
        {
            rig.UpdateRenderParent(firearm.SceneObject);
            yield return Disposable.Create(rig.ClearRenderers);
        }
    }

    public void SetFirearmAttachments(AttachmentCategory category, AttachmentRenderer attachment) =>
        _firearmRenderer!.SetAttachments(category, attachment);

    /// <summary>Brings the firearm's own parts up to its fittings, and frames it anew.</summary>
    public void PostSetupAttachments()
    {
        _firearmRenderer!.PostSetupAttachments();
        _renderToTexture.OrNull()?.RenderToTextureRig.UpdateRenderParent(_firearmRenderer.SceneObject);
    }
}
