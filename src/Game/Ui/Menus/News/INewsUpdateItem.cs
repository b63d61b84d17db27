using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>Something that came by post: news, or a gift.</summary>
public interface INewsUpdateItem : IHaveNotificationPipPath
{
    string Id { get; }

    /// <summary>What its entry in the list says.</summary>
    ILocaliser NewsUpdateButtonText { get; }
    ILocaliser NewsUpdateTitleText { get; }
    ILocaliser NewsUpdateDescriptionText { get; }
    ReactiveProperty<bool> IsSelected { get; }
}

/// <summary>A page that may have nothing to show.</summary>
public interface IHaveData
{
    bool HasData { get; }
}

internal static class NewsReadMarks
{
    /// <summary>Forgets that post was read which is no longer there.</summary>
    public static void ForgetAllBut(this ViewedItemsState viewed, IEnumerable<INewsUpdateItem> items, string prefix)
    {
        var paths = items.Select(item => item.NotificationPipPath).ToHashSet();
        viewed.Prune(id => id.StartsWith(prefix, StringComparison.Ordinal) && !paths.Contains(id));
    }
}
