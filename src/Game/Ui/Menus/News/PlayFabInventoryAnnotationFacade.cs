using Backend.ClientModels;
using Engine.Reactive;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>The player's inbox: the messages among his items, each with a gift.</summary>
public sealed class PlayFabInventoryAnnotationFacade(
    PlayFabInventoryFacade inventory,
    MessageInboxCatalogue messageInboxCatalogue,
    GlobalModel globalModel,
    NotificationPipsFacade notificationPips,
    JsonSerializer jsonSerializer,
    ILogger logger
) : IDisposable
{
    private IDisposable? _subscription;

    public ReactiveCollection<INewsUpdateItem> AnnotationItems { get; } = [];

    /// <summary>Lists what has come, and what comes from now on. To be called once the player's saves are there.</summary>
    public Task Initialize(TaskProgress progress)
    {
        OnInventoryRefresh();
        _subscription = inventory.OnInventoryUpdate.Subscribe(_ => OnInventoryRefresh());
        globalModel.ViewedItemsState.ForgetAllBut(AnnotationItems, PlayFabAnnotationItemModel.PipPrefix);
        progress.ReportComplete();
        return Task.CompletedTask;
    }

    public void Dispose() => _subscription?.Dispose();

    private void OnInventoryRefresh()
    {
        var held = messageInboxCatalogue
            .AllInstances.Select(message => message.ItemInstance)
            .Where(message => !string.IsNullOrEmpty(message.Annotation))
            .ToDictionary(message => message.ItemInstanceId!);

        // A gift that is being claimed has left the inventory before its letter knows.
        AnnotationItems.RemoveAll(item =>
            !held.ContainsKey(item.Id)
            && item is PlayFabAnnotationItemModel { IsClaimed.Value: false, IsSelected.Value: false }
        );
        foreach (
            var message in held.Values.ExceptBy(AnnotationItems.Select(item => item.Id), each => each.ItemInstanceId)
        )
        {
            if (GetAnnotation(message) is { } annotation)
            {
                var item = new PlayFabAnnotationItemModel(message, annotation);
                notificationPips.GetNotificationPip(item);
                AnnotationItems.Add(item);
            }
        }
    }

    private MessageInboxRewardAnnotation? GetAnnotation(ItemInstance message)
    {
        try
        {
            var annotation = jsonSerializer.DeserializeFromString<MessageInboxRewardAnnotation>(message.Annotation!);
            if (annotation.GrantItemsRequest is not null)
            {
                return annotation;
            }

            logger.LogError("{0} {1} has a letter without a gift", message.ItemId, message.ItemInstanceId);
        }
        catch (JsonException exception)
        {
            logger.LogError(
                exception,
                "{0} {1} has a letter that cannot be read",
                message.ItemId,
                message.ItemInstanceId
            );
        }

        return null;
    }
}
