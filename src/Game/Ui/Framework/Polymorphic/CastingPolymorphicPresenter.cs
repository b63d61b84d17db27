using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Hands a model on to a presenter of the type that it is known to have.</summary>
public abstract class CastingPolymorphicPresenter<TCast> : ComponentPresenter<IPolymorphicModel>
{
    public sealed override IEnumerable<IDisposable> BindInternal(IPolymorphicModel model) =>
        [GetSubPresenter().Bind((TCast)model)];

    protected abstract IPresenter<TCast> GetSubPresenter();
}
