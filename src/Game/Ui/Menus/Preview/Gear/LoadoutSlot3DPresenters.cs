using System.Reactive.Disposables;
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Loads the looks of what a slot of a preset holds, each time that this changes.</summary>
public abstract class LoadoutSlot3DPresenter<TSlot, TBlueprint, TAssets> : ComponentPresenter<TSlot>
    where TAssets : struct
{
    [Inject]
    protected AssetLookup AssetLookup { get; private set; } = null!;

    protected abstract IPresenter<Task<TAssets>> AsyncPresenter { get; }

    public override IEnumerable<IDisposable> BindInternal(TSlot model)
    {
        // Ends first, or the presenter would report what is called off as a failure of its own.
        var showing = new SerialDisposable();
        yield return showing;
        yield return TaskUtils.CancelOnDispose(out var cancellation);
        yield return BlueprintsOf(model)
            .Subscribe(blueprint => showing.Disposable = AsyncPresenter.Bind(LoadAsync(blueprint, cancellation)));
    }

    protected abstract IObservable<TBlueprint> BlueprintsOf(TSlot slot);

    protected abstract Task<TAssets> LoadAsync(TBlueprint blueprint, CancellationToken cancellation);
}

public sealed class CharacterLoadout3DPresenter
    : LoadoutSlot3DPresenter<CharacterLoadoutModel, CharacterLoadoutBlueprint, CharacterLoadoutRenderAssets>
{
    [AutoGet]
    internal AsyncCharacter3DPresenter _asyncCharacter3DPresenter = null!;

    [Inject]
    private CharacterLoadoutAssetsFactory _factory = null!;

    protected override IPresenter<Task<CharacterLoadoutRenderAssets>> AsyncPresenter => _asyncCharacter3DPresenter;

    protected override IObservable<CharacterLoadoutBlueprint> BlueprintsOf(CharacterLoadoutModel slot) =>
        slot.ToReactiveCharacterLoadoutBlueprint(AssetLookup);

    protected override Task<CharacterLoadoutRenderAssets> LoadAsync(
        CharacterLoadoutBlueprint blueprint,
        CancellationToken cancellation
    ) => _factory.ToCharacterRenderAssets(new(ViewContext.ThirdPersonView, blueprint), cancellation);
}

public sealed class FirearmLoadout3DPresenter
    : LoadoutSlot3DPresenter<FirearmLoadoutModel, FirearmLoadoutBlueprint, FirearmLoadoutAssets>
{
    [AutoGet]
    internal AsyncFirearm3DPresenter _asyncFirearm3DPresenter = null!;

    [Inject]
    private FirearmLoadoutAssetsFactory _factory = null!;

    protected override IPresenter<Task<FirearmLoadoutAssets>> AsyncPresenter => _asyncFirearm3DPresenter;

    protected override IObservable<FirearmLoadoutBlueprint> BlueprintsOf(FirearmLoadoutModel slot) =>
        slot.ToReactiveFirearmLoadoutBlueprint(AssetLookup);

    protected override Task<FirearmLoadoutAssets> LoadAsync(
        FirearmLoadoutBlueprint blueprint,
        CancellationToken cancellation
    ) => _factory.ToFirearmLoadoutAssets(new(ViewContext.ThirdPersonView, blueprint), cancellation);
}

/// <summary>As the others, for what is worn.</summary>
public abstract class WornItem3DPresenter<TSlot, TItem, TLooks, TAssets, TFactory>
    : LoadoutSlot3DPresenter<TSlot, WornItemBlueprint<TItem>, TAssets>
    where TSlot : WornItemModel<TItem>
    where TItem : CosmeticItem
    where TLooks : CosmeticRenderAsset
    where TAssets : struct
    where TFactory : WornItemAssetsFactory<TItem, TLooks, TAssets>
{
    [Inject]
    private TFactory _factory = null!;

    protected override IObservable<WornItemBlueprint<TItem>> BlueprintsOf(TSlot slot) =>
        slot.ToReactiveBlueprint(AssetLookup);

    protected override Task<TAssets> LoadAsync(WornItemBlueprint<TItem> blueprint, CancellationToken cancellation) =>
        _factory.ToLoadoutAssets(blueprint, cancellation);
}

public sealed class MaskLoadout3DPresenter
    : WornItem3DPresenter<MaskLoadoutModel, MaskAssets, MaskRenderAssets, MaskLoadoutAssets, MaskLoadoutAssetsFactory>
{
    [AutoGet]
    internal AsyncMask3DPresenter _asyncMask3DPresenter = null!;

    protected override IPresenter<Task<MaskLoadoutAssets>> AsyncPresenter => _asyncMask3DPresenter;
}

public sealed class SuitLoadout3DPresenter
    : WornItem3DPresenter<SuitLoadoutModel, SuitAssets, SuitRenderAssets, SuitLoadoutAssets, SuitLoadoutAssetsFactory>
{
    [AutoGet]
    internal AsyncSuit3DPresenter _asyncSuit3DPresenter = null!;

    protected override IPresenter<Task<SuitLoadoutAssets>> AsyncPresenter => _asyncSuit3DPresenter;
}

public sealed class GlovesLoadout3DPresenter
    : WornItem3DPresenter<
        GloveLoadoutModel,
        GloveAssets,
        GloveRenderAssets,
        GlovesLoadoutAssets,
        GlovesLoadoutAssetsFactory
    >
{
    [AutoGet]
    internal AsyncGloves3DPresenter _asyncGloves3DPresenter = null!;

    protected override IPresenter<Task<GlovesLoadoutAssets>> AsyncPresenter => _asyncGloves3DPresenter;
}

public sealed class BagLoadout3DPresenter
    : WornItem3DPresenter<BagLoadoutModel, BagAssets, BagRenderAssets, BagLoadoutAssets, BagLoadoutAssetsFactory>
{
    [AutoGet]
    internal AsyncBag3DPresenter _asyncBag3DPresenter = null!;

    protected override IPresenter<Task<BagLoadoutAssets>> AsyncPresenter => _asyncBag3DPresenter;
}
