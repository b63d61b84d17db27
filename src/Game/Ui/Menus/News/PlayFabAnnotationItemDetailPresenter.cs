using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>The open letter of a gift, with what is in it and the button that claims it.</summary>
public sealed class PlayFabAnnotationItemDetailPresenter : INewsUpdateItemDetailPresenter
{
    [Serialized]
    internal AsyncButton _asyncButton = null!;

    [Serialized]
    internal GrantItemsRequestEntryCollectionPresenter _grantItemsRequestEntryCollectionPresenter = null!;

    /// <summary>Its true object shows once the gift has been claimed, its false one until then.</summary>
    [Serialized]
    internal BoolActivateSceneObjectPresenter _isClaimed = null!;

    [Inject]
    private PlayFabInventoryFacade _playFabInventoryFacade = null!;

    [Inject]
    private GlobalTweenQueue _globalTweenQueue = null!;

    public override IEnumerable<IDisposable> BindInternal(INewsUpdateItem model)
    {
        foreach (var part in base.BindInternal(model))
        {
            yield return part;
        }

        var gift = (PlayFabAnnotationItemModel)model;
        yield return _grantItemsRequestEntryCollectionPresenter.Bind(gift.GrantItemRequestEntries);
        yield return _asyncButton.BindClick(() => OnClick(gift));
        yield return _isClaimed.Bind(gift.IsClaimed);
    }

    private async Task OnClick(PlayFabAnnotationItemModel gift)
    {
        _globalTweenQueue.AddToQueue(await _playFabInventoryFacade.ConsumeAnnotationItem(gift));
        gift.MarkClaimed();
    }
}
