using Engine.Content;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>One piece of a player's card: what he chose, or what everybody begins with.</summary>
public sealed class ProfileCustomisationShortIdPresenter : ComponentPresenter<ShortId>
{
    [AutoGet(AutoGetStrategy.Children)]
    internal IconAssetLoadingPresenter _subPresenter = null!;

    [Serialized]
    internal ShortId _fallbackId;

    public override IEnumerable<IDisposable> BindInternal(ShortId model) =>
        [_subPresenter.Bind(string.IsNullOrEmpty(model.Value) ? _fallbackId : model)];
}
