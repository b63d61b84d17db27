using System.Reactive.Disposables;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Keeps the looks of what is worn in one place for the figure that wears them.</summary>
public abstract class GearHolder<TModel, TAssets> : ComponentPresenter<TModel>
    where TModel : struct
    where TAssets : class
{
    private readonly ReactiveProperty<TAssets?> _assets = new();

    /// <summary>Null while nothing is loaded.</summary>
    public IReadOnlyReactiveProperty<TAssets?> Assets => _assets;

    public override IEnumerable<IDisposable> BindInternal(TModel model)
    {
        _assets.Value = AssetsOf(model);
        yield return Disposable.Create(() => _assets.Value = null);
    }

    protected abstract TAssets AssetsOf(TModel model);
}

public sealed class Mask3DPresenter : GearHolder<MaskLoadoutAssets, MaskRenderAssets>
{
    protected override MaskRenderAssets AssetsOf(MaskLoadoutAssets model) => model.MaskRendererAssets;
}

public sealed class Suit3DPresenter : GearHolder<SuitLoadoutAssets, SuitRenderAssets>
{
    protected override SuitRenderAssets AssetsOf(SuitLoadoutAssets model) => model.SuitRendererAssets;
}

public sealed class Gloves3DPresenter : GearHolder<GlovesLoadoutAssets, GloveRenderAssets>
{
    protected override GloveRenderAssets AssetsOf(GlovesLoadoutAssets model) => model.GloveRendererAssets;
}

public sealed class Bag3DPresenter : GearHolder<BagLoadoutAssets, BagRenderAssets>
{
    protected override BagRenderAssets AssetsOf(BagLoadoutAssets model) => model.BagRenderAssets;
}

public sealed class AsyncMask3DPresenter : AsyncPresenter<MaskLoadoutAssets, Mask3DPresenter>;

public sealed class AsyncSuit3DPresenter : AsyncPresenter<SuitLoadoutAssets, Suit3DPresenter>;

public sealed class AsyncGloves3DPresenter : AsyncPresenter<GlovesLoadoutAssets, Gloves3DPresenter>;

public sealed class AsyncBag3DPresenter : AsyncPresenter<BagLoadoutAssets, Bag3DPresenter>;

public sealed class AsyncCharacter3DPresenter : AsyncPresenter<CharacterLoadoutRenderAssets, Character3DPresenter>;

public sealed class AsyncFirearm3DPresenter : AsyncPresenter<FirearmLoadoutAssets, Firearm3DPresenter>;
