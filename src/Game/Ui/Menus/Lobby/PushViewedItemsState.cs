using Engine.Reactive;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>Has the viewed items saved once the player has stopped looking at new things.</summary>
internal sealed class PushViewedItemsState(GlobalModel globalModel, IPushGlobalEntityObjectModels saves) : IDisposable
{
    private readonly IDisposable _subscription = globalModel
        .ViewedItemsState.OnViewedItemsDirty.Debounce(TimeSpan.FromSeconds(5))
        .Subscribe(_ => saves.PushGlobalEntityObjectModels(globalModel.ViewedItemsState));

    public void Dispose() => _subscription.Dispose();
}
