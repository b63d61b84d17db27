using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>A channel's messages, of which only those in view exist.</summary>
public sealed class ChunkedChatMessageCollectionPresenter
    : ChunkedCollectionPresenter<IPolymorphicModel, ChatMessageCollectionPresenter, DelegatingPolymorphicPresenter>;

public sealed class ChatMessageCollectionPresenter
    : CollectionPresenter<IPolymorphicModel, DelegatingPolymorphicPresenter>;
