using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>The strip of a kind's categories.</summary>
public abstract class CategoryCollectionPresenter<TCategory, TCategoryPresenter>
    : CollectionPresenter<TCategory, TCategoryPresenter>
    where TCategory : struct, Enum
    where TCategoryPresenter : Component, IPresenter<TCategory>;

/// <summary>Gives a strip the categories that it offers.</summary>
public abstract class CategoryCollectionBinder<TCategory> : GetComponentsBinder<IReadOnlyReactiveCollection<TCategory>>
    where TCategory : struct, Enum
{
    protected override IReadOnlyReactiveCollection<TCategory> GetModel() =>
        new ReactiveCollection<TCategory>(Enum.GetValues<TCategory>().Where(IsValidCategory));

    protected abstract bool IsValidCategory(TCategory category);
}
