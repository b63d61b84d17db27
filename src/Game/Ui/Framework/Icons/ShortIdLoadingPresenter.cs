/*
 * Turns a short id into an asset reference and lets the base class load it and bind the
 * sub-presenter to the task. An id without a reference reaches the same sub-presenter as a task
 * that has already failed.
 */
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Loads the <typeparamref name="TAsset"/> of a short id. One that has none is shown as a load that failed.</summary>
public sealed class ShortIdLoadingPresenter<TAsset>(
    AssetLookup assetLookup,
    LoadingFacade loadingFacade,
    IPresenter<Task<TAsset>> subPresenter
) : AssetLoadingPresenter<TAsset>(loadingFacade, subPresenter), IPresenter<ShortId>
    where TAsset : EngineObject
{
    public IEnumerable<IDisposable> BindInternal(ShortId model)
    {
        // An invalid id binds nothing at all, so the sub-presenter shows no failure for it either.
        if (!model.IsValid)
        {
            return [];
        }

        return assetLookup.TryGetAssetReference<TAsset>(model, out var reference)
            ? BindInternal(reference)
            :
            [
                SubPresenter.Bind(
                    Task.FromException<TAsset>(
                        new ContentException($"There is no {typeof(TAsset).Name} for '{model.Value}'.")
                    )
                ),
            ];
    }
}
