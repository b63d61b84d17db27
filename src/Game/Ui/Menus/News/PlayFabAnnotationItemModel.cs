using Backend.ClientModels;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>A gift with a letter. It stays listed after it has been claimed, until the next start.</summary>
public sealed class PlayFabAnnotationItemModel(ItemInstance itemInstance, MessageInboxRewardAnnotation annotation)
    : INewsUpdateItem,
        IHaveMessageInboxRewardAnnotation,
        IGrantItems
{
    public const string PipPrefix = "AnnotationItem";

    private readonly ReactiveProperty<bool> _isClaimed = new();

    public string Id => ItemInstanceId;
    public string ItemInstanceId => itemInstance.ItemInstanceId!;
    public MessageInboxRewardAnnotation MessageInboxRewardAnnotation => annotation;
    public string NotificationPipPath { get; } = $"{PipPrefix}.{itemInstance.ItemInstanceId}";
    public ILocaliser NewsUpdateButtonText =>
        itemInstance.PurchaseDate is { } date ? "POST_DATE".LocaliseFormat(date) : itemInstance.ItemId!.Localise();
    public ILocaliser NewsUpdateDescriptionText => (annotation.Message ?? "").Localise();
    public ILocaliser NewsUpdateTitleText => (annotation.Title ?? "").Localise();
    public GrantItemsRequestEntry[] GrantItemRequestEntries => annotation.GrantItemsRequest!.Entries;
    public ReactiveProperty<bool> IsSelected { get; } = new();
    public IReadOnlyReactiveProperty<bool> IsClaimed => _isClaimed;

    public void MarkClaimed() => _isClaimed.Value = true;
}
