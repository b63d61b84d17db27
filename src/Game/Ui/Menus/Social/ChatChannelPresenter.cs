using System.Reactive.Disposables;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Ui;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>A channel on screen: what is said in it, and a field to join in.</summary>
public sealed class ChatChannelPresenter : ComponentPresenter<ChatChannelModel>
{
    [Serialized]
    internal ChunkedChatMessageCollectionPresenter _chunkedChatMessageCollectionPresenter = null!;

    [Serialized]
    internal InputField _textMessageInputField = null!;

    [Serialized]
    internal SmartButton _sendButton = null!;

    [Serialized]
    internal ScrollView _scrollRect = null!;

    /// <summary>New messages are followed from no higher than this, where 0 is the bottom and 1 the top.</summary>
    [Serialized]
    internal float _scrollToBottomThreshold = 0.1f;

    [Inject]
    private ChatFacade _chatFacade = null!;

    [Inject]
    private ILogger _logger = null!;

    private bool IsAtBottom => _scrollRect.Range.Y <= 0 || _scrollRect.NormalizedPosition.Y <= _scrollToBottomThreshold;

    public override IEnumerable<IDisposable> BindInternal(ChatChannelModel model)
    {
        yield return _chunkedChatMessageCollectionPresenter.Bind(model: model.ChatMessages);
        yield return _chatFacade.GlobalMessageStream.Subscribe(message =>
        {
            if (message is TextMessageModel && IsAtBottom)
            {
                ScrollToBottom(SceneObject.DestroyToken).Forget();
            }
        });
        yield return _sendButton.OnClickAsObservable().Subscribe(_ => PublishTextMessage(model));
        yield return _textMessageInputField.Submits.Subscribe(_ =>
        {
            PublishTextMessage(model);

            // The next line follows, and must not be taken for the menus' keys.
            _textMessageInputField.BeginEditing();
        });

        var unbound = new CancellationDisposable();
        yield return unbound;
        ScrollToBottom(unbound.Token).Forget();
    }

    private void PublishTextMessage(ChatChannelModel model)
    {
        try
        {
            _chatFacade.PublishTextMessage(model.ChannelId, _textMessageInputField.Value);
            _textMessageInputField.Value = "";
        }
        catch (SendMessageException refusal)
        {
            // What was typed stays in the field, for another try.
            _logger.LogWarning(refusal, "The message could not be sent to {0}", model.ChannelId);
        }
    }

    /// <summary>The list grows as it is scrolled, so it takes some frames to come to its end.</summary>
    private async Task ScrollToBottom(CancellationToken cancellation)
    {
        await Frame.End(cancellation);
        float lastRange;
        do
        {
            await Frame.End(cancellation);
            lastRange = _scrollRect.Range.Y;
            _scrollRect.NormalizedPosition = _scrollRect.NormalizedPosition with { Y = 0 };
            await Frame.End(cancellation);
        } while (_scrollRect.Range.Y > lastRange);
    }
}
